import { dayOf } from '../basics/dates';
import { sameId } from '../basics/same';
import type { TrackerKind } from '../catalogues/trackers';
import { logKindOf } from '../logKinds';
import { stepKinds } from '../logKinds/inLog';
import { isReadingId } from '../records/localIds';
import type { Id, LogEntry } from '../records/records';
import { entriesOf, type CheckIn, type CheckInEntry } from './checkIn';
import { timeOfEntry } from './entryDays';
import { checkInFrom } from './logs';
import { contentOf, onceEach } from './steps';
import { withNotesOf } from './takenSince';

type Entry = CheckInEntry & { notes?: string | null };

/** The entry as the journal has it, with what was entered besides. */
function joined(known: Entry, entered: Entry, whole: Entry): Entry {
  const factors = onceEach([...(known.factors ?? []), ...(entered.factors ?? [])]);
  const { notes } = withNotesOf(known, entered);
  return { ...whole, ...(notes && { notes }), ...(factors.length > 0 && { factors }) };
}

/**
 * Of what there is one a day, each log tells, whichever plan has it; else what came in by itself: whoever enters something
 * twice means it.
 */
const mayBeSame = (kind: TrackerKind, planId: Id, { stack_id, cache_log_id }: LogEntry): boolean =>
  logKindOf(kind).isDaily || (sameId(stack_id, planId) && isReadingId(cache_log_id));

/**
 * The check-in in which each entry that the journal has by now names its log: a night that was logged on Today meanwhile,
 * or a weight that a step has filled in and that came in by itself as well.
 */
export function withLogsOfSame(
  checkIn: CheckIn,
  planId: Id,
  logsOn: (day: string) => readonly LogEntry[],
): CheckIn {
  if (checkIn.opened) return checkIn;
  const inItsLog = (kind: TrackerKind, entered: CheckInEntry): CheckInEntry => {
    if (entered.ofLog) return entered;
    const { asOne } = logKindOf(kind).step!;
    const day = dayOf(timeOfEntry(kind, entered) || checkIn.time);
    for (const log of logsOn(day).filter((one) => mayBeSame(kind, planId, one))) {
      const { opened } = checkInFrom(log);
      for (const known of entriesOf(opened!, kind)) {
        const whole = asOne!(known, entered);
        if (whole)
          return { ...joined(known, entered, whole), ofLog: { ...opened!, entries: { [kind]: [known] } } };
      }
    }
    return entered;
  };
  const kinds = stepKinds.filter((kind) => logKindOf(kind).step!.asOne);
  const entries = kinds.map((kind) => [
    kind,
    contentOf(checkIn, kind).map((entered) => inItsLog(kind, entered)),
  ]);
  return { ...checkIn, entries: { ...checkIn.entries, ...Object.fromEntries(entries) } };
}
