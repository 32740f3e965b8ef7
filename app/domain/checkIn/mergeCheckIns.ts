import { dayOf } from '../basics/dates';
import { isLoggedValue } from '../catalogues/measurementValues';
import { logKindOf } from '../logKinds';
import { stepKinds } from '../logKinds/stepAccess';
import { isSame, sameId } from '../basics/same';
import type { TrackerKind } from '../catalogues/trackers';
import { entriesOf, markWithDay, type CheckIn, type CheckInEntry } from './checkIn';
import { filledEntriesOf, hasEntries, hasManualEntry } from './steps';

/** Kinds of which a check-in has at most one entry. */
const singleKinds = stepKinds.filter((kind) => logKindOf(kind).step!.hasOneEntry);

/**
 * Why entries can't be added to the open check-in: it is for another plan, or already has its only entry of
 * that kind.
 */
export type Clash = 'plan' | TrackerKind;

/**
 * Returns why the entries of another check-in can't be added to this one; undefined if they can. A
 * check-in whose `planId` is still null fits every plan. If a saved log is open, compares them with the
 * check-in that waits behind it.
 */
export function findClash(checkIn: CheckIn, added: CheckIn): Clash | undefined {
  // New entries don't go into a saved log, but into the check-in that waits behind it.
  if (checkIn.opened) return checkIn.waiting && findClash(checkIn.waiting, added);
  if (!hasEntries(checkIn)) return undefined;
  const plans = [checkIn.planId, added.planId];
  if (!plans.includes(null) && !sameId(...(plans as [unknown, unknown]))) return 'plan';
  return singleKinds.find(
    (kind) => filledEntriesOf(checkIn, kind).length > 0 && filledEntriesOf(added, kind).length > 0,
  );
}

/**
 * Adds the entries of another check-in, which replaces this one if it is empty. If both clash, the added
 * one becomes the open check-in, and the other waits behind it. If a saved log is open, adds them to the
 * check-in that waits behind that.
 */
export function mergeCheckIns(checkIn: CheckIn, added: CheckIn): CheckIn {
  const { opened, waiting } = checkIn;
  if (opened) return { ...checkIn, waiting: waiting ? mergeCheckIns(waiting, added) : added };
  if (!hasEntries(checkIn)) return waiting ? mergeCheckIns(waiting, added) : added;
  // A saved log that couldn't be stored is opened again as that log.
  if (added.opened || findClash(checkIn, added)) return { ...added, waiting: checkIn };
  // A log can name only one reminder. If both check-ins have one, the added entries name theirs themselves.
  const otherReminder = checkIn.reminder && added.reminder;
  const [day, other] = [checkIn, added].map(({ time }) => dayOf(time));
  // Returns all entries of this kind from `added`. Marks them with their day if this check-in has another.
  const markWithAddedDay = (kind: TrackerKind): readonly CheckInEntry[] =>
    day === other ? entriesOf(added, kind) : markWithDay(other, kind, entriesOf(added, kind));
  // Returns the entries of `markWithAddedDay`. If both check-ins have a reminder, the entries also name
  // theirs.
  const markAddedEntries = (kind: TrackerKind) =>
    markWithAddedDay(kind).map((entry) => (otherReminder ? { answers: otherReminder, ...entry } : entry));
  // Returns the entries of both check-ins, or only the added one for kinds that have just one.
  const mergeEntries = (kind: TrackerKind): readonly CheckInEntry[] =>
    singleKinds.includes(kind)
      ? markAddedEntries(kind)
      : [...entriesOf(checkIn, kind), ...markAddedEntries(kind)];
  const kinds = (Object.keys(added.entries) as TrackerKind[]).filter(
    (kind) => filledEntriesOf(added, kind).length > 0,
  );
  const merged = Object.fromEntries(kinds.map((kind) => [kind, mergeEntries(kind)]));
  return {
    ...checkIn,
    planId: checkIn.planId ?? added.planId,
    entries: { ...checkIn.entries, ...merged },
    reminder: checkIn.reminder ?? added.reminder,
  };
}

/** True if a saved log is open, and the user has changed its time or its entries. */
export const isLogChanged = ({ opened, time, entries }: CheckIn): boolean =>
  opened !== null && (opened.time !== time || !isSame(opened.entries, entries));

/**
 * Restores, in an opened log, the saved value of a measurement that the user was typing when the app was
 * closed. Otherwise, an incomplete number would delete it.
 */
export function withoutPartialValues(checkIn: CheckIn): CheckIn {
  const { opened, entries } = checkIn;
  const saved = opened?.entries.measurement ?? [];
  if (!entries.measurement || saved.length === 0) return checkIn;
  const measurement = entries.measurement.map((entry) => {
    const savedEntry = !isLoggedValue(entry.value) && saved.find(({ name }) => name === entry.name);
    return savedEntry ? { ...entry, value: savedEntry.value, unit: savedEntry.unit } : entry;
  });
  return { ...checkIn, entries: { ...entries, measurement } };
}

/**
 * Returns the check-in that the user can continue after a restart, or the one that waits behind it. Saved
 * logs without changes don't count, nor do entries that only the app has filled in.
 */
export function findUnfinished(stored: CheckIn | undefined): CheckIn | undefined {
  if (!stored) return undefined;
  const isUnfinished = stored.opened ? isLogChanged(stored) : hasManualEntry(stored);
  return isUnfinished ? stored : findUnfinished(stored.waiting);
}
