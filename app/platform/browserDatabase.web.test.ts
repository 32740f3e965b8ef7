/*
 * Drives the handlers of a fake `indexedDB` by hand: one connection opens and closes, the second
 * request fails, and a third must follow once the one-second timer has run.
 */
import { openDatabase } from './browserDatabase.web';

test('tries again to open a database that the browser is still deleting', async () => {
  jest.useFakeTimers();
  const requests: Partial<IDBOpenDBRequest & Record<'onsuccess' | 'onerror', () => void>>[] = [];
  const open = jest.fn(() => requests[requests.push({ result: {} as IDBDatabase }) - 1]);
  Object.assign(globalThis, { indexedDB: { open } });
  void openDatabase();
  requests[0].onsuccess!();
  requests[0].result!.onclose!(new Event('close'));
  requests[1].onerror!();
  await jest.advanceTimersByTimeAsync(1000);
  expect(open).toHaveBeenCalledTimes(3);
});
