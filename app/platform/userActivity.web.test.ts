/*
 * Checks with simulated time that a new touch prolongs the wait of `whenIdle`.
 */
import { userActivity } from './userActivity.web';

test('is idle when nothing was pressed for the given time', async () => {
  jest.useFakeTimers();
  userActivity.start();
  const touch = () => document.dispatchEvent(new Event('pointerdown'));
  touch();
  let isQuiet = false;
  void userActivity.whenIdle(3_000).then(() => (isQuiet = true));
  await jest.advanceTimersByTimeAsync(2_900);
  touch();
  await jest.advanceTimersByTimeAsync(2_900);
  // At 5,800 ms, the second touch is only 2,900 ms old: the wait ends at 5,900.
  expect(isQuiet).toBe(false);
  await jest.advanceTimersByTimeAsync(200);
  expect(isQuiet).toBe(true);
  jest.useRealTimers();
});
