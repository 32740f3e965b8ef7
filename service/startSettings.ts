import type { UserSettingsRecord } from '@/domain/records';
import { settings } from '@/domain/settings';

/**
 * The settings record of a new account. It states every value that a missing one would change: without them most
 * trackers would be off.
 */
export function settingsAtStart(): UserSettingsRecord {
  const stated = Object.entries(settings).filter(
    ([, { whenAbsent, atReset }]) => whenAbsent !== atReset && atReset !== null,
  );
  return Object.fromEntries(stated.map(([name, { atReset }]) => [name, atReset]));
}
