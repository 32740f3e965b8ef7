import { dayIn } from '../basics/dates';
import type { TrackerKind } from '../catalogues/trackers';
import { lastDay } from './itemFacts';
import { formOf, type ItemRow } from './itemForms';

/** Doses are due at its times, and were at its former ones. Those that were missed are known by it alone: no log tells of them. */
export const hasMissable = (kind: TrackerKind, item: ItemRow): boolean =>
  Boolean(formOf(kind).hasDoses && (item[formOf(kind).times]?.length || item.past_times?.length));

/** Whether a last day keeps more of its past than to delete it. */
export function canEnd(kind: TrackerKind, item: ItemRow, today: string): boolean {
  const [added, end] = [dayIn(item.created_on), lastDay(item)];
  return hasMissable(kind, item) && !(added && added >= today) && !(end && end <= today);
}
