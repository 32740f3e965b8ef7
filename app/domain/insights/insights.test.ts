import fc from 'fast-check';
import { daysIn } from '../basics/dateRange';
import { addDays, dayOf } from '../basics/dates';
import { enteredLogs } from '../charts/testing/enteredLogs';
import type { Line } from '../charts/testing/plainCount';
import type { Counted } from './counted';
import { countedDays, type Grouping } from './groups';
import { moodInsight } from './moods';
import { stoolInsight } from './stools';
import { changeOf, eachSymptom, feltIn, feltWhen, flaresIn, symptomChanges } from './symptoms';
import {
  plainChanges,
  plainGroups,
  plainMoods,
  plainStools,
  plainSymptoms,
  type Days,
} from './testing/plainInsights';

// Four weeks in which a month ends and clocks go forward.
const [from, to] = ['2024-03-14', '2024-04-10'] as const;
/** Some days at the end are still to come. */
const today = '2024-04-08';

type Cells = Omit<Line, 'day' | 'time' | 'save' | 'kind'>;
const cells = (of: { [Cell in keyof Cells]: fc.Arbitrary<Cells[Cell]> }) =>
  fc.record(of) as fc.Arbitrary<Cells>;

const names = fc.constantFrom('Headache', 'Bloating', 'Pins & needles');
const kinds: Record<string, fc.Arbitrary<Cells>> = {
  mood: cells({ name: fc.constantFrom('', 'Sun', 'Long day'), amount: fc.nat(10) }),
  stool: cells({
    name: fc.constant(''),
    amount: fc.integer({ min: 1, max: 8 }),
    more: fc.record({
      color: fc.integer({ min: 1, max: 5 }),
      size: fc.integer({ min: 1, max: 3 }),
      minutes: fc.constantFrom(0, 0, 1, 2, 5, 6, 10, 25),
      urine: fc.constantFrom(0, 0, 300),
    }),
  }),
  symptom: cells({ name: names, amount: fc.integer({ min: -1, max: 10 }) }),
  factor: cells({
    name: fc.constantFrom('Rested', 'Music', 'Stress'),
    unit: fc.constantFrom('', 'of a mood', 'of a low mood', 'of a movement'),
  }),
};

const two = (part: number) => String(part).padStart(2, '0');
const lineOf = (kind: string): fc.Arbitrary<Line> =>
  fc.tuple(fc.nat(27), fc.nat(1439), fc.nat(2), kinds[kind]).map(([place, minutes, save, more]) => ({
    day: addDays(from, place),
    time: `${two(Math.floor(minutes / 60))}:${two(minutes % 60)}`,
    save,
    kind,
    ...more,
  }));

const linesOf = (kind: string) =>
  fc
    .array(fc.oneof({ weight: 6, arbitrary: lineOf(kind) }, lineOf('factor')), { maxLength: 60 })
    .map((lines) => lines.filter(({ day }) => day <= today));

const logsOf = (lines: readonly Line[], range = { from, to } as { from: string; to: string }) =>
  daysIn(range).flatMap((day) => enteredLogs(lines).entriesOn(day));

const asRecord = (counted: readonly Counted[]) =>
  Object.fromEntries(counted.map(({ name, count }) => [name, count]));

/** Numbers without what computers add to them, such as 0.30000000000000004. */
const exactly = (value: unknown) =>
  JSON.parse(JSON.stringify(value, (_, one) => (typeof one === 'number' ? Number(one.toFixed(6)) : one)));

/** Both say the same for all that is tried, and there is something to say. */
function agree(kind: string, said: (lines: readonly Line[]) => [unknown, unknown]) {
  fc.assert(
    fc.property(linesOf(kind), (lines) => {
      const [own, plain] = said(lines);
      expect(exactly(own)).toEqual(exactly(plain));
    }),
    { numRuns: 60 },
  );
}

const range: Days = [from, today];
const weekdays = plainGroups.weekday.names;

test('moods', () => {
  agree('mood', (lines) => {
    const { days, withGood, withLow, notes, happiest, weekdays: found, ...same } = moodInsight(logsOf(lines));
    return [
      {
        ...same,
        shares: Object.fromEntries(
          found.map(({ good, count }, place) => [weekdays[place], count ? (100 * good) / count : undefined]),
        ),
        happiest: happiest && weekdays[found.indexOf(happiest)],
        days: Object.fromEntries(days),
        withGood: asRecord(withGood),
        withLow: asRecord(withLow),
        notes: asRecord(notes),
      },
      plainMoods(lines, range),
    ];
  });
});

test('movements', () => {
  agree('stool', (lines) => {
    const logs = logsOf(lines);
    const insight = stoolInsight(logs, countedDays(logs, { from, to }, today));
    const { forms, colors, sizes, timed, factors } = insight;
    const isCounted = (place: number) => insight.weekdays[0][place] !== undefined;
    const all = (place: number) => insight.weekdays.reduce((sum, ofForm) => sum + ofForm[place]!, 0);
    return [
      {
        ...{ forms, colors, sizes, factors: asRecord(factors) },
        weekdays: weekdays.map((_, place) => (isCounted(place) ? all(place) : undefined)),
        hours: insight.hours
          .flatMap((ofForm) => ofForm.flatMap((count, hour) => Array(count).fill(hour)))
          .sort((a, b) => a - b),
        ...{ minutes: timed.minutes, average: timed.average, lengths: timed.lengths },
      },
      plainStools(lines, range),
    ];
  });
});

test('symptoms', () => {
  agree('symptom', (lines) => {
    const logs = logsOf(lines);
    const felt = feltIn(logs);
    const days = countedDays(logs, { from, to }, today);
    const when = (grouping: Exclude<Grouping, 'hour'>) => {
      const { groups, strengths, often, strongest, mostOften } = feltWhen(felt, grouping, days);
      const groupNames = plainGroups[grouping].names;
      const nameAt = (place?: number) =>
        place === undefined ? undefined : grouping === 'month' ? groups[place].key : groupNames[place];
      const read = (values: readonly (number | undefined)[]) =>
        Object.fromEntries(values.map((value, place) => [nameAt(place), value]));
      return {
        ...{ strength: read(strengths), often: read(often) },
        ...{ strongest: nameAt(strongest), mostOften: nameAt(mostOften) },
      };
    };
    return [
      {
        each: Object.fromEntries(
          eachSymptom(felt).map(({ key, name, lowest, highest, ...same }) => [
            name,
            {
              ...same,
              ...(lowest && { lowest: [lowest.strength, lowest.day] }),
              ...(highest && { highest: [highest.strength, highest.day] }),
            },
          ]),
        ),
        ...{ weekday: when('weekday'), part: when('part'), month: when('month') },
        flares: flaresIn(felt)
          .map(({ name, from: first, days: length }) => `${name} ${first} ${length}`)
          .sort(),
      },
      plainSymptoms(lines, range),
    ];
  });
});

test.each([7, 10])('the last %i days against as many before', (days) => {
  agree('symptom', (lines) => {
    const changes = symptomChanges(feltIn(logsOf(lines)), days, today, from)!;
    return [
      Object.fromEntries(changes.map(({ name, now, before }) => [name, { now, before }])),
      plainChanges(lines, days, today),
    ];
  });
});

const feltOn = (day: string, amount = 5): Line => ({
  ...{ day, time: '08:00', save: 0 },
  ...{ kind: 'symptom', name: 'Headache', amount },
});

test('nothing is compared with days on which nobody had begun to log', () => {
  const felt = feltIn(logsOf([feltOn('2024-04-07'), feltOn('2024-03-30')]));
  expect(symptomChanges(felt, 7, today, '2024-03-27')).toBeUndefined();
  expect(symptomChanges(felt, 7, today, '2024-03-26')).toHaveLength(1);
});

test.each([
  ['more', 3.5, 5, 43],
  ['less', 10, 6, -40],
  ['alike', 2, 2, 0],
  ['something from nothing', 0, 12, undefined],
  ['no strength now', 4, undefined, undefined],
])('%s', (_, before, now, change) => {
  const percent = changeOf(before, now);
  expect(percent === undefined ? undefined : Math.round(percent)).toBe(change);
});

const movement = (day: string, time: string): Line => ({
  ...{ day, time, save: 0, kind: 'stool', name: '' },
  ...{ amount: 5, more: { color: 1, size: 1, minutes: 0, urine: 0 } },
});

test.each([
  ['most were within one hour', ['07:05', '07:50', '07:10', '19:00'], { from: 7, to: 8, count: 3 }],
  ['most were within two', ['06:30', '07:50', '07:10', '06:00', '19:00'], { from: 6, to: 8, count: 4 }],
  ['half of them were', ['07:05', '07:50', '12:00', '19:00'], undefined],
  ['there were two', ['07:05', '07:50'], undefined],
])('the usual hours where %s', (_, times, hours) => {
  const lines = times.map((time, place) => movement(addDays(from, place), time));
  expect(stoolInsight(logsOf(lines), []).usualHours).toEqual(hours);
});

test('days count from the first log to today', () => {
  const logs = logsOf([feltOn('2024-04-02')]);
  expect(countedDays(logs, { from, to }, today).map(dayOf)).toEqual(
    daysIn({ from: '2024-04-02', to: today }),
  );
  expect(countedDays([], { from, to }, today)).toEqual([]);
});
