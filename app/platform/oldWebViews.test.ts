/*
 * Deletes three built-in functions, as they are only added where missing, and checks the results
 * of their replacements.
 */
import { addMissingFunctions } from './oldWebViews';

test('adds the functions that the editor needs and old web views lack', () => {
  const missing: [object, string][] = [
    [Object, 'fromEntries'],
    [Array.prototype, 'flatMap'],
    [Array.prototype, 'findLast'],
  ];
  for (const [owner, name] of missing) Reflect.deleteProperty(owner, name);
  addMissingFunctions();
  expect(Object.fromEntries(new Map([['a', 1]]))).toEqual({ a: 1 });
  expect([1, 2].flatMap((number) => [number, -number])).toEqual([1, -1, 2, -2]);
  // Both 1 and 3 are odd: getting 3 proves the search starts at the end.
  expect([1, 2, 3, 4].findLast((number) => number % 2 === 1)).toBe(3);
});
