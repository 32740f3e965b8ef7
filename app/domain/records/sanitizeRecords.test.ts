/*
 * Checks that wrongly typed text and list fields are converted, also inside nested lists, while
 * other fields keep their values.
 */
import { sanitizeRecords } from './sanitizeRecords';

test("gives the fields of other users' records the expected types", () => {
  const log = { msg: 5, log_date: null, mood: 5, exercise_data: [{ sets: 3, distance_unit: { a: 1 } }] };
  expect(sanitizeRecords([log])).toEqual([
    { msg: '5', log_date: '', mood: 5, exercise_data: [{ sets: [], distance_unit: '' }] },
  ]);
});
