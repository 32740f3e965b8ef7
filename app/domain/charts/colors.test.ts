/*
 * Checks how chart colors are handed out. The palette must have no repeats and enough contrast
 * with both card colors, a name must keep its color when others are added after it, and pill
 * colors count only while they are free. The two helpers compute the luminance and contrast of
 * WCAG for the first test.
 */
import { chartColors, palettes } from '@/config/palette';
import { assignColors, findPillColors } from './colors';

const luminance = (hex: string): number => {
  const [red, green, blue] = [1, 3, 5].map((at) => {
    const channel = parseInt(hex.slice(at, at + 2), 16) / 255;
    return channel <= 0.04045 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
};
const contrast = (a: string, b: string): number => {
  const [dark, bright] = [luminance(a), luminance(b)].sort((a, b) => a - b);
  // Ranges from 1 for equal colors to 21 for black on white, which is 1.05 / 0.05. The sort above
  // makes the order of the arguments irrelevant.
  return (bright + 0.05) / (dark + 0.05);
};

test('all chart colors differ and stand out from the cards of both themes', () => {
  const cards = [palettes.light.CARD_COLOR, palettes.dark.CARD_COLOR];
  const pale = chartColors.filter((color) => cards.some((card) => contrast(color, card) < 3));
  expect(pale).toEqual([]);
  expect(new Set(chartColors).size).toBe(chartColors.length);
});

test('keeps the color of a name when others are logged', () => {
  const before = assignColors(['headache', 'nausea']);
  const after = assignColors(['headache', 'nausea', 'bloating', 'nausea']);
  for (const [name, color] of before) expect(after.get(name)).toBe(color);
  expect(new Set(after.values()).size).toBe(3);
});

test('uses the colors of pills, unless two are the same', () => {
  const pill = (med_name: string, dose_color: string | null) =>
    ({ med_name, dose_color, id: 1, stack_id: 1, tracker_frequency: [] }) as never;
  const wishes = findPillColors([
    pill('Red', '#D64545'),
    pill('White', '#FFFFFF'),
    pill('Red too', '#D64545'),
    pill('Any', null),
  ]);
  const colors = assignColors(['white', 'red', 'red too', 'any'], wishes);
  // Both red pills wish for the same color. "red" comes first in the list and gets it, so "red
  // too" falls back to a free one.
  expect(colors.get('red')).toBe(findPillColors([pill('Other', '#D64545')]).get('other'));
  expect(new Set(colors.values()).size).toBe(4);
});
