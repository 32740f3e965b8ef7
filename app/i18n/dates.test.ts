import {
  capitalize,
  dateText,
  setDateOrderReader,
  fullDateText,
  monthText,
  shortDateText,
  weekdayDateText,
} from './dates';
import translations, { loadLanguage } from './translations';
import { relativeDayText } from './relativeTimes';

const formatters = [dateText, shortDateText, weekdayDateText, fullDateText];

test.each([
  [
    'en',
    false,
    '23 Dec 2026',
    '23 Dec',
    'Wednesday 23 December',
    'Wednesday, 23 December 2026',
    'December 2026',
  ],
  [
    'en',
    true,
    'Dec 23, 2026',
    'Dec 23',
    'Wednesday, December 23',
    'Wednesday, December 23, 2026',
    'December 2026',
  ],
  [
    'gr',
    true,
    '23. Dez. 2026',
    '23. Dez.',
    'Mittwoch, 23. Dezember',
    'Mittwoch, 23. Dezember 2026',
    'Dezember 2026',
  ],
])('writes dates in %s, with the month first: %s', async (code, monthFirst, ...texts) => {
  await loadLanguage(code);
  translations.setLanguage(code);
  setDateOrderReader(() => monthFirst);
  for (const hour of [0, 23]) {
    const time = new Date(2026, 11, 23, hour, 59);
    expect([...formatters.map((form) => form(time)), monthText('2026-12-23')]).toEqual(texts);
  }
  setDateOrderReader(() => false);
  translations.setLanguage('en');
});

test('writes French dates with "1er", and weekdays in lower case within a sentence', async () => {
  await loadLanguage('fr');
  translations.setLanguage('fr');
  expect(formatters.map((form) => form('2027-01-01'))).toEqual([
    '1er janv. 2027',
    '1er janv.',
    'vendredi 1er janvier',
    'vendredi 1er janvier 2027',
  ]);
  expect([dateText('2027-01-21'), monthText('2027-01-01')]).toEqual(['21 janv. 2027', 'janvier 2027']);
  expect(capitalize(weekdayDateText('2027-01-02'))).toBe('Samedi 2 janvier');
  translations.setLanguage('en');
});

test('writes "Thu" instead of "today" on the page of another day', () => {
  const thursday = new Date(2026, 11, 31, 0, 40);
  jest.useFakeTimers({ now: thursday });
  const wednesday = new Date(2026, 11, 30, 20);
  const formatDays = (page?: Date) => [thursday, wednesday].map((moment) => relativeDayText(moment, page));
  expect([formatDays(), formatDays(wednesday)]).toEqual([
    ['today', 'yesterday'],
    ['Thu', 'Wed'],
  ]);
  jest.useRealTimers();
});
