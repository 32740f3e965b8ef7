import { apiEndpoints } from '@/config/apiEndpoints';
import { assessmentById } from '@/domain/catalogues/assessments';
import { logKinds } from '@/domain/logKinds';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { journal } from '@/services/data';
import { logBook } from '@/services/logBook';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { QuestionnaireStep } from './QuestionnaireStep';
import { Run } from './Run';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const planId = 1_000_001;
const everyDay = { on_sun: 1, on_mon: 1, on_tue: 1, on_wed: 1, on_thu: 1, on_fri: 1, on_sat: 1 } as const;
const evening = { id: 78, plan_time: '00:00:00', ...everyDay };
const phq = assessmentById(5)!;
const love = assessmentById(33)!;
const score = (value: number) => [{ measurement: 'PHQ9 Score', value, range: [0, 27] as const }];

beforeEach(async () => {
  await journal.load();
  await journal.clear();
  const custom_fields = [{ id: 9, name: 'Darts', unit: 'score', stack_id: planId }];
  await journal.change('server', (records) => {
    records.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Calm' }]);
    records.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
      stacks: [{ id: planId, name: 'Calm', custom_fields }],
    });
  });
  GlobalStore.checkIn.discard();
  GlobalStore.setPosted(null);
});

const fields = () => journal.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)!.stacks[0].custom_fields!;
const scoreFields = () => fields().filter(({ name }) => name === 'PHQ9 Score');
const logged = () => logBook.entriesOn(GlobalStore.today).flatMap((log) => log.custom_fields);

test('a score of 0 is logged; the plan gets one measurement for it, however often it is taken', async () => {
  for (const value of [0, 4]) {
    const step = new QuestionnaireStep({ isNormal: true });
    step.take(phq, score(12));
    step.take(phq, score(value));
    expect([step.count, step.canPost]).toEqual([1, true]);
    await GlobalStore.postCheckIn(step.checkIn);
  }
  const [{ id }, ...others] = scoreFields();
  expect(others).toEqual([]);
  expect(logged().map((one) => [one.id, one.value])).toEqual(expect.arrayContaining([[id, '0.001'], [id, 4]])); // prettier-ignore
  expect(logged()).toHaveLength(2);
});

test('a score that was taken outside a check-in is logged at once, and its tracker is on from then on', async () => {
  await GlobalStore.updateEnableModule('showQuestion', false);
  const step = new QuestionnaireStep({ isNormal: true });
  expect(await step.save(phq, score(9))).toBe(true);
  expect(logged().map(({ value }) => value)).toEqual([9]);
  expect(step.scoresOf(phq)).toMatchObject([{ value: 9 }]);
  expect([GlobalStore.showQuestion, step.hasContent, GlobalStore.posted]).toEqual([true, false, null]);
});

test('what was entered stays in the check-in, though its tracker was switched off since', async () => {
  const steps = () => GlobalStore.stepsOfCheckIn(() => true).map(({ kind }) => kind);
  await GlobalStore.updateEnableModule('showQuestion', false);
  expect(steps()).not.toContain('assessment');
  new QuestionnaireStep({ inCheckIn: true }).take(phq, score(9));
  expect(steps()).toContain('assessment');
});

test('a measurement of one’s own stays one, though it counts a score too', async () => {
  const [log] = [{ custom_fields: [{ name: 'Darts', unit: 'score' }, { name: 'ESS Score', unit: 'sum' }] }] as any[]; // prettier-ignore
  const namesIn = (kind: 'measurement' | 'assessment') =>
    logKinds[kind].entriesIn(log).map(({ name }) => name);
  expect([namesIn('measurement'), namesIn('assessment')]).toEqual([['Darts'], ['ESS Score']]);
});

test('the reminder of a score opens its questionnaire, and the saved score answers it', async () => {
  const item = { stack_id: planId, name: 'PHQ9 Score', unit: 'score', weekly_plan_time: [evening] };
  await planItems.add('measurement', [item]);
  await GlobalStore.reloadReminders();
  const due = () => occurrencesOn(GlobalStore.today, GlobalStore.reminderBook);
  const [reminder] = due() as any[];
  expect(reminder).toMatchObject({ type: 13, isMeasurement: false, last_taken: null });

  const { reminder_id, reminder_id_index } = reminder;
  const step = new QuestionnaireStep({ plan_id: planId, reminder_id, reminder_id_index });
  expect(step.meant).toBe(phq);
  step.take(love, [{ measurement: love.parts[0].measurement, value: 3, range: [0, 12] }]);
  expect(await step.save(phq, score(5))).toBe(true);
  expect(logged().map((one) => one.reminder_id ?? null)).toEqual([null, reminder_id]);
  expect((due()[0] as any).last_taken).toBeTruthy();
});

test('whoever has answered that they think of hurting themselves isn’t cheered that day, however low the score', async () => {
  const answer = (hurting: number) => {
    const run = new Run(phq);
    run.start();
    for (let question = 0; question < 9; question++) {
      run.set(question === phq.selfHarm ? hurting : 0);
      run.goOn();
    }
    run.end();
    return GlobalStore.mayCheer();
  };
  expect([answer(0), answer(1), answer(0)]).toEqual([true, false, false]);
  // Nor after the app was closed in between.
  GlobalStore.StatesReset();
  await GlobalStore.getReminderStatus();
  expect(GlobalStore.mayCheer()).toBe(false);
});

test('one touch answers and goes on; back leads to the question before, and the end clears the answers', async () => {
  jest.useFakeTimers();
  const run = new Run(phq);
  await run.load();
  run.start();
  const choose = (answer: number) => {
    run.choose(answer);
    run.choose(3);
    jest.runAllTimers();
  };
  choose(1);
  choose(2);
  expect([run.number, run.goBack(), run.number, run.answer]).toEqual([2, true, 1, 2]);

  // The phone closes the app, and the person comes back.
  const later = new Run(phq);
  later.open();
  await jest.runAllTimersAsync();
  expect([later.page, later.answers.length, later.leftAt]).toEqual(['start', 2, 2]);
  later.goOnWhereLeft();
  expect(later.number).toBe(2);
  for (let question = 1; question < 9; question++) choose(0);
  expect([run.page, run.scores[0].value]).toEqual(['result', 1]);
  run.end();
  expect([run.page, run.answers]).toEqual(['start', []]);
  later.end();
  later.open();
  await jest.runAllTimersAsync();
  expect(later.leftAt).toBeUndefined();
  jest.useRealTimers();
});
