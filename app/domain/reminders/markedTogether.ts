import type { DayReminder } from '../records/dayReminders';
import { isTakenTogether } from './answers';
import { isWhole, partsOf } from './wholePlans';

/**
 * Which open reminders one mark for several takes: what is taken or done at its time, but for what is for a touch of its own
 * (`isForItself` of the store). With such a part, a whole plan is left, too: its mark would log that part. They are to be picked before
 * anything is logged: of two children's doses, the first would silence the second.
 */
export function markedTogether(
  open: readonly DayReminder[],
  isForItself: (reminder: DayReminder) => boolean,
): DayReminder[] {
  const isLeft = (one: DayReminder) =>
    isForItself(one) || (isWhole(one) && partsOf(one, open).some(isForItself));
  return open.filter((one) => isTakenTogether(one) && !isLeft(one));
}
