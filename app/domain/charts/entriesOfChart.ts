import type { TextKey } from '@/i18n/translations';
import { historyKindNames, historyKinds } from '../logHistory/historyKinds';
import type { HistoryKind, OwnSection } from '../logHistory/types';
import { trackerOfKind } from '../catalogues/trackers';
import { scales, type ScaleSection } from '../catalogues/vitals';
import { chartKind } from './chartKinds';

/** Built-in measurements and urine have charts of their own, apart from their tracker's. */
const ownCharts: Record<OwnSection, number> = {
  ...(Object.fromEntries(scales.map(({ section }) => [section, 9])) as Record<ScaleSection, number>),
  weight: 12,
  bp: 13,
  calories: 14,
  urine: 27,
};
const hasOwnChart = (kind: HistoryKind): kind is OwnSection => kind in ownCharts;

/** The chart that shows a kind of entries; null for those that can't be drawn, such as the diary. */
export function chartOf(kind: HistoryKind): number | null {
  const { tracker } = historyKinds[kind];
  if (hasOwnChart(kind)) return ownCharts[kind];
  return tracker ? trackerOfKind(tracker).chart : null;
}

/** The entries that a chart is made of, as the log history tells them apart. */
export const entriesOfChart = (chart: number): HistoryKind[] =>
  historyKindNames.filter((kind) => chartOf(kind) === chart);

/** Charts whose views show different things are called by what these have in common. */
const commonNames: Partial<Record<number, TextKey>> = { 24: 'sleep', 28: 'factor_weather' };

/** What a chart is called, whichever of its views is shown. */
export const chartName = (chart: number): TextKey => commonNames[chart] ?? chartKind(chart).title;
