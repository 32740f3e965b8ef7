import { Fragment, memo } from 'react';
import { Path } from 'react-native-svg';
import { useTheme } from '../look/theme';
import { nameWithUnit } from '@/domain/charts/seriesNames';
import type { Series } from '@/domain/charts/types';
import {
  areaPath,
  barPaths,
  dotRadius,
  dotsPath,
  isNarrow,
  linePath,
  rangesPath,
  spansPath,
  spreadDots,
  hasNoNeighbour,
  type Positions,
} from './paths';
import type { Panel } from './panels';

interface PanelValuesProps {
  panel: Panel;
  left: number;
  dayWidth: number;
  /** The index of the only day or category in full colour. The others are pale. */
  highlighted?: number;
}

/** The values of a panel. Memoized, so that it doesn't render again while the user selects days. */
export const PanelValues = memo(function Drawing({ panel, left, dayWidth, highlighted }: PanelValuesProps) {
  const { chartColor, chartEdge } = useTheme();
  const { draw, series, top, height, y } = panel;
  const places: Positions = {
    x: (day) => left + (day + 0.5) * dayWidth,
    y: (value) => top + y(value),
    dayWidth,
    base: top + height,
  };
  if (draw === 'bars') {
    const paths = barPaths(series, places);
    const isPale = highlighted !== undefined || series.some(({ reachedByDay }) => reachedByDay);
    const strong = isPale
      ? barPaths(
          series.map((item) => withStrongPart(item, highlighted)),
          places,
        )
      : [];
    return series.map((item, place) => (
      <Fragment key={nameWithUnit(item)}>
        <Path
          d={paths[place]}
          fill={chartColor(item.color)}
          fillOpacity={isPale ? 0.45 : 1}
          stroke={chartEdge(item.color)}
          // A thick outline would hide the colour of a narrow bar.
          strokeWidth={Math.min(1, dayWidth / 20)}
        />
        {isPale && <Path d={strong[place]} fill={chartColor(item.color)} />}
      </Fragment>
    ));
  }
  if (draw === 'spans')
    return series.map((item) => (
      <Path key={nameWithUnit(item)} d={spansPath(item, places)} fill={chartColor(item.color)} />
    ));
  const dotPlaces = draw === 'dots' ? spreadDots(series, places) : [];
  return series.map((item, place) =>
    draw === 'dots' ? (
      <Dots key={nameWithUnit(item)} series={item} places={dotPlaces[place]} />
    ) : (
      <SeriesLine
        key={nameWithUnit(item)}
        series={item}
        places={places}
        hasArea={series.length === 1 && !item.overlayStyle}
        // With more than the two lines of blood pressure, ranges would cover each other.
        hasRanges={series.length <= 2 && !item.overlayStyle}
      />
    ),
  );
});

/** Returns the series with the values in full colour: those of the highlighted day, or those that are reached. */
const withStrongPart = (series: Series, highlighted?: number): Series => ({
  ...series,
  valuesByDay:
    highlighted === undefined
      ? (series.reachedByDay ?? series.valuesByDay)
      : series.valuesByDay.map((values, place) => (place === highlighted ? values : [])),
});

interface LineProps {
  series: Series;
  places: Positions;
}

/** Draws the values of a series as dots. */
function Dots({ series, places, isShown }: LineProps & { isShown?: (day: number) => boolean }) {
  const { colors, chartColor, chartEdge } = useTheme();
  const fill = chartColor(series.color);
  const ownEdge = chartEdge(series.color);
  // Among hundreds of dots, outlines would hide the dots themselves.
  const edge = ownEdge
    ? { stroke: ownEdge }
    : dotRadius(places) < 3
      ? {}
      : { stroke: colors.card, strokeWidth: 1.5 };
  return <Path d={dotsPath(series, places, isShown)} fill={fill} {...edge} />;
}

/** If days are narrower than this, only values without neighbours get a dot. */
const dotWidth = 16;

interface SeriesLineProps extends LineProps {
  /** Fills the area below the line. */
  hasArea: boolean;
  /** Shows the lowest and highest value of each day. */
  hasRanges: boolean;
}

/** Draws a series as a line. */
function SeriesLine({ series, places, hasArea, hasRanges }: SeriesLineProps) {
  const color = useTheme().chartColor(series.color);
  const { line, bridges } = linePath(series, places);
  const stroke = { stroke: color, strokeWidth: isNarrow(places) ? 1.5 : 3, fill: 'none' } as const;
  const round = { strokeLinejoin: 'round', strokeLinecap: 'round' } as const;
  return (
    <>
      {hasArea && <Path d={areaPath(series, places)} fill={color} fillOpacity={0.14} />}
      <Path
        {...stroke}
        {...round}
        d={hasRanges ? bridges + rangesPath(series, places) : bridges}
        strokeOpacity={0.4}
      />
      <Path {...stroke} {...round} d={line} />
      <Dots
        series={series}
        places={places}
        isShown={places.dayWidth < dotWidth ? hasNoNeighbour(series) : undefined}
      />
    </>
  );
}
