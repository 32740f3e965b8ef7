import { dayIn } from '@/domain/basics/dates';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { dateText } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

/** "From May 3", "May 3 to May 10": the days on which a medication is taken. */
export function periodText({ start_date, end_date }: ItemRow): string {
  const end = dayIn(end_date);
  const days = { start: dateText(dayIn(start_date) ?? GlobalStore.today), end: end ? dateText(end) : '' };
  return fill(end ? translations.medication_until : translations.medication_from, days);
}
