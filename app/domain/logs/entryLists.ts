import { dayOf, daysBetween } from '../basics/dates';
import { isPhotoName, photoNumber } from '../basics/photoNames';
import type { TrackerKind } from '../catalogues/trackers';
import { logKindOf } from '../logKinds';
import { plain } from '../records/changedFields';
import { movedBy, timeAtStart, typedFields } from './movedLog';

// A log may hold several entries of one name and time, such as two glasses of water, and not all have numbers. What an
// edit did to them is told by what each of them says.

export type Row = Record<string, any>;

/**
 * Fields that say where an entry stands, not what it says. Older versions don't say of which item a dose is, nor for which
 * day something was done.
 */
const placeFields = ['id', 'item_id', 'reminder_day', 'stack_id', 'user_id', 'user_entry_id', 'log_id'];

/** What another form of an entry says otherwise. */
export const differing = (before: Row, after: Row): string[] =>
  Object.keys({ ...before, ...after }).filter(
    (field) => !placeFields.includes(field) && plain(before[field]) !== plain(after[field]),
  );

/** The fields with all that means something only together with them. */
export function withTogether(kind: TrackerKind, fields: readonly string[]): string[] {
  const together = (logKindOf(kind).together ?? []) as string[][];
  const alike = together.filter((group) => group.some((field) => fields.includes(field)));
  return [...new Set([...fields, ...alike.flat()])];
}

export const changedInEntry = (kind: TrackerKind, before: Row, after: Row): string[] =>
  withTogether(kind, differing(before, after));

/**
 * Whether an edit says nothing of an entry but when it was: its log got another time. That is no reason to bring back what
 * somebody else has deleted meanwhile.
 */
export const saysOnlyTimes = (fields: readonly string[], entry: Row): boolean =>
  fields.every((field) => !typedFields.includes(field) && timeAtStart.test(String(entry[field])));

export const anyDay = '2000-01-01';

/** What an entry says, in a log of any day: the log may move. */
export function saidIn(entry: Row, logTime: string): Row {
  const said = Object.entries(movedBy(entry, daysBetween(dayOf(logTime), anyDay)))
    .filter(([field]) => !placeFields.includes(field))
    // A photo goes with the entry itself.
    .map(([field, value]) => [
      field,
      typeof value === 'string' && isPhotoName(value) ? photoNumber(value) : value,
    ]);
  return Object.fromEntries(said);
}

/** An entry of a log, and what it says in a log of any day. */
interface Told {
  entry: Row;
  said: Row;
}

const toldIn = (entries: readonly Row[], logTime: string): Told[] =>
  entries.map((entry) => ({ entry, said: saidIn(entry, logTime) }));

/** What became of each entry, and which are new. Those that say the same are the same; the others go in their order. */
function followed(kind: TrackerKind, before: readonly Row[], after: readonly Told[]) {
  const left = [...after];
  const same = before.map((said) => takeFirst(left, (told) => isSame(kind, said, told.said)));
  return { became: same.map((told) => told ?? left.shift()), added: left };
}

function takeFirst<One>(list: One[], isIt: (one: One) => boolean): One | undefined {
  const place = list.findIndex(isIt);
  return place < 0 ? undefined : list.splice(place, 1)[0];
}

const isSame = (kind: TrackerKind, one: Row | undefined, other: Row | undefined): boolean =>
  one && other ? changedInEntry(kind, one, other).length === 0 : one === other;

type Became = (Told | undefined)[];

/** Of entries that said the same, two phones have changed different ones, as far as there are enough. */
function partEqual(kind: TrackerKind, before: readonly Row[], there: Became, here: Became): void {
  before.forEach((said, place) => {
    const [theirs, ours] = [there[place]?.said, here[place]?.said];
    if (isSame(kind, theirs, said) || isSame(kind, ours, said) || isSame(kind, theirs, ours)) return;
    const free = before.findIndex((other, at) =>
      [other, there[at]?.said, here[at]?.said].every((one) => isSame(kind, one, said)),
    );
    if (free >= 0) [here[place], here[free]] = [here[free], here[place]];
  });
}

/** Two lists that an edit made of `before` and that others made of it meanwhile, as one. */
export function joinedList(
  kind: TrackerKind,
  before: readonly Row[],
  theirs: { entries: readonly Row[]; logTime: string },
  own: { entries: readonly Row[]; logTime: string },
  outlives: (entry: Row, before: Row) => boolean,
): Row[] {
  const all = toldIn(theirs.entries, theirs.logTime);
  const there = followed(kind, before, all);
  const here = followed(kind, before, toldIn(own.entries, own.logTime));
  partEqual(kind, before, there.became, here.became);
  const joined = new Map<Told, Row>(all.map((told) => [told, told.entry]));
  before.forEach((said, place) => {
    const [known, ours] = [there.became[place], here.became[place]];
    if (!ours) {
      if (known && !outlives(known.entry, said)) joined.delete(known);
      return;
    }
    const fields = changedInEntry(kind, said, ours.said);
    if (fields.length === 0 || (!known && saysOnlyTimes(fields, ours.entry))) return;
    const changes = fields.map((field) => [field, ours.entry[field]]);
    joined.set(known ?? ours, known ? { ...known.entry, ...Object.fromEntries(changes) } : ours.entry);
  });
  // Whoever doesn't see an entry on the second phone yet enters it there, too: it is the same one.
  const theirNew = [...there.added];
  const ownNew = here.added.filter(
    ({ said }) => !takeFirst(theirNew, (told) => isSame(kind, told.said, said)),
  );
  return [...joined.values(), ...ownNew.map(({ entry }) => entry)];
}
