/*
 * Checks that readLanguage returns plain codes, finds user 9 although the list has the id as text,
 * and otherwise falls back to English.
 */
import { readLanguage } from './readLanguage';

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
])('reads from %s the language of user 9: %s', (stored, language) => {
  expect(readLanguage(stored, 9)).toBe(language);
});
