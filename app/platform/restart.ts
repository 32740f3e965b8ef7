import { reloadAppAsync } from 'expo';
import { storage } from './storage';

/** Links and actions that have been handled since the app was opened, also before a `restart`. */
const handledOpenings: string[] = [];
const storageKey = 'takenUp';

/** Reloads the app, for example after the time zone has changed. */
export async function restart(): Promise<void> {
  await storage.setMany({ [storageKey]: JSON.stringify(handledOpenings) }).catch(() => undefined);
  await reloadAppAsync();
}

let reading: Promise<void> | undefined;

/** Reads what was handled before the restart, and removes it from the storage. */
async function readHandledOpenings(): Promise<void> {
  const stored = await storage.get(storageKey);
  if (stored === null) return;
  await storage.remove([storageKey]);
  handledOpenings.push(...(JSON.parse(stored) as string[]));
}

/** Marks a link or action as handled that opened the running app. After a restart, the phone may report it again. */
export const markHandled = (opening: string): void => void handledOpenings.push(opening);

/**
 * Marks the link or action that opened the app as handled, and returns it. Returns null if it was
 * handled before: after a restart, the phone reports it again.
 */
export async function takeUnhandled(opening: string | null): Promise<string | null> {
  // Read the stored list also without a link. It only applies to this restart, and must not affect the next
  // start.
  await (reading ??= readHandledOpenings().catch(() => undefined));
  if (opening === null || handledOpenings.includes(opening)) return null;
  handledOpenings.push(opening);
  return opening;
}
