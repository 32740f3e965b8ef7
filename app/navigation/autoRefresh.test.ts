/*
 * Runs `autoRefresh` on fake time and counts the calls of `sync.refresh` (logins) and `sync.poll`.
 * Both tests use the same instance, so the time of its last refresh and its counters carry over
 * from one to the next.
 */
import { appState } from '@/platform/appState';
import { session, sync } from '@/services/data';
import { autoRefresh } from './autoRefresh';

jest.mock('@/store/GlobalStore', () => ({
  __esModule: true,
  default: {
    hasRecords: () => true,
    performAutoLogin: async () => undefined,
    startHealthImport: async () => undefined,
  },
}));

const minute = 60_000;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('polls each minute while the app is open, and renews the login every 15 minutes', async () => {
  const login = jest.spyOn(sync, 'refresh').mockResolvedValue(true);
  const poll = jest.spyOn(sync, 'poll').mockResolvedValue(true);
  const stage = jest.spyOn(appState, 'current').mockReturnValue('foreground');
  /** Advances the time, and returns the number of logins and polls. */
  const countRequests = async (minutes: number) => {
    [login, poll].forEach((mock) => mock.mockClear());
    // The async variant also lets promises settle between timers. The next poll is only scheduled
    // after such a promise.
    await jest.advanceTimersByTimeAsync(minutes * minute);
    return [login, poll].map((mock) => mock.mock.calls.length);
  };

  autoRefresh.start();
  expect(await countRequests(0.5)).toEqual([1, 0]);
  const [logins, polls] = await countRequests(60);
  expect(logins).toBe(4);
  // Each refresh restarts the wait for the next poll, so a quarter of an hour has at least 14
  // polls: 4 × 14 = 56.
  expect(polls).toBeGreaterThanOrEqual(56);

  stage.mockReturnValue('background');
  // The pending timer fires once, sees the background and plans no successor, so polling rests
  // until `onReturn`.
  expect(await countRequests(5)).toEqual([0, 0]);
  stage.mockReturnValue('foreground');
  poll.mockClear();
  autoRefresh.onReturn();
  expect(poll).toHaveBeenCalledTimes(1);
  expect(await countRequests(2)).toEqual([0, 2]);

  stage.mockReturnValue('background');
  expect(await countRequests(60)).toEqual([0, 0]);
  stage.mockReturnValue('foreground');
  autoRefresh.onReturn();
  expect(await countRequests(0.5)).toEqual([1, 0]);
  expect(await countRequests(2)).toEqual([0, 2]);

  // Stop polling after a refused login: only the user can sign in again.
  session.lastRenewal = 'refused';
  expect(await countRequests(5)).toEqual([0, 0]);
  // Polling resumes without `onReturn`, because a skipped poll counts as answered and keeps the
  // timer going.
  session.lastRenewal = 'renewed';
  expect(await countRequests(1)).toEqual([0, 1]);
});

test('fetches changes when the user returns during a refresh, and soon again if that fails', async () => {
  // Its answer is older than the failed poll, and must not put off the retry.
  const login = jest
    .spyOn(sync, 'refresh')
    .mockImplementation(() => new Promise((resolve) => setTimeout(resolve, 3000, true)));
  const poll = jest.spyOn(sync, 'poll').mockResolvedValue(false);
  jest.spyOn(appState, 'current').mockReturnValue('foreground');
  [login, poll].forEach((mock) => mock.mockClear());
  // Makes the login older than 15 minutes, so that the first return refreshes instead of polling.
  jest.setSystemTime(Date.now() + 24 * 60 * minute);

  autoRefresh.onReturn();
  await jest.advanceTimersByTimeAsync(0);
  expect([login, poll].map((mock) => mock.mock.calls.length)).toEqual([1, 0]);
  autoRefresh.onReturn();
  expect(poll).toHaveBeenCalledTimes(1);

  await jest.advanceTimersByTimeAsync(0.5 * minute);
  // Polls at 0, 5 and 20 seconds. The refresh answers at 3 seconds, but is no longer the newest
  // fetch and leaves the retry alone.
  expect(poll).toHaveBeenCalledTimes(3);
  // Without a connection, polling gets slower again.
  await jest.advanceTimersByTimeAsync(5 * minute);
  // After both short delays, polls are a minute apart: 80, 140, 200, 260 and 320 seconds, which
  // makes 8 in total.
  expect(poll.mock.calls.length).toBeLessThanOrEqual(8);
});
