/*
 * Checks that a failed write leaves no partial file in the list of files.
 */
import { File } from 'expo-file-system';
import { files } from '@/platform/files';

test('deletes a file for which storage had no room', async () => {
  const { write } = File.prototype;
  const full = jest.spyOn(File.prototype, 'write').mockImplementation(function (this: File, content) {
    // Really stores 'Date' before failing, so that there is a file to delete; `write` was read
    // before the spy replaced it.
    write.call(this, content.slice(0, 4));
    throw new Error('No space left on device');
  });
  await expect(files.write('export.csv', 'Date,Time,Name')).rejects.toThrow('No space');
  full.mockRestore();
  expect(await files.list()).toEqual([]);
});
