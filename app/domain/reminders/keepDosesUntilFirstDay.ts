// On a medication's page, the user enters another dose and its first day, in any order: "20 mg", "from
// Monday". That means "20 mg from Monday" for each reminder: until then the saved doses go on, also those
// that were deleted on the page. A first day without another dose is a pause.
import { withAmounts } from '../basics/doseOfTime';
import { addDays, dayIn, dayText } from '../basics/dates';
import { findSame } from '../basics/same';
import { continueFrom } from '../planItems/itemDays';
import { firstDayOf, hasDaysFrom, isActiveOn } from '../planItems/scheduleRows';
import { findSteps, withLastDay } from '../planItems/steps';
import type { ReminderTime } from '../records/records';
import { applyScheduleChange } from './applyScheduleChange';
import { isDueBetween } from './postponeWithOverrides';
import { isDifferentDose, findCurrentDose, type EditedMedication } from './findCurrentDose';

interface PageChange extends EditedMedication {
  /** As it is saved. */
  original?: ReminderTime;
  requested: ReminderTime;
}

/**
 * Returns the medication's reminder times, with the saved doses until its new first day. Returns
 * undefined if the user has entered no other dose for a saved reminder, or if none is due until then:
 * the new first day alone is a pause.
 */
export function keepDosesUntilFirstDay(
  { medication, saved = {} }: EditedMedication,
  now: Date,
): ReminderTime[] | undefined {
  const [firstDay, yesterday] = [dayIn(medication.start_date)!, addDays(dayText(now), -1)];
  const withSavedStart = { medication: { ...medication, start_date: saved.start_date }, saved };
  const onPage: readonly ReminderTime[] = medication.tracker_frequency ?? [];
  const stored: readonly ReminderTime[] = withAmounts(saved).tracker_frequency ?? [];
  const known = stored.filter((time) => findSame(onPage, time));
  const changes = onPage.map((time): PageChange => {
    const requested = firstDayOf(time) < firstDay ? continueFrom(time, firstDay) : time;
    return { ...withSavedStart, requested, original: findSame(known, time) };
  });
  // True if the page has another dose than the one that is saved, or that was taken until yesterday.
  const changesSavedDose = ({ original, ...change }: PageChange) =>
    original &&
    (isDifferentDose(original, change, now) ||
      (hasDaysFrom(original, firstDay) && findCurrentDose({ ...change, original }, now)));
  // True if the dose is due after yesterday and before the first day. A dose for Sundays that is moved on a
  // Monday, "from tomorrow", isn't.
  const isDueBeforeFirstDay = ({ original }: PageChange) =>
    findSteps(original!, known).some((step) => isDueBetween(step, yesterday, firstDay));
  if (!changes.some((time) => changesSavedDose(time) && isDueBeforeFirstDay(time))) return undefined;
  const times = changes
    .filter((time) => !time.original || changesSavedDose(time))
    .reduce(
      (times, time) => applyScheduleChange(times, time.original ? time : { ...time, replaces: [] }, now),
      known,
    );
  const deleted = stored.filter(
    (time) =>
      !findSame(onPage, time) && isActiveOn(time, dayText(now)) && isDueBetween(time, yesterday, firstDay),
  );
  return [
    ...times,
    ...deleted.map((time) => (hasDaysFrom(time, firstDay) ? withLastDay(time, addDays(firstDay, -1)) : time)),
  ];
}
