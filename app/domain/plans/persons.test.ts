import { arePlansOfOnePerson, isForSomebodyElse, othersPlans, withoutAccount } from './persons';

const plans = [
  { id: 1, dependent_id: null },
  { id: 2, dependent_id: '' as const },
  { id: 3, dependent_id: 0 },
  { id: 4, dependent_id: 7 },
  { id: 5, dependent_id: 7 },
  { id: 6, dependent_id: 8 },
  { id: 7, dependent_id: withoutAccount },
  { id: 8, dependent_id: withoutAccount },
];

test.each([
  [1, '2', true],
  [2, 3, true],
  [1, 4, false],
  [4, 5, true],
  [5, 6, false],
  [6, 6, true],
  // A baby and its brother, who have no accounts.
  [7, '7', true],
  [7, 8, false],
  [7, 1, false],
  // A plan that nobody knows is one's own.
  [99, 1, true],
  [99, 4, false],
])('plans %s and %s: for one person %s', (one, other, expected) => {
  expect(arePlansOfOnePerson(plans)(one, other)).toBe(expected);
  expect(arePlansOfOnePerson(othersPlans(plans))(one, other)).toBe(expected);
});

test('a plan is for somebody else when it says so', () => {
  const own = plans.filter((plan) => !isForSomebodyElse(plan));
  expect(own.map(({ id }) => id)).toEqual([1, 2, 3]);
});
