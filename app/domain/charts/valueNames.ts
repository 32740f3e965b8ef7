import type { ChartColor } from '@/config/palette';
import { moodName } from '../logKinds/mood';
import { stoolTypeName } from '../logKinds/stool';

/** Names and colors for values, such as "Great" for a mood of 9. */
export interface ValueNames {
  nameOf: (value: number) => string;
  /** One value for each name, in the order in which the names are listed. */
  colors: readonly (readonly [value: number, color: ChartColor])[];
}

// prettier-ignore
export const moodValueNames: ValueNames = {
  nameOf: moodName,
  colors: [[1, '#c83060'], [3, '#e07818'], [5, '#b09050'], [7, '#80a030'], [9, '#108010']],
};

/** No movement, and then the seven types from hard to liquid. */
// prettier-ignore
export const stoolFormNames: ValueNames = {
  nameOf: stoolTypeName,
  colors: [
    [1, '#6890c8'], [2, '#a05860'], [3, '#886818'], [4, '#80a030'], [5, '#108010'], [6, '#b09050'], [7, '#e07818'],
    [8, '#c83060'],
  ],
};
