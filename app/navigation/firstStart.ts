import { deviceInfo } from '@/platform/deviceInfo';
import { notifications } from '@/platform/notifications';
import { restart } from '@/platform/restart';
import { storage } from '@/platform/storage';
import { session } from '@/services/data';
import { readStored, writeStored } from '@/store/stored';

/** The first Android that asks before it lets an app notify. */
const android13 = 33;

/** What some phones need once, at the app's very first start there. */
export async function mendFirstStart(): Promise<void> {
  // An iPhone keeps the secrets of a deleted app for the next installation, which may be another person's.
  if (deviceInfo.platform === 'ios' && (await storage.keys()).length === 0) await session.removeSecrets();
  if (deviceInfo.platform !== 'android') return;
  const { apiLevel, brand } = deviceInfo;
  // Notifications of an earlier installation may still be waiting.
  if (apiLevel >= android13 && !(await readStored('first13Run'))) {
    await notifications.cancelAll();
    await writeStored('first13Run', true);
  }
  if (brand === 'samsung' && !(await readStored('firstRun'))) {
    // Stored before: it must not start over and over.
    await writeStored('firstRun', true);
    await restart();
  }
}
