/*
 * Drives `keepUpToDate` through about two hours of fake time and counts two calls: `sync.refresh`,
 * which belongs to a renewed login, and `sync.poll`, the look each minute. The steps share one
 * timeline, so the timers and the last renewal of one step decide what the next one sees.
 */
import { appState } from '@/platform/appState';
import { session, sync } from '@/services/data';
import { keepUpToDate } from './keepUpToDate';

jest.mock('@/store/GlobalStore', () => ({
  __esModule: true,
  default: {
    hasRecords: () => true,
    performAutoLogin: async () => undefined,
    // Must return a promise, because `begin` calls `catch` on the result.
    startHealthImport: async () => undefined,
  },
}));

const minute = 60_000;

test('who has the app before them sees each minute what others did, and the login is renewed every quarter of an hour', async () => {
  jest.useFakeTimers();
  const login = jest.spyOn(sync, 'refresh').mockResolvedValue(true);
  const poll = jest.spyOn(sync, 'poll').mockResolvedValue(true);
  const stage = jest.spyOn(appState, 'current').mockReturnValue('foreground');
  /** How often each was asked in so many minutes. */
  const asked = async (minutes: number) => {
    [login, poll].forEach((one) => one.mockClear());
    await jest.advanceTimersByTimeAsync(minutes * minute);
    return [login, poll].map((one) => one.mock.calls.length);
  };

  keepUpToDate.atStart();
  expect(await asked(0.5)).toEqual([1, 0]);
  const [logins, polls] = await asked(60);
  expect(logins).toBe(4);
  // Each of the four renewals restarts the minute's countdown and can cost one look: 60 - 4 = 56.
  expect(polls).toBeGreaterThanOrEqual(56);

  stage.mockReturnValue('background');
  // In the background, the pending look does nothing and plans no further one, so `onReturn` has
  // to start them again.
  expect(await asked(5)).toEqual([0, 0]);
  stage.mockReturnValue('foreground');
  poll.mockClear();
  keepUpToDate.onReturn();
  expect(poll).toHaveBeenCalledTimes(1);
  expect(await asked(2)).toEqual([0, 2]);

  stage.mockReturnValue('background');
  expect(await asked(60)).toEqual([0, 0]);
  stage.mockReturnValue('foreground');
  keepUpToDate.onReturn();
  // More than 15 minutes have passed since the last renewal, so the return renews the login
  // instead of polling.
  expect(await asked(0.5)).toEqual([1, 0]);
  expect(await asked(2)).toEqual([0, 2]);

  // Only the person can sign in again.
  session.lastRenewal = 'refused';
  expect(await asked(5)).toEqual([0, 0]);
  session.lastRenewal = 'renewed';
  // While refused, `look` still plans the next look, so polling resumes by itself within a minute.
  expect(await asked(1)).toEqual([0, 1]);
  jest.useRealTimers();
});
