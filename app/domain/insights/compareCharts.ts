import { fitLine, type Pair } from '../basics/statistics';
import type { ChartKind } from '../charts/chartKinds';
import type { ChartGoal, ChartLogs, ChartScope } from '../charts/types';
import { getDailyValues, type DailyValues } from './dailyValues';
import {
  minStandardErrors,
  createPairs,
  findCorrelation,
  findUnchanging,
  type Correlation,
} from './correlations';

export interface ComparedPair extends Correlation {
  first: DailyValues;
  second: DailyValues;
}

interface ChartedValues {
  chart: ChartKind;
  daily: DailyValues;
}

export interface ChartComparison {
  /** The strongest correlation first. */
  pairs: readonly ComparedPair[];
  /** The number of days on which values of both charts are known. */
  dayCount: number;
  /** Set if one chart's values hardly change, so that no correlation can be found. */
  unchanged?: ChartedValues;
}

/**
 * Finds correlations between the values of two charts, over the days that both show. Returns undefined
 * for two views of the same chart.
 */
export function compareCharts(
  logs: ChartLogs,
  [firstChart, secondChart]: readonly ChartKind[],
  scope: ChartScope,
): ChartComparison | undefined {
  // Two views of the same chart would always correlate.
  if (!secondChart || firstChart.chartId === secondChart.chartId) return undefined;
  const sides = [firstChart, secondChart].map((chart) =>
    getDailyValues(logs, chart, scope).map((daily): ChartedValues => ({ chart, daily })),
  );
  const all = sides[0].flatMap(({ daily: first }) =>
    sides[1].map(({ daily: second }) => ({ first, second, days: createPairs(first, second) })),
  );
  return {
    pairs: all
      .flatMap(({ first, second, days }) => {
        const correlation = findCorrelation(days, minStandardErrors.chosen);
        return correlation ? [{ ...correlation, first, second }] : [];
      })
      .sort((a, b) => Math.abs(b.strength) - Math.abs(a.strength)),
    dayCount: Math.max(0, ...all.map(({ days }) => days.length)),
    unchanged: findUnchanging(sides),
  };
}

/**
 * Fits a straight line to the values. It goes from the first known day to the last one, as nothing is
 * known of other days. Returns undefined for fewer than two known days.
 */
export function fitLineOver({
  values,
}: Pick<DailyValues, 'values'>): Pick<ChartGoal, 'value' | 'slope'> | undefined {
  const points = values.flatMap((value, place): Pair[] => (value === undefined ? [] : [[place, value]]));
  const line = fitLine(points);
  if (!line) return undefined;
  const [first, last] = [points[0][0], points.at(-1)![0]];
  const valueAt = (place: number) => line.start + line.rise * place;
  return { value: valueAt(first), slope: { first, last, to: valueAt(last) } };
}
