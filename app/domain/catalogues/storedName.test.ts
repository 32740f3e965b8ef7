/*
 * Checks that a name chosen in German is stored in English and shown in German again, and that
 * names recorded in either language are matched. The German texts are registered once for all
 * tests. Each test then sets the language on the shared `translations` object, and lists and names
 * follow whichever language is set when they are read.
 */
import germanLists from '@/i18n/gr/lists';
import { addListTexts } from '@/i18n/lists/listTexts';
import {
  ActivityListProvider,
  FluidListProvider,
  MeasurementListProvider,
  SymptomListProvider,
  TherapyListProvider,
} from '@/i18n/lists/providers';
import translations, { addTexts } from '@/i18n/translations';
import german from '@/i18n/gr/texts';
import { normalizeName } from '../basics/same';
import { displayName, nameKey, hasSameMeaning, recordedNames } from './displayName';
import { storedName } from './storedName';
import type { TrackerKind } from './trackers';

addListTexts('gr', germanLists);
addTexts('gr', german);
// The language outlives a test, and the first test reads its English names before it sets one.
afterEach(() => translations.setLanguage('en'));

test.each<[TrackerKind, () => readonly { name: string }[]]>([
  ['symptom', SymptomListProvider.symptomsData],
  ['measurement', MeasurementListProvider.measurementData],
  ['fluid', FluidListProvider.fluidData],
  ['activity', ActivityListProvider.activityData],
  ['therapy', TherapyListProvider.therapyData],
])('stores each German %s by its English name, and shows the German one', (kind, list) => {
  // Must come before the switch to German: `list` is called again afterwards and then gives the
  // German names.
  const english = new Set(list().map(({ name }) => normalizeName(name)));
  translations.setLanguage('gr');
  const names = list().map(({ name }) => name);
  const stored = names.map((name) => storedName(kind, name));
  expect(stored.map(displayName)).toEqual(names);
  // Six drinks aren't in the English list.
  expect(stored.filter((name) => !english.has(normalizeName(name))).length).toBeLessThanOrEqual(
    kind === 'fluid' ? 6 : 0,
  );
  // No listed name matches, so only the outer spaces go.
  expect(storedName(kind, ' Mein Knie ')).toBe('Mein Knie');
});

test('recognises names that were recorded in German, and shows them unchanged', () => {
  for (const language of ['en', 'gr']) {
    translations.setLanguage(language);
    expect(displayName('Schwindel')).toBe('Schwindel');
    expect(hasSameMeaning('Schwindel', 'Dizziness')).toBe(true);
    // The key is the English name in small letters, whichever language is set.
    expect([nameKey('schwindel'), nameKey('Iced tea')]).toEqual(['dizziness', 'iced tea']);
    for (const name of ['Schwindel', 'Dizziness'])
      expect(recordedNames(name).sort()).toEqual(['dizziness', 'schwindel']);
  }
  translations.setLanguage('en');
  expect([hasSameMeaning('Iced tea', 'Sweet tea'), hasSameMeaning('Anxiety', 'Anxious')]).toEqual([
    false,
    false,
  ]);
});

test("recognises the former names of drinks, but doesn't show them", () => {
  translations.setLanguage('gr');
  expect(['Chocolate milk', 'Cocoa'].map(displayName)).toEqual(['Schokomilch', 'Kakao']);
  expect(nameKey('Kakao')).toBe('cocoa');
  // The two drinks are shown under different names, yet looking up one also finds records of the
  // other.
  expect(recordedNames('Chocolate milk')).toContain('kakao');
});
