import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import { applyScheduleChange } from '@/domain/reminders/applyScheduleChange';
import { showToast } from '../sheets/Toast';
import { showReplacementToast } from './showReplacementToast';

jest.mock('../sheets/Toast', () => ({ showToast: jest.fn() }));

const now = new Date(2024, 4, 20, 14, 30);
beforeAll(() => jest.useFakeTimers({ now }));
afterAll(() => jest.useRealTimers());

const evening = {
  id: 7,
  dose_time: '20:00:00',
  ...weekdayFlags(() => true),
  start_date: '2024-05-01',
};
const medication = { id: 1, dose_q1: 50, dose_u1: 1, tracker_frequency: [evening] };

test('names the replacing dose when the last day of the replaced one is removed', () => {
  const other = { ...evening, id: undefined, amount: 100, amount_unit: 1, start_date: '2024-05-27' };
  const times = applyScheduleChange(
    [evening],
    { requested: other, replaces: [evening], medication, saved: medication },
    now,
  );
  const [original] = times;
  expect(original.end_date).toBe('2024-05-26');
  const texts = [{ end_date: null }, { end_date: '2024-05-24' }].map((end) => {
    const change = {
      original,
      requested: { ...original, last_day: undefined, ...end },
      medication,
      saved: medication,
    };
    jest.mocked(showToast).mockClear();
    showReplacementToast(change, applyScheduleChange(times, change, now));
    return jest.mocked(showToast).mock.calls.map(([text]) => text);
  });
  expect(texts).toEqual([['100 mg, from 27 May: instead of 50 mg'], []]);
});
