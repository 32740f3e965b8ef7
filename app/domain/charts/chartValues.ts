import translations from '@/i18n/translations';
import { scoreRange } from '../catalogues/assessments/scores';
import { itemTitle, nameKey } from '../catalogues/displayName';
import { convertNumber } from '../catalogues/measurementUnits';
import { signOf, unitText } from '../catalogues/measurementValues';
import type { HistoryUnits } from '../logKinds/entryDescription';
import { logKindOf, type LogKindName } from '../logKinds';
import { isWholeDayReading } from '../logKinds/importedEntries';
import { firstValidTime } from '../logKinds/descriptionParts';
import type { FromSource, Id, LogEntry } from '../records/records';
import type { ChartKind, ChartPart } from './chartKinds';
import type { EntryNumbers } from './numberReaders';

/** One number of a log entry, as a chart shows it. */
export interface ChartValue {
  /** Identifies the series, independent of the language. */
  key: string;
  name: string;
  /** The unit, if it differs from the chart's. */
  unit?: string;
  /** The lowest and the highest possible score of a questionnaire. */
  range?: readonly [number, number];
  value: number;
  /** The sign in front of the value: laboratories report ">90" if they can't measure more exactly. */
  sign?: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  time: string;
  logId: Id;
  /** True for imported totals or averages of a whole day. */
  isWholeDay: boolean;
  /** All numbers of the entry. */
  numbers: EntryNumbers;
}

type SeriesName = Pick<ChartValue, 'key' | 'name' | 'unit' | 'range'>;

const createNumberReader = (numbers: EntryNumbers, units: HistoryUnits) => (from: ChartPart['number']) =>
  typeof from === 'string' ? numbers[from] : from(numbers, units);

/** Converts a measurement to the unit that the user has now chosen for it. */
function convertMeasurement(kind: LogKindName, entry: unknown, value: number, units: HistoryUnits) {
  const { name, unit, value: entered } = logKindOf(kind);
  const { number, unit: shownUnit } = convertNumber(value, { name: name(entry), unit: unit?.(entry) }, units);
  return { value: number, unit: unitText(shownUnit), sign: signOf(entered(entry)) };
}

/**
 * Returns the entry's numbers for the chart: one for each part, or the main number and those in other
 * units. Numbers that the entry doesn't have are undefined.
 */
function readValues(chart: ChartKind, numbers: EntryNumbers, units: HistoryUnits): (number | undefined)[] {
  const readNumber = createNumberReader(numbers, units);
  if (chart.parts) return chart.parts.map(({ number }) => readNumber(number));
  return [
    chart.number ? readNumber(chart.number) : 1,
    ...Object.keys(chart.otherUnits ?? {}).map(readNumber),
  ];
}

const timeOf = (log: LogEntry, kind: LogKindName, entry: unknown): string =>
  firstValidTime(logKindOf(kind).time(entry), log.date_time);

/**
 * Returns the log's entries of that kind that the chart includes. Charts by time of day leave out
 * whole-day values.
 */
const findEntries = (log: LogEntry, { isIncluded, aggregation }: ChartKind, kind: LogKindName): unknown[] => {
  const entries = logKindOf(kind).entriesIn(log);
  const included = isIncluded ? entries.filter(isIncluded) : entries;
  if (aggregation !== 'hour') return included;
  return included.filter((entry) => !isWholeDayReading(entry as FromSource, timeOf(log, kind, entry)));
};

const readNumbers = (kind: LogKindName, entry: unknown): EntryNumbers =>
  logKindOf(kind).numbers?.(entry) ?? {};

const hasValue = (chart: ChartKind, kind: LogKindName, entry: unknown, units: HistoryUnits): boolean =>
  readValues(chart, readNumbers(kind, entry), units).some((value) => value !== undefined);

/** True if the chart shows any entry of the log. */
export const hasChartValues = (log: LogEntry, chart: ChartKind, units: HistoryUnits): boolean =>
  chart.entryKinds.some((kind) =>
    findEntries(log, chart, kind).some((entry) => hasValue(chart, kind, entry, units)),
  );

/** True if the chart shows an imported whole-day value of the log. Such values have no time of day. */
export const hasWholeDayValues = (log: LogEntry, chart: ChartKind, units: HistoryUnits): boolean =>
  chart.entryKinds.some((kind) =>
    findEntries(log, chart, kind).some(
      (entry) =>
        isWholeDayReading(entry as FromSource, timeOf(log, kind, entry)) &&
        hasValue(chart, kind, entry, units),
    ),
  );

/**
 * The displayed names by recorded name. Pass the same cache for many logs, so that each name is
 * translated only once.
 */
export type NameCache = Map<string, SeriesName>;

/** Returns all values of a log that the chart shows. Trends call this for thousands of logs at once. */
export function findChartValues(
  log: LogEntry,
  chart: ChartKind,
  units: HistoryUnits,
  cache: NameCache = new Map(),
): ChartValue[] {
  const found: ChartValue[] = [];
  for (const kind of chart.entryKinds) {
    for (const entry of findEntries(log, chart, kind)) {
      const numbers = readNumbers(kind, entry);
      const values = readValues(chart, numbers, units);
      if (values.every((value) => value === undefined)) continue;
      const time = timeOf(log, kind, entry);
      const isWholeDay = isWholeDayReading(entry as FromSource, time);
      const names = nameValues(chart, kind, entry, values, units, cache);
      values.forEach((value, place) => {
        if (value === undefined) return;
        const converted =
          chart.unit === 'perItem' ? convertMeasurement(kind, entry, value, units) : { value };
        found.push({ ...names[place], ...converted, numbers, time, logId: log.log_id, isWholeDay });
      });
    }
  }
  return found;
}

/** Returns the key and the displayed name for a recorded name, from the cache if possible. */
function findSeriesName(
  cache: NameCache,
  recordedName: string,
  toShownName = (name: string) => name,
): SeriesName {
  const seriesName = cache.get(recordedName) ?? {
    key: nameKey(recordedName),
    name: toShownName(recordedName),
    range: scoreRange(recordedName),
  };
  cache.set(recordedName, seriesName);
  return seriesName;
}

/**
 * Returns the name of the entry's series. Factors that share an English name with a symptom get a key of
 * their own.
 */
function nameEntry(kind: LogKindName, entry: unknown, units: HistoryUnits, cache: NameCache): SeriesName {
  const { name, currentName, displayName } = logKindOf(kind);
  const currentNameOfEntry = currentName?.(entry, units) ?? name(entry);
  const shown = findSeriesName(cache, currentNameOfEntry, (recorded) => itemTitle(kind, recorded));
  const shownName = displayName?.(entry, currentNameOfEntry) ?? shown.name;
  return shownName === shown.name
    ? shown
    : { key: `${shown.key} (${shownName.toLowerCase()})`, name: shownName };
}

/** Returns a name for each value that `readValues` has returned. */
function nameValues(
  chart: ChartKind,
  kind: LogKindName,
  entry: unknown,
  values: (number | undefined)[],
  units: HistoryUnits,
  cache: NameCache,
): SeriesName[] {
  const { parts, valueNames, otherUnits = {}, aggregation } = chart;
  if (parts) return parts.map(({ title }) => findSeriesName(cache, translations[title]));
  // An average is named later, by its own value.
  if (valueNames)
    return values.map((value) =>
      findSeriesName(cache, aggregation === 'average' ? '' : valueNames.nameOf(value!)),
    );
  const seriesName = nameEntry(kind, entry, units, cache);
  return [
    seriesName,
    ...Object.values(otherUnits).map((word) => ({ ...seriesName, unit: translations[word] })),
  ];
}
