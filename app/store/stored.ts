import type { StoredKey } from '@/domain/records/storedKeys';
import { storage } from '@/platform/storage';
import { reportError } from '@/services/analytics';
import { warnOfFullStorage } from '@/services/offlineWrite';

/** Reads one of the store's own stored values. What was stored without quotes, as "kg" is, comes as text. */
export async function readStored<Value>(key: StoredKey): Promise<Value | undefined> {
  const text = await storage.get(key);
  if (text === null || text === undefined) return undefined;
  try {
    return JSON.parse(text) as Value;
  } catch {
    return text as Value;
  }
}

const store = (key: StoredKey, value: unknown) => storage.setMany({ [key]: JSON.stringify(value) });

/** Stores one of the store's own values. If storage is full, the value only lasts until the app ends. */
export const writeStored = (key: StoredKey, value: unknown): Promise<void> =>
  store(key, value).catch(reportError);

/** Does the same for what the user has chosen, and warns them if storage is full. */
export const storeChoice = (key: StoredKey, value: unknown): Promise<void> =>
  store(key, value).catch(warnOfFullStorage);
