/*
 * A draw of 0.999 must give a list's last index.
 */
import { drawQuoteIndex } from './quotes';

test('a quote is drawn from the list of its type', () => {
  // Type 11 has no count, so 1 is used: index 0.
  expect([1, 8, 10, 11].map((type) => drawQuoteIndex(type, () => 0.999))).toEqual([142, 29, 37, 0]);
});
