export const sum = (values: readonly number[]): number => values.reduce((total, value) => total + value, 0);

export const average = (values: readonly number[]): number | undefined =>
  values.length > 0 ? sum(values) / values.length : undefined;

/** Returns how many decimals an average needs: as many as the most exact value has, and at least one. */
export const countAverageDecimals = (values: readonly number[]): number =>
  Math.max(1, ...values.map((value) => String(value).split('.')[1]?.length ?? 0));

/** Returns the standard deviation of the whole population. */
export function standardDeviation(values: readonly number[]): number | undefined {
  const mean = average(values);
  return mean === undefined ? undefined : Math.sqrt(average(values.map((value) => (value - mean) ** 2))!);
}

/** Two values of the same day. */
export type Pair = readonly [first: number, second: number];

/**
 * Returns the averages of both sides, and the sums of the squares and products of the deviations from them.
 */
function deviations(pairs: readonly Pair[]) {
  const [first, second] = [0, 1].map((side) => average(pairs.map((pair) => pair[side])) ?? 0);
  const centred = pairs.map(([x, y]) => [x - first, y - second] as const);
  return {
    first,
    second,
    firstSquares: sum(centred.map(([x]) => x ** 2)),
    secondSquares: sum(centred.map(([, y]) => y ** 2)),
    products: sum(centred.map(([x, y]) => x * y)),
  };
}

/**
 * True if a side has different values. Compares the values themselves, as rounding errors make the deviations
 * of equal ones differ.
 */
const isVarying = (pairs: readonly Pair[], side: 0 | 1): boolean =>
  pairs.some((pair) => pair[side] !== pairs[0][side]);

/** Returns the Pearson correlation, from -1 to 1. Returns undefined if one side is constant. */
export function correlation(pairs: readonly Pair[]): number | undefined {
  if (!isVarying(pairs, 0) || !isVarying(pairs, 1)) return undefined;
  const { firstSquares, secondSquares, products } = deviations(pairs);
  return Math.max(-1, Math.min(1, products / Math.sqrt(firstSquares * secondSquares)));
}

/**
 * Fits a line to the points by least squares: its height at 0, and its slope. Returns undefined if all
 * points have the same first value.
 */
export function fitLine(points: readonly Pair[]): { start: number; rise: number } | undefined {
  if (!isVarying(points, 0)) return undefined;
  const { first, second, firstSquares, products } = deviations(points);
  const rise = products / firstSquares;
  return { start: second - rise * first, rise };
}

/** Returns the part in percent, or undefined if the whole is 0. */
export const percentage = (part: number, whole: number): number | undefined =>
  whole > 0 ? (100 * part) / whole : undefined;
