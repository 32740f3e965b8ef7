import { dayIn, dayText } from '../basics/dates';
import { doseAmount, doseOf, dosesAsked, dosesIn, exact, type Dosed } from '../basics/doses';
import type { ReminderScheduleRow } from '../records/records';
import { comesFrom } from './scheduleRows';

interface Item extends Dosed {
  end_date?: string | null;
  total_doses?: number | string | null;
}

/** How many doses of now one of before is: 2 when 10 mg became 5. Those of another unit say nothing of each other. */
const dosesInOne = (before: Item, now: Item): number => dosesIn(doseOf(before), doseOf(now)) ?? 1;

/** One dose that was counted in others in between may come back as 0.9999999999999999. */
const isOne = (count: number): boolean => exact(count) === 1;

/** Whether its own last day has passed: it tells what was taken. One that ended with its item goes on with it. */
function isOver(time: ReminderScheduleRow, items: readonly Item[]): boolean {
  const end = dayIn(time.end_date);
  const endsWithItem = end !== undefined && items.some(({ end_date }) => dayIn(end_date) === end);
  return !comesFrom(time, dayText()) && !endsWithItem;
}

/** Whether each time that isn't over asks for one dose: then all of them follow another one. */
export const areOfOneDose = (times: readonly ReminderScheduleRow[], items: readonly Item[]): boolean =>
  times.every((time) => isOver(time, items) || isOne(dosesAsked(time)));

/**
 * An item's times when its dose has changed. They say how many doses are taken at once: if each of them asked for one dose, all
 * ask for the new one. Else each keeps its amount, as those of a taper: 5 mg stay 5 mg. So does one that is over. In another unit
 * it is as many doses as before: half of 10 mg becomes half a pill.
 */
export function withOwnAmounts<Time extends ReminderScheduleRow>(
  times: readonly Time[],
  before: Item,
  now: Item,
): readonly Time[] {
  const size = dosesInOne(before, now);
  if (isOne(size)) return times;
  const items = [before, now];
  const areFollowing = areOfOneDose(times, items);
  return times.map((time) =>
    areFollowing && !isOver(time, items) ? time : { ...time, dose_q: dosesAsked(time) * size },
  );
}

/** What is left in the box when the dose has changed: 28 times 10 mg are 14 times 20 mg. */
export function withOwnStock<Row extends Item>(item: Row, before: Item): Row {
  const size = dosesInOne(before, item);
  const left = doseAmount(item.total_doses);
  return isOne(size) || left === 0 ? item : { ...item, total_doses: left * size };
}

/** The item as it was, with what was left in the box counted in the doses of now: that alone is no new count. */
export function stockedIn<Row extends Item>(before: Row, now: Item): Row {
  const { total_doses } = withOwnStock({ ...now, total_doses: before.total_doses }, before);
  return total_doses === before.total_doses ? before : { ...before, total_doses };
}
