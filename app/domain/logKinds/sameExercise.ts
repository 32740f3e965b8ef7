import { dayOf } from '../basics/dates';
import { isSameEvent } from '../basics/entrySpan';
import { hasSameMeaning } from '../catalogues/displayName';
import type { ActivityLogItem, FromSource, TherapyLogItem } from '../records/records';
import { isWholeDayReading } from './importedEntries';
import { mayBeSameDistance, type Distance } from './distances';
import { createExerciseTimes } from './descriptionParts';

type ExerciseEntry = ActivityLogItem | TherapyLogItem;

/** An exercise with its start and end, as a watch records it. */
export interface RecordedExercise extends Distance {
  start: string;
  end: string;
}

const exerciseOf = (entry: ExerciseEntry): RecordedExercise => ({
  ...(entry as Distance),
  start: entry.start_time,
  end: entry.end_time,
});

/**
 * True if the user has only ticked the exercise: it has no duration, answers no reminder and wasn't
 * imported.
 */
const isOnlyTicked = (entry: ExerciseEntry): boolean =>
  entry.start_time === entry.end_time && !entry.reminder_id && (entry as FromSource).logged_as === undefined;

/**
 * True if the tick may stand for the recorded exercise: it was recorded earlier that day with a similar
 * distance.
 */
const mayBeTickOf = (entry: ExerciseEntry, exercise: RecordedExercise): boolean =>
  isOnlyTicked(entry) &&
  exercise.end <= entry.start_time &&
  dayOf(exercise.end) === dayOf(entry.start_time) &&
  mayBeSameDistance(entry as Distance, exercise);

/**
 * True if the entry and the recorded exercise, which has the same name, are the same event. A tick stands for
 * the last of all `recorded` exercises before it.
 */
export function isSameExercise(
  entry: ExerciseEntry,
  exercise: RecordedExercise,
  recorded: readonly RecordedExercise[],
): boolean {
  if (isSameEvent(exerciseOf(entry), exercise)) return true;
  return (
    mayBeTickOf(entry, exercise) &&
    !recorded.some((other) => other.end > exercise.end && mayBeTickOf(entry, other))
  );
}

/**
 * Merges an entered exercise with a logged one. The duration and the reminder of the entered one win, if
 * it has them. Returns undefined if they are two exercises.
 */
export function mergeExercises<Exercise extends ExerciseEntry>(
  known: Exercise,
  entered: Exercise,
  nameOf: (entry: Exercise) => string,
): Exercise | undefined {
  const isTotal = isWholeDayReading(known as ActivityLogItem, known.start_time);
  if (
    isTotal ||
    !hasSameMeaning(nameOf(known), nameOf(entered)) ||
    !isSameExercise(entered, exerciseOf(known), [])
  )
    return undefined;
  const { start_time, end_time, reminder_id, reminder_id_index, reminder_day } = entered;
  return {
    ...known,
    // A ticked exercise has no duration.
    ...(start_time < end_time && { ...createExerciseTimes(start_time, end_time), date_time: start_time }),
    ...(reminder_id && { reminder_id, reminder_id_index, reminder_day }),
  };
}
