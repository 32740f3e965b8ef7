// Merges the changes that two phones have made to an item. A save names each reminder time that it adds,
// changes or deletes, and which parts of it have changed: `weekly_time/7/dose_time`. Both phones know 5 mg at
// 8:00. Then:
//
//   one phone             the other phone       result
//   "9:00"                "10 mg"               10 mg at 9:00
//   "10 mg from Monday"   "15 mg from Friday"   one dose after the other (`mergeSteps`)
import { dayText } from '../basics/dates';
import { withoutUsualAmounts } from '../basics/doseOfTime';
import { sameId, findSame } from '../basics/same';
import { listChangedFields } from '../records/changedFields';
import type { ReminderTime } from '../records/records';
import type { SentItem } from '../records/savePaths';
import type { TrackerKind } from '../catalogues/trackers';
import { formOf, toSentItem, toCachedItem, withTimes, type ItemRow } from './itemForms';
import { toMergedTime, mergeSteps, type ItemVersions } from './mergeSteps';
import { withRecountedStock, recountStock } from './ownAmounts';
import { endPastTimesSooner, isSameTime, mergePastTimes } from './pastTimes';
import { firstDayOf, hasDaysFrom, countsFromFirstDay } from './scheduleRows';
import { findLatestLastDay, ownLastDay, withLastDay } from './steps';

/**
 * Each of these fields is merged by itself. All others together say on which days the time is due, and are
 * merged as one part ("days").
 */
const separateFields = ['plan_time', 'dose_time', 'amount', 'end_date', 'timed_on', 'step_of', 'days_of'];
const groupedFields: Record<string, string> = {
  amount_unit: 'amount',
  dose_q: 'amount',
  last_day: 'end_date',
  all_days: 'days_of',
};
/** Returns the part of a reminder time to which a field belongs: parts are merged one by one. */
const partOf = (field: string): string =>
  groupedFields[field] ?? (separateFields.includes(field) ? field : 'days');
/** Fields that identify a time, or follow from other fields. */
const ignoredFields = ['id', 'tracker_plan_id', 'tracker_id', 'on_mobile', 'is_taken', 'dose_q'];

/** Names a reminder time, or one of its parts, among the fields that a request changes. */
const keyOf = (kind: TrackerKind, { id }: SentItem, part?: string): string =>
  [formOf(kind).sentTimes, id, ...(part ? [part] : [])].join('/');
const hasTime = (times: readonly SentItem[], { id }: SentItem): boolean =>
  times.some((time) => sameId(time.id, id));

/** Returns each part of a sent reminder time as a text that can be compared. */
function serializeParts(time: SentItem): Record<string, string> {
  // Parts that the time lacks count as empty: it may have had an amount before, or may have turned from a
  // step into an override.
  const parts: Record<string, string> = { amount: '', step_of: '', days_of: '' };
  const isPart = (field: string) => !ignoredFields.includes(field) && partOf(field) !== 'end_date';
  for (const field of Object.keys(time).filter(isPart)) {
    const text = time[field] ? `${field} ${time[field]} ` : '';
    parts[partOf(field)] = (parts[partOf(field)] ?? '') + text;
  }
  // `end_date` also follows from the next step, so only the user's own last day counts.
  return { ...parts, end_date: ownLastDay(time) ?? '' };
}

/**
 * Returns the sent item with a field for each part of its reminder times, such as "weekly_time/7/dose_time",
 * in place of their list. A time that only one of both items has gets a single field: "weekly_time/7".
 */
function flattenTimes(kind: TrackerKind, item: SentItem, other: SentItem): SentItem {
  const { sentTimes, hasOneTime } = formOf(kind);
  if (hasOneTime) return item;
  const { [sentTimes]: times = [], ...fields } = item;
  const others: SentItem[] = other[sentTimes] ?? [];
  for (const time of times as SentItem[]) {
    if (!hasTime(others, time)) fields[keyOf(kind, time)] = 'there';
    else
      for (const [part, value] of Object.entries(serializeParts(time)))
        fields[keyOf(kind, time, part)] = value;
  }
  for (const time of others) if (!hasTime(times, time)) fields[keyOf(kind, time)] = '';
  return fields;
}

/**
 * Returns the sent item and the known one in a form in which their fields can be compared, to find what the
 * request changes.
 */
export function toComparableEntries(
  kind: TrackerKind,
  entry: SentItem,
  known: ItemRow,
): [sent: SentItem, before: SentItem] {
  const before = toSentItem(
    kind,
    formOf(kind).hasDoses ? withRecountedStock(known, toCachedItem(kind, entry)) : known,
    false,
  );
  const item = flattenTimes(kind, entry, before);
  const empty = Object.fromEntries(Object.keys(item).map((field) => [field, undefined]));
  return [item, { ...empty, ...flattenTimes(kind, before, entry) }];
}

/** True if a request changes any of the reminder times. Without `changed`, the whole item is new. */
export function changesTimes(kind: TrackerKind, changed: readonly string[] | undefined): boolean {
  const { sentTimes } = formOf(kind);
  return !changed || changed.some((name) => name === sentTimes || name.startsWith(`${sentTimes}/`));
}

/** Returns the known time with the changed parts of the sent one. */
function applyChangedParts(
  kind: TrackerKind,
  known: ReminderTime,
  sent: ReminderTime,
  changed: readonly string[],
): ReminderTime {
  const isChanged = ([field]: [string, unknown]) =>
    (field === 'dose_q' || !ignoredFields.includes(field)) &&
    changed.includes(keyOf(kind, known, partOf(field)));
  const kept = Object.entries(known).filter((field) => !isChanged(field));
  return Object.fromEntries([...kept, ...Object.entries(sent).filter(isChanged)]);
}

interface ItemMerge extends ItemVersions {
  kind: TrackerKind;
  changed: readonly string[];
}

/** Merges the reminder times of both phones: each part comes from the phone that has changed it. */
function mergeTimeParts(merge: ItemMerge): ReminderTime[] {
  const { kind, known, sent, changed } = merge;
  const { times: field, hasDoses } = formOf(kind);
  // The times of each phone refer to the dose and the days that it knows. The merged item may have others.
  const [knownTimes, sentTimes] = [known, sent].map((source) =>
    (source[field] ?? []).map((time: ReminderTime) => (hasDoses ? toMergedTime(time, source, merge) : time)),
  );
  const isAddedOrDeleted = (time: ReminderTime) => changed.includes(keyOf(kind, time));

  const added = sentTimes.filter((time) => isAddedOrDeleted(time) && !hasTime(knownTimes, time));
  // If both phones have added the same reminder time, keep only one. Steps of a dose are merged later
  // (`mergeSteps`).
  const isAddedToo = (time: ReminderTime) =>
    !isAddedOrDeleted(time) &&
    !hasTime(sentTimes, time) &&
    added.some((other) => isSameReminder(time, other) && !time.step_of && !other.step_of);
  const addedToo = knownTimes.filter(isAddedToo);
  const kept = knownTimes.flatMap((time) => {
    if (addedToo.includes(time)) return [];
    const next = findSame(sentTimes, time);
    if (isAddedOrDeleted(time)) return next ?? [];
    return next ? applyChangedParts(kind, time, next, changed) : time;
  });
  return [...kept, ...added.map((time) => mergeSameReminders(time, addedToo))];
}

/**
 * Merges the reminder times of both phones. Times that one of them has deleted stay deleted. The steps of a
 * medication's doses follow one another, within its first and last day.
 */
function mergeTimes(merge: ItemMerge): ReminderTime[] {
  const { kind, changed } = merge;
  const times = mergeTimeParts(merge);
  const mayMoveSteps =
    changesTimes(kind, changed) || changed.includes('start_date') || changed.includes('end_date');
  return formOf(kind).hasDoses && mayMoveSteps ? mergeSteps(times, merge) : times;
}

/**
 * The item that a phone has sent: with all fields that the phone knows, and the names of those that it
 * changes.
 */
interface RequestItem {
  full: ItemRow;
  changed?: readonly string[];
}

/**
 * Returns the merged item with its stock counted in its current dose: if one phone has counted 56 doses of
 * 2.5 mg, and the other one has changed the dose to 5 mg, 28 are left.
 */
export const recountMergedStock = <Row extends ItemRow>(
  item: Row,
  known: Row,
  { full, changed }: RequestItem,
): Row => (changed ? recountStock(item, changed.includes('total_doses') ? full : known) : item);

/**
 * Returns the changed fields without `end_date`, if the medication was stopped and the phone doesn't know
 * that yet: its last day must not make the medication go on.
 */
export const ignoreEndDateIfStopped = ({ stopped_on }: ItemRow, changed: readonly string[]): string[] =>
  changed.filter((field) => field !== 'end_date' || !stopped_on || changed.includes('stopped_on'));

/**
 * Returns the cached item with the changes of a request. Only `changedFields` are taken from it, and of
 * each reminder time only its changed parts.
 */
export function mergeItem<Row extends ItemRow>(
  kind: TrackerKind,
  cachedItem: Row,
  entry: SentItem,
  changedFields: readonly string[],
): Row {
  const { hasDoses } = formOf(kind);
  const known = hasDoses ? withoutUsualAmounts(cachedItem) : cachedItem;
  const changed = ignoreEndDateIfStopped(known, changedFields);
  const row = toCachedItem(kind, entry, changed);
  const sentItem = toCachedItem(kind, entry);
  const item: Row = { ...known, ...row };
  if (row.past_times) item.past_times = mergePastTimes(known.past_times, row.past_times);
  if (changed.includes(formOf(kind).sentTimes))
    return recountMergedStock(item, known, { full: sentItem, changed });
  const times = mergeTimes({ kind, known, sent: sentItem, merged: item, changed });
  const withMergedTimes = withTimes(kind, item, times);
  if (hasDoses && row.past_times)
    withMergedTimes.past_times = endPastTimesSooner(withMergedTimes.past_times!, times, [known, sentItem]);
  return hasDoses
    ? withoutUsualAmounts(recountMergedStock(withMergedTimes, known, { full: sentItem, changed }))
    : withMergedTimes;
}

/**
 * Returns the item with the reminder times that the user has changed on a page. `shownTimes` are those that
 * were on the page before: what another phone has changed since then is kept.
 */
export function mergeWithCurrentTimes<Row extends ItemRow>(
  kind: TrackerKind,
  item: Row,
  known: Row,
  shownTimes: ReminderTime[],
): Row {
  const { times } = formOf(kind);
  const sent = toSentItem(kind, item, false);
  const changed = listChangedFields([toComparableEntries(kind, sent, withTimes(kind, known, shownTimes))])!;
  return withTimes(kind, item, mergeItem<ItemRow>(kind, known, sent, changed)[times] ?? []);
}

/**
 * True if two phones may have added the same reminder time: both are due at the same hour on the same days.
 * Their amounts may differ, and so may their first and last days. An override and a usual dose are never the
 * same.
 */
export function isSameReminder(time: ReminderTime, otherTime: ReminderTime): boolean {
  const today = dayText();
  const areTogether = hasDaysFrom(time, firstDayOf(otherTime)) && hasDaysFrom(otherTime, firstDayOf(time));
  const [a, b] = [time, otherTime].map((time) => ({
    ...time,
    start_date: countsFromFirstDay(time) || !areTogether ? time.start_date : null,
    end_date: hasDaysFrom(time, today) ? null : time.end_date,
    amount: null,
    amount_unit: null,
  }));
  return !time.days_of === !otherTime.days_of && isSameTime(a, b);
}

/**
 * Returns one reminder time for this one and all others that are the same: from the earliest first day to the
 * latest last day, or without an end.
 */
export function mergeSameReminders(time: ReminderTime, others: readonly ReminderTime[]): ReminderTime {
  const same = [time, ...others.filter((other) => isSameReminder(time, other))];
  const [first] = same.map(firstDayOf).sort();
  const end = findLatestLastDay(same);
  const extended = first === firstDayOf(time) ? time : { ...time, start_date: first || null };
  if (ownLastDay(time) === end) return extended;
  return time.last_day ? withLastDay(extended, end) : { ...extended, end_date: end ?? null };
}
