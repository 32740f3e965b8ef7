/*
 * Checks at which screen a user continues the first steps, and how their progress is replaced or
 * removed in a list that also holds other users. The sample records differ in their completed
 * steps, and their order in a list matters because a user's last record counts.
 */
import { createProgress, findStepToResume, replaceProgress, type WizardProgress } from './wizardProgress';

const ada = 7;
const withPlan = createProgress(ada, 1000001, 'My plan');
const withCondition: WizardProgress = { ...withPlan, completed: { ...withPlan.completed, condition: true } };
/**
 * Lacks `condition`, like records of early versions; the chosen symptoms alone lead on to the
 * measurements.
 */
const withSymptoms: WizardProgress = { ...withPlan, completed: { symptom: true, measurement: null } };
const ofOtherUser = createProgress(8, 1000002, 'Another plan');

test.each<[string, WizardProgress[], string | undefined]>([
  ['there is no progress', [], undefined],
  ['only another user has begun', [ofOtherUser], undefined],
  ['the user has a plan', [ofOtherUser, withPlan], 'ChronicCondition'],
  ['the user has chosen a condition', [ofOtherUser, withCondition], 'SymptomsAsk'],
  ['the user has chosen symptoms', [withSymptoms, ofOtherUser], 'MeasurementAsk'],
  ['all steps are done', [{ ...withPlan, completed: { symptom: true, measurement: true } }], undefined],
  ['an early version has also stored an older plan', [withSymptoms, withCondition], 'SymptomsAsk'],
])('finds the next step if %s', (_, progressList, step) => {
  // Ids come as numbers or as their text.
  expect(findStepToResume(progressList, String(ada))?.name).toBe(step);
});

test('replaces the progress of one user, and keeps that of others', () => {
  // The new record goes to the end, so user 7 moves from first place to second.
  const replaced = replaceProgress([withPlan, ofOtherUser], ada, { ...withPlan, plan_id: 1000003 });
  expect(replaced.map(({ user_id, plan_id }) => [user_id, plan_id])).toEqual([
    [8, 1000002],
    [ada, 1000003],
  ]);
  expect(replaceProgress(replaced, ada, undefined)).toEqual([ofOtherUser]);
});
