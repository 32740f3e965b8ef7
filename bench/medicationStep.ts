// What it costs to open the step for medication and to tick a dose: thirty in the plan, each with its last time.
import { apiEndpoints } from '@/config/apiEndpoints';
import { blankEntry, freshCheckIn, withEntries } from '@/domain/checkIn/checkIn';
import { dayText, timeText } from '@/domain/basics/dates';
import { logKinds } from '@/domain/logKinds';
import { findLastEntry } from '@/domain/logs/loggedLists';
import { getLogsOfItems } from '@/domain/logs/logsOfPlan';
import { listedItems, recordName } from '@/domain/planItems/listedItems';
import type { Journal } from '@/services/journal/Journal';
import { newLog, planId } from './heavyUser';
import { median } from './median';

/** What the rows say: the last time of each, and what was taken today. */
function open(journal: Journal) {
  const items = listedItems(journal, 'medication', planId);
  const logs = getLogsOfItems(journal.logs, journal, planId);
  const lasts = ['Mesalazine', ...items.map(recordName)].map((name) =>
    findLastEntry(logs, 'medication', name),
  );
  const today = journal.logs.entriesOn(dayText()).flatMap(({ adherence }) => adherence ?? []);
  return { items, known: lasts.filter(Boolean).length, today };
}

export function timeMedicationStep(journal: Journal): number {
  const taken: number[] = [];
  for (let turn = 0; turn < 41; turn++) {
    const data = newLog(9_000 + turn, dayText(), 0);
    void journal.change('local', (changes) =>
      changes.write({ path: apiEndpoints.CREATE_LOG_ENDPOINT, data }),
    );
    const start = performance.now();
    const { items, known, today } = open(journal);
    const entry = { ...blankEntry('medication', timeText()), ...logKinds.medication.fromItem!(items[0]) };
    withEntries(freshCheckIn(new Date()), 'medication', [entry]);
    taken.push(performance.now() - start);
    if (items.length !== 30 || known !== 1 || today.length === 0) throw new Error('Other medications');
  }
  return median(taken);
}
