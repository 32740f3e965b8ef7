/** @jest-environment node */
import { files, storedFile } from './files.web';

/**
 * Jest lifts the mock above the imports and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
const mockFiles = new Map<string, unknown>();
jest.mock('./browserDatabase.web', () => ({
  async transact(_name: string, _mode: string, work: (store: object) => { result: unknown } | void) {
    const request = work({
      get: (uri: string) => ({ result: mockFiles.get(uri) }),
      getAllKeys: () => ({ result: [...mockFiles.keys()] }),
      /** Behaves like a private window of Safari. */
      put(row: object, uri: string) {
        // Checks the row and its direct fields, so that a file wrapped in a row is refused, too.
        const hasBlob = [row, ...Object.values(row)].some((value) => value instanceof Blob);
        if (hasBlob) throw new Error('Error preparing Blob/File data to be stored in object store');
        mockFiles.set(uri, structuredClone(row));
      },
    });
    return request?.result;
  },
}));

test('stores files in private windows, where Safari refuses blobs', async () => {
  const uri = await files.writeBase64('Über mich.png', 'iVBORw0=');
  const file = await storedFile(uri);
  // Eight base64 characters, one of them padding, hold 6 − 1 = 5 bytes.
  expect(file).toMatchObject({ name: 'Über mich.png', type: 'image/png', size: 5 });
  expect(await files.read(await files.write('log.csv', '\uFEFFÄ'))).toBe('\uFEFFÄ');
});

test('lists files without reading them', async () => {
  Object.assign(globalThis, { IDBKeyRange: { bound: () => undefined } });
  // The fake `getAllKeys` ignores its range, so files of the earlier test would be listed, too.
  mockFiles.clear();
  const uri = await files.write('sound.mp3', 'ID3');
  expect(await files.list()).toEqual([{ uri, name: 'sound.mp3' }]);
});
