import type { TrackerKind } from '../catalogues/trackers';
import { lastDay } from './itemFacts';
import { formOf, type ItemRow } from './itemForms';

/**
 * True if the item is a medication with reminder times, or with past ones. Missed doses have no log entries:
 * if the medication is deleted, reports lose them.
 */
export const hasMissableDoses = (kind: TrackerKind, item: ItemRow): boolean =>
  Boolean(formOf(kind).hasDoses && (item[formOf(kind).times]?.length || item.past_times?.length));

/**
 * True if the user can end the medication today instead of deleting it: it has doses that reports should
 * keep, and hasn't ended yet.
 */
export function canBeEnded(kind: TrackerKind, item: ItemRow, today: string): boolean {
  const end = lastDay(item);
  return hasMissableDoses(kind, item) && !(end && end <= today);
}
