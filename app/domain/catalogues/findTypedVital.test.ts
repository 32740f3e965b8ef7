import { findTypedVital } from './findTypedVital';

test.each([
  [' BP ', 'backend_bp'],
  ['Calories', 'backend_calories_consumed'],
  ['caloriesburned', 'backend_calories_burned'],
  ['Weight', 'backend_weight'],
  // Not in all plans: the word is an ordinary name.
  ['memory', undefined],
  ['', undefined],
])('recognises "%s" as %s', (text, name) => expect(findTypedVital(text)?.name).toBe(name));
