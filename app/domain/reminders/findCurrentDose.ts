// A step of a dose is to become another one, or to begin on another day. What is taken until then?
//
//   taken until yesterday   saved today   said now              until May 26
//   1 mg                                  2 mg from May 27      1 mg, as it is saved
//   1 mg                    2 mg          2 mg from May 27      1 mg: only the rise is put off, also where it was said yesterday
//   1 mg                                  1 mg from May 27      nothing: it pauses
import { addDays, dayIn, dayText } from '../basics/dates';
import { withAmounts } from '../basics/askedBy';
import { isSame, sameId, sameIn } from '../basics/same';
import type { ItemRow } from '../planItems/itemForms';
import { inTheirOrder, standing } from '../planItems/pastTimes';
import { lastDayOf, isActiveOn } from '../planItems/scheduleRows';
import { findLatestLastDay, ownLastDay, withLastDay } from '../planItems/steps';
import type { ReminderTime } from '../records/records';
import { draftOf } from './scheduleDraft';

export interface EditedMedication {
  /** As it stands on its page. */
  medication: ItemRow;
  /** As it is saved: nobody takes yet what stands on its page since. */
  saved?: ItemRow;
}

interface EditedStep extends EditedMedication {
  original: ReminderTime;
  requested: ReminderTime;
}

/** Whether another amount is taken, or at another hour or in another rhythm, whatever the first and the last day. */
export function isDifferentDose(
  one: ReminderTime,
  { requested, medication }: Omit<EditedStep, 'original'>,
  now: Date,
): boolean {
  const [a, b] = [one, requested].map((time) => ({
    ...draftOf(time, now, medication),
    start: null,
    end: null,
    day: null,
  }));
  return !isSame(a, b);
}

/**
 * The step as it is taken now: as it is saved, or, if only its first day is put off, as it was until somebody changed it on the day `since` or
 * later. Nothing where it never was another one: then it pauses.
 */
export function findCurrentDose(
  change: EditedStep,
  now: Date,
  since: string = dayText(now),
): ReminderTime | undefined {
  const { original, requested, saved = {} } = change;
  const [today, yesterday] = [0, -1].map((away) => addDays(dayText(now), away));
  const stored = sameIn<ReminderTime>(withAmounts(saved).tracker_frequency, original);
  const changedOn = [today, yesterday].filter((day) => stored && day >= since);
  const before = changedOn.map((day) => findFormBefore(day, original, saved)).find(Boolean);
  const isSaid = (one?: ReminderTime) => one && !isDifferentDose(one, change, now);
  // Put back to what it was before, and only then put off: that pauses.
  const isPutBack = isSaid(original) && isSaid(before);
  // “From Monday”, and only then “2 mg”: it was taken until today.
  const isTaken = (one?: ReminderTime) => one && (isActiveOn(one, today) || isActiveOn(one, yesterday));
  const taken = isPutBack ? undefined : [stored, before].find((one) => isTaken(one) && !isSaid(one));
  if (!taken) return undefined;
  // Its page may have it for longer by now, or with a last day that isn't said of the other dose.
  const isOnPage = !isDifferentDose(taken, { ...change, requested: original }, now);
  const isItsLastDay = isOnPage && lastDayOf(requested) !== lastDayOf(original);
  const end = isItsLastDay ? ownLastDay(original) : findLatestLastDay(isOnPage ? [taken, original] : [taken]);
  const until = end === ownLastDay(taken) ? taken : withLastDay(taken, end);
  return { ...until, id: original.id, step_of: original.step_of };
}

/** A time as it was until somebody changed it that day. One that was added that day was to be taken then. */
function findFormBefore(today: string, time: ReminderTime, saved: ItemRow): ReminderTime | undefined {
  const yesterday = addDays(today, -1);
  const known = standing(saved.past_times).filter((one) => sameId(one.id, time.id) && one.until >= yesterday);
  const [form] = inTheirOrder(known);
  if (!form || !isActiveOn(form, dayIn(form.timed_on) === today ? today : yesterday)) return undefined;
  const { until, is_void, ended_on, own_end, dose_q1, dose_u1, ...original } = form;
  return withAmounts({ ...saved, dose_q1, dose_u1, tracker_frequency: [original] }).tracker_frequency[0];
}
