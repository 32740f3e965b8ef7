/*
 * Checks how `secrets` treats texts that secure storage already holds, bare ones and one of a
 * newer form, with a map in memory as the storage.
 */
import { secureStorage } from '@/platform/secureStorage';
import { secrets } from './secrets';

jest.mock('@/platform/secureStorage', () => {
  const kept = new Map<string, string>();
  return {
    secureStorage: {
      // A missing key must give null, because `secrets` compares with null only.
      get: async (key: string) => kept.get(key) ?? null,
      set: async (key: string, text: string) => void kept.set(key, text),
      remove: async (key: string) => void kept.delete(key),
    },
  };
});

// Each text misses the versioned form differently: `rose` isn't JSON, `4711` has no `form`,
// reading `form` of `null` throws, and 0 is falsy.
test.each(['rose', '4711', 'null', '{"form":0}'])(
  'reads %s, stored without a version, as the secret',
  async (text) => {
    await secureStorage.set('passcode', text);
    expect(await secrets.get('passcode')).toBe(text);
    await secrets.set('passcode', text);
    expect(await secrets.get('passcode')).toBe(text);
  },
);

test('ignores a secret of a newer app, keeps it at another sign-in, and deletes it at sign-out', async () => {
  const newer = '{"form":2,"secret":"rose"}';
  await secureStorage.set('passcode', newer);
  expect(await secrets.get('passcode')).toBeNull();
  await secrets.set('passcode', 'tulip');
  expect([await secrets.get('passcode'), await secureStorage.get('passcode.newer')]).toEqual([
    'tulip',
    newer,
  ]);
  await secrets.remove('passcode');
  expect(await secureStorage.get('passcode.newer')).toBeNull();
});
