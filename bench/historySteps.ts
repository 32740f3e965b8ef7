// Times the check-in steps that show earlier entries: the last severity of thirty symptoms, the last night,
// and the last diary text.
import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '@/domain/basics/dates';
import { findLastDiaryText } from '@/domain/logs/findLastDiaryText';
import { findLastNight } from '@/domain/logs/findLastNight';
import { findLastEntry } from '@/domain/logs/loggedLists';
import { getLogsOfPlan } from '@/domain/logs/logsOfPlan';
import { listedItems, recordName } from '@/domain/planItems/listedItems';
import type { Journal } from '@/services/journal/Journal';
import { createLog, planId } from './heavyUser';
import { median } from './median';

const isFelt = ({ scale }: { scale?: unknown }) => Number(scale) > 0;

/**
 * Finds the last severity of all symptoms. One of them was logged for years as "not felt", so this reads
 * all logs. Returns false if it finds others than expected.
 */
function readSymptomStep(journal: Journal): boolean {
  const names = listedItems(journal, 'symptom', planId).map(recordName);
  const logs = getLogsOfPlan(journal.logs, journal, planId);
  const lastEntries = ['Abdominal pain', ...names].map((name) =>
    findLastEntry(logs, 'symptom', name, isFelt),
  );
  return names.length === 30 && lastEntries.filter(Boolean).length === 1;
}

const readSleepStep = (journal: Journal): boolean => findLastNight(journal.logs)?.value === 480;

/** Finds the last text of a plan with a diary. Also searches a plan without any, which reads all logs. */
const readDiaryStep = ({ logs }: Journal): boolean =>
  findLastDiaryText(logs, planId) !== '' && findLastDiaryText(logs, planId + 1) === '';

/**
 * Adds 41 logs to the journal. Returns the median of the milliseconds that `readStep` takes right after one.
 * `readStep` reads what a step shows, and returns false if it finds other entries than expected: the
 * benchmark fails then.
 */
export function timeAfterChange(journal: Journal, readStep: (journal: Journal) => boolean): number {
  const durations: number[] = [];
  for (let turn = 0; turn < 41; turn++) {
    const data = createLog(9_000 + turn, dayText(), 2);
    void journal.change('local', (tx) => tx.write({ path: apiEndpoints.CREATE_LOG_ENDPOINT, data }));
    const start = performance.now();
    const hasFoundAll = readStep(journal);
    durations.push(performance.now() - start);
    if (!hasFoundAll) throw new Error('Other entries than expected');
  }
  return median(durations);
}

export const timeSymptomStep = (journal: Journal): number => timeAfterChange(journal, readSymptomStep);
export const timeSleepStep = (journal: Journal): number => timeAfterChange(journal, readSleepStep);
export const timeDiaryStep = (journal: Journal): number => timeAfterChange(journal, readDiaryStep);
