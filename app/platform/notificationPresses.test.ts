/*
 * Checks that a press is handled once, by whichever route it is reported. The system is mocked, so
 * the tests play its part: they set the launching press and call the callbacks that the handler
 * registered, taken from each mock's last call. Each new `createPressHandler` acts as a new run of
 * the app: its memory is empty, but it shares `storage` with the earlier ones.
 */
import * as SystemNotifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';
import { Platform } from 'react-native';
import { createPressHandler } from './notificationPresses';
import { storage } from './storage';
import { hasTimeZoneChanged } from './timeZone';

// `registerTaskAsync` has to return a promise, as the caller uses `catch` on it. The listener mock
// returns a subscription, as `??=` would otherwise subscribe again on the next `listen`.
jest.mock('expo-notifications', () => ({
  getLastNotificationResponse: jest.fn(),
  clearLastNotificationResponse: jest.fn(),
  addNotificationResponseReceivedListener: jest.fn(() => ({ remove: jest.fn() })),
  registerTaskAsync: jest.fn(async () => null),
}));
jest.mock('expo-task-manager', () => ({ defineTask: jest.fn() }));

jest.mock('./timeZone', () => ({ hasTimeZoneChanged: jest.fn(() => false) }));

jest.mock('./storage', () => ({
  storage: jest.requireActual('./memoryStorage').createMemoryStorage(),
}));

const system = jest.mocked(SystemNotifications);
const press = (action: string, date = 1) =>
  ({ actionIdentifier: action, notification: { date, request: { identifier: '7', trigger: null } } }) as any;

test('handles a press once even if the system reports it several times', async () => {
  const handler = createPressHandler(() => true);
  const inBackground = jest.fn(async () => undefined);
  handler.handleInBackground('task', inBackground);
  const runTask = (data: unknown) => jest.mocked(TaskManager.defineTask).mock.lastCall![1]({ data } as any);

  await runTask(press('mark-taken'));
  expect(inBackground).toHaveBeenCalledTimes(1);

  system.getLastNotificationResponse.mockReturnValue(press('start'));
  expect(await handler.takeLaunchPress()).toEqual(press('start'));
  // The mocked clear does nothing, so the same press is still reported. Null comes from the
  // handler's own memory.
  expect(await handler.takeLaunchPress()).toBeNull();

  const listener = jest.fn();
  handler.listen(listener);
  const reportPress = system.addNotificationResponseReceivedListener.mock.lastCall![0];
  reportPress(press('mark-taken'));
  reportPress(press('start'));
  reportPress(press('mark-taken', 2));
  // `reportPress` can't be awaited, but this call gets the same promise for the known press, so
  // the listener has run before the checks.
  await runTask(press('mark-taken', 2));
  expect(listener.mock.calls).toEqual([[press('mark-taken', 2)]]);
  expect(inBackground).toHaveBeenCalledTimes(1);
});

test('does not handle an action again that was handled while the app was closed', async () => {
  const answer = jest.fn(async () => undefined);
  createPressHandler(() => true).handleInBackground('task', answer);
  await jest.mocked(TaskManager.defineTask).mock.lastCall![1]({ data: press('mark-taken', 5) } as any);
  expect(answer).toHaveBeenCalledTimes(1);

  // The app was closed in between.
  system.getLastNotificationResponse.mockReturnValue(press('mark-taken', 5));
  // A new handler knows only the last press in storage: date 5 matches it, date 6 doesn't.
  expect(await createPressHandler(() => true).takeLaunchPress()).toBeNull();
  system.getLastNotificationResponse.mockReturnValue(press('mark-taken', 6));
  expect(await createPressHandler(() => true).takeLaunchPress()).toEqual(press('mark-taken', 6));
});

describe('in a new time zone, on an iPhone', () => {
  const [before, after] = [jest.fn(), jest.fn()];
  const pressTwice = async () => {
    createPressHandler(() => true).listen(before);
    const presses = [press('mark-taken', 7), press('mark-taken', 8)];
    presses.forEach((each) => system.addNotificationResponseReceivedListener.mock.lastCall![0](each));
    // Flushes the storage calls, so that both presses are now waiting out their 3 seconds.
    await jest.advanceTimersByTimeAsync(0);
    return presses;
  };

  beforeEach(() => {
    jest.useFakeTimers();
    jest.replaceProperty(Platform, 'OS', 'ios');
    jest.mocked(hasTimeZoneChanged).mockReturnValue(true);
    system.getLastNotificationResponse.mockReturnValue(null);
    before.mockClear();
  });
  afterEach(() => void jest.useRealTimers());

  test('handles presses only after the restart', async () => {
    const presses = await pressTwice();
    // Drops those waits, as a restart would, so the old handler never calls `before`.
    jest.clearAllTimers();
    // The first start handles the stored presses and removes their rows. The second has nothing to
    // repeat.
    for (let start = 1; start <= 2; start++) {
      const handler = createPressHandler(() => true);
      handler.listen(after);
      expect(await handler.takeLaunchPress()).toBeNull();
    }
    expect([before.mock.calls, after.mock.calls.flat()]).toEqual([[], presses]);
  });

  test('handles presses soon if an unsaved page puts off the restart, also if the storage is full', async () => {
    // Only the first write fails, so press 7 gets no row. It is still handled from memory after 3
    // seconds.
    jest.spyOn(storage, 'setMany').mockRejectedValueOnce(new Error('full'));
    const presses = await pressTwice();
    await jest.advanceTimersByTimeAsync(5_000);
    expect(before.mock.calls.flat()).toEqual(presses);
  });
});
