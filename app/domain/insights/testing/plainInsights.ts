// How a person would check an insight: with a list of what was entered, and a statistics program. It uses nothing of the app.
import { max, mean, min, sum } from 'simple-statistics';
import type { Line } from '@/domain/charts/testing/plainCount';

export type Days = readonly [from: string, to: string];

const weekdays = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];
const noon = (day: string) => new Date(`${day}T12:00:00Z`);
const weekdayOf = (day: string) => weekdays[(noon(day).getUTCDay() + 6) % 7];
const later = (day: string, days: number) =>
  new Date(noon(day).getTime() + days * 86_400_000).toISOString().slice(0, 10);

const of = (kind: string, lines: readonly Line[], [from, to]: Days) =>
  lines.filter((line) => line.kind === kind && line.day >= from && line.day <= to);
const dates = (lines: readonly Line[]) => [...new Set(lines.map(({ day }) => day))].sort();
const average = (values: readonly number[]) => (values.length > 0 ? mean([...values]) : undefined);

/** Under each name what its lines come to. */
function under<Result>(
  names: readonly string[],
  nameOf: (line: Line) => string,
  lines: readonly Line[],
  come: (own: Line[], name: string) => Result,
): Record<string, Result> {
  return Object.fromEntries(
    names.map((name) => [
      name,
      come(
        lines.filter((line) => nameOf(line) === name),
        name,
      ),
    ]),
  );
}

const named = (lines: readonly Line[], nameOf = (line: Line) => line.name) =>
  under([...new Set(lines.map(nameOf))], nameOf, lines, (own) => own.length);

/** The name with the highest value, if no other one has it, and if it and another one have lines of three dates. */
function winner(values: Record<string, number | undefined>, lines: Record<string, Line[]>) {
  const seen = Object.keys(values).filter((name) => dates(lines[name]).length >= 3);
  if (seen.length < 2) return undefined;
  const highest = max(Object.values(values).map((value) => value ?? 0));
  const first = Object.keys(values).filter((name) => (values[name] ?? 0) === highest);
  return first.length === 1 && seen.includes(first[0]) ? first[0] : undefined;
}

/**
 * All days from the first that has an entry to the one before the last, which isn't over. A row of seven empty cells is a gap
 * in the list, if most of the other cells are filled and there are two weeks of them.
 */
function counted(lines: readonly Line[], [from, today]: Days): string[] {
  const filled = dates(lines.filter(({ day }) => day >= from && day <= today));
  const days: string[] = [];
  for (let day = filled[0]; day && day < today; day = later(day, 1)) days.push(day);
  const cells = days.map((day) => (filled.includes(day) ? 'x' : '-')).join('');
  const others = cells.length - Math.max(0, ...(cells.match(/-+/g) ?? []).map(({ length }) => length));
  if (others < 14 || 2 * cells.replaceAll('-', '').length <= others) return days;
  const known = cells.replace(/-{7,}/g, (gap) => '?'.repeat(gap.length));
  return days.filter((_, place) => known[place] !== '?');
}

// ---------------------------------------------------------------- mood

export function plainMoods(lines: readonly Line[], range: Days) {
  const moods = of('mood', lines, range).filter(({ amount }) => amount! > 0);
  const good = (own: readonly Line[]) => own.filter(({ amount }) => amount! >= 7).length;
  const byWeekday = under(
    weekdays,
    ({ day }) => weekdayOf(day),
    moods,
    (own) => own,
  );
  const shares = under(
    weekdays,
    ({ day }) => weekdayOf(day),
    moods,
    (own) => (own.length > 0 ? (100 * good(own)) / own.length : undefined),
  );
  const factors = (unit: string) => named(of('factor', lines, range).filter((line) => line.unit === unit));
  return {
    count: moods.length,
    good: good(moods),
    bands: [2, 4, 6, 8, 10].map(
      (top) => moods.filter(({ amount }) => amount === top || amount === top - 1).length,
    ),
    shares,
    happiest: winner(shares, byWeekday),
    days: under(
      dates(moods),
      ({ day }) => day,
      moods,
      (own) => mean(own.map(({ amount }) => amount!)),
    ),
    withGood: named(
      moods.filter(({ amount, unit }) => amount! >= 7 && unit),
      ({ unit }) => unit!,
    ),
    withLow: factors('of a low mood'),
    notes: named(moods.filter(({ name }) => name)),
  };
}

// ---------------------------------------------------------------- stool

export function plainStools(lines: readonly Line[], range: Days) {
  const stools = of('stool', lines, range).filter(({ amount, more }) => !(amount === 1 && more?.urine));
  const movements = stools.filter(({ amount }) => amount! > 1);
  const days = counted(lines, range);
  const often = (own: readonly Line[], weekday: string) => {
    const such = days.filter((day) => weekdayOf(day) === weekday);
    return such.length > 0 ? own.filter(({ day }) => such.includes(day)).length / such.length : undefined;
  };
  const minutes = movements.map(({ more }) => more?.minutes ?? 0).filter((one) => one > 0);
  return {
    forms: [1, 2, 3, 4, 5, 6, 7, 8].map((form) => stools.filter(({ amount }) => amount === form).length),
    colors: [1, 2, 3, 4, 5, 6].map((color) => movements.filter(({ more }) => more!.color === color).length),
    sizes: [1, 2, 3].map((size) => movements.filter(({ more }) => more!.size === size).length),
    weekdays: weekdays.map((weekday) => often(movements, weekday)),
    hours: movements.map(({ time }) => Number(time.slice(0, 2))).sort((a, b) => a - b),
    minutes: sum(minutes),
    average: average(minutes),
    lengths: [
      minutes.filter((one) => one <= 2).length,
      minutes.filter((one) => one > 2 && one <= 5).length,
      minutes.filter((one) => one > 5 && one <= 10).length,
      minutes.filter((one) => one > 10).length,
    ],
    factors: named(of('factor', lines, range).filter(({ unit }) => unit === 'of a movement')),
  };
}

// ---------------------------------------------------------------- symptoms

/**
 * -1 says that it was not there, 0 that nobody said how strong it was. A line is left out where another save tells of the same
 * minute, and has as many that are as strong.
 */
const feltIn = (lines: readonly Line[], range: Days) =>
  of('symptom', lines, range)
    .filter(({ amount }) => amount! >= 0)
    .filter((line, _, all) => {
      const then = all.filter(
        (one) => one.name === line.name && one.day === line.day && one.time === line.time,
      );
      const before = (one: Line) =>
        one.amount! > line.amount! || (one.amount === line.amount && all.indexOf(one) < all.indexOf(line));
      const placeIn = (save: number) => then.filter((one) => one.save === save && before(one)).length;
      return then.every(({ save }) => save === line.save || placeIn(save) <= placeIn(line.save));
    });
const strengths = (own: readonly Line[]) => own.map(({ amount }) => amount!).filter((amount) => amount > 0);
const howMuch = (own: readonly Line[]) => ({ count: own.length, strength: average(strengths(own)) });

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

export function plainSymptoms(lines: readonly Line[], range: Days) {
  const felt = feltIn(lines, range);
  const names = [...new Set(felt.map(({ name }) => name))];
  const days = counted(lines, range);
  const when = (grouping: keyof typeof plainGroups) => {
    const { names: groups, nameOf } = plainGroups[grouping];
    const own = under(groups, nameOf, felt, (found) => found);
    const strength = under(groups, nameOf, felt, (found) => average(strengths(found)));
    const counts = under(groups, nameOf, felt, (found) => found.filter(({ day }) => days.includes(day)));
    const often = under(groups, nameOf, felt, (_, name) => {
      const such =
        grouping === 'part' ? days : days.filter((day) => nameOf({ day, time: '' } as Line) === name);
      return such.length > 0 ? counts[name].length / such.length : undefined;
    });
    return { strength, often, strongest: winner(strength, own), mostOften: winner(often, counts) };
  };
  return {
    each: under(
      names,
      ({ name }) => name,
      felt,
      (own) => {
        const rated = strengths(own);
        const lastWith = (strength: number) => dates(own.filter(({ amount }) => amount === strength)).at(-1);
        return {
          ...howMuch(own),
          share: (100 * own.length) / felt.length,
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
    flares: names.flatMap((name) => flares(name, felt)).sort(),
  };
}

/** "Headache 2024-03-27 3": the first day of a row with a 7 or more, and how many there are. */
function flares(name: string, felt: readonly Line[]): string[] {
  const strong = dates(felt.filter((line) => line.name === name && line.amount! >= 7));
  const rows: string[][] = [];
  for (const day of strong) {
    if (rows.at(-1)?.at(-1) === later(day, -1)) rows.at(-1)!.push(day);
    else rows.push([day]);
  }
  return rows.map((row) => `${name} ${row[0]} ${row.length}`);
}

/** The last days before today, and as many before them: of how many each side tells, and what was felt. */
export function plainChanges(lines: readonly Line[], days: number, [from, today]: Days) {
  const sides: Days[] = [
    [later(today, -days), later(today, -1)],
    [later(today, -2 * days), later(today, -days - 1)],
  ];
  if (!(dates(lines)[0] <= sides[1][0])) return 'too early';
  const known = counted(lines, [from, today]);
  const counts = sides.map(([first, last]) => known.filter((day) => day >= first && day <= last).length);
  if (counts.some((count) => 2 * count < days)) return 'paused';
  const [now, before] = sides.map((side) => feltIn(lines, side));
  const names = [...new Set([...now, ...before].map(({ name }) => name))];
  const changes = under(
    names,
    ({ name }) => name,
    now,
    (own, name) => ({ now: howMuch(own), before: howMuch(before.filter((line) => line.name === name)) }),
  );
  return { counts, changes };
}
