import { memo } from 'react';
import { Path } from 'react-native-svg';
import { useTheme } from '../look/theme';
import type { Series } from '@/domain/charts/types';
import { labelOf } from './dayWords';
import { areaPath, barPaths, dotsPath, linePath, standsAlone, type Places } from './paths';
import type { Panel } from './panels';

interface DrawingProps {
  panel: Panel;
  left: number;
  dayWidth: number;
}

/** The values themselves. They aren't drawn again while a finger goes from day to day. */
export const Drawing = memo(function Drawing({ panel, left, dayWidth }: DrawingProps) {
  const { draw, series, top, height, y } = panel;
  const places: Places = {
    x: (day) => left + (day + 0.5) * dayWidth,
    y: (value) => top + y(value),
    dayWidth,
    ground: top + height,
  };
  if (draw === 'bars') {
    const paths = barPaths(series, places);
    return series.map((one, place) => <Path key={labelOf(one)} d={paths[place]} fill={one.color} />);
  }
  return series.map((one) =>
    draw === 'dots' ? (
      <Dots key={labelOf(one)} series={one} places={places} />
    ) : (
      <DrawnLine key={labelOf(one)} series={one} places={places} hasGround={series.length === 1 && !one.as} />
    ),
  );
});

interface LineProps {
  series: Series;
  places: Places;
}

function Dots({ series, places, isShown }: LineProps & { isShown?: (day: number) => boolean }) {
  const { colors } = useTheme();
  return (
    <Path d={dotsPath(series, places, isShown)} fill={series.color} stroke={colors.card} strokeWidth={1.5} />
  );
}

/** Where days are narrower, only those that no line leads to have a dot. */
const dotWidth = 16;

function DrawnLine({ series, places, hasGround }: LineProps & { hasGround: boolean }) {
  const { line, bridges } = linePath(series, places);
  const stroke = { stroke: series.color, strokeWidth: 3, fill: 'none' } as const;
  const round = { strokeLinejoin: 'round', strokeLinecap: 'round' } as const;
  return (
    <>
      {hasGround && <Path d={areaPath(series, places)} fill={series.color} fillOpacity={0.14} />}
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
