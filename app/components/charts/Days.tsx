import { useMemo, useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import Svg, { G, Line } from 'react-native-svg';
import { useIsRotated } from '../look/LandscapeView';
import { themedStyles, useTheme } from '../look/theme';
import type { Series } from '@/domain/charts/types';
import { tickText } from '@/domain/charts/units';
import translations from '@/i18n/translations';
import type { ChartProps } from './Chart';
import { placeName, valuesOn, type SaidValue } from './dayWords';
import { Drawing } from './Drawing';
import { Goals, widthBeside } from './Goals';
import { Ground } from './Ground';
import { inShort } from './inShort';
import { panelsOf, rowHead, rowsOf, type Panel } from './panels';
import { RowHeads } from './RowHeads';
import { labelWidth } from './scales';
import type { TouchedDayControls } from './useTouchedDay';

interface DaysProps extends Pick<ChartProps, 'kind' | 'data' | 'units'> {
  height: number;
  /** Each name has one of its own. */
  hasRows: boolean;
  shown: readonly Series[];
  touched: TouchedDayControls;
  /** What the touched day says. */
  said: readonly SaidValue[];
  /** The days of charts below each other stand in line. */
  isBesideOther: boolean;
}

/** So that what stands below each other begins in line. */
const usualLabel = '12:00';
const labelHeight = 26;
/** On a page that is enlarged twofold, the days need all that there is. */
const roomForWords = 240;
/** Half a line of letters stands above the highest value, or all of a goal's words. */
const overheadOf = ([{ goals }]: readonly Panel[]): number => (goals.some(({ beside }) => !beside) ? 16 : 8);

/** The days with their values, which a finger, the arrow keys or a screen reader go along. */
export function Days(props: DaysProps) {
  const { kind, data, units, height, hasRows, shown, touched, said, isBesideOther } = props;
  const { days, words, goals, named } = data;
  const { day, controls } = touched;
  const styles = useStyles();
  const isTurned = useIsRotated();
  const [width, setWidth] = useState(0);

  const panels = useMemo(
    () => (hasRows ? rowsOf(kind, shown, height) : panelsOf(kind, shown, goals, height)),
    [hasRows, kind, shown, goals, height],
  );
  const overhead = overheadOf(panels);
  const bottom = panels.at(-1)!.top + panels.at(-1)!.height;
  const left = useMemo(
    () =>
      Math.max(
        isBesideOther ? labelWidth(usualLabel) : 0,
        widestIn(
          panels.filter(({ isOver }) => !isOver),
          kind,
        ),
      ) + 8,
    [panels, kind, isBesideOther],
  );
  const over = panels.filter(({ isOver }) => isOver);
  const forOver = over.length > 0 ? widestIn(over, over[0].series[0].as!) + 8 : 0;
  const beside = width < roomForWords ? 0 : widthBeside(goals, kind.unit, units);
  const right = width - Math.max(forOver, beside);
  const dayWidth = Math.max(0, right - left) / days.length;
  const figureOf = (one: Series): string | undefined =>
    day === null
      ? inShort(kind, { days, series: [one], openDay: data.openDay }, units)[0]?.figure
      : valuesOn(kind, [one], day, units)[0]?.text;
  const value =
    day === null
      ? translations.no_day_chosen
      : [placeName(data, day), ...said.map(({ name, text }) => `${name} ${text}`)].join(', ');

  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={{ height: overhead + bottom + labelHeight }}
    >
      {width > 0 && (
        <View
          role="slider"
          aria-label={translations[kind.title]}
          aria-valuemin={0}
          aria-valuemax={days.length - 1}
          aria-valuenow={day ?? 0}
          aria-valuetext={value}
          accessible
          tabIndex={0}
          {...controls({ left, dayWidth })}
          style={[styles.days, isTurned && takesAll]}
        >
          <Svg width={width} height={overhead + bottom + labelHeight} pointerEvents="none" aria-hidden>
            <G y={overhead}>
              <Ground
                unit={kind.unit}
                bottom={bottom + 20}
                {...{ panels, days, words, left }}
                width={right}
              />
              {day !== null && <TouchedLine x={left + (day + 0.5) * dayWidth} height={bottom} />}
              {panels.map((panel, place) => (
                <Drawing key={place} panel={panel} left={left} dayWidth={dayWidth} named={named} />
              ))}
              <Goals
                panel={panels[0]}
                unit={kind.unit}
                {...{ units, left, right, dayWidth }}
                hasRoomBeside={beside > 0}
              />
            </G>
          </Svg>
          {hasRows && <RowHeads rows={panels} top={overhead} height={rowHead} {...{ left, figureOf }} />}
        </View>
      )}
    </View>
  );
}

const widestIn = (panels: readonly Panel[], { unit }: Pick<DaysProps['kind'], 'unit'>): number =>
  Math.max(...panels.flatMap(({ lines }) => lines.map((line) => labelWidth(tickText(unit, line)))));

function TouchedLine({ x, height }: { x: number; height: number }) {
  const { colors } = useTheme();
  return <Line x1={x} x2={x} y1={0} y2={height} stroke={colors.placeholder} strokeWidth={1.5} />;
}

// In a browser a finger that goes up or down scrolls the page, and one that goes along the days reads them.
const useStyles = themedStyles(({ colors, radius }) => ({
  days: {
    borderRadius: radius.field,
    touchAction: 'pan-y',
    cursor: 'pointer',
    outlineColor: colors.accent,
    outlineOffset: 3,
  } as ViewStyle,
}));
/** Of a turned chart, its days go up and down. */
const takesAll = { touchAction: 'pan-x' } as ViewStyle;
