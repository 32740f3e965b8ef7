import { storage } from '@/platform/storage';

/** Reads one of the store's own stored values. What was stored without quotes, as "kg" is, comes as text. */
export async function readStored<Value>(key: string): Promise<Value | undefined> {
  const text = await storage.get(key);
  if (text === null || text === undefined) return undefined;
  try {
    return JSON.parse(text) as Value;
  } catch {
    return text as Value;
  }
}

export const writeStored = (key: string, value: unknown): Promise<void> =>
  storage.setMany({ [key]: JSON.stringify(value) });
