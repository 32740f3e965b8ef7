import { toneFiles } from './toneFiles';

const players = new Map<string, HTMLAudioElement>();

/** Returns the name of a sound file of the app, "bell" for "bell.mp3". Undefined for "default" and others. */
export function toneName(sound = ''): string | undefined {
  const name = sound.replace(/\.\w+$/, '').toLowerCase();
  return name in toneFiles ? name : undefined;
}

/** Plays a tone. Rejects if the browser blocks sound because the user hasn't touched the page yet. */
export async function playTone(tone: string): Promise<void> {
  await playerOf(tone).play();
}

function playerOf(tone: string): HTMLAudioElement {
  // In browsers, the number is an address.
  const player = players.get(tone) ?? new Audio(String(toneFiles[tone]));
  players.set(tone, player);
  return player;
}

/**
 * Plays a tone once from its beginning and stops the previous one. Resolves when it ends or is stopped.
 * Rejects if the browser blocks it.
 */
export async function previewTone(tone: string): Promise<void> {
  stopTone();
  const player = playerOf(tone);
  player.currentTime = 0;
  await player.play();
  await new Promise((resolve) => (player.onpause = player.onended = resolve));
}

export function stopTone(): void {
  for (const player of players.values()) player.pause();
}

/** Browsers don't reveal the volume. */
export const isMuted = async (): Promise<boolean> => false;
