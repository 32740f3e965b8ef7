import { vitalMeant } from './vitalMeant';

test.each([
  [' BP ', 'backend_bp'],
  ['Calories', 'backend_calories_consumed'],
  ['caloriesburned', 'backend_calories_burned'],
  ['Weight', 'backend_weight'],
  // Not in everybody's plan: the word is an ordinary name.
  ['memory', undefined],
  ['', undefined],
])('"%s" means %s', (text, name) => expect(vitalMeant(text)?.name).toBe(name));
