/*
 * Checks that the longest of three labels gets over 120 of 317.
 */
import { widthsOf } from './Tabs';

test('a long word beside short ones has the room that it takes when it is chosen', () => {
  const [, widest] = widthsOf(['Wie oft', 'Einnahmetreue', 'Uhrzeit'], 317);
  expect(widest).toBeGreaterThan(120);
});
