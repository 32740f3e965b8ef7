import type { TrackerKind } from '../catalogues/trackers';
import { lastDay } from './itemFacts';
import { formOf, type ItemRow } from './itemForms';

/** Doses are due at its times, and were at its former ones. Those that were missed are known by it alone: no log tells of them. */
export const hasMissable = (kind: TrackerKind, item: ItemRow): boolean =>
  Boolean(formOf(kind).hasDoses && (item[formOf(kind).times]?.length || item.past_times?.length));

/** Whether it can get a last day in place of being deleted, also on its first one: a dose of this morning stays. */
export function canEnd(kind: TrackerKind, item: ItemRow, today: string): boolean {
  const end = lastDay(item);
  return hasMissable(kind, item) && !(end && end <= today);
}
