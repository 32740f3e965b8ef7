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
 * True if a new dose prolongs a step of a taper that another step follows: it has the same amount and
 * rule, begins during that step or right after it, and ends later. Its hour may differ.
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
 * Returns the step that a new dose extends, if it replaces only that step or later ones of the same
 * dose. Returns undefined for an edited dose, and for one that replaces nothing.
 */
export function findExtendedStep(change: Change, times: readonly ReminderTime[]): ReminderTime | undefined {
  const { original, replaces = [] } = change;
  if (original || replaces.length === 0) return undefined;
  // Returns a function that is true for this step and all later ones of its dose.
  const createLaterStepCheck = (step: ReminderTime) => (other: ReminderTime) =>
    isStepOfSameDose(other, step) && !other.all_days && firstDayOf(other) >= firstDayOf(step);
  return times.find(
    (time) => replaces.every(createLaterStepCheck(time)) && isExtensionOf(change, time, times),
  );
}
