import { area, line } from 'd3-shape';
import type { Series } from '@/domain/charts/types';

/** The positions within a chart. */
export interface Positions {
  /** Returns the centre of a day. */
  x: (day: number) => number;
  y: (value: number) => number;
  dayWidth: number;
  /** The y position of the base of bars and areas. */
  base: number;
  /** The radius of dots, if they have less room than usual. */
  radius?: number;
}

type Point = readonly [day: number, value: number | undefined];
type KnownPoint = readonly [day: number, value: number];

const pointsOf = ({ valuesByDay }: Series): Point[] => valuesByDay.map(([value], day) => [day, value]);
const isKnown = (point: Point): point is KnownPoint => point[1] !== undefined;

/**
 * Returns the line between values of consecutive days, and separately the parts that bridge days without a
 * value.
 */
export function linePath(series: Series, { x, y }: Positions): { line: string; bridges: string } {
  const points = pointsOf(series);
  const draw = line<Point>()
    .x(([day]) => x(day))
    .y(([, value]) => y(value!))
    .defined(isKnown);
  const known = points.filter(isKnown);
  const bridges = known.flatMap((point, place) => {
    const next = known[place + 1];
    return next && next[0] - point[0] > 1 ? [draw([point, next])] : [];
  });
  return { line: draw(points) ?? '', bridges: bridges.join('') };
}

/** Returns the area between the line and the base. */
export const areaPath = (series: Series, { x, y, base }: Positions): string =>
  area<KnownPoint>()
    .x(([day]) => x(day))
    .y0(base)
    .y1(([, value]) => y(value))(pointsOf(series).filter(isKnown)) ?? '';

/** Returns a vertical line from the lowest to the highest value of each day, behind a line of averages. */
export const rangesPath = ({ entered = [] }: Series, { x, y }: Positions): string =>
  entered
    .map((values, day) => {
      const [low, high] = [Math.min(...values), Math.max(...values)];
      return low < high ? `M${x(day)} ${y(low)}V${y(high)}` : '';
    })
    .join('');

/** True if days are very narrow, as in charts of several months: they need thinner lines and smaller dots. */
export const isNarrow = ({ dayWidth }: Pick<Positions, 'dayWidth'>): boolean => dayWidth < 4;

export const dotRadius = (places: Pick<Positions, 'dayWidth' | 'radius'>): number =>
  places.radius ?? (isNarrow(places) ? 2.25 : 4.5);

/**
 * Returns the positions of each series whose dots are shown. Those of the same hour stand side by side: a
 * check-in logs all symptoms at once.
 */
export function spreadDots(series: readonly Series[], places: Positions): Positions[] {
  const size = 2 * dotRadius(places);
  const areTouching = (a: readonly number[], b: readonly number[]) =>
    a.some((value) => b.some((other) => Math.abs(places.y(value) - places.y(other)) < size));
  /** For each series and day, the series whose dots touch. */
  const groups = series.map((item) =>
    item.valuesByDay.map((values, day) =>
      series.filter(({ valuesByDay }) => areTouching(values, valuesByDay[day])),
    ),
  );
  const most = Math.max(1, ...groups.flat().map(({ length }) => length));
  return series.map((item, place) => ({
    ...places,
    radius: Math.max(2, Math.min(size, places.dayWidth / most) / 2),
    x(day) {
      const group = groups[place][day];
      const step = Math.min(size, places.dayWidth / group.length);
      return places.x(day) + (group.length > 1 ? (group.indexOf(item) - (group.length - 1) / 2) * step : 0);
    },
  }));
}

const circlePath = (x: number, y: number, radius: number): string =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0`;

/** Returns all dots of a series as one path, because there may be hundreds. */
export const dotsPath = (
  { valuesByDay }: Series,
  places: Positions,
  isShown: (day: number) => boolean = () => true,
): string => {
  const { x, y } = places;
  const radius = dotRadius(places);
  return valuesByDay
    .flatMap((values, day) =>
      isShown(day) ? values.map((value) => circlePath(x(day), y(value), radius)) : [],
    )
    .join('');
};

/** True if a value has no neighbour to draw a line to. */
export const hasNoNeighbour =
  ({ valuesByDay }: Series) =>
  (day: number): boolean =>
    !valuesByDay[day - 1]?.length && !valuesByDay[day + 1]?.length;

const maxBarWidth = 24;
const stackGap = 1.5;

/** Returns a path per series. The bars of each day are stacked. */
export function barPaths(series: readonly Series[], { x, y, dayWidth }: Positions): string[] {
  const width = Math.min(maxBarWidth, dayWidth * 0.7);
  const reached = series[0]?.valuesByDay.map(() => 0) ?? [];
  // A single series shows zeros as thin bars: a missed dose differs from a day without a dose.
  const least = series.length === 1 ? 0 : Number.MIN_VALUE;
  return series.map(({ valuesByDay }) =>
    valuesByDay
      .map(([value], day) => {
        if (value === undefined || value < least) return '';
        const bottom = y(reached[day]) - (reached[day] > 0 ? stackGap : 0);
        reached[day] += value;
        return barPath(x(day) - width / 2, Math.min(y(reached[day]), bottom - 1), width, bottom);
      })
      .join(''),
  );
}

/** Returns bars from the first to the second value of each day. */
export function spansPath({ valuesByDay }: Series, { x, y, dayWidth }: Positions): string {
  const width = Math.min(maxBarWidth / 2, dayWidth * 0.7);
  return valuesByDay
    .map(([from, to], day) => {
      if (to === undefined) return '';
      const [top, bottom] = [y(from), Math.max(y(to), y(from) + width)];
      const round = width / 2;
      const half = `a${round} ${round} 0 0 1`;
      return `M${x(day) - round} ${top + round}${half} ${width} 0V${bottom - round}` + `${half} ${-width} 0Z`;
    })
    .join('');
}

/** Returns the path of a bar with rounded upper corners. */
function barPath(left: number, top: number, width: number, bottom: number): string {
  const round = Math.min(4, width / 3, bottom - top);
  return (
    `M${left} ${bottom}V${top + round}a${round} ${round} 0 0 1 ${round} ${-round}h${width - 2 * round}` +
    `a${round} ${round} 0 0 1 ${round} ${round}V${bottom}Z`
  );
}
