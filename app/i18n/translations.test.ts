import dayjs from 'dayjs';
import { autorun } from 'mobx';
import { languageOfLocale } from './languages';
import german from './gr/texts';
import translations, { addTexts, chosenLanguage, fill, loadLanguage, textsInFamily } from './translations';

afterEach(() => translations.setLanguage('en'));

test('updates open screens and their dates when the language changes', async () => {
  const shownTexts: string[] = [];
  const stop = autorun(() =>
    shownTexts.push(`${translations.tomorrow} ${dayjs('2026-05-22').format('MMMM')}`),
  );
  await loadLanguage('gr');
  expect(shownTexts).toEqual(['Tomorrow May']);

  translations.setLanguage('gr');
  expect(shownTexts.at(-1)).toBe('Morgen Mai');
  translations.setLanguage('en');
  expect(shownTexts.at(-1)).toBe('Tomorrow May');
  stop();
});

test('does not show a language that loads after another one was chosen', async () => {
  translations.setLanguage('it');
  // Until its texts are loaded, lists, units and plurals keep the former language.
  expect([translations.getLanguage(), chosenLanguage()]).toEqual(['en', 'it']);
  translations.setLanguage('en');
  await loadLanguage('it');
  await Promise.resolve();
  expect([translations.getLanguage(), dayjs.locale()]).toEqual(['en', 'en']);
});

test('shows English for missing texts and unknown languages', () => {
  addTexts('dn', { yes: 'Ja' });
  translations.setLanguage('dn');
  expect([translations.yes, translations.tomorrow]).toEqual(['Ja', 'Tomorrow']);
  translations.setLanguage('tlh');
  expect([translations.getLanguage(), translations.yes]).toEqual(['en', 'Yes']);
  translations.setLanguage(undefined);
  expect(translations.getLanguage()).toBe('en');
});

test.each([
  ['pt-BR', 'pr'],
  ['fr_CA', 'fr'],
  ['nb_NO', 'no'],
  ['nn-NO', 'no'],
  ['no', 'no'],
  ['in_ID', 'ind'],
  ['id-ID', 'ind'],
  ['zh-Hans-CN', 'ch'],
  ['de', 'gr'],
  ['sv-SE', 'en'],
  ['', 'en'],
])('chooses the language for the phone’s locale %s: %s', (tag, code) => {
  expect(languageOfLocale(tag)).toBe(code);
});

test('fills in placeholders, and sorts numbered texts', () => {
  expect(fill(german.rule_every_weeks, { days: 'Mo', count: 2 })).toBe('Mo, alle 2 Wochen');
  expect(textsInFamily('nudge_checkin_title')).toHaveLength(6);
  expect(textsInFamily('checkIn_fluid_keyword_')[5]).toBe('hydration');
});
