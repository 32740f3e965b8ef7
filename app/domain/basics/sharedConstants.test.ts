import { colors, getColorIndex } from './sharedConstants';

test.each([
  [colors[4].colorcode, 'Yellow', colors[4].name],
  ['#123456', 'Pale Yellow', 'yellow'],
  ['', 'White', 'grey'],
  [undefined, 'Orange Tan', 'brown'],
  [undefined, 'Green and Blue', 'blue'],
  [undefined, 'Maroon', 'red'],
  [undefined, 'yellow', colors[0].name],
  [undefined, undefined, colors[0].name],
])('finds the pill colour for code %s and name %s: %s', (code, words, name) => {
  expect(colors[getColorIndex(code, words)].name).toBe(name);
});
