import { clockText, shortClockText, uses24Hours } from '@/i18n/clock';
import { appendPercent } from '@/i18n/numbers';
import { plural, timesCountText } from '@/i18n/plural';
import { displayUnit } from '@/i18n/units';
import { shownAmount } from '../basics/doses';
import { daysText, hoursToMinutes, shortDuration } from '../basics/durations';
import { drinkDecimals, drinkUnit } from '../catalogues/drinkUnits';
import { shownDecimals, weightUnit } from '../catalogues/measurementUnits';
import type { HistoryUnits } from '../logKinds/entryDescription';

/** How the values of a chart are written, and on which scale they stand. */
interface UnitFormat {
  /** Behind a value. */
  symbol?(units: HistoryUnits): string;
  /** In words of its own, in place of a number with a sign. */
  format?(value: number): string;
  /** Beside the scale, where that is shorter. */
  formatShort?(value: number): string;
  /** Decimals that make a difference; one without it. */
  decimals?: number | ((value: number, unit?: string) => number);
  /** The lines of a scale that is always seen whole; without them it follows the values. */
  scaleLines?: readonly number[];
  /** Hours around midnight: earlier ones stand above later ones. */
  isNight?: true;
  /** Between 1 and 2 there is nothing. */
  isWhole?: true;
}

const withSymbol = (unit: string): UnitFormat => ({ symbol: () => displayUnit(unit) });

/** 7.5 as "07:30:00". */
function toTimeOfDay(hours: number): string {
  const minutes = Math.min(Math.round(hours * 60), 24 * 60);
  const pad = (part: number) => String(part).padStart(2, '0');
  return `${pad(Math.floor(minutes / 60) % 24)}:${pad(minutes % 60)}:00`;
}

/** "7:30 AM" */
const hourText = (hours: number): string => clockText(toTimeOfDay(hours));

/** "6 PM", or "18:00" */
const fullHourText = (hours: number): string =>
  hours === 24 && uses24Hours() ? '24:00' : shortClockText(toTimeOfDay(hours));

/** An hour and a half before midnight is 22.5. */
const toHourOfDay = (hours: number): number => ((hours % 24) + 24) % 24;

/** With one decimal; what came once in three weeks was 0.05 times a day, not 0. */
const roundCount = (count: number): number => Number(count < 0.1 ? count.toPrecision(1) : count.toFixed(1));
const countFormat = {
  format: (count: number) => timesCountText(roundCount(count)),
  formatShort: shortNumber,
};

const unitFormats = {
  times: { ...countFormat, isWhole: true },
  /** On a day of that kind, on average. */
  rate: countFormat,
  days: { isWhole: true, format: daysText, formatShort: (days) => shownAmount(days) },
  rating: { scaleLines: [0, 5, 10] },
  quality: { scaleLines: [1, 2, 3, 4, 5] },
  percent: { scaleLines: [0, 50, 100], symbol: () => '%', decimals: 0 },
  clock: {
    scaleLines: [0, 6, 12, 18, 24],
    format: hourText,
    formatShort: fullHourText,
  },
  /** From the midnight before: -1.5 for half past ten in the evening. */
  night: {
    isNight: true,
    format: (hours) => hourText(toHourOfDay(hours)),
    formatShort: (hours) => fullHourText(toHourOfDay(hours)),
  },
  duration: { format: (hours) => shortDuration(hoursToMinutes(hours)) || plural('short_hours', 0) },
  weight: { symbol: (units) => displayUnit(weightUnit(units)), decimals: shownDecimals },
  // Steps, too, of which nobody takes half a one.
  distance: {
    symbol: ({ weight }) => displayUnit(weight === 'kg' ? 'km' : 'mi'),
    decimals: (value) => (value < 100 ? 1 : 0),
  },
  degrees: { symbol: ({ isCelsius }) => (isCelsius ? '°C' : '°F') },
  inHg: { ...withSymbol('inHg'), decimals: 2 },
  mmHg: withSymbol('mmHg'),
  drunk: { symbol: (units) => displayUnit(drinkUnit(units)), decimals: drinkDecimals },
  kcal: withSymbol('kcal'),
  grams: withSymbol('g'),
  ml: withSymbol('ml'),
  plain: {},
  /** Each name has its own. */
  own: { decimals: shownDecimals },
} satisfies Record<string, UnitFormat>;

export type UnitName = keyof typeof unitFormats;
export const unitFormatOf = (name: UnitName): UnitFormat => unitFormats[name];

const rounded = (value: number, decimals = 1): string => shownAmount(value.toFixed(decimals));

/** "3.1", "72.5 kg", "7:30 AM". A series may have a unit of its own, in place of the chart's. */
export function chartValueText(
  name: UnitName,
  value: number,
  units: HistoryUnits,
  seriesUnit?: string,
): string {
  const { symbol, format, decimals } = unitFormatOf(name);
  if (format) return format(value);
  const shownUnit = seriesUnit ?? symbol?.(units) ?? '';
  const digits = typeof decimals === 'function' ? decimals(value, shownUnit) : decimals;
  if (shownUnit === '%') return appendPercent(rounded(value, digits));
  return [rounded(value, digits), shownUnit].join(isAttached(shownUnit) ? '' : '\u00a0');
}

/** "4/10" */
const isAttached = (sign: string): boolean => !sign || sign.startsWith('/');

/** "57%": shares of people's days are told in whole ones. Only none is 0%, and only all are 100%. */
export function percentText(value: number): string {
  const whole = Math.round(value);
  if (whole === 0 && value > 0) return appendPercent('<1');
  return appendPercent(whole === 100 && value < 100 ? '>99' : whole);
}

/** Beside a line of the scale: "5", "1.5k", "6 PM" */
export function scaleText(name: UnitName, value: number): string {
  const { format, formatShort = format } = unitFormatOf(name);
  if (formatShort) return formatShort(value);
  return shortNumber(value);
}

/** "5", "1.5k" */
function shortNumber(value: number): string {
  return Math.abs(value) < 1000 ? shownAmount(value) : `${shownAmount(value / 1000)}k`;
}
