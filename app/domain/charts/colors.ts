import { chartColors, type ChartColor } from '@/config/palette';
import { nameKey } from '../catalogues/displayName';
import type { MedicationReminder } from '../records/records';
import { colors, getColorIndex } from '../basics/sharedConstants';

/**
 * Assigns a color to each name, in the order in which the names were first logged. New names therefore
 * don't change the colors of others. Preferred colors are used if they are free.
 */
export function assignColors(
  names: Iterable<string>,
  preferred: ReadonlyMap<string, ChartColor> = new Map(),
): Map<string, ChartColor> {
  const assigned = new Map<string, ChartColor>();
  let free: readonly ChartColor[] = [];
  for (const name of new Set(Array.from(names, nameKey))) {
    if (free.length === 0) free = chartColors;
    const preferredColor = preferred.get(name);
    const color = preferredColor && free.includes(preferredColor) ? preferredColor : free[0];
    assigned.set(name, color);
    free = free.filter((other) => other !== color);
  }
  return assigned;
}

/** The chart colors for pill colors. White and grey are missing, as they don't stand out from the cards. */
const pillChartColors: Readonly<Record<string, ChartColor>> = {
  blue: '#1068e0',
  yellow: '#b09050',
  orange: '#e07818',
  red: '#c83060',
  pink: '#e85098',
  purple: '#8050d8',
  green: '#108010',
  teal: '#40a0a8',
  brown: '#886818',
};

/** Returns the chart color of each medication whose pill color is known. */
export const findPillColors = (medications: readonly MedicationReminder[]): Map<string, ChartColor> =>
  new Map(
    medications.flatMap(({ med_name, ele_name, dose_color }) => {
      const color = dose_color ? pillChartColors[colors[getColorIndex(String(dose_color))].name] : undefined;
      return color ? [[nameKey(ele_name || med_name || ''), color]] : [];
    }),
  );
