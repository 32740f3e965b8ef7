import { Fragment } from 'react';
import { Line, Text } from 'react-native-svg';
import { useTheme } from '../look/theme';
import type { ChartKind } from '@/domain/charts/chartKinds';
import type { ChartGoal } from '@/domain/charts/types';
import { valueText } from '@/domain/charts/units';
import type { HistoryUnits } from '@/domain/logKinds/entryWords';
import translations from '@/i18n/translations';
import type { Panel } from './panels';
import { labelWidth } from './scales';

interface GoalsProps {
  panel: Panel;
  unit: ChartKind['unit'];
  units: HistoryUnits;
  left: number;
  right: number;
  hasRoomBeside: boolean;
}

/** What the values are to reach, or lie around. */
export function Goals({ panel, unit, units, left, right, hasRoomBeside }: GoalsProps) {
  const { colors, drawn } = useTheme();
  return panel.goals.map((goal) => {
    // On bars of its own colour nobody would see it.
    const color = panel.draw === 'bars' || goal.beside ? colors.text : drawn(goal.color);
    const y = panel.top + panel.y(goal.value);
    if (goal.to !== undefined) return <LineOver key={goal.name} {...{ goal, panel, left, right, color }} />;
    const value = valueText(unit, goal.value, units);
    return (
      <Fragment key={goal.name}>
        <Line x1={left} x2={right} y1={y} y2={y} stroke={color} strokeWidth={1.5} strokeDasharray="4 5" />
        {!goal.beside ? (
          <Letters x={right} y={underWords(panel, y)} color={color} words={`${translations.goal} ${value}`} />
        ) : (
          hasRoomBeside && <WordsBeside {...{ goal, value, right, y }} />
        )}
      </Fragment>
    );
  });
}

/** Words stand above their own line. Bars would hide them there: over these, they stand above the whole chart. */
const underWords = ({ draw, top }: Panel, line: number): number => (draw === 'bars' ? top : line);

interface LineOverProps {
  goal: ChartGoal;
  panel: Panel;
  left: number;
  right: number;
  color: string;
}

/** Rises or falls from the first day to the last. What would lie outside of the chart is left out. */
function LineOver({ goal, panel, left, right, color }: LineOverProps) {
  const { y, top, height } = panel;
  const [first, last] = [y(goal.value), y(goal.to!)];
  const endAt = (end: number, other: number, x: number, otherX: number) => {
    const inside = Math.min(height, Math.max(0, end));
    return { x: inside === end ? x : x + ((otherX - x) * (inside - end)) / (other - end), y: top + inside };
  };
  const [from, to] = [endAt(first, last, left, right), endAt(last, first, right, left)];
  const ends = { x1: from.x, y1: from.y, x2: to.x, y2: to.y };
  return (
    <>
      <Line {...ends} stroke={color} strokeWidth={2} strokeDasharray="5 4" />
      <Letters x={right} y={underWords(panel, to.y)} color={color} words={goal.name} />
    </>
  );
}

/** They stand above the line at `y`, and can be read on any other. */
function Letters({ x, y, color, words }: { x: number; y: number; color: string; words: string }) {
  const { colors, type } = useTheme();
  const { fontFamily } = type.caption;
  const letters = { x, y: y - 5, textAnchor: 'end', fontSize: 11, fontFamily } as const;
  return (
    <>
      <Text {...letters} stroke={colors.card} strokeWidth={4}>
        {words}
      </Text>
      <Text {...letters} fill={color}>
        {words}
      </Text>
    </>
  );
}

const gap = 6;

/** What stands at the right of the chart needs so much of its width. */
export const widthBeside = (
  goals: readonly ChartGoal[],
  unit: ChartKind['unit'],
  units: HistoryUnits,
): number =>
  Math.max(
    0,
    ...goals.map(({ beside, value }) =>
      beside ? gap + Math.max(labelWidth(beside), labelWidth(valueText(unit, value, units))) : 0,
    ),
  );

interface WordsProps {
  goal: ChartGoal;
  value: string;
  right: number;
  y: number;
}

function WordsBeside({ goal, value, right, y }: WordsProps) {
  const { colors, type } = useTheme();
  const x = right + gap;
  return (
    <>
      <Text x={x} y={y + 1} fontSize={12} fontFamily={type.strongNote.fontFamily} fill={colors.strong}>
        {value}
      </Text>
      <Text x={x} y={y + 15} fontSize={11} fontFamily={type.caption.fontFamily} fill={colors.label}>
        {goal.beside}
      </Text>
    </>
  );
}
