import { addDays, dayOf } from '../basics/dates';
import { doseAmount } from '../basics/doses';
import type { LogEntry } from '../records/records';
import type { Tap } from './tap';
import { answeredDay } from '../logs/loggedLists';
import { ageOf, ageOfAnswer } from '../logs/logs';
import { sameId } from '../basics/same';
import { logKindNames, logKindOf, type LogKindName } from '../logKinds';
import { removeEntries } from './logChanges';

type Row = Record<string, any>;

/** What is only ticked off. Where the person enters a value, both stay. */
const tickedKinds = logKindNames.filter((kind) => logKindOf(kind).isTicked);

const saysMore = (kind: LogKindName, row: Row): boolean =>
  Boolean(row.notes?.trim()) || Boolean(logKindOf(kind).saysMore?.(row as never));

/** The same on every phone, whichever of the logs is its own. */
export const isLater = (one: LogEntry, other: LogEntry): boolean =>
  [ageOfAnswer(one), ageOf(one)].join() > [ageOfAnswer(other), ageOf(other)].join();

const minuteOf = ({ date_time }: Row): string => String(date_time).slice(0, 16);

/**
 * Two people may both have given the dose, minutes apart. One of them pressed twice within a minute, unless the amounts differ:
 * then somebody has typed one.
 */
const isOneTick = (kind: LogKindName, one: Row, other: Row): boolean =>
  kind !== 'medication' ||
  (minuteOf(one) === minuteOf(other) && doseAmount(one.dose) === doseAmount(other.dose));

/**
 * Two phones ticked off the same time of a reminder, neither knowing of the other: one tick a day stays, the later one
 * is taken back. What the person has written or measured is never lost: then the bare tick goes, or none. `arrived` are the logs
 * that this phone hears of for the first time.
 */
export function takeBackDoubleTicks(tap: Tap, arrived: readonly LogEntry[]): void {
  const fresh = new Set(arrived.map(({ log_id }) => log_id));
  for (const { log_id } of arrived) {
    for (const kind of tickedKinds) {
      const { list, reminder: field } = logKindOf(kind).listed!;
      const rowsOf = (log: LogEntry | undefined) => (log?.[list] ?? []) as Row[];
      for (const tick of rowsOf(tap.logs.find(log_id)).filter((row) => row[field])) {
        const log = tap.logs.find(log_id)!;
        const day = answeredDay(tick, log.date_time);
        const isSameIn = (one: LogEntry) => (row: Row) =>
          sameId(row[field], tick[field]) &&
          answeredDay(row, one.date_time) === day &&
          isOneTick(kind, row, tick);
        // It may have been ticked off the evening before, or days after it was due: by both at about the same time.
        const around = [day, dayOf(log.date_time)].flatMap((one) => [one, addDays(one, -1), addDays(one, 1)]);
        const own = [...new Set(around)]
          .flatMap((one) => tap.logs.on(one))
          .find((other) => !fresh.has(other.log_id) && rowsOf(other).some(isSameIn(other)));
        if (!own) continue;
        const byAge = isLater(log, own) ? [log, own] : [own, log];
        const bare = byAge.find(
          (one) => !rowsOf(one).some((row) => isSameIn(one)(row) && saysMore(kind, row)),
        );
        if (bare) removeEntries(tap, bare.log_id, kind, isSameIn(bare), tick[field]);
      }
    }
  }
}
