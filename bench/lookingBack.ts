// What it costs to open the steps that look back: thirty symptoms with their last severity, the last night, and what
// was written last.
import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '@/domain/basics/dates';
import { findLastDiaryText } from '@/domain/logs/findLastDiaryText';
import { findLastNight } from '@/domain/logs/findLastNight';
import { findLastEntry } from '@/domain/logs/loggedLists';
import { getLogsOfItems } from '@/domain/logs/logsOfPlan';
import { listedItems, recordName } from '@/domain/planItems/listedItems';
import type { Journal } from '@/services/journal/Journal';
import { newLog, planId } from './heavyUser';
import { median } from './median';

const isFelt = ({ scale }: { scale?: unknown }) => Number(scale) > 0;

/** One of the plan's symptoms was logged for years, and never felt: nothing is found of it. */
function openSymptoms(journal: Journal): boolean {
  const names = listedItems(journal, 'symptom', planId).map(recordName);
  const logs = getLogsOfItems(journal.logs, journal, planId);
  const lasts = ['Abdominal pain', ...names].map((name) => findLastEntry(logs, 'symptom', name, isFelt));
  return names.length === 30 && lasts.filter(Boolean).length === 1;
}

const openSleep = (journal: Journal): boolean => findLastNight(journal.logs)?.value === 480;

/** In a plan that has a diary, and in one that never had any. */
const openDiary = ({ logs }: Journal): boolean =>
  findLastDiaryText(logs, planId) !== '' && findLastDiaryText(logs, planId + 1) === '';

/** Milliseconds in a journal that has just changed, as most touches find it. */
export function timeOpening(journal: Journal, open: (journal: Journal) => boolean): number {
  const taken: number[] = [];
  for (let turn = 0; turn < 41; turn++) {
    const data = newLog(9_000 + turn, dayText(), 2);
    void journal.change('local', (changes) =>
      changes.write({ path: apiEndpoints.CREATE_LOG_ENDPOINT, data }),
    );
    const start = performance.now();
    const isRight = open(journal);
    taken.push(performance.now() - start);
    if (!isRight) throw new Error('Other entries than expected');
  }
  return median(taken);
}

export const timeSymptomStep = (journal: Journal): number => timeOpening(journal, openSymptoms);
export const timeSleepStep = (journal: Journal): number => timeOpening(journal, openSleep);
export const timeDiaryStep = (journal: Journal): number => timeOpening(journal, openDiary);
