/*
 * Checks the decoding of code points, where one bad part empties the whole result, and the removal
 * of emoji from text.
 */
import { emoji, withoutEmoji } from './emoji';

test.each([
  ['1F4A9', '💩'],
  ['1f4a9', '💩'],
  ['1F468-1F3FD-200D-1F373', '👨🏽‍🍳'],
  ['2615-FE0F', '☕️'],
  ['', ''],
  [undefined, ''],
  ['1F4A9-', ''],
  ['110000', ''],
  ['smile', ''],
])('reads the code points %s as "%s"', (codePoints, drawn) => {
  expect(emoji(codePoints)).toBe(drawn);
});

// ☕ (U+2615) and 𠮟 (U+20B9F) lie outside the removed ranges.
test.each([
  ['Slept 😴 ✨', 'Slept  '],
  ['Bad 👩🏽‍🍳❤️, 𠮟 – “better” 5 € ☕', 'Bad , 𠮟 – “better” 5 € ☕'],
])('removes the emoji from "%s"', (text, plain) => {
  expect(withoutEmoji(text)).toBe(plain);
});
