import { apiEndpoints } from '@/config/apiEndpoints';
import { createPersonLookup } from '../plans/persons';
import type { ReadonlyRecords } from '../records/cachedRecords';
import { isReadingId } from '../records/localIds';
import type { Id, LogEntry } from '../records/records';

type LogsOn = (day: string) => readonly LogEntry[];

/**
 * Returns a function that reads the logs of the person whom a plan is for, from all of the person's plans.
 * Without a plan, that is the user. Imported readings always belong to the user.
 */
export function createPersonLogs(
  records: Pick<ReadonlyRecords, 'get'>,
  logsOn: LogsOn,
  planId?: Id | null,
): LogsOn {
  const personOf = createPersonLookup(records.get(apiEndpoints.GET_PLAN_LIST_STACK));
  const person = personOf(planId);
  // Imported readings belong to the user, whatever plan they are in.
  const isLogOfPerson = ({ stack_id, cache_log_id }: LogEntry) =>
    (isReadingId(cache_log_id) ? '' : personOf(stack_id)) === person;
  return (day) => logsOn(day).filter(isLogOfPerson);
}

/**
 * Returns a function that assigns imported readings to one of the user's own plans if their plan is now for
 * somebody else. Reports select logs by plan.
 */
export const createReadingOwnerFix =
  (personOf: (planId: unknown) => string, ownPlanId: Id = 0) =>
  (log: LogEntry): LogEntry =>
    isReadingId(log.cache_log_id) && personOf(log.stack_id) !== '' ? { ...log, stack_id: ownPlanId } : log;
