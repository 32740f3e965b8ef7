import { lineThrough, type Pair } from '../basics/statistics';
import type { ChartKind } from '../charts/chartKinds';
import type { ChartGoal, ChartLogs, ChartScope } from '../charts/types';
import { dailyValues, type DailyValues } from './dailyValues';
import { beyondChance, pairsOf, togetherOf, type Together } from './together';

export interface ComparedPair extends Together {
  first: DailyValues;
  second: DailyValues;
}

export interface Compared {
  /** The closest first. */
  pairs: readonly ComparedPair[];
  /** On how many days something of both charts is known. */
  known: number;
}

/** What of one chart goes together with what of another, over the days that both show. */
export function comparedCharts(
  logs: ChartLogs,
  [one, other]: readonly ChartKind[],
  scope: ChartScope,
): Compared | undefined {
  // Two views of the same tell nothing of each other.
  if (!other || one.under === other.under) return undefined;
  const seconds = dailyValues(logs, other, scope);
  const all = dailyValues(logs, one, scope).flatMap((first) =>
    seconds.map((second) => ({ first, second, days: pairsOf(first, second) })),
  );
  return {
    pairs: all
      .flatMap(({ first, second, days }) => {
        const together = togetherOf(days, beyondChance.chosen);
        return together ? [{ ...together, first, second }] : [];
      })
      .sort((a, b) => Math.abs(b.strength) - Math.abs(a.strength)),
    known: Math.max(0, ...all.map(({ days }) => days.length)),
  };
}

/** The straight line that lies closest to the values of these days, from the first of them to the last. */
export function lineOver({
  values,
}: Pick<DailyValues, 'values'>): Pick<ChartGoal, 'value' | 'to'> | undefined {
  const points = values.flatMap((value, place): Pair[] => (value === undefined ? [] : [[place, value]]));
  const line = lineThrough(points);
  return line && { value: line.start, to: line.start + line.rise * (values.length - 1) };
}
