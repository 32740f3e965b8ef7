import { percentText } from './units';

test.each([
  [0, '0 %'],
  [0.4, '<1 %'],
  [28.7, '29 %'],
  [99.6, '>99 %'],
  [100, '100 %'],
])('a share of %d is %s', (share, text) => {
  expect(percentText(share)).toBe(text.replace(' ', '\u00a0'));
});
