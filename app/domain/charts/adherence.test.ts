import type { AdherenceItem, LogEntry, MedicationReminder } from '../records/records';
import { dosesTaken } from './adherence';

const days = ['2024-05-20', '2024-05-21', '2024-05-22'];

const time = (id: number, clock: string, more: object = {}) => ({
  ...{ on_sun: 1, on_mon: 1, on_tue: 1, on_wed: 1, on_thu: 1, on_fri: 1, on_sat: 1 },
  ...{ id, dose_time: `${clock}:00`, days_count: 0, ...more },
});

/** Twice a day for a long time, unless it says otherwise. */
const ramipril = (more: object = {}) =>
  ({
    ...{ id: 5, stack_id: 1, med_id: 70, med_name: 'Ramipril', created_on: '2024-01-01 10:00:00' },
    tracker_frequency: [time(1, '08:00'), time(2, '20:00')],
    ...more,
  }) as MedicationReminder;

const dose = (more: object = {}) => ({ name: 'Ramipril', ...more }) as AdherenceItem;

/** For each day its doses. */
const logsOf = (taken: readonly AdherenceItem[][], plan = 1) => ({
  entriesOn: (day: string) => [{ stack_id: plan, adherence: taken[days.indexOf(day)] } as LogEntry],
});

interface Case {
  name: string;
  medications?: MedicationReminder[];
  taken?: AdherenceItem[][];
  now?: string;
  shows: Record<string, (number | undefined)[]>;
}

const cases: Case[] = [
  {
    name: 'days with all doses are all at 100 %',
    taken: [[dose(), dose()], [dose(), dose()], [dose()]],
    shows: { Ramipril: [100, 100, 50] },
  },
  {
    name: 'what was never taken stands at 0 %',
    medications: [
      ramipril(),
      ramipril({ med_id: 71, med_name: 'Metformin', tracker_frequency: [time(3, '08:00')] }),
    ],
    taken: [[dose()], [], []],
    shows: { Ramipril: [50, 0, 0], Metformin: [0, 0, 0] },
  },
  {
    name: 'one dose more does not make up for another medication or day',
    taken: [[dose(), dose(), dose()], [], [dose()]],
    shows: { Ramipril: [100, 0, 50] },
  },
  {
    name: 'nothing is due before the day on which it was added',
    medications: [ramipril({ created_on: '2024-05-21 19:00:00' })],
    taken: [[], [dose()], [dose(), dose()]],
    shows: { Ramipril: [undefined, 50, 100] },
  },
  {
    name: 'nor after the end of a course',
    medications: [ramipril({ tracker_frequency: [time(1, '08:00', { end_date: '2024-05-20' })] })],
    taken: [[dose()], [], []],
    shows: { Ramipril: [100, undefined, undefined] },
  },
  {
    name: 'nor later today',
    taken: [[], [], [dose()]],
    now: '2024-05-22 12:00:00',
    shows: { Ramipril: [0, 0, 100] },
  },
  {
    name: 'under another name it is known by its reminder, or by its number',
    medications: [ramipril({ med_name: 'Ramipril AB' })],
    taken: [[dose({ reminder_id: '2' })], [dose({ med_id: '70' })], [dose()]],
    shows: { 'Ramipril AB': [50, 50, 0] },
  },
  {
    name: 'a number that is none says nothing',
    medications: [
      ramipril({ med_id: null, el_id: 0, med_name: null, ele_name: 'Zinc' }),
      ramipril({ med_id: null, el_id: 0, med_name: null, ele_name: 'Salt &amp; iron' }),
    ],
    taken: [
      [dose({ name: 'zinc ', med_id: null, element_id: 0, reminder_id: 0 })],
      [dose({ name: 'Salt & iron' })],
      [],
    ],
    shows: { Zinc: [50, 0, 0], 'Salt & iron': [0, 50, 0] },
  },
  {
    name: 'a medication of two plans is one; each plan has its own doses',
    medications: [
      ramipril(),
      ramipril({ stack_id: 2, tracker_frequency: [time(8, '12:00'), time(9, '18:00')] }),
    ],
    taken: [[dose(), dose(), dose()], [dose()], []],
    shows: { Ramipril: [75, 25, 0] },
  },
  {
    name: 'what is taken when needed is never due',
    medications: [ramipril({ tracker_frequency: [] })],
    shows: {},
  },
];

test.each(cases)('$name', ({ medications = [ramipril()], taken = [], now, shows }) => {
  const series = dosesTaken(logsOf(taken), { medications, now }, days);
  expect(Object.fromEntries(series.map((one) => [one.name, one.days.map(([value]) => value)]))).toEqual(
    shows,
  );
});

test('a dose that names no reminder counts for its own plan only', () => {
  const taken = logsOf([[dose({ med_id: 70 })]], 2);
  expect(dosesTaken(taken, { medications: [ramipril()] }, days)[0].days[0]).toEqual([0]);
});
