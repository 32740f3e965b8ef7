import { buildConstants } from '@/config/buildConstants';
import { soundPath, type Soundscape } from '@/domain/catalogues/soundscapes';
import { files } from '@/platform/files';

const nameOf = ({ file }: Soundscape): string => `sound-${file}.mp3`;

const webAddress = (sound: Soundscape): string => buildConstants.BASE_API_URL + soundPath(sound);

/**
 * Returns the address from which to play a sound: its file on the phone if it was downloaded, or else the
 * service.
 */
export async function soundAddress(sound: Soundscape): Promise<{ address: string; isDownloaded: boolean }> {
  const kept = (await files.list()).find(({ name }) => name === nameOf(sound));
  const address = kept && (await files.address(kept.uri));
  return address ? { address, isDownloaded: true } : { address: webAddress(sound), isDownloaded: false };
}

/**
 * Downloads a sound to play it offline later. Resolves to its address on the phone, or to null if that
 * failed.
 */
export async function downloadSound(sound: Soundscape): Promise<string | null> {
  try {
    if (!(await files.download(webAddress(sound), nameOf(sound), isSound))) return null;
    const { address, isDownloaded } = await soundAddress(sound);
    return isDownloaded ? address : null;
  } catch {
    // Storage is full.
    return null;
  }
}

/** True for an MP3, which begins with a frame or an ID3 tag. False for the HTML page of a hotel's Wi-Fi. */
const isSound = ([first, second, third]: Uint8Array): boolean =>
  (first === 0xff && second >= 0xe0) || (first === 0x49 && second === 0x44 && third === 0x33);
