import { newAccountModules } from '@/domain/catalogues/modules';
import { settings, type UserSettingsRecord } from '@/domain/records/settings';

/**
 * The app asks new users for these once. A reset of the settings switches the questions off, so they are left
 * out here.
 */
const promptedActions = ['rateApp', 'shareApp'];

/**
 * Returns the settings of a new account: which trackers are on, and each setting whose missing value
 * would mean something else than its default.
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
