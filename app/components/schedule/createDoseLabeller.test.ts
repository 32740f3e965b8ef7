import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import { createDoseLabeller } from './createDoseLabeller';

const time = (amount: number, clock: string) => ({
  id: 1,
  amount,
  dose_time: `${clock}:00`,
  ...weekdayFlags(() => true),
});

test.each([
  ['20 mg', time(10, '08:00')],
  ['8:00 PM', time(20, '08:00')],
  ['20 mg (8:00 PM)', time(20, '20:00')],
])('labels a time with what differs from the other one: %s', (name, other) => {
  const requested = time(20, '20:00');
  expect(createDoseLabeller(requested, [other], { dose_q1: 20, dose_u1: 1 })(requested)).toBe(name);
});

test('adds the hour to the labels of two times with the same amount', () => {
  const both = [time(20, '08:00'), time(20, '20:00')];
  const requested = time(40, '07:00');
  const names = [requested, ...both].map(createDoseLabeller(requested, both, { dose_q1: 20, dose_u1: 1 }));
  expect(names).toEqual(['40 mg', '20 mg (8:00 AM)', '20 mg (8:00 PM)']);
});
