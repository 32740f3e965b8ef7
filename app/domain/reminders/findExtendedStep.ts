// "One more week on 20 mg": the user adds 20 mg for these days, in place of the planned 10 mg. That is no
// temporary dose. It extends the step with the 20 mg and moves the next ones, as if the user had changed
// its last day.
import { doseOfTime } from '../basics/doseOfTime';
import type { DosedItem } from '../basics/doses';
import { isSame } from '../basics/same';
import { firstDayOf, lastDayOf, describeRule } from '../planItems/scheduleRows';
import { followsDirectly, isStepOfSameDose, findNextStep } from '../planItems/steps';
import type { ReminderTime } from '../records/records';

interface AddedDose {
  requested: ReminderTime;
  medication: DosedItem;
}

interface Change extends AddedDose {
  original?: ReminderTime;
  replaces?: readonly ReminderTime[];
}

/**
 * True if a new dose makes a step of a taper last longer: it has the same amount and rule, begins during
 * that step or right after it, and has a later last day. False if no other step follows, or if the new
 * dose has no last day. Its hour may differ.
 */
export function isExtensionOf(
  { requested, medication }: AddedDose,
  step: ReminderTime,
  times: readonly ReminderTime[],
): boolean {
  const [end, last] = [lastDayOf(step), lastDayOf(requested)];
  if (
    !end ||
    !last ||
    last <= end ||
    describeRule(requested) !== describeRule(step) ||
    !findNextStep(step, times)
  )
    return false;
  const isWithin = firstDayOf(step) <= firstDayOf(requested) && firstDayOf(requested) <= end;
  return (
    (isWithin || followsDirectly(requested, step)) &&
    isSame(doseOfTime(step, medication), doseOfTime(requested, medication))
  );
}

/**
 * If a new dose only makes a step last longer ("20 mg for one more week", also at another hour), returns
 * that step, for `applyScheduleChange` to move its last day and the next steps. Returns undefined for an
 * edited dose, for one that replaces nothing, and for one that also replaces other doses or earlier
 * steps.
 */
export function findExtendedStep(change: Change, times: readonly ReminderTime[]): ReminderTime | undefined {
  const { original, replaces = [] } = change;
  if (original || replaces.length === 0) return undefined;
  // Returns a check whether a time is this step or a later one of its dose, and no temporary override.
  const createLaterStepCheck = (step: ReminderTime) => (other: ReminderTime) =>
    isStepOfSameDose(other, step) && !other.all_days && firstDayOf(other) >= firstDayOf(step);
  return times.find(
    (time) => replaces.every(createLaterStepCheck(time)) && isExtensionOf(change, time, times),
  );
}
