import fc from 'fast-check';
import { addDays, weekdayOf } from '../basics/dates';
import { weekdayFlags } from '../planItems/scheduleRows';
import type { ReminderTime } from '../records/records';
import { findScheduleGap } from './findScheduleGap';
import { dueTimes } from './dueOn';

/** A Wednesday. */
const now = new Date(2024, 4, 22, 14, 30);
const dayIn = (count: number) => addDays('2024-05-22', count);

const weekdays: number[][] = [[0, 1, 2, 3, 4, 5, 6], [0, 1, 2, 3, 4, 5, 6], [1, 3, 5], [0, 2, 4, 6], [4]];
const time = fc.record({
  amount: fc.constantFrom(5, 5, 7.5),
  dose_time: fc.constantFrom('08:00:00', '20:00:00', '22:00:00'),
  start_date: fc.integer({ min: -20, max: 15 }).map(dayIn),
  end_date: fc.option(fc.integer({ min: 0, max: 40 }).map(dayIn), { freq: 2 }),
  weekdays: fc.constantFrom(...weekdays),
});
const item = fc.array(time, { minLength: 1, maxLength: 3 }).map((times) =>
  times.map(({ weekdays, ...one }, id): ReminderTime => ({
    id: id + 1,
    ...one,
    ...weekdayFlags((day) => weekdays.includes(day)),
  })),
);

test('finds only gaps on whose days a dose is really left out, for any change', () => {
  const said = new Set<string>();
  fc.assert(
    fc.property(item, item, (before, after) => {
      const left = findScheduleGap({ tracker_frequency: before }, { tracker_frequency: after }, now);
      if (!left) return;
      const { from = dayIn(0), until, time, hasOtherDoseThen, weekdays } = left;
      said.add(
        Object.keys(left)
          .filter((key) => left[key as keyof typeof left])
          .join(),
      );
      const comes = (day: string) =>
        dueTimes({ tracker_frequency: after }, day).some(
          (due) =>
            due.time > '2024-05-22 14:30' &&
            // A dose that is planned for a few weeks doesn't bring back the missing weekdays.
            !(weekdays && due.row.end_date) &&
            (!time ||
              (due.row.dose_time === time.dose_time &&
                (!hasOtherDoseThen || due.row.amount === time.amount))),
        );
      const days = Array.from({ length: 99 }, (_, count) => dayIn(count)).filter((day) => day >= from);
      const leftOut = days.filter((day) => (weekdays ? weekdays.includes(weekdayOf(day)) : day < until!));
      expect(leftOut.filter(comes)).toEqual([]);
      expect(until ? comes(until) : days.some(comes)).toBe(true);
    }),
    { seed: 1, numRuns: 800 },
  );
  expect([...said].sort()).toEqual([
    'from,until',
    'from,until,time',
    'from,weekdays',
    'until',
    'until,time',
    'until,time,hasOtherDoseThen',
    'weekdays',
  ]);
});
