import { apiEndpoints } from '@/config/apiEndpoints';
import type { ReminderTime } from '@/domain/records/records';
import { addDays, dayText, parseTime, weekOf } from '@/domain/basics/dates';
import { planPageKey } from '@/domain/records/storedRecords';
import * as rules from '@/domain/reminders/collectReminders';
import { createEmptyRequest } from '@/domain/logs/logs';
import { journal } from '@/services/data';
import { offlineWrite } from '@/services/offlineWrite';
import { planItems } from '@/services/planItems';
import { createStore, type GlobalStore } from './GlobalStore';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const plan = 1_000_001;
const today = dayText();
const daily: ReminderTime = {
  on_sun: 1,
  on_mon: 1,
  on_tue: 1,
  on_wed: 1,
  on_thu: 1,
  on_fri: 1,
  on_sat: 1,
  start_date: today,
};

let store: GlobalStore;
beforeEach(async () => {
  await journal.load();
  await journal.clear();
  store = createStore();
  journal.onChange((keys, source) => void store.followRecords(keys, source));
  await journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: plan, name: 'Heart' }]);
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
      stacks: [{ id: plan, name: 'Heart', trackers: [] }],
    });
    tx.set(planPageKey(plan), {
      stack_meta: [{}],
      trackers: [],
      trackers_reminders: {},
    });
  });
});

const addPill = (...times: string[]) =>
  planItems.add('medication', [
    {
      stack_id: plan,
      med_name: 'Ramipril',
      med_id: 4,
      dose_q1: 5,
      dose_u1: 1,
      tracker_frequency: times.map((dose_time) => ({ dose_time, ...daily })),
    },
  ]);

test('updates when a reminder is added, answered or deleted', async () => {
  const [pill] = await addPill('08:00', '23:59');
  const [morning, night] = pill.tracker_frequency!;
  expect(store.finalTwoDimentionalArray.map(({ title }) => title)).toEqual([
    `${today} 08:00:00`,
    `${today} 23:59:00`,
  ]);
  expect([store.fullWeekData.map((day) => day.length), store.totalReminders]).toEqual([[2, 2, 2], 2]);
  expect(store.activeRemindersType).toEqual(['0']);
  expect(store.markedDates).toEqual([]);

  const answer = async (time: ReminderTime, id: number) => {
    const log = createEmptyRequest({ stackId: plan, id, time: `${today} 08:03:00` });
    const dose = {
      med_id: 4,
      el_id: null,
      med_name: 'Ramipril',
      ele_name: null,
      dose: 5,
      unit: 1,
      notes: null,
    };
    const taken = { ...dose, reminder_id: time.id, doseTakenTime: `${today} 08:03:00` };
    await offlineWrite({
      request: { path: apiEndpoints.CREATE_LOG_ENDPOINT, data: { ...log, adherence: [taken] } },
    });
  };
  await answer(morning, 1);
  expect(store.finalTwoDimentionalArray[0].data).toMatchObject([
    { last_taken: `${today} 08:03:00`, log_id: 1 },
  ]);
  expect(store.finalTwoDimentionalArray[1].data).toMatchObject([{ last_taken: null, log_id: null }]);
  expect(store.fetchLastTaken(null, 'adherence', morning.id!, `${today} 08:00`)).toEqual({
    lastTaken: `${today} 08:03:00`,
    log_id: 1,
  });
  await answer(night, 2);
  expect(store.markedDates.map(({ date }) => date)).toEqual([today]);

  await planItems.remove('medication', pill);
  expect([store.finalTwoDimentionalArray, store.isResponceHasData]).toEqual([[], false]);
});

test('lists one of the past doses when four pills a day are added at noon', async () => {
  jest.useFakeTimers({ now: parseTime(`${today} 12:00:00`), advanceTimers: true });
  await addPill('03:00', '07:00', '11:00', '20:00');
  const hours = () => store.REMINDERS.map(({ time }) => time.slice(11, 16));
  expect(hours()).toEqual(['11:00', '20:00']);
  jest.useRealTimers();
});

test('merges reloads of the same turn', async () => {
  await addPill('08:00');
  const merge = jest.spyOn(rules, 'collectReminders');
  const onReady = jest.fn(() => expect(store.REMINDERS).toHaveLength(1));
  store.turnSpinnerOn();
  await Promise.all([
    store.getCacheData(null, true, null, onReady),
    store.getCacheData(null, true, null, onReady),
    store.reloadReminders(),
  ]);
  expect([merge.mock.calls.length, onReady.mock.calls.length, store.spinner]).toEqual([1, 2, false]);
  merge.mockRestore();
});

test('keeps the weekday when the week changes, and returns to today', () => {
  store.selectDate(parseTime('2024-05-22 09:00:00'));
  const shown = () =>
    [store.weekStartDate, store.calendarDate, store.weekEndDate].map((date) => dayText(date));
  store.changeWeekDates(parseTime('2024-05-29 09:00:00'), false);
  expect(shown()).toEqual(['2024-05-27', '2024-05-29', '2024-06-02']);
  // The week ends with Sunday.
  store.changeWeekDates(parseTime('2024-05-19 09:00:00'), false);
  expect(shown()).toEqual(['2024-05-13', '2024-05-15', '2024-05-19']);
  const onDate = jest.fn();
  store.changeWeekDates(parseTime('2024-01-01 09:00:00'), true, onDate);
  expect(shown()).toEqual([weekOf(today)[0], today, weekOf(today)[6]]);
  expect(onDate).toHaveBeenCalledWith(store.calendarDate);
});

test('selects today again after an hour in the background', () => {
  const yesterday = addDays(today, -1);
  const clock = jest.spyOn(Date, 'now');
  const shownAfter = (minutes: number) => {
    store.selectDate(parseTime(`${yesterday} 12:00:00`));
    clock.mockReturnValue(0);
    store.updateAppState('background');
    clock.mockReturnValue(minutes * 60_000);
    // iOS reports "background" once more while the app returns.
    store.updateAppState('background');
    store.updateAppState('foreground');
    return dayText(store.calendarDate);
  };
  expect([shownAfter(59), shownAfter(60)]).toEqual([yesterday, today]);
  clock.mockRestore();
});

test('updates today for all screens when the user returns on a new day', () => {
  store.today = addDays(today, -1);
  store.updateAppState('background');
  store.updateAppState('foreground');
  expect(store.today).toBe(today);
});

test('wants notifications for the coming days only if both switches are on', async () => {
  await addPill('23:59');
  expect(store.wantedNotifications()).toEqual([]);
  store.changeneNotificationSetting(true);
  expect(
    store.wantedNotifications(parseTime(`${today} 12:00:00`), 3).map(({ due }) => due.slice(0, 10)),
  ).toEqual([today, addDays(today, 1), addDays(today, 2)]);
});
