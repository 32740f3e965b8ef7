import translations from '@/i18n/translations';
import { daysIn } from '../basics/dateRange';
import { dayOf } from '../basics/dates';
import { calculateAdherence, withoutOpenDays } from './adherence';
import { getChartKind, type ChartKind, type Aggregation } from './chartKinds';
import { nameKey } from '../catalogues/displayName';
import { assignColors, findPillColors } from './colors';
import { createPhaseSeries, createCycleLengthSeries } from './cyclePhases';
import { moveDosesToDueDay } from './moveDosesToDueDay';
import { hasWholeDayValues, findChartValues, type NameCache, type ChartValue } from './chartValues';
import type { ChartData, ChartGoal, ChartLogs, ChartScope, Series } from './types';
import type { ValueNames } from './valueNames';
import { countMinutesAsleep } from '../logKinds/nightNumbers';
import { removeDuplicateSymptoms } from '../logKinds/removeDuplicateSymptoms';

/**
 * Creates the series of a chart. Includes days without entries, so that charts can be compared day by
 * day.
 */
export function createChartData(logs: ChartLogs, chart: ChartKind, scope: ChartScope): ChartData {
  const days = listDays(logs, chart, scope);
  if (chart.aggregation === 'phases') {
    const { cycles = [], openDay } = scope;
    return {
      days,
      series: createPhaseSeries(cycles, days, openDay),
      summarySeries: [createCycleLengthSeries(cycles, days)],
      goals: [],
    };
  }
  if (chart.aggregation === 'taken') {
    const series = withColors(calculateAdherence(scope, days), logs, chart, scope);
    return { days, series, summarySeries: withoutOpenDays(series, scope, days), goals: [] };
  }
  const grouped = groupByName(moveDosesToDueDay(logs, chart), chart, scope, days).map(
    ({ values, ...name }) => ({
      ...name,
      valuesByDay: values.map(aggregations[chart.aggregation]),
      counts: values.map(({ length }) => length),
      ...(chart.unit === 'perItem' && { signs: values.map(findCommonSign) }),
      ...(chart.aggregation === 'average' && { entered: values.map(aggregations.each) }),
    }),
  );
  const { valueNames } = chart;
  const aggregated =
    valueNames && chart.aggregation === 'average'
      ? grouped.flatMap((series) => splitByValueName(valueNames, series))
      : grouped;
  const series = withColors(aggregated, logs, chart, scope);
  return {
    days,
    series,
    openDay: scope.openDay,
    overlays: createOverlays(logs, chart, scope),
    goals: findGoals(chart, scope),
  };
}

function createOverlays(logs: ChartLogs, { overlayId }: ChartKind, scope: ChartScope): Series[] {
  if (!overlayId) return [];
  const overlay = getChartKind(overlayId);
  return createChartData(logs, overlay, scope).series.map((item) => ({ ...item, overlayStyle: overlay }));
}

// ---------------------------------------------------------------- days

/** True if even a single day isn't divided into hours. */
const isAlwaysByDay = ({ aggregation, tracker }: ChartKind): boolean =>
  ['hour', 'taken', 'phases'].includes(aggregation) || tracker === 'sleep';

/**
 * Returns the days of the scope. A single day is divided into hours, unless it has any whole-day value:
 * those have no hour.
 */
function listDays(logs: ChartLogs, chart: ChartKind, { from, to, units }: ChartScope): string[] {
  const hasWholeDayValue = () => logs.entriesOn(from).some((log) => hasWholeDayValues(log, chart, units));
  if (from !== to || isAlwaysByDay(chart) || hasWholeDayValue()) return daysIn({ from, to }).reverse();
  return Array.from({ length: 24 }, (_, hour) => `${from} ${String(hour).padStart(2, '0')}`);
}

// ---------------------------------------------------------------- names

type SeriesName = Pick<ChartValue, 'key' | 'name' | 'unit' | 'range'>;
type AggregatedSeries = SeriesName & Pick<Series, 'valuesByDay' | 'counts' | 'signs' | 'entered'>;

/** The values of a series, for each day or hour of the chart. */
type NamedValues = SeriesName & { values: ChartValue[][] };

/** Also includes symptoms that were ticked without a severity. */
const symptomFrequency = getChartKind(5);

/** Groups the values of the logs by series, and then by day, or by hour for a single day. */
function groupByName(
  logs: ChartLogs,
  chart: ChartKind,
  { units }: ChartScope,
  days: readonly string[],
): NamedValues[] {
  const names = new Map<string, NamedValues>();
  const cache: NameCache = new Map();
  const isByHour = days[0].includes(' ');
  for (const [place, day] of (isByHour ? [dayOf(days[0])] : days).entries()) {
    const entries = logs.entriesOn(day);
    const wasFelt = (key: string) =>
      entries.some((log) =>
        findChartValues(log, symptomFrequency, units, cache).some((felt) => felt.key === key),
      );
    for (const log of entries) {
      const filledDays = new Set<ChartValue[]>();
      for (const chartValue of findChartValues(log, chart, units, cache)) {
        // If the symptom was felt on that day, "Not felt" only says when it was over.
        if (chartValue.numbers.severity === 0 && wasFelt(chartValue.key)) continue;
        const { values } = findOrAddGroup(names, chartValue, days.length);
        const valuesOfDay = values[isByHour ? Math.floor(hourOf(chartValue)) : place];
        if (chart.aggregation !== 'logs' || !filledDays.has(valuesOfDay)) valuesOfDay.push(chartValue);
        filledDays.add(valuesOfDay);
      }
    }
  }
  const groups = [...names.values()];
  if (chart.tracker !== 'symptom') return groups;
  return groups.map((group) => ({
    ...group,
    values: group.values.map((felt) => removeDuplicateSymptoms(felt, valueOf)),
  }));
}

const valueOf = ({ value }: ChartValue): number => value;

/** Returns the sign, such as ">", if all values of the day have the same one. */
const findCommonSign = ([first, ...others]: readonly ChartValue[]): string =>
  (others.every(({ sign }) => sign === first.sign) && first?.sign) || '';

/** Finds the group of the value's name, or adds it. Values in different units get separate groups. */
function findOrAddGroup(
  names: Map<string, NamedValues>,
  { key, name, unit, range }: ChartValue,
  length: number,
): NamedValues {
  const hasOtherUnit = names.has(key) && names.get(key)!.unit !== unit;
  const groupKey = hasOtherUnit ? nameKey(`${key} ${unit}`) : key;
  const groupOfKey = names.get(groupKey) ?? {
    key: groupKey,
    name,
    unit,
    range,
    values: Array.from({ length }, () => []),
  };
  names.set(groupKey, groupOfKey);
  return groupOfKey;
}

// ---------------------------------------------------------------- aggregation

/** 7.5 for half past seven. */
const hourOf = ({ time }: ChartValue): number => Number(time.slice(11, 13)) + Number(time.slice(14, 16)) / 60;

const sum = (values: readonly ChartValue[]): number => values.reduce((total, { value }) => total + value, 0);

/** Aggregates a day to one value, or none for a day without entries. */
const toSingleValue =
  (aggregate: (values: readonly ChartValue[]) => number) => (values: readonly ChartValue[]) =>
    values.length > 0 ? [aggregate(values)] : [];

const hoursAsleep = (nights: readonly ChartValue[]): number =>
  countMinutesAsleep(nights.map(({ time, numbers }) => ({ end: time, numbers }))) / 60;

/** Counts entries. The day's total of steps includes its walks, so it counts only on days without any. */
const countValues = (values: readonly ChartValue[]): number =>
  values.filter(({ isWholeDay }) => !isWholeDay).length || 1;

const aggregations: Record<Aggregation, (values: readonly ChartValue[]) => number[]> = {
  count: toSingleValue(countValues),
  logs: toSingleValue(({ length }) => length),
  sum: toSingleValue(sum),
  average: toSingleValue((values) => sum(values) / values.length),
  nights: toSingleValue(hoursAsleep),
  each: (values) => values.map(({ value }) => value),
  hour: (values) => values.map(hourOf),
  taken: () => [],
  phases: () => [],
};

/** Splits the averages into series by their names: days with an average mood of 9 belong to "Great". */
const splitByValueName = (
  { nameOf, colors }: ValueNames,
  { valuesByDay, counts, entered }: AggregatedSeries,
): AggregatedSeries[] =>
  colors
    .map(([value]) => nameOf(value))
    .map((name) => ({
      key: nameKey(name),
      name,
      valuesByDay: valuesByDay.map((values) => values.filter((value) => nameOf(value) === name)),
      counts,
      entered: entered?.map((values, day) =>
        valuesByDay[day].some((value) => nameOf(value) === name) ? values : [],
      ),
    }))
    .filter((series) => series.valuesByDay.some(({ length }) => length > 0));

// ---------------------------------------------------------------- colors and goals

/** Adds the colors, and sorts the series by them, so that their order is the same for all ranges of days. */
function withColors(
  series: readonly AggregatedSeries[],
  logs: ChartLogs,
  chart: ChartKind,
  scope: ChartScope,
): Series[] {
  const colors = findFixedColors(chart) ?? assignColorsByName(series, logs, chart, scope);
  const indexByKey = new Map([...colors.keys()].map((name, place) => [name, place]));
  return [...series]
    .sort((a, b) => indexByKey.get(a.key)! - indexByKey.get(b.key)!)
    .map(({ key, ...series }) => ({ ...series, color: colors.get(key)! }));
}

/**
 * Returns the colors of fixed series, by `nameKey`. Undefined for charts with a series for each logged name.
 */
function findFixedColors({ parts, valueNames }: ChartKind): Map<string, string> | undefined {
  const fixed =
    parts?.map(({ title, color }) => [translations[title], color] as const) ??
    valueNames?.colors.map(([value, color]) => [valueNames.nameOf(value), color] as const);
  return fixed && new Map(fixed.map(([name, color]) => [nameKey(name), color]));
}

function assignColorsByName(
  grouped: readonly SeriesName[],
  logs: ChartLogs,
  chart: ChartKind,
  { medications }: ChartScope,
) {
  const names = [...chart.entryKinds.flatMap((kind) => logs.namesOf(kind)), ...grouped.map(({ key }) => key)];
  return assignColors(names, chart.tracker === 'medication' ? findPillColors(medications ?? []) : undefined);
}

const findGoals = ({ parts = [] }: ChartKind, { goals = {} }: ChartScope): ChartGoal[] =>
  parts.flatMap(({ title, color, goal }) => {
    const value = goal && goals[goal];
    return value ? [{ name: translations[title], color, value }] : [];
  });
