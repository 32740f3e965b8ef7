// Hours that are taken together. “Twice a day until Friday”, and it is to be Sunday: people say that of one of them. Hours that had the same last
// day still have it when one of them is taken for longer, and so it is with a first day that is still to come.
//
//   taken                                          said                     then
//   a capsule at 8:00 and at 20:00 until Friday    8:00 until Sunday        both until Sunday
//   …                                              8:00 until Wednesday     “evenings only until Friday”: this one alone
//   10 mg at 8:00 and at 20:00, 5 mg from Jan 8    the 5 mg from Jan 15     10 mg at both until Jan 14
//   a capsule at 8:00 and at 20:00 from Monday     8:00 from Saturday       both from Saturday
import { isOfOneLine } from '../planItems/givenDays';
import { goingOn } from '../planItems/itemDays';
import type { ItemRow } from '../planItems/itemForms';
import { beginOf, endOf, kindOf } from '../planItems/scheduleRows';
import { lastDayBefore, stepsRightBefore } from '../planItems/steps';
import type { ReminderTime } from '../records/records';
import { movedTaper } from './movedTaper';

interface Moved {
  former: ReminderTime;
  said: ReminderTime;
  dosed: ItemRow;
}

/** The last day that moves: its own, or that of what is taken before it. */
function lastDays({ former, said }: Moved, times: readonly ReminderTime[]): (string | undefined)[] {
  const [before] = beginOf(said) > beginOf(former) ? stepsRightBefore(former, times) : [];
  return before ? [endOf(before), lastDayBefore(said, before)] : [endOf(former), endOf(said)];
}

/** All but that one, whose times have moved by now. */
export function movedTogether(
  change: Moved,
  times: readonly ReminderTime[],
  moved: readonly ReminderTime[],
  today: string,
): readonly ReminderTime[] {
  const [begin, first] = [change.former, change.said].map(beginOf);
  const [end, last] = lastDays(change, times);
  const others = times.filter((one) => kindOf(one) !== 'one-time' && !isOfOneLine(one, change.former));
  const alike = (one: ReminderTime): ReminderTime => {
    if (begin > today && first !== begin && beginOf(one) === begin) return goingOn(one, first);
    return end && last && last > end && endOf(one) === end ? { ...one, end_date: last } : one;
  };
  return others.reduce((all, one) => {
    const said = alike(one);
    const isMoved = said === one || !all.includes(one);
    return isMoved ? all : movedTaper({ former: one, said, dosed: change.dosed }, all, today);
  }, moved);
}
