import type { IndexedLogs } from '@/domain/logs/logIndex';
import { createPersonLogs } from '@/domain/logs/createPersonLogs';
import { getLogsOfPlan } from '@/domain/logs/logsOfPlan';
import type { Id } from '@/domain/records/records';
import { logBook } from '@/services/logBook';
import { observeLogs, records } from './records';

/**
 * Returns the logs of a plan's person, from all their plans. Only `entriesOn` is limited to them:
 * `daysWith` also has days of other persons.
 */
export function logsOf(planId: Id | null | undefined): IndexedLogs {
  observeLogs();
  return {
    daysWith: (item) => logBook.daysWith(item),
    entriesOn: createPersonLogs(records, (day) => logBook.entriesOn(day), planId),
  };
}

/**
 * Returns the logs of a plan, with the doses of its medications from other plans' check-ins. Only
 * `entriesOn` is limited to them: `daysWith` also has days of other plans.
 */
export function itemLogs(planId: unknown): IndexedLogs {
  observeLogs();
  return getLogsOfPlan(logBook, records, planId);
}
