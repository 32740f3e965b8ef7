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
  blue: '#1c69e3',
  yellow: '#e47600',
  orange: '#e14e00',
  red: '#dc3864',
  pink: '#e262cb',
  purple: '#894ed6',
  green: '#009828',
  teal: '#009185',
  brown: '#ac5700',
};

/** Returns the chart color of each medication whose pill color is known. */
export const findPillColors = (medications: readonly MedicationReminder[]): Map<string, ChartColor> =>
  new Map(
    medications.flatMap(({ med_name, ele_name, dose_color }) => {
      const color = dose_color ? pillChartColors[colors[getColorIndex(String(dose_color))].name] : undefined;
      return color ? [[nameKey(ele_name || med_name || ''), color]] : [];
    }),
  );
