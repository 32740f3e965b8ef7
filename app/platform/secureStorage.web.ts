/*
 * Encrypts each value with AES-GCM before it goes into the browser database, and decrypts it on
 * reading. The key lies in the same store as the values and is created by the first call that
 * needs it. Reading and writing both obtain it through `getEncryptionKey`, so they agree on one
 * key even when they overlap.
 */
import { transact } from './browserDatabase.web';
import type { SecureStorage } from './secureStorage.types';

const keyName = 'key';
/**
 * The prefix keeps a secret named "key" apart from the encryption key: it is stored as
 * "secret/key".
 */
const secretName = (key: string) => `secret/${key}`;

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

/**
 * Returns the encryption key. Scripts can use it but not export it. If two calls create a key at once, the
 * first one wins.
 */
async function getEncryptionKey(): Promise<CryptoKey> {
  const known = await transact<CryptoKey | undefined>('secrets', 'readonly', (store) => store.get(keyName));
  if (known) return known;
  // Generated before the transaction opens: IndexedDB commits a transaction that has no pending
  // requests, so it wouldn't survive this wait.
  const newKey = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  await transact('secrets', 'readwrite', (store) => {
    // Check and write share one transaction, so a second caller finds the first key and leaves it.
    // Replacing it would make values already encrypted unreadable.
    const existing = store.get(keyName);
    existing.onsuccess = () => {
      if (existing.result === undefined) store.put(newKey, keyName);
    };
  });
  // Reads the key again, as the stored one may come from another call and differ from `newKey`.
  return transact<CryptoKey>('secrets', 'readonly', (store) => store.get(keyName));
}

export const secureStorage: SecureStorage = {
  async get(key) {
    const sealed = await transact<Sealed | undefined>('secrets', 'readonly', (store) =>
      store.get(secretName(key)),
    );
    if (!sealed) return null;
    // Decryption rejects if key, iv and data don't belong together. The caller then gets null, as
    // for a secret that was never stored.
    try {
      const decrypted = await crypto.subtle.decrypt(
        { name: 'AES-GCM', iv: sealed.iv },
        await getEncryptionKey(),
        sealed.data,
      );
      return new TextDecoder().decode(decrypted);
    } catch {
      return null;
    }
  },

  async set(key, value) {
    // AES-GCM must never use an iv twice with the same key, so each write draws a new one and
    // stores it beside the data.
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      await getEncryptionKey(),
      new TextEncoder().encode(value),
    );
    await transact('secrets', 'readwrite', (store) => store.put({ iv, data }, secretName(key)));
  },

  async remove(key) {
    await transact('secrets', 'readwrite', (store) => void store.delete(secretName(key)));
  },
};
