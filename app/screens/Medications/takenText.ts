import { takenAmount } from '@/domain/basics/doses';
import { alsoTakenAt, takenAt, type TakenAmount } from '@/domain/reminders/takenAt';
import type { AdherenceItem } from '@/domain/records/records';

const amountsOf = (doses: readonly AdherenceItem[]): TakenAmount[] =>
  doses.map((dose) => ({ time: String(dose.date_time), amount: takenAmount(dose) }));

/** "Also taken at 8:00 AM (2 units), 12:30 PM (5 units)": beside a dose of that day. */
export const alsoTaken = (doses: readonly AdherenceItem[], day: string): string =>
  alsoTakenAt(amountsOf(doses), day);

/** "Taken at 8:00 AM · 400 mg", "Taken at 8:00 AM (2 units), 12:30 PM (5 units)": the doses of a day, and of the evening before. */
export function takenText(doses: readonly AdherenceItem[], day: string): string {
  const { words, amount } = takenAt(amountsOf(doses), day);
  return [words, amount].filter(Boolean).join(' · ');
}
