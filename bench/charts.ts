// What another chart of a month costs, after each log: its values, and which other charts there are.
import { apiEndpoints } from '@/config/apiEndpoints';
import { chartKinds } from '@/domain/charts/chartKinds';
import { findChartsWithData } from '@/domain/charts/findCharts';
import { createChartData } from '@/domain/charts/createChartData';
import type { ChartScope } from '@/domain/charts/types';
import { addDays, dayText } from '@/domain/basics/dates';
import { defaultTrackerOrder } from '@/domain/catalogues/trackers';
import type { Journal } from '@/services/journal/Journal';
import { newLog } from './heavyUser';
import { median } from './median';

const scope: ChartScope = {
  from: addDays(dayText(), -29),
  to: dayText(),
  units: { isCelsius: true, weight: 'kg' },
};

/** Milliseconds for the slowest of all charts. */
export function timeCharts(journal: Journal): number {
  const taken = chartKinds.map(() => [] as number[]);
  for (let turn = 0; turn < 11; turn++) {
    const data = newLog(9_000 + turn, dayText(), 2);
    void journal.change('local', (changes) =>
      changes.write({ path: apiEndpoints.CREATE_LOG_ENDPOINT, data }),
    );
    for (const [place, kind] of chartKinds.entries()) {
      const start = performance.now();
      const offered = findChartsWithData(journal.logs, scope, defaultTrackerOrder);
      createChartData(journal.logs, kind, scope);
      taken[place].push(performance.now() - start);
      if (offered.length === 0) throw new Error('No charts');
    }
  }
  return Math.max(...taken.map(median));
}
