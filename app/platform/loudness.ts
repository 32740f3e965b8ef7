import { Platform } from 'react-native';
import type { ScheduledNotification } from './notifications.types';

type Loud = Pick<ScheduledNotification, 'sound' | 'isTimeSensitive' | 'isCritical'>;

/** A sound's file, "default" or, for silence, null. The file of the tone "default" is the phone's own sound. */
export function soundFile(sound: string | undefined): string | null {
  const name = sound?.replace(/\.\w+$/, '').toLowerCase();
  if (name === 'mute') return null;
  if (!name || name === 'default') return 'default';
  // An iPhone's notifications play no mp3: the build brings the same tones along as wav.
  return name + (Platform.OS === 'ios' ? '.wav' : '.mp3');
}

/**
 * How loudly an iPhone tells of it. Whoever chose no tone wants none from a muted phone either. The phone's own sound
 * has a form that is heard there; a tone of the app is carried by its level alone.
 */
export function loudness({ sound, isTimeSensitive, isCritical }: Loud, canBreakSilence: boolean) {
  const file = soundFile(sound);
  if (file && isCritical && canBreakSilence)
    return { sound: file === 'default' ? 'defaultCritical' : file, interruptionLevel: 'critical' as const };
  return {
    sound: file ?? false,
    interruptionLevel: isTimeSensitive ? ('timeSensitive' as const) : ('active' as const),
  };
}
