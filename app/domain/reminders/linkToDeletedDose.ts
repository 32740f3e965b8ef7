// To raise 20 mg to 25 mg, some users delete the reminder and add a new one. It is still the same dose: if
// another phone, offline, has planned what comes after the 20 mg, that has to come after the 25 mg.
import { addDays, dayText, msBetween } from '../basics/dates';
import { sameId } from '../basics/same';
import { withoutVoid } from '../planItems/pastTimes';
import { clockOf, hasDaysFrom } from '../planItems/scheduleRows';
import { chooseDoseNumber, isStepOfSameDose } from '../planItems/steps';
import type { ReminderTime } from '../records/records';
import type { DoseChange } from './findReplacement';

/**
 * Returns the requested time. If it is a new one, and the user wasn't asked what it replaces, it becomes
 * a step (`step_of`) of a deleted dose: of one that has no steps left, and was deleted on this page, or
 * still applied yesterday. Of several, the one at the nearest hour counts: the evening dose doesn't become the
 * next step of the morning dose. Deleted overrides and doses that had ended don't count.
 */
export function linkToDeletedDose(
  change: DoseChange,
  times: readonly ReminderTime[],
  now: Date,
): ReminderTime {
  const { original, requested, replaces, saved = {} } = change;
  if (original || replaces) return requested;
  const today = dayText(now);
  const known: readonly ReminderTime[] = saved.tracker_frequency ?? [];
  const deleted = withoutVoid(saved.past_times).filter(
    ({ id, until }) => until >= addDays(today, -1) && !known.some((knownTime) => sameId(knownTime.id, id)),
  );
  const hasNoStepsLeft = (time: ReminderTime) => !times.some((other) => isStepOfSameDose(time, other));
  const distanceTo = (time: ReminderTime) =>
    Math.abs(msBetween(`${today} ${clockOf(time)}`, `${today} ${clockOf(requested)}`));
  const [deletedDose] = [...known, ...deleted]
    .filter((time) => hasDaysFrom(time, today) && hasNoStepsLeft(time) && !time.days_of)
    .sort((a, b) => distanceTo(a) - distanceTo(b));
  return deletedDose ? { ...requested, step_of: chooseDoseNumber(deletedDose) } : requested;
}
