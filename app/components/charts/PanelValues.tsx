import { Fragment, memo } from 'react';
import { Path } from 'react-native-svg';
import { useTheme } from '../look/theme';
import { labelOf } from '@/domain/charts/seriesNames';
import type { Series } from '@/domain/charts/types';
import {
  areaPath,
  barPaths,
  dotsPath,
  isNarrow,
  linePath,
  spansPath,
  hasNoNeighbour,
  type Positions,
} from './paths';
import type { Panel } from './panels';

interface PanelValuesProps {
  panel: Panel;
  left: number;
  dayWidth: number;
  /** The index of the only day or category in full colour. The others are pale. */
  named?: number;
}

/** The values of a panel. Memoized, so that it doesn't render again while the user selects days. */
export const PanelValues = memo(function Drawing({ panel, left, dayWidth, named }: PanelValuesProps) {
  const { chartColor } = useTheme();
  const { draw, series, top, height, y } = panel;
  const places: Positions = {
    x: (day) => left + (day + 0.5) * dayWidth,
    y: (value) => top + y(value),
    dayWidth,
    base: top + height,
  };
  if (draw === 'bars') {
    const paths = barPaths(series, places);
    const isPale = named !== undefined;
    const strong = isPale
      ? barPaths(
          series.map((one) => withOnlyDay(one, named)),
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
      <SeriesLine
        key={labelOf(one)}
        series={one}
        places={places}
        hasGround={series.length === 1 && !one.as}
      />
    ),
  );
});

const withOnlyDay = (series: Series, at: number): Series => ({
  ...series,
  days: series.days.map((values, place) => (place === at ? values : [])),
});

interface LineProps {
  series: Series;
  places: Positions;
}

function Dots({ series, places, isShown }: LineProps & { isShown?: (day: number) => boolean }) {
  const { colors, chartColor } = useTheme();
  const fill = chartColor(series.color);
  // Among hundreds of dots, outlines would hide the dots themselves.
  const edge = isNarrow(places) ? {} : { stroke: colors.card, strokeWidth: 1.5 };
  return <Path d={dotsPath(series, places, isShown)} fill={fill} {...edge} />;
}

/** If days are narrower than this, only values without neighbours get a dot. */
const dotWidth = 16;

function SeriesLine({ series, places, hasGround }: LineProps & { hasGround: boolean }) {
  const color = useTheme().chartColor(series.color);
  const { line, bridges } = linePath(series, places);
  const stroke = { stroke: color, strokeWidth: isNarrow(places) ? 1.5 : 3, fill: 'none' } as const;
  const round = { strokeLinejoin: 'round', strokeLinecap: 'round' } as const;
  return (
    <>
      {hasGround && <Path d={areaPath(series, places)} fill={color} fillOpacity={0.14} />}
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
