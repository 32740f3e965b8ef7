import type { ChartColor } from '@/config/palette';
import type { ChartKind } from '@/domain/charts/chartKinds';
import type { ChartData, ChartGoal } from '@/domain/charts/types';
import type { UnitName } from '@/domain/charts/units';
import type { SleepFigure, SleepInsight } from '@/domain/insights/sleep';
import translations, { type TextKey } from '@/i18n/translations';

/** What nights are measured by: each has a row that unfolds its chart. */
export interface FigureRow {
  figure: SleepFigure;
  title: TextKey;
  /** One line that says what it is of. */
  state: TextKey;
  info: TextKey;
  unit: UnitName;
  draw: ChartKind['draw'];
  /** What its chart shows, where that is more than the figure. */
  parts?: readonly Part[];
}

type Part = readonly [figure: SleepFigure, title: TextKey, color: ChartColor];

const night = '#6870c8';

// prettier-ignore
const rows: readonly FigureRow[] = [
  { figure: 'performance', title: 'sleep_performance', state: 'sleep_performance_of', info: 'sleep_performance_info', unit: 'percent', draw: 'bars' },
  { figure: 'need', title: 'sleep_need', state: 'sleep_need_of', info: 'sleep_need_info', unit: 'duration', draw: 'lines', parts: [['slept', 'sleep_need_slept', night], ['need', 'sleep_need_needed', '#e07818']] },
  { figure: 'debt', title: 'sleep_debt', state: 'sleep_debt_of', info: 'sleep_debt_info', unit: 'duration', draw: 'bars' },
  { figure: 'strain', title: 'sleep_strain', state: 'sleep_strain_of', info: 'sleep_strain_info', unit: 'plain', draw: 'bars' },
  { figure: 'inBed', title: 'sleep_time_in_bed', state: 'sleep_time_in_bed_of', info: 'sleep_time_in_bed_info', unit: 'duration', draw: 'bars' },
  { figure: 'efficiency', title: 'sleep_efficiency', state: 'sleep_efficiency_of', info: 'sleep_efficiency_info', unit: 'percent', draw: 'bars' },
  { figure: 'restorative', title: 'sleep_restorative', state: 'sleep_restorative_of', info: 'sleep_restorative_info', unit: 'duration', draw: 'bars', parts: [['deep', 'deep_sleep', night], ['rem', 'rem_sleep', '#a080c0']] },
  { figure: 'consistency', title: 'sleep_consistency', state: 'sleep_consistency_of', info: 'sleep_consistency_info', unit: 'percent', draw: 'bars' },
  { figure: 'bed', title: 'sleep_bed_time', state: 'sleep_varies', info: 'sleep_bed_time_info', unit: 'night', draw: 'dots' },
  { figure: 'up', title: 'sleep_wake_time', state: 'sleep_varies', info: 'sleep_wake_time_info', unit: 'night', draw: 'dots' },
];

const rowOf = (figure: SleepFigure): FigureRow => rows.find((row) => row.figure === figure)!;

/** The questions that they answer. */
export const sleepQuestions: readonly { title: TextKey; rows: readonly FigureRow[] }[] = [
  { title: 'sleep_how_much', rows: (['need', 'performance', 'debt', 'strain'] as const).map(rowOf) },
  { title: 'sleep_how_well', rows: (['inBed', 'efficiency', 'restorative'] as const).map(rowOf) },
  { title: 'sleep_how_regular', rows: (['consistency', 'bed', 'up'] as const).map(rowOf) },
];

interface SleepChart {
  kind: ChartKind;
  data: ChartData;
}

const kindOf = (title: TextKey, unit: UnitName, draw: ChartKind['draw']): ChartKind => ({
  id: 0,
  under: 0,
  tracker: 'sleep',
  of: [],
  // Bars that stand on each other belong together.
  join: draw === 'bars' ? 'sum' : 'average',
  title,
  view: title,
  unit,
  draw,
});

const daysOf = ({ nights }: SleepInsight, ...figures: SleepFigure[]): number[][] =>
  nights.map((one) => figures.flatMap((figure) => one[figure] ?? []));

export function figureChart(
  insight: SleepInsight,
  { figure, title, unit, draw, parts }: FigureRow,
): SleepChart {
  const series = parts
    ? parts.map(([of, name, color]) => ({ name: translations[name], color, days: daysOf(insight, of) }))
    : [{ name: '', color: night, days: daysOf(insight, figure) }];
  return { kind: kindOf(title, unit, draw), data: { days: insight.days, series, goals: [] } };
}

/** From going to bed to getting up, with the usual times of both. */
export function nightsChart(insight: SleepInsight): SleepChart {
  const { days, average, count } = insight;
  const usual = (figure: 'bed' | 'up', beside: string): ChartGoal[] => {
    const value = average[figure];
    return count > 1 && value !== undefined ? [{ name: figure, color: night, value, beside }] : [];
  };
  return {
    kind: kindOf('sleep_insight_nights', 'night', 'spans'),
    data: {
      days,
      series: [{ name: '', color: night, days: daysOf(insight, 'bed', 'up') }],
      goals: [...usual('bed', translations.sleep_to_bed), ...usual('up', translations.sleep_up)],
    },
  };
}
