import { AppState, Platform } from 'react-native';
import { addDays, dayText, parseTime } from '@/domain/basics/dates';
import { reminderName } from '@/domain/reminders/reminderTexts';
import { readNotifiedReminders, isOpen } from '@/domain/reminders/reminderState';
import { handleBackgroundEvents } from '@/navigation/background';
import { startApp, startStore } from '@/navigation/startApp';
import { journal, session, sync } from '@/services/data';
import * as timeZone from '@/platform/timeZone';
import { httpClient } from '@/services/httpClient';
import { planItems } from '@/services/planItems';
import { takeReminder } from '@/services/quickLog';
import GlobalStore from '@/store/GlobalStore';
import { addDemoAccounts } from '../service/demo';
import { JournalService } from '../service/journalService';
import { Phone } from '../service/testPhone';
import { runTask, scheduled } from './shell';

/** Android begins the app anew in its activity: one that was woken without a screen has none. */
let mockBegun = 0;
const mockReload = jest.fn(async () => {
  if (Platform.OS === 'android' && AppState.currentState === 'background')
    throw new Error('The current activity is no longer available');
  mockBegun++;
});
jest.mock('expo', () => ({ ...jest.requireActual('expo'), reloadAppAsync: () => mockReload() }));

/** A notification as the phone keeps it. */
interface Scheduled {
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

/** What waits with this name in it, first things first. */
const waiting = (name: string) =>
  [...scheduled.values()]
    .filter(({ content }) => content.body.includes(name))
    .sort((a, b) => timeIn(a) - timeIn(b));
const timeIn = ({ content }: Scheduled): number => JSON.parse(content.data.scheduled).time;

/** A press on one of its actions, as Android hands it to a task. */
const pressOn = ({ identifier, content }: Scheduled, actionIdentifier: string) =>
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

test('a reminder is about an hour of the day, where the phone can say so', () => {
  const [{ trigger }] = waiting('Iron');
  const [year, month, day] = tomorrow.split('-').map(Number);
  const clock = { type: 'calendar', year, month, day, hour: 12, minute: 0, second: 0, repeats: false };
  expect(trigger).toEqual(Platform.OS === 'ios' ? clock : expect.objectContaining({ timestamp: noon }));
});

test('a dose that was changed on a computer rings as it is now, also on a phone that nobody opens', async () => {
  const account = service.findAccount('demo@example.com')!;
  const zinc = account.rows('items').find((row) => Object.values(row).includes('Zinc'))!;
  expect(waiting('Zinc')[0].content.body).toContain('Zinc 1 pill');
  const lower = (dose_q1: number) => account.put('items', zinc.id, { ...zinc, dose_q1 });
  lower(0.5);
  await runTask('wake-up');
  expect(waiting('Zinc')[0].content.body).toContain('Zinc 0.5 pills');
  lower(1);
  // Without a connection, what is known goes on ringing.
  const get = jest.spyOn(httpClient, 'get').mockRejectedValue(new Error('Network Error'));
  await runTask('wake-up');
  expect(waiting('Zinc')[0].content.body).toContain('Zinc 0.5 pills');
  get.mockRestore();
  await runTask('wake-up');
});

test('what was due while the phone was off comes when it is on again, without what was taken meanwhile', async () => {
  jest.useFakeTimers({ now: noon + 90 * 60_000, doNotFake: realTimers });
  const [missed] = waiting('Iron');
  const [zinc] = readNotifiedReminders(missed.content.data).filter((one) => reminderName(one) === 'Zinc');
  await takeReminder(zinc);
  await runTask('wake-up');
  const [late] = waiting('Iron');
  expect(scheduled.has(missed.identifier)).toBe(false);
  expect(late.trigger).toMatchObject({ type: 'date' });
  expect(late.content.body).not.toContain('Zinc');
  expect(timeIn(late) - Date.now()).toBeLessThan(60_000);
  // It waits for its moment, whatever wakes the app meanwhile.
  await runTask('wake-up');
  expect(waiting('Iron')[0]).toEqual(late);
});

test('whoever logs something and locks the phone at once has sent it', async () => {
  await startApp();
  await takeReminder(GlobalStore.REMINDERS.find(isOpen)!);
  expect(journal.queue.length).toBeGreaterThan(0);
  jest.mocked(AppState.addEventListener).mock.calls.forEach(([, listener]) => listener('background'));
  // Sooner than any timer of the app.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(journal.queue.length).toBe(0);
});

test('a dose that is ticked on its notification has reached the service when the phone falls asleep again', async () => {
  expect(journal.queue.length).toBe(0);
  await pressOn(waiting('Iron')[0], 'mark-taken');
  const taken = journal.logs.entriesOn(tomorrow).flatMap(({ adherence }) => adherence);
  expect(taken.filter(({ name }) => name === 'Iron' || name === 'Zinc')).toHaveLength(2);
  expect(journal.queue.length).toBe(0);
});

test('after a flight, an app that still has the clocks of home plans nothing by them, and begins anew as soon as it can', async () => {
  const hasFlown = jest.spyOn(timeZone, 'hasTimeZoneChanged').mockReturnValue(true);
  const before = [...scheduled.values()];
  await runTask('wake-up');
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(mockReload).toHaveBeenCalledTimes(1);
  // There, the phone's shell has ended it by now (`scripts/androidReminders`).
  expect(mockBegun).toBe(Platform.OS === 'android' ? 0 : 1);
  expect([...scheduled.values()]).toEqual(before);

  AppState.currentState = 'active';
  await GlobalStore.renewNotifications();
  expect(mockBegun).toBe(Platform.OS === 'android' ? 1 : 2);
  hasFlown.mockRestore();
});
