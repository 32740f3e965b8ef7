/*
 * Checks the duration formatters against exact texts, first in English and then in other
 * languages. The tests share one translations object, so those that change the language load it,
 * then set it, and end by setting English again to keep it from leaking into later tests.
 */
import translations, { loadLanguage } from '@/i18n/translations';
import { durationText, stopwatchText, shortTimeSince, sinceText } from './durations';

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;

// Each part is rounded down, so 59,999 ms still show 59 seconds, and hours don't roll over into
// days: 100 stay 100.
test.each([
  [0, '00:00:00'],
  [minute - 1, '00:00:59'],
  [hour + 2 * minute + 3004, '01:02:03'],
  [100 * hour, '100:00:00'],
])('formats %i ms as on a stopwatch: %s', (elapsed, text) => expect(stopwatchText(elapsed)).toBe(text));

test.each([
  [45_000, 'a few seconds'],
  [3 * hour, '3 hours'],
  [25 * hour, '1 day and 1 hour'],
  [2 * day + 5 * minute, '2 days and 5 minutes'],
  [2 * day + 3 * hour + 5 * minute, '2 days, 3 hours and 5 minutes'],
])('formats %i ms in full words: %s', (elapsed, text) => expect(sinceText(elapsed)).toBe(text));

test.each([
  [0, '0 minutes'],
  [60, '1 hour'],
  [121, '2 hours and 1 minute'],
])('formats %i minutes in full words: %s', (minutes, text) => expect(durationText(minutes)).toBe(text));

// 2 days and 300 seconds are 2885 minutes: 2885 / 1440 gives 2 days, the 48 full hours % 24 give 0
// and are left out, and 5 minutes remain.
test.each([
  [90 * 60, '1h\u00a030m'],
  [40, '+1m'],
  [2 * 86_400 + 300, '2d\u00a05m'],
  [0, ''],
])('formats the time since %s seconds ago as "%s"', (seconds, label) => {
  const now = new Date(2024, 0, 20, 12);
  expect(shortTimeSince(new Date(now.getTime() - seconds * 1000), now)).toBe(label);
});

test('uses German abbreviations for days and minutes', async () => {
  await loadLanguage('gr');
  translations.setLanguage('gr');
  expect(shortTimeSince(new Date(2024, 0, 17, 11, 55), new Date(2024, 0, 20, 12))).toBe(
    '3\u00a0Tg.\u00a05\u00a0min',
  );
  translations.setLanguage('en');
});

test.each([
  ['jp', '1日3時間12分', '1時間5分'],
  ['ch', '1 天 3 小时 12 分钟', '1 小时 5 分钟'],
  ['kr', '1일 3시간 12분', '1시간 5분'],
  ['gr', '1 Tag, 3 Stunden und 12 Minuten', '1 Stunde und 5 Minuten'],
])('joins the parts of a duration as the language does: %s', async (language, since, long) => {
  await loadLanguage(language);
  translations.setLanguage(language);
  expect([sinceText(day + 3 * hour + 12 * minute), durationText(65)]).toEqual([since, long]);
  translations.setLanguage('en');
});
