import { lastTaken, takenBeside } from './takenText';

const day = '2027-01-11';
const [mias, own] = [
  { time: `${day} 08:03:00`, amount: '5 ml', plan: 'Mia' },
  { time: `${day} 08:16:00`, amount: '4 ml' },
];

test.each([
  ['4 ml', [mias], '4 ml · also taken at 8:03 AM (5 ml, Mia)'],
  ['', [mias], 'Also taken at 8:03 AM (5 ml, Mia)'],
  ['4 ml', [own], 'Taken at 8:16 AM · 4 ml'],
  ['0.5 tablets', [own], '0.5 tablets · also taken at 8:16 AM (4 ml)'],
  ['', [own], 'Taken at 8:16 AM · 4 ml'],
  ['4 ml', [mias, own], 'Taken at 8:03 AM (5 ml, Mia), 8:16 AM (4 ml)'],
])('what another plan has had doesn’t hide how much is to be taken: %s, %j', (amount, doses, said) => {
  expect(takenBeside(amount, doses, day).replaceAll('\u00a0', ' ')).toBe(said);
});

test.each([
  ['12 units', '10 units', '12 units · last time 10 units · yesterday'],
  ['10 units', '10 units', 'Last time 10 units · yesterday'],
  ['', '10 units', 'Last time 10 units · yesterday'],
  ['5 mg', '', '5 mg · last time yesterday'],
])('the last dose doesn’t hide that a tick would log another one: %s after %s', (amount, last, said) => {
  expect(lastTaken(amount, last, 'yesterday')).toBe(said);
});
