import type { IndexedLogs } from '@/domain/logs/logIndex';
import { createPersonLogs } from '@/domain/logs/createPersonLogs';
import { getLogsOfItems } from '@/domain/logs/logsOfPlan';
import type { Id } from '@/domain/records/records';
import { logBook } from '@/services/logBook';
import { followLogs, records } from './records';

/** The logs of the person whom a plan is for, whichever of their plans has them. */
export function logsOf(planId: Id | null | undefined): IndexedLogs {
  followLogs();
  return {
    daysWith: (item) => logBook.daysWith(item),
    entriesOn: createPersonLogs(records, (day) => logBook.entriesOn(day), planId),
  };
}

/** What was logged of a plan's items. */
export function itemLogs(planId: unknown): IndexedLogs {
  followLogs();
  return getLogsOfItems(logBook, records, planId);
}
