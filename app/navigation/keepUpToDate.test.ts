import { appState } from '@/platform/appState';
import { sync } from '@/services/data';
import { keepUpToDate } from './keepUpToDate';

jest.mock('@/store/GlobalStore', () => ({
  __esModule: true,
  default: {
    hasRecords: () => true,
    performAutoLogin: async () => undefined,
    startHealthImport: async () => undefined,
  },
}));

const minute = 60_000;

test('an app that stays open asks every quarter of an hour, one that nobody looks at does not', async () => {
  jest.useFakeTimers();
  const refresh = jest.spyOn(sync, 'refresh').mockResolvedValue(true);
  const stage = jest.spyOn(appState, 'current').mockReturnValue('foreground');
  const asked = async (minutes: number) => {
    refresh.mockClear();
    await jest.advanceTimersByTimeAsync(minutes * minute);
    return refresh.mock.calls.length;
  };

  keepUpToDate.atStart();
  expect([await asked(1), await asked(60)]).toEqual([1, 4]);
  stage.mockReturnValue('background');
  expect(await asked(60)).toBe(0);
  stage.mockReturnValue('foreground');
  keepUpToDate.onReturn();
  expect([await asked(1), await asked(14)]).toEqual([1, 1]);
  jest.useRealTimers();
});
