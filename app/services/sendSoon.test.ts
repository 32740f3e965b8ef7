/*
 * Checks when `sendSoon` runs and plans its next attempt, using fake timers and a mocked
 * `sendAndRefresh`, so a queued write stays queued until the journal is cleared.
 */
import { persistStorage } from '@/platform/offlineApp';
import { journal, sync } from './data';
import { allowSending, sendSoon } from './sendSoon';

jest.mock('@/platform/secureStorage', () => ({ secureStorage: {} }));
jest.mock('@/platform/connectivity', () => ({ connectivity: {} }));
jest.mock('@/platform/offlineApp');

test('retries ever more slowly until the queue is empty', async () => {
  jest.useFakeTimers();
  await journal.load();
  await journal.change('local', (tx) => tx.write({ path: 'api/user/anything', data: {} }));
  const send = jest.spyOn(sync, 'sendAndRefresh').mockResolvedValue('done');
  allowSending(true);
  sendSoon();
  const runsAfter = async (seconds: number) => {
    await jest.advanceTimersByTimeAsync(seconds * 1000);
    return send.mock.calls.length;
  };
  // Runs come at 1.5 seconds, then 5 later at 6.5, then 15 later at 21.5. The checks at 2, 7, 12
  // and 22 seconds thus see 1, 2, 2 and 3.
  expect([await runsAfter(2), await runsAfter(5), await runsAfter(5), await runsAfter(10)]).toEqual([
    1, 2, 2, 3,
  ]);
  await journal.clear();
  // The fourth run was already planned for 81.5 seconds. It finds the queue empty and sets no
  // timer.
  expect([await runsAfter(60), await runsAfter(3600)]).toEqual([4, 4]);
  jest.useRealTimers();
});

test('asks the browser to keep its storage only while changes can’t be sent', async () => {
  jest.useFakeTimers();
  await journal.load();
  await journal.change('local', (tx) => tx.write({ path: 'api/user/anything', data: {} }));
  const send = jest.spyOn(sync, 'sendAndRefresh').mockResolvedValue('done');
  allowSending(true);
  sendSoon(0);
  await jest.advanceTimersByTimeAsync(0);
  expect(persistStorage).not.toHaveBeenCalled();
  // The write was queued before too, so only the outcome makes the difference.
  send.mockResolvedValue('offline');
  sendSoon(0);
  await jest.advanceTimersByTimeAsync(0);
  expect(persistStorage).toHaveBeenCalledWith(true);
  jest.useRealTimers();
});
