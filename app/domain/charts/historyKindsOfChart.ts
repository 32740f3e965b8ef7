import type { TextKey } from '@/i18n/translations';
import { historyKindNames, historyKinds } from '../logHistory/historyKinds';
import type { HistoryKind, ExtraSection } from '../logHistory/types';
import { trackerOfKind } from '../catalogues/trackers';
import { scaleVitals, type ScaleSection } from '../catalogues/vitals';
import { getChartKind } from './chartKinds';

/** Sections that aren't shown in the chart of their tracker. */
const chartsOfSections: Record<ExtraSection, number> = {
  ...(Object.fromEntries(scaleVitals.map(({ section }) => [section, 9])) as Record<ScaleSection, number>),
  weight: 12,
  bp: 13,
  calories: 14,
  urine: 27,
};
const hasOwnChart = (kind: HistoryKind): kind is ExtraSection => kind in chartsOfSections;

/**
 * Returns the id of the chart that shows this kind of entries. Returns null for entries without a chart,
 * such as the diary.
 */
export function chartIdOf(kind: HistoryKind): number | null {
  const { tracker } = historyKinds[kind];
  if (hasOwnChart(kind)) return chartsOfSections[kind];
  return tracker ? trackerOfKind(tracker).chart : null;
}

/** Returns the sections of the log history whose entries the chart shows. */
export const historyKindsOfChart = (chart: number): HistoryKind[] =>
  historyKindNames.filter((kind) => chartIdOf(kind) === chart);

/** The names of charts whose views show different values, such as sleep duration and sleep quality. */
const commonNames: Partial<Record<number, TextKey>> = { 24: 'sleep', 28: 'factor_weather' };

/** Returns the name of the whole chart, whichever view is shown. */
export const chartTitle = (chart: number): TextKey => commonNames[chart] ?? getChartKind(chart).title;
