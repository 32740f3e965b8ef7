import { lineThrough, type Pair } from '../basics/statistics';
import type { ChartKind } from '../charts/chartKinds';
import type { ChartGoal, ChartLogs, ChartScope } from '../charts/types';
import { dailyValues, type DailyValues } from './dailyValues';
import { beyondChance, pairsOf, togetherOf, unchangedIn, type Together } from './together';

export interface ComparedPair extends Together {
  first: DailyValues;
  second: DailyValues;
}

interface ChartedValues {
  chart: ChartKind;
  daily: DailyValues;
}

export interface Compared {
  /** The closest first. */
  pairs: readonly ComparedPair[];
  /** On how many days something of both charts is known. */
  known: number;
  /** What hardly changes, so that there can be no pair. */
  unchanged?: ChartedValues;
}

/** What of one chart goes together with what of another, over the days that both show. */
export function comparedCharts(
  logs: ChartLogs,
  [one, other]: readonly ChartKind[],
  scope: ChartScope,
): Compared | undefined {
  // Two views of the same tell nothing of each other.
  if (!other || one.under === other.under) return undefined;
  const sides = [one, other].map((chart) =>
    dailyValues(logs, chart, scope).map((daily): ChartedValues => ({ chart, daily })),
  );
  const all = sides[0].flatMap(({ daily: first }) =>
    sides[1].map(({ daily: second }) => ({ first, second, days: pairsOf(first, second) })),
  );
  return {
    pairs: all
      .flatMap(({ first, second, days }) => {
        const together = togetherOf(days, beyondChance.chosen);
        return together ? [{ ...together, first, second }] : [];
      })
      .sort((a, b) => Math.abs(b.strength) - Math.abs(a.strength)),
    known: Math.max(0, ...all.map(({ days }) => days.length)),
    unchanged: unchangedIn(sides),
  };
}

/**
 * The straight line that lies closest to the values, from the first day that is known to the last: before and after, it would
 * tell of days that nobody has told of.
 */
export function lineOver({
  values,
}: Pick<DailyValues, 'values'>): Pick<ChartGoal, 'value' | 'over'> | undefined {
  const points = values.flatMap((value, place): Pair[] => (value === undefined ? [] : [[place, value]]));
  const line = lineThrough(points);
  if (!line) return undefined;
  const [first, last] = [points[0][0], points.at(-1)![0]];
  const at = (place: number) => line.start + line.rise * place;
  return { value: at(first), over: { first, last, to: at(last) } };
}
