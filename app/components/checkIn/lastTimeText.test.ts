import { lastTimeText } from './lastTimeText';

test.each([
  ['12 units', '10 units', '12 units · last time 10 units · yesterday'],
  ['10 units', '10 units', 'Last time 10 units · yesterday'],
  ['', '10 units', 'Last time 10 units · yesterday'],
  ['5 mg', '', '5 mg · last time yesterday'],
])('the last dose doesn’t hide that a tick would log another one: %s after %s', (amount, last, said) => {
  expect(lastTimeText(amount, last, 'yesterday')).toBe(said);
});
