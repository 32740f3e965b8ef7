// Anna keeps a plan for her son Leo beside her own. Both take vitamin D, and both have headaches.
import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayText } from '@/domain/basics/dates';
import { addItems, editItem, removeItem } from '@/domain/changes/itemChanges';
import { addLog } from '@/domain/changes/logChanges';
import { removePlan } from '@/domain/changes/removePlan';
import type { Tap } from '@/domain/changes/tap';
import { logKinds } from '@/domain/logKinds';
import { itemsOf } from '@/domain/planItems/itemViews';
import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import { noAccountId } from '@/domain/plans/persons';
import type { Id, PlanMedication } from '@/domain/records/records';
import { collectReminders } from '@/domain/reminders/collectReminders';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { takenIndex } from '@/domain/reminders/takenIndex';
import { addPlan, createPhonesWithPlan, tickDose, type Phone } from './testPhone';

/** All but the date. */
const realTimers: FakeableAPI[] = ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate', 'nextTick', 'queueMicrotask', 'performance']; // prettier-ignore
const today = '2024-05-20';
const at = (clock: string, day = today) =>
  jest.useFakeTimers({ now: new Date(`${day}T${clock}:00`), doNotFake: realTimers });
afterEach(() => jest.useRealTimers());

const tap = (phone: Phone, recipe: (changes: Tap) => unknown) =>
  phone.journal.change('local', (changes) => void recipe(changes));

async function syncAll(phones: readonly Phone[]): Promise<void> {
  for (const phone of [...phones, ...phones]) expect(await phone.sync.sendAndRefresh()).toBe('done');
}

const vitaminIn = ({ journal }: Phone, planId: Id) =>
  itemsOf(journal as unknown as Tap, 'medication', planId)[0] as PlanMedication;

/** Her vitamin on Today, what is left of it, and what the journal has in which plan. */
function readHerPlan({ journal }: Phone, her: Id, day = dayText()) {
  const reminders = collectReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), journal);
  const due = occurrencesOn(day, { reminders, taken: takenIndex((one) => journal.logs.entriesOn(one)) });
  const isHers = ({ stack_id }: { stack_id: Id | null }) => stack_id === her;
  const logs = journal.logs.allDays().flatMap(({ entries }) => entries);
  return {
    taken: due.filter(isHers).map(({ last_taken }) => Boolean(last_taken)),
    left: Number(vitaminIn({ journal } as Phone, her)?.total_doses),
    logged: logs.filter(isHers).flatMap(({ adherence, symptoms }) => [...adherence, ...symptoms]).length,
  };
}

/** Says for whom a plan is; null for herself. */
const setPerson = (stack_id: Id, dependent_id: Id | null) => ({
  path: apiEndpoints.UPDATE_PLAN_INFO,
  data: { stack_id, dependent_id },
  changed: ['dependent_id'],
});

async function twoPersons(leo: Id) {
  at('10:00', addDays(today, -9));
  const { phones, planId: her } = await createPhonesWithPlan(2);
  const his = await addPlan(phones[0], 'Leo');
  const tracker_frequency = [
    {
      ...weekdayFlags(() => true),
      plan_time: '07:00:00',
      dose_time: '07:00:00',
      start_date: addDays(today, -9),
    },
  ];
  await tap(phones[0], (changes) => {
    changes.write(setPerson(his, leo));
    for (const stack_id of [her, his]) {
      const vitamin = { stack_id, el_id: 50, ele_name: 'Vitamin D', dose_q1: 1, dose_u1: 1, total_doses: 30 };
      addItems(changes, 'medication', [{ ...vitamin, tracker_frequency }], new Date());
      addItems(changes, 'symptom', [{ stack_id, name: 'Headache' }], new Date());
    }
  });
  await syncAll(phones);
  at('06:50');
  return { phones, her, his };
}

/** As his check-in logs it. */
async function logDoseAndSymptom(phone: Phone, planId: Id): Promise<void> {
  await tickDose(phone, vitaminIn(phone, planId));
  await tap(phone, (changes) => {
    const ache = logKinds.symptom.fromItem!(itemsOf(changes, 'symptom', planId)[0]);
    addLog(changes, { kind: 'symptom', entry: { ...ache, scale: 3 }, planId }, new Date());
  });
}

describe.each([
  ['with an account', 7],
  ['without one, such as a baby', noAccountId],
])('a son %s', (_, leo) => {
  test('his dose answers none of her reminders and is not out of her box, also once his plan lacks the medication', async () => {
    const { phones, her, his } = await twoPersons(leo);
    await logDoseAndSymptom(phones[0], his);
    await tap(phones[0], (changes) => removeItem(changes, 'medication', vitaminIn(phones[0], his)));
    await syncAll(phones);
    for (const phone of phones)
      expect(readHerPlan(phone, her)).toEqual({ taken: [false], left: 30, logged: 0 });

    // Nor does what is corrected afterwards.
    const [log] = phones[1].journal.logs.entriesOn(today).filter(({ adherence }) => adherence.length > 0);
    await tap(phones[1], (changes) =>
      addLog(changes, { kind: 'medication', entry: log.adherence[0], planId: his }, new Date()),
    );
    await syncAll(phones);
    for (const phone of phones)
      expect(readHerPlan(phone, her)).toEqual({ taken: [false], left: 30, logged: 0 });
  });

  test('with his plan goes all that was logged in it, also what another phone sends late', async () => {
    const { phones, her, his } = await twoPersons(leo);
    const [first, second] = phones;
    await logDoseAndSymptom(first, his);
    await syncAll(phones);
    await logDoseAndSymptom(second, his);
    await tap(first, (changes) => {
      removeItem(changes, 'medication', vitaminIn(first, his));
      removeItem(changes, 'symptom', itemsOf(changes, 'symptom', his)[0]);
      removePlan(changes, his);
    });
    expect(readHerPlan(first, her).logged).toBe(0);
    await syncAll(phones);
    for (const phone of phones)
      expect(readHerPlan(phone, her)).toEqual({ taken: [false], left: 30, logged: 0 });
    expect(second.lostWrites).not.toHaveLength(0);
  });

  test('a medication that was added to the wrong person’s plan takes its doses along', async () => {
    const { phones, her, his } = await twoPersons(leo);
    const [first] = phones;
    await tap(first, (changes) => removeItem(changes, 'medication', vitaminIn(first, her)));
    await logDoseAndSymptom(first, his);
    const { id } = vitaminIn(first, his);
    await tap(first, (changes) => editItem(changes, 'medication', { id, stack_id: her }));
    await syncAll(phones);
    for (const phone of phones) expect(readHerPlan(phone, her).taken).toEqual([true]);
    await tap(first, (changes) => removePlan(changes, his));
    await syncAll(phones);
    for (const phone of phones)
      expect(readHerPlan(phone, her)).toEqual({ taken: [true], left: 29, logged: 1 });
  });

  test.each([
    ['his dose', true],
    ['a dose of her second plan', false],
  ])(
    '%s answers no reminder of her first one while the deletion of its plan waits to be sent',
    async (_, isHis) => {
      const { phones, her, his: other } = await twoPersons(leo);
      const [first] = phones;
      if (!isHis) await tap(first, (changes) => changes.write(setPerson(other, null)));
      // Nobody counts what is in the other box: the service says nothing of its plan when the dose comes.
      const { id } = vitaminIn(first, other);
      await tap(first, (changes) => editItem(changes, 'medication', { id, total_doses: '' }));
      await syncAll(phones);
      at('06:55');
      await tickDose(first, vitaminIn(first, other));
      await tap(first, (changes) => removePlan(changes, other));
      await first.start();
      // The log gets through, the deletion doesn't, and is shown again on top of what the service tells.
      first.whileWaiting = async () => void (first.networkFaults = ['fault']);
      await first.sync.send();
      first.whileWaiting = undefined;
      first.networkFaults = [];
      await first.sync.refresh();
      expect(first.journal.queue.all().map(({ path }) => path)).toEqual(['api/stacks/delete_careplan']);
      expect(readHerPlan(first, her)).toEqual({ taken: [false], left: 30, logged: 0 });
    },
  );
});
