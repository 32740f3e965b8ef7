import { lastTimeText } from './lastTimeText';

test.each([
  ['12 units', '10 units', '12 units · last time 10 units · yesterday'],
  ['10 units', '10 units', 'Last time 10 units · yesterday'],
  ['', '10 units', 'Last time 10 units · yesterday'],
  ['5 mg', '', '5 mg · last time yesterday'],
])(
  'shows the amount that a tick would log if it differs from the last one: %s after %s',
  (amount, last, expected) => {
    expect(lastTimeText(amount, last, 'yesterday')).toBe(expected);
  },
);
