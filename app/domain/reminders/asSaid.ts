import { dayIn } from '../basics/dates';
import type { ItemRow } from '../planItems/itemForms';
import { endOf } from '../planItems/scheduleRows';
import { untilOwn } from '../planItems/steps';
import type { ReminderTime } from '../records/records';

interface Said {
  former?: ReminderTime;
  said: ReminderTime;
  dosed: ItemRow;
}

/**
 * A time with the last day that somebody has said for it. Its sheet shows until when it comes, and a new one is offered with the medication's
 * last day: as long as nobody changes that, it is none that they have said.
 */
export function asSaid({ former, said, dosed }: Said): ReminderTime {
  const end = endOf(said);
  if (!former)
    return end && end === dayIn(dosed.end_date) ? { ...said, last_day: 'none' } : untilOwn(said, end);
  const { step_of, days_of, all_days, last_day } = former;
  const step = { ...said, step_of, days_of, all_days };
  return end === endOf(former) ? { ...step, last_day } : untilOwn(step, end);
}
