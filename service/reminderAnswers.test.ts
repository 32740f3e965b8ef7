import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayText } from '@/domain/basics/dates';
import { addItems, editItem, removeReminderTime } from '@/domain/changes/itemChanges';
import { answerReminder, undoAnswer } from '@/domain/changes/logChanges';
import type { Transaction } from '@/domain/changes/transaction';
import { findItemWhere } from '@/domain/planItems/itemViews';
import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import type { DayReminder } from '@/domain/records/dayReminders';
import { collectReminders } from '@/domain/reminders/collectReminders';
import { dosesDue, dosesOnDemand } from '@/domain/reminders/dosesOfDay';
import { occurrencesOn, findRingingReminders } from '@/domain/reminders/occurrences';
import { reminderName } from '@/domain/reminders/reminderTexts';
import { createTakenIndex } from '@/domain/reminders/takenIndex';
import { addPlan, createPhonesWithPlan, type Phone } from './testPhone';

/** Only the date is faked: promises and timeouts have to go on. */
const realTimers: FakeableAPI[] = ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate', 'nextTick', 'queueMicrotask', 'performance']; // prettier-ignore
const today = '2024-05-20';
const at = (clock: string, day = today) =>
  jest.useFakeTimers({ now: new Date(`${day}T${clock}:00`), doNotFake: realTimers });
beforeEach(() => at('07:00'));
afterEach(() => jest.useRealTimers());

const daily = (clock: string) => ({
  ...weekdayFlags(() => true),
  plan_time: `${clock}:00`,
  dose_time: `${clock}:00`,
  days_count: 0,
  start_date: addDays(today, -9),
});

const bookOf = ({ journal }: Phone) => ({
  reminders: collectReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), journal),
  taken: createTakenIndex((day) => journal.logs.entriesOn(day)),
});
const dueOn = (phone: Phone, day = today) => occurrencesOn(day, bookOf(phone));
const describeReminder = (reminder: DayReminder): string =>
  `${reminder.time.slice(11, 16)} ${reminderName(reminder)}${reminder.last_taken ? ' done' : ''}`;

const tap = (phone: Phone, recipe: (tx: Transaction) => unknown) =>
  phone.journal.change('local', (tx) => void recipe(tx));
const tick = (phone: Phone, isIt: (reminder: DayReminder) => boolean, value?: unknown) =>
  tap(phone, (tx) => answerReminder(tx, dueOn(phone).find(isIt)!, value, new Date()));

async function syncAll(phones: readonly Phone[]): Promise<void> {
  for (const phone of [...phones, ...phones]) expect(await phone.sync.sendAndRefresh()).toBe('done');
}

const stockOf = ({ journal }: Phone): number =>
  Number(findItemWhere(journal as unknown as Transaction, 'medication', () => true)!.total_doses);

test('counts a dose once that is ticked on one phone while the other deletes its reminder time and adds it again', async () => {
  const { phones, planId } = await createPhonesWithPlan(2);
  const [first, second] = phones;
  const pill = { ele_name: 'Ramipril', dose_q1: 5, dose_u1: 1, total_doses: 30, stack_id: planId };
  const tracker_frequency = [daily('08:00'), daily('20:00')];
  at('07:00', addDays(today, -2));
  await tap(first, (tx) => addItems(tx, 'medication', [{ ...pill, tracker_frequency }], new Date()));
  await syncAll(phones);

  at('07:30');
  const item = () => findItemWhere(first.journal as unknown as Transaction, 'medication', () => true)!;
  await tap(first, (tx) => removeReminderTime(tx, 'medication', item(), item().tracker_frequency![0].id!));
  await tap(first, (tx) =>
    editItem(tx, 'medication', {
      id: item().id,
      tracker_frequency: [...item().tracker_frequency!, daily('08:00')],
    }),
  );
  at('08:05');
  await tick(second, ({ time }) => time.endsWith('08:00:00'));
  await syncAll(phones);
  for (const phone of phones) {
    expect(dueOn(phone).map(describeReminder).sort()).toEqual(['08:00 Ramipril done', '20:00 Ramipril']);
    const book = bookOf(phone);
    expect(
      dosesDue(today, book, addDays(today, 1))
        .map(({ isTaken }) => isTaken)
        .sort(),
    ).toEqual([false, true]);
    expect(dosesOnDemand(today, book)).toEqual([]);
    expect(stockOf(phone)).toBe(29);
  }

  const morning = dueOn(first).find(({ time }) => time.endsWith('08:00:00'))!;
  await tap(first, (tx) => undoAnswer(tx, morning));
  await syncAll(phones);
  for (const phone of phones) {
    expect(dueOn(phone).map(describeReminder).sort()).toEqual(['08:00 Ramipril', '20:00 Ramipril']);
    expect(stockOf(phone)).toBe(30);
  }
});

test('keeps the answers of one reminder in two plans when the reminders of one plan are switched off', async () => {
  const { phones, planId } = await createPhonesWithPlan(2);
  const [first, second] = phones;
  const other = await addPlan(first, 'Kidney');
  const wellBeing = (stack_id: number) => ({
    name: 'Well Being',
    unit: '/10',
    stack_id,
    weekly_plan_time: [daily('08:00')],
  });
  await tap(first, (tx) => addItems(tx, 'measurement', [wellBeing(planId), wellBeing(other)], new Date()));
  await syncAll(phones);
  expect(dueOn(second).map(describeReminder)).toEqual(['08:00 Well-being', '08:00 Well-being']);

  // Answered before its time, it must not ring anymore.
  await tick(first, ({ stack_id }) => stack_id === planId, 4);
  await tap(second, (tx) => {
    const data = { stack_id: planId, toggle_value: 0, date: dayText() };
    tx.write({ path: 'api/reminders/toggle_all_reminders', data });
  });
  await syncAll(phones);
  for (const phone of phones) {
    // Reminders that are already answered today stay visible.
    expect(dueOn(phone).map(describeReminder)).toEqual(['08:00 Well-being done', '08:00 Well-being done']);
    expect(findRingingReminders(today, bookOf(phone)).map(describeReminder)).toEqual([
      '08:00 Well-being done',
    ]);
  }

  await tap(second, (tx) => undoAnswer(tx, dueOn(second)[0]));
  await syncAll(phones);
  for (const phone of phones) expect(dueOn(phone).map(describeReminder)).toEqual(['08:00 Well-being']);
});
