import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import type { ReminderTime } from '@/domain/records/records';
import { applyScheduleChange } from '@/domain/reminders/applyScheduleChange';
import { showToast } from '../sheets/Toast';
import { showPreviousDoseToast } from './showPreviousDoseToast';

jest.mock('../sheets/Toast', () => ({ showToast: jest.fn() }));
beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 4, 22, 6) }));
afterEach(() => jest.useRealTimers());

const daily = { ...weekdayFlags(() => true), dose_time: '08:00:00', amount_unit: 1, step_of: 1 };
const before: ReminderTime[] = [
  { ...daily, id: 1, amount: 20, start_date: '2024-05-01', end_date: '2024-05-20', last_day: 'none' },
  { ...daily, id: 2, amount: 50, start_date: '2024-05-21', end_date: null },
];

test('continues the 20 mg when the 50 mg that began yesterday are postponed, unless the user chooses "No dose"', () => {
  const medication = { id: 1, dose_q1: 20, dose_u1: 1, start_date: '2024-05-01', tracker_frequency: before };
  const requested = { ...before[1], start_date: '2024-05-27' };
  const change = { original: before[1], requested, medication, saved: medication };
  const keep = jest.fn();
  showPreviousDoseToast(change, before, applyScheduleChange(before, change, new Date()), keep);
  const [text, options] = jest.mocked(showToast).mock.lastCall!;
  expect([text, options!.action!.text]).toEqual(['20 mg, until 26 May', 'No dose']);
  options!.action!.onPress();
  expect(keep.mock.lastCall[0].map(({ end_date }: ReminderTime) => end_date)).toEqual(['2024-05-20', null]);
});

test('offers "No dose", at both hours, also when the 50 mg that begin today are postponed beyond their last day', () => {
  const morning: ReminderTime[] = [
    { ...before[0], end_date: '2024-05-21' },
    { ...before[1], start_date: '2024-05-22', end_date: '2024-05-28', last_day: 'none' },
    { ...before[1], id: 3, amount: 30, start_date: '2024-05-29' },
  ];
  const evening = { dose_time: '20:00:00', step_of: 4 };
  const times = [...morning, ...morning.map((time) => ({ ...time, ...evening, id: Number(time.id) + 3 }))];
  const medication = { id: 1, dose_q1: 20, dose_u1: 1, start_date: '2024-05-01', tracker_frequency: times };
  const requested = { ...times[1], start_date: '2024-05-29', end_date: '2024-06-04' };
  const change = { original: times[1], requested, medication, saved: medication };
  const keep = jest.fn();
  showPreviousDoseToast(change, times, applyScheduleChange(times, change, new Date()), keep);
  jest.mocked(showToast).mock.lastCall![1]!.action!.onPress();
  const days = keep.mock.lastCall[0].map((time: ReminderTime) => [time.start_date, time.end_date]);
  const paused = [
    ['2024-05-01', '2024-05-21'],
    ['2024-05-29', '2024-06-04'],
    ['2024-06-05', null],
  ];
  expect(days).toEqual([...paused, ...paused]);
});

test('continues the 20 mg, too, if the same reminder was changed from 20 mg to 50 mg', () => {
  const [past, [raised]] = [before.slice(0, 1), before.slice(1)].map((times) =>
    times.map((time) => ({ ...time, id: 1, start_date: '2024-05-01', end_date: null, last_day: undefined })),
  );
  const medication = {
    id: 1,
    dose_q1: 20,
    dose_u1: 1,
    start_date: '2024-05-01',
    tracker_frequency: [raised],
  };
  const saved = { ...medication, past_times: [{ ...past[0], until: '2024-05-20' }] };
  const change = { original: raised, requested: { ...raised, start_date: '2024-05-27' }, medication, saved };
  const keep = jest.fn();
  showPreviousDoseToast(change, [raised], applyScheduleChange([raised], change, new Date()), keep);
  const [text, options] = jest.mocked(showToast).mock.lastCall!;
  expect(text).toBe('20 mg, until 26 May');
  options!.action!.onPress();
  expect(keep.mock.lastCall[0]).toMatchObject([{ amount: 50, start_date: '2024-05-27' }]);
});
