import dayjs from 'dayjs';
import 'dayjs/locale/de';
import { doseAmount, doseText, shownAmount } from './doses';

test.each([
  ['en', '0.05'],
  ['de', '0,05'],
])('in "%s" the person reads %s, and programs a number', (language, shown) => {
  dayjs.locale(language);
  expect(shownAmount('0.050')).toBe(shown);
  expect(doseAmount(shown)).toBe(0.05);
  expect(Number(doseText(shown))).toBe(0.05);
});
