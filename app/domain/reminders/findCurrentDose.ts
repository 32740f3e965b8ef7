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
  const { original, requested, saved = {} } = change;
  const [today, yesterday] = [0, -1].map((away) => addDays(dayText(now), away));
  const stored = findSame<ReminderTime>(withAmounts(saved).tracker_frequency, original);
  const changedOn = [today, yesterday].filter((day) => stored && day >= changedSince);
  const before = changedOn.map((day) => findFormBefore(day, original, saved)).find(Boolean);
  const equalsRequestedDose = (time?: ReminderTime) => time && !isDifferentDose(time, change, now);
  // The user has changed it back and then postponed it: a pause.
  const isReverted = equalsRequestedDose(original) && equalsRequestedDose(before);
  // The user may have saved "from Monday" before entering "2 mg" today: the old dose was taken until
  // yesterday.
  const isActiveTodayOrYesterday = (time?: ReminderTime) =>
    time && (isActiveOn(time, today) || isActiveOn(time, yesterday));
  const taken = isReverted
    ? undefined
    : [stored, before].find((time) => isActiveTodayOrYesterday(time) && !equalsRequestedDose(time));
  if (!taken) return undefined;
  // The opened page may have extended the dose that is taken now. If the edit changes the last day, the
  // former last day is that of the dose taken now.
  const isOnPage = !isDifferentDose(taken, { ...change, requested: original }, now);
  const isLastDayEdited = isOnPage && lastDayOf(requested) !== lastDayOf(original);
  const end = isLastDayEdited
    ? ownLastDay(original)
    : findLatestLastDay(isOnPage ? [taken, original] : [taken]);
  const until = end === ownLastDay(taken) ? taken : withLastDay(taken, end);
  return { ...until, id: original.id, step_of: original.step_of };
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
