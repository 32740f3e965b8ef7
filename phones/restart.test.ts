import { createMemoryStorage } from '@/platform/memoryStorage';

const mockStorage = createMemoryStorage();
jest.mock('@/platform/storage', () => ({ storage: mockStorage }));
jest.mock('expo', () => ({ reloadAppAsync: async () => undefined }));

const mockLinking = { addEventListener: jest.fn(), getInitialURL: jest.fn() };
jest.mock('react-native/Libraries/Linking/Linking', () => ({ __esModule: true, default: mockLinking }));

const mockActions = { initial: undefined as { id: string } | undefined, addListener: jest.fn() };
jest.mock('expo-quick-actions', () => mockActions);

/** Loads the app's modules anew, as at a start. */
function startApp() {
  let modules!: typeof import('@/platform/restart') &
    typeof import('@/platform/links') &
    typeof import('@/platform/quickActions');
  jest.isolateModules(() => {
    modules = {
      ...jest.requireActual('@/platform/restart'),
      ...jest.requireActual('@/platform/links'),
      ...jest.requireActual('@/platform/quickActions'),
    };
  });
  return modules;
}

/** The phone returns the link that has opened the app as long as it runs. */
const link = 'tovalune://reports';

test('does not open the first link again after a restart by the app itself', async () => {
  let app = startApp();
  expect(await app.takeUnhandled(link)).toBe(link);
  for (let flight = 0; flight < 2; flight++) {
    await app.restart();
    app = startApp();
    expect(await app.takeUnhandled(link)).toBeNull();
  }
  // The user has ended the app and opened it by the same link again.
  expect(await startApp().takeUnhandled(link)).toBe(link);
});

test('opens the next link after a restart without one', async () => {
  const app = startApp();
  await app.takeUnhandled(link);
  await app.restart();
  // After a restart, iPhones don't return the first link any more.
  expect(await startApp().takeUnhandled(null)).toBeNull();
  expect(await startApp().takeUnhandled(link)).toBe(link);
});

test('opens a link after the restart if it was not opened before', async () => {
  await startApp().restart();
  expect(await startApp().takeUnhandled(link)).toBe(link);
});

test('does not open a link again after a restart that came while the app ran', async () => {
  const { links, restart } = startApp();
  const opened: string[] = [];
  links.onOpened((url) => opened.push(url));
  const [[, emitLink]] = mockLinking.addEventListener.mock.calls;
  for (const url of [link, link]) emitLink({ url });
  expect(opened).toEqual([link, link]);
  await restart();
  // The activity now has the newest link.
  mockLinking.getInitialURL.mockResolvedValue(link);
  expect(await startApp().links.takeLaunchLink()).toBeNull();
});

test('does not repeat a quick action after a restart that came while the app ran', async () => {
  const { quickActions, restart } = startApp();
  quickActions.onPress(() => undefined);
  mockActions.addListener.mock.lastCall![0]({ id: 'Check-in' });
  await restart();
  // Android now has it as the action that has opened the app.
  mockActions.initial = { id: 'Check-in' };
  expect(await startApp().quickActions.takeLaunchAction()).toBeNull();
});
