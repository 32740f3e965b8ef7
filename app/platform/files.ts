import { Directory, File, Paths } from 'expo-file-system';
import { safeFileName } from './fileNames';
import type { Files, Place } from './files.types';

/**
 * Returns the app's own subfolder, so that listings never include the database or files of other libraries.
 */
function folder(place: Place): Directory {
  const directory = new Directory(place === 'cache' ? Paths.cache : Paths.document, 'files');
  directory.create({ intermediates: true, idempotent: true });
  return directory;
}

/**
 * Writes or replaces a file and returns its uri. Changes characters that file names can't have. If storage is
 * full, deletes what it has written: half an export would be listed like a whole one.
 */
function write(name: string, content: string, place: Place, encoding: 'utf8' | 'base64'): string {
  const file = new File(folder(place), safeFileName(name));
  file.create({ overwrite: true });
  try {
    file.write(content, { encoding });
  } catch (error) {
    file.delete();
    throw error;
  }
  return file.uri;
}

function findFile(uri: string): File | null {
  const file = new File(uri);
  return file.exists ? file : null;
}

/** Moves a file that a library has written into the app's folder. Returns its new uri. */
export async function moveToAppFolder(uri: string, place: Place): Promise<string> {
  const file = new File(uri);
  await file.move(folder(place));
  return file.uri;
}

/**
 * Downloads to a temporary name first, so that an interrupted download is never taken for a complete file.
 * False if the download fails, or if it isn't the expected file.
 */
async function download(
  address: string,
  name: string,
  isExpectedFile: (beginning: Uint8Array) => boolean,
): Promise<boolean> {
  const temporary = new File(Paths.cache, `passing-${safeFileName(name)}`);
  try {
    await File.downloadFileAsync(address, temporary, { idempotent: true });
    const isWhole = isExpectedFile((await temporary.bytes()).subarray(0, 16));
    if (isWhole) await temporary.move(new File(folder('documents'), safeFileName(name)));
    return isWhole;
  } catch {
    return false;
  } finally {
    const leftover = new File(Paths.cache, `passing-${safeFileName(name)}`);
    if (leftover.exists) leftover.delete();
  }
}

export const files: Files = {
  download,
  write: async (name, text, place = 'documents') => write(name, text, place, 'utf8'),
  writeBase64: async (name, base64, place = 'documents') => write(name, base64, place, 'base64'),
  read: async (uri) => (await findFile(uri)?.text()) ?? null,
  readBase64: async (uri) => (await findFile(uri)?.base64()) ?? null,
  remove: async (uri) => findFile(uri)?.delete(),
  list: async (place = 'documents') =>
    folder(place)
      .list()
      .filter((entry) => entry instanceof File)
      .map(({ uri, name }) => ({ uri, name }))
      .sort((a, b) => a.name.localeCompare(b.name)),
  size: async (uri) => findFile(uri)?.size ?? 0,
  address: async (uri) => findFile(uri)?.uri ?? null,
};
