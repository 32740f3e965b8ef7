// Computes the insights without any code of the app, as a person would do with a list of entries and a
// statistics program. Tests compare both.
import { max, mean, min, sum } from 'simple-statistics';
import type { Line } from '@/domain/charts/testing/plainCount';

export type Days = readonly [from: string, to: string];

const weekdays = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];
const noon = (day: string) => new Date(`${day}T12:00:00Z`);
const weekdayOf = (day: string) => weekdays[(noon(day).getUTCDay() + 6) % 7];
const addDays = (day: string, days: number) =>
  new Date(noon(day).getTime() + days * 86_400_000).toISOString().slice(0, 10);

const linesOfKind = (kind: string, lines: readonly Line[], [from, to]: Days) =>
  lines.filter((line) => line.kind === kind && line.day >= from && line.day <= to);
const dates = (lines: readonly Line[]) => [...new Set(lines.map(({ day }) => day))].sort();
const average = (values: readonly number[]) => (values.length > 0 ? mean([...values]) : undefined);

/** Groups the lines by name, and evaluates each group. */
function groupLines<Result>(
  names: readonly string[],
  nameOf: (line: Line) => string,
  lines: readonly Line[],
  evaluate: (lines: Line[], name: string) => Result,
): Record<string, Result> {
  return Object.fromEntries(
    names.map((name) => [
      name,
      evaluate(
        lines.filter((line) => nameOf(line) === name),
        name,
      ),
    ]),
  );
}

const countByName = (lines: readonly Line[], nameOf = (line: Line) => line.name) =>
  groupLines([...new Set(lines.map(nameOf))], nameOf, lines, (ofName) => ofName.length);

/**
 * Returns the name with the highest value, if no other has the same, and if it and another one have lines of
 * three dates.
 */
function findWinner(values: Record<string, number | undefined>, lines: Record<string, Line[]>) {
  const seen = Object.keys(values).filter((name) => dates(lines[name]).length >= 3);
  if (seen.length < 2) return undefined;
  const highest = max(Object.values(values).map((value) => value ?? 0));
  const first = Object.keys(values).filter((name) => (values[name] ?? 0) === highest);
  return first.length === 1 && seen.includes(first[0]) ? first[0] : undefined;
}

/**
 * Returns all days from the first with an entry to the one before `today`. Leaves out gaps of seven or more
 * empty days, if most of the other days are filled and there are at least two weeks of them.
 */
function findCountedDays(lines: readonly Line[], [from, today]: Days): string[] {
  const filled = dates(lines.filter(({ day }) => day >= from && day <= today));
  const days: string[] = [];
  for (let day = filled[0]; day && day < today; day = addDays(day, 1)) days.push(day);
  const cells = days.map((day) => (filled.includes(day) ? 'x' : '-')).join('');
  const others = cells.length - Math.max(0, ...(cells.match(/-+/g) ?? []).map(({ length }) => length));
  if (others < 14 || 2 * cells.replaceAll('-', '').length <= others) return days;
  const known = cells.replace(/-{7,}/g, (gap) => '?'.repeat(gap.length));
  return days.filter((_, place) => known[place] !== '?');
}

// ---------------------------------------------------------------- mood

/** Computes the mood insight from a plain list. */
export function plainMoods(lines: readonly Line[], range: Days) {
  const moods = linesOfKind('mood', lines, range).filter(({ amount }) => amount! > 0);
  const good = (found: readonly Line[]) => found.filter(({ amount }) => amount! >= 7).length;
  const byWeekday = groupLines(
    weekdays,
    ({ day }) => weekdayOf(day),
    moods,
    (ofWeekday) => ofWeekday,
  );
  const shares = groupLines(
    weekdays,
    ({ day }) => weekdayOf(day),
    moods,
    (ofWeekday) => (ofWeekday.length > 0 ? (100 * good(ofWeekday)) / ofWeekday.length : undefined),
  );
  const factors = (unit: string) =>
    countByName(linesOfKind('factor', lines, range).filter((line) => line.unit === unit));
  return {
    count: moods.length,
    good: good(moods),
    bands: [2, 4, 6, 8, 10].map(
      (top) => moods.filter(({ amount }) => amount === top || amount === top - 1).length,
    ),
    shares,
    happiest: findWinner(shares, byWeekday),
    days: groupLines(
      dates(moods),
      ({ day }) => day,
      moods,
      (ofDay) => mean(ofDay.map(({ amount }) => amount!)),
    ),
    withGood: countByName(
      moods.filter(({ amount, unit }) => amount! >= 7 && unit),
      ({ unit }) => unit!,
    ),
    withLow: factors('of a low mood'),
    notes: countByName(moods.filter(({ name }) => name)),
  };
}

// ---------------------------------------------------------------- stool

/** Computes the stool insight from a plain list. */
export function plainStools(lines: readonly Line[], range: Days) {
  const stools = linesOfKind('stool', lines, range).filter(
    ({ amount, numbers }) => !(amount === 1 && numbers?.urine),
  );
  const movements = stools.filter(({ amount }) => amount! > 1);
  const days = findCountedDays(lines, range);
  const often = (movements: readonly Line[], weekday: string) => {
    const ofWeekday = days.filter((day) => weekdayOf(day) === weekday);
    return ofWeekday.length > 0
      ? movements.filter(({ day }) => ofWeekday.includes(day)).length / ofWeekday.length
      : undefined;
  };
  const minutes = movements.map(({ numbers }) => numbers?.minutes ?? 0).filter((minutes) => minutes > 0);
  return {
    forms: [1, 2, 3, 4, 5, 6, 7, 8].map((form) => stools.filter(({ amount }) => amount === form).length),
    colors: [1, 2, 3, 4, 5, 6].map(
      (color) => movements.filter(({ numbers }) => numbers!.color === color).length,
    ),
    sizes: [1, 2, 3].map((size) => movements.filter(({ numbers }) => numbers!.size === size).length),
    weekdays: weekdays.map((weekday) => often(movements, weekday)),
    hours: movements.map(({ time }) => Number(time.slice(0, 2))).sort((a, b) => a - b),
    minutes: sum(minutes),
    average: average(minutes),
    lengths: [
      minutes.filter((length) => length <= 2).length,
      minutes.filter((length) => length > 2 && length <= 5).length,
      minutes.filter((length) => length > 5 && length <= 10).length,
      minutes.filter((length) => length > 10).length,
    ],
    factors: countByName(linesOfKind('factor', lines, range).filter(({ unit }) => unit === 'of a movement')),
  };
}

// ---------------------------------------------------------------- symptoms

/**
 * Returns the lines of symptoms that were felt. The amount is -1 for "not felt" and 0 without a strength. If
 * several saves have the same symptom in the same minute, it only counts as often as in the save that has it
 * most often.
 */
const findFelt = (lines: readonly Line[], range: Days) =>
  linesOfKind('symptom', lines, range)
    .filter(({ amount }) => amount! >= 0)
    .filter((line, _, all) => {
      const sameMinute = all.filter(
        (other) => other.name === line.name && other.day === line.day && other.time === line.time,
      );
      const isStronger = (other: Line) =>
        other.amount! > line.amount! ||
        (other.amount === line.amount && all.indexOf(other) < all.indexOf(line));
      const placeIn = (save: number) =>
        sameMinute.filter((other) => other.save === save && isStronger(other)).length;
      return sameMinute.every(({ save }) => save === line.save || placeIn(save) <= placeIn(line.save));
    });
const strengths = (lines: readonly Line[]) =>
  lines.map(({ amount }) => amount!).filter((amount) => amount > 0);
const totalsOf = (felt: readonly Line[]) => ({ count: felt.length, strength: average(strengths(felt)) });

const partOfDay = ({ time }: Line) => {
  if (time < '06:00') return 'night';
  if (time < '12:00') return 'morning';
  if (time < '18:00') return 'afternoon';
  return time < '22:00' ? 'evening' : 'night';
};

export const plainGroups = {
  weekday: { names: weekdays, nameOf: (line: Line) => weekdayOf(line.day) },
  part: { names: ['morning', 'afternoon', 'evening', 'night'], nameOf: partOfDay },
  month: { names: ['2024-03', '2024-04'], nameOf: ({ day }: Line) => day.slice(0, 7) },
};

/** Computes the symptom insight from a plain list. */
export function plainSymptoms(lines: readonly Line[], range: Days) {
  const felt = findFelt(lines, range);
  const names = [...new Set(felt.map(({ name }) => name))];
  const days = findCountedDays(lines, range);
  const when = (grouping: keyof typeof plainGroups) => {
    const { names: groups, nameOf } = plainGroups[grouping];
    const entries = groupLines(groups, nameOf, felt, (found) => found);
    const strength = groupLines(groups, nameOf, felt, (found) => average(strengths(found)));
    const counts = groupLines(groups, nameOf, felt, (found) => found.filter(({ day }) => days.includes(day)));
    const frequency = groupLines(groups, nameOf, felt, (_, name) => {
      const suchDays =
        grouping === 'part' ? days : days.filter((day) => nameOf({ day, time: '' } as Line) === name);
      return suchDays.length > 0 ? counts[name].length / suchDays.length : undefined;
    });
    return {
      strength,
      frequency,
      strongest: findWinner(strength, entries),
      mostOften: findWinner(frequency, counts),
    };
  };
  return {
    each: groupLines(
      names,
      ({ name }) => name,
      felt,
      (ofSymptom) => {
        const rated = strengths(ofSymptom);
        const lastWith = (strength: number) =>
          dates(ofSymptom.filter(({ amount }) => amount === strength)).at(-1);
        return {
          ...totalsOf(ofSymptom),
          share: (100 * ofSymptom.length) / felt.length,
          ...(rated.length > 0 && {
            lowest: [min(rated), lastWith(min(rated))],
            highest: [max(rated), lastWith(max(rated))],
          }),
        };
      },
    ),
    weekday: when('weekday'),
    part: when('part'),
    month: when('month'),
    flares: names.flatMap((name) => findFlares(name, felt)).sort(),
  };
}

/**
 * Returns the flares: the first day of a series with a strength of 7 or more, and its length, "Headache
 * 2024-03-27 3".
 */
function findFlares(name: string, felt: readonly Line[]): string[] {
  const strong = dates(felt.filter((line) => line.name === name && line.amount! >= 7));
  const rows: string[][] = [];
  for (const day of strong) {
    if (rows.at(-1)?.at(-1) === addDays(day, -1)) rows.at(-1)!.push(day);
    else rows.push([day]);
  }
  return rows.map((row) => `${name} ${row[0]} ${row.length}`);
}

/**
 * Compares the last days before today with as many before them: how many of them count, and what was felt.
 */
export function plainChanges(lines: readonly Line[], days: number, [from, today]: Days) {
  const sides: Days[] = [
    [addDays(today, -days), addDays(today, -1)],
    [addDays(today, -2 * days), addDays(today, -days - 1)],
  ];
  if (!(dates(lines)[0] <= sides[1][0])) return 'too early';
  const known = findCountedDays(lines, [from, today]);
  const counts = sides.map(([first, last]) => known.filter((day) => day >= first && day <= last).length);
  if (counts.some((count) => 2 * count < days)) return 'paused';
  const [now, before] = sides.map((side) => findFelt(lines, side));
  const names = [...new Set([...now, ...before].map(({ name }) => name))];
  const changes = groupLines(
    names,
    ({ name }) => name,
    now,
    (ofSymptom, name) => ({
      now: totalsOf(ofSymptom),
      before: totalsOf(before.filter((line) => line.name === name)),
    }),
  );
  return { counts, changes };
}
