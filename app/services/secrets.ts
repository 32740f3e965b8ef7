import { secureStorage } from '@/platform/secureStorage';
import type { SecureStorage } from '@/platform/secureStorage.types';
import { migrate, currentVersion } from './journal/migrations';

interface StoredSecret {
  form: number;
  secret: string;
}

/** Parses a stored secret. Early versions stored the bare secret, which counts as version 1. */
function parseSecret(text: string): StoredSecret {
  try {
    const stored = JSON.parse(text) as StoredSecret;
    if (stored.form && typeof stored.secret === 'string') return stored;
  } catch {
    // A bare password.
  }
  return { form: 1, secret: text };
}

const isFromNewerApp = ({ form }: StoredSecret): boolean => form > currentVersion('secret');
const newerSecretKey = (key: string): string => `${key}.newer`;

/**
 * Secure storage that adds a version to each secret, and migrates older ones. A secret of a newer app counts
 * as missing.
 */
export const secrets: SecureStorage = {
  /** Returns a secret, or null if it is missing or from a newer app version. */
  async get(key) {
    const text = await secureStorage.get(key);
    const stored = text === null ? null : parseSecret(text);
    return stored && !isFromNewerApp(stored) ? migrate('secret', stored.secret, stored.form) : null;
  },

  /**
   * Stores a secret. If it replaces the one of a newer app version, that one is copied to another key
   * first.
   */
  async set(key, secret) {
    const known = await secureStorage.get(key);
    if (known !== null && isFromNewerApp(parseSecret(known)))
      await secureStorage.set(newerSecretKey(key), known);
    await secureStorage.set(key, JSON.stringify({ form: currentVersion('secret'), secret }));
  },

  /** Removes a secret, even if it is from a newer app version. */
  async remove(key) {
    await secureStorage.remove(key);
    await secureStorage.remove(newerSecretKey(key));
  },
};
