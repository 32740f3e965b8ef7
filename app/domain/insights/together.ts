import { coefficient, type Pair } from '../basics/statistics';
import type { DailyValues } from './dailyValues';

/** How closely two names go together. */
export interface Together {
  /** From -1, where one is high when the other is low, to 1. */
  strength: number;
  /** On how many days both were known. */
  days: number;
}

/** Fewer days that tell of both say nothing. */
export const fewestDays = 14;
/** On as many of them each has to be otherwise than usual: one bad day is no rule. */
const fewestChanges = 5;

/** How far from nothing a strength has to lie, in standard errors. */
export const beyondChance = {
  /** Of hundreds of pairs that nobody asked for: chance does it once in a thousand. */
  found: 3.29,
  /** Of the few that somebody wanted to see: once in twenty. */
  chosen: 1.96,
} as const;

const errorsFromNothing = ({ strength, days }: Together): number =>
  Math.abs(Math.atanh(strength)) * Math.sqrt(days - 3);

/** What both have on the days on which both are known. */
export function pairsOf(
  first: Pick<DailyValues, 'values'>,
  second: Pick<DailyValues, 'values'>,
  from = 0,
  to = first.values.length - 1,
): Pair[] {
  const pairs: Pair[] = [];
  for (let place = Math.max(0, from); place <= to; place++) {
    const [one, other] = [first.values[place], second.values[place]];
    if (one !== undefined && other !== undefined) pairs.push([one, other]);
  }
  return pairs;
}

/** Whether there are enough values, and enough of them other than the most frequent one. */
function changesEnough(values: readonly number[]): boolean {
  const often = new Map<number, number>();
  for (const value of values) often.set(value, (often.get(value) ?? 0) + 1);
  return values.length >= fewestDays && values.length - Math.max(...often.values()) >= fewestChanges;
}

/** What hardly ever came goes together with nothing, whatever days are looked at. */
export const mayGoTogether = ({ values }: Pick<DailyValues, 'values'>): boolean =>
  changesEnough(values.filter((value) => value !== undefined));

/** Whether it was logged on most of the days that count, and there are enough of them. */
function isUsual({ values, logged }: DailyValues): boolean {
  const known = values.filter((value) => value !== undefined).length;
  return known >= fewestDays && logged.filter(Boolean).length > known / 2;
}

/** Why nothing can be found: on one of the two sides nothing changes. Whoever only stretches has a 1 on each day that counts. */
export const unchangedIn = <Side extends { daily: DailyValues }>(
  sides: readonly (readonly Side[])[],
): Side | undefined =>
  sides
    .filter((names) => !names.some(({ daily }) => mayGoTogether(daily)))
    .flat()
    .find(({ daily }) => isUsual(daily));

/** Nothing where there are too few days, or chance would do as much. */
export function togetherOf(pairs: readonly Pair[], least: number): Together | undefined {
  if (![0, 1].every((side) => changesEnough(pairs.map((pair) => pair[side])))) return undefined;
  const strength = coefficient(pairs);
  if (strength === undefined) return undefined;
  const together = { strength, days: pairs.length };
  return errorsFromNothing(together) > least ? together : undefined;
}

// ---------------------------------------------------------------- day by day

/** A coefficient looks back so many days. */
export const daysBack = 60;

interface TogetherOn extends Together {
  /** The place of the last of its days. */
  place: number;
  /** Later days tell of both, too, and there they no longer went together. */
  hasFaded: boolean;
}

/** What the numbers of a computer add to a sum may not lose a pair. */
const sieve = 0.99;

/** Sums over the days of a window: moving it costs one day, however long it is. */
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

  /** Takes a day in, or out with -1. */
  take(place: number, sign: 1 | -1 = 1): void {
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

  /** Most pairs end here. Whatever may go together is worked out from its values. */
  mayGoTogether(least: number): boolean {
    const { days, x, y, xx, yy, xy } = this;
    if (days < fewestDays) return false;
    const strength = (days * xy - x * y) / Math.sqrt((days * xx - x * x) * (days * yy - y * y));
    // Equal values leave nothing, or less, to divide by.
    return !(errorsFromNothing({ strength, days }) <= least * sieve);
  }
}

/**
 * On which days both were logged and went together over the days up to then: the newest first, `most` at the most, and
 * none before the place `from`. All of them go the same way as the newest. That one stands at the last day on which both are
 * known: who had neither cheese nor a headache since then has told something, too.
 */
export function togetherDays(
  first: DailyValues,
  second: DailyValues,
  { from, most, isLeftOut }: { from: number; most: number; isLeftOut?: (place: number) => boolean },
): TogetherOn[] {
  const found: TogetherOn[] = [];
  const lastOf = (areBoth: (place: number) => boolean) =>
    first.values.findLastIndex((_, place) => areBoth(place) && !isLeftOut?.(place));
  const areLogged = (place: number) => first.logged[place] && second.logged[place];
  const lastLogged = lastOf(areLogged);
  if (lastLogged < from) return found;
  const newest = lastOf((place) => first.values[place] !== undefined && second.values[place] !== undefined);
  const sums = new WindowSums(first.values, second.values);
  const last = first.values.length - 1;
  let hasFaded = false;
  for (let place = last; place > last - daysBack; place--) sums.take(place);
  for (let place = last; place >= from && found.length < most; place--) {
    const isEarlier = place < lastLogged && areLogged(place) && !isLeftOut?.(place);
    if (place === newest || isEarlier) {
      const pairs = sums.mayGoTogether(beyondChance.found)
        ? pairsOf(first, second, place - daysBack + 1, place)
        : [];
      const together = togetherOf(pairs, beyondChance.found);
      const isAlike = !found[0] || together?.strength! > 0 === found[0].strength > 0;
      if (together && isAlike) found.push({ ...together, place, hasFaded });
      hasFaded ||= !together;
    }
    sums.take(place, -1);
    sums.take(place - daysBack);
  }
  return found;
}
