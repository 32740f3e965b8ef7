import { dayOf } from '../basics/dates';
import { sameId } from '../basics/same';
import type { TrackerKind } from '../catalogues/trackers';
import { logKindOf } from '../logKinds';
import { stepKinds } from '../logKinds/inLog';
import { isReadingId } from '../records/localIds';
import type { Id, LogEntry } from '../records/records';
import { entriesOf, type CheckIn, type CheckInEntry, type OpenedLog } from './checkIn';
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
 * Of what there is one a day, each log of the person tells, whichever plan has it; else what came in by itself: whoever
 * enters something twice means it.
 */
const mayBeSame = (kind: TrackerKind, planId: Id, { stack_id, cache_log_id }: LogEntry): boolean =>
  logKindOf(kind).isDaily || (sameId(stack_id, planId) && isReadingId(cache_log_id));

/**
 * Where only the day was chosen, what says no hour or length itself was at any time of that day: a ride that is told by its
 * end is any that a watch has.
 */
function toldOfDay(kind: TrackerKind, entered: CheckInEntry, { hasOnlyDay, time }: CheckIn): CheckInEntry {
  if (!hasOnlyDay || (kind !== 'activity' && kind !== 'therapy')) return entered;
  const { start_time, end_time } = entered as CheckInEntry<'activity'>;
  if (start_time !== time || end_time !== time) return entered;
  const atEnd = `${dayOf(time)} 23:59:59`;
  return { ...entered, start_time: atEnd, end_time: atEnd } as CheckInEntry;
}

/** An entry that the journal has by now, in its log. */
interface Known {
  known: Entry;
  opened: OpenedLog;
  key: string;
}

const hasLength = ({ known }: Known): boolean => {
  const { start_time, end_time } = known as { start_time?: string; end_time?: string };
  return start_time !== end_time;
};

/** Those that tell from when to when it was come first: a night without hours may be any. */
function knownIn(kind: TrackerKind, logs: readonly LogEntry[]): Known[] {
  const all = logs.flatMap((log) => {
    const opened = checkInFrom(log).opened!;
    return entriesOf(opened, kind).map((known, place) => ({
      known,
      opened,
      key: `${log.log_id} ${place}`,
    }));
  });
  return [...all.filter(hasLength), ...all.filter((one) => !hasLength(one))];
}

/**
 * The check-in in which each entry that the journal has by now names its log: a night that was logged on Today meanwhile,
 * or a weight that a step has filled in and that came in by itself as well. What the journal has once is one entry only:
 * of two runs that the watch took for one, the second is another. So is a nap that somebody has added beside their night,
 * also where the two overlap. `logsOn` gives the logs of whom the plan is for.
 */
export function withLogsOfSame(
  checkIn: CheckIn,
  planId: Id,
  logsOn: (day: string) => readonly LogEntry[],
): CheckIn {
  if (checkIn.opened) return checkIn;
  const inTheirLogs = (kind: TrackerKind): CheckInEntry[] => {
    const { asOne } = logKindOf(kind).step!;
    const taken = new Set<string>();
    return contentOf(checkIn, kind).map((entered) => {
      if (entered.ofLog) return entered;
      const day = dayOf(timeOfEntry(kind, entered) || checkIn.time);
      const logs = logsOn(day).filter((log) => mayBeSame(kind, planId, log));
      const { beside } = entered;
      const told = toldOfDay(kind, entered, checkIn);
      const isFree = ({ key, known }: Known) =>
        !taken.has(key) && !(beside && asOne!(known, beside as Entry));
      const same = knownIn(kind, logs).find((one) => isFree(one) && asOne!(one.known, told));
      if (!same) return entered;
      taken.add(same.key);
      const { known, opened } = same;
      const whole = asOne!(known, told)!;
      return { ...joined(known, entered, whole), ofLog: { ...opened, entries: { [kind]: [known] } } };
    });
  };
  const kinds = stepKinds.filter((kind) => logKindOf(kind).step!.asOne);
  const entries = Object.fromEntries(kinds.map((kind) => [kind, inTheirLogs(kind)]));
  return { ...checkIn, entries: { ...checkIn.entries, ...entries } };
}
