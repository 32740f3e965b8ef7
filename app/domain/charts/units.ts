import { clockText, shortClockText, uses24Hours } from '@/i18n/clock';
import { appendPercent } from '@/i18n/numbers';
import { plural, timesCountText } from '@/i18n/plural';
import { displayUnit } from '@/i18n/units';
import { shownAmount } from '../basics/doses';
import { daysText, hoursToMinutes, shortDuration } from '../basics/durations';
import { drinkDecimals, preferredDrinkUnit } from '../catalogues/drinkUnits';
import { shownDecimals, weightUnit } from '../catalogues/measurementUnits';
import type { HistoryUnits } from '../logKinds/entryDescription';

/** Formats the values of a chart, and defines its scale. */
interface UnitFormat {
  /** Returns the unit to write after a number. */
  symbol?(units: HistoryUnits): string;
  /** Formats the whole value, for units that aren't a number with a symbol. */
  format?(value: number): string;
  /** Formats a value for the scale, if that needs a shorter text. */
  formatShort?(value: number): string;
  /** The number of decimals. Defaults to one. */
  decimals?: number | ((value: number, unit?: string) => number);
  /** The lines of a fixed scale. If missing, the scale depends on the values. */
  scaleLines?: readonly number[];
  /** The values are hours before and after midnight, and the scale begins at the top with the earliest. */
  isNight?: true;
  /** The scale has only whole numbers. */
  isWhole?: true;
}

const withSymbol = (unit: string): UnitFormat => ({ symbol: () => displayUnit(unit) });

/** Converts 7.5 to "07:30:00". */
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

/** Converts hours relative to midnight to an hour of the day: -1.5 to 22.5. */
const toHourOfDay = (hours: number): number => ((hours % 24) + 24) % 24;

/** Rounds to one decimal, but keeps small rates: once in three weeks is 0.05 times a day, not 0. */
const roundCount = (count: number): number => Number(count < 0.1 ? count.toPrecision(1) : count.toFixed(1));
const countFormat = {
  format: (count: number) => timesCountText(roundCount(count)),
  formatShort: shortNumber,
};

const unitFormats = {
  times: { ...countFormat, isWhole: true },
  /** How often something happens per day, on average. */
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
  /** Hours relative to midnight: -1.5 for 10:30 PM. */
  night: {
    isNight: true,
    format: (hours) => hourText(toHourOfDay(hours)),
    formatShort: (hours) => fullHourText(toHourOfDay(hours)),
  },
  duration: { format: (hours) => shortDuration(hoursToMinutes(hours)) || plural('short_hours', 0) },
  weight: { symbol: (units) => displayUnit(weightUnit(units)), decimals: shownDecimals },
  // Steps use this unit, too. Large numbers have no decimals.
  distance: {
    symbol: ({ weight }) => displayUnit(weight === 'kg' ? 'km' : 'mi'),
    decimals: (value) => (value < 100 ? 1 : 0),
  },
  degrees: { symbol: ({ isCelsius }) => (isCelsius ? '°C' : '°F') },
  inHg: { ...withSymbol('inHg'), decimals: 2 },
  mmHg: withSymbol('mmHg'),
  drinkVolume: { symbol: (units) => displayUnit(preferredDrinkUnit(units)), decimals: drinkDecimals },
  kcal: withSymbol('kcal'),
  grams: withSymbol('g'),
  ml: withSymbol('ml'),
  plain: {},
  /** Each measurement has its own unit. */
  perItem: { decimals: shownDecimals },
} satisfies Record<string, UnitFormat>;

export type UnitName = keyof typeof unitFormats;
export const unitFormatOf = (name: UnitName): UnitFormat => unitFormats[name];

const roundedText = (value: number, decimals = 1): string => shownAmount(value.toFixed(decimals));

/**
 * "3.1", "72.5 kg" or "7:30 AM". `seriesUnit` replaces the chart's unit. `maxDecimals` applies to units whose
 * decimals depend on the value.
 */
export function chartValueText(
  name: UnitName,
  value: number,
  units: HistoryUnits,
  seriesUnit?: string,
  maxDecimals = Infinity,
): string {
  const { symbol, format, decimals } = unitFormatOf(name);
  if (format) return format(value);
  const shownUnit = seriesUnit ?? symbol?.(units) ?? '';
  const digits =
    typeof decimals === 'function' ? Math.min(decimals(value, shownUnit), maxDecimals) : decimals;
  if (shownUnit === '%') return appendPercent(roundedText(value, digits));
  return [roundedText(value, digits), shownUnit].join(hasNoSpace(shownUnit) ? '' : '\u00a0');
}

/** True for units that follow the number without a space, as in "4/10". */
const hasNoSpace = (sign: string): boolean => !sign || sign.startsWith('/');

/** "57%", without decimals. Only 0 is shown as "0%", and only 100 as "100%". */
export function percentText(value: number): string {
  const whole = Math.round(value);
  if (whole === 0 && value > 0) return appendPercent('<1');
  return appendPercent(whole === 100 && value < 100 ? '>99' : whole);
}

/** The labels of a scale's lines: "5", "1.5k" or "6 PM". */
export function scaleTexts(name: UnitName, lines: readonly number[]): string[] {
  const { format, formatShort = format } = unitFormatOf(name);
  // "1540" is clearer than "1.54k".
  const isShort = lines.every((line) => line % 100 === 0);
  const formatLine = formatShort ?? (isShort ? shortNumber : shownAmount);
  return lines.map((line) => formatLine(line));
}

/** "5", "1.5k" */
function shortNumber(value: number): string {
  return Math.abs(value) < 1000 ? shownAmount(value) : `${shownAmount(value / 1000)}k`;
}
