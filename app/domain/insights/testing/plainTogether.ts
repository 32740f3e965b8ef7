// What goes together, as somebody would find out with a list of what was entered and a statistics program. It uses nothing
// of the app.
import { mean, mode, sampleCorrelation } from 'simple-statistics';
import type { Line } from '@/domain/charts/testing/plainCount';

type Column = Record<string, number | undefined>;

const noon = (day: string) => new Date(`${day}T12:00:00Z`).getTime();
const later = (day: string, days: number) =>
  new Date(noon(day) + days * 86_400_000).toISOString().slice(0, 10);

function daysFrom(from: string, to: string): string[] {
  const days: string[] = [];
  for (let day = from; day <= to; day = later(day, 1)) days.push(day);
  return days;
}

/** What the lines of one name and one day come to; `all` are those of its kind. */
const cells: Record<string, (own: readonly Line[], all: readonly Line[]) => number | undefined> = {
  symptom(own, all) {
    const strengths = own.flatMap(({ amount }) => (amount! > 0 ? [amount!] : []));
    if (strengths.length > 0) return mean(strengths);
    // Ticked, and nobody said how strong it was. -1 says that it was not there, or no longer.
    if (own.some(({ amount }) => amount === 0)) return undefined;
    return all.length > 0 ? 0 : undefined;
  },
  factor: (own, all) => (all.length > 0 ? new Set(own.map(({ save }) => save)).size : undefined),
  activity: (own, all) => (all.length > 0 ? own.length : undefined),
  mood(own) {
    const values = own.flatMap(({ amount }) => (amount! > 0 ? [amount!] : []));
    return values.length > 0 ? mean(values) : undefined;
  },
  vital: (own) => (own.length > 0 ? mean(own.map(({ amount }) => amount!)) : undefined),
};

interface Plain {
  name: string;
  kind: string;
  column: Column;
  logged: Set<string>;
}

function columns(lines: readonly Line[], days: readonly string[]): Plain[] {
  const names = new Map(lines.map((line) => [`${line.kind} ${line.name}`, line]));
  return [...names.values()].map(({ kind, name }) => {
    const logged = new Set<string>();
    const column: Column = {};
    for (const day of days) {
      const all = lines.filter((line) => line.kind === kind && line.day === day);
      const own = all.filter((line) => line.name === name);
      column[day] = cells[kind](own, all);
      if (own.length > 0 && column[day] !== undefined) logged.add(day);
    }
    return { name, kind, column, logged };
  });
}

/** The coefficient over the 60 days up to one, if there is enough to tell. */
export function plainStrength(one: Column, other: Column, to: string, least: number, length = 60) {
  const days = Array.from({ length }, (_, back) => later(to, -back));
  const both = days.filter((day) => one[day] !== undefined && other[day] !== undefined);
  if (both.length < 14) return undefined;
  const [x, y] = [one, other].map((column) => both.map((day) => column[day]!));
  const others = (values: number[]) => values.filter((value) => value !== mode(values)).length;
  if (others(x) < 5 || others(y) < 5) return undefined;
  const r = Math.max(-1, Math.min(1, sampleCorrelation(x, y)));
  return Math.abs(Math.atanh(r)) * Math.sqrt(both.length - 3) > least ? r : undefined;
}

/** { 'Headache with Ice pack': '0.640000' }, over these days alone. */
export function plainCompared(
  lines: readonly Line[],
  kinds: readonly string[],
  [from, to]: readonly [string, string],
) {
  const days = daysFrom(from, to);
  const [ones, others] = kinds.map((kind) => columns(lines, days).filter((column) => column.kind === kind));
  const all = ones.flatMap((one) => others.map((other) => [one, other] as const));
  return Object.fromEntries(
    all.flatMap(([one, other]) => {
      const r = plainStrength(one.column, other.column, to, 1.96, days.length);
      return r === undefined ? [] : [[`${one.name} with ${other.name}`, r.toFixed(6)]];
    }),
  );
}

/** { 'Headache with Ice pack': ['2024-05-22 0.64', …] }: the newest day first, up to four. */
export function plainTrends(lines: readonly Line[], kind: string, [from, to]: readonly [string, string]) {
  const days = daysFrom(later(from, -59), to);
  const all = columns(lines, days);
  const found: Record<string, string[]> = {};
  for (const one of all.filter((column) => column.kind === kind)) {
    for (const other of all.filter((column) => column.kind !== kind)) {
      const logged = days.filter((day) => day >= from && one.logged.has(day) && other.logged.has(day));
      // In place of the last one stands the last day of which both columns tell.
      const known = days.filter((day) => one.column[day] !== undefined && other.column[day] !== undefined);
      const named = logged.length > 0 ? [...logged.slice(0, -1), known.at(-1)!] : [];
      const strengths = named.reverse().flatMap((day) => {
        const r = plainStrength(one.column, other.column, day, 3.29);
        return r === undefined ? [] : [{ day, r }];
      });
      const alike = strengths.filter(({ r }) => r > 0 === strengths[0].r > 0).slice(0, 4);
      if (alike.length > 0)
        found[`${one.name} with ${other.name}`] = alike.map(({ day, r }) => `${day} ${r.toFixed(6)}`);
    }
  }
  return found;
}
