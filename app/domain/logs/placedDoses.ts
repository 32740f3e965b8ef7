import type { AdherenceItem, LogEntry } from '../records/records';
import { emptyLog, logFromRequest } from './logs';
import { medicationOf, type Medicines } from './medicationOf';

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
