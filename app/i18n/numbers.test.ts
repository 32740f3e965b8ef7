import dayjs from 'dayjs';
import 'dayjs/locale/de';
import 'dayjs/locale/es';
import { numberText, parseNumber, shortNumberText, setSpanishDecimalPoint } from './numbers';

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
  ['en', '.5', '0.5'],
  ['de', ',5', '0.5'],
  ['en', '½', '0.5'],
  ['en', '1½', '1.5'],
  ['de', '1 ½', '1.5'],
  ['en', '2 3/4', '2.75'],
  ['en', '11/2', 'Please enter a number'],
  ['en', '120/80', 'Please enter a number'],
  // What phones type in Egypt, Iran, India, Bangladesh, Thailand and Japan.
  ['en', '٧٠٫٥', '70.5'],
  ['en', '۱٬۲۰۰', '1200'],
  ['en', '७०.५', '70.5'],
  ['en', '२,४५,०००', '245000'],
  ['en', '১২০', '120'],
  ['en', '๑๒๐', '120'],
  ['en', '３６。５', '36.5'],
  // "2 or 3"
  ['en', '2、3', 'Please enter a number'],
])('reads a typed number, and asks if it may be a thousand: in %s, %s is %s', (language, typed, read) => {
  dayjs.locale(language);
  const { value, problem = '' } = parseNumber(typed);
  expect(value || problem).toMatch(read);
});

test.each([
  ['a weight in kilograms', 'de', '72.500', [1, 650], false, '72.5'],
  ['platelets by the microlitre', 'en', '250,000', [1000, 5_000_000], false, '250000'],
  ['steps', 'en', '8,250', [0, 100_000], true, '8250'],
  ['a dose', 'en', '50,000', [0, 1_000_000], false, 'Is it 50000 or 50?'],
  ['what is neither', 'en', '50,000', [60, 70], false, 'from 60 to less than 70'],
] as const)('reads an ambiguous number by its limits: %s', (_, code, typed, limits, isWhole, read) => {
  dayjs.locale(code);
  const { value, problem = '' } = parseNumber(typed, limits, isWhole);
  expect(value || problem).toMatch(read);
});

test.each([
  ['Mexico', true, 'Is it 1300 or 1.3?', '2.5', '1.2\u00a0M'],
  ['Spain', false, '1.300', '2,5', '1,2\u00a0M'],
])('reads “1,300” in Spanish by the phone’s country: %s', (_, hasPoint, read, short, millions) => {
  dayjs.locale('es');
  setSpanishDecimalPoint(hasPoint);
  const { value, problem = '' } = parseNumber('1,300');
  expect(value || problem).toMatch(read);
  expect([numberText(2.5), shortNumberText(1_234_567)]).toEqual([short, millions]);
});
