import { modulesAtStart } from '@/domain/catalogues/modules';
import { settings, type UserSettingsRecord } from '@/domain/records/settings';

/** A reset stops the app from asking for these. A new person has done neither, and is asked. */
const deeds = ['rateApp', 'shareApp'];

/**
 * The settings record of a new account. It states every value that a missing one would change: without them most
 * trackers would be off.
 */
export function settingsAtStart(): UserSettingsRecord {
  const stated = Object.entries(settings).filter(
    ([name, { whenAbsent, atReset }]) => whenAbsent !== atReset && atReset !== null && !deeds.includes(name),
  );
  return { ...Object.fromEntries(stated.map(([name, { atReset }]) => [name, atReset])), ...modulesAtStart() };
}
