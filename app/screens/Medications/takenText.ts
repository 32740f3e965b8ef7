import { takenAmount } from '@/domain/basics/doses';
import { takenAt } from '@/domain/reminders/takenAt';
import type { AdherenceItem } from '@/domain/records/records';

const timesOf = (doses: readonly AdherenceItem[]) =>
  takenAt(doses.map((dose) => ({ time: String(dose.date_time), amount: takenAmount(dose) })));

/** "Taken at 8:00 AM, 12:30 PM" */
export const whenTaken = (doses: readonly AdherenceItem[]): string => timesOf(doses).words;

/** "Taken at 8:00 AM, 12:30 PM · 400 mg": the doses of a day. */
export function takenText(doses: readonly AdherenceItem[]): string {
  const { words, amount } = timesOf(doses);
  return [words, amount].filter(Boolean).join(' · ');
}
