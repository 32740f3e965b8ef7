import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayText } from '@/domain/basics/dates';
import { emptyLog, logFromRequest } from '@/domain/logs/logs';
import { knowDaysSince } from '@/domain/records/knownDays';
import { knownDaysKey } from '@/domain/records/storedRecords';
import type { LogDay } from '@/domain/records/records';
import { journal } from '@/services/data';
import { httpClient } from '@/services/httpClient';
import GlobalStore from './GlobalStore';

const before = (days: number) => addDays(dayText(), -days);
const diary = (day: string) => ({
  ...emptyLog({ stackId: 1, id: 1, time: `${day} 09:00:00` }),
  desc: 'Slept well',
});

test.each<[string, LogDay[] | Error, boolean, number]>([
  ['it went on before', [{ entries: [logFromRequest(diary(before(60)))] } as LogDay], true, 1],
  ['nothing was logged then', [], false, 1],
  ['the service can’t say', new Error('No connection'), true, 2],
])('60 days in a row, back to the first day of the phone: %s', async (_, answer, mayBeMore, requests) => {
  await journal.load();
  await journal.clear();
  GlobalStore.StatesReset();
  GlobalStore.updateInternetStatus(true);
  const ask = jest.spyOn(httpClient, 'get').mockReset();
  ask.mockImplementation(async () => {
    if (answer instanceof Error) throw answer;
    return { status: 200, data: answer };
  });
  await journal.change('server', (changes) => {
    for (let day = 59; day >= 0; day--)
      changes.write({
        path: apiEndpoints.CREATE_LOG_ENDPOINT,
        data: { ...diary(before(day)), cache_log_id: day + 1 },
      });
    knowDaysSince(changes, before(59), true);
  });
  await GlobalStore.calculateStreak();
  await GlobalStore.calculateStreak();
  expect([GlobalStore.currentStreak.value, GlobalStore.unknownDayBefore]).toEqual([
    60,
    mayBeMore ? before(60) : undefined,
  ]);
  const asked = () => ask.mock.calls.filter(([path]) => path.includes(`start_date=${before(60)}`)).length;
  expect(asked()).toBe(requests);

  // As after a sign-in with something left to send: the service tells everything once more.
  await journal.change('server', (changes) => {
    changes.set(knownDaysKey, undefined);
    knowDaysSince(changes, before(59), true);
  });
  await GlobalStore.calculateStreak();
  expect(GlobalStore.unknownDayBefore === undefined).toBe(!mayBeMore);
});
