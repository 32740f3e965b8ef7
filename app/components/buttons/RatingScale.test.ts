/*
 * Covers null as the lowest value, both ends of the range, and decimal steps: 0.7 becomes exactly
 * 0.8.
 */
import { nextStep } from './ScaleSlider';

test.each([
  [null, 1, [0, 10], 1, 1],
  [null, -1, [0, 10], 1, 0],
  [0, -1, [0, 10], 1, 0],
  [10, 1, [0, 10], 1, 10],
  [0.7, 1, [0, 1], 0.1, 0.8],
  [36.5, -1, [30, 45], 0.5, 36],
] as const)('from %p by %i on %p in steps of %p it is %p', (value, by, range, step, next) => {
  expect(nextStep(value, by, range, step)).toBe(next);
});
