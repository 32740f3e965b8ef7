import { fixedColors } from '@/config/palette';
import { quoteScenes } from './quoteScenes';

type Light = number[];
const parseColor = (hex: string): Light => [1, 3, 5].map((at) => parseInt(hex.slice(at, at + 2), 16));

/** Returns the contrast of white text by the WCAG formula. */
function contrast(light: Light): number {
  const [red, green, blue] = light
    .map((part) => part / 255)
    .map((part) => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4));
  return 1.05 / (0.2126 * red + 0.7152 * green + 0.0722 * blue + 0.05);
}

const glass = parseInt(fixedColors.glass.slice(7), 16) / 255;
const underGlass = (light: Light): Light => light.map((part) => part * (1 - glass) + 255 * glass);

test.each(Object.entries(quoteScenes))('has enough contrast for white text on %s', (_, grounds) => {
  const colors = grounds.flatMap((ground) => [
    ...ground.colors,
    ...(ground.marks ?? []).map(({ color }) => color),
  ]);
  expect(colors.filter((color) => contrast(parseColor(color)) < 4.5)).toEqual([]);
  // Glass buttons lie at the top and bottom.
  const edges = [grounds[0].colors[0], ...grounds.at(-1)!.colors];
  expect(edges.filter((color) => contrast(underGlass(parseColor(color))) < 4.5)).toEqual([]);
});
