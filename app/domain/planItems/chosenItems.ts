import type { ReadRecords } from '../records/cachedRecords';
import type { Id } from '../records/records';
import { trackers, type TrackerKind } from '../catalogues/trackers';
import { vitalNamed } from '../catalogues/vitals';
import { formOf, type ItemRow } from './itemForms';
import { listedItems, recordName } from './listedItems';

/** Every plan gets water and the built-in measurements by itself. They were chosen once they have a reminder. */
const isChosen = (kind: TrackerKind, item: ItemRow): boolean =>
  !recordName(item).startsWith('backend_') || (item[formOf(kind).times]?.length ?? 0) > 0;

/** What somebody has put into the plan, be it the person or whoever made it. */
const chosenItems = (records: ReadRecords, kind: TrackerKind, planId: Id): ItemRow[] =>
  listedItems(records, kind, planId).filter((item) => isChosen(kind, item));

export const hasChosenItems = (records: ReadRecords, planId: Id): boolean =>
  trackers.some(({ kind }) => chosenItems(records, kind, planId).length > 0);

/** The trackers and built-in measurements without which the plan would hide some of what it holds. */
export function neededSwitches(records: ReadRecords, planId: Id) {
  const used = trackers.filter(({ kind }) => chosenItems(records, kind, planId).length > 0);
  const measured = chosenItems(records, 'measurement', planId).flatMap(
    (item) => vitalNamed(recordName(item)) ?? [],
  );
  return [
    ...used.map(({ moduleSwitch, settingKey }) => ({ field: moduleSwitch, settingKey })),
    ...measured.map(({ shownBy, settingKey }) => ({ field: shownBy, settingKey })),
  ];
}
