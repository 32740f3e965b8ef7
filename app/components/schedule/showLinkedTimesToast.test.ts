import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import type { ReminderTime } from '@/domain/records/records';
import { applyScheduleChange } from '@/domain/reminders/applyScheduleChange';
import { showToast } from '../sheets/Toast';
import { showLinkedTimesToast } from './showLinkedTimesToast';

jest.mock('../sheets/Toast', () => ({ showToast: jest.fn() }));
beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 4, 20, 6) }));
afterEach(() => jest.useRealTimers());

const may = (day: string) => (day ? `2024-05-${day}` : null);

/** "08: 10 mg, 20-22" */
function timeOf(text: string, place: number): ReminderTime {
  const [, hour, amount, first, last] = /^(\d+): (\d+) mg, (\d+)-(\d*)$/.exec(text)!;
  const days = { ...weekdayFlags(() => true), start_date: may(first), end_date: may(last) };
  const dose = { step_of: Number(hour), amount: Number(amount), amount_unit: 1 };
  return { id: place + 1, dose_time: `${hour}:00:00`, ...dose, ...days };
}

const twice = ['08: 10 mg, 20-22', '20: 10 mg, 20-22'];
const thenTwice = [...twice, '08: 5 mg, 23-', '20: 5 mg, 23-'];
const thenPause = [...twice, '08: 10 mg, 26-', '20: 10 mg, 26-'];
const taper = ['08: 10 mg, 20-22', '08: 7 mg, 23-25', '08: 5 mg, 26-'];
const thenOnce = [...twice, '14: 5 mg, 23-'];

test.each([
  ['a last day', twice, 1, { end_date: may('25') }, '8:00 AM and 8:00 PM, until 25 May'],
  ['a last day with a next step', thenTwice, 0, { end_date: may('25') }, '8:00 AM and 8:00 PM, until 25 May'],
  ['a last day before a pause', thenPause, 0, { end_date: may('24') }, '8:00 AM and 8:00 PM, from 28 May'],
  ['a first day', thenTwice, 2, { start_date: may('26') }, '8:00 AM and 8:00 PM, from 26 May'],
  [
    'a first day of a single dose that replaces two',
    thenOnce,
    2,
    { start_date: may('26') },
    '8:00 AM and 8:00 PM, until 25 May',
  ],
  [
    'a last day with a next step at another hour',
    thenOnce,
    0,
    { end_date: may('25') },
    '8:00 AM and 8:00 PM, until 25 May',
  ],
])('tells the changed days and which times they hold for: %s', (_, texts, place, days, expected) => {
  const before = texts.map(timeOf);
  const medication = { id: 1, dose_q1: 10, dose_u1: 1, start_date: may('20'), tracker_frequency: before };
  const change = {
    original: before[place],
    requested: { ...before[place], ...days },
    medication,
    saved: medication,
  };
  showLinkedTimesToast(change, before, applyScheduleChange(before, change, new Date()), () => undefined);
  expect(showToast).toHaveBeenLastCalledWith(expected, expect.objectContaining({ isWaiting: true }));
});

test.each([
  [
    'stays after a pause',
    ['08: 10 mg, 20-22', '08: 10 mg, 26-'],
    0,
    '10 mg, 20-21',
    '10 mg, from 26 May',
    '25',
  ],
  ['moves along with a taper', taper, 0, '10 mg, 20-21', '5 mg, from 25 May', '26'],
  ['moves along with a step that replaces the first', taper, 1, '7 mg, 20-25', '5 mg, from 23 May', '26'],
])(
  'names the next step if it %s, and offers the other day',
  (_, texts, place, edited, expected, otherDay) => {
    const before = texts.map(timeOf).map((time) => ({ ...time, step_of: 1 }));
    const medication = { id: 1, dose_q1: 10, dose_u1: 1, start_date: may('20'), tracker_frequency: before };
    const { start_date, end_date } = timeOf(`08: ${edited}`, 0);
    const requested = { ...before[place], start_date, end_date };
    const change = { original: before[place], requested, medication, saved: medication };
    const saveTimes = jest.fn();
    showLinkedTimesToast(change, before, applyScheduleChange(before, change, new Date()), saveTimes);
    const [text, options] = jest.mocked(showToast).mock.calls.at(-1)!;
    expect([text, options!.action!.text, options!.isWaiting]).toEqual([
      expected,
      `From ${otherDay} May`,
      false,
    ]);
    options!.action!.onPress();
    expect(saveTimes.mock.lastCall![0].at(-1).start_date).toContain(may(otherDay));
  },
);

test.each([
  ['on which two steps would be taken at once', '08: 5 mg, 26-', 'none', '25', '7 mg, 26 May – 28 May'],
  [
    'on which a step would come before the one it follows',
    '08: 5 mg, 26-27',
    undefined,
    '28',
    '7 mg, 29 May – 31 May',
  ],
])('offers no other day %s', (_, lastStep, last_day, end, expected) => {
  const before = ['08: 10 mg, 20-22', '08: 7 mg, 23-25', lastStep].map(timeOf);
  const times = before.map((time) => ({ ...time, step_of: 1, last_day }));
  const medication = { id: 1, dose_q1: 10, dose_u1: 1, start_date: may('20'), tracker_frequency: times };
  const requested = { ...times[0], end_date: may(end) };
  const change = { original: times[0], requested, medication, saved: medication };
  showLinkedTimesToast(change, times, applyScheduleChange(times, change, new Date()), () => undefined);
  expect(showToast).toHaveBeenLastCalledWith(expected, expect.objectContaining({ action: undefined }));
});

test('names the times that end later than the edited one, and offers its last day for all', () => {
  const before = [...thenTwice, '14: 10 mg, 20-21'].map(timeOf);
  const medication = { id: 1, dose_q1: 10, dose_u1: 1, start_date: may('20'), tracker_frequency: before };
  const requested = { ...before[0], end_date: may('21') };
  const change = { original: before[0], requested, medication, saved: medication };
  const saveTimes = jest.fn();
  showLinkedTimesToast(change, before, applyScheduleChange(before, change, new Date()), saveTimes);
  const [text, options] = jest.mocked(showToast).mock.calls.at(-1)!;
  expect([text, options!.action!.text]).toEqual(['8:00 PM, until 22 May', 'Until 21 May']);
  options!.action!.onPress();
  const days = saveTimes.mock.lastCall![0].map((time: ReminderTime) => [time.start_date, time.end_date]);
  expect(days).toEqual([
    [may('20'), may('21')],
    [may('20'), may('21')],
    [may('22'), null],
    [may('22'), null],
    [may('20'), may('21')],
  ]);
});

test('waits to be closed if a longer course has moved the next step at both hours', () => {
  const before = thenTwice.map(timeOf);
  const medication = { id: 1, dose_q1: 10, dose_u1: 1, start_date: may('20'), tracker_frequency: before };
  const requested = timeOf('08: 10 mg, 23-25', 4);
  const added = { ...requested, id: undefined, step_of: undefined };
  const change = { requested: added, replaces: [before[0]], medication, saved: medication };
  showLinkedTimesToast(change, before, applyScheduleChange(before, change, new Date()), () => undefined);
  const options = expect.objectContaining({ isWaiting: true });
  expect(showToast).toHaveBeenLastCalledWith('5 mg, from 26 May', options);
});
