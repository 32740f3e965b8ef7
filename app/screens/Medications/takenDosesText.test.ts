import { nextAndTakenDosesText } from './takenDosesText';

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
])('keeps the amount to take beside doses of other plans: %s, %j', (amount, doses, said) => {
  expect(nextAndTakenDosesText(amount, doses, day).replaceAll('\u00a0', ' ')).toBe(said);
});
