import { faceColors, type ChartColor } from '@/config/palette';
import { moodName } from '../logKinds/mood';
import { stoolTypeName } from '../logKinds/stool';

/** Names and colors for values, such as "Great" for a mood of 9. */
export interface ValueNames {
  nameOf: (value: number) => string;
  /** One value for each name, in the order in which the names are listed. */
  colors: readonly (readonly [value: number, color: ChartColor | (typeof faceColors)[number]])[];
}

export const moodValueNames: ValueNames = {
  nameOf: moodName,
  colors: faceColors.map((color, level) => [2 * level + 1, color]),
};

/** No movement, and then the seven types from hard to liquid. */
// prettier-ignore
export const stoolFormNames: ValueNames = {
  nameOf: stoolTypeName,
  colors: [
    [1, '#2892bc'], [2, '#894ed6'], [3, '#9983f5'], [4, '#2da773'], [5, '#007e46'], [6, '#cc8400'], [7, '#e14e00'],
    [8, '#c92970'],
  ],
};
