import { createMemoryStorage } from '@/platform/memoryStorage';

const mockStorage = createMemoryStorage();
jest.mock('@/platform/storage', () => ({ storage: mockStorage }));
jest.mock('expo', () => ({ reloadAppAsync: async () => undefined }));

/** The app's code from its start. */
function begin() {
  let parts!: typeof import('@/platform/restart');
  jest.isolateModules(() => (parts = jest.requireActual('@/platform/restart')));
  return parts;
}

/** As long as the app runs, the phone tells what had opened it. */
const link = 'tovalune://reports';

test('an app that begins anew after a flight does not open the link again that had started it', async () => {
  let app = begin();
  expect(await app.firstTime(link)).toBe(link);
  for (let flight = 0; flight < 2; flight++) {
    await app.restart();
    app = begin();
    expect(await app.firstTime(link)).toBeNull();
  }
  // Ended, and opened by the same link once more.
  expect(await begin().firstTime(link)).toBe(link);
});

test('a link that nobody has followed before the app began anew is followed then', async () => {
  await begin().restart();
  expect(await begin().firstTime(link)).toBe(link);
});
