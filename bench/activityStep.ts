// Times the check-in step for activities: opening it, and ticking an activity. The plan has thirty.
import { apiEndpoints } from '@/config/apiEndpoints';
import { hasMeasurements } from '@/domain/logs/activities';
import { blankEntry, freshCheckIn, withEntries } from '@/domain/checkIn/checkIn';
import { addDays, dayText, timeText } from '@/domain/basics/dates';
import { logKinds } from '@/domain/logKinds';
import { findLastEntry, findNewestPerName } from '@/domain/logs/loggedLists';
import { getLogsOfPlan } from '@/domain/logs/logsOfPlan';
import { listedItems, recordName } from '@/domain/planItems/listedItems';
import type { Journal } from '@/services/journal/Journal';
import { createLog, planId } from './heavyUser';
import { median } from './median';

const lastMonth = Array.from({ length: 31 }, (_, back) => addDays(dayText(), -back));

/**
 * Finds what the step shows: how many of these activities have an earlier entry (`known`), and the logged
 * names of the last month that the plan lacks (`recent`).
 */
function readStep(journal: Journal, names: string[]) {
  const { logs } = journal;
  const planLogs = getLogsOfPlan(logs, journal, planId);
  const lastEntries = names.map((name) => findLastEntry(planLogs, 'activity', name, hasMeasurements));
  return {
    known: lastEntries.filter(Boolean).length,
    recent: findNewestPerName(logs, 'activity', planId, lastMonth),
  };
}

/**
 * Adds 41 logs to the journal. Returns the median of the milliseconds from a new log until the step is read
 * and an activity ticked. Throws if the step shows other activities than expected.
 */
export function timeActivityStep(journal: Journal): number {
  const durations: number[] = [];
  for (let turn = 0; turn < 41; turn++) {
    const data = createLog(9_000 + turn, dayText(), 2);
    void journal.change('local', (tx) => tx.write({ path: apiEndpoints.CREATE_LOG_ENDPOINT, data }));
    const start = performance.now();
    const items = listedItems(journal, 'activity', planId);
    const { known, recent } = readStep(journal, ['Running', ...items.map(recordName)]);
    const entry = { ...blankEntry('activity', timeText()), ...logKinds.activity.fromItem!(items[0]) };
    withEntries(freshCheckIn(new Date()), 'activity', [entry]);
    durations.push(performance.now() - start);
    if (items.length !== 30 || known !== 1 || recent.length !== 2) throw new Error('Other activities');
  }
  return median(durations);
}
