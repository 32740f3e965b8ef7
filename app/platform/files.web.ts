import { transact } from './browserDatabase.web';
import { safeFileName, mimeTypeOf } from './fileNames';
import type { Files, Place } from './files.types';

const scheme = 'journal-file://';

const bytesOf = (base64: string): Uint8Array<ArrayBuffer> =>
  Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0));

/** Object URLs by file uri. Reused, because each call would create a new one. */
const addresses = new Map<string, string>();

function forgetAddress(uri: string): void {
  const address = addresses.get(uri);
  if (address) URL.revokeObjectURL(address);
  addresses.delete(uri);
}

/** Files are stored as bytes: private windows of Safari can't store `File` and `Blob` objects. */
interface FileRow {
  name: string;
  type: string;
  bytes: ArrayBuffer;
}

/** Converts a row to a file. Earlier versions stored the file itself. */
const toFile = (row: FileRow | File): File =>
  row instanceof File ? row : new File([row.bytes], row.name, { type: row.type });

/** Returns the stored file, for sharing. */
export async function storedFile(uri: string): Promise<File | null> {
  const row = await transact<FileRow | File | undefined>('files', 'readonly', (store) => store.get(uri));
  return row ? toFile(row) : null;
}

/** Stores or replaces a file and returns its uri. Changes characters that file names can't have. */
async function write(name: string, content: BlobPart, place: Place): Promise<string> {
  const plain = safeFileName(name);
  const uri = `${scheme}${place}/${plain}`;
  const bytes = await new Blob([content]).arrayBuffer();
  const row: FileRow = { name: plain, type: mimeTypeOf(plain), bytes };
  await transact('files', 'readwrite', (store) => store.put(row, uri));
  forgetAddress(uri);
  return uri;
}

function readAsBase64(file: File): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).replace(/^[^,]*,/, ''));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}

export const files: Files = {
  write: (name, text, place = 'documents') => write(name, text, place),
  writeBase64: async (name, base64, place = 'documents') => write(name, bytesOf(base64), place),

  async read(uri) {
    const file = await storedFile(uri);
    // Keep the byte order mark, by which spreadsheets recognise UTF-8.
    return file && new TextDecoder('utf-8', { ignoreBOM: true }).decode(await file.arrayBuffer());
  },

  async download(address, name, isExpectedFile): Promise<boolean> {
    const answer = await fetch(address).catch(() => null);
    const bytes = answer?.ok && (await answer.arrayBuffer().catch(() => null));
    if (!bytes || !isExpectedFile(new Uint8Array(bytes, 0, 16))) return false;
    await write(name, bytes, 'documents');
    return true;
  },

  async readBase64(uri) {
    const file = await storedFile(uri);
    return file && readAsBase64(file);
  },

  async remove(uri) {
    await transact('files', 'readwrite', (store) => void store.delete(uri));
    forgetAddress(uri);
  },

  async list(place = 'documents') {
    const start = `${scheme}${place}/`;
    const range = IDBKeyRange.bound(start, `${start}\uffff`);
    // Read only the keys: the files may have many megabytes.
    const uris = await transact('files', 'readonly', (store) => store.getAllKeys(range));
    return uris
      .map((uri) => ({ uri: String(uri), name: String(uri).slice(start.length) }))
      .sort((a, b) => a.name.localeCompare(b.name));
  },

  size: async (uri) => (await storedFile(uri))?.size ?? 0,

  async address(uri) {
    const known = addresses.get(uri);
    if (known) return known;
    const file = await storedFile(uri);
    if (!file) return null;
    const address = URL.createObjectURL(file);
    addresses.set(uri, address);
    return address;
  },
};
