import { Platform } from 'react-native';
import type { ScheduledNotification } from './notifications.types';

type SoundSettings = Pick<ScheduledNotification, 'sound' | 'isTimeSensitive' | 'isCritical'>;

/** Returns the sound's file name, "default" for the phone's own sound, or null for silence. */
export function soundFile(sound: string | undefined): string | null {
  const name = sound?.replace(/\.\w+$/, '').toLowerCase();
  if (name === 'mute') return null;
  if (!name || name === 'default') return 'default';
  // iOS can't play mp3 in notifications: the build adds the same tones as wav.
  return name + (Platform.OS === 'ios' ? '.wav' : '.mp3');
}

/**
 * Returns the sound and interruption level of a notification on iOS. Critical notifications ring on a muted
 * phone, unless the user chose silence. The phone's own sound has a special critical form. Tones of the app
 * only need the level.
 */
export function iosSoundOptions(
  { sound, isTimeSensitive, isCritical }: SoundSettings,
  canSendCriticalAlerts: boolean,
) {
  const file = soundFile(sound);
  if (file && isCritical && canSendCriticalAlerts)
    return { sound: file === 'default' ? 'defaultCritical' : file, interruptionLevel: 'critical' as const };
  return {
    sound: file ?? false,
    interruptionLevel: isTimeSensitive ? ('timeSensitive' as const) : ('active' as const),
  };
}
