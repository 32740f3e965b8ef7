import { decode } from 'html-entities';
import { daysIn } from '../dateRange';
import { dayOf } from '../dates';
import { displayName } from '../displayName';
import { logKindOf } from '../logKinds';
import { firstTime } from '../logKinds/wording';
import type { LogEntry } from '../records';
import type { ChartKind, Join } from './chartKinds';
import { colorsOf } from './colors';
import type { ChartData, ChartLogs, ChartScope, Series } from './types';

/** What an entry says for a chart. */
interface Reading {
  name: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  time: string;
  value: number;
}

/** The readings of a name, for each of the chart's days. */
type Readings = Reading[][];

/** What a chart shows of the logs of these days. Days without entries are there, too: charts are compared by them. */
export function seriesOf(logs: ChartLogs, row: ChartKind, scope: ChartScope): ChartData {
  const days = daysOf(row, scope);
  const found = readingsOf(logs, row, days);
  const colors = colorsOf([...row.of.flatMap((kind) => logs.namesOf(kind)).map(keyOf), ...found.keys()]);
  const series = [...colors].flatMap(([key, color]): Series[] => {
    const readings = found.get(key);
    if (!readings) return [];
    const [{ name }] = readings.find(({ length }) => length > 0)!;
    return [{ name: displayName(name), color, days: readings.map(joins[row.join]) }];
  });
  return { days, series, goals: [] };
}

/** A single day is shown by its hours, unless there is one value a day by nature. */
function daysOf({ join }: ChartKind, { from, to }: ChartScope): string[] {
  if (from !== to || ofWholeDays.includes(join)) return daysIn({ from, to }).reverse();
  return Array.from({ length: 24 }, (_, hour) => `${from} ${String(hour).padStart(2, '0')}`);
}
const ofWholeDays: readonly Join[] = ['hour', 'taken', 'phases'];

/** Names that are written in another way are the same. */
const keyOf = (name: string): string => (name.includes('&') ? decode(name) : name).trim().toLowerCase();

function readingsOf(logs: ChartLogs, row: ChartKind, days: readonly string[]) {
  const found = new Map<string, Readings>();
  const isByHour = days[0].includes(' ');
  for (const [place, day] of (isByHour ? [dayOf(days[0])] : days).entries()) {
    for (const reading of logs.entriesOn(day).flatMap((log) => readingsIn(log, row))) {
      const key = keyOf(reading.name);
      const readings = found.get(key) ?? days.map((): Reading[] => []);
      readings[isByHour ? Math.floor(hourOf(reading)) : place].push(reading);
      found.set(key, readings);
    }
  }
  return found;
}

const readingsIn = (log: LogEntry, { of, number }: ChartKind): Reading[] =>
  of.flatMap((kind) => {
    const { entriesIn, name, time, numbers } = logKindOf(kind);
    return entriesIn(log).flatMap((entry) => {
      const value = number ? numbers?.(entry)[number] : 1;
      if (value === undefined) return [];
      return [{ name: name(entry), time: firstTime(time(entry), log.date_time), value }];
    });
  });

/** 7.5 for half past seven. */
const hourOf = ({ time }: Reading): number => Number(time.slice(11, 13)) + Number(time.slice(14, 16)) / 60;

const sum = (readings: readonly Reading[]): number => readings.reduce((total, { value }) => total + value, 0);

/** One value of all readings of a day; nothing of a day without any. */
const one = (join: (readings: readonly Reading[]) => number) => (readings: readonly Reading[]) =>
  readings.length > 0 ? [join(readings)] : [];

const joins: Record<Join, (readings: readonly Reading[]) => number[]> = {
  count: one(({ length }) => length),
  logs: one(({ length }) => length),
  sum: one(sum),
  average: one((readings) => sum(readings) / readings.length),
  each: (readings) => readings.map(({ value }) => value),
  hour: (readings) => readings.map(hourOf),
  taken: () => [],
  phases: () => [],
};
