/** @jest-environment node */
import { secureStorage } from './secureStorage.web';

/**
 * Jest lifts the mock below above the imports, and its factory may only use outer variables whose
 * names begin with "mock".
 */
const mockStores = new Map<string, unknown>();
jest.mock('./browserDatabase.web', () => ({
  /** Behaves like IndexedDB: requests are answered later, and transactions don't overlap. */
  async transact(_name: string, _mode: string, work: (store: object) => { result: unknown } | void) {
    // Both first writes get past this pause before either has stored a key, so both find none and
    // generate one. That is the race the test needs.
    await null;
    const answers: (() => void)[] = [];
    const answered = (result: unknown) => {
      const request = { result, onsuccess: () => undefined };
      answers.push(() => request.onsuccess());
      return request;
    };
    const request = work({
      get: (key: string) => answered(mockStores.get(key)),
      put: (value: unknown, key: string) => answered(mockStores.set(key, value)),
      delete: (key: string) => answered(mockStores.delete(key)),
    });
    // A `put` made inside `onsuccess` adds an answer that this loop no longer visits. Its value is
    // stored all the same, as the map changes at the call and only the answer waits.
    answers.forEach((answer) => answer());
    return request ? request.result : undefined;
  },
}));

test('encrypts secrets, and two simultaneous first writes use the same key', async () => {
  await Promise.all([secureStorage.set('passcode', 'ä 4711'), secureStorage.set('login', 'rose')]);
  expect(await secureStorage.get('passcode')).toBe('ä 4711');
  expect(await secureStorage.get('login')).toBe('rose');

  const key = mockStores.get('key') as CryptoKey;
  await expect(crypto.subtle.exportKey('raw', key)).rejects.toThrow();
  const { data } = mockStores.get('secret/passcode') as { data: ArrayBuffer };
  expect(Buffer.from(data).toString('utf8')).not.toContain('4711');

  await secureStorage.remove('passcode');
  expect(await secureStorage.get('passcode')).toBeNull();
});
