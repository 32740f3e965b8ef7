// “One more week on 20 mg”, says the doctor, and somebody adds 20 mg for these days, in place of what was planned. That is no other dose for
// some days: the 20 mg are taken for longer, and what follows moves along, as if their last day had been changed.
import { askedBy } from '../basics/askedBy';
import type { Dosed } from '../basics/doses';
import { isSame } from '../basics/same';
import { beginOf, endOf, ruleOf } from '../planItems/scheduleRows';
import { followsRightOn, isOfOneDose, nextStep } from '../planItems/steps';
import type { ReminderTime } from '../records/records';

interface Added {
  said: ReminderTime;
  dosed: Dosed;
}

interface Change extends Added {
  former?: ReminderTime;
  insteadOf?: readonly ReminderTime[];
}

/** Whether a new dose is as much as that step of a taper, and goes on where it would have ended. */
export function isLonger(
  { said, dosed }: Added,
  step: ReminderTime,
  times: readonly ReminderTime[],
): boolean {
  const [end, last] = [endOf(step), endOf(said)];
  if (!end || !last || last <= end || ruleOf(said) !== ruleOf(step) || !nextStep(step, times)) return false;
  const isWithin = beginOf(step) <= beginOf(said) && beginOf(said) <= end;
  return (isWithin || followsRightOn(said, step)) && isSame(askedBy(step, dosed), askedBy(said, dosed));
}

/** The step that is taken for longer, where a new dose comes in the place of that, or of what is planned after it. */
export function takenLonger(change: Change, times: readonly ReminderTime[]): ReminderTime | undefined {
  const { former, insteadOf = [] } = change;
  if (former || insteadOf.length === 0) return undefined;
  const isFrom = (step: ReminderTime) => (other: ReminderTime) =>
    isOfOneDose(other, step) && !other.all_days && beginOf(other) >= beginOf(step);
  return times.find((one) => insteadOf.every(isFrom(one)) && isLonger(change, one, times));
}
