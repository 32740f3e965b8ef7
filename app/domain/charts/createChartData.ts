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

/** What a chart shows of the logs of these days. Days without entries are there, too: charts are compared by them. */
export function createChartData(logs: ChartLogs, chart: ChartKind, scope: ChartScope): ChartData {
  const days = listDays(logs, chart, scope);
  if (chart.aggregation === 'phases') {
    const { cycles = [] } = scope;
    return {
      days,
      series: createPhaseSeries(cycles, days),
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
      days: values.map(aggregations[chart.aggregation]),
      counts: values.map(({ length }) => length),
      ...(chart.unit === 'own' && { signs: values.map(commonSign) }),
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

/** Has one value a day, or one dot for each, also when it is only one day. */
const isAlwaysByDay = ({ aggregation, tracker }: ChartKind): boolean =>
  ['hour', 'taken', 'phases'].includes(aggregation) || tracker === 'sleep';

/** A single day is shown by its hours, wherever that says more. What a watch has counted all day has none. */
function listDays(logs: ChartLogs, chart: ChartKind, { from, to, units }: ChartScope): string[] {
  const hasNoHours = () => logs.entriesOn(from).some((log) => hasWholeDayValues(log, chart, units));
  if (from !== to || isAlwaysByDay(chart) || hasNoHours()) return daysIn({ from, to }).reverse();
  return Array.from({ length: 24 }, (_, hour) => `${from} ${String(hour).padStart(2, '0')}`);
}

// ---------------------------------------------------------------- names

type Named = Pick<ChartValue, 'key' | 'name' | 'unit' | 'range'>;
type AggregatedSeries = Named & Pick<Series, 'days' | 'counts' | 'signs' | 'entered'>;

/** All readings of a name, by the chart's days. */
type NamedValues = Named & { values: ChartValue[][] };

/** It also counts what was only ticked. */
const symptomFrequency = getChartKind(5);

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
      const filled = new Set<ChartValue[]>();
      for (const reading of findChartValues(log, chart, units, cache)) {
        // On a day on which it was felt, "Not felt" only tells when it was over.
        if (reading.numbers.severity === 0 && wasFelt(reading.key)) continue;
        const { values } = findOrAddGroup(names, reading, days.length);
        const valuesOfDay = values[isByHour ? Math.floor(hourOf(reading)) : place];
        if (chart.aggregation !== 'logs' || !filled.has(valuesOfDay)) valuesOfDay.push(reading);
        filled.add(valuesOfDay);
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

const commonSign = ([first, ...others]: readonly ChartValue[]): string =>
  (others.every(({ sign }) => sign === first.sign) && first?.sign) || '';

/** Values in different units can't be added up, whatever their name. */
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

// ---------------------------------------------------------------- what a day comes to

/** 7.5 for half past seven. */
const hourOf = ({ time }: ChartValue): number => Number(time.slice(11, 13)) + Number(time.slice(14, 16)) / 60;

const sum = (readings: readonly ChartValue[]): number =>
  readings.reduce((total, { value }) => total + value, 0);

/** One value of all readings of a day; nothing of a day without any. */
const toSingleValue =
  (aggregate: (readings: readonly ChartValue[]) => number) => (readings: readonly ChartValue[]) =>
    readings.length > 0 ? [aggregate(readings)] : [];

const hoursAsleep = (nights: readonly ChartValue[]): number =>
  countMinutesAsleep(nights.map(({ time, numbers }) => ({ end: time, numbers }))) / 60;

/** The day's steps hold its walks, and are no further one. */
const countValues = (readings: readonly ChartValue[]): number =>
  readings.filter(({ isWholeDay }) => !isWholeDay).length || 1;

const aggregations: Record<Aggregation, (readings: readonly ChartValue[]) => number[]> = {
  count: toSingleValue(countValues),
  logs: toSingleValue(({ length }) => length),
  sum: toSingleValue(sum),
  average: toSingleValue((readings) => sum(readings) / readings.length),
  nights: toSingleValue(hoursAsleep),
  each: (readings) => readings.map(({ value }) => value),
  hour: (readings) => readings.map(hourOf),
  taken: () => [],
  phases: () => [],
};

/** Each day under the word for its value. */
const splitByValueName = (
  { nameOf, colors }: ValueNames,
  { days, counts, entered }: AggregatedSeries,
): AggregatedSeries[] =>
  colors
    .map(([value]) => nameOf(value))
    .map((name) => ({
      key: nameKey(name),
      name,
      days: days.map((values) => values.filter((value) => nameOf(value) === name)),
      counts,
      entered: entered?.map((values, day) =>
        days[day].some((value) => nameOf(value) === name) ? values : [],
      ),
    }))
    .filter((series) => series.days.some(({ length }) => length > 0));

// ---------------------------------------------------------------- colours and goals

/** In an order that doesn't change with the days. */
function withColors(
  series: readonly AggregatedSeries[],
  logs: ChartLogs,
  chart: ChartKind,
  scope: ChartScope,
): Series[] {
  const colors = fixedColors(chart) ?? namedColors(series, logs, chart, scope);
  const indexByKey = new Map([...colors.keys()].map((name, place) => [name, place]));
  return [...series]
    .sort((a, b) => indexByKey.get(a.key)! - indexByKey.get(b.key)!)
    .map(({ key, ...series }) => ({ ...series, color: colors.get(key)! }));
}

function fixedColors({ parts, valueNames }: ChartKind): Map<string, string> | undefined {
  const fixed =
    parts?.map(({ title, color }) => [translations[title], color] as const) ??
    valueNames?.colors.map(([value, color]) => [valueNames.nameOf(value), color] as const);
  return fixed && new Map(fixed.map(([name, color]) => [nameKey(name), color]));
}

function namedColors(
  found: readonly Named[],
  logs: ChartLogs,
  chart: ChartKind,
  { medications }: ChartScope,
) {
  const names = [...chart.entryKinds.flatMap((kind) => logs.namesOf(kind)), ...found.map(({ key }) => key)];
  return assignColors(names, chart.tracker === 'medication' ? findPillColors(medications ?? []) : undefined);
}

const findGoals = ({ parts = [] }: ChartKind, { goals = {} }: ChartScope): ChartGoal[] =>
  parts.flatMap(({ title, color, goal }) => {
    const value = goal && goals[goal];
    return value ? [{ name: translations[title], color, value }] : [];
  });
