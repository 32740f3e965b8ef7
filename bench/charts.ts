// Times a chart of one month after a new log, with the search for charts that have data.
import { apiEndpoints } from '@/config/apiEndpoints';
import { chartKinds } from '@/domain/charts/chartKinds';
import { findChartsWithData } from '@/domain/charts/findCharts';
import { createChartData } from '@/domain/charts/createChartData';
import type { ChartScope } from '@/domain/charts/types';
import { addDays, dayText } from '@/domain/basics/dates';
import { defaultTrackerOrder } from '@/domain/catalogues/trackers';
import type { Journal } from '@/services/journal/Journal';
import { createLog } from './heavyUser';
import { median } from './median';

const scope: ChartScope = {
  from: addDays(dayText(), -29),
  to: dayText(),
  units: { isCelsius: true, weight: 'kg' },
};

/**
 * Returns the milliseconds that the slowest kind of chart takes right after a new log, with the search for
 * charts that have data. The median of eleven turns, which add logs to the journal.
 */
export function timeCharts(journal: Journal): number {
  const durations = chartKinds.map(() => [] as number[]);
  for (let turn = 0; turn < 11; turn++) {
    const data = createLog(9_000 + turn, dayText(), 2);
    void journal.change('local', (tx) => tx.write({ path: apiEndpoints.CREATE_LOG_ENDPOINT, data }));
    for (const [place, kind] of chartKinds.entries()) {
      const start = performance.now();
      const offered = findChartsWithData(journal.logs, scope, defaultTrackerOrder);
      createChartData(journal.logs, kind, scope);
      durations[place].push(performance.now() - start);
      if (offered.length === 0) throw new Error('No charts');
    }
  }
  return Math.max(...durations.map(median));
}
