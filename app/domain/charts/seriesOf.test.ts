import fc from 'fast-check';
import { addDays } from '../dates';
import { chartKind } from './chartKinds';
import { enteredLogs } from './enteredLogs';
import { countedCharts, plainCount, type Counted, type Line } from './plainCount';
import { seriesOf } from './seriesOf';
import type { ChartData, Series } from './types';

// Clocks go forward on 31 March.
const firstDay = '2024-03-27';
const units = { isCelsius: true, weight: 'kg' };

/** Numbers without what computers add to them, such as 0.30000000000000004. */
const exactly = (counted: Counted): Counted =>
  JSON.parse(
    JSON.stringify(counted, (_, value) => (typeof value === 'number' ? Number(value.toFixed(6)) : value)),
  );

/** The chart in the form of the plain count. */
function read({ days, series }: ChartData): Counted {
  const valuesOf = (one: Series) =>
    days.flatMap((day, place) => {
      const values = [...one.days[place]].sort((a, b) => a - b);
      return values.length > 0 ? [[day, values]] : [];
    });
  return exactly(Object.fromEntries(series.map((one) => [one.name, Object.fromEntries(valuesOf(one))])));
}

const inLines = (lines: readonly Line[]): string =>
  lines.map((line) => Object.values(line).join(' | ')).join('\n');

const kinds: Record<string, fc.Arbitrary<Partial<Line>>> = {
  symptom: fc.record({
    name: fc.constantFrom('Headache', 'Nausea', 'Pins & needles'),
    amount: fc.integer({ min: -1, max: 10 }),
  }),
};

const two = (part: number) => String(part).padStart(2, '0');
const anyLine = fc
  .record({
    place: fc.nat(10),
    minutes: fc.nat(1439),
    save: fc.nat(2),
    plan: fc.constantFrom(1, 2),
    entry: fc
      .constantFrom(...Object.keys(kinds))
      .chain((kind) => kinds[kind].map((more) => ({ kind, ...more }))),
  })
  .map(({ place, minutes, entry, ...rest }): Line => ({
    day: addDays(firstDay, place - 1),
    time: `${two(Math.floor(minutes / 60))}:${two(minutes % 60)}`,
    ...rest,
    ...(entry as Pick<Line, 'kind' | 'name'>),
  }));

test.each(countedCharts)('chart %i shows what a plain count of the entries gives', (id) => {
  fc.assert(
    fc.property(fc.array(anyLine, { maxLength: 40 }), fc.nat(8), (lines, days) => {
      const to = addDays(firstDay, days);
      const counted = plainCount(lines, id, firstDay, to);
      const shown = seriesOf(enteredLogs(lines), chartKind(id), { from: firstDay, to, units });
      try {
        expect(read(shown)).toEqual(exactly(counted));
      } catch (error) {
        throw new Error(`${inLines(lines)}\n${(error as Error).message}`);
      }
    }),
  );
});
