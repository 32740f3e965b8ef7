import { averageOfAll } from '@/domain/charts/adherence';
import type { ChartKind } from '@/domain/charts/chartKinds';
import type { ChartData, Series } from '@/domain/charts/types';
import { valueText } from '@/domain/charts/units';
import { dayOf } from '@/domain/basics/dates';
import { sum } from '@/domain/basics/statistics';
import type { HistoryUnits } from '@/domain/logKinds/entryWords';
import { averageWords } from '@/domain/logKinds/summaries';
import { weekdayText } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';
import { dayName } from './dayWords';

/** "3.1", "on average, from 1 to 6" */
export interface InShort {
  figure: string;
  words: string;
}

/** Energy and pain, headache and nausea, kilometres and steps: one average of both tells of neither. */
const areApart = ({ join, parts = [], words }: ChartKind, told: readonly Series[]): boolean =>
  parts.length > 1 || (join === 'average' && !words) || told.some(({ unit }) => unit);

/** What a chart comes to. Several things that are measured apart have a figure each. */
export function inShort(
  kind: ChartKind,
  { openDay, ...data }: Pick<ChartData, 'days' | 'series' | 'openDay'>,
  units: HistoryUnits,
): InShort[] {
  const { days, series } = openDay ? upTo(openDay, data) : data;
  if (kind.join === 'sum' && openDay) return inShort(kind, withoutOpenDay({ days, series }, openDay), units);
  const told = series.filter((one) => one.days.some(({ length }) => length > 0));
  if (told.length === 0) return [];
  if (told.length === 1 || !areApart(kind, told)) return [{ ...comesTo(kind, told, days, units) }];
  return told.map((one) => ({ figure: comesTo(kind, [one], days, units).figure, words: one.name }));
}

/** Of days that somebody's phone has still to send, nobody knows how many had an entry. */
function upTo(openDay: string, { days, series }: Pick<ChartData, 'days' | 'series'>) {
  const count = days.filter((day) => dayOf(day) <= openDay).length;
  return {
    days: days.slice(0, count),
    series: series.map((one) => ({ ...one, days: one.days.slice(0, count) })),
  };
}

/** What was drunk by the morning is no day's amount, unless it is all that there is. */
function withoutOpenDay(data: Pick<ChartData, 'days' | 'series'>, openDay: string) {
  const isOver = data.days.map((day) => day < openDay);
  const series = data.series.map((one) => ({
    ...one,
    days: one.days.map((values, place) => (isOver[place] ? values : [])),
  }));
  return series.some((one) => one.days.some(({ length }) => length > 0)) ? { ...data, series } : data;
}

const comesTo = (kind: ChartKind, ...rest: [readonly Series[], readonly string[], HistoryUnits]): InShort =>
  ['count', 'logs', 'hour'].includes(kind.join) ? howOften(kind, ...rest) : onAverage(kind, ...rest);

/** A single day is told by its hours: what is added up within a day is so for all of them. */
const isByHour = (days: readonly string[]): boolean => days[0].includes(' ');
const dayOfHours = ([first]: readonly string[]): string => weekdayText(dayOf(first));

function howOften(
  { join }: ChartKind,
  series: readonly Series[],
  days: readonly string[],
  units: HistoryUnits,
): InShort {
  const counts = days.map((_, day) =>
    sum(series.map((one) => (join === 'hour' ? one.days[day].length : sum(one.days[day])))),
  );
  const logged = counts.filter((count) => count > 0).length;
  return {
    figure: valueText('times', sum(counts), units),
    words:
      days.length === 1 || isByHour(days)
        ? dayOfHours(days)
        : fill(translations.chart_on_days, { count: logged, days: days.length }),
  };
}

/** What is added up within a day is so for all names together. */
const isAddedUp = ({ join, draw }: ChartKind): boolean => join === 'sum' || draw === 'bars';

/** Each day's value is an average itself. */
const isAverage = ({ join }: ChartKind): boolean => join === 'average' || join === 'taken';

function onAverage(
  kind: ChartKind,
  series: readonly Series[],
  days: readonly string[],
  units: HistoryUnits,
): InShort {
  const byDay = days.map((_, day) => series.flatMap((one) => one.days[day]));
  const values = byDay.flatMap((ofDay) => (isAddedUp(kind) && ofDay.length > 0 ? [sum(ofDay)] : ofDay));
  const [{ unit, signs = [] }] = series;
  const ofDays = new Set(signs.filter((_, day) => byDay[day]?.length > 0));
  const sign = ofDays.size === 1 ? [...ofDays][0] : '';
  const say = (value: number) => sign + valueText(kind.unit, value, units, unit);
  if (kind.join === 'sum' && isByHour(days))
    return { figure: say(sum(byDay.flat())), words: dayOfHours(days) };
  const figure = say(isAverage(kind) ? averageOfAll(series) : sum(values) / values.length);
  if (values.length === 1)
    return { figure, words: dayName(days[byDay.findIndex(({ length }) => length > 0)]) };
  // An average of the day must not hide its fever.
  const entered = series.flatMap(({ days: ofDays, entered: own = ofDays }) => own.flat());
  const all = isAverage(kind) ? entered : values;
  const [low, high] = [Math.min(...all), Math.max(...all)].map(say);
  return { figure, words: averageWords(low, high) };
}
