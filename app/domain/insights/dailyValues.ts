import { average } from '../basics/statistics';
import translations from '@/i18n/translations';
import { viewsOf, type ChartKind } from '../charts/chartKinds';
import { hasChartValues } from '../charts/chartValues';
import { distinctName } from '../charts/seriesNames';
import { createChartData } from '../charts/createChartData';
import type { ChartData, ChartLogs, ChartScope, Series } from '../charts/types';

/** The daily values of one name in a chart, such as "Headache", to compare them with another one's. */
export interface DailyValues {
  /** Unique within the chart. */
  name: string;
  /** The series that the chart draws for it. */
  series: readonly Series[];
  /** One value for each day; undefined if it isn't known. */
  values: readonly (number | undefined)[];
  /** True if it was logged on that day. A value of 0 may only follow from other entries. */
  logged: readonly boolean[];
}

/**
 * True if a name counts as 0 on days on which only others of its kind were logged: a day with a headache, but
 * no nausea, has 0 for nausea. Measurements have no such 0.
 */
export const isMissingZero = ({ aggregation, parts, tracker }: ChartKind): boolean =>
  aggregation === 'count' ||
  aggregation === 'logs' ||
  (aggregation === 'sum' && !parts) ||
  (aggregation === 'average' && tracker === 'symptom');

/** Returns the chart's view that counts entries. Other views leave out entries without a number. */
const findCountView = (row: ChartKind): ChartKind =>
  viewsOf(row).find(({ aggregation }) => aggregation === 'count' || aggregation === 'logs') ?? row;

/**
 * Returns the daily values of each name in a chart, the oldest day first. Returns none for a single day,
 * and for the chart of cycles.
 */
export function getDailyValues(logs: ChartLogs, chart: ChartKind, scope: ChartScope): DailyValues[] {
  // A chart of a single day shows hours, which can't be compared.
  if (chart.aggregation === 'phases' || scope.from === scope.to) return [];
  const { days, series } = createChartData(logs, chart, scope);
  const isSingleSeries = Boolean(chart.valueNames) && chart.aggregation === 'average';
  // Each word for a mood has a series of its own. Together, they are the mood.
  const seriesGroups =
    isSingleSeries && series.length > 0 ? [series] : isSingleSeries ? [] : series.map((single) => [single]);
  const findZeroDays = isMissingZero(chart)
    ? createZeroDayFinder(logs, chart, scope, { days, series })
    : () => () => false;
  return seriesGroups.map((group) => {
    const name = isSingleSeries ? translations[chart.title] : distinctName(series, group[0]);
    const averages = days.map((_, place) => average(group.flatMap((single) => single.valuesByDay[place])));
    const isZero = findZeroDays(group[0].name);
    return {
      name,
      series: group,
      values: averages.map((value, place) => value ?? (isZero(place) ? 0 : undefined)),
      logged: averages.map((value) => value !== undefined),
    };
  });
}

type Drawn = Pick<ChartData, 'days' | 'series'>;

/**
 * Creates a function that tells for each name on which days it counts as 0: others of its kind were logged,
 * but it wasn't, not even without a number.
 */
function createZeroDayFinder(logs: ChartLogs, row: ChartKind, scope: ChartScope, { days, series }: Drawn) {
  const count = findCountView(row);
  if (count === row) {
    const isAnyLogged = days.map((_, place) => series.some((other) => other.valuesByDay[place].length > 0));
    return () => (place: number) => isAnyLogged[place];
  }
  // "Not felt" also counts as a log of the day's symptoms.
  const anyCount = count.valueNames ? count : { ...count, number: undefined };
  const isAnyLogged = days.map((day) =>
    logs.entriesOn(day).some((log) => hasChartValues(log, anyCount, scope.units)),
  );
  const counted = createChartData(logs, count, scope).series;
  return (name: string) => {
    const ofName = counted.find((other) => other.name === name);
    return (place: number): boolean => isAnyLogged[place] && !ofName?.valuesByDay[place].length;
  };
}
