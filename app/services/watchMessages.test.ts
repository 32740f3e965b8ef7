/*
 * Sends messages of the watch through `handleWatchMessage` and checks what then stands in the
 * journal, or what the watch gets as a reply. Before each test, the shared journal is emptied and
 * filled with one plan, one pill and several plan items, and the clock is set. `mark` builds a
 * message for one of these reminders, and `logs` reads the result back. Both `item` and `mark`
 * derive the ids from the type, so their offsets must stay equal.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { outsideServices } from '@/config/outsideServices';
import { widgets } from '@/platform/widgets';
import { appHooks, journal } from './data';
import { thirdPartyClient } from './httpClient';
import { quickLog } from './quickLog';
import { handleWatchMessage, type WatchMessage } from './watchMessages';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const planId = 1_000_001;
const everyDay = { on_sun: 1, on_mon: 1, on_tue: 1, on_wed: 1, on_thu: 1, on_fri: 1, on_sat: 1 } as const;
const at = (id: number, clock: string) => [{ id, plan_time: clock, dose_time: clock, ...everyDay }];
const item = (type: number, type_name: string) => ({
  id: 1000100 + type,
  type,
  type_name,
  stack_id: planId,
  tracker_frequency: at(1000200 + type, '08:30:00'),
});
const updateReminders = jest.fn(async () => undefined);
const place = async () => ({ latitude: 48.4, longitude: 10, city: 'Ulm' });
const needs = { isDark: () => true, updateReminders, place };

beforeEach(async () => {
  outsideServices.weather = { address: '', token: '' };
  outsideServices.fallbackWeather = { address: '', key: '' };
  // Month 4 is May. The 20 seconds show that the time of a tick or a mood is cut to the minute,
  // while a sleep keeps its seconds. `nextTick` and `queueMicrotask` stay real, so that awaited
  // work which uses them can finish while the clock stands still.
  jest.useFakeTimers({ now: new Date(2024, 4, 22, 9, 41, 20), doNotFake: ['nextTick', 'queueMicrotask'] });
  await journal.load();
  await journal.clear();
  await journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Heart' }]);
    tx.set(apiEndpoints.GET_FACTOR_ENDPOINT, [{ id: 20001, category_id: 1, name: 'item 8', enable: 1 }]);
    // At 09:41:20, today's 23:55 is about 14 hours ahead. That is within the 18 hours allowed, so
    // a tick in the morning counts for tonight's dose.
    const pill = { id: 1000100, stack_id: planId, el_id: 9, ele_name: 'Zinc', dose_q1: 10, dose_u1: 1 };
    tx.set(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, {
      supp_reminders: [{ ...pill, tracker_frequency: at(1000200, '23:55:00') }],
      stack_reminders: [],
      plan_reminders: [
        ...[1, 7, 8, 9, 10, 11, 12, 13].map((type) => item(type, `item ${type}`)),
        item(5, 'backend_bp'),
      ],
    });
  });
});
afterEach(() => jest.useRealTimers());

/**
 * Type 0 stands for the pill and gives a `supp_reminder`. The ids are strings here but numbers in
 * the journal, so the comparison must accept both. `more` comes last and can replace any field.
 */
const mark = (type: number, more: Partial<WatchMessage> = {}): WatchMessage => ({
  watchMessage: 'mark_as_taken',
  reminder_type: type ? 'plan_reminder' : 'supp_reminder',
  type,
  item_id: String(1000100 + type),
  reminder_id: String(1000200 + type),
  ...more,
});
/**
 * Of two entries at the same minute, the one logged last comes first.
 */
const logs = () => journal.logs.allDays().flatMap(({ entries }) => entries);

const now = '2024-05-22 09:41:00';
// `logged` names only the fields that matter, and undefined means no entry. A sent time in the
// year 2567 lies in the future and is dropped: the pill gets the current time, and the sleep of
// 480 minutes is taken to end now, so it starts at 01:41:20. Stool types count from 1 on the watch
// and from 0 in the log, so 3 becomes 2.
test.each<[what: string, message: WatchMessage, logged: object | undefined]>([
  [
    'a medication',
    mark(0),
    { adherence: [{ element_id: 9, dose: 10, date_time: now, reminder_id: 1000200 }] },
  ],
  [
    'a medication by a Thai calendar',
    mark(0, { date_time: '2567-05-22 09:40:00' }),
    { adherence: [{ date_time: now }] },
  ],
  ['an activity', mark(1), { exercise_data: [{ exercise: 'item 1', date_time: now }] }],
  ['a factor', mark(8), { factorsArray: [{ name: 'item 8', reminder_id: 1000208 }] }],
  [
    'stool',
    mark(10, { value: 3 }),
    { reminder_id: 1000210, stool_data: [{ s_type: 2, quant: 1, color: 1 }] },
  ],
  ['a mood', mark(12, { value: 7 }), { reminder_id: 1000212, mood: { value: 7, moodDate: now } }],
  [
    'a sleep',
    mark(9, { value: 480, date_time: '2024-05-21 23:10:00' }),
    {
      date_time: '2024-05-22 07:10:00',
      sleep_data: { value: 480, start_time: '2024-05-21 23:10:00', end_time: '2024-05-22 07:10:00' },
    },
  ],
  [
    'a sleep by a Thai calendar',
    mark(9, { value: 480, date_time: '2567-05-21 23:10:00' }),
    { sleep_data: { start_time: '2024-05-22 01:41:20', end_time: '2024-05-22 09:41:20' } },
  ],
  [
    'a mood whose reminder is gone',
    mark(12, { value: 7, reminder_id: 5, stack_id: String(planId) }),
    { stack_id: planId, reminder_id: 5, mood: { value: 7, moodDate: now } },
  ],
  [
    'a mood for the plan of somebody who has signed out',
    mark(12, { value: 7, reminder_id: 5, stack_id: '1000002' }),
    undefined,
  ],
  ['stool without a value', mark(10), undefined],
  ['weather that nobody knows', mark(11), undefined],
  ['a diary', mark(7), undefined],
  ['an assessment', mark(13, { value: 4 }), undefined],
  ['a type in letters', mark(1, { type: '1' as never }), undefined],
  ['a whole plan', mark(0, { reminder_type: 'stack_reminder' }), undefined],
  ['something that is gone', mark(0, { reminder_id: 5 }), undefined],
])('logs the right entry when the watch marks %s', async (_, message, logged) => {
  await expect(handleWatchMessage(message, needs)).resolves.toBeUndefined();
  expect(logs()).toEqual(logged ? [expect.anything()] : []);
  if (logged) expect(logs()[0]).toMatchObject(logged);
});

test('logs a dose that is marked after midnight for the evening before, and only once', async () => {
  // The coming 23:55 is now 23 hours and 50 minutes ahead, past the limit of 18, so the search
  // goes back to the day before. The second tick finds that dose taken and is ignored.
  jest.setSystemTime(new Date(2024, 4, 23, 0, 5));
  await handleWatchMessage(mark(0), needs);
  await handleWatchMessage(mark(0), needs);
  expect(logs()).toHaveLength(1);
  // The dose has the time at which it was marked.
  expect(logs()[0].adherence[0]).toMatchObject({
    date_time: '2024-05-23 00:05:00',
    reminder_time: '2024-05-22 23:55:00',
  });
});

test('waits for the past logs, which tell whether the dose was taken', async () => {
  await handleWatchMessage(mark(0), needs);
  // Until `load` has run, the journal seems to have no entries. A handler that searched earlier
  // would find the dose open and log it again. `logs` reads `allDays`, so this stub doesn't affect
  // the count.
  const entriesOn = jest.spyOn(journal.logs, 'entriesOn').mockReturnValue([]);
  jest.spyOn(journal, 'load').mockImplementationOnce(async () => entriesOn.mockRestore());
  await handleWatchMessage(mark(0), needs);
  expect(logs()).toHaveLength(1);
});

test('logs a dose once if the phone gets two ticks of it at the same time', async () => {
  await Promise.all([mark(0), mark(0)].map((message) => handleWatchMessage(message, needs)));
  expect(logs()).toHaveLength(1);
});

test('logs a dose when it was marked, although the phone was off until the next day', async () => {
  // An Arabic watch may send its own digits.
  for (const date_time of ['2024-05-21 23:58:10', '٢٠٢٤-٠٥-٢١ ٢٣:٥٨:١٠'])
    await handleWatchMessage(mark(0, { date_time }), needs);
  // One entry also proves that the Arabic digits were read. Otherwise the second message would get
  // the current time, match the dose of 22 May and add another entry.
  expect(logs().flatMap(({ adherence }) => adherence)).toMatchObject([
    { date_time: '2024-05-21 23:58:00', reminder_time: '2024-05-21 23:55:00' },
  ]);
});

test('finds what the watch knows by the local ids that the service has replaced since', async () => {
  const [plan, pill, time] = [1_900_000_001, 1_900_000_100, 1_900_000_200];
  const savedIds = new Map([
    [plan, planId],
    [pill, 1000100],
    [time, 1000200],
  ]);
  // Without this mapping, the pill's local ids would match no reminder, and the mood's plan would
  // not count as the user's own.
  await journal.change('server', ({ queue }) => queue.noteIds(savedIds));
  await handleWatchMessage(mark(0, { item_id: String(pill), reminder_id: String(time) }), needs);
  await handleWatchMessage(mark(12, { value: 7, reminder_id: 5, stack_id: String(plan) }), needs);
  expect(logs()).toMatchObject([
    { mood: { value: 7 }, stack_id: planId },
    { adherence: [{ element_id: 9 }] },
  ]);
});

test('logs yesterday’s mood for yesterday, although its reminder was deleted since', async () => {
  const deleted = { reminder_id: 5, stack_id: String(planId) };
  await handleWatchMessage(mark(12, { ...deleted, value: 7, date_time: '2024-05-21 20:15:10' }), needs);
  expect(logs()).toMatchObject([
    { date_time: '2024-05-21 20:15:00', mood: { value: 7, moodDate: '2024-05-21 20:15:00' } },
  ]);
});

test('logs yesterday’s activity from the watch, although today’s was logged since', async () => {
  // Whether a reminder is still open is judged for its own day, so today's entry must not make
  // yesterday's tick look answered.
  await quickLog('activity', { exercise: 'item 1' }, { planId });
  await handleWatchMessage(mark(1, { date_time: '2024-05-21 08:35:10' }), needs);
  expect(logs()).toHaveLength(2);
});

test('asks for both values of a blood pressure if the watch has sent one', async () => {
  const tell = jest.spyOn(appHooks, 'tell').mockResolvedValue(undefined);
  await handleWatchMessage(mark(5, { value: 128 }), needs);
  expect(tell).toHaveBeenCalledWith('Blood Pressure: Enter both values, such as 120 and 80.');
  await handleWatchMessage(mark(5, { value: { top: 128, bottom: 84 } }), needs);
  // A single entry means that the lone 128 was refused and not stored as half a reading.
  expect(logs()).toMatchObject([{ bp_top: 128, bp_bottom: 84 }]);
});

test('uses the first weather service that has the weather', async () => {
  outsideServices.weather = { address: 'https://weather.example', token: '' };
  outsideServices.fallbackWeather = { address: 'https://other.example', key: '' };
  // A temperature of 0 is a reading and must not count as missing. The humidity is a share here,
  // so 0.5 becomes 50, and 1013.25 hPa are 29.92 inches of mercury.
  const main = { temperature: 0, pressure: 1013.25, humidity: 0.5, conditionCode: 'MostlyCloudy' };
  const other = { temp_c: 21.3, pressure_in: 30.04, humidity: 87, condition: { text: 'Sunny' } };
  const get = jest.spyOn(thirdPartyClient, 'get');
  get.mockResolvedValueOnce({ data: { currentWeather: { metadata: { units: 'm' }, ...main } } });
  await handleWatchMessage(mark(11), needs);
  // A failed request comes back from `currentWeather` as a text, which holds no weather, so the
  // same message takes the next queued answer through `fallbackWeather`.
  get.mockRejectedValueOnce(new Error('Network Error')).mockResolvedValueOnce({ data: { current: other } });
  await handleWatchMessage(mark(11), needs);
  expect(logs().map(({ weather_data }) => weather_data![0])).toMatchObject([
    { temperature: '21.3', barometric: 30, humidity: 87, notes: 'Sunny', location: 'Ulm' },
    { temperature: '0.0', barometric: 29.92, humidity: 50, notes: 'Mostly Cloudy', location: 'Ulm' },
  ]);
});

test('sends the watch its data and the current theme', async () => {
  const initial = { watchMessage: 'initial' } as const;
  expect(await handleWatchMessage(initial, needs)).toEqual({ isDark: 1, data: [] });
  const [stored, updated] = ['2024-05-21', '2024-05-22'].map((date) => ({
    isDark: 0,
    date,
    data: [{ id: '1' }],
  }));
  const read = jest.spyOn(widgets, 'read').mockResolvedValue(stored);
  // The stored data turn from yesterday's to today's only when `updateReminders` runs, so the
  // reply shows that it was awaited before the read. The stored `isDark` of 0 must give way to the
  // current theme.
  updateReminders.mockImplementationOnce(async () => void read.mockResolvedValue(updated));
  expect(await handleWatchMessage(initial, needs)).toEqual({ ...updated, isDark: 1 });
});
