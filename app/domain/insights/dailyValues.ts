import { average } from '../basics/statistics';
import translations from '@/i18n/translations';
import { viewsOf, type ChartKind } from '../charts/chartKinds';
import { isReadFrom } from '../charts/readings';
import { nameAmong } from '../charts/seriesNames';
import { seriesOf } from '../charts/seriesOf';
import type { ChartData, ChartLogs, ChartScope, Series } from '../charts/types';

/** What one name of a chart comes to day by day, to be held against another. */
export interface DailyValues {
  /** Unlike all others of its chart. */
  name: string;
  /** As the chart draws it. */
  series: readonly Series[];
  /** One for each day. Nothing where nobody knows. */
  values: readonly (number | undefined)[];
  /** Whether it was logged on the day. A 0 may also come of other things that were. */
  logged: readonly boolean[];
}

/** Who logged others of its kind and not this one had none of it. What is measured has no such 0. */
export const canBeNone = ({ join, parts, tracker }: ChartKind): boolean =>
  join === 'count' ||
  join === 'logs' ||
  (join === 'sum' && !parts) ||
  (join === 'average' && tracker === 'symptom');

/** The view that tells how often something was there, also where the chart has no number for it. */
const countOf = (row: ChartKind): ChartKind =>
  viewsOf(row).find(({ join }) => join === 'count' || join === 'logs') ?? row;

/** The names of a chart with a value for each of its days, oldest first. */
export function dailyValues(logs: ChartLogs, row: ChartKind, scope: ChartScope): DailyValues[] {
  // The hours of a single day are no days.
  if (row.join === 'phases' || scope.from === scope.to) return [];
  const { days, series } = seriesOf(logs, row, scope);
  const isOne = Boolean(row.words) && row.join === 'average';
  // Each word for a mood has a series of its own; together they are the mood.
  const named = isOne && series.length > 0 ? [series] : isOne ? [] : series.map((one) => [one]);
  const noneOf = canBeNone(row) ? noneOn(logs, row, scope, { days, series }) : () => () => false;
  return named.map((own) => {
    const name = isOne ? translations[row.title] : nameAmong(series, own[0]);
    const said = days.map((_, place) => average(own.flatMap((one) => one.days[place])));
    const isNone = noneOf(own[0].name);
    return {
      name,
      series: own,
      values: said.map((value, place) => value ?? (isNone(place) ? 0 : undefined)),
      logged: said.map((value) => value !== undefined),
    };
  });
}

type Drawn = Pick<ChartData, 'days' | 'series'>;

/** On which days others of the kind were logged, and this one was not there. One without a number may have been. */
function noneOn(logs: ChartLogs, row: ChartKind, scope: ChartScope, { days, series }: Drawn) {
  const count = countOf(row);
  if (count === row) {
    const isKnown = days.map((_, place) => series.some((one) => one.days[place].length > 0));
    return () => (place: number) => isKnown[place];
  }
  // Who says that a symptom was not felt has told of the day's symptoms.
  const any = count.words ? count : { ...count, number: undefined };
  const isTold = days.map((day) => logs.entriesOn(day).some((log) => isReadFrom(log, any, scope.units)));
  const counted = seriesOf(logs, count, scope).series;
  return (name: string) => {
    const own = counted.find((one) => one.name === name);
    return (place: number): boolean => isTold[place] && !own?.days[place].length;
  };
}
