/*
 * Turns one panel of a chart into SVG paths: bars, spans, dots, or lines for any other value of
 * `draw`. It builds `places`, which maps days and values to coordinates, and the helpers from
 * `./paths` make path strings from that. A line puts its dots on top through the same component
 * that draws a chart of dots alone.
 */
import { Fragment, memo } from 'react';
import { Path } from 'react-native-svg';
import { useTheme } from '../look/theme';
import { labelOf } from '@/domain/charts/seriesNames';
import type { Series } from '@/domain/charts/types';
import { areaPath, barPaths, dotsPath, isFine, linePath, spansPath, standsAlone, type Places } from './paths';
import type { Panel } from './panels';

interface DrawingProps {
  panel: Panel;
  left: number;
  dayWidth: number;
  /** The one place that has its full colour. */
  named?: number;
}

/** The values themselves. They aren't drawn again while a finger goes from day to day. */
export const Drawing = memo(function Drawing({ panel, left, dayWidth, named }: DrawingProps) {
  const { chartColor } = useTheme();
  const { draw, series, top, height, y } = panel;
  // A day's x is the middle of its column: with left 40 and dayWidth 30, day 2 is at 40 + 2.5 * 30
  // = 115. `y` and `ground` add `top`, since the panel's own y counts from its upper edge.
  const places: Places = {
    x: (day) => left + (day + 0.5) * dayWidth,
    y: (value) => top + y(value),
    dayWidth,
    ground: top + height,
  };
  if (draw === 'bars') {
    const paths = barPaths(series, places);
    // Place 0 can be named too, so this compares with undefined instead of testing for truth.
    const isPale = named !== undefined;
    const strong = isPale
      ? barPaths(
          series.map((one) => onlyAt(one, named)),
          places,
        )
      : [];
    return series.map((one, place) => (
      <Fragment key={labelOf(one)}>
        <Path d={paths[place]} fill={chartColor(one.color)} fillOpacity={isPale ? 0.45 : 1} />
        {isPale && <Path d={strong[place]} fill={chartColor(one.color)} />}
      </Fragment>
    ));
  }
  if (draw === 'spans')
    return series.map((one) => (
      <Path key={labelOf(one)} d={spansPath(one, places)} fill={chartColor(one.color)} />
    ));
  return series.map((one) =>
    draw === 'dots' ? (
      <Dots key={labelOf(one)} series={one} places={places} />
    ) : (
      <DrawnLine key={labelOf(one)} series={one} places={places} hasGround={series.length === 1 && !one.as} />
    ),
  );
});

/**
 * Other days are emptied, not removed, so that an index still means the same day: with `at` 1,
 * [[3], [5], [2]] becomes [[], [5], []]. The strong bars thus stay in the columns of their pale
 * ones.
 */
const onlyAt = (series: Series, at: number): Series => ({
  ...series,
  days: series.days.map((values, place) => (place === at ? values : [])),
});

interface LineProps {
  series: Series;
  places: Places;
}

function Dots({ series, places, isShown }: LineProps & { isShown?: (day: number) => boolean }) {
  const { colors, chartColor } = useTheme();
  const fill = chartColor(series.color);
  // Of hundreds, the edges would hide the dots.
  const edge = isFine(places) ? {} : { stroke: colors.card, strokeWidth: 1.5 };
  return <Path d={dotsPath(series, places, isShown)} fill={fill} {...edge} />;
}

/** Where days are narrower, only those that no line leads to have a dot. */
const dotWidth = 16;

function DrawnLine({ series, places, hasGround }: LineProps & { hasGround: boolean }) {
  const color = useTheme().chartColor(series.color);
  // `bridges` is painted first and paler, so the full-colour `line` lies over it where they meet.
  const { line, bridges } = linePath(series, places);
  const stroke = { stroke: color, strokeWidth: isFine(places) ? 1.5 : 3, fill: 'none' } as const;
  const round = { strokeLinejoin: 'round', strokeLinecap: 'round' } as const;
  return (
    <>
      {hasGround && <Path d={areaPath(series, places)} fill={color} fillOpacity={0.14} />}
      <Path {...stroke} {...round} d={bridges} strokeOpacity={0.4} />
      <Path {...stroke} {...round} d={line} />
      <Dots
        series={series}
        places={places}
        isShown={places.dayWidth < dotWidth ? standsAlone(series) : undefined}
      />
    </>
  );
}
