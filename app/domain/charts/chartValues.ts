import translations from '@/i18n/translations';
import { scoreRange } from '../catalogues/assessments/scores';
import { itemTitle, nameKey } from '../catalogues/displayName';
import { convertNumber } from '../catalogues/measurementUnits';
import { signOf, unitText } from '../catalogues/measurementValues';
import type { HistoryUnits } from '../logKinds/entryDescription';
import { logKindOf, type LogKindName } from '../logKinds';
import { isWholeDayReading } from '../logKinds/importedEntries';
import { firstTime } from '../logKinds/descriptionParts';
import type { FromSource, Id, LogEntry } from '../records/records';
import type { ChartKind, ChartPart } from './chartKinds';
import type { EntryNumbers } from './numberReaders';

/** What an entry says for a chart. */
export interface ChartValue {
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
  isWholeDay: boolean;
  /** All that it says in numbers. */
  numbers: EntryNumbers;
}

type SeriesName = Pick<ChartValue, 'key' | 'name' | 'unit' | 'range'>;

const createReader = (numbers: EntryNumbers, units: HistoryUnits) => (from: ChartPart['number']) =>
  typeof from === 'string' ? numbers[from] : from(numbers, units);

/** What is measured in a unit of its own, as the person reads it now. */
function convertMeasurement(kind: LogKindName, entry: unknown, value: number, units: HistoryUnits) {
  const { name, unit, value: entered } = logKindOf(kind);
  const { number, unit: present } = convertNumber(value, { name: name(entry), unit: unit?.(entry) }, units);
  return { value: number, unit: unitText(present), sign: signOf(entered(entry)) };
}

/** What an entry says for a chart: one value for each of its parts, or its own and those that stand apart. */
function readValues(chart: ChartKind, numbers: EntryNumbers, units: HistoryUnits): (number | undefined)[] {
  const take = createReader(numbers, units);
  if (chart.parts) return chart.parts.map(({ number }) => take(number));
  return [chart.number ? take(chart.number) : 1, ...Object.keys(chart.otherUnits ?? {}).map(take)];
}

const timeOf = (log: LogEntry, kind: LogKindName, entry: unknown): string =>
  firstTime(logKindOf(kind).time(entry), log.date_time);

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

/** Whether a log says anything for a chart. */
export const hasChartValues = (log: LogEntry, chart: ChartKind, units: HistoryUnits): boolean =>
  chart.entryKinds.some((kind) =>
    findEntries(log, chart, kind).some((entry) => hasValue(chart, kind, entry, units)),
  );

/** Whether a log says something for a chart that was counted all day, and at no hour of it. */
export const hasWholeDayValues = (log: LogEntry, chart: ChartKind, units: HistoryUnits): boolean =>
  chart.entryKinds.some((kind) =>
    findEntries(log, chart, kind).some(
      (entry) =>
        isWholeDayReading(entry as FromSource, timeOf(log, kind, entry)) &&
        hasValue(chart, kind, entry, units),
    ),
  );

/** What recorded names are called: whoever reads many logs keeps it, and each name is looked up once. */
export type NameCache = Map<string, SeriesName>;

/** All that a log says for a chart. Trends ask it of thousands of logs at once. */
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
        const converted = chart.unit === 'own' ? convertMeasurement(kind, entry, value, units) : { value };
        found.push({ ...names[place], ...converted, numbers, time, logId: log.log_id, isWholeDay });
      });
    }
  }
  return found;
}

/** `read` makes what people read of it. */
function findSeriesName(
  cache: NameCache,
  recorded: string,
  toShownName = (name: string) => name,
): SeriesName {
  const seriesName = cache.get(recorded) ?? {
    key: nameKey(recorded),
    name: toShownName(recorded),
    range: scoreRange(recorded),
  };
  cache.set(recorded, seriesName);
  return seriesName;
}

/** Most go by their recorded names alone. */
function nameEntry(kind: LogKindName, entry: unknown, units: HistoryUnits, cache: NameCache): SeriesName {
  const { name, currentName, displayName } = logKindOf(kind);
  const currentNameOfEntry = currentName?.(entry, units) ?? name(entry);
  const shown = findSeriesName(cache, currentNameOfEntry, (recorded) => itemTitle(kind, recorded));
  const shownName = displayName?.(entry, currentNameOfEntry) ?? shown.name;
  return shownName === shown.name
    ? shown
    : { key: `${shown.key} (${shownName.toLowerCase()})`, name: shownName };
}

/** What each of the values is called. */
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
  // An average has its own word, whatever the values were called.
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
