// “One more week on 20 mg”, says the doctor, and somebody adds 20 mg for these days, in place of what was planned. That is no other dose for
// some days: the 20 mg are taken for longer, and what follows moves along, as if their last day had been changed.
import { askedBy } from '../basics/askedBy';
import type { Dosed } from '../basics/doses';
import { isSame } from '../basics/same';
import { firstDayOf, lastDayOf, ruleOf } from '../planItems/scheduleRows';
import { followsDirectly, isStepOfSameDose, findNextStep } from '../planItems/steps';
import type { ReminderTime } from '../records/records';

interface AddedDose {
  requested: ReminderTime;
  medication: Dosed;
}

interface Change extends AddedDose {
  original?: ReminderTime;
  replaces?: readonly ReminderTime[];
}

/** Whether a new dose is as much as that step of a taper, and goes on where it would have ended. */
export function isExtensionOf(
  { requested, medication }: AddedDose,
  step: ReminderTime,
  times: readonly ReminderTime[],
): boolean {
  const [end, last] = [lastDayOf(step), lastDayOf(requested)];
  if (!end || !last || last <= end || ruleOf(requested) !== ruleOf(step) || !findNextStep(step, times))
    return false;
  const isWithin = firstDayOf(step) <= firstDayOf(requested) && firstDayOf(requested) <= end;
  return (
    (isWithin || followsDirectly(requested, step)) &&
    isSame(askedBy(step, medication), askedBy(requested, medication))
  );
}

/** The step that is taken for longer, where a new dose comes in the place of that, or of what is planned after it. */
export function findExtendedStep(change: Change, times: readonly ReminderTime[]): ReminderTime | undefined {
  const { original, replaces = [] } = change;
  if (original || replaces.length === 0) return undefined;
  const isFrom = (step: ReminderTime) => (other: ReminderTime) =>
    isStepOfSameDose(other, step) && !other.all_days && firstDayOf(other) >= firstDayOf(step);
  return times.find((one) => replaces.every(isFrom(one)) && isExtensionOf(change, one, times));
}
