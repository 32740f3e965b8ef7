import { addDays, dayOf } from '../basics/dates';
import { parseAmount } from '../basics/doses';
import type { LogEntry } from '../records/records';
import type { Transaction } from './transaction';
import { getAnsweredDay } from '../logs/loggedLists';
import { getLogAge, getAnswerAge } from '../logs/logs';
import { sameId } from '../basics/same';
import { logKindNames, logKindOf, type LogKindName } from '../logKinds';
import { removeEntries } from './logChanges';

type Row = Record<string, any>;

/** Kinds that are only ticked off. Entries with a value are both kept. */
const tickedKinds = logKindNames.filter((kind) => logKindOf(kind).isTicked);

/** True if the user has entered more than a tick, such as notes or a duration. */
const hasDetails = (kind: LogKindName, row: Row): boolean =>
  Boolean(row.notes?.trim()) || Boolean(logKindOf(kind).hasDetails?.(row as never));

/**
 * True if the answer in `log` has a later time than that in `otherLog`, whenever they were entered. An
 * answer that was taken back and given again keeps its first time (`getAnswerAge`), so that all phones
 * choose the same log.
 */
export const isLaterAnswer = (log: LogEntry, otherLog: LogEntry): boolean =>
  [getAnswerAge(log), getLogAge(log)].join() > [getAnswerAge(otherLog), getLogAge(otherLog)].join();

const minuteOf = ({ date_time }: Row): string => String(date_time).slice(0, 16);

/**
 * True if two ticks of the same reminder on the same day are duplicates. Doses must also have the same
 * minute and amount: two people may each have given a dose, minutes apart.
 */
const isSameTick = (kind: LogKindName, tick: Row, otherTick: Row): boolean =>
  kind !== 'medication' ||
  (minuteOf(tick) === minuteOf(otherTick) && parseAmount(tick.dose) === parseAmount(otherTick.dose));

/**
 * If two phones have ticked the same reminder independently, removes the later tick. For doses, both ticks
 * must have the same minute and amount. Never removes notes or values: if the later tick has some, the
 * earlier one goes, or neither. `arrived` are the logs that are new on this phone.
 */
export function removeDuplicateAnswers(tx: Transaction, arrived: readonly LogEntry[]): void {
  const arrivedIds = new Set(arrived.map(({ log_id }) => log_id));
  for (const { log_id } of arrived) {
    for (const kind of tickedKinds) {
      const { list, reminder: field } = logKindOf(kind).answerList!;
      const rowsOf = (log: LogEntry | undefined) => (log?.[list] ?? []) as Row[];
      for (const tick of rowsOf(tx.logs.find(log_id)).filter((row) => row[field])) {
        const log = tx.logs.find(log_id)!;
        const day = getAnsweredDay(tick, log.date_time);
        const isDuplicateIn = (log: LogEntry) => (row: Row) =>
          sameId(row[field], tick[field]) &&
          getAnsweredDay(row, log.date_time) === day &&
          isSameTick(kind, row, tick);
        // A reminder may be ticked off on the evening before or days later, but both ticks have about the
        // same time.
        const nearbyDays = [day, dayOf(log.date_time)].flatMap((date) => [
          date,
          addDays(date, -1),
          addDays(date, 1),
        ]);
        const existing = [...new Set(nearbyDays)]
          .flatMap((date) => tx.logs.on(date))
          .find((other) => !arrivedIds.has(other.log_id) && rowsOf(other).some(isDuplicateIn(other)));
        if (!existing) continue;
        const byAge = isLaterAnswer(log, existing) ? [log, existing] : [existing, log];
        const duplicate = byAge.find(
          (log) => !rowsOf(log).some((row) => isDuplicateIn(log)(row) && hasDetails(kind, row)),
        );
        if (duplicate) removeEntries(tx, duplicate.log_id, kind, isDuplicateIn(duplicate), tick[field]);
      }
    }
  }
}
