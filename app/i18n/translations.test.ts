import dayjs from 'dayjs';
import { autorun } from 'mobx';
import { languageOfLocale } from './languages';
import german from './gr/texts';
import translations, { addTexts, chosenLanguage, fill, loadLanguage, textsInFamily } from './translations';

afterEach(() => translations.setLanguage('en'));

test('open screens follow a change of language, their dates too', async () => {
  const seen: string[] = [];
  const stop = autorun(() => seen.push(`${translations.tomorrow} ${dayjs('2026-05-22').format('MMMM')}`));
  await loadLanguage('gr');
  expect(seen).toEqual(['Tomorrow May']);

  translations.setLanguage('gr');
  expect(seen.at(-1)).toBe('Morgen Mai');
  translations.setLanguage('en');
  expect(seen.at(-1)).toBe('Tomorrow May');
  stop();
});

test('a language that arrives late does not replace the one chosen since', async () => {
  translations.setLanguage('it');
  // Until its texts are there, lists, units and plurals stay with the former ones.
  expect([translations.getLanguage(), chosenLanguage()]).toEqual(['en', 'it']);
  translations.setLanguage('en');
  await loadLanguage('it');
  await Promise.resolve();
  expect([translations.getLanguage(), dayjs.locale()]).toEqual(['en', 'en']);
});

test('English stands in for a text, and for a language, that is not there', () => {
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
])('a phone in %s gets %s', (tag, code) => {
  expect(languageOfLocale(tag)).toBe(code);
});

test('texts are filled in and families come in order', () => {
  expect(fill(german.rule_every_weeks, { days: 'Mo', count: 2 })).toBe('Mo, alle 2 Wochen');
  expect(textsInFamily('nudge_checkin_title')).toHaveLength(6);
  expect(textsInFamily('checkIn_fluid_keyword_')[5]).toBe('hydration');
});
