import { registerScreens } from '@/components/pages/hasScreen';
import { showToast } from '@/components/sheets/Toast';
import { dayText } from '@/domain/basics/dates';
import { reminderKey } from '@/domain/reminders/reminderState';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { createTakenIndex } from '@/domain/reminders/takenIndex';
import { appHooks } from '@/services/data';
import { takeFromNotification } from '@/services/quickLog';
import GlobalStore from '@/store/GlobalStore';
import { openTracker } from '@/store/openTracker';
import { AnnouncedReminders } from './NotificationHandlerModel';

jest.mock('@/components/sheets/Toast', () => ({ showToast: jest.fn() }));
jest.mock('@/services/quickLog', () => ({ takeFromNotification: jest.fn(async () => undefined) }));
jest.mock('@/store/openTracker', () => ({ openTracker: jest.fn() }));
const time = '2024-05-22 08:00:00';
const pills = ['A', 'B'].map((name, reminder_id) => ({
  reminder_type: 'supp_reminder',
  time,
  name,
  reminder_id,
}));
const mood = {
  reminder_type: 'plan_reminder',
  type: 12,
  plan_name: 'backend_mood',
  time,
  reminder_id: 7,
  stack_id: 4,
};
jest.mock('@/store/GlobalStore', () => ({
  existingReminders: jest.fn(),
  needsOwnTick: () => false,
  snoozeReminders: jest.fn(),
  notifItemSplicer: jest.fn(),
  stopRinging: jest.fn(async () => undefined),
  readNotificationPermission: jest.fn(),
  changeLocalNotificationFromApp: jest.fn(async () => undefined),
  notifItem: { data: { data: [] } },
}));

const goBack = jest.fn();
registerScreens([{ name: 'MoodTracker' }]);
const announce = (...reminders: object[]) => {
  jest.clearAllMocks();
  jest.mocked(GlobalStore.existingReminders).mockReturnValue(reminders as never);
  return new AnnouncedReminders({ navigate: jest.fn(), goBack });
};
const loggedReminders = () => jest.mocked(takeFromNotification).mock.calls.map(([reminder]) => reminder);

test('logs each dose once, however often it is tapped', async () => {
  const announced = announce(...pills);
  const touches = [announced.take(announced.rows[0]), announced.takeAll(), announced.takeAll()];
  await Promise.all([...touches, announced.take(announced.rows[1])]);
  expect(loggedReminders()).toEqual(pills);
  expect(goBack).toHaveBeenCalledTimes(1);
});

test('lists doses that were already taken, and does not ask for them', () => {
  const given = { ...pills[0], last_taken: '2024-05-22 08:03:00' };
  const announced = announce(given, pills[1], { ...mood, last_taken: time });
  expect([announced.rows, announced.takenDoses]).toEqual([[pills[1]], [given]]);
});

test('shows the plan of a dose if another child gets the same medication later', () => {
  const daily = { on_sun: 1, on_mon: 1, on_tue: 1, on_wed: 1, on_thu: 1, on_fri: 1, on_sat: 1 };
  const dose = (id: number, clock: string, med_name: string) => {
    const tracker_frequency = [{ id: 10 + id, dose_time: clock, ...daily }];
    return { id, stack_id: id, med_id: 3, med_name, dose_q1: 5, dose_u1: 5, tracker_frequency };
  };
  const supp_reminders = [
    dose(1, '08:00:00', 'Amoxicillin'),
    dose(2, '08:15:00', 'Amoxicillin'),
    dose(3, '08:00:00', 'Iron'),
  ];
  const reminders = { supp_reminders, plan_reminders: [], stack_reminders: [] } as never;
  const reminderBook = { reminders, taken: createTakenIndex(() => []) };
  const [mia, iron] = occurrencesOn('2024-05-22', reminderBook).filter(({ time: due }) =>
    due.includes('08:00'),
  );
  const announced = announce(mia, iron);
  Object.assign(GlobalStore, { reminderBook });
  expect([mia, iron].map((reminder) => announced.keysShowingPlan.has(reminderKey(reminder)))).toEqual([
    true,
    false,
  ]);
});

test('says for which day a reminder was ticked, and that a dose was taken only now', async () => {
  jest.useFakeTimers({ now: new Date(2024, 4, 23, 7, 55), doNotFake: ['setTimeout', 'nextTick'] });
  const soup = { ...mood, type: 3, plan_name: 'Soup' };
  const today = { ...pills[0], time: `${dayText()} 08:00:00` };
  const toasts = [];
  for (const reminder of [pills[0], soup, today]) {
    await announce(reminder).take(reminder as never);
    toasts.push(String(jest.mocked(showToast).mock.calls[0][0]).replaceAll('\u00a0', ' '));
  }
  expect(toasts).toEqual(['A: taken at 7:55 AM (for Wed)', 'Yesterday, 8:00 AM: Soup logged.', 'A logged.']);
  jest.useRealTimers();
  await announce(pills[0], pills[1]).takeAll();
  expect(showToast).toHaveBeenCalledWith('22 May 2024, 8:00 AM: 2 logged.');
});

test('says that all doses are ticked, keeps the row of a tracker, and opens it from there', async () => {
  const announced = announce(pills[0], mood);
  await announced.takeAll();
  expect(loggedReminders()).toEqual([pills[0]]);
  expect(showToast).toHaveBeenCalledWith('22 May 2024, 8:00 AM: 1 logged.');
  expect(goBack).not.toHaveBeenCalled();
  await announced.take(announced.rows[1]);
  const reminder = expect.objectContaining({ reminder_id: 7, time });
  expect(openTracker).toHaveBeenCalledWith(expect.anything(), 'mood', { planId: 4, reminder, pending: true });
});

test('leaves a stressful day out of “Mark all”, unless it is the only row', async () => {
  const [stress, pain, walk] = [
    { type: 8, plan_name: 'Stressful day' },
    { type: 4, plan_name: 'Back pain', isSymptom: true },
    { type: 1, plan_name: 'Walking' },
  ].map((item, place) => ({ ...mood, ...item, reminder_id: 20 + place }));
  const announced = announce(pills[0], stress, pain, walk);
  announced.setValue(pain as never, { value: '4' });
  await announced.takeAll();
  expect(loggedReminders()).toEqual([pills[0], pain, walk]);
  expect(announce(stress, { ...stress, reminder_id: 30 }).canTakeAll).toBe(false);

  const alone = announce(stress);
  await alone.takeAll();
  expect(loggedReminders()).toEqual([stress]);
});

test('removes the reminder of a whole plan when one of its doses is skipped', () => {
  const [ownPlan, otherPlan] = [1, 2].map((stack_id) => ({
    reminder_type: 'stack_reminder',
    id: 9,
    stack_id,
    time,
  }));
  const pill = { ...pills[0], stack_id: 1 };
  const announced = announce(ownPlan, otherPlan, pill);
  const notified = [ownPlan, otherPlan, pill];
  GlobalStore.notifItem = { data: { data: notified } };
  jest.mocked(GlobalStore.existingReminders).mockImplementation((of) => [...of]);
  jest.mocked(GlobalStore.notifItemSplicer).mockImplementation((place) => void notified.splice(place, 1));
  announced.skip(announced.rows[2]);
  expect(notified).toEqual([otherPlan]);
  GlobalStore.notifItem = { data: { data: [] } };
});

test('snoozes only once notifications are allowed', async () => {
  const announced = announce(pills[0]);
  const ask = jest.spyOn(appHooks, 'ask');
  const snooze = async () => {
    announced.setReminderToSnooze(announced.rows[0]);
    await announced.snooze(60_000);
    await announced.snoozeAll();
    return [ask, GlobalStore.snoozeReminders, goBack].map((call) => jest.mocked(call).mock.calls.length);
  };
  Object.assign(GlobalStore, { canRemind: false });
  expect(await snooze()).toEqual([2, 0, 0]);

  ask.mockResolvedValueOnce(true);
  jest
    .mocked(GlobalStore.readNotificationPermission)
    .mockImplementationOnce(async () => void Object.assign(GlobalStore, { canRemind: true }));
  expect(await snooze()).toEqual([3, 2, 1]);
});
