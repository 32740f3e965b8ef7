/*
 * Runs the questionnaire step and the run of answers against the shared journal, log book and
 * store, with just the connectivity check mocked. Before each test the journal is emptied and
 * given one plan, and the check-in held by the store is discarded, so no scores carry over. The
 * tests then follow a score from setScores() or save() into the day's logs, the plan's
 * measurements and the reminders. The last two follow a run through its answers, its end and a
 * simulated restart.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { assessmentById } from '@/domain/catalogues/assessments';
import { logKinds } from '@/domain/logKinds';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { journal } from '@/services/data';
import { logBook } from '@/services/logBook';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { QuestionnaireStep } from './QuestionnaireStep';
import { AssessmentRun } from './AssessmentRun';

// Jest lifts this call above the imports, so the store and services load with the mock and find no
// connection.
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const planId = 1_000_001;
/**
 * A reminder with these flags is due on whatever weekday the tests run.
 */
const everyDay = { on_sun: 1, on_mon: 1, on_tue: 1, on_wed: 1, on_thu: 1, on_fri: 1, on_sat: 1 } as const;
const evening = { id: 78, plan_time: '00:00:00', ...everyDay };
const phqAssessment = assessmentById(5)!;
const loveAssessment = assessmentById(33)!;
/**
 * setScores() reads the measurement and the value; the range is there because the type Score asks
 * for it.
 */
const score = (value: number) => [{ measurement: 'PHQ9 Score', value, range: [0, 27] as const }];

beforeEach(async () => {
  await journal.load();
  await journal.clear();
  // The plan starts with a measurement of the user's own and no PHQ9 Score, so one found later was
  // added by saving.
  const custom_fields = [{ id: 9, name: 'Darts', unit: 'score', stack_id: planId }];
  await journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Calm' }]);
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
      stacks: [{ id: planId, name: 'Calm', custom_fields }],
    });
  });
  // The store is one object for all tests in this file, so a check-in left by one would show up in
  // the next.
  GlobalStore.checkIn.discard();
  GlobalStore.setPosted(null);
});

/**
 * Reads the journal at each call, so it sees the measurements that a save has added in the
 * meantime.
 */
const findPlanFields = () => journal.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)!.stacks[0].custom_fields!;
const findScoreFields = () => findPlanFields().filter(({ name }) => name === 'PHQ9 Score');
const findLoggedValues = () => logBook.entriesOn(GlobalStore.today).flatMap((log) => log.custom_fields);

test('logs a score of 0, and adds only one measurement to the plan for repeated scores', async () => {
  for (const value of [0, 4]) {
    const step = new QuestionnaireStep({ isNormal: true });
    step.setScores(phqAssessment, score(12));
    // Replaces the 12 instead of adding to it, so the count stays 1 and 12 must not reach the log.
    step.setScores(phqAssessment, score(value));
    expect([step.count, step.canPost]).toEqual([1, true]);
    await GlobalStore.postCheckIn(step.checkIn);
  }
  const [{ id }, ...others] = findScoreFields();
  expect(others).toEqual([]);
  // A score of 0 is logged as the text '0.001', while 4 stays a number. arrayContaining()
  // tolerates extra values, so the length is checked as well.
  expect(findLoggedValues().map((value) => [value.id, value.value])).toEqual(expect.arrayContaining([[id, '0.001'], [id, 4]])); // prettier-ignore
  expect(findLoggedValues()).toHaveLength(2);
});

test('saves a score at once outside a check-in, and switches its tracker on', async () => {
  // Starts with the tracker off, so that the true at the end can only come from save().
  await GlobalStore.updateEnableModule('showQuestion', false);
  const step = new QuestionnaireStep({ isNormal: true });
  expect(await step.save(phqAssessment, score(9))).toBe(true);
  expect(findLoggedValues().map(({ value }) => value)).toEqual([9]);
  // The check-in is empty again after saving, so scoresOf() falls back to the last score logged
  // today.
  expect(step.scoresOf(phqAssessment)).toMatchObject([{ value: 9 }]);
  expect([GlobalStore.showQuestion, step.hasContent, GlobalStore.posted]).toEqual([true, false, null]);
});

test('keeps entered scores in the check-in after their tracker is switched off', async () => {
  const findStepKinds = () => GlobalStore.stepsOfCheckIn(() => true).map(({ kind }) => kind);
  await GlobalStore.updateEnableModule('showQuestion', false);
  expect(findStepKinds()).not.toContain('assessment');
  // Nothing is saved here. The entries in the store's shared check-in are enough to bring the step
  // back.
  new QuestionnaireStep({ inCheckIn: true }).setScores(phqAssessment, score(9));
  expect(findStepKinds()).toContain('assessment');
});

test('keeps the user\'s own measurement with the unit "score" apart from scores', async () => {
  // Only the names tell the two apart: the field with the unit "score" has to count as a
  // measurement.
  const [log] = [{ custom_fields: [{ name: 'Darts', unit: 'score' }, { name: 'ESS Score', unit: 'sum' }] }] as any[]; // prettier-ignore
  const namesIn = (kind: 'measurement' | 'assessment') =>
    logKinds[kind].entriesIn(log).map(({ name }) => name);
  expect([namesIn('measurement'), namesIn('assessment')]).toEqual([['Darts'], ['ESS Score']]);
});

test("opens the questionnaire of a score's reminder, and completes the reminder with the score", async () => {
  const item = { stack_id: planId, name: 'PHQ9 Score', unit: 'score', weekly_plan_time: [evening] };
  await planItems.add('measurement', [item]);
  // The reminder book has to be reloaded after the item is added, or the due reminders wouldn't
  // include it.
  await GlobalStore.reloadReminders();
  const findDueReminders = () => occurrencesOn(GlobalStore.today, GlobalStore.reminderBook);
  const [reminder] = findDueReminders() as any[];
  expect(reminder).toMatchObject({ type: 13, isMeasurement: false, last_taken: null });

  const { reminder_id, reminder_id_index } = reminder;
  const step = new QuestionnaireStep({ plan_id: planId, reminder_id, reminder_id_index });
  expect(step.requested).toBe(phqAssessment);
  // This isn't the requested questionnaire, so its score gets no reminder fields and is logged
  // with null below.
  step.setScores(loveAssessment, [
    { measurement: loveAssessment.parts[0].measurement, value: 3, range: [0, 12] },
  ]);
  expect(await step.save(phqAssessment, score(5))).toBe(true);
  expect(findLoggedValues().map((value) => value.reminder_id ?? null)).toEqual([null, reminder_id]);
  expect((findDueReminders()[0] as any).last_taken).toBeTruthy();
});

test('suppresses celebrations for the day after a self-harm answer, whatever the score', async () => {
  const finishRun = (hurting: number) => {
    const run = new AssessmentRun(phqAssessment);
    run.startQuestions();
    for (let question = 0; question < 9; question++) {
      // All other answers are 0, so the total is at most 1 and a low score can't be what decides.
      run.setAnswer(question === phqAssessment.selfHarm ? hurting : 0);
      run.goOn();
    }
    run.finish();
    return GlobalStore.mayCheer();
  };
  // The third run has no self-harm answer, but the day stays marked by the second.
  expect([finishRun(0), finishRun(1), finishRun(0)]).toEqual([true, false, false]);
  // The app restarts.
  GlobalStore.StatesReset();
  await GlobalStore.getReminderStatus();
  expect(GlobalStore.mayCheer()).toBe(false);
});

test('goes on after each answer, returns to the previous question, and clears the answers at the end', async () => {
  jest.useFakeTimers();
  const run = new AssessmentRun(phqAssessment);
  await run.load();
  run.startQuestions();
  const choose = (answer: number) => {
    run.answerAndGoOn(answer);
    // Stands for a second tap before the timer has run. It must be ignored, or the 3 would replace
    // an answer.
    run.answerAndGoOn(3);
    jest.runAllTimers();
  };
  choose(1);
  choose(2);
  // The array is evaluated from left to right, so goBack() runs between the two readings of the
  // question number.
  expect([run.questionNumber, run.goBack(), run.questionNumber, run.answer]).toEqual([2, true, 1, 2]);

  // The app restarts.
  const reopenedRun = new AssessmentRun(phqAssessment);
  reopenedRun.open();
  // open() restores the stored answers without returning a promise to wait for, so the pending
  // work is run here.
  await jest.runAllTimersAsync();
  expect([reopenedRun.page, reopenedRun.answers.length, reopenedRun.resumePosition]).toEqual(['start', 2, 2]);
  reopenedRun.resume();
  expect(reopenedRun.questionNumber).toBe(2);
  // choose() still works on the first run, which went back to question 1. Questions 1 to 8 become
  // 0, replacing the 2, so just the 1 from question 0 is left in the score.
  for (let question = 1; question < 9; question++) choose(0);
  expect([run.page, run.scores[0].value]).toEqual(['result', 1]);
  run.finish();
  expect([run.page, run.answers]).toEqual(['start', []]);
  reopenedRun.finish();
  reopenedRun.open();
  await jest.runAllTimersAsync();
  expect(reopenedRun.resumePosition).toBeUndefined();
  jest.useRealTimers();
});
