import { apiEndpoints } from '@/config/apiEndpoints';
import { sameId } from '../basics/same';
import type { ReadRecords } from '../records/cachedRecords';
import type { AdherenceItem, LogEntry } from '../records/records';
import type { IndexedLogs } from './logIndex';
import { emptyLog, logFromRequest } from './logs';
import { medicationOf, medicinesIn, type Medicines } from './medicationOf';

/**
 * What a log holds for some plans: a dose counts in the plan that has its medication now, whichever plan's log holds it, all
 * else where it was logged.
 */
export function heldFor(
  isMeant: (planId: unknown) => boolean,
  medicines: Medicines,
): (log: LogEntry) => LogEntry[] {
  const isHere = (log: LogEntry) => (dose: AdherenceItem) =>
    isMeant(medicationOf(dose, log.stack_id, medicines)?.stack_id ?? log.stack_id);
  return (log) => {
    const doses = log.adherence ?? [];
    const adherence = doses.filter(isHere(log));
    if (isMeant(log.stack_id)) return [adherence.length < doses.length ? { ...log, adherence } : log];
    return adherence.length > 0 ? [{ ...nothingIn(log), adherence }] : [];
  };
}

/** What the logs hold of a plan's items, each dose with its medication, whichever plan's check-in it was told in. */
export function logsOfItems(
  logs: IndexedLogs,
  records: Pick<ReadRecords, 'get'>,
  planId: unknown,
): IndexedLogs {
  const reminders = records.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT) ?? { supp_reminders: [] };
  const held = heldFor((id) => sameId(id, planId), medicinesIn(reminders));
  return {
    daysWith: (item) => logs.daysWith(item),
    entriesOn: (day) => logs.entriesOn(day).flatMap(held),
  };
}

const nothingIn = ({
  stack_id,
  log_id,
  log_date,
  cache_log_id,
  date_time,
  created_on,
}: LogEntry): LogEntry => ({
  ...logFromRequest(emptyLog({ stackId: Number(stack_id), id: Number(log_id), time: date_time })),
  log_date,
  cache_log_id,
  created_on,
});
