import fc from 'fast-check';
import * as known from 'simple-statistics';
import { average, correlation, fitLine, percentage, standardDeviation, type Pair } from './statistics';

/** Many values are equal, as in real logs. */
const value = fc.oneof(fc.constantFrom(0, 1, 5), fc.double({ min: 0, max: 1000, noNaN: true }));
const pairs = fc.array(fc.tuple(value, value), { minLength: 2, maxLength: 60 });

test('calculates the same average and standard deviation as a statistics library', () => {
  fc.assert(
    fc.property(fc.array(value, { minLength: 1, maxLength: 60 }), (values) => {
      expect(average(values)).toBeCloseTo(known.mean(values), 6);
      expect(standardDeviation(values)).toBeCloseTo(known.standardDeviation(values), 6);
    }),
  );
});

test('calculates the same correlation and line as a statistics library', () => {
  const isFlat = (list: readonly Pair[], side: 0 | 1) =>
    known.standardDeviation(list.map((pair) => pair[side])) < 1e-6;
  fc.assert(
    fc.property(pairs, (list) => {
      fc.pre(!isFlat(list, 0) && !isFlat(list, 1));
      const [first, second] = [list.map(([x]) => x), list.map(([, y]) => y)];
      expect(correlation(list)).toBeCloseTo(known.sampleCorrelation(first, second), 6);
      const { m, b } = known.linearRegression(list.map((pair) => [...pair]));
      const { start, rise } = fitLine(list)!;
      // Compares the far end, where a wrong slope shows most.
      expect((start + rise * 1000) / (1 + Math.abs(m * 1000 + b))).toBeCloseTo(
        (m * 1000 + b) / (1 + Math.abs(m * 1000 + b)),
        4,
      );
    }),
  );
});

test('returns undefined if there is nothing to calculate', () => {
  const level: Pair[] = [0.1, 0.1, 0.1, 0.1, 0.1, 0.1, 0.1].map((same, day) => [day, same]);
  expect([average([]), standardDeviation([]), percentage(0, 0), correlation([]), fitLine([[3, 4]])]).toEqual(
    Array(5).fill(undefined),
  );
  expect(correlation(level)).toBeUndefined();
  expect([standardDeviation([7]), percentage(0, 4), fitLine(level)?.rise]).toEqual([0, 0, expect.closeTo(0)]);
});
