import { average, percentOf } from '../basics/statistics';
import { addDays, daysBetween } from '../basics/dates';
import { isIn, rangeOf, type DateRange } from '../basics/dateRange';
import { displayName, nameKey } from '../catalogues/displayName';
import { logKinds } from '../logKinds';
import { timesFelt } from '../logKinds/timesFelt';
import { firstTime } from '../logKinds/wording';
import type { LogEntry } from '../records/records';
import {
  datesOf,
  groupsBy,
  highestOf,
  isTooEarly,
  momentOf,
  type Group,
  type Grouping,
  type Moment,
} from './groups';

/** A symptom that was felt. One that was only ticked has no strength. */
export interface Felt extends Moment {
  /** What belongs together, whatever the language. */
  key: string;
  name: string;
  strength?: number;
}

/** Each time that a symptom was felt. */
export function feltIn(logs: readonly LogEntry[]): Felt[] {
  const { entriesIn, numbers, time: timeOf } = logKinds.symptom;
  // Few names come again and again, and each has to be looked up in lists of all languages.
  const names = new Map<string, Pick<Felt, 'key' | 'name'>>();
  const called = (name: string) => {
    if (!names.has(name)) names.set(name, { key: nameKey(name), name: displayName(name) });
    return names.get(name)!;
  };
  const told = logs.flatMap((log) =>
    entriesIn(log).flatMap((entry) => {
      const { felt, severity: strength } = numbers!(entry);
      const time = firstTime(timeOf(entry), log.date_time);
      return felt
        ? [{ ...called(entry.name), strength, ...momentOf(time, log), time, logId: log.log_id }]
        : [];
    }),
  );
  return timesFelt(told, ({ strength = 0 }) => strength);
}

export const strengthsOf = (felt: readonly Felt[]): number[] =>
  felt.flatMap(({ strength }) => (strength === undefined ? [] : [strength]));

const onDays = (felt: readonly Felt[], days: readonly string[]): Felt[] => {
  const wanted = new Set(days);
  return felt.filter(({ day }) => wanted.has(day));
};

/** How often it was felt, and how strong that was on average. */
export interface HowMuch {
  count: number;
  strength?: number;
}

const howMuch = (felt: readonly Felt[]): HowMuch => ({
  count: felt.length,
  strength: average(strengthsOf(felt)),
});

/** Each symptom with what was felt of it, the most frequent first. */
function byName(felt: readonly Felt[]): { key: string; name: string; own: Felt[] }[] {
  const names = new Map<string, Felt[]>();
  for (const one of felt) {
    if (names.has(one.key)) names.get(one.key)!.push(one);
    else names.set(one.key, [one]);
  }
  return [...names]
    .map(([key, own]) => ({ key, name: own[0].name, own }))
    .sort((one, other) => other.own.length - one.own.length);
}

// ---------------------------------------------------------------- each of them

interface Extreme {
  strength: number;
  /** The last day on which it was like that. */
  day: string;
}

export interface SymptomSummary extends HowMuch {
  key: string;
  name: string;
  /** Of all that was felt, in per cent. */
  share: number;
  lowest?: Extreme;
  highest?: Extreme;
}

function extremeOf(felt: readonly Felt[], pick: (...values: number[]) => number): Extreme | undefined {
  const strength = pick(...strengthsOf(felt));
  const days = felt.filter((one) => one.strength === strength).map(({ day }) => day);
  return days.length > 0 ? { strength, day: days.sort().at(-1)! } : undefined;
}

export const eachSymptom = (felt: readonly Felt[]): SymptomSummary[] =>
  byName(felt).map(({ key, name, own }) => ({
    key,
    name,
    ...howMuch(own),
    share: percentOf(own.length, felt.length)!,
    lowest: extremeOf(own, Math.min),
    highest: extremeOf(own, Math.max),
  }));

// ---------------------------------------------------------------- when

interface FeltWhen {
  groups: readonly Group[];
  /** How strong on average. */
  strengths: readonly (number | undefined)[];
  /** How often on one such day. */
  often: readonly (number | undefined)[];
  /** The place of the strongest one, and of the most frequent one, where they stand out. */
  strongest?: number;
  mostOften?: number;
  /** It takes more days to say so. */
  isTooEarly: boolean;
}

/** By weekday, month or part of the day. `days`: those that tell how often it came. */
export function feltWhen(felt: readonly Felt[], grouping: Grouping, days: readonly string[]): FeltWhen {
  const groups = groupsBy(grouping, days, felt);
  const own = groups.map(({ has }) => felt.filter(has));
  const counted = own.map((of) => onDays(of, days));
  const strengths = own.map((of) => howMuch(of).strength);
  const often = counted.map(({ length }, place) =>
    groups[place].days > 0 ? length / groups[place].days : undefined,
  );
  const highest = (values: readonly (number | undefined)[], of: readonly Felt[][]) =>
    highestOf(values.map((value, place) => ({ value, dates: datesOf(of[place]) })));
  return {
    groups,
    strengths,
    often,
    strongest: highest(strengths, own),
    mostOften: highest(often, counted),
    isTooEarly: isTooEarly(own.map(datesOf)),
  };
}

// ---------------------------------------------------------------- against the days before

export interface SymptomChange {
  key: string;
  name: string;
  now: HowMuch;
  before: HowMuch;
}

export interface SymptomChanges {
  /** On how many days somebody was counting. */
  days: { now: number; before: number };
  changes: readonly SymptomChange[];
}

/** From 3.5 to 5 is 43. From nothing to something is no percentage. */
export const changeOf = (before?: number, now?: number): number | undefined =>
  before === undefined || now === undefined ? undefined : percentOf(now - before, before);

export interface ComparedDays {
  /** The last day that is compared. */
  to: string;
  /** Those that tell how often it came. */
  days: readonly string[];
  /** Before this day, nobody was counting. */
  begin: string;
}

/**
 * So many days up to this one against as many before them. Nothing can be said of a time before anybody was counting, nor
 * where more than half of it is unknown.
 */
export function symptomChanges(
  felt: readonly Felt[],
  length: number,
  { to, days, begin }: ComparedDays,
): SymptomChanges | 'too early' | 'paused' {
  const now = rangeOf(length, to);
  const before = rangeOf(length, addDays(now.from, -1));
  if (begin > before.from) return 'too early';
  const daysOf = (range: DateRange) => days.filter((day) => isIn(day, range)).length;
  const counted = { now: daysOf(now), before: daysOf(before) };
  if (Math.min(counted.now, counted.before) < length / 2) return 'paused';
  const changes = byName(felt.filter(({ day }) => before.from <= day && day <= to)).map(
    ({ key, name, own }) => ({
      key,
      name,
      now: howMuch(own.filter(({ day }) => isIn(day, now))),
      before: howMuch(own.filter(({ day }) => isIn(day, before))),
    }),
  );
  return { days: counted, changes };
}

// ---------------------------------------------------------------- flares

const strong = 7;

/** Days in a row on which a symptom was that strong. */
interface Flare {
  key: string;
  name: string;
  from: string;
  to: string;
  days: number;
}

function flaresOf({ key, name, own }: { key: string; name: string; own: readonly Felt[] }): Flare[] {
  const days = new Set(own.filter(({ strength = 0 }) => strength >= strong).map(({ day }) => day));
  return [...days]
    .filter((day) => !days.has(addDays(day, -1)))
    .map((from) => {
      let to = from;
      while (days.has(addDays(to, 1))) to = addDays(to, 1);
      return { key, name, from, to, days: daysBetween(from, to) + 1 };
    });
}

/** The newest first. */
export const flaresIn = (felt: readonly Felt[]): Flare[] =>
  byName(felt)
    .flatMap(flaresOf)
    .sort((one, other) => other.to.localeCompare(one.to));
