import { area, line } from 'd3-shape';
import type { Series } from '@/domain/charts/types';

/** Where things stand on a chart. */
export interface Places {
  /** The middle of a day. */
  x: (day: number) => number;
  y: (value: number) => number;
  dayWidth: number;
  /** Where bars stand, and areas end. */
  ground: number;
}

type Point = readonly [day: number, value: number | undefined];
type KnownPoint = readonly [day: number, value: number];

const pointsOf = ({ days }: Series): Point[] => days.map(([value], day) => [day, value]);
const isKnown = (point: Point): point is KnownPoint => point[1] !== undefined;

/** From day to day. Days without a value are bridged, so that one sees what belongs together. */
export function linePath(series: Series, { x, y }: Places): { line: string; bridges: string } {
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

/** Between the line and the ground. */
export const areaPath = (series: Series, { x, y, ground }: Places): string =>
  area<KnownPoint>()
    .x(([day]) => x(day))
    .y0(ground)
    .y1(([, value]) => y(value))(pointsOf(series).filter(isKnown)) ?? '';

/** Of months, thinner lines and smaller dots still show one day beside the next. */
export const isFine = ({ dayWidth }: Pick<Places, 'dayWidth'>): boolean => dayWidth < 4;

const circle = (x: number, y: number, radius: number): string =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0`;

/** All dots of a name in one drawing: there may be hundreds of them. */
export const dotsPath = (
  { days }: Series,
  { x, y, dayWidth }: Places,
  isShown: (day: number) => boolean = () => true,
): string => {
  const radius = isFine({ dayWidth }) ? 2.25 : 4.5;
  return days
    .flatMap((values, day) => (isShown(day) ? values.map((value) => circle(x(day), y(value), radius)) : []))
    .join('');
};

/** A day that no line leads to. */
export const standsAlone =
  ({ days }: Series) =>
  (day: number): boolean =>
    !days[day - 1]?.length && !days[day + 1]?.length;

const widestBar = 24;
const betweenParts = 1.5;

/** Each name's bars in one drawing, on those of the names before. */
export function barPaths(series: readonly Series[], { x, y, dayWidth }: Places): string[] {
  const width = Math.min(widestBar, dayWidth * 0.7);
  const reached = series[0]?.days.map(() => 0) ?? [];
  // By itself, a 0 is seen: a dose that was missed is not the same as none that was due.
  const least = series.length === 1 ? 0 : Number.MIN_VALUE;
  return series.map(({ days }) =>
    days
      .map(([value], day) => {
        if (value === undefined || value < least) return '';
        const bottom = y(reached[day]) - (reached[day] > 0 ? betweenParts : 0);
        reached[day] += value;
        return bar(x(day) - width / 2, Math.min(y(reached[day]), bottom - 1), width, bottom);
      })
      .join(''),
  );
}

/** From the first value of each day to its second. */
export function spansPath({ days }: Series, { x, y, dayWidth }: Places): string {
  const width = Math.min(widestBar / 2, dayWidth * 0.7);
  return days
    .map(([from, to], day) => {
      if (to === undefined) return '';
      const [top, bottom] = [y(from), Math.max(y(to), y(from) + width)];
      const round = width / 2;
      const half = `a${round} ${round} 0 0 1`;
      return `M${x(day) - round} ${top + round}${half} ${width} 0V${bottom - round}` + `${half} ${-width} 0Z`;
    })
    .join('');
}

function bar(left: number, top: number, width: number, bottom: number): string {
  const round = Math.min(4, width / 3, bottom - top);
  return (
    `M${left} ${bottom}V${top + round}a${round} ${round} 0 0 1 ${round} ${-round}h${width - 2 * round}` +
    `a${round} ${round} 0 0 1 ${round} ${round}V${bottom}Z`
  );
}
