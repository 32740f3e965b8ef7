import { accepted, keptReading, placeOf, shownReading, type ReadingField } from './weatherReadings';

test.each<[ReadingField, string, string | undefined]>([
  ['pollen', '1,5', '1.5'],
  ['pollen', '12.3.4', undefined],
  ['pollen', '-', undefined],
  ['pollen', '.5', undefined],
  ['temperature', '-', '-'],
  ['temperature', '--5', undefined],
  ['temperature', '5-', undefined],
  ['temperature', '-50', '-50'],
  ['temperature', '-50.1', undefined],
  ['temperature', '149.9', '149.9'],
  ['temperature', '150', undefined],
  ['humidity', '99.9', '99.9'],
  ['humidity', '100', undefined],
  ['barometric', '50', undefined],
  ['barometric', '29.', '29.'],
  ['airQuality', '1e3', undefined],
])('%s takes %s as %s', (field, typed, shown) => expect(accepted(field, typed)).toBe(shown));

test('temperatures are kept in Celsius, and read as they were typed', () => {
  for (const typed of ['-4', '0', '32', '67', '101']) {
    expect(shownReading('temperature', keptReading('temperature', typed, false), false)).toBe(typed);
  }
  expect(keptReading('temperature', '68', false)).toBe('20.0');
  expect(['-', '', '-5.'].map((text) => keptReading('temperature', text, true))).toEqual(['', '', '-5']);
});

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
])('the place in %j', (country, place) => expect(placeOf(country)).toEqual(place));
