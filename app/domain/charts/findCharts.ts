import { daysIn } from '../basics/dateRange';
import { trackerOfKind, type TrackerKind } from '../catalogues/trackers';
import { hasAdherence } from './adherence';
import { chartKinds, viewsOf, type ChartKind } from './chartKinds';
import { hasChartValues } from './chartValues';
import type { ChartLogs, ChartScope } from './types';

/** Of the views of one chart, the first stands for it. */
const charts = chartKinds
  .filter(({ id, chartId }) => id === chartId)
  .map((chart) => ({ chart, views: viewsOf(chart) }));

type Logs = Pick<ChartLogs, 'entriesOn'>;

/** Whether one view of a chart has something to show of these days. What was due and never taken is much to show. */
export function hasChartData(logs: Logs, scope: ChartScope, view: ChartKind): boolean {
  const days = daysIn(scope);
  if (view.aggregation === 'taken') return hasAdherence(scope, days);
  return days.some((day) => logs.entriesOn(day).some((log) => hasChartValues(log, view, scope.units)));
}

/** The charts that have something to show of these days, in the person's order of trackers. */
export function findChartsWithData(logs: Logs, scope: ChartScope, order: Order): ChartKind[] {
  const { from, to, cycles = [], units } = scope;
  const hasCycles = cycles.some(({ start_date: day }) => from <= day && day <= to);
  const found = new Set(charts.filter(({ chart }) => chart.aggregation === 'phases' && hasCycles));
  // Each chart is looked for only until it is found.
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
  return inOrder(
    [...found].map(({ chart }) => chart),
    order,
  );
}

type Order = readonly { id: number }[];

function inOrder(kinds: ChartKind[], order: Order): ChartKind[] {
  const placeOf = ({ tracker }: ChartKind) => order.findIndex(({ id }) => id === trackerOfKind(tracker).id);
  return kinds.sort((a, b) => placeOf(a) - placeOf(b) || a.id - b.id);
}

/** The charts of these trackers, whatever was logged. */
export const findChartsOfTrackers = (isUsed: (kind: TrackerKind) => boolean, order: Order): ChartKind[] =>
  inOrder(
    charts.map(({ chart }) => chart).filter(({ tracker }) => isUsed(tracker)),
    order,
  );
