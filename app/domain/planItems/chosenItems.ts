import type { ReadonlyRecords } from '../records/cachedRecords';
import type { Id } from '../records/records';
import { trackers, type TrackerKind } from '../catalogues/trackers';
import { findVital } from '../catalogues/vitals';
import { formOf, type ItemRow } from './itemForms';
import { listedItems, recordName } from './listedItems';

/**
 * True if the item was added to the plan by the user or with a ready-made plan. Every plan also has water and
 * the built-in measurements (`backend_…`): these count only if they have a reminder.
 */
const isChosenItem = (kind: TrackerKind, item: ItemRow): boolean =>
  !recordName(item).startsWith('backend_') || (item[formOf(kind).times]?.length ?? 0) > 0;

/** Returns the plan's items without the built-in ones that have no reminder, even if these are logged. */
const findChosenItems = (records: ReadonlyRecords, kind: TrackerKind, planId: Id): ItemRow[] =>
  listedItems(records, kind, planId).filter((item) => isChosenItem(kind, item));

/** True if the plan has items other than built-in ones without a reminder. */
export const hasChosenItems = (records: ReadonlyRecords, planId: Id): boolean =>
  trackers.some(({ kind }) => findChosenItems(records, kind, planId).length > 0);

/**
 * Returns the settings that have to be on so that the app shows all chosen items of the plan: one for each
 * tracker, and one for each built-in measurement.
 */
export function findNeededSwitches(records: ReadonlyRecords, planId: Id) {
  const usedTrackers = trackers.filter(({ kind }) => findChosenItems(records, kind, planId).length > 0);
  const vitals = findChosenItems(records, 'measurement', planId).flatMap(
    (item) => findVital(recordName(item)) ?? [],
  );
  return [
    ...usedTrackers.map(({ moduleSwitch, settingKey }) => ({ field: moduleSwitch, settingKey })),
    ...vitals.map(({ shownBy, settingKey }) => ({ field: shownBy, settingKey })),
  ];
}
