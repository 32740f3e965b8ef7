import { addDays, dayOf, timeOf, timeText } from '../basics/dates';
import { doseAmount } from '../basics/doses';
import type { AdherenceItem, Id, LogEntry } from '../records/records';
import type { Tap } from './tap';
import { answeredDay } from '../logs/loggedLists';
import { ageOf, ageOfAnswer } from '../logs/logs';
import { sameId } from '../basics/same';
import { stockOf } from '../records/rows';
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
      for (const tick of rowsOf(tap.logs.find(log_id)).filter((row) => row[field])) {
        const log = tap.logs.find(log_id)!;
        const day = answeredDay(tick, log.date_time);
        const isSameIn = (one: LogEntry) => (row: Row) =>
          sameId(row[field], tick[field]) && answeredDay(row, one.date_time) === day;
        // One phone may have ticked it off the evening before, or after midnight.
        const own = [0, -1, 1]
          .flatMap((away) => tap.logs.on(addDays(day, away)))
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

const halfAnHour = 30 * 60_000;

interface Dose extends AdherenceItem {
  logId: Id;
  /** In milliseconds. */
  takenAt: number;
}

const dosesIn = ({ log_id: logId, date_time, adherence }: LogEntry): Dose[] =>
  adherence.map((dose) => ({ ...dose, logId, takenAt: timeOf(dose.date_time ?? date_time).getTime() }));

const isTick = ({ reminder_id }: AdherenceItem): boolean => Boolean(reminder_id);

/** What was taken: what the person typed has no number. */
const itemOf = ({ med_id, element_id, name }: Dose): string =>
  stockOf(med_id, element_id)[0] ?? name.toLowerCase();

const isAlike = (one: Dose, other: Dose): boolean =>
  sameId(one.stack_id, other.stack_id) &&
  itemOf(one) === itemOf(other) &&
  doseAmount(one.dose) === doseAmount(other.dose) &&
  one.unit === other.unit;

function takeBack(tap: Tap, dose: Dose): void {
  const log = tap.logs.find(dose.logId);
  const place = (log ? dosesIn(log) : []).findIndex(
    (one) => isAlike(one, dose) && one.takenAt === dose.takenAt && isTick(one) === isTick(dose),
  );
  if (place < 0) return;
  removeEntries(tap, dose.logId, 'medication', (_, at) => at === place);
}

/** Nobody was asked whether it is a further one. */
const isUnsure = ({ is_further }: AdherenceItem): boolean => !is_further;

/**
 * One phone noted a dose in the check-in, another ticked it off within half an hour, neither knowing of the other: the tick
 * stays. The phone of the later one sees to it when it first hears of the earlier one; all others leave both. Notes
 * are kept.
 */
export function takeBackDoubleDoses(tap: Tap, arrived: readonly LogEntry[]): void {
  // Some may have gone with a plan that is being deleted here.
  const there = arrived.flatMap(({ log_id }) => tap.logs.find(log_id) ?? []);
  for (const dose of there.flatMap(dosesIn).filter(isUnsure)) {
    const isDouble = (own: Dose) => {
      const later = own.takenAt - dose.takenAt;
      return isTick(own) !== isTick(dose) && isAlike(own, dose) && later >= 0 && later <= halfAnHour;
    };
    const days = [0, halfAnHour].map((later) => dayOf(timeText(new Date(dose.takenAt + later))));
    const logs = [...new Set(days)].flatMap((day) => tap.logs.on(day));
    const own = logs
      .filter(({ isFromHere }) => isFromHere)
      .flatMap(dosesIn)
      .filter(isUnsure)
      .find(isDouble);
    if (!own) continue;
    const bare = (isTick(own) ? [dose, own] : [own, dose]).find(({ notes }) => !notes?.trim());
    if (bare) takeBack(tap, bare);
  }
}
