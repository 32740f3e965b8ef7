// Tests that the plans of two persons on one phone stay separate: Anna has a plan for herself and one for
// her son Leo. Both take vitamin D and have headaches.
import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayText } from '@/domain/basics/dates';
import { addItems, editItem, removeItem } from '@/domain/changes/itemChanges';
import { addLog } from '@/domain/changes/logChanges';
import { removePlan } from '@/domain/changes/removePlan';
import type { Transaction } from '@/domain/changes/transaction';
import { logKinds } from '@/domain/logKinds';
import { itemsOf } from '@/domain/planItems/itemViews';
import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import { noAccountId } from '@/domain/plans/persons';
import type { Id, PlanMedication } from '@/domain/records/records';
import { collectReminders } from '@/domain/reminders/collectReminders';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { createTakenIndex } from '@/domain/reminders/takenIndex';
import { addPlan, createPhonesWithPlan, tickDose, type Phone } from './testPhone';

/** Only the date is faked: promises and timeouts have to go on. */
const realTimers: FakeableAPI[] = ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate', 'nextTick', 'queueMicrotask', 'performance']; // prettier-ignore
const today = '2024-05-20';
const setTime = (clock: string, day = today) =>
  jest.useFakeTimers({ now: new Date(`${day}T${clock}:00`), doNotFake: realTimers });
afterEach(() => jest.useRealTimers());

const tap = (phone: Phone, recipe: (tx: Transaction) => unknown) =>
  phone.journal.change('local', (tx) => void recipe(tx));

async function syncAll(phones: readonly Phone[]): Promise<void> {
  for (const phone of [...phones, ...phones]) expect(await phone.sync.sendAndRefresh()).toBe('done');
}

const vitaminIn = ({ journal }: Phone, planId: Id) =>
  itemsOf(journal as unknown as Transaction, 'medication', planId)[0] as PlanMedication;

/** Whether Anna's vitamin D is ticked on a day, its doses left, and the number of entries in her plan. */
function readHerPlan({ journal }: Phone, annasPlanId: Id, day = dayText()) {
  const reminders = collectReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), journal);
  const due = occurrencesOn(day, {
    reminders,
    taken: createTakenIndex((loggedDay) => journal.logs.entriesOn(loggedDay)),
  });
  const isHers = ({ stack_id }: { stack_id: Id | null }) => stack_id === annasPlanId;
  const logs = journal.logs.allDays().flatMap(({ entries }) => entries);
  return {
    taken: due.filter(isHers).map(({ last_taken }) => Boolean(last_taken)),
    left: Number(vitaminIn({ journal } as Phone, annasPlanId)?.total_doses),
    logged: logs.filter(isHers).flatMap(({ adherence, symptoms }) => [...adherence, ...symptoms]).length,
  };
}

/** The request that sets the person of a plan; null for Anna herself. */
const setPerson = (stack_id: Id, dependent_id: Id | null) => ({
  path: apiEndpoints.UPDATE_PLAN_INFO,
  data: { stack_id, dependent_id },
  changed: ['dependent_id'],
});

async function createPlansForTwo(leo: Id) {
  setTime('10:00', addDays(today, -9));
  const { phones, planId: annasPlanId } = await createPhonesWithPlan(2);
  const leosPlanId = await addPlan(phones[0], 'Leo');
  const tracker_frequency = [
    {
      ...weekdayFlags(() => true),
      plan_time: '07:00:00',
      dose_time: '07:00:00',
      start_date: addDays(today, -9),
    },
  ];
  await tap(phones[0], (tx) => {
    tx.write(setPerson(leosPlanId, leo));
    for (const stack_id of [annasPlanId, leosPlanId]) {
      const vitamin = { stack_id, el_id: 50, ele_name: 'Vitamin D', dose_q1: 1, dose_u1: 1, total_doses: 30 };
      addItems(tx, 'medication', [{ ...vitamin, tracker_frequency }], new Date());
      addItems(tx, 'symptom', [{ stack_id, name: 'Headache' }], new Date());
    }
  });
  await syncAll(phones);
  setTime('06:50');
  return { phones, annasPlanId, leosPlanId };
}

/** Logs a dose and a symptom as a check-in for the plan does. */
async function logDoseAndSymptom(phone: Phone, planId: Id): Promise<void> {
  await tickDose(phone, vitaminIn(phone, planId));
  await tap(phone, (tx) => {
    const ache = logKinds.symptom.fromItem!(itemsOf(tx, 'symptom', planId)[0]);
    addLog(tx, { kind: 'symptom', entry: { ...ache, scale: 3 }, planId }, new Date());
  });
}

describe.each([
  ['with an account', 7],
  ['without an account', noAccountId],
])('for a son %s', (_, leo) => {
  test('does not count his dose for her reminders or her pills left, also if his medication was deleted', async () => {
    const { phones, annasPlanId, leosPlanId } = await createPlansForTwo(leo);
    await logDoseAndSymptom(phones[0], leosPlanId);
    await tap(phones[0], (tx) => removeItem(tx, 'medication', vitaminIn(phones[0], leosPlanId)));
    await syncAll(phones);
    for (const phone of phones)
      expect(readHerPlan(phone, annasPlanId)).toEqual({ taken: [false], left: 30, logged: 0 });

    // A log entry that is added later does not count either.
    const [log] = phones[1].journal.logs.entriesOn(today).filter(({ adherence }) => adherence.length > 0);
    await tap(phones[1], (tx) =>
      addLog(tx, { kind: 'medication', entry: log.adherence[0], planId: leosPlanId }, new Date()),
    );
    await syncAll(phones);
    for (const phone of phones)
      expect(readHerPlan(phone, annasPlanId)).toEqual({ taken: [false], left: 30, logged: 0 });
  });

  test('removes all of his logs with his plan, also those that another phone sends later', async () => {
    const { phones, annasPlanId, leosPlanId } = await createPlansForTwo(leo);
    const [first, second] = phones;
    await logDoseAndSymptom(first, leosPlanId);
    await syncAll(phones);
    await logDoseAndSymptom(second, leosPlanId);
    await tap(first, (tx) => {
      removeItem(tx, 'medication', vitaminIn(first, leosPlanId));
      removeItem(tx, 'symptom', itemsOf(tx, 'symptom', leosPlanId)[0]);
      removePlan(tx, leosPlanId);
    });
    expect(readHerPlan(first, annasPlanId).logged).toBe(0);
    await syncAll(phones);
    for (const phone of phones)
      expect(readHerPlan(phone, annasPlanId)).toEqual({ taken: [false], left: 30, logged: 0 });
    expect(second.lostWrites).not.toHaveLength(0);
  });

  test('keeps the doses of a medication that moves from his plan to hers', async () => {
    const { phones, annasPlanId, leosPlanId } = await createPlansForTwo(leo);
    const [first] = phones;
    await tap(first, (tx) => removeItem(tx, 'medication', vitaminIn(first, annasPlanId)));
    await logDoseAndSymptom(first, leosPlanId);
    const { id } = vitaminIn(first, leosPlanId);
    await tap(first, (tx) => editItem(tx, 'medication', { id, stack_id: annasPlanId }));
    await syncAll(phones);
    for (const phone of phones) expect(readHerPlan(phone, annasPlanId).taken).toEqual([true]);
    await tap(first, (tx) => removePlan(tx, leosPlanId));
    await syncAll(phones);
    for (const phone of phones)
      expect(readHerPlan(phone, annasPlanId)).toEqual({ taken: [true], left: 29, logged: 1 });
  });

  test.each([
    ['his dose', true],
    ['a dose of her second plan', false],
  ])('does not answer her reminder with %s while its plan is being deleted', async (_, isHis) => {
    const { phones, annasPlanId, leosPlanId: other } = await createPlansForTwo(leo);
    const [first] = phones;
    if (!isHis) await tap(first, (tx) => tx.write(setPerson(other, null)));
    // Without a pill count, the service does not return the other plan when the dose is sent.
    const { id } = vitaminIn(first, other);
    await tap(first, (tx) => editItem(tx, 'medication', { id, total_doses: '' }));
    await syncAll(phones);
    setTime('06:55');
    await tickDose(first, vitaminIn(first, other));
    await tap(first, (tx) => removePlan(tx, other));
    await first.start();
    // The log is sent, but the deletion fails, and is applied again to the fetched data.
    first.whileWaiting = async () => void (first.networkFaults = ['fault']);
    await first.sync.send();
    first.whileWaiting = undefined;
    first.networkFaults = [];
    await first.sync.refresh();
    expect(first.journal.queue.all().map(({ path }) => path)).toEqual(['api/stacks/delete_careplan']);
    expect(readHerPlan(first, annasPlanId)).toEqual({ taken: [false], left: 30, logged: 0 });
  });
});
