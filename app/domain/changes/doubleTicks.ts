import { dayOf } from '../basics/dates';
import type { LogEntry } from '../records/records';
import type { Tap } from './tap';
import { sameId } from '../basics/same';
import { logKindNames, logKindOf, type LogKindName } from '../logKinds';
import { removeEntries } from './logChanges';

type Row = Record<string, any>;

/** What is only ticked off. Where the person enters a value, both stay. */
const tickedKinds = logKindNames.filter((kind) => logKindOf(kind).isTicked);

const saysMore = (kind: LogKindName, row: Row): boolean =>
  Boolean(row.notes?.trim()) || Boolean(logKindOf(kind).saysMore?.(row as never));

/** The same on every phone, whichever of the logs is its own. */
export function isLater(one: LogEntry, other: LogEntry): boolean {
  const ageOf = ({ date_time, log_date, cache_log_id, log_id }: LogEntry) =>
    `${date_time} ${log_date} ${String(cache_log_id ?? log_id).padStart(10, '0')}`;
  return ageOf(one) > ageOf(other);
}

/**
 * Two phones ticked off the same time of a reminder, neither knowing of the other: one tick a day stays, the later one
 * is taken back. What the person has written or measured is never lost: then the bare tick goes, or none. `arrived` are the logs that this phone hears of for the first time.
 */
export function takeBackDoubleTicks(tap: Tap, arrived: readonly LogEntry[]): void {
  const fresh = new Set(arrived.map(({ log_id }) => log_id));
  for (const { log_id } of arrived) {
    for (const kind of tickedKinds) {
      const { list, reminder: field } = logKindOf(kind).listed!;
      const rowsOf = (log: LogEntry | undefined) => (log?.[list] ?? []) as Row[];
      const remindersIn = (log: LogEntry | undefined) =>
        rowsOf(log)
          .map((row) => row[field])
          .filter(Boolean);
      for (const reminderId of remindersIn(tap.logs.find(log_id))) {
        const log = tap.logs.find(log_id)!;
        const isDouble = (other: LogEntry) =>
          !fresh.has(other.log_id) && remindersIn(other).some((id) => sameId(id, reminderId));
        const own = tap.logs.on(dayOf(log.date_time)).find(isDouble);
        if (!own) continue;
        const isIt = (row: Row) => sameId(row[field], reminderId);
        const byAge = isLater(log, own) ? [log, own] : [own, log];
        const bare = byAge.find((one) => !rowsOf(one).some((row) => isIt(row) && saysMore(kind, row)));
        if (bare) removeEntries(tap, bare.log_id, kind, isIt, reminderId);
      }
    }
  }
}
