import { nutrition } from './nutrition';

test.each([
  ['11:59', 1],
  ['12:00', 2],
  ['15:59', 2],
  ['16:00', 3],
  ['20:00', 4],
])('what is eaten at %s belongs to meal %s', (clock, meal) => {
  expect(nutrition.empty(`2026-05-22 ${clock}:00`).weight).toBe(meal);
});
