import { buildConstants } from '@/config/buildConstants';
import { soundPath, type Soundscape } from '@/domain/catalogues/soundscapes';
import { files } from '@/platform/files';

const nameOf = ({ file }: Soundscape): string => `sound-${file}.mp3`;

const webAddress = (sound: Soundscape): string => buildConstants.BASE_API_URL + soundPath(sound);

/** Where to play it from: the phone, if it is kept there. */
export async function soundAddress(sound: Soundscape): Promise<{ address: string; isKept: boolean }> {
  const kept = (await files.list()).find(({ name }) => name === nameOf(sound));
  const address = kept && (await files.address(kept.uri));
  return address ? { address, isKept: true } : { address: webAddress(sound), isKept: false };
}

/**
 * Keeps it for the next time, which may be without a connection. What broke off, or is no sound, is not kept. Resolves to
 * its address on the phone, if it has one now.
 */
export async function keepSound(sound: Soundscape): Promise<string | null> {
  try {
    if (!(await files.download(webAddress(sound), nameOf(sound), isSound))) return null;
    const { address, isKept } = await soundAddress(sound);
    return isKept ? address : null;
  } catch {
    // There is no room for it.
    return null;
  }
}

/** An MP3 begins with its description, or with the first frame. A page of a hotel's network doesn't. */
const isSound = ([first, second, third]: Uint8Array): boolean =>
  (first === 0xff && second >= 0xe0) || (first === 0x49 && second === 0x44 && third === 0x33);
