import type { TextKey } from '@/i18n/translations';
import { historyKindNames, historyKinds } from '../logHistory/historyKinds';
import type { HistoryKind, ExtraSection } from '../logHistory/types';
import { trackerOfKind } from '../catalogues/trackers';
import { scaleVitals, type ScaleSection } from '../catalogues/vitals';
import { getChartKind } from './chartKinds';

/** Built-in measurements and urine have charts of their own, apart from their tracker's. */
const chartsOfSections: Record<ExtraSection, number> = {
  ...(Object.fromEntries(scaleVitals.map(({ section }) => [section, 9])) as Record<ScaleSection, number>),
  weight: 12,
  bp: 13,
  calories: 14,
  urine: 27,
};
const hasOwnChart = (kind: HistoryKind): kind is ExtraSection => kind in chartsOfSections;

/** The chart that shows a kind of entries; null for those that can't be drawn, such as the diary. */
export function chartIdOf(kind: HistoryKind): number | null {
  const { tracker } = historyKinds[kind];
  if (hasOwnChart(kind)) return chartsOfSections[kind];
  return tracker ? trackerOfKind(tracker).chart : null;
}

/** The entries that a chart is made of, as the log history tells them apart. */
export const historyKindsOfChart = (chart: number): HistoryKind[] =>
  historyKindNames.filter((kind) => chartIdOf(kind) === chart);

/** Charts whose views show different things are called by what these have in common. */
const commonNames: Partial<Record<number, TextKey>> = { 24: 'sleep', 28: 'factor_weather' };

/** What a chart is called, whichever of its views is shown. */
export const chartTitle = (chart: number): TextKey => commonNames[chart] ?? getChartKind(chart).title;
