import { Line, Text } from 'react-native-svg';
import { useTheme } from '../look/theme';
import type { ChartKind } from '@/domain/charts/chartKinds';
import { valueText } from '@/domain/charts/units';
import type { HistoryUnits } from '@/domain/logKinds/entryWords';
import translations from '@/i18n/translations';
import type { Panel } from './panels';

interface GoalsProps {
  panel: Panel;
  unit: ChartKind['unit'];
  units: HistoryUnits;
  left: number;
  right: number;
}

/** What the values are to reach. */
export function Goals({ panel, unit, units, left, right }: GoalsProps) {
  const { colors, type } = useTheme();
  return panel.goals.map(({ name, color: own, value }) => {
    // On bars of its own colour nobody would see it.
    const color = panel.draw === 'bars' ? colors.text : own;
    const y = panel.top + panel.y(value);
    const letters = { x: right, y: y - 5, textAnchor: 'end', fontSize: 11 } as const;
    const { fontFamily } = type.caption;
    const words = `${translations.goal} ${valueText(unit, value, units)}`;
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
        {words}
      </Text>,
      <Text key={`${name} word`} {...letters} fontFamily={fontFamily} fill={color}>
        {words}
      </Text>,
    ];
  });
}
