import { reloadAppAsync } from 'expo';
import { storage } from './storage';

/** What opened the app and was taken up, in this run or before it began anew. */
const takenUp: string[] = [];
const takenUpKey = 'takenUp';

/** Loads the app from its start, as after a flight. */
export async function restart(): Promise<void> {
  await storage.setMany({ [takenUpKey]: JSON.stringify(takenUp) }).catch(() => undefined);
  await reloadAppAsync();
}

let reading: Promise<void> | undefined;

async function readTakenUp(): Promise<void> {
  const stored = await storage.get(takenUpKey);
  if (stored === null) return;
  await storage.remove([takenUpKey]);
  takenUp.push(...(JSON.parse(stored) as string[]));
}

/** What has opened the app while it ran is taken up at once: the phone may tell it again after a new beginning. */
export const noteTakenUp = (opening: string): void => void takenUp.push(opening);

/** What opened the app, or null: an app that has begun anew is told again what it followed days ago. */
export async function firstTime(opening: string | null): Promise<string | null> {
  // Also without an opening: what is stored is only about this beginning, not about the next start.
  await (reading ??= readTakenUp().catch(() => undefined));
  if (opening === null || takenUp.includes(opening)) return null;
  takenUp.push(opening);
  return opening;
}
