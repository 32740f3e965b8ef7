import { startOf, stepToResume, withProgress, type WizardProgress } from './wizardProgress';

const ada = 7;
const begun = startOf(ada, 1000001, 'My plan');
const known: WizardProgress = { ...begun, completed: { ...begun.completed, condition: true } };
const felt: WizardProgress = { ...begun, completed: { symptom: true, measurement: null } };
const others = startOf(8, 1000002, 'Another plan');

test.each<[string, WizardProgress[], string | undefined]>([
  ['nothing is begun', [], undefined],
  ['only somebody else is on the way', [others], undefined],
  ['the plan is made', [others, begun], 'ChronicCondition'],
  ['the condition is chosen', [others, known], 'SymptomsAsk'],
  ['the symptoms are chosen', [felt, others], 'MeasurementAsk'],
  ['all is done', [{ ...begun, completed: { symptom: true, measurement: true } }], undefined],
  ['an early version kept an older plan too', [felt, known], 'SymptomsAsk'],
])('when %s', (_, all, step) => {
  // Ids come as numbers or as their text.
  expect(stepToResume(all, String(ada))?.name).toBe(step);
});

test('a person has one place to go on from, and others keep theirs', () => {
  const again = withProgress([begun, others], ada, { ...begun, plan_id: 1000003 });
  expect(again.map(({ user_id, plan_id }) => [user_id, plan_id])).toEqual([
    [8, 1000002],
    [ada, 1000003],
  ]);
  expect(withProgress(again, ada, undefined)).toEqual([others]);
});
