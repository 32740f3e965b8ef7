/*
 * Checks the language found for plain codes, empty values, lists with and without person 9, and
 * JSON cut short.
 */
import { ownLanguage } from './ownLanguage';

const ofPhone = JSON.stringify([
  { user_id: 7, lang: 'fr' },
  { user_id: '9', lang: 'gr' },
]);

test.each([
  ['hn', 'hn'],
  ['', 'en'],
  [undefined, 'en'],
  [ofPhone, 'gr'],
  [ofPhone.replace('9', '8'), 'en'],
  ['[{"user_id":9', 'en'],
])('of %s, person 9 reads %s', (stored, language) => {
  expect(ownLanguage(stored, 9)).toBe(language);
});
