/*
 * Checks that a storage falls silent after its last allowed write, and that a new one on the same
 * rows finds what was kept.
 */
import { createMemoryStorage } from './memoryStorage';

test('keeps the first n writes and answers no call after a simulated kill', async () => {
  const storage = createMemoryStorage({ old: '0' }, { stopAfter: 2 });
  await storage.setMany({ a: '1', old: null });
  await storage.setMany({ b: '2', c: '3' });
  let isAnswered = false;
  void storage.setMany({ a: 'lost' }).then(() => (isAnswered = true));
  void storage.get('a').then(() => (isAnswered = true));
  // A timer fires after pending promise callbacks, so any answer would have arrived by then.
  await new Promise((resolve) => setTimeout(resolve));
  expect(isAnswered).toBe(false);

  const restarted = createMemoryStorage(storage.rows);
  expect(await restarted.getAll('')).toEqual({ a: '1', b: '2', c: '3' });
});
