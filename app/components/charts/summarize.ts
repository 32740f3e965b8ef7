import { weightedAverage } from '@/domain/charts/adherence';
import type { ChartKind } from '@/domain/charts/chartKinds';
import type { ChartData, Series } from '@/domain/charts/types';
import { chartValueText } from '@/domain/charts/units';
import { dayOf } from '@/domain/basics/dates';
import { countAverageDecimals, sum } from '@/domain/basics/statistics';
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
  series: readonly Series[],
): boolean =>
  parts.length > 1 || (aggregation === 'average' && !valueNames) || series.some(({ unit }) => unit);

/** Returns the summary of a chart. Series that can't be combined get one each. */
export function summarize(
  kind: ChartKind,
  { openDay, ...data }: Pick<ChartData, 'days' | 'series' | 'openDay'>,
  units: HistoryUnits,
): Summary[] {
  const { days, series } = openDay ? withoutUnsentDays(openDay, data) : data;
  if (kind.aggregation === 'sum' && openDay)
    return summarize(kind, withoutOpenDay({ days, series }, openDay), units);
  const counted =
    kind.tracker === 'symptom' && kind.aggregation === 'average' ? series.map(withoutNotFelt) : series;
  const nonEmpty = counted.filter((item) => item.valuesByDay.some(({ length }) => length > 0));
  if (nonEmpty.length === 0) return [];
  if (nonEmpty.length === 1 || !needSeparateAverages(kind, nonEmpty))
    return [{ ...summarizeSeries(kind, nonEmpty, days, units) }];
  return nonEmpty.map((item) => ({
    figure: summarizeSeries(kind, [item], days, units).figure,
    words: item.name,
  }));
}

/** Leaves out days that another person's phone hasn't sent yet. */
function withoutUnsentDays(openDay: string, { days, series }: Pick<ChartData, 'days' | 'series'>) {
  const count = days.filter((day) => dayOf(day) <= openDay).length;
  return {
    days: days.slice(0, count),
    series: series.map((item) => ({ ...item, valuesByDay: item.valuesByDay.slice(0, count) })),
  };
}

/** Leaves out today, because its total isn't complete. Keeps it if there are no other values. */
function withoutOpenDay(data: Pick<ChartData, 'days' | 'series'>, openDay: string) {
  const isOver = data.days.map((day) => day < openDay);
  const series = data.series.map((item) => ({
    ...item,
    valuesByDay: item.valuesByDay.map((values, place) => (isOver[place] ? values : [])),
  }));
  return series.some((item) => item.valuesByDay.some(({ length }) => length > 0))
    ? { ...data, series }
    : data;
}

/**
 * Leaves out the days on which a symptom was logged as "Not felt", as the insights do: the average says how
 * strong it is when it comes. Keeps them if it never came.
 */
function withoutNotFelt(item: Series): Series {
  const wasFelt = item.valuesByDay.map(([severity]) => severity > 0);
  if (!wasFelt.includes(true)) return item;
  const onFeltDays = (values: Series['valuesByDay']) =>
    values.map((ofDay, day) => (wasFelt[day] ? ofDay : []));
  return {
    ...item,
    valuesByDay: onFeltDays(item.valuesByDay),
    entered: item.entered && onFeltDays(item.entered),
  };
}

/** Summarizes one series, or several that can be combined. */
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

/** Summarizes how often something was logged: the total, and on how many days. */
function summarizeCount(
  { aggregation }: ChartKind,
  series: readonly Series[],
  days: readonly string[],
  units: HistoryUnits,
): Summary {
  const counts = days.map((_, day) =>
    sum(
      series.map((item) =>
        aggregation === 'hour' ? item.valuesByDay[day].length : sum(item.valuesByDay[day]),
      ),
    ),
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

/**
 * Summarizes the logged values: their average, and the lowest and highest one. For a single day by
 * hours, amounts are added up instead.
 */
function summarizeAverage(
  kind: ChartKind,
  series: readonly Series[],
  days: readonly string[],
  units: HistoryUnits,
): Summary {
  const byDay = days.map((_, day) => series.flatMap((item) => item.valuesByDay[day]));
  const values = byDay.flatMap((ofDay) => (isAddedUp(kind) && ofDay.length > 0 ? [sum(ofDay)] : ofDay));
  const [{ unit, signs = [], isExpected }] = series;
  const ofDays = new Set(signs.filter((_, day) => byDay[day]?.length > 0));
  const sign = ofDays.size === 1 ? [...ofDays][0] : '';
  const formatValue = (value: number, maxDecimals?: number) =>
    sign + chartValueText(kind.unit, value, units, unit, maxDecimals);
  if (kind.aggregation === 'sum' && isByHour(days))
    return { figure: formatValue(sum(byDay.flat())), words: dayOfHours(days) };
  const entered = series.flatMap(({ valuesByDay: ofDays, entered: enteredValues = ofDays }) =>
    enteredValues.flat(),
  );
  const figure = isAverage(kind)
    ? formatValue(weightedAverage(series), countAverageDecimals(entered))
    : formatValue(sum(values) / values.length);
  if (isExpected) return { figure, words: translations.cycle_expected };
  // The lowest and highest single values, as a day's average could hide a fever.
  const all = isAverage(kind) ? entered : values;
  const [low, high] = [Math.min(...all), Math.max(...all)].map((value) => formatValue(value));
  if (values.length === 1 && low === high)
    return { figure, words: dayName(days[byDay.findIndex(({ length }) => length > 0)]) };
  return { figure, words: averageRangeText(low, high) };
}
