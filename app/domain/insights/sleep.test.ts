import fc from 'fast-check';
import { mean, standardDeviation } from 'simple-statistics';
import { addDays } from '../basics/dates';
import type { LogEntry, SleepRecord } from '../records/records';
import { findMissingNights, createSleepInsight, type NightFigures, type SleepReadings } from './sleep';

/**
 * A line of a plain list: what was logged in the morning, and what the watch recorded. Times are in minutes.
 */
interface Line {
  /** Negative if it is before midnight. */
  bed: number;
  inBed: number;
  /** The logged stage. */
  logged?: 'asleep' | 'in bed';
  watch?: { light: number; deep: number; rem: number; tellsBed: boolean };
  heart?: { pulse: number; variability: number };
}

const firstDay = '2024-05-01';
const length = 24;

// ---------------------------------------------------------------- computed as in a spreadsheet

const hours = (minutes: number) => minutes / 60;

function computeByHand(lines: readonly (Line | undefined)[], from: number, goal: number) {
  const slept = lines.map((line) => {
    if (!line) return undefined;
    const { light, deep, rem } = line.watch ?? { light: 0, deep: 0, rem: 0 };
    return hours(line.logged === 'asleep' || !line.watch ? line.inBed : light + deep + rem);
  });
  const strain = lines.map(
    (line) => line?.heart && Math.max(0, 10 * (line.heart.pulse / line.heart.variability) ** 1.5 - 4),
  );
  const column: Record<string, number[]> = {};
  const addValue = (name: string, value: number | undefined) =>
    value !== undefined && (column[name] ??= []).push(value);
  for (let day = from; day < lines.length; day += 1) {
    const line = lines[day];
    addValue('strain', strain[day]);
    if (!line) continue;
    let [need, debt] = [0, 0];
    for (let past = day - 14; past <= day; past += 1) {
      const sleptThen = slept[past];
      if (sleptThen === undefined) continue;
      need = goal + Math.min(1, 0.08 * (strain[past] ?? 0)) + Math.min(2, 0.58 * debt);
      debt = Math.max(0, need - sleptThen);
    }
    const recentNights = lines.slice(Math.max(0, day - 13), day + 1).flatMap((line) => line ?? []);
    const differ =
      standardDeviation(recentNights.map(({ bed }) => bed)) +
      standardDeviation(recentNights.map(({ bed, inBed }) => bed + inBed));
    const { watch } = line;
    addValue('slept', slept[day]);
    addValue('need', need);
    addValue('debt', debt);
    addValue('performance', Math.min(100, (100 * slept[day]!) / need));
    addValue('bed', hours(line.bed));
    addValue('up', hours(line.bed + line.inBed));
    addValue('inBed', hours(line.inBed));
    addValue('consistency', recentNights.length > 1 ? 100 * (1 - differ / 1440) : undefined);
    addValue('rem', watch && hours(watch.rem));
    addValue('deep', watch && hours(watch.deep));
    addValue('restorative', watch && hours(watch.rem + watch.deep));
    // If the whole time in bed is logged as sleep, the time of falling asleep isn't known.
    if (watch && line.logged !== 'asleep')
      addValue('efficiency', (100 * (watch.light + watch.deep + watch.rem)) / line.inBed);
  }
  return {
    average: Object.fromEntries(Object.entries(column).map(([name, values]) => [name, mean(values)])),
    spread: Object.fromEntries(
      Object.entries(column).map(([name, values]) => [name, standardDeviation(values)]),
    ),
  };
}

// ---------------------------------------------------------------- the same in the app

const midnight = (place: number) => new Date(2024, 4, 1 + place).getTime();
const at = (place: number, minutes: number) => new Date(midnight(place) + minutes * 60_000);
const two = (part: number) => String(part).padStart(2, '0');
const text = (time: Date) =>
  `2024-${two(time.getMonth() + 1)}-${two(time.getDate())} ${two(time.getHours())}:${two(time.getMinutes())}:00`;

function logOf({ bed, inBed, logged }: Line, place: number): LogEntry[] {
  if (!logged) return [];
  const [start_time, end_time] = [at(place, bed), at(place, bed + inBed)].map(text);
  const sleep_data = { value: inBed, start_time, end_time, sleep_type: logged === 'asleep' ? 0 : 1 };
  return [{ date_time: end_time, sleep_data } as unknown as LogEntry];
}

/** The person lies awake in the middle. */
function recordedPartsOf({ bed, inBed, watch }: Line, place: number): SleepReadings['sleep'] {
  if (!watch) return [];
  const { light, deep, rem, tellsBed } = watch;
  const end = bed + inBed;
  const piece = (stage: string, from: number, to: number) => ({
    from: at(place, from),
    to: at(place, to),
    stage,
  });
  return [
    piece('deep', bed, bed + deep),
    piece('core', bed + deep, bed + deep + light),
    piece('rem', end - rem, end),
    ...(tellsBed ? [piece('inBed', bed, end)] : []),
  ];
}

function insightOf(lines: readonly (Line | undefined)[], from: number, goal: number | null, to = length - 1) {
  const placeOf = (day: string) => Number(day.slice(8)) - 1;
  const hearts = lines.flatMap((line, place) => (line?.heart ? [{ to: at(place, 420), ...line.heart }] : []));
  return createSleepInsight({
    from: addDays(firstDay, from),
    to: addDays(firstDay, to),
    goal,
    entriesOn(day) {
      const line = day >= firstDay && lines[placeOf(day)];
      return line ? logOf(line, placeOf(day)) : [];
    },
    readings: {
      sleep: lines.flatMap((line, place) => (line ? recordedPartsOf(line, place) : [])),
      restingHeartRate: hearts.map(({ to: time, pulse }) => ({ to: time, value: pulse })),
      heartRateVariability: hearts.map(({ to: time, variability }) => ({ to: time, value: variability })),
    },
  });
}

// ---------------------------------------------------------------- random nights

const minutes = (min: number, max: number) => fc.integer({ min, max });
const watches = fc.record({
  light: minutes(150, 180),
  deep: minutes(10, 30),
  rem: minutes(10, 30),
  tellsBed: fc.boolean(),
});
const line: fc.Arbitrary<Line> = fc
  .record({
    // Bedtimes that differ more have no average. A test below covers them.
    bed: minutes(-140, 120),
    // After three hours awake, it counts as two sleeps.
    inBed: minutes(250, 340),
    logged: fc.constantFrom(undefined, 'asleep' as const, 'in bed' as const),
    watch: fc.option(watches, { nil: undefined }),
    heart: fc.option(fc.record({ pulse: minutes(45, 80), variability: minutes(25, 120) }), {
      nil: undefined,
    }),
  })
  .map((night) => (night.logged || night.watch ? night : { ...night, logged: 'in bed' }));
const months = fc.array(fc.option(line, { nil: undefined, freq: 4 }), {
  minLength: length,
  maxLength: length,
});
const goals = fc.constantFrom(7, 8.5);

/** Rounds the figures, and leaves out those that are undefined. */
const rounded = (figures: object): object =>
  JSON.parse(
    JSON.stringify(figures, (_, value) => (typeof value === 'number' ? Number(value.toFixed(6)) : value)),
  );

test('computes averages and spreads as a spreadsheet does', () => {
  fc.assert(
    fc.property(months, minutes(14, length - 1), goals, (lines, from, goal) => {
      const known = computeByHand(lines, from, goal);
      const { average, spread } = insightOf(lines, from, goal);
      expect([average, spread].map(rounded)).toEqual([known.average, known.spread].map(rounded));
    }),
  );
});

test('computes the same figures for a night, whichever days are shown', () => {
  fc.assert(
    fc.property(months, minutes(0, 9), minutes(10, 20), (lines, from, day) => {
      const nightIn = (first: number) => insightOf(lines, first, 8, day).nights.at(-1);
      expect(nightIn(from)).toEqual(nightIn(day));
    }),
  );
});

test.each<[string, Partial<Line>[], NightFigures]>([
  ['computes a lasting need from five hours a night', [{ inBed: 300 }], { need: 9, performance: 500 / 9 }],
  ['averages 11:30 PM and 12:30 AM to midnight', [{ bed: -30 }, { bed: 30 }], { bed: 0 }],
])('%s', (_, nights, figures) => {
  const lines = Array.from({ length }, (__, place) => ({
    bed: -60,
    inBed: 480,
    logged: 'in bed' as const,
    ...nights[place % nights.length],
  }));
  const { average } = insightOf(lines, 14, 0);
  expect(average).toMatchObject(
    Object.fromEntries(Object.entries(figures).map(([name, value]) => [name, expect.closeTo(value, 1)])),
  );
});

test('adds a nap to a night, but doesn’t take it for one', () => {
  const slept = (day: string, from: string, to: string, value: number) => ({
    date_time: `${day} ${to}:00`,
    sleep_data: { value, start_time: `${from}:00`, end_time: `${day} ${to}:00`, sleep_type: 0 },
  });
  const logs: Record<string, object[]> = {
    '2024-05-20': [
      slept('2024-05-20', '2024-05-19 23:00', '07:00', 480),
      slept('2024-05-20', '2024-05-20 14:00', '15:00', 60),
    ],
    '2024-05-21': [slept('2024-05-21', '2024-05-21 13:00', '14:30', 90)],
  };
  const { nights, count, average } = createSleepInsight({
    from: '2024-05-20',
    to: '2024-05-21',
    entriesOn: (day) => (logs[day] ?? []) as LogEntry[],
    readings: { sleep: [], restingHeartRate: [], heartRateVariability: [] },
  });
  expect([nights[1], count]).toEqual([{}, 1]);
  expect(average).toMatchObject({ bed: -1, up: 7, inBed: 9, slept: 9, performance: 100 });
});

const between = (from: string, to: string): SleepRecord => {
  const [start_time, end_time] = [from, to].map((time) => `2024-05-${time}:00`);
  const value = (Date.parse(end_time) - Date.parse(start_time)) / 60_000;
  return { value, start_time, end_time, sleep_type: 0 } as SleepRecord;
};

describe.each(['logged', 'recorded'])('finds the bedtime if there were two sleeps, %s', (how) => {
  test.each([
    [
      'ignores a nap in the break of a night shift',
      [between('20 04:30', '20 05:10'), between('20 08:30', '20 15:30')],
      { bed: 8.5, up: 15.5, slept: 7 + 2 / 3 },
    ],
    [
      'ignores an hour on the sofa',
      [between('19 18:30', '19 19:30'), between('19 23:00', '20 06:00')],
      { bed: -1, up: 6, slept: 8 },
    ],
    [
      'ends a night after its second part, if the person lay awake between',
      [between('19 23:00', '20 02:30'), between('20 06:00', '20 08:30')],
      { bed: -1, up: 8.5, slept: 6 },
    ],
  ])('%s', (_, sleeps, figures) => {
    const day = '2024-05-20';
    const isLogged = how === 'logged';
    const logs = sleeps.map((sleep_data) => ({ date_time: sleep_data.end_time, sleep_data }));
    const pieces = sleeps.map(({ start_time, end_time }) => ({
      from: new Date(start_time),
      to: new Date(end_time),
      stage: 'core',
    }));
    const { average } = createSleepInsight({
      from: day,
      to: day,
      entriesOn: (otherDay) => (isLogged && otherDay === day ? (logs as unknown as LogEntry[]) : []),
      readings: { sleep: isLogged ? [] : pieces, restingHeartRate: [], heartRateVariability: [] },
    });
    expect(average).toMatchObject({ ...figures, slept: expect.closeTo(figures.slept) });
  });
});

test('computes no need if the person’s goal isn’t known', () => {
  const night = { bed: -60, inBed: 420, logged: 'asleep' as const };
  const { average } = insightOf([night, night], 0, null, 1);
  expect(average).toMatchObject({ slept: 7, bed: -1 });
  expect([average.need, average.debt, average.performance]).toEqual([undefined, undefined, undefined]);
});

test('shows no average bedtime in shift work', () => {
  const bedtimes = (...beds: number[]) =>
    insightOf(
      Array.from({ length }, (_, place) => ({
        bed: 60 * beds[place % beds.length],
        inBed: 420,
        logged: 'asleep' as const,
      })),
      14,
      8,
    );
  const changing = bedtimes(-1, 8.5);
  expect([changing.average.bed, changing.average.up]).toEqual([undefined, undefined]);
  expect(changing.average.slept).toBe(7);
  expect(bedtimes(-1, 4).average.bed).toBeCloseTo(1.5);
});

test('uses the logged times of a night that the watch recorded otherwise', () => {
  const day = '2024-05-20';
  const sleep_data = between('19 23:20', '20 06:10');
  const { average } = createSleepInsight({
    from: day,
    to: day,
    entriesOn: (otherDay) =>
      otherDay === day ? [{ date_time: sleep_data.end_time, sleep_data } as unknown as LogEntry] : [],
    readings: {
      sleep: [{ from: new Date('2024-05-19 22:50:00'), to: new Date('2024-05-20 06:40:00'), stage: 'core' }],
      restingHeartRate: [],
      heartRateVariability: [],
    },
  });
  expect([average.bed, average.up, average.inBed].map((hours) => 60 * hours!)).toEqual(
    [-40, 370, 410].map((minutes) => expect.closeTo(minutes)),
  );
  expect(average.efficiency).toBeUndefined();
});

test('uses the logged duration of a night whose start has the wrong day', () => {
  const sleep_data = { value: 420, start_time: '2024-05-20 00:00:00', end_time: '2024-05-21 07:00:00' };
  const { average } = createSleepInsight({
    from: '2024-05-21',
    to: '2024-05-21',
    entriesOn: (day) =>
      day === '2024-05-21' ? [{ date_time: '2024-05-21 08:00:00', sleep_data } as unknown as LogEntry] : [],
    readings: { sleep: [], restingHeartRate: [], heartRateVariability: [] },
  });
  expect(average).toMatchObject({ bed: 0, up: 7, slept: 7, need: 7 });
});

test.each([
  ['also at the end', [8, undefined, 7, undefined, undefined, undefined], [1, 3, 4]],
  ['nights before the first one don’t count', [undefined, undefined, 7, 8, 7, undefined], []],
  ['a night that was logged as sleepless isn’t missing', [8, undefined, 'none', undefined, 7], [1, 3]],
])('finds nights that weren’t logged: %s', (_, slept, missing) => {
  const days = slept.map((__, place) => addDays(firstDay, place));
  const logOf = (day: string, hours: number | string | undefined): LogEntry => {
    const night = {
      value: 60 * Number(hours),
      start_time: `${day} 00:00:00`,
      end_time: `${day} 0${hours}:00:00`,
    };
    const sleep_data = typeof hours === 'number' ? night : { value: 0 };
    return {
      date_time: `${day} 08:00:00`,
      sleep_data,
      factorsArray: hours === 'none' ? [{ id: 161 }] : [],
    } as never;
  };
  const insight = createSleepInsight({
    from: days[0],
    to: days.at(-1)!,
    entriesOn: (day) => (days.includes(day) ? [logOf(day, slept[days.indexOf(day)])] : []),
    readings: { sleep: [], restingHeartRate: [], heartRateVariability: [] },
  });
  expect(findMissingNights(insight, days.at(-1)!)).toEqual(missing.map((place) => days[place]));
});
