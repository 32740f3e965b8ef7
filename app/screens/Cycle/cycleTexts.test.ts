import { cycleStatusText } from './cycleTexts';

// The next cycle is expected on the 29th, and its fertile days begin on 7 April.
const settings = { stack_id: 1, start_date: '2024-03-01', cycle: 28, period: 5, luteal: 14 };
beforeEach(() => void jest.useFakeTimers({ now: new Date(2024, 3, 1) }));
afterEach(() => jest.useRealTimers());

test.each<[string, boolean, 0 | 1, string]>([
  ['2024-03-28', false, 0, '1 day until your next period'],
  // The period is three days late, and the user hasn't entered its start.
  ['2024-04-01', true, 0, 'Expected first day of period: 29 Mar'],
  ['2024-04-01', true, 1, 'Expected first day of period: 29 Mar'],
  ['2024-04-06', true, 0, 'Expected first day of period: 29 Mar'],
  ['2024-04-07', true, 0, '19 days until your next period'],
  ['2024-04-01', false, 0, '25 days until your next period'],
])(
  'on %s, with a first day that is only expected: %s, describes the cycle',
  (today, isExpected, track, text) => {
    expect(cycleStatusText(today, { ...settings, track }, isExpected)).toBe(text);
  },
);

test('without fertile days, expects a late period until it would be over', () => {
  const long = { ...settings, cycle: 20, period: 9, luteal: 11 };
  const statusOn = (today: string) => cycleStatusText(today, long, true);
  expect([statusOn('2024-03-29'), statusOn('2024-03-30')]).toEqual([
    'Expected first day of period: 21 Mar',
    '11 days until your next period',
  ]);
});
