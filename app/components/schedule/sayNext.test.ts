import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import { changedTimes } from '@/domain/reminders/changedTimes';
import { showToast } from '../sheets/Toast';
import { sayNext } from './sayNext';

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
const dosed = { id: 1, dose_q1: 50, dose_u1: 1, tracker_frequency: [evening] };

test('whoever takes the last day off a dose that another one replaces hears which one does', () => {
  const other = { ...evening, id: undefined, amount: 100, amount_unit: 1, start_date: '2024-05-27' };
  const times = changedTimes([evening], { said: other, insteadOf: [evening], dosed, saved: dosed }, now);
  const [former] = times;
  expect(former.end_date).toBe('2024-05-26');
  const texts = [{ end_date: null }, { end_date: '2024-05-24' }].map((end) => {
    const change = { former, said: { ...former, last_day: undefined, ...end }, dosed, saved: dosed };
    jest.mocked(showToast).mockClear();
    sayNext(change, changedTimes(times, change, now));
    return jest.mocked(showToast).mock.calls.map(([text]) => text);
  });
  expect(texts).toEqual([['100 mg, from 27 May: instead of 50 mg'], []]);
});
