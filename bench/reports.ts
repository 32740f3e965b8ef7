// What it costs to open two months of the log history, and to export them.
import { apiEndpoints } from '@/config/apiEndpoints';
import { rangeOf } from '@/domain/basics/dateRange';
import { dayText } from '@/domain/basics/dates';
import { createCsv } from '@/domain/logHistory/csv';
import { filterHistory, collectLoggedDays } from '@/domain/logHistory/history';
import { trackers } from '@/domain/catalogues/trackers';
import type { Journal } from '@/services/journal/Journal';
import { newLog } from './heavyUser';
import { median } from './median';

/** As many days as a report takes: also after a month there have to be that many. */
export const reportDays = 62;
const units = { isCelsius: true, weight: 'kg' };
const noChoice = { kinds: [], search: '' };

/** Milliseconds in a journal that has just changed, for the list and for its file. */
export function timeReports(journal: Journal): { opening: number; exporting: number } {
  const range = rangeOf(reportDays, dayText());
  const taken = { opening: [] as number[], exporting: [] as number[] };
  for (let turn = 0; turn < 21; turn++) {
    const data = newLog(9_500 + turn, dayText(), 2);
    void journal.change('local', (changes) =>
      changes.write({ path: apiEndpoints.CREATE_LOG_ENDPOINT, data }),
    );
    const start = performance.now();
    const history = filterHistory(
      collectLoggedDays(journal.logs, { ...range, order: trackers, units }),
      noChoice,
    );
    const opened = performance.now();
    const lines = createCsv(history, { title: '', range, filters: [] }).split('\n').length;
    taken.opening.push(opened - start);
    taken.exporting.push(performance.now() - opened);
    if (lines < 550) throw new Error('Fewer entries than expected');
  }
  return { opening: median(taken.opening), exporting: median(taken.exporting) };
}
