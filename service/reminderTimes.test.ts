import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays } from '@/domain/basics/dates';
import { amountTaken } from '@/domain/basics/doses';
import { addItems, editItem, removeTime } from '@/domain/changes/itemChanges';
import type { Tap } from '@/domain/changes/tap';
import { formOf, type ItemRow } from '@/domain/planItems/itemForms';
import { findWhere } from '@/domain/planItems/itemViews';
import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import type { PlanMedication, ReminderScheduleRow } from '@/domain/records/records';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { allReminders } from '@/domain/reminders/allReminders';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { takenIndex } from '@/domain/reminders/takenIndex';
import { phonesWithPlan, type Phone } from './testPhone';

/** All but the date. */
const realTimers: FakeableAPI[] = ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate', 'nextTick', 'queueMicrotask', 'performance']; // prettier-ignore
/** A Monday. */
const firstDay = '2024-05-20';
const turnTo = (count: number) =>
  jest.useFakeTimers({ now: new Date(`${addDays(firstDay, count)}T12:00:00`), doNotFake: realTimers });
beforeEach(() => turnTo(0));
afterEach(() => jest.useRealTimers());

const tap = (phone: Phone, recipe: (changes: Tap) => unknown) =>
  phone.journal.change('local', (changes) => void recipe(changes));

async function exchange(phones: readonly Phone[]): Promise<void> {
  for (const phone of [...phones, ...phones]) expect(await phone.sync.sendAndRefresh()).toBe('done');
}

const daily = (clock: string, more: object = {}): ReminderScheduleRow => ({
  ...weekdayFlags(() => true),
  ...{ plan_time: clock, dose_time: clock, days_count: 0, start_date: firstDay, end_date: null, ...more },
});

/** What the phone says is due on a day: "08:00 5 mg". */
const dueOn = ({ journal }: Phone, day: string): string[] =>
  occurrencesOn(
    day,
    allReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), journal),
    takenIndex((one) => journal.logs.entriesOn(one)),
  )
    .map((one) => [
      one.time.slice(11, 16),
      one.reminder_type === 'supp_reminder' ? `${amountTaken(one)} ${one.unit}` : '',
    ])
    .map((words) => words.join(' ').trim())
    .sort();

const items: Partial<Record<TrackerKind, ItemRow>> = {
  medication: { ele_name: 'Ramipril', dose_q1: 5, dose_u1: 1 },
  fluid: { type_name: 'Tea', dose_q1: '200', dose_u1: 'ml' },
  symptom: { name: 'Headache' },
  measurement: { name: 'Grip', unit: 'kg' },
  sleep: { type_name: 'backend_sleep' },
};

type Times = ReminderScheduleRow[];
/** What one phone does to the item's times, of which it knows two. */
type Change = (times: Times, changes: Tap, kind: TrackerKind, item: ItemRow) => Times | void;
const add =
  (clock: string): Change =>
  (times) => [...times, daily(clock)];
const move =
  (place: number, clock: string) =>
  (times: Times): Times =>
    times.map((time, at) => (at === place ? { ...time, plan_time: clock, dose_time: clock } : time));
const drop =
  (place: number): Change =>
  (times) =>
    times.filter((_, at) => at !== place);
const dropAlone: Change = (times, changes, kind, item) => removeTime(changes, kind, item, times[1].id!);

const cases: [string, Change, Change, string][] = [
  ['both add one', add('12:00:00'), add('16:00:00'), '08:00 12:00 16:00 20:00'],
  ['both add the same', add('12:00:00'), add('12:00:00'), '08:00 12:00 20:00'],
  ['one adds, one moves', add('12:00:00'), move(0, '09:00:00'), '09:00 12:00 20:00'],
  ['one moves, one adds', move(0, '09:00:00'), add('12:00:00'), '09:00 12:00 20:00'],
  ['one adds, one deletes', add('12:00:00'), drop(1), '08:00 12:00'],
  ['one deletes, one adds', drop(1), add('12:00:00'), '08:00 12:00'],
  ['one deletes from the list, one adds', dropAlone, add('12:00:00'), '08:00 12:00'],
  ['one moves one, the other the other', move(0, '09:00:00'), move(1, '21:00:00'), '09:00 21:00'],
  ['one deletes what the other moves', drop(1), move(1, '21:00:00'), '08:00'],
  ['one moves what the other deletes', move(1, '21:00:00'), drop(1), '08:00'],
  ['one deletes all, one adds', () => [], add('12:00:00'), '12:00'],
];

test.each(
  cases.flatMap((one) =>
    (Object.keys(items) as TrackerKind[]).map((kind) => [one[0], kind, ...one.slice(1)]),
  ),
)('two phones unaware of each other: %s (%s)', async (_, ...rest) => {
  const [kind, one, other, wanted] = rest as [TrackerKind, Change, Change, string];
  const { phones, planId } = await phonesWithPlan(2);
  const { times, id } = formOf(kind);
  const clocks = [daily('08:00:00'), daily('20:00:00')];
  await tap(phones[0], (made) =>
    addItems(made, kind, [{ ...items[kind], stack_id: planId, [times]: clocks }], new Date()),
  );
  await exchange(phones);
  for (const [place, change] of [one, other].entries())
    await tap(phones[place], (changes) => {
      const item: ItemRow = findWhere(changes, kind, (row: ItemRow) => row[times]?.length === 2)!;
      const next = change(item[times]!, changes, kind, item);
      if (next) editItem(changes, kind, { [id]: item[id], [times]: next });
    });
  await exchange(phones);
  for (const phone of phones)
    expect(dueOn(phone, addDays(firstDay, 1)).map((said) => said.slice(0, 5))).toEqual(wanted.split(' '));
});

/** The medication that both phones have. */
type Make = (item: PlanMedication) => Partial<PlanMedication>;
const edit = (phone: Phone, make: Make) =>
  tap(phone, (changed) => {
    const item = findWhere(changed, 'medication', () => true)!;
    editItem(changed, 'medication', { id: item.id, ...make(item) });
  });
const withTimes = (make: (times: Times) => Times) => (item: PlanMedication) => ({
  tracker_frequency: make(item.tracker_frequency ?? []),
});
const taking = (place: number, dose_q: number) =>
  withTimes((times) => times.map((time, at) => (at === place ? { ...time, dose_q } : time)));
const lasting = { end_date: addDays(firstDay, 3) };

test.each<[string, Make, Make, string, string]>([
  [
    'another dose, and two pills at once of the former one',
    () => ({ dose_q1: 10 }),
    taking(1, 2),
    '08:00 10 mg, 20:00 10 mg',
    '08:00 10 mg, 20:00 10 mg',
  ],
  [
    'two pills at once, and another time for them',
    taking(1, 2),
    withTimes(move(1, '21:00:00')),
    '08:00 5 mg, 21:00 10 mg',
    '08:00 5 mg, 21:00 10 mg',
  ],
  [
    'another dose, and a new time of two pills of the former one',
    () => ({ dose_q1: 10 }),
    withTimes((times) => [...times, daily('12:00:00', { dose_q: 2 })]),
    '08:00 10 mg, 12:00 10 mg, 20:00 10 mg',
    '08:00 10 mg, 12:00 10 mg, 20:00 10 mg',
  ],
  [
    'it ends, and gets a new time',
    () => lasting,
    withTimes((times) => [...times, daily('12:00:00')]),
    '08:00 5 mg, 12:00 5 mg, 20:00 5 mg',
    '',
  ],
])(
  'whoever of two phones is first, nobody takes more than was meant: %s',
  async (_, one, other, soon, later) => {
    for (const order of [
      [0, 1],
      [1, 0],
    ]) {
      const { phones, planId } = await phonesWithPlan(2);
      const tracker_frequency = [daily('08:00:00'), daily('20:00:00')];
      await tap(phones[0], (made) =>
        addItems(
          made,
          'medication',
          [{ ...items.medication, stack_id: planId, tracker_frequency }],
          new Date(),
        ),
      );
      await exchange(phones);
      await edit(phones[0], one);
      await edit(phones[1], other);
      await exchange(order.map((place) => phones[place]));
      for (const phone of phones) {
        expect(dueOn(phone, addDays(firstDay, 1)).join(', ')).toBe(soon);
        expect(dueOn(phone, addDays(firstDay, 5)).join(', ')).toBe(later);
      }
    }
  },
);
