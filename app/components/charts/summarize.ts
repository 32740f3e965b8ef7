import { weightedAverage } from '@/domain/charts/adherence';
import type { ChartKind } from '@/domain/charts/chartKinds';
import type { ChartData, Series } from '@/domain/charts/types';
import { chartValueText } from '@/domain/charts/units';
import { dayOf } from '@/domain/basics/dates';
import { sum } from '@/domain/basics/statistics';
import type { HistoryUnits } from '@/domain/logKinds/entryDescription';
import { averageRangeText } from '@/domain/logKinds/summaries';
import { weekdayDateText } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';
import { dayName } from './dayWords';

/** A summary: "3.1" and "on average, from 1 to 6". */
export interface Summary {
  figure: string;
  words: string;
}

/**
 * True if the series need separate averages. A common average of energy and pain, or of kilometres and steps,
 * would be meaningless.
 */
const needSeparateAverages = (
  { aggregation, parts = [], valueNames }: ChartKind,
  told: readonly Series[],
): boolean => parts.length > 1 || (aggregation === 'average' && !valueNames) || told.some(({ unit }) => unit);

/** Returns the summary of a chart. Series that can't be combined get one each. */
export function summarize(
  kind: ChartKind,
  { openDay, ...data }: Pick<ChartData, 'days' | 'series' | 'openDay'>,
  units: HistoryUnits,
): Summary[] {
  const { days, series } = openDay ? withoutUnsentDays(openDay, data) : data;
  if (kind.aggregation === 'sum' && openDay)
    return summarize(kind, withoutOpenDay({ days, series }, openDay), units);
  const told = series.filter((one) => one.days.some(({ length }) => length > 0));
  if (told.length === 0) return [];
  if (told.length === 1 || !needSeparateAverages(kind, told))
    return [{ ...summarizeSeries(kind, told, days, units) }];
  return told.map((one) => ({ figure: summarizeSeries(kind, [one], days, units).figure, words: one.name }));
}

/** Leaves out days that another person's phone hasn't sent yet. */
function withoutUnsentDays(openDay: string, { days, series }: Pick<ChartData, 'days' | 'series'>) {
  const count = days.filter((day) => dayOf(day) <= openDay).length;
  return {
    days: days.slice(0, count),
    series: series.map((one) => ({ ...one, days: one.days.slice(0, count) })),
  };
}

/** Leaves out today, because its total isn't complete. Keeps it if there are no other values. */
function withoutOpenDay(data: Pick<ChartData, 'days' | 'series'>, openDay: string) {
  const isOver = data.days.map((day) => day < openDay);
  const series = data.series.map((one) => ({
    ...one,
    days: one.days.map((values, place) => (isOver[place] ? values : [])),
  }));
  return series.some((one) => one.days.some(({ length }) => length > 0)) ? { ...data, series } : data;
}

const summarizeSeries = (
  kind: ChartKind,
  ...rest: [readonly Series[], readonly string[], HistoryUnits]
): Summary =>
  ['count', 'logs', 'hour'].includes(kind.aggregation)
    ? summarizeCount(kind, ...rest)
    : summarizeAverage(kind, ...rest);

/** True if the chart shows a single day by hours. */
const isByHour = (days: readonly string[]): boolean => days[0].includes(' ');
const dayOfHours = ([first]: readonly string[]): string => weekdayDateText(dayOf(first));

/** Sums up how often something was logged. */
function summarizeCount(
  { aggregation }: ChartKind,
  series: readonly Series[],
  days: readonly string[],
  units: HistoryUnits,
): Summary {
  const counts = days.map((_, day) =>
    sum(series.map((one) => (aggregation === 'hour' ? one.days[day].length : sum(one.days[day])))),
  );
  const logged = counts.filter((count) => count > 0).length;
  return {
    figure: chartValueText('times', sum(counts), units),
    words:
      days.length === 1 || isByHour(days)
        ? dayOfHours(days)
        : fill(translations.chart_on_days, { count: logged, days: days.length }),
  };
}

/** True if the values of all series are added up for each day. */
const isAddedUp = ({ aggregation, draw }: ChartKind): boolean => aggregation === 'sum' || draw === 'bars';

/** True if the value of each day is itself an average. */
const isAverage = ({ aggregation }: ChartKind): boolean =>
  aggregation === 'average' || aggregation === 'taken';

/** Sums up the average of the logged values. */
function summarizeAverage(
  kind: ChartKind,
  series: readonly Series[],
  days: readonly string[],
  units: HistoryUnits,
): Summary {
  const byDay = days.map((_, day) => series.flatMap((one) => one.days[day]));
  const values = byDay.flatMap((ofDay) => (isAddedUp(kind) && ofDay.length > 0 ? [sum(ofDay)] : ofDay));
  const [{ unit, signs = [] }] = series;
  const ofDays = new Set(signs.filter((_, day) => byDay[day]?.length > 0));
  const sign = ofDays.size === 1 ? [...ofDays][0] : '';
  const say = (value: number) => sign + chartValueText(kind.unit, value, units, unit);
  if (kind.aggregation === 'sum' && isByHour(days))
    return { figure: say(sum(byDay.flat())), words: dayOfHours(days) };
  const figure = say(isAverage(kind) ? weightedAverage(series) : sum(values) / values.length);
  if (values.length === 1)
    return { figure, words: dayName(days[byDay.findIndex(({ length }) => length > 0)]) };
  // The lowest and highest single values, as a day's average could hide a fever.
  const entered = series.flatMap(({ days: ofDays, entered: own = ofDays }) => own.flat());
  const all = isAverage(kind) ? entered : values;
  const [low, high] = [Math.min(...all), Math.max(...all)].map(say);
  return { figure, words: averageRangeText(low, high) };
}
