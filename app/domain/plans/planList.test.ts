/*
 * Covers which plans can be picked, what replaces a plan that is gone, whose choice counts, and
 * which symptoms a plan shows.
 */
import { findChoice, createPlanEntries, findPlanOrFirst, symptomsOfPlan } from './planList';

test('leaves out deleted plans, and replaces a deleted default plan with the first one', () => {
  const plans = [
    { id: 1, name: 'Old', is_deleted: 1 as const },
    { id: 2, name: 'Gut' },
    { id: 3, name: 'Sleep' },
  ];
  const entries = createPlanEntries(plans);
  expect(entries.map(({ key }) => key)).toEqual([2, 3]);
  // Plan 1 is deleted and has no entry, so it falls back to plan 2, as null does.
  expect([3, '3', 1, null].map((wanted) => findPlanOrFirst(entries, wanted)?.key)).toEqual([3, 3, 2, 2]);
  expect(findPlanOrFirst([], 2)).toBeUndefined();
});

test('returns the last choice of a user', () => {
  const choices = [
    { user_id: 7, plan: 1 },
    { user_id: 9, plan: 2 },
    { user_id: 7, plan: 3 },
  ];
  expect([findChoice(choices, 'plan', '7'), findChoice(choices, 'plan', 8)]).toEqual([3, undefined]);
});

test('lists a plan’s symptoms once each, without archived ones', () => {
  const symptom = (id: number, name: string, archive: 0 | 1 = 0) => ({ id, name, archive, stack_id: 2 });
  const symptoms = [symptom(1, 'Pain'), symptom(2, 'Pain'), symptom(3, 'Gas', 1), symptom(4, 'Fever')];
  // Symptom 2 goes because symptom 1 already has its name, and 3 because it is archived. The next
  // line gives no existing plans, so matching symptoms don't show either.
  expect(symptomsOfPlan(symptoms, '2', ['2']).map(({ id }) => id)).toEqual([1, 4]);
  expect(symptomsOfPlan(symptoms, 2, [])).toEqual([]);
});
