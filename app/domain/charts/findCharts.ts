import { daysIn } from '../basics/dateRange';
import { trackerOfKind, type TrackerKind } from '../catalogues/trackers';
import { hasAdherenceValues } from './adherence';
import { chartKinds, viewsOf, type ChartKind } from './chartKinds';
import { hasChartValues } from './chartValues';
import type { ChartLogs, ChartScope } from './types';

/** The charts, each with all of its views. */
const charts = chartKinds
  .filter(({ id, chartId }) => id === chartId)
  .map((chart) => ({ chart, views: viewsOf(chart) }));

type Logs = Pick<ChartLogs, 'entriesOn'>;

/** True if the view has anything to show. Missed doses count, too: an adherence of 0% is worth showing. */
export function hasChartData(logs: Logs, scope: ChartScope, view: ChartKind): boolean {
  const days = daysIn(scope);
  if (view.aggregation === 'taken') return hasAdherenceValues(scope, days);
  return days.some((day) => logs.entriesOn(day).some((log) => hasChartValues(log, view, scope.units)));
}

/** Returns the charts that have data in any of their views, in the user's order of trackers. */
export function findChartsWithData(logs: Logs, scope: ChartScope, order: Order): ChartKind[] {
  const { from, to, cycles = [], units } = scope;
  const hasCycles = cycles.some(({ start_date: day }) => from <= day && day <= to);
  const found = new Set(charts.filter(({ chart }) => chart.aggregation === 'phases' && hasCycles));
  // Stop looking for a chart at its first value.
  const missing = new Set(charts.filter(({ chart }) => chart.aggregation !== 'phases'));
  for (const log of daysIn(scope).flatMap((day) => logs.entriesOn(day))) {
    for (const candidate of missing) {
      if (!candidate.views.some((view) => hasChartValues(log, view, units))) continue;
      missing.delete(candidate);
      found.add(candidate);
    }
  }
  for (const candidate of missing) {
    const adherenceView = candidate.views.find(({ aggregation }) => aggregation === 'taken');
    if (adherenceView && hasChartData(logs, scope, adherenceView)) found.add(candidate);
  }
  return sortByTrackers(
    [...found].map(({ chart }) => chart),
    order,
  );
}

type Order = readonly { id: number }[];

function sortByTrackers(kinds: ChartKind[], order: Order): ChartKind[] {
  const placeOf = ({ tracker }: ChartKind) => order.findIndex(({ id }) => id === trackerOfKind(tracker).id);
  return kinds.sort((a, b) => placeOf(a) - placeOf(b) || a.id - b.id);
}

/** Returns the charts of the used trackers, even those without data. */
export const findChartsOfTrackers = (isUsed: (kind: TrackerKind) => boolean, order: Order): ChartKind[] =>
  sortByTrackers(
    charts.map(({ chart }) => chart).filter(({ tracker }) => isUsed(tracker)),
    order,
  );
