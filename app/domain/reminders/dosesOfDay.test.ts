import { doseUnitCode } from '../basics/doses';
import { weekdayFlags } from '../planItems/scheduleRows';
import type { AdherenceItem, LogEntry, MedicationReminder } from '../records/records';
import { dosesDue, dosesOnDemand } from './dosesOfDay';
import { takenIndex } from './takenIndex';

const days = ['2024-05-20', '2024-05-21', '2024-05-22'];

const time = (id: number, clock: string, more: object = {}) => ({
  ...weekdayFlags(() => true),
  id,
  dose_time: `${clock}:00`,
  days_count: 0,
  ...more,
});

/** Twice a day for a long time, unless it says otherwise. */
const ramipril = (more: object = {}) =>
  ({
    id: 5,
    stack_id: 1,
    med_id: 70,
    med_name: 'Ramipril',
    tracker_frequency: [time(1, '08:00'), time(2, '20:00')],
    ...more,
  }) as MedicationReminder;

/** The same, added at that time. */
const since = (timed_on: string) =>
  ramipril({ tracker_frequency: [time(1, '08:00', { timed_on }), time(2, '20:00', { timed_on })] });

type Taken = [clock: string, dose?: Partial<Record<keyof AdherenceItem, unknown>>];

/** For each day its doses. */
const indexOf = (taken: readonly Taken[][], plan: number) =>
  takenIndex((day) =>
    (taken[days.indexOf(day)] ?? []).map(([clock, dose], place) => {
      const date_time = `${day} ${clock}:00`;
      const adherence = [{ name: 'Ramipril', date_time, ...dose }];
      return { log_id: days.indexOf(day) * 100 + place, stack_id: plan, date_time, adherence } as LogEntry;
    }),
  );

interface Case {
  name: string;
  medications?: MedicationReminder[];
  taken?: Taken[][];
  /** The plan of the logs. */
  plan?: number;
  today?: string;
  /** For each day: "taken/due", and behind it how many were taken on demand. */
  is: string;
}

const both: Taken[] = [['08:05'], ['20:05']];

const monday = weekdayFlags((weekday) => weekday === 1);
const everyTwoDays = { ...weekdayFlags(() => false), days_count: 2, start_date: '2024-05-20' };

const cases: Case[] = [
  { name: 'all doses, and one of two', taken: [both, both, [['08:05']]], is: '2/2 2/2 1/2' },
  { name: 'what was never taken', is: '0/2 0/2 0/2' },
  {
    name: 'two at noon are not one in the evening',
    taken: [[['08:05'], ['08:10']], [], []],
    is: '1/2+1 0/2 0/2',
  },
  { name: 'last evening’s, after midnight', taken: [[['08:05']], [['00:10']], []], is: '2/2 0/2 0/2' },
  { name: 'one too many, after midnight', taken: [both, [['00:10']], []], is: '2/2 0/2+1 0/2' },
  {
    name: 'one of every few days, made up for on the next one, once',
    medications: [ramipril({ tracker_frequency: [time(1, '20:00', monday)] })],
    taken: [[], [['09:00'], ['21:00']], []],
    is: '1/1 0/0+1 0/0',
  },
  {
    name: 'not once the next one is nearer',
    medications: [ramipril({ tracker_frequency: [time(1, '08:00', everyTwoDays)] })],
    taken: [[], [['08:30']], []],
    is: '0/1 0/0+1 0/1',
  },
  {
    name: 'at most halfway to the next one',
    medications: [ramipril({ tracker_frequency: [time(1, '08:00', everyTwoDays)] })],
    taken: [[], [['07:30']], []],
    is: '1/1 0/0 0/1',
  },
  {
    name: 'the next one of every few days, taken the evening before, once',
    medications: [ramipril({ tracker_frequency: [time(1, '08:00', everyTwoDays)] })],
    taken: [[['08:05']], [['17:00'], ['20:00']], []],
    is: '1/1 0/0+1 1/1',
  },
  {
    name: 'the next one, though the one before was forgotten',
    medications: [ramipril({ tracker_frequency: [time(1, '08:00', everyTwoDays)] })],
    taken: [[], [['17:00']], []],
    is: '0/1 0/0 1/1',
  },
  {
    name: 'not the next one, when that comes every day from then on',
    medications: [ramipril({ tracker_frequency: [time(1, '08:00', { start_date: '2024-05-21' })] })],
    taken: [[['20:00']], [], []],
    is: '0/0+1 0/1 0/1',
  },
  {
    name: 'nor what comes only once',
    medications: [
      ramipril({
        tracker_frequency: [{ id: 1, dose_time: '08:00:00', one_time_date: '2024-05-22 08:00:00' }],
      }),
    ],
    taken: [[], [['20:00']], []],
    is: '0/0 0/0+1 0/1',
  },
  {
    name: 'from the moment it was added',
    medications: [since('2024-05-21 19:00:00')],
    taken: [[], [], [['08:05']]],
    is: '0/0 0/1 1/2',
  },
  {
    name: 'what was taken before that, all the same',
    medications: [since('2024-05-21 21:30:00')],
    taken: [[], [['08:05']], both],
    is: '0/0 1/1 2/2',
  },
  {
    name: 'a new time from the moment it was chosen, and the others as ever',
    medications: [
      ramipril({
        tracker_frequency: [
          time(1, '08:00', { timed_on: '2024-05-21 19:00:00' }),
          time(2, '20:00', { timed_on: '2024-05-20 19:00:00' }),
          time(3, '12:00', { timed_on: '2024-05-21 19:00:00' }),
        ],
        // Moved to an earlier hour: until that day it was due at the former one.
        past_times: [time(3, '13:00', { until: '2024-05-20' })],
      }),
    ],
    is: '0/2 0/2 0/3',
  },
  {
    name: 'not after the end of a course',
    medications: [ramipril({ tracker_frequency: [time(1, '08:00', { end_date: '2024-05-20' })] })],
    taken: [[['08:05']], [], []],
    is: '1/1 0/0 0/0',
  },
  {
    name: 'none of today is missed yet',
    taken: [both, [['08:05']], [['08:05']]],
    today: '2024-05-22',
    is: '2/2 1/2 1/1',
  },
  {
    name: 'under another name, by its reminder or its number',
    medications: [ramipril({ med_name: 'Ramipril AB' })],
    taken: [[['09:00', { reminder_id: '2' }]], [['09:00', { med_id: '70' }]], [['09:00']]],
    is: '1/2 1/2 0/2+1',
  },
  {
    name: 'a number that is none says nothing',
    medications: [
      ramipril({ id: 6, med_id: null, el_id: 0, med_name: null, ele_name: 'Zinc' }),
      ramipril({ id: 7, med_id: null, el_id: 0, med_name: null, ele_name: 'Salt &amp; iron' }),
    ],
    taken: [
      [['08:05', { name: 'zinc ', med_id: null, element_id: 0, reminder_id: 0 }]],
      [['08:05', { name: 'Salt & iron' }]],
      [],
    ],
    is: '1/4 1/4 0/4',
  },
  {
    name: 'each plan its own',
    medications: [ramipril(), ramipril({ id: 6, stack_id: 2 })],
    taken: [[...both, ['20:10']], [], []],
    is: '2/4+1 0/4 0/4',
  },
  {
    name: 'of another plan, unless the medication has moved from there',
    medications: [ramipril()],
    plan: 2,
    taken: [[['08:05', { med_id: 70 }]], [['08:05']], []],
    is: '1/2 0/2+1 0/2',
  },
  {
    name: 'what is taken when needed',
    medications: [ramipril({ tracker_frequency: [] })],
    taken: [[], [['08:05']], []],
    is: '0/0 0/0+1 0/0',
  },
  {
    name: 'on demand while its plan’s reminders are off',
    medications: [ramipril({ silent_days: [{ from: '2024-05-21', until: '2024-05-22' }] })],
    taken: [both, [['08:05']], []],
    is: '2/2 0/0+1 0/2',
  },
  {
    name: 'each day’s of its day, also while they are off: it makes up for none that was missed before',
    medications: [ramipril({ silent_days: [{ from: '2024-05-21' }] })],
    taken: [[['08:05']], [['08:05']], []],
    is: '1/2 0/0+1 0/0',
  },
  {
    name: 'what was ticked by its reminder before they were switched off, and nothing else of that day',
    medications: [ramipril({ silent_days: [{ from: '2024-05-21' }] })],
    taken: [[], [['08:05', { reminder_id: 1 }], ['13:00']], [['08:05', { reminder_id: 1 }]]],
    is: '0/2 1/1+1 0/0+1',
  },
  {
    name: 'on all days, where nobody knows since when they are off',
    medications: [ramipril({ send_reminders: 1 })],
    taken: [both, [], []],
    is: '0/0+2 0/0 0/0',
  },
];

test.each(cases)(
  'doses of a day: $name',
  ({ medications = [ramipril()], taken = [], plan = 1, today, is }) => {
    const book = { medications, others_plans: [], taken: indexOf(taken, plan), today };
    const said = days.map((day) => {
      const due = dosesDue(day, book);
      const onDemand = dosesOnDemand(day, book).length;
      return `${due.filter(({ isTaken }) => isTaken).length}/${due.length}${onDemand ? `+${onDemand}` : ''}`;
    });
    expect(said.join(' ')).toBe(is);
  },
);

test('of two medications of one name at the same time, a dose is for the one with its unit', () => {
  const inUnit = (id: number, unit: string) =>
    ramipril({ id, dose_q1: 1, dose_u1: doseUnitCode(unit), tracker_frequency: [time(id, '08:00')] });
  const medications = [inUnit(5, 'ml'), inUnit(6, 'mg')];
  const isTaken = (unit: string) =>
    dosesDue(days[0], {
      medications,
      others_plans: [],
      taken: indexOf([[['08:05', { dose: 1, unit }]]], 1),
    }).map((one) => one.isTaken);
  expect([isTaken('ml'), isTaken('mg')]).toEqual([
    [true, false],
    [false, true],
  ]);
});
