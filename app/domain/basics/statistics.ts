/** What numbers come to. Where nothing can be worked out, there is no figure: never a 0 in its place. */

export const sum = (values: readonly number[]): number => values.reduce((total, value) => total + value, 0);

export const average = (values: readonly number[]): number | undefined =>
  values.length > 0 ? sum(values) / values.length : undefined;

/** How far the values usually lie from their average: the standard deviation of all of them. */
export function spread(values: readonly number[]): number | undefined {
  const middle = average(values);
  return middle === undefined ? undefined : Math.sqrt(average(values.map((value) => (value - middle) ** 2))!);
}

/** Two values of one day. */
export type Pair = readonly [first: number, second: number];

/** Both sides less their averages: the sums of their squares, and of their products. */
function deviations(pairs: readonly Pair[]) {
  const [first, second] = [0, 1].map((side) => average(pairs.map((pair) => pair[side])) ?? 0);
  const apart = pairs.map(([one, other]) => [one - first, other - second] as const);
  return {
    first,
    second,
    firstSquares: sum(apart.map(([one]) => one ** 2)),
    secondSquares: sum(apart.map(([, other]) => other ** 2)),
    products: sum(apart.map(([one, other]) => one * other)),
  };
}

/** Asked of the values themselves: what is left of equal ones after rounding looks like a change. */
const changes = (pairs: readonly Pair[], side: 0 | 1): boolean =>
  pairs.some((pair) => pair[side] !== pairs[0][side]);

/** How closely two things go together, from -1 to 1 (Pearson). None where one of them never changes. */
export function coefficient(pairs: readonly Pair[]): number | undefined {
  if (!changes(pairs, 0) || !changes(pairs, 1)) return undefined;
  const { firstSquares, secondSquares, products } = deviations(pairs);
  return Math.max(-1, Math.min(1, products / Math.sqrt(firstSquares * secondSquares)));
}

/** The straight line that lies closest to the points: its height at 0, and how far it rises with each step. */
export function lineThrough(points: readonly Pair[]): { start: number; rise: number } | undefined {
  if (!changes(points, 0)) return undefined;
  const { first, second, firstSquares, products } = deviations(points);
  const rise = products / firstSquares;
  return { start: second - rise * first, rise };
}

/** Of a hundred. Nothing where there is no whole. */
export const percentOf = (part: number, whole: number): number | undefined =>
  whole > 0 ? (100 * part) / whole : undefined;
