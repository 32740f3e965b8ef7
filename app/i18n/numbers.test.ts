import dayjs from 'dayjs';
import 'dayjs/locale/de';
import { readNumber } from './numbers';

afterEach(() => dayjs.locale('en'));

test.each([
  ['en', '10.000', 'Is it 10000 or 10?'],
  ['en', '10.125', '10.125'],
  ['de', '1,000', 'Is it 1000 or 1?'],
  ['en', '0,125', '0.125'],
  ['en', '10,000', 'Is it 10000 or 10?'],
  ['en', '1,125', 'Is it 1125 or 1.125?'],
  ['de', '1,125', '1.125'],
  ['de', '70.5', '70.5'],
  ['de', '1.200', 'Is it 1200 or 1,2?'],
  ['en', '10 000', '10000'],
  ['de', '10\u202f000,5', '10000.5'],
  ['en', '5 4', 'Please enter a number'],
])('in %s, %s is %s: a thousand is never taken for one', (language, typed, read) => {
  dayjs.locale(language);
  const { value, problem = '' } = readNumber(typed);
  expect(value || problem).toMatch(read);
});
