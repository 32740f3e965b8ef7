import { dayIn, dayText } from '../basics/dates';
import { doseAmount } from '../basics/doses';
import type { Amount, ReminderScheduleRow } from '../records/records';
import { comesFrom } from './scheduleRows';

interface Dosed {
  dose_q1?: Amount;
  dose_u1?: Amount;
  end_date?: string | null;
  total_doses?: number | string | null;
}

/** How many doses of now one of before is: 2 when 10 mg became 5. Those of another unit say nothing of each other. */
function dosesInOne(before: Dosed, now: Dosed): number {
  const [former, dose] = [before, now].map(({ dose_q1 }) => doseAmount(dose_q1));
  const isSameUnit = String(before.dose_u1 ?? '') === String(now.dose_u1 ?? '');
  return former > 0 && dose > 0 && isSameUnit ? former / dose : 1;
}

/** Whether its own last day has passed: it tells what was taken. One that ended with its item goes on with it. */
function isOver(time: ReminderScheduleRow, items: readonly Dosed[]): boolean {
  const end = dayIn(time.end_date);
  const endsWithItem = end !== undefined && items.some(({ end_date }) => dayIn(end_date) === end);
  return !comesFrom(time, dayText()) && !endsWithItem;
}

/**
 * Times say how many doses are taken at once. One that has an amount of its own, as those of a taper, keeps it when the
 * dose changes: 5 mg stay 5 mg. So does one that has ended. In another unit it is as many doses as before: half of 10 mg becomes
 * half a pill.
 */
export function withOwnAmounts<Time extends ReminderScheduleRow>(
  times: readonly Time[],
  before: Dosed,
  now: Dosed,
): readonly Time[] {
  const size = dosesInOne(before, now);
  if (size === 1) return times;
  return times.map((time) => {
    const count = doseAmount(time.dose_q) || 1;
    return count === 1 && !isOver(time, [before, now]) ? time : { ...time, dose_q: count * size };
  });
}

/** What is left in the box when the dose has changed: 28 times 10 mg are 14 times 20 mg. */
export function withOwnStock<Item extends Dosed>(item: Item, before: Dosed): Item {
  const size = dosesInOne(before, item);
  const left = doseAmount(item.total_doses);
  return size === 1 || left === 0 ? item : { ...item, total_doses: left * size };
}
