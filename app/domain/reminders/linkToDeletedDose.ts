// Somebody deletes the reminder of a dose, and says it anew: 20 mg become 25 mg. It is the same dose to them. Another phone,
// unaware of that, may have said what comes after the 20 mg: it comes after the 25 mg.
import { addDays, dayText } from '../basics/dates';
import { sameId } from '../basics/same';
import { standing } from '../planItems/pastTimes';
import { hasDaysFrom } from '../planItems/scheduleRows';
import { doseNumber, isStepOfSameDose } from '../planItems/steps';
import type { ReminderTime } from '../records/records';
import type { DoseChange } from './findReplacement';

/** What somebody says. A new time is a step of the dose that was taken until now and is gone, unless they have answered what it replaces. */
export function linkToDeletedDose(
  change: DoseChange,
  times: readonly ReminderTime[],
  now: Date,
): ReminderTime {
  const { original: changed, requested, replaces, saved = {} } = change;
  if (changed || replaces) return requested;
  const today = dayText(now);
  const known: readonly ReminderTime[] = saved.tracker_frequency ?? [];
  const deleted = standing(saved.past_times).filter(
    ({ id, until }) => until >= addDays(today, -1) && !known.some((one) => sameId(one.id, id)),
  );
  const isGone = (one: ReminderTime) => !times.some((other) => isStepOfSameDose(one, other));
  const one = [...known, ...deleted].find(
    (time) => hasDaysFrom(time, today) && isGone(time) && !time.days_of,
  );
  return one ? { ...requested, step_of: doseNumber(one) } : requested;
}
