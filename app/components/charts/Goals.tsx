import { Line, Text } from 'react-native-svg';
import { useTheme } from '@/components/theme';
import translations from '@/i18n/translations';
import type { Panel } from './panels';

/** What the values are to reach. */
export function Goals({ panel, left, right }: { panel: Panel; left: number; right: number }) {
  const { colors, type } = useTheme();
  return panel.goals.map(({ name, color, value }) => {
    const y = panel.top + panel.y(value);
    const letters = { x: right, y: y - 5, textAnchor: 'end', fontSize: 11 } as const;
    const { fontFamily } = type.caption;
    return [
      <Line
        key={name}
        x1={left}
        x2={right}
        y1={y}
        y2={y}
        stroke={color}
        strokeWidth={1.5}
        strokeDasharray="4 5"
      />,
      // The word can be read on any line.
      <Text key={`${name} ground`} {...letters} fontFamily={fontFamily} stroke={colors.card} strokeWidth={4}>
        {translations.goal}
      </Text>,
      <Text key={`${name} word`} {...letters} fontFamily={fontFamily} fill={color}>
        {translations.goal}
      </Text>,
    ];
  });
}
