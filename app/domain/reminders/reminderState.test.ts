import { parseTime } from '../basics/dates';
import { localIdAt } from '../records/localIds';
import { refreshReminders, withoutTimesAddedLate, findNotificationExpiry } from './reminderState';
import type { DayReminder } from '../records/dayReminders';

const time = '2024-05-22 12:00:00';
const pill = (reminder_id: number, name = 'Ramipril') =>
  ({ reminder_type: 'supp_reminder', reminder_id, name, stack_name: 'Heart', time }) as DayReminder;
const service = 1_000_000;

test.each<[string, DayReminder[], DayReminder[], number[]]>([
  [
    'one of two of a name was deleted',
    [pill(service + 1), pill(service + 2)],
    [pill(service + 2)],
    [service + 2],
  ],
  ['the other one has a notification of its own', [pill(service + 1)], [pill(service + 2)], []],
  [
    'both got the service’s numbers',
    [pill(localIdAt(1)), pill(localIdAt(2))],
    [pill(service + 1), pill(service + 2)],
    [service + 1, service + 2],
  ],
  [
    'one got its number, the other was deleted',
    [pill(localIdAt(1)), pill(localIdAt(2))],
    [pill(service + 2)],
    [service + 2],
  ],
  ['another pill stands at its time', [pill(localIdAt(1))], [pill(service + 1, 'Aspirin')], []],
])('refreshes the reminders of a notification: %s', (_, announced, due, standing) => {
  const found = refreshReminders(announced, () => due);
  expect(found.map((reminder) => 'reminder_id' in reminder && reminder.reminder_id)).toEqual(standing);
});

test('keeps a missed notification for a day, or for good if a medication isn’t taken daily', () => {
  const daily = { ...pill(1), isDaily: true } as DayReminder;
  const weekly = { ...pill(2), isDaily: false } as DayReminder;
  expect([[daily], [daily, weekly]].map(findNotificationExpiry)).toEqual([
    parseTime('2024-05-23 12:00:00').getTime(),
    undefined,
  ]);
});

// Added at noon: "-" had passed by then, "x" is taken.
test.each<[string, hours: string[], listed: string[]]>([
  [
    'of three hours that had passed, the last one',
    ['03:00-', '07:00-', '11:00-', '20:00'],
    ['11:00-', '20:00'],
  ],
  ['none, once the first one was taken for 11:00', ['03:00-', '11:00-x', '19:00'], ['11:00-x', '19:00']],
  ['… or for an hour that was still to come', ['04:00-', '12:30x', '20:30'], ['12:30x', '20:30']],
  ['what was missed, as it was there before', ['07:00', '12:00', '20:00x'], ['07:00', '12:00', '20:00x']],
])('lists %s', (_, hours, listed) => {
  const due = hours.map((hour) => ({
    ...pill(1),
    type: 0,
    id: 1,
    time: `2024-05-22 ${hour.slice(0, 5)}:00`,
    isFromBefore: hour.includes('-'),
    last_taken: hour.includes('x') ? time : null,
  })) as DayReminder[];
  const other = { ...due[0], id: 2 };
  expect(withoutTimesAddedLate([other, ...due])).toEqual([
    other,
    ...due.filter((_, place) => listed.includes(hours[place])),
  ]);
});

test('lists an hour that had passed until the next dose is due', () => {
  const [morning, evening] = ['07', '20'].map((hour) => ({
    ...pill(1),
    type: 0,
    id: 1,
    time: `2024-05-22 ${hour}:00:00`,
    isFromBefore: hour === '07',
  })) as DayReminder[];
  expect(withoutTimesAddedLate([morning, evening], '2024-05-22 19:59:00')).toEqual([morning, evening]);
  expect(withoutTimesAddedLate([morning, evening], '2024-05-22 20:00:00')).toEqual([evening]);
});
