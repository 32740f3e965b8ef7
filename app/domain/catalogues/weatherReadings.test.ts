/*
 * Checks the way of weather values from typing to storing and showing, and the reading of places
 * and weather conditions. Typed numbers are tested against `readingLimits`, and temperatures are
 * converted to Celsius and back.
 */
import { parseNumber } from '@/i18n/numbers';
import translations, { loadLanguage } from '@/i18n/translations';
import {
  toStoredReading,
  parsePlace,
  readingLimits,
  readingText,
  translateWeatherNotes,
  type ReadingField,
} from './weatherReadings';

// Each row has the field, the typed text, the parsed value and a part of the problem. The lower
// limit is allowed and the upper one isn't. A lone "-" is no problem for temperatures, which can
// be negative, but is one for pollen.
test.each<[ReadingField, string, string, string]>([
  ['pollen', '1,5', '1.5', ''],
  ['pollen', '12.3.4', '', 'a number'],
  ['pollen', '1.013,5', '', 'a number'],
  ['pollen', '-', '', 'a number'],
  ['pollen', '.5', '0.5', ''],
  ['pollen', '12a', '', 'a number'],
  ['temperature', '-', '', ''],
  ['temperature', '--5', '', 'a number'],
  ['temperature', '-50', '-50', ''],
  ['temperature', '-50.1', '', '-50 to less than 150'],
  ['temperature', '150', '', '-50 to less than 150'],
  ['humidity', '100', '100', ''],
  ['humidity', '101', '', '0 to less than 101'],
  ['barometric', '1013', '', '0 to less than 50'],
  ['barometric', '29.', '29', ''],
  ['airQuality', '1e3', '', 'a number'],
])('parses %s %s as "%s"', (field, typed, value, problem) => {
  const read = parseNumber(typed, readingLimits[field]);
  expect(read.value).toBe(value);
  expect(read.problem ?? '').toContain(problem);
  // Needed because every text contains the empty string, so the line before can't notice an
  // unexpected problem.
  expect(read.problem === undefined).toBe(problem === '');
});

test('stores temperatures in Celsius, and shows them as they were typed', () => {
  // Counts whole tenths from -40 to 120 °F, so that no rounding errors add up. For example, 67.3
  // is stored as 19.61, which is 67.298 °F and is shown as 67.3 again.
  for (let tenths = -400; tenths <= 1200; tenths++) {
    const typed = String(tenths / 10);
    expect(readingText('temperature', toStoredReading('temperature', typed, false), false)).toBe(typed);
  }
  // Older logs have one decimal.
  expect(['19.4', '20.0'].map((kept) => readingText('temperature', kept, false))).toEqual(['67', '68']);
  // Text without a number is returned unchanged.
  expect(['15.67', '0.0', '-', ''].map((kept) => readingText('temperature', kept, true))).toEqual([
    ...['15.7', '0', '-', ''],
  ]);
});

// A blank coordinate counts as missing, although `Number('')` would be 0.
test.each([
  [null, undefined],
  ['NULL', undefined],
  [{ city: 'Ulm', loc: '' }, undefined],
  [{ city: 'Ulm', loc: '48.4,' }, undefined],
  [
    { city: 'Ulm', loc: '48.4, 10' },
    { latitude: 48.4, longitude: 10, city: 'Ulm' },
  ],
  [
    { city: 'NULL', loc: '48.4,10' },
    { latitude: 48.4, longitude: 10, city: '' },
  ],
])('finds the place in %j', (country, place) => expect(parsePlace(country)).toEqual(place));

// Only a note that equals a condition as a whole is translated, so "Clear the snow" stays. Loading
// the language changes nothing until it is set.
test('translates weather conditions, but not the user’s own notes', async () => {
  await loadLanguage('gr');
  const notes = ['Mostly Cloudy', 'Clear', 'Clear the snow'];
  expect(notes.map(translateWeatherNotes)).toEqual(notes);
  translations.setLanguage('gr');
  expect(notes.map(translateWeatherNotes)).toEqual(['Meist bewölkt', 'Klarer Himmel', 'Clear the snow']);
  translations.setLanguage('en');
});
