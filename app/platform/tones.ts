import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { Platform } from 'react-native';
import { VolumeManager } from 'react-native-volume-manager';
import { endPlayer } from './audio';
import { toneFiles } from './toneFiles';

let end: (() => void) | null = null;

/** Plays one of the app's tones once, in place of the one before. Resolves when it has ended, however it did. */
export async function tryTone(tone: string): Promise<void> {
  endTone();
  // Whoever wants to hear it means now, also with the phone's sounds off.
  await setAudioModeAsync({ playsInSilentMode: true, interruptionMode: 'doNotMix' });
  const player = createAudioPlayer(toneFiles[tone]);
  const hasEnded = new Promise<void>((resolve) => {
    end = () => {
      endPlayer(player);
      resolve();
    };
    player.addListener('playbackStatusUpdate', ({ didJustFinish }) => didJustFinish && endTone());
  });
  player.play();
  return hasEnded;
}

export function endTone(): void {
  const ending = end;
  end = null;
  ending?.();
}

interface Volume {
  volume: number;
  /** Only Android has one for notifications. */
  notification?: number;
}

/** By then an iPhone has looked, in milliseconds. When it is first asked, it says 0 until it has. */
const moment = 300;

async function volumeNow(): Promise<Volume> {
  const first: Volume = await VolumeManager.getVolume();
  if (Platform.OS !== 'ios' || first.volume > 0) return first;
  await new Promise((resolve) => setTimeout(resolve, moment));
  return VolumeManager.getVolume();
}

/** Whether a notification would be heard: on an iPhone by its one volume, on Android by that of notifications. */
export async function isMuted(): Promise<boolean> {
  const { volume, notification = volume } = await volumeNow();
  return notification === 0;
}
