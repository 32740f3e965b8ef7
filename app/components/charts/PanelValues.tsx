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
  rangePath,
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
  /** Returns the area to fill. Those of more than two lines, such as blood pressure has, would cover each other. */
  const fillOf = (item: Series): string => {
    if (item.overlayStyle || series.length > 2) return '';
    return rangePath(item, places) || (series.length === 1 ? areaPath(item, places) : '');
  };
  return series.map((item, place) =>
    draw === 'dots' ? (
      <Dots key={nameWithUnit(item)} series={item} places={dotPlaces[place]} />
    ) : (
      <SeriesLine key={nameWithUnit(item)} series={item} places={places} filled={fillOf(item)} />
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

/** Draws a series as a line. `filled` is the path of a pale area behind it. */
function SeriesLine({ series, places, filled }: LineProps & { filled: string }) {
  const color = useTheme().chartColor(series.color);
  const { line, bridges } = linePath(series, places);
  const stroke = { stroke: color, strokeWidth: isNarrow(places) ? 1.5 : 3, fill: 'none' } as const;
  const round = { strokeLinejoin: 'round', strokeLinecap: 'round' } as const;
  return (
    <>
      {filled && <Path d={filled} fill={color} fillOpacity={0.14} />}
      <Path {...stroke} {...round} d={bridges} strokeOpacity={0.4} />
      <Path {...stroke} {...round} d={line} />
      <Dots
        series={series}
        places={places}
        isShown={places.dayWidth < dotWidth ? hasNoNeighbour(series) : undefined}
      />
    </>
  );
}
