/*
 * Checks that plan ids are matched by the person behind them, and that null, '' and 0 in
 * `dependent_id` each mean the user.
 */
import { createSamePersonCheck, isForSomebodyElse, findPlansForOthers, noAccountId } from './persons';

const plans = [
  { id: 1, dependent_id: null },
  { id: 2, dependent_id: '' as const },
  { id: 3, dependent_id: 0 },
  { id: 4, dependent_id: 7 },
  { id: 5, dependent_id: 7 },
  { id: 6, dependent_id: 8 },
  { id: 7, dependent_id: noAccountId },
  { id: 8, dependent_id: noAccountId },
];

test.each([
  [1, '2', true],
  [2, 3, true],
  [1, 4, false],
  [4, 5, true],
  [5, 6, false],
  [6, 6, true],
  // Two children without accounts
  [7, '7', true],
  [7, 8, false],
  [7, 1, false],
  // An unknown plan counts as the user's own.
  [99, 1, true],
  [99, 4, false],
])('tells whether plans %s and %s are for the same person: %s', (plan, otherPlan, expected) => {
  expect(createSamePersonCheck(plans)(plan, otherPlan)).toBe(expected);
  // The shortened list has lost plans 1 to 3, so their ids are looked up as unknown. They get the
  // empty key, just as the user's own plans do in the full list.
  expect(createSamePersonCheck(findPlansForOthers(plans))(plan, otherPlan)).toBe(expected);
});

test('tells plans for others by their `dependent_id`', () => {
  const ownPlans = plans.filter((plan) => !isForSomebodyElse(plan));
  expect(ownPlans.map(({ id }) => id)).toEqual([1, 2, 3]);
});
