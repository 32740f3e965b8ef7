import { dayOf } from '../basics/dates';
import { isAtSameTime } from '../basics/entrySpan';
import { readsAs } from '../catalogues/displayName';
import type { ActivityLogItem, FromSource, TherapyLogItem } from '../records/records';
import { isOfWholeDay } from './asRead';
import { mayBeSameWay, type Way } from './ways';
import { beginAndEnd } from './wording';

type Entry = ActivityLogItem | TherapyLogItem;

/** What a watch tells of an exercise. */
export interface ToldExercise extends Way {
  start: string;
  end: string;
}

const toldBy = (entry: Entry): ToldExercise => ({
  ...(entry as Way),
  start: entry.start_time,
  end: entry.end_time,
});

/** Somebody says only that it was done by then. A count that the check-in had filled in says less. */
const isTick = (entry: Entry): boolean =>
  entry.start_time === entry.end_time && !entry.reminder_id && (entry as FromSource).logged_as === undefined;

/**
 * What a watch has told of the same day before a tick is what was ticked. Who says from when to when it was, or another
 * distance, did it again, and so did who answers a reminder with it.
 */
const isTickOf = (entry: Entry, one: ToldExercise): boolean =>
  isTick(entry) &&
  one.end <= entry.start_time &&
  dayOf(one.end) === dayOf(entry.start_time) &&
  mayBeSameWay(entry as Way, one);

/** Whether the entry tells of an exercise of its name. A tick stands for the last one before it, of all that are `told`. */
export function tellsOf(entry: Entry, one: ToldExercise, told: readonly ToldExercise[]): boolean {
  if (isAtSameTime(toldBy(entry), one)) return true;
  return isTickOf(entry, one) && !told.some((other) => other.end > one.end && isTickOf(entry, other));
}

/** The times and the reminder of both, when somebody did the same then; nothing when they did it twice. */
export function doneOnce<Done extends Entry>(
  known: Done,
  entered: Done,
  nameOf: (one: Done) => string,
): Done | undefined {
  const isTotal = isOfWholeDay(known as ActivityLogItem, known.start_time);
  if (isTotal || !readsAs(nameOf(known), nameOf(entered)) || !tellsOf(entered, toldBy(known), []))
    return undefined;
  const { start_time, end_time, reminder_id, reminder_id_index, reminder_day } = entered;
  return {
    ...known,
    // What was only ticked has no length.
    ...(start_time < end_time && { ...beginAndEnd(start_time, end_time), date_time: start_time }),
    ...(reminder_id && { reminder_id, reminder_id_index, reminder_day }),
  };
}
