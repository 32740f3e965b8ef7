// What it costs to open the step for activities and to tick one: thirty in the plan, one of them done every day.
import { apiEndpoints } from '@/config/apiEndpoints';
import { hasMeasurements } from '@/domain/logs/activities';
import { blankEntry, freshCheckIn, withEntries } from '@/domain/checkIn/checkIn';
import { addDays, dayText, timeText } from '@/domain/basics/dates';
import { logKinds } from '@/domain/logKinds';
import { findLastEntry, findLoggedNames } from '@/domain/logs/loggedLists';
import { getLogsOfItems } from '@/domain/logs/logsOfPlan';
import { listedItems, recordName } from '@/domain/planItems/listedItems';
import type { Journal } from '@/services/journal/Journal';
import { newLog, planId } from './heavyUser';
import { median } from './median';

const lastMonth = Array.from({ length: 31 }, (_, back) => addDays(dayText(), -back));

/** What the rows say, and the names that the plan lacks. */
function open(journal: Journal, names: string[]) {
  const { logs } = journal;
  const ofPlan = getLogsOfItems(logs, journal, planId);
  const lasts = names.map((name) => findLastEntry(ofPlan, 'activity', name, hasMeasurements));
  return {
    known: lasts.filter(Boolean).length,
    recent: findLoggedNames(logs, 'activity', planId, lastMonth),
  };
}

export function timeActivityStep(journal: Journal): number {
  const taken: number[] = [];
  for (let turn = 0; turn < 41; turn++) {
    const data = newLog(9_000 + turn, dayText(), 2);
    void journal.change('local', (changes) =>
      changes.write({ path: apiEndpoints.CREATE_LOG_ENDPOINT, data }),
    );
    const start = performance.now();
    const items = listedItems(journal, 'activity', planId);
    const { known, recent } = open(journal, ['Running', ...items.map(recordName)]);
    const entry = { ...blankEntry('activity', timeText()), ...logKinds.activity.fromItem!(items[0]) };
    withEntries(freshCheckIn(new Date()), 'activity', [entry]);
    taken.push(performance.now() - start);
    if (items.length !== 30 || known !== 1 || recent.length !== 2) throw new Error('Other activities');
  }
  return median(taken);
}
