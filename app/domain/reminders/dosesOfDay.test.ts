import { addDays } from '../basics/dates';
import { weekdayFlags } from '../planItems/scheduleRows';
import type { AdherenceItem, LogEntry, MedicationReminder } from '../records/records';
import { dosesDue, dosesOnDemand, toRemindersPayload } from './dosesOfDay';
import { createLateDoseCheck } from './missedDoses';
import { createTakenIndex } from './takenIndex';

const days = ['2024-05-20', '2024-05-21', '2024-05-22'];

const time = (id: number, clock: string, more: object = {}) => ({
  ...weekdayFlags(() => true),
  id,
  dose_time: `${clock}:00`,
  days_count: 0,
  ...more,
});

/** Taken twice a day for a long time, unless `more` says otherwise. */
const ramipril = (more: object = {}) =>
  ({
    id: 5,
    stack_id: 1,
    med_id: 70,
    med_name: 'Ramipril',
    tracker_frequency: [time(1, '08:00'), time(2, '20:00')],
    ...more,
  }) as MedicationReminder;

/** The same medication, added at that time. */
const since = (timed_on: string) =>
  ramipril({ tracker_frequency: [time(1, '08:00', { timed_on }), time(2, '20:00', { timed_on })] });

/**
 * The id of the reminder time that the dose is for, and how many days away that is; an extra dose has none.
 */
type Taken = [
  clock: string,
  time?: number,
  away?: number,
  dose?: Partial<Record<keyof AdherenceItem, unknown>>,
];

/** The doses of each day. */
const indexOf = (taken: readonly Taken[][], plan: number) =>
  createTakenIndex((day) =>
    (taken[days.indexOf(day)] ?? []).map(([clock, reminder_id, away = 0, more], place) => {
      const date_time = `${day} ${clock}:00`;
      const due = reminder_id && { reminder_id, reminder_time: `${addDays(day, away)} 08:00:00` };
      const adherence = [{ name: 'Ramipril', date_time, ...due, ...more }];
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
  /** For each day "taken/due", and then how many doses are open, on demand, or of deleted medications. */
  is: string;
}

const both: Taken[] = [
  ['08:05', 1],
  ['20:05', 2],
];

const everyTwoDays = { ...weekdayFlags(() => false), days_count: 2, start_date: '2024-05-20' };

const cases: Case[] = [
  { name: 'all doses, and one of two', taken: [both, both, [['08:05', 1]]], is: '2/2 2/2 1/2' },
  { name: 'what was never taken', is: '0/2 0/2 0/2' },
  { name: 'an extra one', taken: [[['08:05', 1], ['08:10']], [], []], is: '1/2+1 0/2 0/2' },
  {
    name: 'the second one for a reminder',
    taken: [
      [
        ['18:56', 2],
        ['19:04', 2],
      ],
      [],
      [],
    ],
    is: '1/2+1 0/2 0/2',
  },
  {
    name: 'last evening’s, after midnight',
    taken: [[['08:05', 1]], [['00:10', 2, -1]], []],
    is: '2/2 0/2 0/2',
  },
  {
    name: 'one of every few days, taken the evening before, and once more',
    medications: [ramipril({ tracker_frequency: [time(1, '08:00', everyTwoDays)] })],
    taken: [[['08:05', 1]], [['17:00', 1, 1], ['20:00']], []],
    is: '1/1 0/0+1 1/1',
  },
  {
    name: 'from the moment it was added',
    medications: [since('2024-05-21 19:00:00')],
    taken: [[], [], [['08:05', 1]]],
    is: '0/0 0/1 1/2',
  },
  {
    name: 'what was taken before that, all the same',
    medications: [since('2024-05-21 21:30:00')],
    taken: [[], [['08:05', 1]], both],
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
        // Moved to an earlier hour: it was due at the old one until that day.
        past_times: [time(3, '13:00', { until: '2024-05-20' })],
      }),
    ],
    is: '0/2 0/2 0/3',
  },
  {
    name: 'not after the end of a course',
    medications: [ramipril({ tracker_frequency: [time(1, '08:00', { end_date: '2024-05-20' })] })],
    taken: [[['08:05', 1]], [], []],
    is: '1/1 0/0 0/0',
  },
  {
    name: 'none of today is missed yet: it is open',
    taken: [both, [['08:05', 1]], [['08:05', 1]]],
    today: '2024-05-22',
    is: '2/2 1/2 1/1?1',
  },
  {
    name: 'a weekly one as open while it can still be taken',
    medications: [
      ramipril({
        tracker_frequency: [
          time(
            1,
            '08:00',
            weekdayFlags((day) => day === 1),
          ),
        ],
      }),
    ],
    today: '2024-05-22',
    is: '0/0?1 0/0 0/0',
  },
  {
    name: 'one of every few days as missed once the next one is nearer',
    medications: [ramipril({ tracker_frequency: [time(1, '08:00', everyTwoDays)] })],
    today: '2024-05-21',
    is: '0/1 0/0 0/0?1',
  },
  {
    name: 'each plan its own',
    medications: [ramipril(), ramipril({ id: 6, stack_id: 2, tracker_frequency: [time(3, '08:00')] })],
    taken: [[...both, ['20:10']], [], []],
    is: '2/3+1 0/3 0/3',
  },
  {
    name: 'what is taken when needed',
    medications: [ramipril({ tracker_frequency: [] })],
    taken: [[], [['08:05']], []],
    is: '0/0 0/0+1 0/0',
  },
  {
    name: 'what was due of a medication that was deleted, and an extra one of it',
    medications: [],
    taken: [both, [['08:05', 1], ['13:00']], []],
    is: '0/0~2 0/0+1~1 0/0',
  },
  {
    name: 'what was due before the same one was added anew',
    medications: [
      ramipril({ id: 9, tracker_frequency: [time(7, '07:00', { timed_on: '2024-05-21 19:00:00' })] }),
    ],
    taken: [
      [['08:05', 1, 0, { item_id: 5 }]],
      [['08:05', 1, 0, { item_id: 5 }]],
      [
        ['07:05', 7, 0, { item_id: 9 }],
        ['13:00', undefined, 0, { item_id: 9 }],
      ],
    ],
    is: '0/0~1 0/0~1 1/1+1',
  },
  {
    name: 'on demand while its plan’s reminders are off',
    medications: [ramipril({ silent_days: [{ from: '2024-05-20', until: '2024-05-22' }] })],
    taken: [both, [['08:05', 1]], []],
    is: '2/2 0/0+1 0/2',
  },
  {
    name: 'what was ticked before they were switched off, and nothing else of that day',
    medications: [ramipril({ silent_days: [{ from: '2024-05-21' }] })],
    taken: [[], [['08:05', 1], ['13:00']], [['08:05', 1]]],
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
  'counts the doses of a day: $name',
  ({ medications = [ramipril()], taken = [], plan = 1, today, is }) => {
    const reminders = toRemindersPayload({ medications, others_plans: [] });
    const book = { reminders, taken: indexOf(taken, plan) };
    const said = days.map((day) => {
      const due = dosesDue(day, book, today, createLateDoseCheck(`${today} 12:00:00`, book));
      const extra = dosesOnDemand(day, book);
      const ofGone = extra.filter(({ wasDue }) => wasDue).length;
      const onDemand = extra.length - ofGone;
      const open = due.filter(({ isOpen }) => isOpen).length;
      const besides = Object.entries({ '?': open, '+': onDemand, '~': ofGone })
        .filter(([, count]) => count > 0)
        .flat()
        .join('');
      return `${due.filter(({ isTaken }) => isTaken).length}/${due.length - open}${besides}`;
    });
    expect(said.join(' ')).toBe(is);
  },
);
