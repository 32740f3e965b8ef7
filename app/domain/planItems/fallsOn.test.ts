import { execFileSync } from 'node:child_process';
import translations, { loadLanguage } from '@/i18n/translations';
import { addDays } from '../basics/dates';
import type { ReminderTime } from '../records/records';
import { fallsOn } from './fallsOn';
import { describeRow, scheduleKindOf, toCachedRow, toSentRow, type ScheduleKind } from './scheduleRows';

const row = (weekly_days: string, rest: object = {}): ReminderTime =>
  toCachedRow({ id: 1, plan_time: '08:00', weekly_days: [...weekly_days].map(Number), ...rest }, 7);
const daily = '1111111';
const never = '0000000';
const monday = '0100000';

/** Returns the days on which the time is due, of `count` days from `from` on. */
function daysOf(time: ReminderTime, from: string, count: number): string[] {
  return Array.from({ length: count }, (_, place) => addDays(from, place)).filter((day) =>
    fallsOn(time, day),
  );
}

interface Case {
  name: string;
  kind: ScheduleKind;
  time: ReminderTime;
  /** The first of the checked days, and their number. */
  asked: [from: string, count: number];
  days: string[];
  rule?: string;
}

// In 2024, 1 January, 1 April and 1 July were Mondays, and the clocks changed on 10 and 31 March, 27 October and
// 3 November.
const cases: Case[] = [
  {
    name: 'daily, between its first and last day, across a clock change',
    kind: 'Daily',
    time: row(daily, { start_date: '2024-03-30', end_date: '2024-04-01' }),
    asked: ['2024-03-28', 7],
    days: ['2024-03-30', '2024-03-31', '2024-04-01'],
    rule: 'Daily, until 1 Apr 2024',
  },
  {
    name: 'weekly on Sunday and Monday, without dates',
    kind: 'Weekly',
    time: row('1100000', { days_count: 1 }),
    asked: ['2024-02-24', 10],
    days: ['2024-02-25', '2024-02-26', '2024-03-03', '2024-03-04'],
    rule: 'Mon, Sun',
  },
  {
    name: 'weekdays as texts',
    kind: 'Weekly',
    time: { plan_time: '08:00:00', on_thu: '1' as never, on_fri: '0' as never, on_sat: null as never },
    asked: ['2024-02-26', 7],
    days: ['2024-02-29'],
  },
  {
    name: 'every 2 weeks: not in week 1',
    kind: 'Weekly',
    time: row(monday, { days_count: 2, start_date: '2024-10-14' }),
    asked: ['2024-10-07', 43],
    days: ['2024-10-14', '2024-10-28', '2024-11-11'],
    rule: 'Mon, every 2 weeks',
  },
  {
    name: 'every 2 weeks from a Wednesday: whole weeks since then',
    kind: 'Weekly',
    time: row('0101000', { days_count: 2, start_date: '2024-03-06' }),
    asked: ['2024-03-04', 29],
    days: ['2024-03-06', '2024-03-11', '2024-03-20', '2024-03-25'],
  },
  {
    name: 'every 3 weeks without a first day: the same weeks whenever it is asked',
    kind: 'Weekly',
    time: row(monday, { days_count: 3 }),
    asked: ['2024-01-01', 60],
    days: ['2024-01-15', '2024-02-05', '2024-02-26'],
  },
  {
    name: 'every 3 days without an end: on and on, across a leap day and a clock change',
    kind: 'Days',
    time: row(never, { days_count: 3, reminder_date: '2024-02-26' }),
    asked: ['2024-02-20', 44],
    days: '02-26 02-29 03-03 03-06 03-09 03-12 03-15 03-18 03-21 03-24 03-27 03-30 04-02'
      .split(' ')
      .map((day) => `2024-${day}`),
    rule: 'Every 3 days',
  },
  {
    name: 'every 10 days counts from the first day, not from the day it was set',
    kind: 'Days',
    time: row(never, {
      days_count: 10,
      reminder_date: '2024-12-20',
      start_date: '2024-12-22',
      end_date: '2025-01-11',
    }),
    asked: ['2024-12-15', 60],
    days: ['2024-12-22', '2025-01-01', '2025-01-11'],
  },
  {
    name: 'once',
    kind: 'one-time',
    time: row(never, { start_date: '2024-02-29', end_date: '2024-02-29' }),
    asked: ['2024-02-01', 400],
    days: ['2024-02-29'],
    rule: 'Once',
  },
  {
    name: 'daily, on a single day',
    kind: 'Daily',
    time: row(daily, { start_date: '2024-02-29', end_date: '2024-02-29' }),
    asked: ['2024-02-01', 400],
    days: ['2024-02-29'],
    rule: '29 Feb 2024',
  },
  {
    name: 'once, as early medications have it',
    kind: 'one-time',
    time: { dose_time: '08:00', one_time_date: '2024-10-27 08:00:00' },
    asked: ['2024-10-20', 20],
    days: ['2024-10-27'],
  },
  {
    name: '3 days on, 2 off, counted from the cycle date and bounded by the others',
    kind: 'Cycle',
    time: row(daily, {
      dose_time: '08:00',
      cycle_active_days: 3,
      cycle_inactive_days: 2,
      cycle_date: '2024-10-24',
      start_date: '2024-10-25',
      end_date: '2024-11-03',
    }),
    asked: ['2024-10-20', 30],
    days: ['2024-10-25', '2024-10-26', '2024-10-29', '2024-10-30', '2024-10-31', '2024-11-03'],
    rule: '3 days on, 2 days off, until 3 Nov 2024',
  },
  {
    name: 'weekly without a weekday',
    kind: 'Weekly',
    time: row(never),
    asked: ['2024-01-01', 60],
    days: [],
    rule: '',
  },
];

test.each(cases)('$name', ({ kind, time, asked, days, rule }) => {
  expect(scheduleKindOf(time)).toBe(kind);
  expect(daysOf(time, ...asked)).toEqual(days);
  if (rule !== undefined) expect(describeRow(time)).toBe(rule);
  // Converting the row to its sent form and back changes nothing.
  expect(describeRow(toSentRow(time))).toBe(describeRow(time));
  expect(daysOf(toCachedRow(toSentRow(time), 7), ...asked)).toEqual(days);
});

test('describes a rule in the user’s language', async () => {
  await loadLanguage('gr');
  translations.setLanguage('gr');
  expect(describeRow(row(daily, { end_date: '2077-05-31' }))).toBe('Täglich, bis 31. Mai 2077');
  translations.setLanguage('en');
});

// A process reads its time zone when it starts, so the same cases run again in other zones, where clocks
// change at other hours.
if (!process.env.REMINDER_ZONE) {
  test.each(['Europe/Berlin', 'America/New_York', 'America/Santiago'])(
    'finds the same days in %s',
    (TZ) => {
      const jest = require.resolve('jest/bin/jest');
      const env = { ...process.env, TZ, REMINDER_ZONE: TZ };
      const run = () =>
        execFileSync(process.execPath, [jest, '--runTestsByPath', __filename], { env, stdio: 'pipe' });
      expect(run).not.toThrow();
    },
    60_000,
  );
}
