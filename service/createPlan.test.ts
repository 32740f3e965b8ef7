import { apiEndpoints } from '@/config/apiEndpoints';
import { addItems, removeItem } from '@/domain/changes/itemChanges';
import { listedItems } from '@/domain/planItems/listedItems';
import { addRecords } from '@/domain/changes/recordChanges';
import { withoutAccount } from '@/domain/plans/persons';
import { isLocalId } from '@/domain/records/localIds';
import { englishCondition } from '@/i18n/lists/conditions';
import { notifications } from '@/platform/notifications';
import { createPlan, planNow } from '@/services/createPlan';
import {
  announceNextLesson,
  fetchLessons,
  markLesson,
  storedLessons,
  cancelLessonNotification,
} from '@/services/lessons';
import { fetchStoreList, findStorePlan, startStorePlan } from '@/services/storePlans';
import { wizardProgress } from '@/services/wizardProgress';
import { addPlanStore } from './demo/planStore';
import { JournalService } from './journalService';
import { Phone, type Trouble } from './testPhone';

let mockPhone: Phone;

jest.mock('@/services/data', () => ({
  appHooks: { logForCrashReport: () => undefined },
  get journal() {
    return mockPhone.journal;
  },
  get session() {
    return mockPhone.session;
  },
  get sync() {
    return mockPhone.sync;
  },
}));
jest.mock('@/services/httpClient', () => ({
  ...jest.requireActual('@/services/httpClient'),
  httpClient: { post: (path: string, body: unknown) => (mockPhone as any).client.post(path, body) },
}));

const ibs = 34;
const wish = { purpose: 9, conditionIds: [ibs], isNew: true };
const person = { email: 'ada@example.com', password: 'a long secret', name: 'Ada' };

let phone: Phone;
let service: JournalService;
beforeEach(async () => {
  service = new JournalService({
    now: () => new Date(),
    hashPassword: (password) => password,
    checkPassword: (password, hash) => password === hash,
  });
  await service.addAccount(person);
  phone = mockPhone = await new Phone(service).start();
  await phone.signIn(person.email, person.password);
});

const plans = () => phone.journal.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];
const contents = () => phone.journal.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)!.stacks;
const conditions = () => phone.journal.get(apiEndpoints.GET_USER_MED_CONDITIONS) ?? [];
const userId = async () => (await phone.session.storedUser())!.user_id;

/** What stands on the phone and, after a new start, what the service has. */
const state = () => ({
  plans: plans().length,
  water: contents().map(({ fluids }) => fluids?.length),
  conditions: conditions().map(({ name, stack_id }) => [name, stack_id === plans()[0].id]),
});
const onePlan = { plans: 1, water: [1], conditions: [['Irritable bowel syndrome (IBS)', true]] };

test.each<[string, { troubles?: Trouble[]; isOffline?: boolean; losesSession?: boolean }, string]>([
  ['online', {}, 'created'],
  ['offline', { isOffline: true }, 'createdOffline'],
  ['the request lost', { troubles: ['request lost'] }, 'createdOffline'],
  ['the answer lost', { troubles: ['answer lost'] }, 'createdOffline'],
  ['a fault of the service', { troubles: ['fault'] }, 'createdOffline'],
  ['the session ended', { losesSession: true }, 'created'],
  ['the request sent twice', { troubles: ['sent twice'] }, 'created'],
])('%s: one plan, here and on the service, with its water and its condition', async (_, trouble, outcome) => {
  phone.troubles = trouble.troubles ?? [];
  phone.isConnected = !trouble.isOffline;
  if (trouble.losesSession) service.misbehave({ loseSession: true });
  const made = await createPlan(wish);
  expect(made.outcome).toBe(outcome);
  expect(made).toMatchObject({ planId: plans()[0].id });
  expect('suggestions' in made && made.suggestions.symptoms?.[0].name).toBe('Abdominal pain');
  expect(state()).toEqual(onePlan);
  expect((await wizardProgress.of(await userId()))?.plan_id).toBe(plans()[0].id);

  // The app ends and starts again, with a connection.
  phone.isConnected = true;
  await phone.start();
  await phone.sync.sendAndRefresh();
  expect(phone.journal.queue.all()).toEqual([]);
  await phone.sync.fetchAll();
  expect(state()).toEqual(onePlan);
  expect(plans()[0].id).toBeLessThan(1_000_000);
});

test('a baby’s plan that is made offline keeps its number’s trace while its first questions are answered', async () => {
  const hers = await createPlan({ purpose: 10, isNew: true });
  phone.isConnected = false;
  const made = await createPlan({ purpose: 0, name: 'Mia', dependentId: withoutAccount, isNew: false });
  const [herPlan, opened] = [hers, made].map((one) => ('planId' in one && one.planId) || 0);
  phone.isConnected = true;
  await phone.sync.sendAndRefresh();
  const mia = plans().find(({ name }) => name === 'Mia')!;
  expect(isLocalId(opened) && !isLocalId(mia.id)).toBe(true);
  expect(planNow(opened, herPlan)).toBe(mia.id);
  await phone.sync.fetchAll();
  expect(plans().map(({ name, dependent_id }) => [name, dependent_id])).toEqual([
    ['Mia', withoutAccount],
    ['My CarePlan', ''],
  ]);
});

test('a condition that was typed offline keeps its symptom, and no row of the catalogue is meant by accident', async () => {
  await createPlan({ purpose: 9, isNew: true });
  const stack_id = plans()[0].id;
  phone.isConnected = false;
  await phone.journal.change('local', (changes) => {
    addRecords(changes, 'condition', [
      { name: 'My own', med_condition: '', med_time: '2024-05-01', stack_id },
    ]);
  });
  const cond_id = conditions()[0].id;
  await phone.journal.change('local', (changes) => {
    addItems(changes, 'symptom', [{ name: 'Dizzy', stack_id, cond_id }], new Date());
  });
  const linked = () =>
    phone.journal.get(apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT)!.map((symptom) => symptom.cond_id);
  expect(linked()).toEqual([cond_id]);

  phone.isConnected = true;
  for (const again of [() => phone.sync.sendAndRefresh(), () => phone.sync.fetchAll()]) {
    await again();
    expect(linked()).toEqual([conditions()[0].id]);
  }
  const { id, med_condition } = conditions()[0];
  expect([isLocalId(id), englishCondition().some((listed) => listed.id === id), med_condition]).toEqual([false, false, '']); // prettier-ignore
});

test('a refusal says why, and leaves nothing behind', async () => {
  jest.spyOn(phone.sync.sender, 'sendNow').mockResolvedValue({ message: 'Three plans are enough.' });
  expect(await createPlan(wish)).toEqual({ outcome: 'refused', message: 'Three plans are enough.' });
  expect([plans(), conditions(), phone.journal.queue.length]).toEqual([[], [], 0]);
  expect(await wizardProgress.of(await userId())).toBeUndefined();
});

test('with a login that cannot be renewed the plan waits for the next one', async () => {
  service.misbehave({ loseSession: true });
  jest.spyOn(phone.session, 'renew').mockResolvedValue(false);
  const { PlanMaker } = await import('@/screens/Wizard/PlanMaker');
  const maker = new PlanMaker();
  // Whoever presses again instead of signing in has one plan all the same.
  for (const _ of ['once', 'and again']) {
    expect([await maker.make(wish), maker.problem?.mustSignIn]).toEqual([null, true]);
    expect(state()).toEqual(onePlan);
  }
  jest.mocked(phone.session.renew).mockRestore();
  await phone.sync.sendAndRefresh();
  await phone.sync.fetchAll();
  expect([state(), phone.journal.queue.length]).toEqual([onePlan, 0]);
});

test('who goes back and chooses again has one plan, and one place to go on from', async () => {
  const first = await createPlan({ purpose: 9, isNew: true });
  const planId = 'planId' in first ? first.planId : 0;
  await createPlan({ purpose: 10, isNew: true, replaces: planId });
  await phone.sync.sendAndRefresh();
  expect(plans().map(({ type }) => type)).toEqual([10]);
  expect((await wizardProgress.of(await userId()))?.plan_id).toBe(plans()[0].id);
});

test('a symptom that was taken out of the plan can be chosen again', async () => {
  await createPlan(wish);
  await phone.sync.sendAndRefresh();
  const stack_id = plans()[0].id;
  const listed = () => listedItems(phone.journal, 'symptom', stack_id);
  const choose = () =>
    wizardProgress.addItems('symptom', [{ name: 'Dizzy', stack_id, tracker_frequency: [] }]);
  await choose();
  await phone.sync.sendAndRefresh();
  await phone.journal.change('local', (tap) => removeItem(tap, 'symptom', listed()[0]));
  await phone.sync.sendAndRefresh();
  expect(listed()).toEqual([]);
  await choose();
  await phone.sync.sendAndRefresh();
  expect(listed()).toMatchObject([{ name: 'Dizzy' }]);
});

/** The store of a doctor, as the phone has fetched it. */
async function openStore() {
  const doctor = { email: 'vogel@example.com', name: 'dr.vogel' };
  const account = await service.addAccount(doctor, (one) => addPlanStore(one, 'Dr. Vogel', new Date()));
  await fetchStoreList();
  return account.rows('storePlans').map(({ stack_id }) => findStorePlan(String(stack_id))!);
}

test('a plan with lessons calls for the first one, then for the next, and keeps what was done', async () => {
  const [offer] = await openStore();
  const schedule = jest.spyOn(notifications, 'schedule').mockResolvedValue();
  const planId = (await startStorePlan(offer, { scheduleLesson: true }))!;
  await new Promise((done) => setTimeout(done, 20));
  const announced = () => JSON.parse(schedule.mock.lastCall![0].data.data);
  const [first, second] = storedLessons(planId);
  const about = { parent_stack_id: offer.stack_id, main_stack_id: planId };
  expect(announced()).toMatchObject({ ...about, id: first.id, lesson_number: 1, total_lessons: 5 });
  expect(schedule.mock.lastCall![0].picture).toMatch(/^http.*[^/]\/assets\/img/);

  const done = () => storedLessons(planId).map(({ completed_date }) => Boolean(completed_date));
  const plan = { planId, templateId: offer.stack_id, offer };
  // A list that was asked for before the mark doesn't take it back.
  const [, outcome] = await Promise.all([
    fetchLessons(offer.stack_id, planId),
    markLesson(planId, first.id, true),
  ]);
  expect([outcome, done().slice(0, 2)]).toEqual(['answered', [true, false]]);
  await announceNextLesson(plan);
  expect(announced()).toMatchObject({ id: second.id, lesson_number: 2 });

  phone.isConnected = false;
  expect(await markLesson(planId, first.id, false)).toBe('offline');
  expect(await fetchLessons(offer.stack_id, planId)).toBe('offline');
  expect(done()[0]).toBe(true);
  phone.isConnected = true;
  await markLesson(planId, first.id, false);
  await fetchLessons(offer.stack_id, planId);
  expect(done()[0]).toBe(false);

  jest.spyOn(notifications, 'pending').mockResolvedValue([schedule.mock.lastCall![0]]);
  const cancel = jest.spyOn(notifications, 'cancel').mockResolvedValue();
  await cancelLessonNotification((id) => id !== planId);
  expect(cancel).not.toHaveBeenCalled();
  await cancelLessonNotification((id) => id === planId);
  expect(cancel).toHaveBeenCalledWith(['4000']);
});

test('a store plan whose start was answered too late is not started again', async () => {
  const offers = await openStore();
  phone.troubles = ['answer lost'];
  const planId = await startStorePlan(offers[0], { countEnrolment: true });
  expect(plans()).toMatchObject([{ id: planId, parent_stack_id: offers[0].stack_id }]);

  // Another copy on purpose is another plan; without a connection there is none.
  expect(await startStorePlan(offers[0])).not.toBe(planId);
  phone.isConnected = false;
  expect(await startStorePlan(offers[0])).toBeUndefined();
  expect(plans()).toHaveLength(2);
});
