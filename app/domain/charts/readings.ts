import translations from '@/i18n/translations';
import { displayName } from '../displayName';
import type { HistoryUnits } from '../logHistory/types';
import { logKindOf } from '../logKinds';
import { firstTime } from '../logKinds/wording';
import type { LogEntry } from '../records';
import type { ChartKind, Part } from './chartKinds';
import { keyOf } from './colors';
import type { Numbers } from './numbers';

/** What an entry says for a chart. */
export interface Reading {
  /** What belongs together, whatever the language. */
  key: string;
  name: string;
  /** Where that isn't the chart's. */
  unit?: string;
  value: number;
  /** "YYYY-MM-DD HH:mm:ss" */
  time: string;
  /** All that it says in numbers. */
  numbers: Numbers;
}

type Called = Pick<Reading, 'key' | 'name' | 'unit'>;
type Said = Called & { value: number | undefined };
const isSaid = (said: Said): said is Called & Pick<Reading, 'value'> => said.value !== undefined;

/** All that a log says for a chart. */
export const readingsIn = (log: LogEntry, row: ChartKind, units: HistoryUnits): Reading[] =>
  row.of.flatMap((kind) => {
    const { entriesIn, name, time, numbers: numbersOf, unit } = logKindOf(kind);
    const entries = row.isIn ? entriesIn(log).filter(row.isIn) : entriesIn(log);
    return entries.flatMap((entry) => {
      const numbers: Numbers = numbersOf?.(entry) ?? {};
      const called: Called = {
        ...namedAs(displayName(name(entry)), name(entry)),
        ...(row.unit === 'own' && { unit: unit?.(entry) }),
      };
      return saidOf(row, called, numbers, units)
        .filter(isSaid)
        .map((said) => ({ ...said, numbers, time: firstTime(time(entry), log.date_time) }));
    });
  });

const namedAs = (name: string, recorded = name) => ({ key: keyOf(recorded), name });

function saidOf(
  { number, parts, words, apart = {}, join }: ChartKind,
  called: Called,
  numbers: Numbers,
  units: HistoryUnits,
): Said[] {
  const take = (from: Part['number']) => (typeof from === 'string' ? numbers[from] : from(numbers, units));
  if (parts)
    return parts.map(({ title, ...part }) => ({ ...namedAs(translations[title]), value: take(part.number) }));
  const value = number ? take(number) : 1;
  // An average has its own word, whatever the values were called.
  if (words) return [{ ...namedAs(value === undefined || join === 'average' ? '' : words.of(value)), value }];
  return [
    { ...called, value },
    ...Object.entries(apart).map(([one, unit]) => ({
      ...called,
      unit: translations[unit],
      value: numbers[one],
    })),
  ];
}
