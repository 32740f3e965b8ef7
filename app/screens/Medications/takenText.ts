import { amountText, doseAmount } from '@/domain/basics/doses';
import type { AdherenceItem } from '@/domain/records/records';
import { clockText } from '@/i18n/clock';
import { commaText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';

/** "Taken at 8:00 AM, 12:30 PM" */
export const whenTaken = (doses: readonly AdherenceItem[]): string => {
  const times = doses.map(({ date_time }) => clockText(String(date_time).slice(11)));
  return fill(translations.taken_at, { time: commaText(times) });
};

/** "Taken at 8:00 AM, 12:30 PM · 400 mg": the doses of a day. */
export function takenText(doses: readonly AdherenceItem[]): string {
  const amounts = new Set(
    doses.map(({ dose, unit, dose_from }) => (doseAmount(dose) > 0 ? amountText(dose, unit, dose_from) : '')),
  );
  return [whenTaken(doses), amounts.size === 1 && [...amounts][0]].filter(Boolean).join(' · ');
}
