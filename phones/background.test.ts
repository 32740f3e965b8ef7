import { AppState, Platform } from 'react-native';
import { addDays, dayText, parseTime } from '@/domain/basics/dates';
import { reminderName } from '@/domain/reminders/reminderTexts';
import { readNotifiedReminders, isOpen } from '@/domain/reminders/reminderState';
import translations from '@/i18n/translations';
import { handleBackgroundEvents } from '@/navigation/background';
import { startApp, startStore } from '@/navigation/startApp';
import { journal, session, sync } from '@/services/data';
import { notifications } from '@/platform/notifications';
import * as timeZone from '@/platform/timeZone';
import { httpClient } from '@/services/httpClient';
import { planItems } from '@/services/planItems';
import { takeReminder } from '@/services/quickLog';
import { notify } from '@/services/reminders/notify';
import { isScheduledReminder } from '@/services/reminders/notificationIds';
import { createNotificationUpdater } from '@/services/reminders/updatePendingNotifications';
import GlobalStore from '@/store/GlobalStore';
import { addDemoAccounts } from '../service/demo';
import { JournalService } from '../service/journalService';
import { Phone } from '../service/testPhone';
import { NativeStatement } from './database';
import { categories, runTask, scheduled } from './shell';

/** Android can only restart an app that has an activity. Apps that run in the background have none. */
let mockRestarts = 0;
const mockReload = jest.fn(async () => {
  if (Platform.OS === 'android' && AppState.currentState === 'background')
    throw new Error('The current activity is no longer available');
  mockRestarts++;
});
jest.mock('expo', () => ({ ...jest.requireActual('expo'), reloadAppAsync: () => mockReload() }));

/** A notification as the phone stores it. */
interface ScheduledNotification {
  identifier: string;
  content: { body: string; data: { scheduled: string } };
  trigger: object;
}

const service = new JournalService({
  now: () => new Date(),
  hashPassword: (text) => text,
  checkPassword: (text, hash) => text === hash,
});
const realTimers: FakeableAPI[] = ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate', 'clearImmediate', 'nextTick', 'queueMicrotask']; // prettier-ignore
const everyDay = { on_sun: 1, on_mon: 1, on_tue: 1, on_wed: 1, on_thu: 1, on_fri: 1, on_sat: 1 } as const;
const tomorrow = addDays(dayText(), 1);
const noon = parseTime(`${tomorrow} 12:00:00`).getTime();

beforeAll(async () => {
  await addDemoAccounts(service, new Date());
  Object.assign(httpClient, new Phone(service).client);
  AppState.currentState = 'background';
  handleBackgroundEvents();
  await journal.load();
  await session.signIn({ email: 'demo@example.com', password: 'demo-demo' });
  await sync.fetchAll();
  const store = await startStore();
  await store.notificationsStart;
  const stack_id = store.responses.planlist[0].key;
  const tracker_frequency = [{ dose_time: '12:00', ...everyDay, start_date: tomorrow }];
  const pill = { stack_id, dose_q1: 1, dose_u1: 6, tracker_frequency };
  await planItems.add(
    'medication',
    ['Iron', 'Zinc'].map((ele_name) => ({ ...pill, ele_name })),
  );
  await sync.send();
  await runTask('wake-up');
});
afterAll(() => void jest.useRealTimers());

/** Finds the scheduled notifications that contain this name, earliest first. */
const findScheduled = (name: string) =>
  [...scheduled.values()]
    .filter(({ content }) => content.body.includes(name))
    .sort((a, b) => readDueTime(a) - readDueTime(b));
const readDueTime = ({ content }: ScheduledNotification): number => JSON.parse(content.data.scheduled).time;

/** Presses a notification's action, and runs the background task that Android starts for it. */
const pressAction = ({ identifier, content }: ScheduledNotification, actionIdentifier: string) =>
  runTask('notification-actions', {
    actionIdentifier,
    notification: {
      date: Date.now(),
      request: {
        identifier,
        trigger: null,
        content: { ...content, data: undefined, dataString: JSON.stringify(content.data) },
      },
    },
  });

test('schedules reminders by the clock if the phone can, or else by timestamp', () => {
  const [{ trigger }] = findScheduled('Iron');
  const [year, month, day] = tomorrow.split('-').map(Number);
  const clock = { type: 'calendar', year, month, day, hour: 12, minute: 0, second: 0, repeats: false };
  expect(trigger).toEqual(Platform.OS === 'ios' ? clock : expect.objectContaining({ timestamp: noon }));
});

test('updates notifications in the background when a dose was changed elsewhere', async () => {
  const account = service.findAccount('demo@example.com')!;
  const zinc = account.rows('items').find((row) => Object.values(row).includes('Zinc'))!;
  expect(findScheduled('Zinc')[0].content.body).toContain('Zinc 1 pill');
  const setDose = (dose_q1: number) => account.put('items', zinc.id, { ...zinc, dose_q1 });
  setDose(0.5);
  await runTask('wake-up');
  expect(findScheduled('Zinc')[0].content.body).toContain('Zinc 0.5 pills');
  setDose(1);
  // Without a connection, the scheduled notification stays.
  const get = jest.spyOn(httpClient, 'get').mockRejectedValue(new Error('Network Error'));
  await runTask('wake-up');
  expect(findScheduled('Zinc')[0].content.body).toContain('Zinc 0.5 pills');
  get.mockRestore();
  await runTask('wake-up');
});

test('schedules reminders again once notifications are allowed in the settings', async () => {
  const permission = jest.spyOn(notifications, 'permission').mockResolvedValue('denied');
  await runTask('wake-up');
  expect(findScheduled('Iron')).toEqual([]);
  permission.mockRestore();
  await runTask('wake-up');
  expect(findScheduled('Iron')).not.toEqual([]);
});

test('schedules all reminders anew after each start on Android, where a stopped app loses them', async () => {
  const schedule = jest.spyOn(notifications, 'schedule');
  const update = createNotificationUpdater();
  await update(() => GlobalStore.notificationPlan());
  const reminders = (await notifications.pending()).filter(isScheduledReminder);
  expect(schedule).toHaveBeenCalledTimes(Platform.OS === 'android' ? reminders.length : 0);
  schedule.mockClear();
  await update(() => GlobalStore.notificationPlan());
  expect(schedule).not.toHaveBeenCalled();
  schedule.mockRestore();
});

test('shows a reminder late if the phone was off, without doses that were taken since', async () => {
  jest.useFakeTimers({ now: noon + 90 * 60_000, doNotFake: realTimers });
  const [missedNotification] = findScheduled('Iron');
  const [zinc] = readNotifiedReminders(missedNotification.content.data).filter(
    (reminder) => reminderName(reminder) === 'Zinc',
  );
  await takeReminder(zinc);
  await runTask('wake-up');
  const [laterNotification] = findScheduled('Iron');
  expect(scheduled.has(missedNotification.identifier)).toBe(false);
  expect(laterNotification.trigger).toMatchObject({ type: 'date' });
  expect(laterNotification.content.body).not.toContain('Zinc');
  expect(readDueTime(laterNotification) - Date.now()).toBeLessThan(60_000);
  // The next wake-up doesn't postpone it again.
  await runTask('wake-up');
  expect(findScheduled('Iron')[0]).toEqual(laterNotification);
});

test('sends a new log at once when the app goes to the background', async () => {
  await startApp();
  await takeReminder(GlobalStore.REMINDERS.find(isOpen)!);
  expect(journal.queue.length).toBeGreaterThan(0);
  jest.mocked(AppState.addEventListener).mock.calls.forEach(([, listener]) => listener('background'));
  // Shorter than all timers of the app.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(journal.queue.length).toBe(0);
});

test('sends a dose that is ticked in a notification before the background task ends', async () => {
  expect(journal.queue.length).toBe(0);
  await pressAction(findScheduled('Iron')[0], 'mark-taken');
  const taken = journal.logs.entriesOn(tomorrow).flatMap(({ adherence }) => adherence);
  expect(taken.filter(({ name }) => name === 'Iron' || name === 'Zinc')).toHaveLength(2);
  expect(journal.queue.length).toBe(0);
});

test('warns in a notification if storage is too full for a dose that is ticked in one', async () => {
  const run = jest.spyOn(NativeStatement.prototype, 'runAsync').mockRejectedValue(new Error('full'));
  await pressAction(findScheduled('Iron')[0], 'mark-taken');
  run.mockRestore();
  expect(scheduled.get('phone_full').content.body).toBe(translations.phone_full);
});

test('offers no button on Android that opens the app, as a background task would handle it', async () => {
  const bloodSugar = { reminder_type: 'plan_reminder', type: 12, plan_name: 'Blood Glucose', time: tomorrow };
  const data = { type: 'schedule', data: JSON.stringify([bloodSugar]) };
  const buttons: string[] = [];
  for (const category of ['userAction', 'record']) {
    await notify({ id: 'value', title: '', body: '', at: noon, data, category });
    const { categoryIdentifier } = scheduled.get('value').content;
    buttons.push(...(categories.get(categoryIdentifier) ?? []));
  }
  expect(buttons).toEqual(Platform.OS === 'android' ? ['snooze'] : ['mark-taken', 'snooze', 'open']);
  scheduled.delete('value');
});

test('schedules nothing with an old time zone, and restarts as soon as it can', async () => {
  const timeZoneMock = jest.spyOn(timeZone, 'hasTimeZoneChanged').mockReturnValue(true);
  const before = [...scheduled.values()];
  await runTask('wake-up');
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(mockReload).toHaveBeenCalledTimes(1);
  // On Android, native code ends the process instead (`scripts/androidReminders`).
  expect(mockRestarts).toBe(Platform.OS === 'android' ? 0 : 1);
  expect([...scheduled.values()]).toEqual(before);

  AppState.currentState = 'active';
  await GlobalStore.renewNotifications();
  expect(mockRestarts).toBe(Platform.OS === 'android' ? 1 : 2);
  timeZoneMock.mockRestore();
});
