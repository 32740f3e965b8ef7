/*
 * Checks when nudges, lesson notices and refill warnings are due and what they say. The code under
 * test schedules into a real notification list kept in memory, and the tests read back what is
 * pending. A fake clock fixes the current time, and a map stands in for the journal's records. The
 * list is new for each test, but calls within a test add to the same one.
 */
import dayjs from 'dayjs';
import { apiEndpoints } from '@/config/apiEndpoints';
import { createMemoryStorage } from '@/platform/memoryStorage';
import { createNotificationList } from '@/platform/notificationList';
import { notifications } from '@/platform/notifications';
import { announceLesson, scheduleNudges } from './nudges';
import { updateRefillNotifications } from './refills';

jest.mock('@/platform/notifications', () => ({ notifications: {} }));
const mockRecords = new Map<string, unknown>();
jest.mock('../data', () => ({ journal: { get: (key: string) => mockRecords.get(key) } }));

beforeEach(() => {
  const list = createNotificationList({
    storage: createMemoryStorage(),
    show: () => undefined,
    setTimer: () => undefined,
  });
  // Fills the mocked object instead of replacing it, as the modules under test have already
  // imported that object.
  Object.assign(notifications, list);
});
afterEach(() => jest.useRealTimers());

/** Returns the pending notifications with these ids as "day+hour:minute". */
async function pending(clock: string, make: () => Promise<void>): Promise<Record<string, string>> {
  // The clock must stand before `make` runs, since the times are counted from now.
  jest.useFakeTimers({
    now: dayjs(`2024-05-12 ${clock}`).toDate(),
    doNotFake: ['nextTick', 'queueMicrotask'],
  });
  await make();
  const rows = await notifications.pending();
  // Counts from 12 May by the day of the month, so 23 May gives 11. This works only for times
  // within May.
  const text = (time: number) => `${dayjs(time).date() - 12}+${dayjs(time).format('HH:mm')}`;
  // Number-like keys are sorted in ascending order, so the first value belongs to the lowest id.
  return Object.fromEntries(rows.map(({ id, time }) => [id, text(time)]));
}

test('schedules nudges in the daytime, and today’s only if its time is still ahead', async () => {
  expect(await pending('13:00', () => scheduleNudges('checkInToday'))).toEqual({ 2000: '0+14:00' });
  // Nudge 1999 is planned for 9:00, which moves by 10 hours to 19:00. The nudge from the call
  // before may still be pending, so this match allows further ids.
  expect(await pending('13:00', () => scheduleNudges('checkIn'))).toMatchObject({
    2001: '1+14:00',
    2003: '4+14:00',
    1999: '6+19:00',
  });
  await notifications.cancelAll();
  expect(await pending('15:00', () => scheduleNudges('checkInToday'))).toEqual({});
  await notifications.cancelAll();
  // Three hours after 19:30 is 22:30, and 13 hours more make it 11:30 the next day. A time of
  // 11:00 already counts as day and stays.
  expect(await pending('19:30', () => scheduleNudges('login'))).toEqual({
    0: '1+11:30',
    1: '1+11:00',
    2: '2+11:00',
  });
  expect(await pending('21:00', () => announceLesson({ name: 'Sleep' }, false))).toMatchObject({
    4000: '2+11:55',
  });
});

test('does not name the lesson if the user keeps reminders private', async () => {
  mockRecords.set(apiEndpoints.GET_USER_SETTINGS, [{ isGenericNotification: true }]);
  await announceLesson({ name: 'Living with migraine' }, false);
  // The text was fixed on scheduling, so the setting can go before the check and can't leak into
  // later tests if that fails.
  mockRecords.clear();
  expect((await notifications.pending())[0].body).toBe(
    'It’s time for something you planned. Tap to see what.',
  );
});

const plan = { id: 1, name: 'Heart' };
/**
 * By default the medication is due for a refill warning; `fields` comes last to override that.
 */
const pill = (name: string, fields: object) => ({
  med_name: name,
  refill_status: 1,
  total_doses: 3,
  ...fields,
});
const has = (...trackers: object[]) => {
  // The second plan is deleted, so its medication must not appear in a warning although it is
  // running out.
  mockRecords.set(apiEndpoints.GET_PLAN_LIST_STACK, [plan, { id: 2, is_deleted: 1 }]);
  mockRecords.set(`${apiEndpoints.GET_STACK_ALL_INFO}1`, { trackers });
  mockRecords.set(`${apiEndpoints.GET_STACK_ALL_INFO}2`, { trackers: [pill('Of a deleted plan', {})] });
};

test('names the medications that run out, and cancels the warnings when none does', async () => {
  // B has only an `ele_name`, C has no doses left and still counts, and Full has too many to be
  // named.
  has(
    pill('A', {}),
    pill('', { ele_name: 'B' }),
    pill('C', { total_doses: 0 }),
    pill('Full', { total_doses: 90 }),
  );
  expect(await pending('09:30', updateRefillNotifications)).toMatchObject({
    2600: '0+10:00',
    2601: '1+10:00',
    2605: '11+10:00',
  });
  expect((await notifications.pending())[0].body).toBe('💊 It’s time to get a refill for A, B and C.');
  // At most one warning a day: after 10:00, the next one comes tomorrow.
  for (const clock of ['10:45', '14:00', '23:20'])
    expect(Object.values(await pending(clock, updateRefillNotifications))[0]).toBe('1+10:00');
  // No warning of a medication that ends before it runs out.
  has(pill('A', { end_date: '2024-05-11' }), pill('B', { end_date: '2024-05-14' }));
  // A ended the day before. The exact list also shows that an update removes earlier warnings, as
  // nothing else cancels them here.
  expect(Object.keys(await pending('12:00', updateRefillNotifications))).toEqual(['2601', '2602']);
  expect((await notifications.pending())[0].body).not.toContain('A');
  has(pill('A', { refill_status: 0 }));
  expect(await pending('12:00', updateRefillNotifications)).toEqual({});

  // Names the person if another one takes the same medication.
  has(pill('A', {}));
  // Must follow `has`, which would overwrite this list of plans.
  mockRecords.set(apiEndpoints.GET_PLAN_LIST_STACK, [plan, { id: 3, name: 'Mum', dependent_id: 7 }]);
  mockRecords.set(`${apiEndpoints.GET_STACK_ALL_INFO}3`, { trackers: [pill('A', {})] });
  await pending('09:30', updateRefillNotifications);
  expect((await notifications.pending())[0].body).toBe('💊 It’s time to get a refill for A and A (Mum).');
});
