import { Fragment } from 'react';
import { Line, Text } from 'react-native-svg';
import { useTheme } from '../look/theme';
import type { ChartKind } from '@/domain/charts/chartKinds';
import type { ChartGoal } from '@/domain/charts/types';
import { chartValueText } from '@/domain/charts/units';
import type { HistoryUnits } from '@/domain/logKinds/entryDescription';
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

/** The goals of a chart, as dashed lines with labels. */
export function Goals({ panel, unit, units, left, right, dayWidth, hasRoomBeside }: GoalsProps) {
  const { colors, chartColor } = useTheme();
  return panel.goals.map((goal) => {
    // On bars, a line in their own colour would be invisible.
    const color = panel.draw === 'bars' || goal.sideLabel ? colors.text : chartColor(goal.color);
    if (goal.slope)
      return (
        <SlopedGoal key={goal.name} {...{ goal, panel, left, right, dayWidth, color }} {...goal.slope} />
      );
    const y = panel.top + panel.y(goal.value);
    const value = chartValueText(unit, goal.value, units);
    return (
      <Fragment key={goal.name}>
        <Line x1={left} x2={right} y1={y} y2={y} stroke={color} strokeWidth={1.5} strokeDasharray="4 5" />
        {!goal.sideLabel ? (
          <GoalLabel
            x={right}
            y={labelBase(panel, y)}
            color={color}
            words={`${translations.goal} ${value}`}
          />
        ) : (
          hasRoomBeside && <SideLabel {...{ goal, value, right, y }} />
        )}
      </Fragment>
    );
  });
}

/** Returns the y position of a goal's label: above its line, or above the chart if bars would hide it. */
const labelBase = ({ draw, top }: Panel, line: number): number => (draw === 'bars' ? top : line);

/** The distance between a label and what it belongs to. */
const gap = 6;

interface SlopedGoalProps extends NonNullable<ChartGoal['slope']> {
  goal: ChartGoal;
  panel: Panel;
  left: number;
  right: number;
  dayWidth: number;
  color: string;
}

/** A line from one day to another, such as the way to a target weight. It is clipped to the plot. */
function SlopedGoal({ goal, panel, left, right, dayWidth, color, first, last, to }: SlopedGoalProps) {
  const { top, height } = panel;
  const [from, until] = [
    { x: left + (first + 0.5) * dayWidth, y: panel.y(goal.value) },
    { x: left + (last + 0.5) * dayWidth, y: panel.y(to) },
  ];
  const clipToPlot = (end: typeof from, other: typeof from) => {
    const y = Math.min(height, Math.max(0, end.y));
    const x = y === end.y ? end.x : end.x + ((other.x - end.x) * (y - end.y)) / (other.y - end.y);
    return { x, y: top + y };
  };
  const [start, end] = [clipToPlot(from, until), clipToPlot(until, from)];
  const ends = { x1: start.x, y1: start.y, x2: end.x, y2: end.y };
  const dashes = { stroke: color, strokeWidth: 2, strokeDasharray: '5 4' };
  // A label beside the line would hide values. It stands above the chart, after a short sample of the line.
  const sample = right - labelWidth(goal.name) - gap;
  return (
    <>
      <Line {...ends} {...dashes} />
      <Line x1={sample - 23} x2={sample} y1={top - 9} y2={top - 9} {...dashes} />
      <GoalLabel x={right} y={top} color={color} words={goal.name} />
    </>
  );
}

/** A label above the line at `y`. Its outline keeps it legible on top of other lines. */
function GoalLabel({ x, y, color, words }: { x: number; y: number; color: string; words: string }) {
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

/** Returns the width of the goal labels to the right of the chart. */
export const sideLabelWidth = (
  goals: readonly ChartGoal[],
  unit: ChartKind['unit'],
  units: HistoryUnits,
): number =>
  Math.max(
    0,
    ...goals.map(({ sideLabel, value }) =>
      sideLabel ? gap + Math.max(labelWidth(sideLabel), labelWidth(chartValueText(unit, value, units))) : 0,
    ),
  );

interface SideLabelProps {
  goal: ChartGoal;
  value: string;
  right: number;
  y: number;
}

/** The label of a goal beside the chart: its value, and what it means. */
function SideLabel({ goal, value, right, y }: SideLabelProps) {
  const { colors, type } = useTheme();
  const x = right + gap;
  return (
    <>
      <Text x={x} y={y + 1} fontSize={12} fontFamily={type.strongNote.fontFamily} fill={colors.strong}>
        {value}
      </Text>
      <Text x={x} y={y + 15} fontSize={11} fontFamily={type.caption.fontFamily} fill={colors.label}>
        {goal.sideLabel}
      </Text>
    </>
  );
}
