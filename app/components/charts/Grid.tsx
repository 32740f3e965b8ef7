/*
 * Draws the horizontal lines of a chart's panels, their values on the left, an overlay's values on
 * the right, and the labels of days or periods below. The lines share one path, while the labels
 * are separate texts with the same `letters`. `width` is the x of the plot's right end, not a
 * length, so the days span `width - left`.
 */
import { memo } from 'react';
import { Path, Text } from 'react-native-svg';
import { useTheme } from '../look/theme';
import type { ChartKind } from '@/domain/charts/chartKinds';
import type { ChartData } from '@/domain/charts/types';
import { scaleTexts } from '@/domain/charts/units';
import type { Panel } from './panels';
import { dayLabels, labelWidth, periodLabels } from './scales';

interface GridProps {
  unit: ChartKind['unit'];
  panels: readonly Panel[];
  days: readonly string[];
  periods: ChartData['periods'];
  left: number;
  width: number;
  /** The y position of the day labels. */
  bottom: number;
}

/** Returns the x position of a label, moved so that it stays inside the chart. */
const clampLabel = (x: number, text: string, width: number): number =>
  Math.max(labelWidth(text) / 2, Math.min(x, width - labelWidth(text) / 2));

/** The grid with its labels. Memoized, so that it doesn't render again while the user selects days. */
export const Grid = memo(function Ground({ unit, panels, days, periods, left, width, bottom }: GridProps) {
  const { colors, type, chartColor } = useTheme();
  const letters = { fill: colors.label, fontSize: 11, fontFamily: type.caption.fontFamily };
  // Pairs each scale value with its y in the whole chart and with its text. The texts are made
  // from the whole list at once and matched by index. An overlay passes its own unit in place of
  // the chart's.
  const linesOf = ({ top, y, lines: values }: Panel, scale = unit) => {
    const texts = scaleTexts(scale, values);
    return values.map((value, place) => ({ at: top + y(value), text: texts[place] }));
  };
  // Overlay values get labels but no lines, as they follow a scale of their own.
  const lines = panels.filter(({ isOverlay }) => !isOverlay).flatMap((panel) => linesOf(panel));
  const overlay = panels.find(({ isOverlay }) => isOverlay);
  // With left 40, width 340 and 10 days, a column is 30 wide and the first day's label is centred
  // at 55, unless `clampLabel` moves it.
  const dayWidth = (width - left) / days.length;
  return (
    <>
      <Path d={lines.map(({ at }) => `M${left} ${at}H${width}`).join('')} stroke={colors.line} />
      {lines.map(({ at, text }) => (
        <Text key={at} {...letters} x={left - 8} y={at + 4} textAnchor="end">
          {text}
        </Text>
      ))}
      {overlay &&
        linesOf(overlay, overlay.series[0].overlayStyle!.unit).map(({ at, text }) => (
          <Text
            key={`over ${at}`}
            {...letters}
            fill={chartColor(overlay.series[0].color)}
            x={width + 8}
            y={at + 4}
          >
            {text}
          </Text>
        ))}
      {(periods ? periodLabels(periods, width - left) : dayLabels(days, width - left)).map(
        ({ place, text }) => (
          <Text
            key={place}
            {...letters}
            x={clampLabel(left + (place + 0.5) * dayWidth, text, width)}
            y={bottom}
            textAnchor="middle"
          >
            {text}
          </Text>
        ),
      )}
    </>
  );
});
