import translations from '@/i18n/translations';
import { scoreRange } from '../catalogues/assessments/scores';
import { itemTitle, nameKey } from '../catalogues/displayName';
import { numberIn } from '../catalogues/measuredUnits';
import { signOf, unitText } from '../catalogues/measuredValues';
import type { HistoryUnits } from '../logKinds/entryWords';
import { logKindOf, type LogKindName } from '../logKinds';
import { isOfWholeDay } from '../logKinds/asRead';
import { firstTime } from '../logKinds/wording';
import type { FromSource, Id, LogEntry } from '../records/records';
import type { ChartKind, Part } from './chartKinds';
import type { Numbers } from './numbers';

/** What an entry says for a chart. */
export interface Reading {
  /** What belongs together, whatever the language. */
  key: string;
  name: string;
  /** Where that isn't the chart's. */
  unit?: string;
  /** The lowest and the highest that there is, of a questionnaire's score. */
  range?: readonly [number, number];
  value: number;
  /** ">" of ">90": a laboratory can't tell it more exactly. */
  sign?: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  time: string;
  logId: Id;
  /** It came in by itself, counted all day. */
  isOfDay: boolean;
  /** All that it says in numbers. */
  numbers: Numbers;
}

type Called = Pick<Reading, 'key' | 'name' | 'unit' | 'range'>;

const takeFrom = (numbers: Numbers, units: HistoryUnits) => (from: Part['number']) =>
  typeof from === 'string' ? numbers[from] : from(numbers, units);

/** What is measured in a unit of its own, as the person reads it now. */
function measured(kind: LogKindName, entry: unknown, value: number, units: HistoryUnits) {
  const { name, unit, value: entered } = logKindOf(kind);
  const { number, unit: present } = numberIn(value, { name: name(entry), unit: unit?.(entry) }, units);
  return { value: number, unit: unitText(present), sign: signOf(entered(entry)) };
}

/** What an entry says for a chart: one value for each of its parts, or its own and those that stand apart. */
function valuesOf(row: ChartKind, numbers: Numbers, units: HistoryUnits): (number | undefined)[] {
  const take = takeFrom(numbers, units);
  if (row.parts) return row.parts.map(({ number }) => take(number));
  return [row.number ? take(row.number) : 1, ...Object.keys(row.apart ?? {}).map(take)];
}

const timeOf = (log: LogEntry, kind: LogKindName, entry: unknown): string =>
  firstTime(logKindOf(kind).time(entry), log.date_time);

const entriesOf = (log: LogEntry, { isIn, join }: ChartKind, kind: LogKindName): unknown[] => {
  const entries = logKindOf(kind).entriesIn(log);
  const wanted = isIn ? entries.filter(isIn) : entries;
  if (join !== 'hour') return wanted;
  return wanted.filter((entry) => !isOfWholeDay(entry as FromSource, timeOf(log, kind, entry)));
};

const numbersOf = (kind: LogKindName, entry: unknown): Numbers => logKindOf(kind).numbers?.(entry) ?? {};

const isRead = (row: ChartKind, kind: LogKindName, entry: unknown, units: HistoryUnits): boolean =>
  valuesOf(row, numbersOf(kind, entry), units).some((value) => value !== undefined);

/** Whether a log says anything for a chart. */
export const isReadFrom = (log: LogEntry, row: ChartKind, units: HistoryUnits): boolean =>
  row.of.some((kind) => entriesOf(log, row, kind).some((entry) => isRead(row, kind, entry, units)));

/** Whether a log says something for a chart that was counted all day, and at no hour of it. */
export const isCountedAllDay = (log: LogEntry, row: ChartKind, units: HistoryUnits): boolean =>
  row.of.some((kind) =>
    entriesOf(log, row, kind).some(
      (entry) =>
        isOfWholeDay(entry as FromSource, timeOf(log, kind, entry)) && isRead(row, kind, entry, units),
    ),
  );

/** What recorded names are called: whoever reads many logs keeps it, and each name is looked up once. */
export type CalledNames = Map<string, Called>;

/** All that a log says for a chart. Trends ask it of thousands of logs at once. */
export function readingsIn(
  log: LogEntry,
  row: ChartKind,
  units: HistoryUnits,
  known: CalledNames = new Map(),
): Reading[] {
  const readings: Reading[] = [];
  for (const kind of row.of) {
    for (const entry of entriesOf(log, row, kind)) {
      const numbers = numbersOf(kind, entry);
      const values = valuesOf(row, numbers, units);
      if (values.every((value) => value === undefined)) continue;
      const time = timeOf(log, kind, entry);
      const isOfDay = isOfWholeDay(entry as FromSource, time);
      const names = namesFor(row, kind, entry, values, units, known);
      values.forEach((value, place) => {
        if (value === undefined) return;
        const said = row.unit === 'own' ? measured(kind, entry, value, units) : { value };
        readings.push({ ...names[place], ...said, numbers, time, logId: log.log_id, isOfDay });
      });
    }
  }
  return readings;
}

/** `read` makes what people read of it. */
function calledAs(known: CalledNames, recorded: string, read = (name: string) => name): Called {
  const called = known.get(recorded) ?? {
    key: nameKey(recorded),
    name: read(recorded),
    range: scoreRange(recorded),
  };
  known.set(recorded, called);
  return called;
}

/** Most go by their recorded names alone. */
function entryCalled(kind: LogKindName, entry: unknown, units: HistoryUnits, known: CalledNames): Called {
  const { name, renamed, namesake } = logKindOf(kind);
  const present = renamed?.(entry, units) ?? name(entry);
  const called = calledAs(known, present, (recorded) => itemTitle(kind, recorded));
  const own = namesake?.(entry, present) ?? called.name;
  return own === called.name ? called : { key: `${called.key} (${own.toLowerCase()})`, name: own };
}

/** What each of the values is called. */
function namesFor(
  row: ChartKind,
  kind: LogKindName,
  entry: unknown,
  values: (number | undefined)[],
  units: HistoryUnits,
  known: CalledNames,
): Called[] {
  const { parts, words, apart = {}, join } = row;
  if (parts) return parts.map(({ title }) => calledAs(known, translations[title]));
  // An average has its own word, whatever the values were called.
  if (words) return values.map((value) => calledAs(known, join === 'average' ? '' : words.of(value!)));
  const called = entryCalled(kind, entry, units, known);
  return [called, ...Object.values(apart).map((word) => ({ ...called, unit: translations[word] }))];
}
