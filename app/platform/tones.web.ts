import { Asset } from 'expo-asset';
import { toneFiles } from './toneFiles';

const players = new Map<string, HTMLAudioElement>();

/** "bell" of "bell.mp3"; nothing for a sound that is the system's own. */
export function toneIn(sound = ''): string | undefined {
  const name = sound.replace(/\.\w+$/, '').toLowerCase();
  return name in toneFiles ? name : undefined;
}

/** Rejects where the browser lets no page be heard that nobody has touched yet. One that plays already goes on. */
export async function playTone(tone: string): Promise<void> {
  await playerOf(tone).play();
}

function playerOf(tone: string): HTMLAudioElement {
  const player = players.get(tone) ?? new Audio(Asset.fromModule(toneFiles[tone]).uri);
  players.set(tone, player);
  return player;
}

/** Plays one of the app's tones once, in place of the one before. Resolves when it has ended, however it did. */
export async function tryTone(tone: string): Promise<void> {
  endTone();
  const player = playerOf(tone);
  player.currentTime = 0;
  await player.play();
  await new Promise((resolve) => (player.onpause = player.onended = resolve));
}

export function endTone(): void {
  for (const player of players.values()) player.pause();
}

/** A browser can't tell, and warns nobody. */
export const isMuted = async (): Promise<boolean> => false;
