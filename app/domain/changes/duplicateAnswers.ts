import { addDays, dayOf } from '../basics/dates';
import { parseAmount } from '../basics/doses';
import type { LogEntry } from '../records/records';
import type { Tap } from './tap';
import { getAnsweredDay } from '../logs/loggedLists';
import { getLogAge, getAnswerAge } from '../logs/logs';
import { sameId } from '../basics/same';
import { logKindNames, logKindOf, type LogKindName } from '../logKinds';
import { removeEntries } from './logChanges';

type Row = Record<string, any>;

/** Kinds that are only ticked off. Entries with a value are both kept. */
const tickedKinds = logKindNames.filter((kind) => logKindOf(kind).isTicked);

/** True if the user has entered more than a tick. */
const hasDetails = (kind: LogKindName, row: Row): boolean =>
  Boolean(row.notes?.trim()) || Boolean(logKindOf(kind).hasDetails?.(row as never));

/** True if the first log is the later answer. Compares by age, so that all phones choose the same log. */
export const isLaterAnswer = (one: LogEntry, other: LogEntry): boolean =>
  [getAnswerAge(one), getLogAge(one)].join() > [getAnswerAge(other), getLogAge(other)].join();

const minuteOf = ({ date_time }: Row): string => String(date_time).slice(0, 16);

/**
 * True if two ticks of the same reminder on the same day are duplicates. Doses must also have the same
 * minute and amount: two people may each have given a dose, minutes apart.
 */
const isSameTick = (kind: LogKindName, one: Row, other: Row): boolean =>
  kind !== 'medication' ||
  (minuteOf(one) === minuteOf(other) && parseAmount(one.dose) === parseAmount(other.dose));

/**
 * Removes the later tick if two phones answered the same reminder independently. Never removes notes or
 * values: if the later tick has some, the earlier one goes, or neither. `arrived` are the logs that are new
 * on this phone.
 */
export function removeDuplicateAnswers(tap: Tap, arrived: readonly LogEntry[]): void {
  const arrivedIds = new Set(arrived.map(({ log_id }) => log_id));
  for (const { log_id } of arrived) {
    for (const kind of tickedKinds) {
      const { list, reminder: field } = logKindOf(kind).answerList!;
      const rowsOf = (log: LogEntry | undefined) => (log?.[list] ?? []) as Row[];
      for (const tick of rowsOf(tap.logs.find(log_id)).filter((row) => row[field])) {
        const log = tap.logs.find(log_id)!;
        const day = getAnsweredDay(tick, log.date_time);
        const hasSameAnswer = (log: LogEntry) => (row: Row) =>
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
          .flatMap((date) => tap.logs.on(date))
          .find((other) => !arrivedIds.has(other.log_id) && rowsOf(other).some(hasSameAnswer(other)));
        if (!existing) continue;
        const byAge = isLaterAnswer(log, existing) ? [log, existing] : [existing, log];
        const duplicate = byAge.find(
          (log) => !rowsOf(log).some((row) => hasSameAnswer(log)(row) && hasDetails(kind, row)),
        );
        if (duplicate) removeEntries(tap, duplicate.log_id, kind, hasSameAnswer(duplicate), tick[field]);
      }
    }
  }
}
