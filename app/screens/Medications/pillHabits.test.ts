import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayOf } from '@/domain/basics/dates';
import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import type { MedicationReminder, ReminderTime } from '@/domain/records/records';
import type { MedicationOccurrence } from '@/domain/records/dayReminders';
import { planPageKey } from '@/domain/records/storedRecords';
import { isOpen } from '@/domain/reminders/reminderState';
import { dosesDue, dosesOnDemand } from '@/domain/reminders/dosesOfDay';
import { journal } from '@/services/data';
import { takeReminder } from '@/services/quickLog';
import GlobalStore from '@/store/GlobalStore';
import { MedicationStep } from './MedicationStep';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const planId = 1_000_001;
// A Monday.
const firstDay = '2026-03-02';
const days = Array.from({ length: 35 }, (_, place) => addDays(firstDay, place));
/** Days with a headache, on which ibuprofen is taken. */
const badDays = [days[3], days[17]];

const daily = weekdayFlags(() => true);
const never = weekdayFlags(() => false);
let times = 0;
const time = (clock: string, more: object): ReminderTime =>
  ({ id: (times += 1), dose_time: `${clock}:00`, dose_q: 1, days_count: 0, ...more }) as ReminderTime;
const week = (from: number, to = from) => ({ start_date: days[(from - 1) * 7], end_date: days[to * 7 - 1] });
const medication = (id: number, name: string, dose: number, rows: ReminderTime[], more = {}) =>
  ({
    id,
    stack_id: planId,
    med_id: id + 10,
    med_name: name,
    dose_q1: dose,
    dose_u1: 1,
    item_pos: id,
    tracker_frequency: rows,
    created_on: '2026-01-01 10:00:00',
    start_date: '2026-01-01',
    stack_name: 'Joints',
    send_reminders: 0 as const,
    ...more,
  }) as MedicationReminder;

const medications = [
  medication(1, 'Methotrexate', 20, [
    time(
      '20:00',
      weekdayFlags((weekday) => weekday === 1),
    ),
  ]),
  medication(2, 'Prednisolone', 10, [
    time('08:00', { ...daily, ...week(1) }),
    time('08:00', { ...daily, ...week(2), dose_q: 0.75 }),
    time('08:00', { ...daily, ...week(3), dose_q: 0.5 }),
    time('08:00', { ...never, ...week(4, 5), dose_q: 0.5, days_count: 2, reminder_date: days[21] }),
  ]),
  medication(3, 'Ibuprofen', 400, [], { as_needed: 1 }),
];

/** The prescribed doses, as they should end up in the journal. */
const prescribed = {
  Methotrexate: Array(5).fill(20),
  Prednisolone: [...Array(7).fill(10), ...Array(7).fill(7.5), ...Array(7).fill(5), ...Array(7).fill(5)],
  Ibuprofen: [400, 400],
};

async function open() {
  await journal.load();
  await journal.clear();
  await journal.change('server', (tx) => {
    const plan = { id: planId, name: 'Joints', trackers: medications };
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Joints' }]);
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: [plan] });
    tx.set(planPageKey(planId), { trackers: medications });
    tx.set(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, {
      plan_reminders: [],
      stack_reminders: [],
      supp_reminders: medications,
    });
  });
  GlobalStore.checkIn.discard();
}

const comeTo = async (day: string, clock: string) => {
  jest.setSystemTime(new Date(`${day}T${clock}:00`));
  await GlobalStore.reloadReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT));
};
const dueBy = (clock: string) =>
  (GlobalStore.REMINDERS as MedicationOccurrence[]).filter(
    (reminder) => isOpen(reminder) && reminder.time.slice(11, 16) <= clock,
  );

async function onToday(day: string, clock: string) {
  await comeTo(day, clock);
  for (const reminder of dueBy(clock)) await takeReminder(reminder);
}

const tick = (step: MedicationStep, name: string) =>
  step.tick(step.lines.find((line) => line.name === name && line.place < 0)!);

async function inCheckIn(day: string, clock: string, ticks: (step: MedicationStep) => void) {
  await comeTo(day, clock);
  ticks(new MedicationStep());
  if (GlobalStore.checkIn.hasEntries) await GlobalStore.postCheckIn();
}

const all = (step: MedicationStep) => step.tickAll();

/** How a person logs the doses of each day. */
const habits: Record<string, (day: string) => Promise<unknown>> = {
  'when it rings': async (day) => {
    await onToday(day, '08:01');
    await onToday(day, '20:01');
  },
  'all at once in the evening': (day) => inCheckIn(day, '21:00', all),
  'all at once, twice a day': async (day) => {
    await inCheckIn(day, '07:40', all);
    await inCheckIn(day, '19:50', all);
  },
  'the day after, for the day before': async (day) => {
    await comeTo(addDays(day, 1), '09:00');
    GlobalStore.checkIn.resume();
    GlobalStore.checkIn.moveDay(-1);
    new MedicationStep().tickAll();
    await GlobalStore.postCheckIn();
  },
  'ticked, ticked again when it rings, and saved after that': async (day) => {
    await onToday(day, '08:01');
    await comeTo(day, '19:50');
    new MedicationStep().tickAll();
    await onToday(day, '20:02');
    const { checkIn } = GlobalStore;
    const isAsked = GlobalStore.asksAboutDoses(checkIn, () => undefined);
    expect(isAsked).toBe(checkIn.hasEntries);
    if (isAsked) await checkIn.doseQuestions.dropLoggedDoses();
    if (checkIn.hasEntries) await GlobalStore.postCheckIn();
  },
  'the weekly one forgotten until Wednesday': async (day) => {
    await onToday(day, '08:01');
    if (new Date(day).getDay() === 3) await inCheckIn(day, '10:00', (step) => tick(step, 'Methotrexate'));
  },
};

beforeAll(() => void jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] }));
afterAll(() => void jest.useRealTimers());

test.each(Object.entries(habits))('logs the prescribed doses over five weeks: %s', async (_, live) => {
  jest.setSystemTime(new Date(`${firstDay}T07:00:00`));
  await open();
  for (const day of days) {
    if (badDays.includes(day)) await inCheckIn(day, '07:10', (step) => tick(step, 'Ibuprofen'));
    await live(day);
  }
  const doses = journal.logs
    .allDays()
    .flatMap(({ entries }) => entries)
    .flatMap(({ adherence }) => adherence)
    .sort((a, b) => String(a.date_time).localeCompare(String(b.date_time)));
  const taken = (name: string) => doses.filter((dose) => dose.name === name).map(({ dose }) => Number(dose));
  const names = Object.keys(prescribed);
  expect(Object.fromEntries(names.map((name) => [name, taken(name)]))).toEqual(prescribed);

  const { reminderBook: book } = GlobalStore;
  expect(days.flatMap((day) => dosesDue(day, book)).filter(({ isTaken }) => !isTaken)).toEqual([]);
  const onDemand = days.flatMap((day) => dosesOnDemand(day, book));
  expect(onDemand.map(({ name, time: at }) => [name, dayOf(at)])).toEqual(
    badDays.map((day) => ['Ibuprofen', day]),
  );
});
