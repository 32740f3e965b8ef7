// Times opening two months of the log history, and exporting them.
import { apiEndpoints } from '@/config/apiEndpoints';
import { rangeOf } from '@/domain/basics/dateRange';
import { dayText } from '@/domain/basics/dates';
import { createCsv } from '@/domain/logHistory/csv';
import { filterHistory, collectLoggedDays } from '@/domain/logHistory/history';
import { trackers } from '@/domain/catalogues/trackers';
import type { Journal } from '@/services/journal/Journal';
import { createLog } from './heavyUser';
import { median } from './median';

/** The journal needs at least this many days, even in the column for one month. */
export const reportDays = 62;
const units = { isCelsius: true, weight: 'kg' };
const noFilter = { kinds: [], search: '' };

/**
 * Adds 21 logs to the journal. Returns the medians of the milliseconds that it takes after a new log to
 * read two months of the log history, and to export them.
 */
export function timeReports(journal: Journal): { opening: number; exporting: number } {
  const range = rangeOf(reportDays, dayText());
  const durations = { opening: [] as number[], exporting: [] as number[] };
  for (let turn = 0; turn < 21; turn++) {
    const data = createLog(9_500 + turn, dayText(), 2);
    void journal.change('local', (tx) => tx.write({ path: apiEndpoints.CREATE_LOG_ENDPOINT, data }));
    const start = performance.now();
    const history = filterHistory(
      collectLoggedDays(journal.logs, { ...range, order: trackers, units }),
      noFilter,
    );
    const openedAt = performance.now();
    const lines = createCsv(history, { title: '', range, filters: [] }).split('\n').length;
    durations.opening.push(openedAt - start);
    durations.exporting.push(performance.now() - openedAt);
    if (lines < 550) throw new Error('Fewer entries than expected');
  }
  return { opening: median(durations.opening), exporting: median(durations.exporting) };
}
