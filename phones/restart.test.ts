import { createMemoryStorage } from '@/platform/memoryStorage';

const mockStorage = createMemoryStorage();
jest.mock('@/platform/storage', () => ({ storage: mockStorage }));
jest.mock('expo', () => ({ reloadAppAsync: async () => undefined }));

const mockLinking = { addEventListener: jest.fn(), getInitialURL: jest.fn() };
jest.mock('react-native/Libraries/Linking/Linking', () => ({ __esModule: true, default: mockLinking }));

/** The app's code from its start. */
function begin() {
  let parts!: typeof import('@/platform/restart') & typeof import('@/platform/links');
  jest.isolateModules(() => {
    parts = { ...jest.requireActual('@/platform/restart'), ...jest.requireActual('@/platform/links') };
  });
  return parts;
}

/** As long as the app runs, the phone tells what had opened it. */
const link = 'tovalune://reports';

test('an app that begins anew after a flight does not open the link again that had started it', async () => {
  let app = begin();
  expect(await app.unlessHandled(link)).toBe(link);
  for (let flight = 0; flight < 2; flight++) {
    await app.restart();
    app = begin();
    expect(await app.unlessHandled(link)).toBeNull();
  }
  // Ended, and opened by the same link once more.
  expect(await begin().unlessHandled(link)).toBe(link);
});

test('after a new beginning that no link opened, the next one is followed', async () => {
  const app = begin();
  await app.unlessHandled(link);
  await app.restart();
  // An iPhone tells the link of the first start no more.
  expect(await begin().unlessHandled(null)).toBeNull();
  expect(await begin().unlessHandled(link)).toBe(link);
});

test('a link that nobody has followed before the app began anew is followed then', async () => {
  await begin().restart();
  expect(await begin().unlessHandled(link)).toBe(link);
});

test('a link that came while the app ran is not opened again when it begins anew', async () => {
  const { links, restart } = begin();
  const opened: string[] = [];
  links.onOpened((one) => opened.push(one));
  const [[, tell]] = mockLinking.addEventListener.mock.calls;
  for (const url of [link, link]) tell({ url });
  expect(opened).toEqual([link, link]);
  await restart();
  // The activity has the newest link by then.
  mockLinking.getInitialURL.mockResolvedValue(link);
  expect(await begin().links.launchedBy()).toBeNull();
});
