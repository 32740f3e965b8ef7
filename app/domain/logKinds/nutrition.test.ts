/*
 * Checks how foods get their meal, and how nutrients follow the number of servings. The tests
 * share one soup, built from a plan item on top of an empty entry; `withServings` returns new
 * objects, so it stays unchanged.
 */
import type { PlanOccurrence } from '../records/dayReminders';
import { nutrition, nutrientsPerServing, withServings, withServingNutrients } from './nutrition';

test.each([
  ['11:59', 1],
  ['12:00', 2],
  ['15:59', 2],
  ['16:00', 3],
  ['20:00', 4],
])('assigns food at %s to meal %s', (clock, meal) => {
  expect(nutrition.empty(`2026-05-22 ${clock}:00`).weight).toBe(meal);
});

/**
 * Mixes a number, a decimal comma and a decimal point, and leaves out protein and fiber, as plans
 * may.
 */
const soup = nutrition.fromItem!({
  type_name: 'Soup',
  nutri_info: { calories: 150, fat: '2,5', carb: '33.33' },
});
/**
 * The soup comes last, so its nutrients and its quantity of 1 replace the zeros of the empty
 * entry.
 */
const food = { ...nutrition.empty('2026-05-22 12:00:00'), ...soup };

// With "1,5", 150 calories become 225 and 2.5 fat becomes 3.75. An empty or zero count is
// calculated as one serving.
test.each([
  ['2', '300', '5', '66.66'],
  ['0.5', '75', '1.25', '16.665'],
  ['1,5', '225', '3.75', '49.995'],
  ['', '150', '2.5', '33.33'],
  ['0', '150', '2.5', '33.33'],
])('multiplies nutrients by %s servings, and divides them again', (count, ...logged) => {
  const { calories, fat, carbohydrate, quantity } = withServings(food, count);
  expect([calories, fat, carbohydrate]).toEqual(logged);
  const reopened = { ...food, calories, fat, carbohydrate, quantity };
  expect(nutrientsPerServing(reopened)).toMatchObject({ calories: '150', fat: '2.5', carbohydrate: '33.33' });
  expect(withServings(withServings(reopened, '3'), count)).toEqual(withServings(food, count));
});

test('logs one serving of the planned food if its reminder is ticked', () => {
  const reminder = { plan_name: 'Soup', nutri_info: { calories: 150, carb: '33.33' } } as PlanOccurrence;
  const eaten = nutrition.answer!(reminder, undefined, {} as never);
  expect(eaten).toMatchObject({ food: 'Soup', quantity: '1', calories: '150', carbohydrate: '33.33' });
});

// Fat goes from 7.5 to 2.5 for one serving and back to 7.5, while the new 12.5 calories become
// 37.5.
test('multiplies a nutrient that was entered for one serving, and keeps the others', () => {
  const three = withServings(food, '3');
  expect(withServingNutrients(three, { calories: '12.5', protein: '0.1' })).toMatchObject({
    calories: '37.5',
    protein: '0.3',
    fat: '7.5',
    quantity: '3',
  });
});
