// Tests which reminders "Mark all" logs. The rule is the same on Today, on the page of a notification, and
// for the notification's own button.
import { apiEndpoints } from '@/config/apiEndpoints';
import { showToast } from '@/components/sheets/Toast';
import { parseTime } from '@/domain/basics/dates';
import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import type { DayReminder } from '@/domain/records/dayReminders';
import type { RemindersPayload } from '@/domain/records/records';
import { readNotifiedReminders, isOpen } from '@/domain/reminders/reminderState';
import { nameInPlan } from '@/domain/reminders/reminderTexts';
import { describeReminder } from '@/domain/today/rowState';
import { appState } from '@/platform/appState';
import { notifications } from '@/platform/notifications';
import { journal } from '@/services/data';
import { takeFromNotification } from '@/services/quickLog';
import { TodayModel } from '@/screens/Today/TodayModel';
import { AvailableScreens, type Navigation } from '@/screens/Today/AvailableScreens';
import GlobalStore from '@/store/GlobalStore';
import { AnnouncedReminders } from './NotificationHandlerModel';

// With the module mocked, showToast shows nothing and only records its calls, so the tests can
// read the last text back with lastCall.
jest.mock('@/components/sheets/Toast');
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

/** Only the date is faked. */
const realTimers: FakeableAPI[] = ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate', 'nextTick', 'queueMicrotask', 'performance']; // prettier-ignore
const weekdays = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];
/** Turns "Mon 08:02" into a time in a certain week of May. */
const toTimeText = (text: string): string => {
  const [weekday, clock] = text.split(' ');
  // May 18, 2026 is a Monday, and the shift by 6 makes Monday day 0 and Sunday day 6. "Wed 08:02"
  // has index 3, (3 + 6) % 7 = 2, and becomes "2026-05-20 08:02:00".
  return `2026-05-${18 + ((weekdays.indexOf(weekday) + 6) % 7)} ${clock}:00`;
};
async function setTime(text: string): Promise<void> {
  // setTimeout has to stay real: the notification's page waits 450 ms before it removes ticked
  // rows, and with a faked timer that wait would never end.
  jest.useFakeTimers({ now: parseTime(toTimeText(text)), doNotFake: realTimers });
  // The store's reminders depend on the date, so they are loaded again whenever the clock is
  // moved.
  await GlobalStore.reloadReminders();
}

/**
 * The hours at which each plan has the same medication, "08:00 20:00". A weekly one also has its day:
 * "Mon 08:00".
 */
type Plans = Record<string, string>;

/**
 * Zinc and Iron of the plan "Mine" are due along with the pill. Without them, a single open pill
 * would be the only row on the notification's page, and "Mark all" logs an only row regardless of
 * other plans.
 */
function remindersOf(plans: Plans, due: string): RemindersPayload {
  const item = (id: number, stack_name: string, name: string, hours: string) => {
    const [day] = hours.split(' ').filter((word) => weekdays.includes(word));
    // Without a weekday in the text, `day` is undefined and every flag is set, so the plan is
    // daily. "Mon 08:00" sets Monday's flag alone.
    const flags = weekdayFlags((weekday) => !day || weekdays[weekday] === day);
    const clocks = hours.split(' ').filter((part) => part !== day);
    // Ids stay unique across plans while each has at most ten hours: the second plan's times get
    // 20 and 21, Zinc's gets 50.
    const times = clocks.map((clock, place) => ({ id: 10 * id + place, dose_time: `${clock}:00`, ...flags }));
    const stack_id = stack_name === 'Mine' ? 9 : id;
    // Every Pill shares med_id 3, whatever its plan; this is what makes the plans' doses the same
    // medication. Zinc and Iron keep their own ids, 5 and 6.
    return { id, stack_id, stack_name, med_id: name === 'Pill' ? 3 : id, med_name: name, dose_q1: 1, dose_u1: 1, tracker_frequency: times }; // prettier-ignore
  };
  const own = Object.entries(plans).map(([plan, hours], place) => item(place + 1, plan, 'Pill', hours));
  const others = ['Zinc', 'Iron'].map((name, place) => item(place + 5, 'Mine', name, due));
  return { supp_reminders: [...own, ...others], plan_reminders: [], stack_reminders: [] } as never;
}

/**
 * Compares the whole time text, and includes reminders that are already answered. Callers that
 * want the open ones filter with isOpen.
 */
const dueAt = (time: string) => GlobalStore.REMINDERS.filter((reminder) => reminder.time === time);
const press = (reminders: readonly DayReminder[]) => {
  const notification = { id: '1', title: '', body: '', data: { type: 'schedule', data: JSON.stringify(reminders) } }; // prettier-ignore
  return GlobalStore.answerPress({ action: 'mark-taken', notification });
};
/**
 * Returns one list per pending notification, so that a test can tell two separate notifications
 * from one that names both doses.
 */
const listRepeated = async () =>
  (await notifications.pending())
    .filter(({ id }) => id.startsWith('snooze'))
    .map(({ data }) => readNotifiedReminders(data));

const markAllWays: Record<string, (time: string) => Promise<unknown>> = {
  'on Today': (time) =>
    new TodayModel(new AvailableScreens({ getState: () => ({ routeNames: [] }) } as never as Navigation), jest.fn()).tickAll(time), // prettier-ignore
  'on the notification’s page': (time) => {
    // The page reads its reminders from the store's notifItem, so this must be set before takeAll
    // runs.
    GlobalStore.notifItemUpdate({ data: { data: JSON.stringify(dueAt(time)) } });
    return new AnnouncedReminders({ navigate: jest.fn(), goBack: jest.fn() }).takeAll();
  },
  'by a press on the notification': (time) => press(dueAt(time)),
};

beforeAll(() => {
  Object.assign(globalThis, { Notification: class { static permission = 'granted'; close() {} } }); // prettier-ignore
  journal.onChange((keys, source) => void GlobalStore.followRecords(keys, source));
  jest.spyOn(appState, 'current').mockReturnValue('background');
  GlobalStore.updateUserId(7);
});
afterEach(() => jest.useRealTimers());

/**
 * Creates the plans, and logs the earlier doses in `taken`, such as "Mia Wed 08:02". Resolves with the
 * reminders that are due at `due`.
 */
async function setUpReminders(plans: Plans, taken: readonly string[], due: string): Promise<DayReminder[]> {
  // The store, the journal and the notifications are shared by all tests, so each setup empties
  // them first, at the date of the case.
  jest.useFakeTimers({ now: parseTime(toTimeText(due)), doNotFake: realTimers });
  await journal.load();
  await journal.clear();
  await notifications.cancelAll();
  GlobalStore.leftOut = [];
  const reminders = remindersOf(plans, due.slice(4));
  // Keyed by plan id, so Zinc and Iron give one entry: for two children, the map is 1 Mia, 2 Ben,
  // 9 Mine.
  const names = new Map(reminders.supp_reminders.map(({ stack_id, stack_name }) => [stack_id, stack_name]));
  await journal.change('server', (tx) => {
    const stacks = [...names].map(([id, name]) => ({ id, name: String(name) }));
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, stacks);
    tx.set(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, reminders);
  });
  for (const doseText of taken) {
    // The first word is the plan, so plan names in `taken` must be a single word.
    const [plan, ...moment] = doseText.split(' ');
    await setTime(moment.join(' '));
    // Times have a fixed width, so comparing them as text orders them correctly.
    const open = GlobalStore.REMINDERS.filter(
      ({ stack_name, time }) => stack_name === plan && time <= toTimeText(moment.join(' ')),
    );
    // Logs the plan's last dose due by then: "Mia Wed 17:00" with doses at 8:00, 14:00 and 20:00
    // answers the one of 14:00. The entry must match a reminder.
    await takeFromNotification(open.at(-1)!);
  }
  // This may set the clock back: a dose logged at 8:02 then lies two minutes ahead of a case due
  // at 8:00.
  await setTime(due);
  return dueAt(toTimeText(due));
}

/**
 * Doses in `taken` are logged in the order given. Without openPlan, "Mark all" must leave nothing
 * open; without rowText, the row's text isn't checked.
 */
interface Case {
  plans: Plans;
  taken?: string[];
  due: string;
  /** The plan whose dose stays open after "Mark all". */
  openPlan?: string;
  /** What the row of the dose says about the other plan's. */
  rowText?: string;
}

const mornings = { Morning: '07:00', Evening: '20:00' };
const children = (hours: string): Plans => ({ Mia: hours, Ben: hours });
const bothGiven = ['Mia Wed 08:02', 'Ben Wed 08:15'];

/**
 * The time since the other dose doesn't decide alone. Six hours after 2 PM, the once-daily evening
 * dose stays open, while children with three doses a day get theirs after less than six. A weekly
 * dose stays open even after 48 hours.
 */
const cases: Record<string, Case> = {
  'one pill in two plans, just logged for one of them': {
    plans: { Heart: '08:00', Old: '08:00' },
    taken: ['Heart Wed 08:02'],
    due: 'Wed 08:00',
    openPlan: 'Old',
    rowText: 'also taken at 8:02 AM (Heart)',
  },
  'the evening dose, if another plan has the morning dose': {
    plans: mornings,
    taken: ['Morning Wed 07:05'],
    due: 'Wed 20:00',
    rowText: 'also taken at 7:05 AM (Morning)',
  },
  'the next morning’s dose, if another plan has the evening dose': {
    plans: mornings,
    taken: ['Morning Tue 07:05', 'Evening Tue 20:10'],
    due: 'Wed 07:00',
    rowText: 'also taken at 8:10 PM (Tue, Evening)',
  },
  'the evening dose, after the morning dose of another plan was taken at 2 PM': {
    plans: mornings,
    taken: ['Morning Wed 14:00'],
    due: 'Wed 20:00',
    openPlan: 'Evening',
    rowText: 'also taken at 2:00 PM (for 7:00 AM, Morning)',
  },
  'two children’s doses, both open': { plans: children('08:00 20:00'), due: 'Wed 08:00' },
  'two children’s doses, one of them just logged': {
    plans: children('08:00 20:00'),
    taken: ['Mia Wed 08:02'],
    due: 'Wed 08:00',
    openPlan: 'Ben',
  },
  'two children’s next doses, of two a day': {
    plans: children('08:00 20:00'),
    taken: bothGiven,
    due: 'Wed 20:00',
  },
  'two children’s next doses, of three a day': {
    plans: children('08:00 14:00 20:00'),
    taken: bothGiven,
    due: 'Wed 14:00',
  },
  'two children’s next doses, of four a day': {
    plans: children('02:00 08:00 14:00 20:00'),
    taken: bothGiven,
    due: 'Wed 14:00',
  },
  'vitamin D, if the other parent gave it in the morning': {
    plans: { Mum: '08:00', Dad: '19:00' },
    taken: ['Mum Wed 08:05'],
    due: 'Wed 19:00',
    rowText: 'also taken at 8:05 AM (Mum)',
  },
  'methotrexate, taken two days before for another plan': {
    plans: { One: 'Mon 08:00', Two: 'Wed 08:00' },
    taken: ['One Mon 08:00'],
    due: 'Wed 08:00',
    openPlan: 'Two',
    rowText: 'also taken at 8:00 AM (Mon, One)',
  },
};

describe.each(Object.keys(markAllWays))('logs all reminders %s', (way) => {
  test.each(Object.keys(cases))('%s', async (name) => {
    const { plans, taken = [], due, openPlan = '', rowText = '' } = cases[name];
    const open = (await setUpReminders(plans, taken, due)).filter(isOpen);
    const others = open.map((reminder) =>
      describeReminder(reminder, { others: GlobalStore.otherDosesOf(reminder) }),
    );
    // Times are formatted with no-break spaces, which would not match the plain ones in rowText.
    expect(others.join().replaceAll('\u00a0', ' ')).toContain(rowText);
    await markAllWays[way](toTimeText(due));
    const after = dueAt(toTimeText(due)).filter(isOpen);
    // The joined names also prove that Zinc and Iron were logged: if one were still open, "Mine"
    // would appear in the text.
    expect(after.map(({ stack_name }) => stack_name).join()).toBe(openPlan);
  });
});

test('names the dose that was left out, and asks for it again in a notification of its own', async () => {
  await setUpReminders(children('08:00 20:00'), ['Mia Wed 08:02'], 'Wed 08:00');
  const time = toTimeText('Wed 08:00');
  await markAllWays['on Today'](time);
  const words = '2 logged. Not logged yet: Pill (Ben)';
  expect(jest.mocked(showToast).mock.lastCall![0]).toBe(words);
  // The first run has logged Zinc and Iron, so the same state is built again for the other way.
  await setUpReminders(children('08:00 20:00'), ['Mia Wed 08:02'], 'Wed 08:00');
  await markAllWays['on the notification’s page'](time);
  expect(jest.mocked(showToast).mock.lastCall![0]).toBe(words);

  const due = await setUpReminders(children('08:00 20:00'), ['Mia Wed 08:02'], 'Wed 08:00');
  const [zinc] = due.filter(({ stack_name }) => stack_name === 'Mine');
  // Skipping Zinc stops its ringing but logs nothing. It therefore stays open to the end, and must
  // not appear in the repeated notification.
  await GlobalStore.stopRinging([zinc], true);
  // The notification had named the doses of both children.
  await press(due);
  const again = await listRepeated();
  expect(again.map((all) => all.map(nameInPlan))).toEqual([['Pill (Ben)']]);
  // Named alone in its notification, Ben's dose is logged this time, though Mia's was taken just
  // before.
  await press(again[0]);
  expect(dueAt(time).filter(isOpen).map(nameInPlan)).toEqual(['Zinc (Mine)']);
});

test('repeats two left-out doses in separate notifications, as one press for both would leave them out again', async () => {
  const late = ['Mia Wed 17:00', 'Ben Wed 17:01'];
  await press(await setUpReminders(children('08:00 14:00 20:00'), late, 'Wed 20:00'));
  const again = await listRepeated();
  // Sorted, as the order of the two notifications doesn't matter.
  expect(again.map((all) => all.map(nameInPlan)).sort()).toEqual([['Pill (Ben)'], ['Pill (Mia)']]);
});

test('leaves out a whole plan if one of its doses is left out', async () => {
  await setUpReminders({ Heart: '08:00', Old: '08:00' }, ['Heart Wed 08:02'], 'Wed 08:00');
  // Plan 2 is "Old", the second key above, and 9 is "Mine". Each gets a reminder for the whole
  // plan at the time of its doses.
  const wholes = [2, 9].map((id) => ({ id, stack_id: id, stack_name: id === 2 ? 'Old' : 'Mine', dose_time: '08:00:00' })); // prettier-ignore
  const reminders = journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT)!;
  const stack_reminders = wholes as never;
  await journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, { ...reminders, stack_reminders }),
  );
  await GlobalStore.reloadReminders();
  await press(dueAt(toTimeText('Wed 08:00')));
  // "Old" appears twice: once for its pill and once for the whole plan, which can't count as done
  // while the pill is open. The repeated notification names just the pill.
  expect(dueAt(toTimeText('Wed 08:00')).filter(isOpen).map(({ stack_name }) => stack_name)).toEqual(['Old', 'Old']); // prettier-ignore
  expect((await listRepeated()).map((all) => all.map(nameInPlan))).toEqual([['Pill (Old)']]);
});
