import { dayOf } from '../basics/dates';
import { logKindOf } from '../logKinds';
import { inLogOf, stepKinds } from '../logKinds/inLog';
import { applyChanges } from '../logs/logEdits';
import { moveLog } from '../logs/moveLog';
import { asLogged } from '../catalogues/factors/names';
import type { Factor, LogEntry } from '../records/records';
import type { TrackerKind } from '../catalogues/trackers';
import {
  blankEntry,
  entriesOf,
  onDayOf,
  type CheckIn,
  type CheckInEntries,
  type CheckInEntry,
  type OnlyHere,
} from './checkIn';
import { isOfOwnDay, timeOfEntry } from './entryDays';
import { isSame } from '../basics/same';
import { contentOf, onceEach, stepOf } from './steps';

// ---------------------------------------------------------------- opening a saved log

/** What a log holds, step by step. Factors go back to the entry they were chosen for. */
function entriesIn(log: LogEntry): CheckInEntries {
  let loose: Factor[] = log.factorsArray ?? [];
  const entries: Record<string, readonly CheckInEntry[]> = {};
  for (const kind of stepKinds.filter((one) => one !== 'factor')) {
    const found = inLogOf(kind).read(log) as CheckInEntry[];
    const { factors: categories = [], takesFactorsAlone } = stepOf(kind);
    const own = loose.filter(({ category_id }) => categories.includes(Number(category_id)));
    const holders =
      found.length === 0 && own.length > 0 && takesFactorsAlone ? [blankEntry(kind, log.date_time)] : found;
    if (holders.length === 0) continue;
    entries[kind] = own.length > 0 ? withFactors(kind, holders, own) : holders;
    loose = loose.filter((factor) => !own.includes(factor));
  }
  return loose.length > 0 ? { ...entries, factor: loose } : entries;
}

function withFactors(
  kind: TrackerKind,
  entries: readonly CheckInEntry[],
  factors: readonly Factor[],
): CheckInEntry[] {
  const holderOf = ({ date_time }: Factor) =>
    Math.max(
      0,
      entries.findIndex((entry) => timeOfEntry(kind, entry) === date_time),
    );
  return entries.map((entry, place) => {
    const own = factors.filter((factor) => holderOf(factor) === place);
    return own.length > 0 ? { ...entry, factors: own } : entry;
  });
}

/** A saved log as a check-in, to change it. */
export function checkInFrom(log: LogEntry): CheckIn {
  const { log_id, log_date, date_time: time, stack_id: planId, reminder_id, reminder_id_index } = log;
  const entries = entriesIn(log);
  return {
    planId,
    time,
    hasOwnTime: true,
    entries,
    reminder: reminder_id ? { reminder_id, reminder_id_index } : null,
    opened: { log_id, log_date, time, entries },
  };
}

/**
 * The log without what was noticed with an entry, such as blood: else the next one of its kind would show it. Of all that
 * goes with the kind, without `category`.
 */
export function withoutNoticed(log: LogEntry, kind: TrackerKind, place: number, category?: number): LogEntry {
  const noticed = entriesOf(checkInFrom(log), kind)[place]?.factors ?? [];
  const isGone = (factor: Factor) =>
    noticed.includes(factor) && (category === undefined || Number(factor.category_id) === category);
  return { ...log, factorsArray: log.factorsArray?.filter((factor) => !isGone(factor)) };
}

// ---------------------------------------------------------------- posting

/** For another log: the entry's row in the one that it came from is not its own any more. */
export const asNew = (kind: TrackerKind, entry: CheckInEntry): CheckInEntry =>
  logKindOf(kind).isNumberedElsewhere ? entry : ({ ...entry, id: undefined } as CheckInEntry);

/** An empty check-in for the log of another day. Entries that name their reminder themselves need no log that does. */
function ofOtherDay(checkIn: CheckIn, kind: TrackerKind, time: string): CheckIn {
  const namesReminder = !checkIn.opened && !logKindOf(kind).reminder;
  const reminder = namesReminder ? checkIn.reminder : null;
  return { ...checkIn, time, entries: {}, reminder, opened: null };
}

/**
 * A log has one value of each built-in measurement, and names a factor once, with the time of its entry: whoever takes
 * their blood pressure twice, has seen blood with two movements, or with one of two that have the same time, has two logs.
 */
function isSecond(holder: CheckIn, kind: TrackerKind, entry: CheckInEntry): boolean {
  const { name, step } = logKindOf(kind);
  const isKnown = holder.opened && entriesOf(holder.opened, kind).some((one) => isSame(one, entry));
  if (isKnown) return false;
  const held = entriesOf(holder, kind);
  const isNamed = ({ id }: Factor) => held.some(({ factors }) => factors?.some((factor) => factor.id === id));
  const hasFactors = ({ factors = [] }: CheckInEntry) => factors.length > 0;
  const isMistakable = (one: CheckInEntry) =>
    timeOfEntry(kind, one) === timeOfEntry(kind, entry) && (hasFactors(one) || hasFactors(entry));
  return (
    (step!.isOnceInLog?.(entry) && held.some((one) => name(one) === name(entry))) ||
    (entry.factors ?? []).some(isNamed) ||
    held.some(isMistakable)
  );
}

/**
 * The check-in with the entries of its own day, then one for each other day, each other reminder and each saved log that
 * they name.
 */
export function splitByDay(checkIn: CheckIn): CheckIn[] {
  const own: CheckIn = { ...checkIn, entries: {} };
  const others: CheckIn[] = [];
  const answers: CheckIn[] = [];
  const changed: CheckIn[] = [];
  const answerOf = (kind: TrackerKind, entry: CheckInEntry): CheckIn => {
    const time = timeOfEntry(kind, entry) || checkIn.time;
    const isIt = (answer: CheckIn) =>
      isSame(answer.reminder, entry.answers) && dayOf(answer.time) === dayOf(time);
    const known = answers.find(isIt);
    if (known) return known;
    const added = { ...ofOtherDay(checkIn, kind, time), reminder: entry.answers! };
    answers.push(added);
    return added;
  };
  const holderOf = (kind: TrackerKind, entry: CheckInEntry): CheckIn => {
    const { ofLog } = entry;
    if (ofLog) {
      changed.push({ ...ofOtherDay(checkIn, kind, ofLog.time!), opened: ofLog });
      return changed.at(-1)!;
    }
    if (entry.answers) return answerOf(kind, entry);
    if (isOfOwnDay(checkIn, kind, entry) && !isSecond(own, kind, entry)) return own;
    const time = timeOfEntry(kind, entry);
    const ofDay = [own, ...others].filter((other) => dayOf(other.time) === dayOf(time));
    const takesIt = (other: CheckIn) => other !== own && !isSecond(other, kind, entry);
    const known = ofDay.find(takesIt);
    if (known && !logKindOf(kind).needsOwnLog) return known;
    const added = ofOtherDay(checkIn, kind, time);
    // One log of the day answers the reminder.
    if (ofDay.some((other) => entriesOf(other, kind).length > 0)) added.reminder = null;
    others.push(added);
    return added;
  };
  for (const kind of stepKinds) {
    for (const entry of contentOf(checkIn, kind)) {
      const holder = holderOf(kind, entry);
      const held = holder === own || entry.ofLog ? entry : asNew(kind, entry);
      holder.entries = { ...holder.entries, [kind]: [...entriesOf(holder, kind), held] };
    }
  }
  return [own, ...others, ...answers, ...changed];
}

/** The days whose logs the check-in goes into, the earliest first. */
export const daysOf = (checkIn: CheckIn): string[] =>
  splitByDay(checkIn)
    .filter(({ entries }) => Object.keys(entries).length > 0)
    .map(({ time }) => dayOf(time))
    .sort();

const onlyHere: Record<keyof OnlyHere, true> = {
  factors: true,
  answers: true,
  ofLog: true,
  beside: true,
  toldFor: true,
  hasOwnTime: true,
  isTimed: true,
  hasOnlyLength: true,
  prompted: true,
  byItself: true,
  joined: true,
  isAsAsked: true,
  size: true,
  inPlaceOf: true,
  isFromNowOn: true,
  typed: true,
  hasUnit: true,
};

/** The entry as its log keeps it. */
const asKept = (entry: CheckInEntry): object =>
  Object.fromEntries(Object.entries(entry).filter(([field]) => !(field in onlyHere)));

/** All chosen factors, each once, with the time of the entry they belong to. */
function factorsIn({ entries }: Pick<CheckIn, 'entries'>, time: string): Factor[] {
  const stamp = (factor: Factor, at: string): Factor => ({
    ...asLogged(factor),
    date_time: at,
    date: dayOf(at),
  });
  const chosen = stepKinds.flatMap((kind) =>
    contentOf({ entries }, kind).flatMap((entry) =>
      (entry.factors ?? []).map((factor) => stamp(factor, timeOfEntry(kind, entry) || time)),
    ),
  );
  const loose = entriesOf({ entries }, 'factor').map((factor) =>
    stamp(asKept(factor) as Factor, factor.date_time || time),
  );
  return onceEach([...loose, ...chosen]);
}

/** The log with the entries in place of those that it had. Kinds that the other check-in says the same of stay. */
function filledWith(
  log: LogEntry,
  { entries }: Pick<CheckIn, 'entries'>,
  other: Pick<CheckIn, 'entries'>,
): LogEntry {
  const contentIn = (part: Pick<CheckIn, 'entries'>, kind: TrackerKind) => contentOf(part, kind).map(asKept);
  let filled = log;
  for (const kind of stepKinds.filter((one) => one !== 'factor')) {
    const content = contentIn({ entries }, kind);
    if (isSame(content, contentIn(other, kind))) continue;
    const { isLogged = () => true } = logKindOf(kind).step!;
    filled = inLogOf(kind).write(filled, content.filter(isLogged));
  }
  const factors = factorsIn({ entries }, log.date_time);
  return isSame(factors, factorsIn(other, log.date_time)) ? filled : { ...filled, factorsArray: factors };
}

/**
 * Puts the entries into the log. Of a saved log, only what the person has changed since it was opened: all else stays as
 * the log has it now.
 */
export function withContent(log: LogEntry, checkIn: CheckIn): LogEntry {
  const { opened, time } = checkIn;
  if (!opened) return filledWith(log, checkIn, { entries: {} });
  const isMoved = opened.time !== time;
  const moved = isMoved ? moveLog(log, time) : log;
  // Another phone may have moved the log meanwhile.
  const { entries, opened: before } = onDayOf(checkIn, moved.date_time);
  // Each at its own hour.
  const at = (own: string) => ({ ...moved, date_time: dayOf(moved.date_time) + own.slice(10) });
  const seen = filledWith(at(opened.time ?? time), before!, { entries });
  const changed = filledWith(at(time), { entries }, before!);
  return { ...applyChanges(at(log.date_time), seen, changed), date_time: moved.date_time };
}
