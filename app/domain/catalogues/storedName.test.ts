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
import { plain } from '../basics/same';
import { displayName, nameKey, readsAs, recordedNames } from './displayName';
import { storedName } from './storedName';
import type { TrackerKind } from './trackers';

addListTexts('gr', germanLists);
addTexts('gr', german);
afterEach(() => translations.setLanguage('en'));

test.each<[TrackerKind, () => readonly { name: string }[]]>([
  ['symptom', SymptomListProvider.symptomsData],
  ['measurement', MeasurementListProvider.measurementData],
  ['fluid', FluidListProvider.fluidData],
  ['activity', ActivityListProvider.activityData],
  ['therapy', TherapyListProvider.therapyData],
])('whatever %s is chosen in German has an English name in records, and its own to read', (kind, list) => {
  const english = new Set(list().map(({ name }) => plain(name)));
  translations.setLanguage('gr');
  const names = list().map(({ name }) => name);
  const stored = names.map((name) => storedName(kind, name));
  expect(stored.map(displayName)).toEqual(names);
  // Six drinks are offered in other languages only.
  expect(stored.filter((name) => !english.has(plain(name))).length).toBeLessThanOrEqual(
    kind === 'fluid' ? 6 : 0,
  );
  expect(storedName(kind, ' Mein Knie ')).toBe('Mein Knie');
});

test('what was recorded in German means the same in every language, and stays as it is', () => {
  for (const language of ['en', 'gr']) {
    translations.setLanguage(language);
    expect(displayName('Schwindel')).toBe('Schwindel');
    expect(readsAs('Schwindel', 'Dizziness')).toBe(true);
    expect([nameKey('schwindel'), nameKey('Iced tea')]).toEqual(['dizziness', 'iced tea']);
    for (const name of ['Schwindel', 'Dizziness'])
      expect(recordedNames(name).sort()).toEqual(['dizziness', 'schwindel']);
  }
  translations.setLanguage('en');
  expect([readsAs('Iced tea', 'Sweet tea'), readsAs('Anxiety', 'Anxious')]).toEqual([false, false]);
});

test('what a drink was called before is read, and never shown', () => {
  translations.setLanguage('gr');
  expect(['Chocolate milk', 'Cocoa'].map(displayName)).toEqual(['Schokomilch', 'Kakao']);
  expect(nameKey('Kakao')).toBe('cocoa');
  expect(recordedNames('Chocolate milk')).toContain('kakao');
});
