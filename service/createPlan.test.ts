/*
 * Runs plan creation, the plan store and its lessons against a real journal service in memory,
 * with a test phone whose network can fail in chosen ways. Each test signs in on a new phone,
 * changes something through the app's services and reads the result from the phone's journal.
 * Changes made offline wait in the journal's queue under local ids until `sendAndRefresh` sends
 * them. `fetchAll` then loads what the service has, so comparing before and after it shows whether
 * both sides agree. The mocked modules look up the current phone on each access, so `beforeEach`
 * has to set it before a service is called.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { addItems, removeItem } from '@/domain/changes/itemChanges';
import { listedItems } from '@/domain/planItems/listedItems';
import { addRecords } from '@/domain/changes/recordChanges';
import { noAccountId } from '@/domain/plans/persons';
import { isLocalId } from '@/domain/records/localIds';
import { englishCondition } from '@/i18n/lists/conditions';
import { notifications } from '@/platform/notifications';
import { createPlan, currentPlanId } from '@/services/createPlan';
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
import { Phone, type NetworkFault } from './testPhone';

/**
 * Jest moves `jest.mock` calls to the top of the file and lets their factories use outer variables
 * only if the name starts with `mock`. That is why this exists beside `phone`.
 */
let mockPhone: Phone;

jest.mock('@/services/data', () => ({
  appHooks: { logForCrashReport: () => undefined },
  // Getters, not plain values: the factory runs before there is a phone, and each test brings
  // another one.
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
// The rest of the module stays real. Only `post` is redirected, and it looks up the phone at the
// time of the call.
jest.mock('@/services/httpClient', () => ({
  ...jest.requireActual('@/services/httpClient'),
  httpClient: { post: (path: string, body: unknown) => (mockPhone as any).client.post(path, body) },
}));

const ibs = 34;
const planRequest = { purpose: 9, conditionIds: [ibs], isNew: true };
const person = { email: 'ada@example.com', password: 'a long secret', name: 'Ada' };

let phone: Phone;
let service: JournalService;
// A new service and phone for each test, so no plans or queued changes are left over. The account
// has to exist and the phone has to be started before the sign-in.
beforeEach(async () => {
  service = new JournalService({
    now: () => new Date(),
    // Passwords are kept as they are, and `checkPassword` compares them directly. The two
    // functions have to match, or the sign-in below would fail.
    hashPassword: (password) => password,
    checkPassword: (password, hash) => password === hash,
  });
  await service.addAccount(person);
  phone = mockPhone = await new Phone(service).start();
  await phone.signIn(person.email, person.password);
});

const plans = () => phone.journal.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];
/**
 * Unlike `plans`, this has no fallback for an empty journal, so it needs the logging data to be
 * loaded.
 */
const plansForLogging = () => phone.journal.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)!.stacks;
const conditions = () => phone.journal.get(apiEndpoints.GET_USER_MED_CONDITIONS) ?? [];
const userId = async () => (await phone.session.storedUser())!.user_id;

/** The plan as the phone shows it. After a restart, that is what the service has. */
const shownPlan = () => ({
  plans: plans().length,
  water: plansForLogging().map(({ fluids }) => fluids?.length),
  conditions: conditions().map(({ name, stack_id }) => [name, stack_id === plans()[0].id]),
});
/**
 * One plan with one fluid item, and a condition that belongs to it. The link is compared as true
 * or false instead of by id, so the same value fits before and after the service replaces a local
 * id.
 */
const onePlan = { plans: 1, water: [1], conditions: [['Irritable bowel syndrome (IBS)', true]] };

// The third column is what the user is told. With a lost answer the service may already have the
// plan while the phone reports `createdOffline`, so sending it again later must not add a second
// one. An ended session still gives `created`, since the phone can renew it.
test.each<[string, { troubles?: NetworkFault[]; isOffline?: boolean; losesSession?: boolean }, string]>([
  ['online', {}, 'created'],
  ['offline', { isOffline: true }, 'createdOffline'],
  ['the request lost', { troubles: ['request lost'] }, 'createdOffline'],
  ['the answer lost', { troubles: ['answer lost'] }, 'createdOffline'],
  ['a fault of the service', { troubles: ['fault'] }, 'createdOffline'],
  ['the session ended', { losesSession: true }, 'created'],
  ['the request sent twice', { troubles: ['sent twice'] }, 'created'],
])(
  'creates one plan with its items and its condition, on the phone and the service: %s',
  async (_, trouble, outcome) => {
    phone.networkFaults = trouble.troubles ?? [];
    phone.isConnected = !trouble.isOffline;
    if (trouble.losesSession) service.injectFault({ loseSession: true });
    const made = await createPlan(planRequest);
    expect(made.outcome).toBe(outcome);
    expect(made).toMatchObject({ planId: plans()[0].id });
    // If the outcome has no suggestions, the expression is false and the check fails, instead of
    // throwing on a missing field.
    expect('suggestions' in made && made.suggestions.symptoms?.[0].name).toBe('Abdominal pain');
    expect(shownPlan()).toEqual(onePlan);
    // The wizard's progress has to name the created plan, even when that plan still waits to be
    // sent.
    expect((await wizardProgress.of(await userId()))?.plan_id).toBe(plans()[0].id);

    // The app is restarted, and is online.
    phone.isConnected = true;
    // Starting the same phone again shows that the plan and its queued request outlive a restart.
    await phone.start();
    await phone.sync.sendAndRefresh();
    // Checked before `fetchAll`: the queue must be empty because its changes were sent, not
    // because everything was loaded anew.
    expect(phone.journal.queue.all()).toEqual([]);
    await phone.sync.fetchAll();
    expect(shownPlan()).toEqual(onePlan);
    expect(plans()[0].id).toBeLessThan(1_000_000);
  },
);

// A screen may have been opened with a local id that the service later replaces. `currentPlanId`
// has to lead from the old id to the new one, so the test keeps the id from before the sending.
test("finds a baby's plan by its local id after the service has replaced it", async () => {
  const hers = await createPlan({ purpose: 10, isNew: true });
  phone.isConnected = false;
  const made = await createPlan({ purpose: 0, name: 'Mia', dependentId: noAccountId, isNew: false });
  // Takes the plan id from each outcome, or 0 if it has none.
  const [herPlan, opened] = [hers, made].map((outcome) => ('planId' in outcome && outcome.planId) || 0);
  phone.isConnected = true;
  await phone.sync.sendAndRefresh();
  const mia = plans().find(({ name }) => name === 'Mia')!;
  expect(isLocalId(opened) && !isLocalId(mia.id)).toBe(true);
  // Her own plan is passed along as the second argument. The result must be Mia's plan all the
  // same, since entries for the baby would otherwise end up with the mother.
  expect(currentPlanId(opened, herPlan)).toBe(mia.id);
  await phone.sync.fetchAll();
  expect(plans().map(({ name, dependent_id }) => [name, dependent_id])).toEqual([
    ['Mia', noAccountId],
    ['My CarePlan', ''],
  ]);
});

test('keeps the symptom of a condition that was entered offline, and gives it no id of the catalogue', async () => {
  await createPlan({ purpose: 9, isNew: true });
  const stack_id = plans()[0].id;
  phone.isConnected = false;
  // Two separate changes, because the symptom needs the local id that the condition gets in the
  // first one.
  await phone.journal.change('local', (tx) => {
    addRecords(tx, 'condition', [{ name: 'My own', med_condition: '', med_time: '2024-05-01', stack_id }]);
  });
  const cond_id = conditions()[0].id;
  await phone.journal.change('local', (tx) => {
    addItems(tx, 'symptom', [{ name: 'Dizzy', stack_id, cond_id }], new Date());
  });
  const linked = () =>
    phone.journal.get(apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT)!.map((symptom) => symptom.cond_id);
  // Offline, the symptom points to the condition's local id. Sending replaces that id, and the
  // link has to change with it.
  expect(linked()).toEqual([cond_id]);

  phone.isConnected = true;
  // Checks the link twice: after the phone has taken over the answers, and after it has loaded
  // everything from the service. An error on one side alone would show in just one of the rounds.
  for (const again of [() => phone.sync.sendAndRefresh(), () => phone.sync.fetchAll()]) {
    await again();
    expect(linked()).toEqual([conditions()[0].id]);
  }
  const { id, med_condition } = conditions()[0];
  // The condition has a new id from the service by now. If it matched one in the catalogue, the
  // user's own condition could be mistaken for a listed one.
  expect([isLocalId(id), englishCondition().some((listed) => listed.id === id), med_condition]).toEqual([false, false, '']); // prettier-ignore
});

test('shows why a plan was refused, and leaves nothing of it', async () => {
  // A resolved message stands for a refusal, unlike a network fault, after which the plan is kept
  // and sent later.
  jest.spyOn(phone.sync.sender, 'sendNow').mockResolvedValue({ message: 'Three plans are enough.' });
  expect(await createPlan(planRequest)).toEqual({ outcome: 'refused', message: 'Three plans are enough.' });
  // The plan, its condition and the queued request must all be gone. A request left in the queue
  // would be sent again with the next changes.
  expect([plans(), conditions(), phone.journal.queue.length]).toEqual([[], [], 0]);
  expect(await wizardProgress.of(await userId())).toBeUndefined();
});

test("keeps the plan until the next sign-in if the session can't be renewed", async () => {
  service.injectFault({ loseSession: true });
  // The session is lost and renewing it fails, so the request can't get through. The plan is kept
  // on the phone and the creator asks for a sign-in.
  jest.spyOn(phone.session, 'renew').mockResolvedValue(false);
  const { PlanCreator } = await import('@/screens/Wizard/PlanCreator');
  const maker = new PlanCreator();
  // Pressing the button again must not create a second plan.
  for (const _ of ['once', 'and again']) {
    // `create` returns null although the plan exists on the phone, so the null means that the
    // wizard can't go on, not that nothing was made.
    expect([await maker.create(planRequest), maker.problem?.mustSignIn]).toEqual([null, true]);
    expect(shownPlan()).toEqual(onePlan);
  }
  // With the real `renew` back, the session can be restored as after a sign-in, and the waiting
  // plan is sent.
  jest.mocked(phone.session.renew).mockRestore();
  await phone.sync.sendAndRefresh();
  await phone.sync.fetchAll();
  expect([shownPlan(), phone.journal.queue.length]).toEqual([onePlan, 0]);
});

test('replaces the first plan when the user goes back and chooses again', async () => {
  const first = await createPlan({ purpose: 9, isNew: true });
  const planId = 'planId' in first ? first.planId : 0;
  // `replaces` names the plan from the first choice. Without it there would be two plans, of types
  // 9 and 10.
  await createPlan({ purpose: 10, isNew: true, replaces: planId });
  await phone.sync.sendAndRefresh();
  expect(plans().map(({ type }) => type)).toEqual([10]);
  expect((await wizardProgress.of(await userId()))?.plan_id).toBe(plans()[0].id);
});

test('lets the user add a symptom again after deleting it', async () => {
  await createPlan(planRequest);
  await phone.sync.sendAndRefresh();
  const stack_id = plans()[0].id;
  // Reads the list anew on each call, because the item's id can change once it has been sent.
  const listed = () => listedItems(phone.journal, 'symptom', stack_id);
  const choose = () =>
    wizardProgress.addItems('symptom', [{ name: 'Dizzy', stack_id, tracker_frequency: [] }]);
  await choose();
  await phone.sync.sendAndRefresh();
  await phone.journal.change('local', (tx) => removeItem(tx, 'symptom', listed()[0]));
  // The deletion is sent before the symptom is added again, so the service has seen both the item
  // and its removal. The second "Dizzy" must then count as a new item, not as a repeat of the
  // first.
  await phone.sync.sendAndRefresh();
  expect(listed()).toEqual([]);
  await choose();
  await phone.sync.sendAndRefresh();
  expect(listed()).toMatchObject([{ name: 'Dizzy' }]);
});

/** Returns the plans of the plan store, as the phone has loaded them. */
async function loadStore() {
  const doctor = { email: 'vogel@example.com', name: 'dr.vogel' };
  const account = await service.addAccount(doctor, (account) =>
    addPlanStore(account, 'Dr. Vogel', new Date()),
  );
  // The list has to be loaded first, because `findStorePlan` looks up the plans without waiting
  // for a request.
  await fetchStoreList();
  return account.rows('storePlans').map(({ stack_id }) => findStorePlan(String(stack_id))!);
}

test('schedules a notification for each next lesson, and keeps which ones are done', async () => {
  const [offer] = await loadStore();
  const schedule = jest.spyOn(notifications, 'schedule').mockResolvedValue();
  const planId = (await startStorePlan(offer, { scheduleLesson: true }))!;
  // `startStorePlan` can return before the notification is scheduled, so the test gives it a
  // moment before reading the call.
  await new Promise((done) => setTimeout(done, 20));
  // The lesson travels as JSON text inside the notification's data, so it has to be parsed before
  // comparing.
  const announced = () => JSON.parse(schedule.mock.lastCall![0].data.data);
  const [first, second] = storedLessons(planId);
  const about = { parent_stack_id: offer.stack_id, main_stack_id: planId };
  expect(announced()).toMatchObject({ ...about, id: first.id, lesson_number: 1, total_lessons: 5 });
  // The picture needs a full address, with a single slash before `assets`. A doubled slash, from
  // joining a base that ends in one, would not match.
  expect(schedule.mock.lastCall![0].picture).toMatch(/^http.*[^/]\/assets\/img/);

  const done = () => storedLessons(planId).map(({ completed_date }) => Boolean(completed_date));
  const plan = { planId, templateId: offer.stack_id, offer };
  // A list that was requested before must not undo the mark.
  const [, outcome] = await Promise.all([
    fetchLessons(offer.stack_id, planId),
    markLesson(planId, first.id, true),
  ]);
  expect([outcome, done().slice(0, 2)]).toEqual(['answered', [true, false]]);
  // The first lesson is done, so the next one to announce is the second.
  await announceNextLesson(plan);
  expect(announced()).toMatchObject({ id: second.id, lesson_number: 2 });

  phone.isConnected = false;
  expect(await markLesson(planId, first.id, false)).toBe('offline');
  expect(await fetchLessons(offer.stack_id, planId)).toBe('offline');
  // Offline, neither call changes anything: the lesson stays done until the same change is made
  // again with a connection.
  expect(done()[0]).toBe(true);
  phone.isConnected = true;
  await markLesson(planId, first.id, false);
  await fetchLessons(offer.stack_id, planId);
  expect(done()[0]).toBe(false);

  // The last scheduled notification is given back as the pending one, so its data has to be enough
  // to find the plan it belongs to.
  jest.spyOn(notifications, 'pending').mockResolvedValue([schedule.mock.lastCall![0]]);
  const cancel = jest.spyOn(notifications, 'cancel').mockResolvedValue();
  // The function decides by plan id. It is false for this plan, so the notification stays; the
  // second call is true for it and cancels it.
  await cancelLessonNotification((id) => id !== planId);
  expect(cancel).not.toHaveBeenCalled();
  await cancelLessonNotification((id) => id === planId);
  expect(cancel).toHaveBeenCalledWith(['4000']);
});

test('does not start a store plan twice if the answer was lost', async () => {
  const offers = await loadStore();
  phone.networkFaults = ['answer lost'];
  // The service has started the plan, but the phone doesn't get the answer. The call must still
  // return the id of that one plan, without starting another.
  const planId = await startStorePlan(offers[0], { countEnrolment: true });
  expect(plans()).toMatchObject([{ id: planId, parent_stack_id: offers[0].stack_id }]);

  // Starting it again on purpose creates another plan. Offline, it isn't possible.
  expect(await startStorePlan(offers[0])).not.toBe(planId);
  phone.isConnected = false;
  expect(await startStorePlan(offers[0])).toBeUndefined();
  // Two plans: the first start and the deliberate second one. The offline attempt returned
  // undefined and must not leave a plan behind.
  expect(plans()).toHaveLength(2);
});
