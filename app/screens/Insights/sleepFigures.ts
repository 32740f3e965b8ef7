import type { ChartColor } from '@/config/palette';
import type { ChartKind } from '@/domain/charts/chartKinds';
import type { ChartData, ChartGoal } from '@/domain/charts/types';
import type { UnitName } from '@/domain/charts/units';
import type { SleepFigure, SleepInsight } from '@/domain/insights/sleep';
import translations, { type TextKey } from '@/i18n/translations';

/** A figure of the sleep insight. Its row expands to a chart. */
export interface FigureRow {
  figure: SleepFigure;
  title: TextKey;
  /** A short description. */
  state: TextKey;
  info: TextKey;
  unit: UnitName;
  draw: ChartKind['draw'];
  /** The parts of its chart, if it shows more than the figure. */
  parts?: readonly Part[];
}

type Part = readonly [figure: SleepFigure, title: TextKey, color: ChartColor];

const nightColor = '#555de3';

// prettier-ignore
const rows: readonly FigureRow[] = [
  { figure: 'performance', title: 'sleep_performance', state: 'sleep_performance_of', info: 'sleep_performance_info', unit: 'percent', draw: 'bars' },
  { figure: 'need', title: 'sleep_need', state: 'sleep_need_of', info: 'sleep_need_info', unit: 'duration', draw: 'lines', parts: [['slept', 'sleep_need_slept', nightColor], ['need', 'sleep_need_needed', '#e47600']] },
  { figure: 'debt', title: 'sleep_debt', state: 'sleep_debt_of', info: 'sleep_debt_info', unit: 'duration', draw: 'bars' },
  { figure: 'strain', title: 'sleep_strain', state: 'sleep_strain_of', info: 'sleep_strain_info', unit: 'plain', draw: 'bars' },
  { figure: 'inBed', title: 'sleep_time_in_bed', state: 'sleep_time_in_bed_of', info: 'sleep_time_in_bed_info', unit: 'duration', draw: 'bars' },
  { figure: 'efficiency', title: 'sleep_efficiency', state: 'sleep_efficiency_of', info: 'sleep_efficiency_info', unit: 'percent', draw: 'bars' },
  { figure: 'restorative', title: 'sleep_restorative', state: 'sleep_restorative_of', info: 'sleep_restorative_info', unit: 'duration', draw: 'bars', parts: [['deep', 'deep_sleep', nightColor], ['rem', 'rem_sleep', '#9983f5']] },
  { figure: 'consistency', title: 'sleep_consistency', state: 'sleep_consistency_of', info: 'sleep_consistency_info', unit: 'percent', draw: 'bars' },
  { figure: 'bed', title: 'sleep_bed_time', state: 'sleep_varies', info: 'sleep_bed_time_info', unit: 'night', draw: 'dots' },
  { figure: 'up', title: 'sleep_wake_time', state: 'sleep_varies', info: 'sleep_wake_time_info', unit: 'night', draw: 'dots' },
];

const rowOf = (figure: SleepFigure): FigureRow => rows.find((row) => row.figure === figure)!;

/** The sections of the sleep insight, each with its figures. */
export const sleepQuestions: readonly { title: TextKey; rows: readonly FigureRow[] }[] = [
  { title: 'sleep_how_much', rows: (['need', 'performance', 'debt', 'strain'] as const).map(rowOf) },
  { title: 'sleep_how_well', rows: (['inBed', 'efficiency', 'restorative'] as const).map(rowOf) },
  { title: 'sleep_how_regular', rows: (['consistency', 'bed', 'up'] as const).map(rowOf) },
];

interface SleepChart {
  kind: ChartKind;
  data: ChartData;
}

const createChartKind = (title: TextKey, unit: UnitName, draw: ChartKind['draw']): ChartKind => ({
  id: 0,
  chartId: 0,
  tracker: 'sleep',
  entryKinds: [],
  // Stacked bars are parts of a sum.
  aggregation: draw === 'bars' ? 'sum' : 'average',
  title,
  view: title,
  unit,
  draw,
});

/** Returns the values of these figures for each night. */
const figuresByDay = ({ nights }: SleepInsight, ...figures: SleepFigure[]): number[][] =>
  nights.map((night) => figures.flatMap((figure) => night[figure] ?? []));

/** Creates the chart of one figure, with a value for each night. */
export function createFigureChart(
  insight: SleepInsight,
  { figure, title, unit, draw, parts }: FigureRow,
): SleepChart {
  const series = parts
    ? parts.map(([of, name, color]) => ({
        name: translations[name],
        color,
        valuesByDay: figuresByDay(insight, of),
      }))
    : [{ name: '', color: nightColor, valuesByDay: figuresByDay(insight, figure) }];
  return { kind: createChartKind(title, unit, draw), data: { days: insight.days, series, goals: [] } };
}

/** Creates the chart of the nights, from bedtime to wake time, with the averages of both. */
export function createNightsChart(insight: SleepInsight): SleepChart {
  const { days, average, count } = insight;
  const usualTimeOf = (figure: 'bed' | 'up', sideLabel: string): ChartGoal[] => {
    const value = average[figure];
    return count > 1 && value !== undefined
      ? [{ name: figure, color: nightColor, value, sideLabel: sideLabel }]
      : [];
  };
  return {
    kind: createChartKind('sleep_insight_nights', 'night', 'spans'),
    data: {
      days,
      series: [{ name: '', color: nightColor, valuesByDay: figuresByDay(insight, 'bed', 'up') }],
      goals: [...usualTimeOf('bed', translations.sleep_to_bed), ...usualTimeOf('up', translations.sleep_up)],
    },
  };
}
