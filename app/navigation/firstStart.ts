import { deviceInfo } from '@/platform/deviceInfo';
import { notifications } from '@/platform/notifications';
import { restart } from '@/platform/restart';
import { storage } from '@/platform/storage';
import { session } from '@/services/data';
import { readStored, writeStored } from '@/store/stored';

/** The API level of Android 13, which first asks before an app may show notifications. */
const android13 = 33;

/**
 * Prepares a new installation: deletes the login (iOS) or the pending notifications (Android) that an
 * earlier one has left. Restarts the app once on Samsung phones.
 */
export async function prepareFirstStart(): Promise<void> {
  // iOS keeps the secure storage of a deleted app, and the new installation may belong to another person.
  if (deviceInfo.platform === 'ios' && (await storage.keys()).length === 0) await session.removeSecrets();
  if (deviceInfo.platform !== 'android') return;
  const { apiLevel, brand } = deviceInfo;
  // An earlier installation may have left pending notifications.
  if (apiLevel >= android13 && !(await readStored('first13Run'))) {
    await notifications.cancelAll();
    await writeStored('first13Run', true);
  }
  if (brand === 'samsung' && !(await readStored('firstRun'))) {
    // If this can't be stored, don't restart: the app would do so again and again.
    await storage.setMany({ firstRun: 'true' });
    await restart();
  }
}
