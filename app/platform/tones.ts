import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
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

/** Whether a notification would be heard: on an iPhone by its one volume, on Android by that of notifications. */
export async function isMuted(): Promise<boolean> {
  const { volume, notification = volume }: { volume: number; notification?: number } =
    await VolumeManager.getVolume();
  return notification === 0;
}
