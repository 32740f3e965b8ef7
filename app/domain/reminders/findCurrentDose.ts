// Finds the dose that is taken until an edited one begins.
//
//   taken until yesterday   saved today   change             until May 26
//   1 mg                                  2 mg from May 27   1 mg, as it is saved
//   1 mg                    2 mg          2 mg from May 27   1 mg: only the rise is postponed, also if it was entered yesterday
//   1 mg                                  1 mg from May 27   nothing: a pause
import { addDays, dayIn, dayText } from '../basics/dates';
import { withAmounts } from '../basics/doseOfTime';
import { isSame, sameId, findSame } from '../basics/same';
import type { ItemRow } from '../planItems/itemForms';
import { sortPastTimes, withoutVoid } from '../planItems/pastTimes';
import { lastDayOf, isActiveOn } from '../planItems/scheduleRows';
import { findLatestLastDay, ownLastDay, withLastDay } from '../planItems/steps';
import type { ReminderTime } from '../records/records';
import { toDraft } from './scheduleDraft';

export interface EditedMedication {
  /** The medication as its page shows it. */
  medication: ItemRow;
  /** The medication as it is saved: nobody takes unsaved doses yet. */
  saved?: ItemRow;
}

interface EditedStep extends EditedMedication {
  original: ReminderTime;
  requested: ReminderTime;
}

/** True if the amount, the hour or the rule ("every 2 days") differs. First and last days don't count. */
export function isDifferentDose(
  step: ReminderTime,
  { requested, medication }: Omit<EditedStep, 'original'>,
  now: Date,
): boolean {
  const [a, b] = [step, requested].map((time) => ({
    ...toDraft(time, now, medication),
    start: null,
    end: null,
    day: null,
  }));
  return !isSame(a, b);
}

/**
 * Returns the dose that is taken until the requested one begins: the saved form of `original` or, if
 * that hasn't begun or equals the requested dose, its form before a change on or after `changedSince`
 * (today or yesterday). Returns undefined if both equal the requested dose, or neither is taken yet.
 */
export function findCurrentDose(
  change: EditedStep,
  now: Date,
  changedSince: string = dayText(now),
): ReminderTime | undefined {
  const { id, step_of } = change.original;
  const taken = findTakenForm(change, now, changedSince);
  return taken && { ...withLastDayOnPage(taken, change, now), id, step_of };
}

/** Finds the current dose among the saved form of `original` and its form before the last change. */
function findTakenForm(change: EditedStep, now: Date, changedSince: string): ReminderTime | undefined {
  const { original, saved = {} } = change;
  const stored = findSame<ReminderTime>(withAmounts(saved).tracker_frequency, original);
  if (!stored) return undefined;
  const today = dayText(now);
  const lastTwoDays = [today, addDays(today, -1)];
  const before = lastTwoDays
    .filter((day) => day >= changedSince)
    .map((day) => findFormBefore(day, original, saved))
    .find(Boolean);
  const equalsRequestedDose = (time: ReminderTime) => !isDifferentDose(time, change, now);
  // The user has changed it back and then postponed it: a pause.
  if (before && [original, before].every(equalsRequestedDose)) return undefined;
  // The user may have saved "from Monday" before entering "2 mg" today: the old dose was taken until
  // yesterday.
  const isTaken = (time: ReminderTime) => lastTwoDays.some((day) => isActiveOn(time, day));
  return [stored, before].find((time) => time && isTaken(time) && !equalsRequestedDose(time));
}

/**
 * Returns the saved dose with its last day on the opened page, where the user may have extended it. The
 * new last day of the edited dose doesn't count. If the page already has another dose in its place, the
 * saved last day stays.
 */
function withLastDayOnPage(taken: ReminderTime, change: EditedStep, now: Date): ReminderTime {
  const { original, requested } = change;
  if (isDifferentDose(taken, { ...change, requested: original }, now)) return taken;
  const isLastDayEdited = lastDayOf(requested) !== lastDayOf(original);
  const end = isLastDayEdited ? ownLastDay(original) : findLatestLastDay([taken, original]);
  return end === ownLastDay(taken) ? taken : withLastDay(taken, end);
}

/**
 * Returns the reminder time as it was on the day before `changeDay`, or its first form if it was added
 * on `changeDay`. Returns undefined if it hasn't changed since, or wasn't active then.
 */
function findFormBefore(changeDay: string, time: ReminderTime, saved: ItemRow): ReminderTime | undefined {
  const dayBefore = addDays(changeDay, -1);
  const known = withoutVoid(saved.past_times).filter(
    (past) => sameId(past.id, time.id) && past.until >= dayBefore,
  );
  const [form] = sortPastTimes(known);
  if (!form || !isActiveOn(form, dayIn(form.timed_on) === changeDay ? changeDay : dayBefore))
    return undefined;
  const { until, is_void, ended_on, own_end, dose_q1, dose_u1, ...original } = form;
  return withAmounts({ ...saved, dose_q1, dose_u1, tracker_frequency: [original] }).tracker_frequency[0];
}
