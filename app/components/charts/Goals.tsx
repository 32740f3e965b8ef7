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
  dayWidth: number;
  hasRoomBeside: boolean;
}

/** What the values are to reach, or lie around. */
export function Goals({ panel, unit, units, left, right, dayWidth, hasRoomBeside }: GoalsProps) {
  const { colors, chartColor } = useTheme();
  return panel.goals.map((goal) => {
    // On bars of its own colour nobody would see it.
    const color = panel.draw === 'bars' || goal.beside ? colors.text : chartColor(goal.color);
    if (goal.over)
      return <LineOver key={goal.name} {...{ goal, panel, left, right, dayWidth, color }} {...goal.over} />;
    const y = panel.top + panel.y(goal.value);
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

/** Between words and what they name. */
const gap = 6;

interface LineOverProps extends NonNullable<ChartGoal['over']> {
  goal: ChartGoal;
  panel: Panel;
  left: number;
  right: number;
  dayWidth: number;
  color: string;
}

/** Rises or falls from one day to another. What would lie outside of the chart is left out. */
function LineOver({ goal, panel, left, right, dayWidth, color, first, last, to }: LineOverProps) {
  const { top, height } = panel;
  const [from, until] = [
    { x: left + (first + 0.5) * dayWidth, y: panel.y(goal.value) },
    { x: left + (last + 0.5) * dayWidth, y: panel.y(to) },
  ];
  const inside = (end: typeof from, other: typeof from) => {
    const y = Math.min(height, Math.max(0, end.y));
    const x = y === end.y ? end.x : end.x + ((other.x - end.x) * (y - end.y)) / (other.y - end.y);
    return { x, y: top + y };
  };
  const [start, end] = [inside(from, until), inside(until, from)];
  const ends = { x1: start.x, y1: start.y, x2: end.x, y2: end.y };
  const dashes = { stroke: color, strokeWidth: 2, strokeDasharray: '5 4' };
  // Its words would hide the days: they stand above the chart, behind a piece of the line.
  const sample = right - labelWidth(goal.name) - gap;
  return (
    <>
      <Line {...ends} {...dashes} />
      <Line x1={sample - 23} x2={sample} y1={top - 9} y2={top - 9} {...dashes} />
      <Letters x={right} y={top} color={color} words={goal.name} />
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
