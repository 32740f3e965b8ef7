import { Directory, File, Paths } from 'expo-file-system';
import { plainName } from './fileNames';
import type { Files, Place } from './files.types';

/** A folder of the app's own in either place, so that the database and others' files are never listed. */
function folder(place: Place): Directory {
  const directory = new Directory(place === 'cache' ? Paths.cache : Paths.document, 'files');
  directory.create({ intermediates: true, idempotent: true });
  return directory;
}

function write(name: string, content: string, place: Place, encoding: 'utf8' | 'base64'): string {
  const file = new File(folder(place), plainName(name));
  file.create({ overwrite: true });
  file.write(content, { encoding });
  return file.uri;
}

function present(uri: string): File | null {
  const file = new File(uri);
  return file.exists ? file : null;
}

/** Takes in what another part of the phone has written. Returns its new uri. */
export async function takeIn(uri: string, place: Place): Promise<string> {
  const file = new File(uri);
  await file.move(folder(place));
  return file.uri;
}

/** Under a passing name at first: one that broke off must not stand for the whole. */
async function download(
  address: string,
  name: string,
  isRight: (beginning: Uint8Array) => boolean,
): Promise<boolean> {
  const passing = new File(Paths.cache, `passing-${plainName(name)}`);
  try {
    await File.downloadFileAsync(address, passing, { idempotent: true });
    const isWhole = isRight((await passing.bytes()).subarray(0, 16));
    if (isWhole) await passing.move(new File(folder('documents'), plainName(name)));
    return isWhole;
  } catch {
    return false;
  } finally {
    const left = new File(Paths.cache, `passing-${plainName(name)}`);
    if (left.exists) left.delete();
  }
}

export const files: Files = {
  download,
  write: async (name, text, place = 'documents') => write(name, text, place, 'utf8'),
  writeBase64: async (name, base64, place = 'documents') => write(name, base64, place, 'base64'),
  read: async (uri) => (await present(uri)?.text()) ?? null,
  readBase64: async (uri) => (await present(uri)?.base64()) ?? null,
  remove: async (uri) => present(uri)?.delete(),
  list: async (place = 'documents') =>
    folder(place)
      .list()
      .filter((entry) => entry instanceof File)
      .map(({ uri, name, size }) => ({ uri, name, size }))
      .sort((a, b) => a.name.localeCompare(b.name)),
  size: async (uri) => present(uri)?.size ?? 0,
  address: async (uri) => present(uri)?.uri ?? null,
};
