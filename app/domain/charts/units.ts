import { clockText, shortClockText, uses24Hours } from '@/i18n/clock';
import { inPercent } from '@/i18n/numbers';
import { plural, timesText } from '@/i18n/plural';
import { ownUnit } from '@/i18n/units';
import { shownAmount } from '../basics/doses';
import { daysText, minutesIn, shortDuration } from '../basics/durations';
import { drunkDecimals, drunkUnit } from '../catalogues/drinkUnits';
import { measuredDecimals, weightUnit } from '../catalogues/measuredUnits';
import type { HistoryUnits } from '../logKinds/entryWords';

/** How the values of a chart are written, and on which scale they stand. */
interface Unit {
  /** Behind a value. */
  sign?(units: HistoryUnits): string;
  /** In words of its own, in place of a number with a sign. */
  say?(value: number): string;
  /** Beside the scale, where that is shorter. */
  sayShort?(value: number): string;
  /** Decimals that make a difference; one without it. */
  decimals?: number | ((value: number, sign?: string) => number);
  /** The lines of a scale that is always seen whole; without them it follows the values. */
  lines?: readonly number[];
  /** Hours around midnight: earlier ones stand above later ones. */
  isNight?: true;
  /** Between 1 and 2 there is nothing. */
  isWhole?: true;
}

const signed = (unit: string): Unit => ({ sign: () => ownUnit(unit) });

/** 7.5 as "07:30:00". */
function timeOfDay(hours: number): string {
  const minutes = Math.min(Math.round(hours * 60), 24 * 60);
  const two = (part: number) => String(part).padStart(2, '0');
  return `${two(Math.floor(minutes / 60) % 24)}:${two(minutes % 60)}:00`;
}

/** "7:30 AM" */
const clockOf = (hours: number): string => clockText(timeOfDay(hours));

/** "6 PM", or "18:00" */
const fullHour = (hours: number): string =>
  hours === 24 && uses24Hours() ? '24:00' : shortClockText(timeOfDay(hours));

/** An hour and a half before midnight is 22.5. */
const hourOfDay = (hours: number): number => ((hours % 24) + 24) % 24;

/** With one decimal; what came once in three weeks was 0.05 times a day, not 0. */
const shortCount = (count: number): number => Number(count < 0.1 ? count.toPrecision(1) : count.toFixed(1));
const often = { say: (count: number) => timesText(shortCount(count)), sayShort: inThousands };

const unitRows = {
  times: { ...often, isWhole: true },
  /** On a day of that kind, on average. */
  rate: often,
  days: { isWhole: true, say: daysText, sayShort: (days) => shownAmount(days) },
  rating: { lines: [0, 5, 10] },
  quality: { lines: [1, 2, 3, 4, 5] },
  percent: { lines: [0, 50, 100], sign: () => '%', decimals: 0 },
  clock: {
    lines: [0, 6, 12, 18, 24],
    say: clockOf,
    sayShort: fullHour,
  },
  /** From the midnight before: -1.5 for half past ten in the evening. */
  night: {
    isNight: true,
    say: (hours) => clockOf(hourOfDay(hours)),
    sayShort: (hours) => fullHour(hourOfDay(hours)),
  },
  duration: { say: (hours) => shortDuration(minutesIn(hours)) || plural('short_hours', 0) },
  weight: { sign: (units) => ownUnit(weightUnit(units)), decimals: measuredDecimals },
  // Steps, too, of which nobody takes half a one.
  distance: {
    sign: ({ weight }) => ownUnit(weight === 'kg' ? 'km' : 'mi'),
    decimals: (value) => (value < 100 ? 1 : 0),
  },
  degrees: { sign: ({ isCelsius }) => (isCelsius ? '°C' : '°F') },
  inHg: { ...signed('inHg'), decimals: 2 },
  mmHg: signed('mmHg'),
  drunk: { sign: (units) => ownUnit(drunkUnit(units)), decimals: drunkDecimals },
  kcal: signed('kcal'),
  grams: signed('g'),
  ml: signed('ml'),
  plain: {},
  /** Each name has its own. */
  own: { decimals: measuredDecimals },
} satisfies Record<string, Unit>;

export type UnitName = keyof typeof unitRows;
export const unitOf = (name: UnitName): Unit => unitRows[name];

const rounded = (value: number, decimals = 1): string => shownAmount(value.toFixed(decimals));

/** "3.1", "72.5 kg", "7:30 AM". A series may have a unit of its own, in place of the chart's. */
export function valueText(name: UnitName, value: number, units: HistoryUnits, own?: string): string {
  const { sign, say, decimals } = unitOf(name);
  if (say) return say(value);
  const behind = own ?? sign?.(units) ?? '';
  const digits = typeof decimals === 'function' ? decimals(value, behind) : decimals;
  if (behind === '%') return inPercent(rounded(value, digits));
  return [rounded(value, digits), behind].join(isClose(behind) ? '' : '\u00a0');
}

/** "4/10" */
const isClose = (sign: string): boolean => !sign || sign.startsWith('/');

/** "57%": shares of people's days are told in whole ones. Only none is 0%, and only all are 100%. */
export function percentText(value: number): string {
  const whole = Math.round(value);
  if (whole === 0 && value > 0) return inPercent('<1');
  return inPercent(whole === 100 && value < 100 ? '>99' : whole);
}

/** Beside a line of the scale: "5", "1.5k", "6 PM" */
export function tickText(name: UnitName, value: number): string {
  const { say, sayShort = say } = unitOf(name);
  if (sayShort) return sayShort(value);
  return inThousands(value);
}

/** "5", "1.5k" */
function inThousands(value: number): string {
  return Math.abs(value) < 1000 ? shownAmount(value) : `${shownAmount(value / 1000)}k`;
}
