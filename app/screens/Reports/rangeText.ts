import { dateText, shortDateText } from '@/i18n/dates';
import type { DateRange } from './dateRange';

/** "16 Dec – 23 Dec"; days of other years say which. */
export function rangeText({ from, to }: DateRange): string {
  const isThisYear = from.slice(0, 4) === to.slice(0, 4) && to.startsWith(String(new Date().getFullYear()));
  const text = isThisYear ? shortDateText : dateText;
  return from === to ? text(to) : `${text(from)} – ${text(to)}`;
}
