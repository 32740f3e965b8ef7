import { correlation, type Pair } from '../basics/statistics';
import type { DailyValues } from './dailyValues';

/** How closely the daily values of two things are related. */
export interface Correlation {
  /** The correlation coefficient: from -1, if one is high when the other is low, to 1. */
  strength: number;
  /** The number of days on which both values are known. */
  days: number;
}

/** Fewer days with both values don't prove anything. */
export const minCorrelatedDays = 14;
/**
 * On at least this many days, a value has to differ from its most frequent one: a single bad day doesn't
 * prove anything.
 */
const minChanges = 5;

/** How many standard errors a correlation has to be away from 0, so that it is unlikely to be chance. */
export const minStandardErrors = {
  /** If hundreds of pairs are searched: a chance of one in a thousand. */
  found: 3.29,
  /** If the user compares two charts: a chance of one in twenty. */
  chosen: 1.96,
} as const;

const standardErrorsOf = ({ strength, days }: Correlation): number =>
  Math.abs(Math.atanh(strength)) * Math.sqrt(days - 3);

/**
 * Returns the pairs of values for the days on which both are known. `from` and `to` are the indexes of
 * the first and the last day to read.
 */
export function createPairs(
  first: Pick<DailyValues, 'values'>,
  second: Pick<DailyValues, 'values'>,
  from = 0,
  to = first.values.length - 1,
): Pair[] {
  const pairs: Pair[] = [];
  for (let place = Math.max(0, from); place <= to; place++) {
    const [firstValue, secondValue] = [first.values[place], second.values[place]];
    if (firstValue !== undefined && secondValue !== undefined) pairs.push([firstValue, secondValue]);
  }
  return pairs;
}

/** True if there are enough values, and enough of them differ from the most frequent one. */
function changesEnough(values: readonly number[]): boolean {
  const counts = new Map<number, number>();
  for (const value of values) counts.set(value, (counts.get(value) ?? 0) + 1);
  return values.length >= minCorrelatedDays && values.length - Math.max(...counts.values()) >= minChanges;
}

/** True if the values can correlate with others at all: they change often enough. */
export const canCorrelate = ({ values }: Pick<DailyValues, 'values'>): boolean =>
  changesEnough(values.filter((value) => value !== undefined));

/** True if it was logged on most of the days with a value, and there are enough of these. */
function isLoggedOften({ values, logged }: DailyValues): boolean {
  const known = values.filter((value) => value !== undefined).length;
  return known >= minCorrelatedDays && logged.filter(Boolean).length > known / 2;
}

/**
 * Finds the reason why there is no correlation: something that is logged often, but always with the same
 * value, on a side where nothing changes. For example, a user who only logs stretching has a 1 on each day.
 */
export const findUnchanging = <Side extends { daily: DailyValues }>(
  sides: readonly (readonly Side[])[],
): Side | undefined =>
  sides
    .filter((names) => !names.some(({ daily }) => canCorrelate(daily)))
    .flat()
    .find(({ daily }) => isLoggedOften(daily));

/**
 * Returns the correlation of the pairs; undefined if there are too few days, or if it may be chance. For
 * `minErrors`, see `minStandardErrors`.
 */
export function findCorrelation(pairs: readonly Pair[], minErrors: number): Correlation | undefined {
  if (![0, 1].every((side) => changesEnough(pairs.map((pair) => pair[side])))) return undefined;
  const strength = correlation(pairs);
  if (strength === undefined) return undefined;
  const correlated = { strength, days: pairs.length };
  return standardErrorsOf(correlated) > minErrors ? correlated : undefined;
}

// ---------------------------------------------------------------- correlations on each day

/** A correlation is computed over this many days. */
export const correlationDays = 60;

interface CorrelationOnDay extends Correlation {
  /** The index of the last of its days. */
  place: number;
  /** True if later days also have both values, but no longer correlate. */
  hasFaded: boolean;
}

/** Tolerates rounding errors in the sums, so that no correlation gets lost. */
const roundingTolerance = 0.99;

/** Sums over a window of days. Moving it by a day takes the same time, however long it is. */
class WindowSums {
  private days = 0;
  private x = 0;
  private y = 0;
  private xx = 0;
  private yy = 0;
  private xy = 0;

  constructor(
    private readonly first: DailyValues['values'],
    private readonly second: DailyValues['values'],
  ) {}

  /** Adds a day, or removes it (-1). */
  addDay(place: number, sign: 1 | -1 = 1): void {
    if (place < 0) return;
    const x = this.first[place];
    const y = this.second[place];
    if (x === undefined || y === undefined) return;
    this.days += sign;
    this.x += sign * x;
    this.y += sign * y;
    this.xx += sign * x * x;
    this.yy += sign * y * y;
    this.xy += sign * x * y;
  }

  /**
   * True if the correlation may be strong enough. This quickly rules out most pairs; the others are computed
   * exactly.
   */
  mayCorrelate(minErrors: number): boolean {
    const { days, x, y, xx, yy, xy } = this;
    if (days < minCorrelatedDays) return false;
    const strength = (days * xy - x * y) / Math.sqrt((days * xx - x * x) * (days * yy - y * y));
    // If all values are equal, the divisor is 0, or less than 0 because of rounding.
    return !(standardErrorsOf({ strength, days }) <= minErrors * roundingTolerance);
  }
}

/**
 * Finds the days on which both were logged, and correlated over the days up to then. Returns up to `maxDays`
 * of them, the newest first, none before the index `from`. All have the same direction as the newest. That
 * one is the last day on which both values are known, even if neither was logged: a day without cheese and
 * without a headache counts, too.
 */
export function findCorrelatedDays(
  first: DailyValues,
  second: DailyValues,
  { from, maxDays, isLeftOut }: { from: number; maxDays: number; isLeftOut?: (place: number) => boolean },
): CorrelationOnDay[] {
  const found: CorrelationOnDay[] = [];
  const findLastPlace = (isMatch: (place: number) => boolean) =>
    first.values.findLastIndex((_, place) => isMatch(place) && !isLeftOut?.(place));
  const areLogged = (place: number) => first.logged[place] && second.logged[place];
  const lastLogged = findLastPlace(areLogged);
  if (lastLogged < from) return found;
  const newest = findLastPlace(
    (place) => first.values[place] !== undefined && second.values[place] !== undefined,
  );
  const sums = new WindowSums(first.values, second.values);
  const last = first.values.length - 1;
  let hasFaded = false;
  for (let place = last; place > last - correlationDays; place--) sums.addDay(place);
  for (let place = last; place >= from && found.length < maxDays; place--) {
    const isEarlier = place < lastLogged && areLogged(place) && !isLeftOut?.(place);
    if (place === newest || isEarlier) {
      const pairs = sums.mayCorrelate(minStandardErrors.found)
        ? createPairs(first, second, place - correlationDays + 1, place)
        : [];
      const correlated = findCorrelation(pairs, minStandardErrors.found);
      const hasSameDirection = !found[0] || correlated?.strength! > 0 === found[0].strength > 0;
      if (correlated && hasSameDirection) found.push({ ...correlated, place, hasFaded });
      hasFaded ||= !correlated;
    }
    sums.addDay(place, -1);
    sums.addDay(place - correlationDays);
  }
  return found;
}
