import { apiEndpoints } from '@/config/apiEndpoints';
import { personsOf } from '../plans/persons';
import type { ReadRecords } from '../records/cachedRecords';
import { isReadingId } from '../records/localIds';
import type { Id, LogEntry } from '../records/records';

type LogsOn = (day: string) => readonly LogEntry[];

/**
 * The logs of the person whom a plan is for, whichever of their plans has them; one's own without a plan. What phone and
 * watch have told is always one's own.
 */
export function logsOfPerson(records: Pick<ReadRecords, 'get'>, logsOn: LogsOn, planId?: Id | null): LogsOn {
  const whose = personsOf(records.get(apiEndpoints.GET_PLAN_LIST_STACK));
  const person = whose(planId);
  const isTheirs = ({ stack_id, cache_log_id }: LogEntry) =>
    (isReadingId(cache_log_id) ? '' : whose(stack_id)) === person;
  return (day) => logsOn(day).filter(isTheirs);
}

/**
 * Logs as reports read them, which go by plans. What phone and watch have told stays where it is when its plan is set to be
 * for somebody else, and counts as that of one of the person's own plans.
 */
export const readingsAsOwn =
  (whose: (planId: unknown) => string, ownPlan: Id = 0) =>
  (log: LogEntry): LogEntry =>
    isReadingId(log.cache_log_id) && whose(log.stack_id) !== '' ? { ...log, stack_id: ownPlan } : log;
