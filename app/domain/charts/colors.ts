import { chartColors } from '@/config/palette';

/** Each name's colour. It goes by the order in which the names were first logged: a new one changes no other's. */
export const colorsOf = (names: Iterable<string>): Map<string, string> =>
  new Map([...new Set(names)].map((name, place) => [name, chartColors[place % chartColors.length]]));
