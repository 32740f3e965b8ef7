// Times the check-in step for medication: opening it, and ticking a dose. The plan has thirty medications.
import { apiEndpoints } from '@/config/apiEndpoints';
import { blankEntry, freshCheckIn, withEntries } from '@/domain/checkIn/checkIn';
import { dayText, timeText } from '@/domain/basics/dates';
import { logKinds } from '@/domain/logKinds';
import { findLastEntry } from '@/domain/logs/loggedLists';
import { getLogsOfPlan } from '@/domain/logs/logsOfPlan';
import { listedItems, recordName } from '@/domain/planItems/listedItems';
import type { Journal } from '@/services/journal/Journal';
import { createLog, planId } from './heavyUser';
import { median } from './median';

/**
 * Finds what the step shows: the plan's medications, how many of them have an earlier dose (`known`), and
 * today's doses.
 */
function readStep(journal: Journal) {
  const items = listedItems(journal, 'medication', planId);
  const logs = getLogsOfPlan(journal.logs, journal, planId);
  const lastEntries = ['Mesalazine', ...items.map(recordName)].map((name) =>
    findLastEntry(logs, 'medication', name),
  );
  const today = journal.logs.entriesOn(dayText()).flatMap(({ adherence }) => adherence ?? []);
  return { items, known: lastEntries.filter(Boolean).length, today };
}

/**
 * Adds 41 logs to the journal. Returns the median of the milliseconds from a new log until the step is read
 * and a dose ticked. Throws if the step shows other medications than expected.
 */
export function timeMedicationStep(journal: Journal): number {
  const durations: number[] = [];
  for (let turn = 0; turn < 41; turn++) {
    const data = createLog(9_000 + turn, dayText(), 0);
    void journal.change('local', (tx) => tx.write({ path: apiEndpoints.CREATE_LOG_ENDPOINT, data }));
    const start = performance.now();
    const { items, known, today } = readStep(journal);
    const entry = { ...blankEntry('medication', timeText()), ...logKinds.medication.fromItem!(items[0]) };
    withEntries(freshCheckIn(new Date()), 'medication', [entry]);
    durations.push(performance.now() - start);
    if (items.length !== 30 || known !== 1 || today.length === 0) throw new Error('Other medications');
  }
  return median(durations);
}
