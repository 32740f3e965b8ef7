import { dayOf, daysBetween } from '../basics/dates';
import { isPhotoName, photoHash } from '../basics/photoNames';
import type { TrackerKind } from '../catalogues/trackers';
import { logKindOf } from '../logKinds';
import { normalizeValue } from '../records/changedFields';
import { shiftDates, timeAtStart, typedFields } from './moveLog';

// A log may hold several entries with the same name and time, such as two glasses of water, and not all have
// ids. Such entries are matched by their content.

export type Row = Record<string, any>;

/**
 * Fields that identify an entry or its place, and are no content. Older app versions lack `item_id` and
 * `reminder_day`.
 */
const identityFields = ['id', 'item_id', 'reminder_day', 'stack_id', 'user_id', 'user_entry_id', 'log_id'];

/** Returns the names of the fields whose content differs. Ids and the like (`identityFields`) don't count. */
export const findDifferences = (before: Row, after: Row): string[] =>
  Object.keys({ ...before, ...after }).filter(
    (field) =>
      !identityFields.includes(field) && normalizeValue(before[field]) !== normalizeValue(after[field]),
  );

/** Adds the fields that only make sense together with the given ones. */
export function withDependentFields(kind: TrackerKind, fields: readonly string[]): string[] {
  const together = (logKindOf(kind).linkedFields ?? []) as string[][];
  const linkedGroups = together.filter((group) => group.some((field) => fields.includes(field)));
  return [...new Set([...fields, ...linkedGroups.flat()])];
}

/** Returns the names of the fields that differ, and of those that depend on them. */
export const findChangesOfEntry = (kind: TrackerKind, before: Row, after: Row): string[] =>
  withDependentFields(kind, findDifferences(before, after));

/**
 * True if the changed fields of the entry are only times, because its log was moved. Such an edit
 * doesn't restore an entry that was deleted on another phone.
 */
export const areOnlyTimes = (fields: readonly string[], entry: Row): boolean =>
  fields.every((field) => !typedFields.includes(field) && timeAtStart.test(String(entry[field])));

export const referenceDay = '2000-01-01';

/**
 * Returns an entry without its ids, and with its dates as if its log were of `referenceDay`, so that it can
 * be compared after its log has moved.
 */
export function getComparableContent(entry: Row, logTime: string): Row {
  const content = Object.entries(shiftDates(entry, daysBetween(dayOf(logTime), referenceDay)))
    .filter(([field]) => !identityFields.includes(field))
    // Keep only the photo's number: a photo's name would be replaced by the picture when the edit is sent.
    .map(([field, value]) => [
      field,
      typeof value === 'string' && isPhotoName(value) ? photoHash(value) : value,
    ]);
  return Object.fromEntries(content);
}

/** An entry and its comparable content. */
interface ComparedEntry {
  entry: Row;
  content: Row;
}

/** Adds to each entry its comparable content. `logTime` is the time of the log that holds the entries. */
const toComparedEntries = (entries: readonly Row[], logTime: string): ComparedEntry[] =>
  entries.map((entry) => ({ entry, content: getComparableContent(entry, logTime) }));

/**
 * Matches entries before and after an edit: first those with equal content, the others in their order.
 * `became` has the new version of each former entry, or undefined; `added` has the new entries.
 */
function matchEntries(kind: TrackerKind, before: readonly Row[], after: readonly ComparedEntry[]) {
  const left = [...after];
  const same = before.map((former) =>
    removeFirst(left, (current) => hasSameContent(kind, former, current.content)),
  );
  return { became: same.map((compared) => compared ?? left.shift()), added: left };
}

/** Removes the first match from the list, and returns it. */
function removeFirst<Item>(list: Item[], isMatch: (item: Item) => boolean): Item | undefined {
  const place = list.findIndex(isMatch);
  return place < 0 ? undefined : list.splice(place, 1)[0];
}

/** True if both entries have the same content, or if both are missing. */
const hasSameContent = (kind: TrackerKind, a: Row | undefined, b: Row | undefined): boolean =>
  a && b ? findChangesOfEntry(kind, a, b).length === 0 : a === b;

type Matches = (ComparedEntry | undefined)[];

/**
 * If two phones have changed one of several equal entries, assumes that they meant different ones, as
 * long as there are enough: reorders `here`, this phone's entries, so that its change belongs to another
 * one.
 */
function spreadEqualEntries(kind: TrackerKind, before: readonly Row[], there: Matches, here: Matches): void {
  before.forEach((former, place) => {
    const [theirs, ours] = [there[place]?.content, here[place]?.content];
    if (
      hasSameContent(kind, theirs, former) ||
      hasSameContent(kind, ours, former) ||
      hasSameContent(kind, theirs, ours)
    )
      return;
    const free = before.findIndex((other, at) =>
      [other, there[at]?.content, here[at]?.content].every((entry) => hasSameContent(kind, entry, former)),
    );
    if (free >= 0) [here[place], here[free]] = [here[free], here[place]];
  });
}

/**
 * Merges two edits of the same list `before`: the list on the service (`theirs`) and this phone's
 * (`own`). An entry that this phone has deleted stays if `staysIfDeleted` says so. One that was deleted on
 * the service comes back if this phone has changed more than its times.
 */
export function mergeEntryLists(
  kind: TrackerKind,
  before: readonly Row[],
  theirs: { entries: readonly Row[]; logTime: string },
  own: { entries: readonly Row[]; logTime: string },
  staysIfDeleted: (entry: Row, before: Row) => boolean,
): Row[] {
  const all = toComparedEntries(theirs.entries, theirs.logTime);
  const there = matchEntries(kind, before, all);
  const here = matchEntries(kind, before, toComparedEntries(own.entries, own.logTime));
  spreadEqualEntries(kind, before, there.became, here.became);
  const merged = new Map<ComparedEntry, Row>(all.map((compared) => [compared, compared.entry]));
  before.forEach((former, place) => {
    const [known, ours] = [there.became[place], here.became[place]];
    if (!ours) {
      if (known && !staysIfDeleted(known.entry, former)) merged.delete(known);
      return;
    }
    const fields = findChangesOfEntry(kind, former, ours.content);
    if (fields.length === 0 || (!known && areOnlyTimes(fields, ours.entry))) return;
    const changes = fields.map((field) => [field, ours.entry[field]]);
    merged.set(known ?? ours, known ? { ...known.entry, ...Object.fromEntries(changes) } : ours.entry);
  });
  // The user may have entered the same entry on both phones before they were synced: add it once.
  const theirNew = [...there.added];
  const ownNew = here.added.filter(
    ({ content }) => !removeFirst(theirNew, (compared) => hasSameContent(kind, compared.content, content)),
  );
  return [...merged.values(), ...ownNew.map(({ entry }) => entry)];
}
