import fc from 'fast-check';
import * as known from 'simple-statistics';
import { average, coefficient, lineThrough, percentOf, spread, type Pair } from './statistics';

/** Many of them are alike, as what people log is. */
const value = fc.oneof(fc.constantFrom(0, 1, 5), fc.double({ min: 0, max: 1000, noNaN: true }));
const pairs = fc.array(fc.tuple(value, value), { minLength: 2, maxLength: 60 });

test('average and spread are those of a statistics program', () => {
  fc.assert(
    fc.property(fc.array(value, { minLength: 1, maxLength: 60 }), (values) => {
      expect(average(values)).toBeCloseTo(known.mean(values), 6);
      expect(spread(values)).toBeCloseTo(known.standardDeviation(values), 6);
    }),
  );
});

test('so are the coefficient and the line of two series', () => {
  const isFlat = (list: readonly Pair[], side: 0 | 1) =>
    known.standardDeviation(list.map((pair) => pair[side])) < 1e-6;
  fc.assert(
    fc.property(pairs, (list) => {
      fc.pre(!isFlat(list, 0) && !isFlat(list, 1));
      const [first, second] = [list.map(([one]) => one), list.map(([, other]) => other)];
      expect(coefficient(list)).toBeCloseTo(known.sampleCorrelation(first, second), 6);
      const { m, b } = known.linearRegression(list.map((pair) => [...pair]));
      const { start, rise } = lineThrough(list)!;
      // At the far end, where a wrong rise shows most.
      expect((start + rise * 1000) / (1 + Math.abs(m * 1000 + b))).toBeCloseTo(
        (m * 1000 + b) / (1 + Math.abs(m * 1000 + b)),
        4,
      );
    }),
  );
});

test('nothing is made of what can’t be worked out', () => {
  const level: Pair[] = [0.1, 0.1, 0.1, 0.1, 0.1, 0.1, 0.1].map((same, day) => [day, same]);
  expect([average([]), spread([]), percentOf(0, 0), coefficient([]), lineThrough([[3, 4]])]).toEqual(
    Array(5).fill(undefined),
  );
  expect(coefficient(level)).toBeUndefined();
  expect([spread([7]), percentOf(0, 4), lineThrough(level)?.rise]).toEqual([0, 0, expect.closeTo(0)]);
});
