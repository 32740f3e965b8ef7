import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { Platform } from 'react-native';
import { VolumeManager } from 'react-native-volume-manager';
import { endPlayer } from './audio';
import { toneFiles } from './toneFiles';

let stopCurrentTone: (() => void) | null = null;

/** Plays a tone once and stops the previous one. Resolves when it ends or is stopped. */
export async function previewTone(tone: string): Promise<void> {
  // Play even if the ringer is off: the user has asked to hear the tone.
  await setAudioModeAsync({ playsInSilentMode: true, interruptionMode: 'doNotMix' });
  // Only now, because another tone may have started meanwhile.
  stopTone();
  const player = createAudioPlayer(toneFiles[tone]);
  const hasEnded = new Promise<void>((resolve) => {
    stopCurrentTone = () => {
      endPlayer(player);
      resolve();
    };
    player.addListener('playbackStatusUpdate', ({ didJustFinish }) => didJustFinish && stopTone());
  });
  player.play();
  return hasEnded;
}

/** Stops the tone that `previewTone` is playing. */
export function stopTone(): void {
  const ending = stopCurrentTone;
  stopCurrentTone = null;
  ending?.();
}

interface Volume {
  volume: number;
  /** Android only. */
  notification?: number;
}

/** How long to wait until iOS has measured the volume, in milliseconds. */
const volumeDelay = 300;

/** Reads the volume again if it is 0 on iOS, which reports 0 until it has measured it. */
async function readVolume(): Promise<Volume> {
  const first: Volume = await VolumeManager.getVolume();
  if (Platform.OS !== 'ios' || first.volume > 0) return first;
  await new Promise((resolve) => setTimeout(resolve, volumeDelay));
  return VolumeManager.getVolume();
}

/**
 * True if notifications would be silent. iOS has one volume for everything, Android a separate one for
 * notifications.
 */
export async function isMuted(): Promise<boolean> {
  const { volume, notification = volume } = await readVolume();
  return notification === 0;
}
