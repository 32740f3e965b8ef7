/*
 * Checks that readable turns numbers into text, null or objects into empty text, and non-lists
 * into empty lists.
 */
import { readable } from './readable';

test('what somebody else has sent can be read where screens take text', () => {
  const log = { msg: 5, log_date: null, mood: 5, exercise_data: [{ sets: 3, distance_unit: { a: 1 } }] };
  expect(readable([log])).toEqual([
    { msg: '5', log_date: '', mood: 5, exercise_data: [{ sets: [], distance_unit: '' }] },
  ]);
});
