import { newAccountModules } from '@/domain/catalogues/modules';
import { settings, type UserSettingsRecord } from '@/domain/records/settings';

/**
 * The app asks new users for these once. A reset of the settings switches the questions off, so they are left
 * out here.
 */
const promptedActions = ['rateApp', 'shareApp'];

/**
 * Returns the settings of a new account. It includes every setting for which a missing value means something
 * else: without them, most trackers would be off.
 */
export function createInitialSettings(): UserSettingsRecord {
  const fields = Object.entries(settings).filter(
    ([name, { whenAbsent, atReset }]) =>
      whenAbsent !== atReset && atReset !== null && !promptedActions.includes(name),
  );
  return {
    ...Object.fromEntries(fields.map(([name, { atReset }]) => [name, atReset])),
    ...newAccountModules(),
  };
}
