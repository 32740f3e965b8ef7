import { average, percentage } from '../basics/statistics';
import { addDays, daysBetween } from '../basics/dates';
import { isInRange, rangeOf, type DateRange } from '../basics/dateRange';
import { displayName, nameKey } from '../catalogues/displayName';
import { logKinds } from '../logKinds';
import { removeDuplicateSymptoms } from '../logKinds/removeDuplicateSymptoms';
import { firstValidTime } from '../logKinds/descriptionParts';
import type { LogEntry } from '../records/records';
import {
  countDates,
  createGroups,
  findHighest,
  hasTooFewDates,
  momentOf,
  type Group,
  type Grouping,
  type Moment,
} from './groups';

/** A logged symptom that was felt. If it was only ticked, it has no strength. */
export interface FeltSymptom extends Moment {
  /** The same for a symptom in all languages. */
  key: string;
  name: string;
  strength?: number;
}

/** Returns all logged symptoms that were felt, without those that were logged twice. */
export function readFeltSymptoms(logs: readonly LogEntry[]): FeltSymptom[] {
  const { entriesIn, numbers, time: timeOf } = logKinds.symptom;
  // Finding the key of a name means searching lists of all languages, so the result is kept.
  const names = new Map<string, Pick<FeltSymptom, 'key' | 'name'>>();
  const nameOf = (name: string) => {
    if (!names.has(name)) names.set(name, { key: nameKey(name), name: displayName(name) });
    return names.get(name)!;
  };
  const felt = logs.flatMap((log) =>
    entriesIn(log).flatMap((entry) => {
      const { felt, severity: strength } = numbers!(entry);
      const time = firstValidTime(timeOf(entry), log.date_time);
      return felt
        ? [{ ...nameOf(entry.name), strength, ...momentOf(time, log), time, logId: log.log_id }]
        : [];
    }),
  );
  return removeDuplicateSymptoms(felt, ({ strength = 0 }) => strength);
}

/** Returns the strengths of the entries, without those that were only ticked. */
export const strengthsOf = (felt: readonly FeltSymptom[]): number[] =>
  felt.flatMap(({ strength }) => (strength === undefined ? [] : [strength]));

/** Returns the entries of these days. */
const onDays = (felt: readonly FeltSymptom[], days: readonly string[]): FeltSymptom[] => {
  const wanted = new Set(days);
  return felt.filter(({ day }) => wanted.has(day));
};

/** How often a symptom was felt, and its average strength. */
export interface SymptomTotals {
  count: number;
  strength?: number;
}

/** Counts the entries, and averages their strengths. */
const totalsOf = (felt: readonly FeltSymptom[]): SymptomTotals => ({
  count: felt.length,
  strength: average(strengthsOf(felt)),
});

/** Groups the entries by symptom, the most frequent first. */
function groupByName(felt: readonly FeltSymptom[]): { key: string; name: string; entries: FeltSymptom[] }[] {
  const names = new Map<string, FeltSymptom[]>();
  for (const symptom of felt) {
    if (names.has(symptom.key)) names.get(symptom.key)!.push(symptom);
    else names.set(symptom.key, [symptom]);
  }
  return [...names]
    .map(([key, entries]) => ({ key, name: entries[0].name, entries }))
    .sort((a, b) => b.entries.length - a.entries.length);
}

// ---------------------------------------------------------------- single symptoms

interface Extreme {
  strength: number;
  /** The last day with that strength. */
  day: string;
}

export interface SymptomSummary extends SymptomTotals {
  key: string;
  name: string;
  /** The share of all felt symptoms, in percent. */
  share: number;
  lowest?: Extreme;
  highest?: Extreme;
}

/** Returns the lowest or highest strength (`pick` is Math.min or Math.max), and the last day with it. */
function findExtreme(
  felt: readonly FeltSymptom[],
  pick: (...values: number[]) => number,
): Extreme | undefined {
  const strength = pick(...strengthsOf(felt));
  const days = felt.filter((symptom) => symptom.strength === strength).map(({ day }) => day);
  return days.length > 0 ? { strength, day: days.sort().at(-1)! } : undefined;
}

/** Summarizes each symptom: how often it was felt, its average strength, and its extremes. */
export const summarizeSymptoms = (felt: readonly FeltSymptom[]): SymptomSummary[] =>
  groupByName(felt).map(({ key, name, entries }) => ({
    key,
    name,
    ...totalsOf(entries),
    share: percentage(entries.length, felt.length)!,
    lowest: findExtreme(entries, Math.min),
    highest: findExtreme(entries, Math.max),
  }));

// ---------------------------------------------------------------- by weekday, month or part of the day

interface SymptomsByGroup {
  groups: readonly Group[];
  /** The average strength in each group. */
  strengths: readonly (number | undefined)[];
  /** How often the symptom was felt per day, in each group. */
  frequencies: readonly (number | undefined)[];
  /** The indexes of the groups with the highest strength and frequency, if they stand out. */
  strongest?: number;
  mostOften?: number;
  /** True if there are too few days to name such a group. */
  isTooEarly: boolean;
}

/**
 * Groups felt symptoms by weekday, month or part of the day. Frequencies are computed from `days` alone: see
 * `findCountedDays`.
 */
export function groupSymptoms(
  felt: readonly FeltSymptom[],
  grouping: Grouping,
  days: readonly string[],
): SymptomsByGroup {
  const groups = createGroups(grouping, days, felt);
  const byGroup = groups.map(({ has }) => felt.filter(has));
  const counted = byGroup.map((felt) => onDays(felt, days));
  const strengths = byGroup.map((felt) => totalsOf(felt).strength);
  const frequencies = counted.map(({ length }, place) =>
    groups[place].days > 0 ? length / groups[place].days : undefined,
  );
  const findHighestIn = (values: readonly (number | undefined)[], of: readonly FeltSymptom[][]) =>
    findHighest(values.map((value, place) => ({ value, dates: countDates(of[place]) })));
  return {
    groups,
    strengths,
    frequencies,
    strongest: findHighestIn(strengths, byGroup),
    mostOften: findHighestIn(frequencies, counted),
    isTooEarly: hasTooFewDates(byGroup.map(countDates)),
  };
}

// ---------------------------------------------------------------- compared with the days before

export interface SymptomChange {
  key: string;
  name: string;
  now: SymptomTotals;
  before: SymptomTotals;
}

export interface SymptomChanges {
  /** The number of days that count in each period: see `findCountedDays`. */
  days: { now: number; before: number };
  changes: readonly SymptomChange[];
}

/** Returns the change in percent: 43 from 3.5 to 5. Undefined if the former value is 0. */
export const percentChange = (before?: number, now?: number): number | undefined =>
  before === undefined || now === undefined ? undefined : percentage(now - before, before);

export interface ComparedDays {
  /** The last day of the newer period. */
  to: string;
  /** The days by which frequencies are computed: see `findCountedDays`. */
  days: readonly string[];
  /** The first day of the journal. */
  begin: string;
}

/**
 * Compares the symptoms of the last `length` days with those of as many days before. This isn't possible if
 * the journal began later, or if more than half of a period is unknown.
 */
export function compareSymptoms(
  felt: readonly FeltSymptom[],
  length: number,
  { to, days, begin }: ComparedDays,
): SymptomChanges | 'too early' | 'paused' {
  const now = rangeOf(length, to);
  const before = rangeOf(length, addDays(now.from, -1));
  if (begin > before.from) return 'too early';
  const daysOf = (range: DateRange) => days.filter((day) => isInRange(day, range)).length;
  const counted = { now: daysOf(now), before: daysOf(before) };
  if (Math.min(counted.now, counted.before) < length / 2) return 'paused';
  const changes = groupByName(felt.filter(({ day }) => before.from <= day && day <= to)).map(
    ({ key, name, entries }) => ({
      key,
      name,
      now: totalsOf(entries.filter(({ day }) => isInRange(day, now))),
      before: totalsOf(entries.filter(({ day }) => isInRange(day, before))),
    }),
  );
  return { days: counted, changes };
}

// ---------------------------------------------------------------- flares

const flareStrength = 7;

/** A series of days on which a symptom had at least that strength. */
interface Flare {
  key: string;
  name: string;
  from: string;
  to: string;
  days: number;
}

/** Finds the flares of one symptom: series of days on which its strength was 7 or more. */
function findFlaresOf({
  key,
  name,
  entries,
}: {
  key: string;
  name: string;
  entries: readonly FeltSymptom[];
}): Flare[] {
  const days = new Set(entries.filter(({ strength = 0 }) => strength >= flareStrength).map(({ day }) => day));
  return [...days]
    .filter((day) => !days.has(addDays(day, -1)))
    .map((from) => {
      let to = from;
      while (days.has(addDays(to, 1))) to = addDays(to, 1);
      return { key, name, from, to, days: daysBetween(from, to) + 1 };
    });
}

/** Returns the flares of all symptoms, the newest first: series of days with a strength of 7 or more. */
export const findFlares = (felt: readonly FeltSymptom[]): Flare[] =>
  groupByName(felt)
    .flatMap(findFlaresOf)
    .sort((a, b) => b.to.localeCompare(a.to));
