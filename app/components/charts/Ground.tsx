/*
 * Draws a horizontal line and a label for each scale value, and the dates below the plot. The
 * caller supplies the functions that map days and values to coordinates, so no scale is computed
 * here.
 */
import { G, Line, Text } from 'react-native-svg';
import { useTheme } from '@/components/theme';
import type { Places } from './paths';
import { dayLabels } from './scales';

interface GroundProps {
  places: Places;
  left: number;
  width: number;
  days: readonly string[];
  /**
   * Matched with `labels` by index and used as React keys, so no value may occur twice.
   */
  lines: readonly number[];
  labels: readonly string[];
}

/** The last date stays inside the chart. */
const halfLetter = 3.3;

/** The lines of the scale with their values, and the days. */
export function Ground({ places: { x, y, height }, left, width, days, lines, labels }: GroundProps) {
  const { colors, type } = useTheme();
  const letters = { fill: colors.label, fontSize: 11, fontFamily: type.caption.fontFamily };
  // With width 300, a date of 6 letters is centred at 300 - 6 * 3.3 = 280.2 at most.
  return (
    <>
      {lines.map((line, place) => (
        <G key={line}>
          <Line x1={left} x2={width} y1={y(line)} y2={y(line)} stroke={colors.line} strokeWidth={1} />
          <Text {...letters} x={left - 8} y={y(line) + 4} textAnchor="end">
            {labels[place]}
          </Text>
        </G>
      ))}
      {dayLabels(days, width - left).map(({ place, text }) => (
        <Text
          key={place}
          {...letters}
          x={Math.min(x(place), width - text.length * halfLetter)}
          y={height + 20}
          textAnchor="middle"
        >
          {text}
        </Text>
      ))}
    </>
  );
}
