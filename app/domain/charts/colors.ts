import { chartColors, type ChartColor } from '@/config/palette';
import { nameKey } from '../catalogues/displayName';
import type { MedicationReminder } from '../records/records';
import { colors, getColorIndex } from '../basics/sharedConstants';

/**
 * Each name's colour. It goes by the order in which the names were first logged: a new one changes no other's. Who wishes
 * for one gets it if it is free.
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

/** In a chart, a pill of this colour. White and grey ones can't be told from the cards. */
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

/** What people know their medications by. */
export const findPillColors = (medications: readonly MedicationReminder[]): Map<string, ChartColor> =>
  new Map(
    medications.flatMap(({ med_name, ele_name, dose_color }) => {
      const color = dose_color ? pillChartColors[colors[getColorIndex(String(dose_color))].name] : undefined;
      return color ? [[nameKey(ele_name || med_name || ''), color]] : [];
    }),
  );
