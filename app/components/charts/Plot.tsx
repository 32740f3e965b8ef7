import { useMemo, useState } from 'react';
import { Platform, View, type ViewStyle } from 'react-native';
import Svg, { G, Line } from 'react-native-svg';
import { adjustableProps } from '../look/adjustableProps';
import { useIsRotated } from '../look/LandscapeView';
import { themedStyles, useTheme } from '../look/theme';
import type { Series } from '@/domain/charts/types';
import { scaleTexts } from '@/domain/charts/units';
import translations from '@/i18n/translations';
import type { ChartProps } from './Chart';
import { categoryName, valuesOn, type DayValue } from './dayWords';
import { PanelValues } from './PanelValues';
import { Goals, sideLabelWidth } from './Goals';
import { Grid } from './Grid';
import { summarize } from './summarize';
import { createPanels, rowHeaderHeight, createRows, type Panel } from './panels';
import { RowHeaders } from './RowHeaders';
import { labelWidth } from './scales';
import { Untranslated } from './Untranslated';
import type { SelectedDayControls } from './useSelectedDay';

interface PlotProps extends Pick<ChartProps, 'kind' | 'data' | 'units'> {
  height: number;
  /** Each series has a row of its own. */
  hasRows: boolean;
  shown: readonly Series[];
  selection: SelectedDayControls;
  /** The values of the selected day. */
  dayValues: readonly DayValue[];
  /** Aligns the days with those of charts above or below. */
  isAligned: boolean;
}

/** The minimum width of the scale's labels, so that charts below each other align. */
const alignedLabel = '12:00';
const labelHeight = 26;
/** Below this width, as on enlarged pages, labels beside the chart are left out. */
const minWidthForLabels = 240;
/**
 * The room above the plot: half a line for the highest value's label, or a whole line for the label of a
 * goal.
 */
const overheadOf = ([{ goals }]: readonly Panel[]): number =>
  goals.some(({ sideLabel }) => !sideLabel) ? 16 : 8;

/** The plot of a chart. The user selects a day by touch, arrow keys or screen reader. */
export function Plot(props: PlotProps) {
  const { kind, data, units, height, hasRows, shown, selection, dayValues, isAligned } = props;
  const { days, periods, goals, highlightedDay } = data;
  const { day, step, controls } = selection;
  const styles = useStyles();
  const isTurned = useIsRotated();
  const [width, setWidth] = useState(0);

  const panels = useMemo(
    () => (hasRows ? createRows(kind, shown, height) : createPanels(kind, shown, goals, height)),
    [hasRows, kind, shown, goals, height],
  );
  // Rows have their names above them.
  const overhead = hasRows ? 0 : overheadOf(panels);
  const bottom = panels.at(-1)!.top + panels.at(-1)!.height;
  const left = useMemo(
    () =>
      Math.max(
        isAligned ? labelWidth(alignedLabel) : 0,
        widestLabel(
          panels.filter(({ isOverlay }) => !isOverlay),
          kind,
        ),
      ) + 8,
    [panels, kind, isAligned],
  );
  const overlays = panels.filter(({ isOverlay }) => isOverlay);
  const rightScaleWidth =
    overlays.length > 0 ? widestLabel(overlays, overlays[0].series[0].overlayStyle!) + 8 : 0;
  const goalLabelWidth = width < minWidthForLabels ? 0 : sideLabelWidth(goals, kind.unit, units);
  const right = width - Math.max(rightScaleWidth, goalLabelWidth);
  const dayWidth = Math.max(0, right - left) / days.length;
  const figureOf = (item: Series): string | undefined =>
    day === null
      ? summarize(kind, { days, series: [item], openDay: data.openDay }, units)[0]?.figure
      : valuesOn(kind, [item], day, units)[0]?.text;
  const value =
    day === null
      ? translations.no_day_chosen
      : [categoryName(data, day), ...dayValues.map(({ name, text }) => `${name} ${text}`)].join(', ');
  const label = translations[kind.title];
  const spoken =
    Platform.OS === 'web'
      ? ({
          role: 'slider',
          tabIndex: 0,
          'aria-label': label,
          'aria-valuemin': 0,
          'aria-valuemax': days.length - 1,
          'aria-valuenow': day ?? 0,
          'aria-valuetext': value,
        } as const)
      : adjustableProps({ label, text: value, step });

  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={{ height: overhead + bottom + labelHeight }}
    >
      {width > 0 && (
        <View {...spoken} {...controls({ left, dayWidth })} style={[styles.days, isTurned && rotatedTouches]}>
          <Untranslated>
            <Svg width={width} height={overhead + bottom + labelHeight} pointerEvents="none" aria-hidden>
              <G y={overhead}>
                <Grid
                  unit={kind.unit}
                  bottom={bottom + 20}
                  {...{ panels, days, periods, left }}
                  width={right}
                />
                {day !== null && <SelectedDayLine x={left + (day + 0.5) * dayWidth} height={bottom} />}
                {panels.map((panel, place) => (
                  <PanelValues
                    key={place}
                    panel={panel}
                    left={left}
                    dayWidth={dayWidth}
                    highlighted={highlightedDay}
                  />
                ))}
                <Goals
                  panel={panels[0]}
                  unit={kind.unit}
                  {...{ units, left, right, dayWidth }}
                  hasRoomBeside={goalLabelWidth > 0}
                />
              </G>
            </Svg>
          </Untranslated>
          {hasRows && (
            <RowHeaders rows={panels} top={overhead} height={rowHeaderHeight} {...{ left, figureOf }} />
          )}
        </View>
      )}
    </View>
  );
}

/** Returns the width of the longest label on the value axis. */
const widestLabel = (panels: readonly Panel[], { unit }: Pick<PlotProps['kind'], 'unit'>): number =>
  Math.max(...panels.flatMap(({ lines }) => scaleTexts(unit, lines).map(labelWidth)));

function SelectedDayLine({ x, height }: { x: number; height: number }) {
  const { colors } = useTheme();
  return <Line x1={x} x2={x} y1={0} y2={height} stroke={colors.placeholder} strokeWidth={1.5} />;
}

// In browsers, vertical swipes scroll the page, and horizontal ones select days.
const useStyles = themedStyles(({ colors, radius }) => ({
  days: {
    borderRadius: radius.field,
    touchAction: 'pan-y',
    cursor: 'pointer',
    outlineColor: colors.accent,
    outlineOffset: 3,
  } as ViewStyle,
}));
/** In a rotated chart, the days run vertically. */
const rotatedTouches = { touchAction: 'pan-x' } as ViewStyle;
