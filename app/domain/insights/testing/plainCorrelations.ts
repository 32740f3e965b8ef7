// Computes correlations without any code of the app, as a person would do with a list of entries and a
// statistics program. Tests compare both.
import { mean, mode, sampleCorrelation } from 'simple-statistics';
import type { Line } from '@/domain/charts/testing/plainCount';

type Column = Record<string, number | undefined>;

const noon = (day: string) => new Date(`${day}T12:00:00Z`).getTime();
const addDays = (day: string, days: number) =>
  new Date(noon(day) + days * 86_400_000).toISOString().slice(0, 10);

function daysFrom(from: string, to: string): string[] {
  const days: string[] = [];
  for (let day = from; day <= to; day = addDays(day, 1)) days.push(day);
  return days;
}

/**
 * Returns the day's value of a name, from its lines of that day. `all` are the day's lines of the same kind.
 */
const cells: Record<string, (own: readonly Line[], all: readonly Line[]) => number | undefined> = {
  symptom(ofName, all) {
    const strengths = ofName.flatMap(({ amount }) => (amount! > 0 ? [amount!] : []));
    if (strengths.length > 0) return mean(strengths);
    // Ticked without a strength. An amount of -1 means "not felt", or that it is over.
    if (ofName.some(({ amount }) => amount === 0)) return undefined;
    return all.length > 0 ? 0 : undefined;
  },
  factor: (ofName, all) => (all.length > 0 ? new Set(ofName.map(({ save }) => save)).size : undefined),
  activity: (ofName, all) => (all.length > 0 ? ofName.length : undefined),
  mood(ofName) {
    const values = ofName.flatMap(({ amount }) => (amount! > 0 ? [amount!] : []));
    return values.length > 0 ? mean(values) : undefined;
  },
  vital: (ofName) => (ofName.length > 0 ? mean(ofName.map(({ amount }) => amount!)) : undefined),
};

interface NamedColumn {
  name: string;
  kind: string;
  column: Column;
  logged: Set<string>;
}

/** Creates a column with a value for each day from the lines of each name. */
function createColumns(lines: readonly Line[], days: readonly string[]): NamedColumn[] {
  const names = new Map(lines.map((line) => [`${line.kind} ${line.name}`, line]));
  return [...names.values()].map(({ kind, name }) => {
    const logged = new Set<string>();
    const column: Column = {};
    for (const day of days) {
      const all = lines.filter((line) => line.kind === kind && line.day === day);
      const ofName = all.filter((line) => line.name === name);
      column[day] = cells[kind](ofName, all);
      if (ofName.length > 0 && column[day] !== undefined) logged.add(day);
    }
    return { name, kind, column, logged };
  });
}

/** Returns the correlation over the last 60 days, if there are enough values. */
export function plainStrength(first: Column, second: Column, to: string, minErrors: number, length = 60) {
  const days = Array.from({ length }, (_, back) => addDays(to, -back));
  const knownDays = days.filter((day) => first[day] !== undefined && second[day] !== undefined);
  if (knownDays.length < 14) return undefined;
  const [x, y] = [first, second].map((column) => knownDays.map((day) => column[day]!));
  const others = (values: number[]) => values.filter((value) => value !== mode(values)).length;
  if (others(x) < 5 || others(y) < 5) return undefined;
  const r = Math.max(-1, Math.min(1, sampleCorrelation(x, y)));
  return Math.abs(Math.atanh(r)) * Math.sqrt(knownDays.length - 3) > minErrors ? r : undefined;
}

/** Returns the correlations over these days: { 'Headache with Ice pack': '0.640000' } */
export function plainCompared(
  lines: readonly Line[],
  kinds: readonly string[],
  [from, to]: readonly [string, string],
) {
  const days = daysFrom(from, to);
  const [columns, others] = kinds.map((kind) =>
    createColumns(lines, days).filter((column) => column.kind === kind),
  );
  const all = columns.flatMap((column) => others.map((other) => [column, other] as const));
  return Object.fromEntries(
    all.flatMap(([column, other]) => {
      const r = plainStrength(column.column, other.column, to, 1.96, days.length);
      return r === undefined ? [] : [[`${column.name} with ${other.name}`, r.toFixed(6)]];
    }),
  );
}

/**
 * Returns the days on which two names correlate, the newest first, up to four: { 'Headache with Ice pack':
 * ['2024-05-22 0.64', …] }
 */
export function plainTrends(lines: readonly Line[], kind: string, [from, to]: readonly [string, string]) {
  const days = daysFrom(addDays(from, -59), to);
  const all = createColumns(lines, days);
  const found: Record<string, string[]> = {};
  for (const column of all.filter((column) => column.kind === kind)) {
    for (const other of all.filter((column) => column.kind !== kind)) {
      const logged = days.filter((day) => day >= from && column.logged.has(day) && other.logged.has(day));
      // The last logged day is replaced by the last day with both values.
      const known = days.filter((day) => column.column[day] !== undefined && other.column[day] !== undefined);
      const named = logged.length > 0 ? [...logged.slice(0, -1), known.at(-1)!] : [];
      const strengths = named.reverse().flatMap((day) => {
        const r = plainStrength(column.column, other.column, day, 3.29);
        return r === undefined ? [] : [{ day, r }];
      });
      const alike = strengths.filter(({ r }) => r > 0 === strengths[0].r > 0).slice(0, 4);
      if (alike.length > 0)
        found[`${column.name} with ${other.name}`] = alike.map(({ day, r }) => `${day} ${r.toFixed(6)}`);
    }
  }
  return found;
}
