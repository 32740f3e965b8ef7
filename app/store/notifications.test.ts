import { runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import type { CustomField, ReminderTime } from '@/domain/records/records';
import { addDays, dayText, parseTime } from '@/domain/basics/dates';
import { noAccountId } from '@/domain/plans/persons';
import { planPageKey } from '@/domain/records/storedRecords';
import { readNotifiedReminders, isOpen, reminderKey } from '@/domain/reminders/reminderState';
import { reminderName } from '@/domain/reminders/reminderTexts';
import { appState } from '@/platform/appState';
import { notifications } from '@/platform/notifications';
import type { ShownNotification } from '@/platform/notifications.types';
import { restart } from '@/platform/restart';
import * as timeZone from '@/platform/timeZone';
import { journal } from '@/services/data';
import { logBook } from '@/services/logBook';
import { planItems } from '@/services/planItems';
import { quickLog, takeReminder } from '@/services/quickLog';
import { snoozeId } from '@/services/reminders/notificationIds';
import { createStore, type GlobalStore } from './GlobalStore';

jest.mock('@/platform/secureStorage', () => ({
  secureStorage: { get: async () => null, set: async () => undefined, remove: async () => undefined },
}));
jest.mock('@/platform/restart', () => ({ restart: jest.fn(async () => undefined) }));
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const plan = 1_000_001;
const daily: ReminderTime = {
  on_sun: 1,
  on_mon: 1,
  on_tue: 1,
  on_wed: 1,
  on_thu: 1,
  on_fri: 1,
  on_sat: 1,
};
const custom_fields: CustomField[] = [
  {
    id: 12,
    stack_id: plan,
    name: 'Pulse',
    unit: 'bpm',
    is_active: 1,
    weekly_plan_time: [{ id: 22, plan_time: '00:00', ...daily }],
  },
];
/** Fake only the date. */
const realTimers: FakeableAPI[] = ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate', 'nextTick', 'queueMicrotask']; // prettier-ignore
const settle = () => new Promise((resolve) => setTimeout(resolve, 60));
const passDays = (count: number) =>
  jest.useFakeTimers({ now: parseTime(`${addDays(dayText(), count)} 12:00:00`), doNotFake: realTimers });

const clockwork = jest.spyOn(globalThis, 'setInterval');
const stages = jest.spyOn(appState, 'watch');
let store: GlobalStore;
beforeAll(async () => {
  Object.assign(globalThis, {
    Notification: class {
      static permission = 'granted';
      close() {}
    },
  });
  await journal.load();
  store = createStore();
  store.updateUserId(7);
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
    tx.set(apiEndpoints.GET_USER_SETTINGS, [{ notif_tone: 'Bell' }]);
    tx.set(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, {
      plan_reminders: [],
      supp_reminders: [],
      stack_reminders: [],
    });
  });
  store.notificationsStart = store.startNotifications();
  await store.notificationsStart;
});

const rings = async () => (await notifications.pending()).filter(({ data }) => data.type === 'schedule');
/** The days of the first three notifications. */
const days = async () => (await rings()).slice(0, 3).map(({ time }) => dayText(new Date(time)));
const inThreeDays = (from: number) => [0, 1, 2].map((count) => addDays(dayText(), from + count));

test('updates pending notifications when reminders, switches, tone or texts change', async () => {
  const [pill] = await planItems.add('medication', [
    {
      stack_id: plan,
      med_name: 'Ramipril',
      med_id: 4,
      dose_q1: 5,
      dose_u1: 1,
      tracker_frequency: [{ dose_time: '23:59', ...daily, start_date: dayText() }],
    },
  ]);
  await settle();
  // All places are used, as the user may not open the app for weeks.
  expect(await rings()).toHaveLength(55);
  expect((await rings())[0]).toMatchObject({ id: '1', sound: 'bell.mp3', category: 'userAction' });

  void store.setTone('Piano');
  void store.updateEnableModule('isGenericNotification', true);
  await settle();
  expect((await rings()).slice(0, 3).map(({ id, sound }) => [id, sound])).toEqual(
    ['1', '2', '3'].map((id) => [id, 'piano.mp3']),
  );
  expect((await rings()).some(({ body }) => body.includes('Ramipril'))).toBe(false);

  await store.updatePersistReminder(true);
  await settle();
  expect((await rings()).map(({ id }) => id).slice(0, 5)).toEqual(['1_0', '1_1', '1_2', '1_3', '1_4']);

  await store.updatePersistReminder(false);
  await settle();
  expect(await days()).toEqual(inThreeDays(0));
  // The app stays open for days.
  passDays(4);
  clockwork.mock.calls.forEach(([look]) => look());
  await settle();
  expect(await days()).toEqual(inThreeDays(0));
  jest.useRealTimers();
  clockwork.mock.calls.forEach(([look]) => look());

  await planItems.remove('medication', pill);
  await settle();
  expect(await rings()).toEqual([]);
});

test('keeps scheduled notifications while the records are damaged', async () => {
  const row = { id: 6, dose_time: '23:59', ...daily, start_date: dayText(), end_date: addDays(dayText(), 2) };
  const pill = { id: 5, med_id: 4, med_name: 'Ramipril', stack_id: plan, tracker_frequency: [row] };
  const payload = { plan_reminders: [], supp_reminders: [pill], stack_reminders: [] };
  const set = (key: string, value: unknown) => journal.change('server', (tx) => tx.set(key, value));
  await set(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, payload);
  await settle();
  for (const key of [apiEndpoints.GET_PLAN_LIST_STACK, apiEndpoints.GET_ALL_REMINDERS_ENDPOINT]) {
    const record = journal.get(key);
    await set(key, undefined);
    await settle();
    expect([store.REMINDERS, (await rings()).length]).toEqual([[], 3]);
    await set(key, record);
  }
});

test('updates pending notifications even if the older logs cannot be read', async () => {
  const logs = jest.replaceProperty(logBook, 'hasAllDays', false);
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  void store.setTone('Bell');
  await jest.advanceTimersByTimeAsync(3000);
  jest.useRealTimers();
  await settle();
  logs.restore();
  expect((await rings()).map(({ sound }) => sound)).toEqual(['bell.mp3', 'bell.mp3', 'bell.mp3']);
});

describe('in the background', () => {
  const comeBack = () => stages.mock.calls.forEach(([listener]) => listener('foreground'));
  const leave = () => stages.mock.calls.forEach(([listener]) => listener('background'));
  const set = (tracker_frequency: object[]) =>
    journal.change('server', (tx) => {
      const pill = { id: 5, med_id: 4, med_name: 'Ramipril', stack_id: plan, tracker_frequency };
      const payload = { plan_reminders: [], supp_reminders: [pill], stack_reminders: [] };
      tx.set(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, payload);
    });
  beforeEach(async () => {
    await set([{ id: 6, dose_time: '20:00', ...daily }]);
    await settle();
    await store.keepNotifications();
  });
  afterEach(() => void jest.useRealTimers());

  test('schedules from the day on which the system wakes the app', async () => {
    passDays(3);
    await store.keepNotifications();
    expect(await days()).toEqual(inThreeDays(0));
    expect(await rings()).toHaveLength(55);
  });

  test('knows what changed right before the user left, also during an import of health data', async () => {
    store.setSyncStatus('orange');
    await set([{ id: 6, dose_time: '21:00', ...daily }]);
    leave();
    await settle();
    store.setSyncStatus('green');
    expect(new Set((await rings()).map(({ time }) => new Date(time).getHours()))).toEqual(new Set([21]));
    // The update that the import has put off would otherwise run during a later test.
    await new Promise((resolve) => setTimeout(resolve, 1000));
  });

  test('rings at eight in the new time zone once the app is opened', async () => {
    const right = await rings();
    // After a flight, notifications are still scheduled for the former time zone.
    for (const ring of right) await notifications.schedule({ ...ring, time: ring.time - 6 * 3_600_000 });
    comeBack();
    await settle();
    expect((await rings()).map(({ time }) => time)).toEqual(right.map(({ time }) => time));
  });

  test('restarts if the app still uses the former time zone', async () => {
    comeBack();
    await settle();
    expect(restart).not.toHaveBeenCalled();
    const hasFlown = jest.spyOn(timeZone, 'hasTimeZoneChanged').mockReturnValue(true);
    const letGo = store.holdPage();
    comeBack();
    await settle();
    // A restart would lose the unsaved page.
    expect(restart).not.toHaveBeenCalled();
    // Until then, the app would schedule for the former time zone.
    const last = (await rings()).at(-1);
    passDays(1);
    leave();
    await settle();
    expect((await rings()).at(-1)).toEqual(last);
    letGo();
    await settle();
    expect(restart).toHaveBeenCalledTimes(1);
    hasFlown.mockRestore();
  });

  test('postpones nudges when the user opens the app, and not when the system wakes it', async () => {
    const nudges = async () => (await notifications.pending()).filter(({ id }) => id.startsWith('200'));
    comeBack();
    await settle();
    const planned = await nudges();
    passDays(1);
    await store.keepNotifications();
    expect(await nudges()).toEqual(planned);
    comeBack();
    await settle();
    expect((await nudges()).at(-1)!.time).toBeGreaterThan(planned.at(-1)!.time);
  });
});

describe('with a notification of a pill and a measurement', () => {
  const tell = jest.fn();
  const pressed = async (action: string) => {
    const data = { type: 'schedule', data: JSON.stringify(store.REMINDERS) };
    const notification = { id: '1', title: 'Reminder', body: '', data };
    return store.answerPress({ action, notification }, tell);
  };
  const open = () => store.REMINDERS.filter(isOpen).map(reminderName);
  const announced = async () =>
    (await rings())
      .filter(({ id }) => id.startsWith('snooze'))
      .map(({ data }) => readNotifiedReminders(data).map(reminderName));

  beforeEach(async () => {
    await notifications.cancelAll();
    await journal.change('server', (tx) => {
      for (const log of [...tx.logs.days()].flatMap((day) => tx.logs.on(day))) tx.logs.remove(log.log_id);
      tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
        stacks: [{ id: plan, name: 'Heart', trackers: [], custom_fields }],
      });
      const tracker_frequency = [{ id: 6, dose_time: '00:00', ...daily }];
      const pill = {
        id: 5,
        med_id: 4,
        med_name: 'Ramipril',
        dose_q1: 5,
        dose_u1: 1,
        stack_id: plan,
        stack_name: 'Heart',
        tracker_frequency,
      };
      tx.set(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, {
        plan_reminders: [],
        supp_reminders: [pill],
        stack_reminders: [],
      });
    });
    await settle();
    expect(open()).toEqual(['Ramipril', 'Pulse']);
  });

  test('logs the pill on “taken” in the background, and asks for the value again', async () => {
    jest.spyOn(appState, 'current').mockReturnValue('background');
    expect(await pressed('mark-taken')).toBeNull();
    expect(open()).toEqual(['Pulse']);
    expect(await announced()).toEqual([['Pulse']]);
    expect(tell).not.toHaveBeenCalled();
  });

  test('logs each dose once if two rings of the same reminders are marked', async () => {
    await journal.change('server', (tx) => {
      const reminders = tx.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT)!;
      const [pill] = reminders.supp_reminders;
      const tracker_frequency = [{ ...pill.tracker_frequency[0], id: 8 }];
      const other = { ...pill, id: 7, med_id: 7, med_name: 'Iron', tracker_frequency };
      tx.set(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, { ...reminders, supp_reminders: [pill, other] });
    });
    await settle();
    await Promise.all([pressed('mark-taken'), pressed('mark-taken')]);
    const names = journal.logs
      .entriesOn(dayText())
      .flatMap(({ adherence }) => adherence.map(({ name }) => name));
    expect(names.sort()).toEqual(['Iron', 'Ramipril']);
  });

  test('logs last evening’s pill as taken now when marked in the morning, and keeps the morning’s open', async () => {
    jest.spyOn(appState, 'current').mockReturnValue('background');
    const evening = store.REMINDERS;
    passDays(1);
    const data = { type: 'schedule', data: JSON.stringify(evening) };
    await store.answerPress({ action: 'mark-taken', notification: { id: '1', title: '', body: '', data } });
    const [{ adherence }] = journal.logs.entriesOn(dayText());
    expect(adherence).toMatchObject([{ date_time: `${dayText()} 12:00:00`, reminder_time: evening[0].time }]);
    expect(open()).toContain('Ramipril');
    jest.useRealTimers();
  });

  test('says what an action has done while the app is open', async () => {
    jest.spyOn(appState, 'current').mockReturnValue('foreground');
    await pressed('snooze');
    await pressed('mark-taken');
    expect(tell.mock.calls).toEqual([['Ramipril, Pulse snoozed.'], ['Ramipril logged.']]);
  });

  test('says whose dose an action has logged', async () => {
    jest.spyOn(appState, 'current').mockReturnValue('foreground');
    const setPerson = (dependent_id: number) =>
      journal.change('server', (tx) =>
        tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: plan, name: 'Heart', dependent_id }]),
      );
    await setPerson(noAccountId);
    await pressed('mark-taken');
    await setPerson(0);
    expect(tell).toHaveBeenLastCalledWith('Heart: Ramipril logged.');
  });

  test('opens the measurement on “taken” while the app is open', async () => {
    jest.spyOn(appState, 'current').mockReturnValue('foreground');
    expect(await pressed('mark-taken')).toMatchObject({ route: 'NotificationHandler' });
    expect(readNotifiedReminders(store.notifItem.data).map(reminderName)).toEqual(['Pulse']);
  });

  test('still asks for both after another notification was pressed', async () => {
    await pressed('press');
    const refill = { id: '2601', title: 'Refill', body: '', data: { type: 'refill', data: '[]' } };
    await store.answerPress({ action: 'press', notification: refill });
    expect(readNotifiedReminders(store.notifItem.data).map(reminderName)).toEqual(['Ramipril', 'Pulse']);
  });

  test('repeats after a press until each reminder is answered, skipped or snoozed', async () => {
    await store.updatePersistReminder(true);
    const midnight = `${addDays(dayText(), 1)} 00:00:00`;
    const passTo = async (minutes: number) => {
      const now = parseTime(midnight).getTime() + minutes * 60_000;
      jest.useFakeTimers({ now, doNotFake: realTimers });
      await store.reloadReminders();
      await store.keepNotifications();
    };
    const left = async () =>
      (await rings()).filter(({ data }) => readNotifiedReminders(data)[0].time === midnight);
    await passTo(-1);
    const [first, ...later] = await left();
    expect(later).toHaveLength(4);
    await passTo(1);
    await store.answerPress({ action: 'press', notification: first });
    await store.keepNotifications();
    expect(await left()).toEqual(later);

    // Take one reminder, and skip the other.
    await takeReminder(store.REMINDERS[0]);
    await settle();
    expect((await left()).map(({ data }) => readNotifiedReminders(data).map(reminderName))).toEqual(
      later.map(() => ['Pulse']),
    );
    await store.stopRinging([store.REMINDERS[1]], true);
    await settle();
    expect(await left()).toEqual([]);
    await store.ringAgain([store.REMINDERS[1]]);
    jest.useRealTimers();
    await store.updatePersistReminder(false);
  });

  test('leaves skipped and snoozed reminders out of the repeats, also after a restart', async () => {
    await store.updatePersistReminder(true);
    const midnight = parseTime(`${addDays(dayText(), 1)} 00:00:00`).getTime();
    const repeats = async () => {
      await store.keepNotifications();
      const own = (await rings()).filter(({ id }) => !id.startsWith('snooze'));
      return own
        .map(({ data }) => readNotifiedReminders(data))
        .filter(([{ time }]) => parseTime(time).getTime() === midnight)
        .map((all) => all.map(reminderName).join());
    };
    jest.useFakeTimers({ now: midnight - 60_000, doNotFake: realTimers });
    await store.reloadReminders();
    expect(await repeats()).toEqual(Array(5).fill('Ramipril,Pulse'));
    jest.useFakeTimers({ now: midnight + 60_000, doNotFake: realTimers });
    await store.reloadReminders();
    await store.snoozeReminders([store.REMINDERS[0]], 60 * 60_000);
    expect(await repeats()).toEqual(Array(4).fill('Pulse'));
    const forget = () => runInAction(() => (store.leftOut = []));
    forget();
    await store.getReminderStatus();
    expect(await repeats()).toEqual(Array(4).fill('Pulse'));
    await store.stopRinging([store.REMINDERS[1]]);
    expect(await repeats()).toEqual([]);
    jest.useRealTimers();
    forget();
    await store.updatePersistReminder(false);
  });

  test('repeats from its new time on once it is snoozed, also from a late notification', async () => {
    await store.updatePersistReminder(true);
    const midnight = parseTime(`${addDays(dayText(), 1)} 00:00:00`).getTime();
    const ofMidnight = async () =>
      (await rings()).filter(
        ({ data }) => parseTime(readNotifiedReminders(data)[0].time).getTime() === midnight,
      );
    jest.useFakeTimers({ now: midnight - 60_000, doNotFake: realTimers });
    await store.reloadReminders();
    await store.keepNotifications();
    const [first, ...later] = await ofMidnight();
    expect(later).toHaveLength(4);
    jest.useFakeTimers({ now: midnight + 60_000, doNotFake: realTimers });
    await store.reloadReminders();
    const ringAfterSnooze = async (notification: ShownNotification) => {
      await store.answerPress({ action: 'snooze', notification });
      return (await ofMidnight()).map(({ time }) => Math.round((time - Date.now()) / 60_000));
    };
    expect(await ringAfterSnooze({ ...first, id: 'late pill' })).toEqual([5, 10, 15, 20, 25]);
    const [snoozed] = await ofMidnight();
    jest.useFakeTimers({ now: midnight + 7 * 60_000, doNotFake: realTimers });
    expect(await ringAfterSnooze(snoozed)).toEqual([5, 10, 15, 20, 25]);
    jest.useRealTimers();
    await store.updatePersistReminder(false);
  });

  test('removes all that the phone shows about a reminder once it is snoozed', async () => {
    const about = (id: string, reminders = store.REMINDERS) => {
      const data = { type: 'schedule', data: JSON.stringify(reminders) };
      return { id, title: '', body: '', data };
    };
    const snoozed = snoozeId(store.REMINDERS.map(reminderKey));
    const yesterday = store.REMINDERS.map((one) => ({ ...one, time: `${addDays(dayText(), -1)} 00:00:00` }));
    const shown = [about(snoozed), about('7_1'), about('6', yesterday)];
    const listShown = jest.spyOn(notifications, 'shown').mockResolvedValue(shown);
    const remove = jest.spyOn(notifications, 'removeShown');
    await store.answerPress({ action: 'snooze', notification: shown[0] });
    listShown.mockRestore();
    expect(remove).toHaveBeenCalledWith([snoozed, '7_1']);
    expect(await announced()).toEqual([['Ramipril', 'Pulse']]);
  });

  test('rings only at its own time for a dose that was first snoozed with others, and then alone', async () => {
    await store.updatePersistReminder(true);
    await pressed('snooze');
    await store.snoozeReminders([store.REMINDERS[0]], 60 * 60_000);
    await settle();
    expect(await announced()).toEqual([...Array(5).fill(['Pulse']), ...Array(5).fill(['Ramipril'])]);
    runInAction(() => (store.leftOut = []));
    await store.updatePersistReminder(false);
  });

  test('does not ring again for a snoozed dose that was taken', async () => {
    await pressed('snooze');
    expect(await announced()).toEqual([['Ramipril', 'Pulse']]);
    await takeReminder(store.REMINDERS[0]);
    await settle();
    expect(await announced()).toEqual([['Pulse']]);
    await takeReminder(store.REMINDERS[1], 70);
    await settle();
    expect(await announced()).toEqual([]);
  });

  test('does not ring again for a snoozed dose that was skipped', async () => {
    await pressed('snooze');
    await store.stopRinging([store.REMINDERS[0]], true);
    await settle();
    expect(await announced()).toEqual([['Pulse']]);
    runInAction(() => (store.leftOut = []));
  });
});

test('still notifies about exports and lessons when nudges are off', async () => {
  await notifications.cancelAll();
  await store.scheduleNudges('checkIn');
  await store.scheduleBackupNotification();
  await store.scheduleLessonNotification({ name: 'Sleep' }, false);
  const screens = async () => [...new Set((await notifications.pending()).map(({ data }) => data.screen))];
  expect(await screens()).toContain('Check-In');
  await store.updateEnableModule('showNudge', false);
  await settle();
  expect((await screens()).filter(Boolean).sort()).toEqual(['downloads', 'lesson']);
  await store.updateEnableModule('showNudge', true);
});

test('cancels the nudges to create a plan once there is one', async () => {
  const setPlans = (plans: { id: number; name: string }[]) =>
    journal.change('server', (tx) => tx.set(apiEndpoints.GET_PLAN_LIST_STACK, plans));
  const isTold = async () => {
    await settle();
    return (await notifications.pending()).some(({ data }) => data.screen === 'CarePlanMake');
  };
  await setPlans([]);
  await store.scheduleNudges('finishPlanAfterStart');
  expect(await isTold()).toBe(true);
  await setPlans([{ id: plan, name: 'Heart' }]);
  expect(await isTold()).toBe(false);
});

test('updates refill warnings when the stock, the switch or the logged doses change', async () => {
  const warns = async () => {
    await settle();
    return (await notifications.pending()).some(({ id }) => id === '2601');
  };
  const [{ id, el_id }] = await planItems.add('medication', [
    { stack_id: plan, ele_name: 'Iron', dose_q1: 50, dose_u1: 1, total_doses: 4, refill_status: true },
  ]);
  expect(await warns()).toBe(false);
  const time = `${dayText()} 00:00:00`;
  await quickLog(
    'medication',
    { element_id: el_id, name: 'Iron', dose: 50, unit: 'mg' },
    { planId: plan, time },
  );
  expect(await warns()).toBe(true);
  await planItems.edit('medication', { id, total_doses: 90 });
  expect(await warns()).toBe(false);
  await planItems.edit('medication', { id, total_doses: 3 });
  expect(await warns()).toBe(true);
  await planItems.edit('medication', { id, refill_status: false });
  expect(await warns()).toBe(false);
});

test('updates nudges when sound, privacy or their switch change, and after a check-in', async () => {
  passDays(1);
  void store.updateEnableModule('isGenericNotification', false);
  await notifications.cancelAll();
  await planItems.add('medication', [
    { stack_id: plan, ele_name: 'Zinc', dose_q1: 50, dose_u1: 1, total_doses: 3, refill_status: true },
  ]);
  await store.reloadReminders();
  await store.bringNudgesBack();
  await settle();
  const waiting = async (id: string) => (await notifications.pending()).find((one) => one.id === id);
  expect((await waiting('2601'))!.body).toContain('Zinc');

  void store.updateEnableModule('isGenericNotification', true);
  void store.setTone('Dog');
  await settle();
  expect((await waiting('2601'))!.body).not.toContain('Zinc');
  expect([(await waiting('2601'))!.sound, (await waiting('2001'))!.sound]).toEqual(['dog.mp3', 'dog.mp3']);

  void store.updateEnableModule('showNudge', false);
  await settle();
  expect(await waiting('2001')).toBeUndefined();
  void store.updateEnableModule('showNudge', true);
  await settle();
  expect(await waiting('2000')).toBeDefined();

  await quickLog('mood', { value: 8 }, { planId: plan, time: `${dayText()} 09:00:00` });
  await settle();
  await store.checkInReminder();
  expect([await waiting('2000'), (await waiting('2001'))?.id]).toEqual([undefined, '2001']);

  // The user marks pills only on notifications, without opening the app.
  passDays(1);
  await store.reloadReminders();
  await quickLog('mood', { value: 8 }, { planId: plan, time: `${dayText()} 09:00:00` });
  await settle();
  expect([await waiting('2001'), (await waiting('2002'))?.id]).toEqual([undefined, '2002']);

  // Cheerful nudges, such as “You're making great progress!”, are cancelled on a hard day.
  await store.scheduleShareApp();
  expect(await waiting('1994')).toBeDefined();
  await quickLog('symptom', { name: 'Suicidal thoughts', scale: 9 }, { planId: plan });
  await settle();
  expect([await waiting('1994'), (await waiting('1996'))?.id]).toEqual([undefined, '1996']);
  jest.useRealTimers();
});

test('leaves no pending notifications after a sign-out', async () => {
  await store.updateEnableModule('showNudge', false);
  await store.setTone('Piano');
  await store.scheduleLessonNotification({ name: 'Sleep' }, false);
  await settle();
  await notifications.cancelAll();
  store.StatesReset();
  await settle();
  expect(await notifications.pending()).toEqual([]);
});
