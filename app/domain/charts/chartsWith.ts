import { daysIn } from '../basics/dateRange';
import { trackerOfKind, type TrackerKind } from '../catalogues/trackers';
import { wasDue } from './adherence';
import { chartKinds, viewsOf, type ChartKind } from './chartKinds';
import { isReadFrom } from './readings';
import type { ChartLogs, ChartScope } from './types';

/** Of the views of one chart, the first stands for it. */
const charts = chartKinds
  .filter(({ id, under }) => id === under)
  .map((chart) => ({ chart, views: viewsOf(chart) }));

type Logs = Pick<ChartLogs, 'entriesOn'>;

/** Whether one view of a chart has something to show of these days. What was due and never taken is much to show. */
export function hasValues(logs: Logs, scope: ChartScope, view: ChartKind): boolean {
  const days = daysIn(scope);
  if (view.join === 'taken') return wasDue(scope, days);
  return days.some((day) => logs.entriesOn(day).some((log) => isReadFrom(log, view, scope.units)));
}

/** The charts that have something to show of these days, in the person's order of trackers. */
export function chartsWith(logs: Logs, scope: ChartScope, order: Order): ChartKind[] {
  const { from, to, cycles = [], units } = scope;
  const hasCycles = cycles.some(({ start_date: day }) => from <= day && day <= to);
  const found = new Set(charts.filter(({ chart }) => chart.join === 'phases' && hasCycles));
  // Each chart is looked for only until it is found.
  const missing = new Set(charts.filter(({ chart }) => chart.join !== 'phases'));
  for (const log of daysIn(scope).flatMap((day) => logs.entriesOn(day))) {
    for (const one of missing) {
      if (!one.views.some((view) => isReadFrom(log, view, units))) continue;
      missing.delete(one);
      found.add(one);
    }
  }
  for (const one of missing) {
    const due = one.views.find(({ join }) => join === 'taken');
    if (due && hasValues(logs, scope, due)) found.add(one);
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
export const chartsOfTrackers = (isUsed: (kind: TrackerKind) => boolean, order: Order): ChartKind[] =>
  inOrder(
    charts.map(({ chart }) => chart).filter(({ tracker }) => isUsed(tracker)),
    order,
  );
