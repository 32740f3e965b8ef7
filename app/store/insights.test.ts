/*
 * Checks how far a streak reaches beyond the logs on this phone, and when praise is held back.
 * Both tests write logs to the journal as if they came from the service, then call the store and
 * read what it concluded. The journal and the store are shared, so each case clears and resets
 * them first; the second test also sets the clock.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayOf, dayText, parseTime } from '@/domain/basics/dates';
import { addLog } from '@/domain/changes/logChanges';
import { blankEntry, freshCheckIn } from '@/domain/checkIn/checkIn';
import { logKindOf } from '@/domain/logKinds';
import { notFelt } from '@/domain/logKinds/symptom';
import { createEmptyRequest, logFromRequest } from '@/domain/logs/logs';
import { markDaysKnownSince } from '@/domain/records/knownDays';
import { knownDaysKey } from '@/domain/records/storedRecords';
import type { LogDay } from '@/domain/records/records';
import { journal } from '@/services/data';
import { httpClient } from '@/services/httpClient';
import { OpenCheckIn } from './OpenCheckIn';
import GlobalStore from './GlobalStore';

const before = (days: number) => addDays(dayText(), -days);
const diary = (day: string) => ({
  ...createEmptyRequest({ stackId: 1, id: 1, time: `${day} 09:00:00` }),
  desc: 'Slept well',
});

// The last column counts the requests of two calls in a row. A found log keeps `dayAskedFor`, so
// the second call doesn't ask; an empty answer marks the day as known; a failure clears
// `dayAskedFor`, so the second call asks again.
test.each<[string, LogDay[] | Error, boolean, number]>([
  ['it went on before', [{ entries: [logFromRequest(diary(before(60)))] } as LogDay], true, 1],
  ['nothing was logged then', [], false, 1],
  ['the service can’t say', new Error('No connection'), true, 2],
])('extends a streak of 60 days beyond the fetched logs: %s', async (_, answer, mayBeMore, requests) => {
  await journal.load();
  await journal.clear();
  GlobalStore.StatesReset();
  GlobalStore.updateInternetStatus(true);
  // The reset also drops the calls of the previous case, which would otherwise be counted below.
  const ask = jest.spyOn(httpClient, 'get').mockReset();
  ask.mockImplementation(async () => {
    if (answer instanceof Error) throw answer;
    return { status: 200, data: answer };
  });
  await journal.change('server', (tx) => {
    // Writes 60 logs, from 59 days ago up to today, each with its own `cache_log_id` from 60 down
    // to 1.
    for (let day = 59; day >= 0; day--)
      tx.write({
        path: apiEndpoints.CREATE_LOG_ENDPOINT,
        data: { ...diary(before(day)), cache_log_id: day + 1 },
      });
    // Knowledge begins with the first day of the streak, so the day before it, `before(60)`, is
    // the one in doubt.
    markDaysKnownSince(tx, before(59), true);
  });
  await GlobalStore.calculateStreak();
  await GlobalStore.calculateStreak();
  expect([GlobalStore.currentStreak.value, GlobalStore.unknownDayBefore]).toEqual([
    60,
    mayBeMore ? before(60) : undefined,
  ]);
  const asked = () => ask.mock.calls.filter(([path]) => path.includes(`start_date=${before(60)}`)).length;
  expect(asked()).toBe(requests);

  // After a complete answer of the service, the day has to be requested again.
  await journal.change('server', (tx) => {
    // Forgets what the empty answer taught about `before(60)`. Had `dayAskedFor` kept that day,
    // the next call wouldn't ask and the day would stay unknown.
    tx.set(knownDaysKey, undefined);
    markDaysKnownSince(tx, before(59), true);
  });
  await GlobalStore.calculateStreak();
  expect(GlobalStore.unknownDayBefore === undefined).toBe(!mayBeMore);
});

const thoughts = (scale: number, time: string, name = 'Suicidal thoughts') => ({
  ...logKindOf('symptom').empty(time),
  name,
  scale,
});

// A scale of 0 still holds praise back, unlike `notFelt`. At 00:20 the entry of 23:50 still
// counts, as the evening lasts until morning; by 08:00 the entry of the day before no longer does.
test.each([
  ['they were rated this morning', thoughts(8, '2024-05-22 09:00:00'), '2024-05-22 20:00:00', false],
  ['in her own words', thoughts(0, '2024-05-22 09:00:00', 'Я не хочу жить'), '2024-05-22 20:00:00', false],
  ['they were put right: not felt', thoughts(notFelt, '2024-05-22 09:00:00'), '2024-05-22 20:00:00', true],
  ['it is another day', thoughts(8, '2024-05-21 09:00:00'), '2024-05-22 08:00:00', true],
  ['it is still the same night', thoughts(8, '2024-05-21 23:50:00'), '2024-05-22 00:20:00', false],
])(
  'decides on praise after a mother has logged her son’s suicidal thoughts: %s',
  async (_, felt, now, isCheered) => {
    // Only the clock is faked. Timers and microtasks stay real, so that the awaited work of the
    // journal can finish.
    const realTimers: FakeableAPI[] = ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate', 'nextTick', 'queueMicrotask']; // prettier-ignore
    jest.useFakeTimers({ now: parseTime(now), doNotFake: realTimers });
    await journal.load();
    await journal.clear();
    GlobalStore.StatesReset();
    GlobalStore.today = dayText();
    await journal.change('server', (tx) => {
      tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [
        { id: 1_000_001, name: 'Mine' },
        { id: 1_000_002, name: 'Ben', dependent_id: 5 },
      ]);
      // The entry goes into the plan of the dependent, not the user's own, as `mayCheer` must look
      // at the logs of every plan.
      addLog(tx, { kind: 'symptom', entry: felt, planId: 1_000_002 }, parseTime(felt.symptom_start));
    });
    const posted = async (day: string) => {
      GlobalStore.setPosted(null);
      const checkIn = new OpenCheckIn({
        ...freshCheckIn(new Date()),
        time: `${day} 07:00:00`,
        hasOwnTime: true,
      });
      // The check-in has nothing but a good mood, so if praise is held back, the logged symptom is
      // the reason.
      checkIn.onSelect('mood', [{ ...blankEntry('mood', `${day} 07:00:00`), value: 8 }]);
      expect(await GlobalStore.postCheckIn(checkIn, () => undefined)).toBe(true);
      return GlobalStore.posted !== null;
    };
    // `mayCheer` is asked before the check-in is saved, and must agree with what saving then
    // shows.
    expect([GlobalStore.mayCheer(), await posted(dayText())]).toEqual([isCheered, isCheered]);
    // No success screen either for an entry that is added to that day later.
    const isOfThatDay = felt.scale !== notFelt;
    // In the case of another day, praise is allowed on the 22nd, but a check-in added to the 21st
    // must not bring any.
    expect(await posted(dayOf(felt.symptom_start))).toBe(!isOfThatDay);
    GlobalStore.setPosted(null);
    jest.useRealTimers();
  },
);
