/*
 * Exercises storing, listing, sharing and clean-up of exports against an in-memory map that
 * replaces the phone's files. The signed-in person is a variable that the test changes midway, and
 * the fake clock gives each export its time. The steps build on each other, as they share the one
 * map.
 */
import { files } from '@/platform/files';
import { sharing } from '@/platform/sharing';
import { storeExport, listExports, removeSharedPictures, shareExport } from './exports';

/**
 * The `mock` prefix lets Jest's hoisted factory refer to it. It is read at each call, so assigning
 * it switches the user.
 */
let mockPerson = 4;
jest.mock('./data', () => ({ session: { storedUser: async () => ({ user_id: mockPerson }) } }));
jest.mock('@/platform/sharing', () => ({ sharing: { file: jest.fn(async () => 'shared') } }));
jest.mock('@/platform/files', () => {
  const texts = new Map<string, string>();
  return {
    files: {
      write: async (name: string, text: string, place = 'documents') => {
        texts.set(`${place}/${name}`, text);
        return `${place}/${name}`;
      },
      read: async (uri: string) => texts.get(uri) ?? null,
      remove: async (uri: string) => void texts.delete(uri),
      list: async (place: string) =>
        [...texts.keys()]
          .filter((uri) => uri.startsWith(place))
          .map((uri) => ({ uri, name: uri.slice(place.length + 1) })),
    },
  };
});

test('lists only the user’s own exports, newest first, and shares one copy at a time', async () => {
  const leo = 7;
  const range = { from: '2026-12-01', to: '2026-12-20' };
  const make = (time: string, text: string, entries: number, plan?: number) => {
    jest.useFakeTimers({ now: new Date(`2026-12-20T${time}`) });
    return storeExport(text, entries, range, plan);
  };
  await make('09:00', 'morning', 12, leo);
  await make('17:30', 'evening', 3);
  // 42 starts with 4, so the later listing for 4 shows that the hyphen closing `export-4-` keeps
  // out `export-42-`.
  mockPerson = 42;
  await make('18:00', 'of another', 1);
  expect((await listExports()).map(({ entries }) => entries)).toEqual([1]);
  mockPerson = 4;
  const exports = await listExports();
  expect(exports).toEqual([
    expect.objectContaining({ madeAt: new Date('2026-12-20T17:30'), entries: 3, range, plan: undefined }),
    expect.objectContaining({ madeAt: new Date('2026-12-20T09:00'), entries: 12, range, plan: leo }),
  ]);

  for (const one of exports) expect(await shareExport(one, '')).toBe('shared');
  // Sharing went newest first and each share deletes the earlier copy, so only the 09:00 one is
  // left.
  const [copy, ...others] = await files.list('cache');
  expect([await files.read(copy.uri), others]).toEqual(['morning', []]);
  expect(jest.mocked(sharing.file)).toHaveBeenLastCalledWith(copy.uri, { dialogTitle: '' });
  // Lacks the suffix of shared exports, so the clean-up removes it and spares the copy.
  await files.write('picture.png', 'a picture', 'cache');
  await removeSharedPictures();
  expect(await files.list('cache')).toEqual([copy]);
  expect(copy.name).toBe(`${Number(new Date('2026-12-20T09:00'))}-tovalune-export.csv`);
});
