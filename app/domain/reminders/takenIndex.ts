import { addDays, byTime, dayIn, dayOf } from '../basics/dates';
import { logKindNames, logKindOf, type LogKindName } from '../logKinds';
import { itemKey, getItemKeys } from '../logs/logIndex';
import { getAnsweredDay, loggedLists, type LoggedRow } from '../logs/loggedLists';
import type { AdherenceItem, Id, LogEntry, RemindersPayload } from '../records/records';
import type { TrackerKind } from '../catalogues/trackers';
import { vitals, type Vital } from '../catalogues/vitals';
import { findUnlinkedEntries, type UnlinkedEntry } from './unlinkedEntries';

/** The log entry that answers a reminder. */
export interface ReminderAnswer {
  /** "YYYY-MM-DD HH:mm:ss" */
  time: string;
  logId: number;
}

/** Finds log entries by the reminders that they answer, and by their days: see `createTakenIndex`. */
export type TakenIndex = ReturnType<typeof createTakenIndex>;

/** The reminders, and an index of the logs that answer them: only both together tell what is still open. */
export interface ReminderBook {
  reminders: RemindersPayload;
  taken: TakenIndex;
}

export interface TakenDose {
  dose: AdherenceItem;
  planId: Id;
  time: string;
  logId: Id;
  /** The index among the log's doses. */
  place: number;
}

/**
 * An entry may be for another day: a page of the diary that was written later, or a dose that was taken
 * early.
 */
export const maxDaysAway = 7;
/** An injection that comes every twelve weeks may be given so many days from its own. */
export const maxDaysAwayOfRareDose = 45;

/**
 * Indexes the logs by the reminders that they answer. When logs change, a new index replaces it. It
 * reads only the days that are asked for and those around them, so it costs the same after a month and
 * after five years. `today` is the user's local day: after a flight to the west, entries with tomorrow's
 * date count for today.
 */
export function createTakenIndex(entriesOn: (day: string) => readonly LogEntry[], today?: string) {
  const found: FoundEntries = {
    answers: new Map(),
    unlinked: new Map(),
    dosesByDueDay: new Map(),
    dosesByDay: new Map(),
  };
  const readDays = new Set<string>();
  /** How many days around each day were read. */
  const askedDays = new Map<string, number>();

  /** Reads the logs of that day, and of as many days before and after it, unless they were read before. */
  function readDaysAround(day: string, daysAround = maxDaysAway): void {
    if ((askedDays.get(day) ?? 0) >= daysAround) return;
    askedDays.set(day, daysAround);
    for (let away = -daysAround; away <= daysAround; away++) {
      const logDay = addDays(day, away);
      if (readDays.has(logDay)) continue;
      readDays.add(logDay);
      addLogs(found, indexLogs(entriesOn(logDay)), today);
    }
  }

  return {
    /**
     * Returns the entry that names a reminder time and answers its reminder of that day. Built-in
     * measurements are also found by their name. For doses, use `doseAnswersOn`.
     */
    answerTo(
      kind: TrackerKind | undefined,
      reminderId: unknown,
      day: string,
      name?: string,
    ): ReminderAnswer | undefined {
      if (!kind || !reminderId) return undefined;
      readDaysAround(day);
      // Vitals are answered under their name, not under their kind.
      const byName = name ? found.answers.get(keyOf(name, reminderId, day)) : undefined;
      return byName ?? found.answers.get(keyOf(kind, reminderId, day));
    },
    /** Returns the entries of that day that name no reminder, earliest first. */
    unlinkedEntriesOn(day: string): readonly UnlinkedEntry[] {
      readDaysAround(day);
      return inOrder(found.unlinked.get(day));
    },
    /**
     * Returns the doses that name a reminder of that day, earliest first. Reads the logs of `daysAround`
     * days before and after it. Doses from further away are included if their logs were read before.
     */
    dosesForRemindersOf(day: string, daysAround?: number): readonly TakenDose[] {
      readDaysAround(day, daysAround);
      return inOrder(found.dosesByDueDay.get(day));
    },
    /** Returns all doses that were taken that day, whichever day they are for, earliest first. */
    dosesTakenOn(day: string): readonly TakenDose[] {
      readDaysAround(day);
      return inOrder(found.dosesByDay.get(day));
    },
    /**
     * Returns the doses in that day's logs. The list stays the same object until one of these logs changes,
     * so that long searches are cheap.
     */
    dosesLoggedOn: (day: string): readonly TakenDose[] => indexLogs(entriesOn(day)).doses,
  };
}

/** What an index has found in the logs that it has read so far. */
interface FoundEntries {
  /** By `keyOf`. */
  answers: Map<string, DayAnswer>;
  /** By the day of the entry. */
  unlinked: Map<string, UnlinkedEntry[]>;
  /** Doses that name a reminder, by its day. */
  dosesByDueDay: Map<string, TakenDose[]>;
  /** All doses, by the day on which they were taken. */
  dosesByDay: Map<string, TakenDose[]>;
}

/** Adds the entries of a day's logs to `found`. Entries of days after `today` count for today. */
function addLogs(found: FoundEntries, logs: IndexedDay, today: string | undefined): void {
  const localDayOf = ({ time }: { time: string }) => (today && dayOf(time) > today ? today : dayOf(time));
  for (const answer of logs.answers) {
    const known = found.answers.get(answer.key);
    // If two logs answer one reminder, the newer one counts. A day's logs come newest first.
    if (!known || answer.loggedAt > known.loggedAt) found.answers.set(answer.key, answer);
  }
  for (const entry of logs.unlinked) addToDay(found.unlinked, localDayOf(entry), entry);
  for (const taken of logs.doses) addToDay(found.dosesByDay, localDayOf(taken), taken);
  for (const taken of logs.doses.filter(({ dose }) => Number(dose.reminder_id) > 0))
    addToDay(found.dosesByDueDay, getAnsweredDay(taken.dose, taken.time), taken);
}

/** Adds the entry to the list of that day. */
function addToDay<Timed extends { time: string }>(
  days: Map<string, Timed[]>,
  day: string,
  entry: Timed,
): void {
  const others = days.get(day);
  if (others) others.push(entry);
  else days.set(day, [entry]);
}

const inOrder = <Timed extends { time: string }>(entries: readonly Timed[] = []): Timed[] =>
  [...entries].sort(byTime);

/** Ids may be numbers or texts. */
const keyOf = (kind: string, reminderId: unknown, day: unknown): string =>
  `${kind} ${Number(reminderId)} ${day}`;

interface DayAnswer extends ReminderAnswer {
  key: string;
  loggedAt: string;
}

interface IndexedDay {
  answers: DayAnswer[];
  unlinked: UnlinkedEntry[];
  doses: TakenDose[];
}

/** A day's logs are a new list once one of them changes, so the index of a list can be cached. */
const indexByLogs = new WeakMap<readonly LogEntry[], IndexedDay>();

/** Returns the answers, the unlinked entries and the doses in these logs. */
function indexLogs(entries: readonly LogEntry[]): IndexedDay {
  const known = indexByLogs.get(entries);
  if (known) return known;
  const answers = entries.flatMap((entry) =>
    findNamedAnswers(entry).map(({ kind, reminderId, time, day = dayIn(time) }) => ({
      key: keyOf(kind, reminderId, day),
      time,
      logId: entry.log_id,
      loggedAt: entry.date_time,
    })),
  );
  const indexed = {
    answers,
    unlinked: entries.flatMap(findUnlinkedEntries),
    doses: entries.flatMap(getTakenDoses),
  };
  indexByLogs.set(entries, indexed);
  return indexed;
}

/** Returns the doses in a log. A dose without a time of its own was taken at the log's time. */
const getTakenDoses = ({ adherence, stack_id: planId, log_id: logId, date_time }: LogEntry): TakenDose[] =>
  (adherence ?? []).map((dose, place) => {
    const time = dayIn(dose.date_time) ? dose.date_time! : date_time;
    return { dose, planId, time, logId, place };
  });

interface Answer {
  /** A tracker's kind, or the name of a built-in measurement. */
  kind: string;
  reminderId: unknown;
  time: string;
  /** The day that the entry is for, if it isn't the day of `time`. */
  day?: string;
}

/** Returns the log's entries that name a reminder, and those for which the log itself names one. */
function findNamedAnswers(entry: LogEntry): Answer[] {
  const items = loggedLists.flatMap(({ kind, list, reminder, time }) =>
    ((entry[list] ?? []) as LoggedRow[]).map((item) => ({
      kind,
      reminderId: item[reminder],
      time: item[time],
      day: dayIn(item.reminder_day),
    })),
  );
  const factors = (entry.factorsArray ?? []).map(({ reminder_id }) => ({
    kind: 'factor',
    reminderId: reminder_id,
    time: entry.date_time,
  }));
  const wholeLog = entry.reminder_id ? wholeLogAnswers(entry) : [];
  return [...items, ...factors, ...wholeLog].filter(({ reminderId, time }) => reminderId && dayIn(time));
}

/** Trackers whose entries name no reminder: the log as a whole does. */
const wholeLogKinds = logKindNames.flatMap((kind) => {
  const { wholeLog } = logKindOf(kind);
  return wholeLog ? [{ kind, ...wholeLog }] : [];
});

/** True if the log has factors that are entered in the step of this kind, such as those of a night. */
const hasFactorsOf = (kind: LogKindName, log: LogEntry): boolean =>
  (log.factorsArray ?? []).some(({ category_id }) =>
    logKindOf(kind).step?.factorCategories?.includes(Number(category_id)),
  );

/** A blood pressure needs both of its values. */
const isMeasured = ({ field }: Vital, log: LogEntry): boolean =>
  Number(log[field]) > 0 && (field !== 'bp_top' || Number(log.bp_bottom) > 0);

/**
 * Returns the answers of a log that names a reminder itself. It doesn't say which of its entries answers
 * that, so there is an answer for each kind that it holds.
 */
function wholeLogAnswers(log: LogEntry): Answer[] {
  const { date_time: logTime, reminder_id: reminderId } = log;
  const held = getItemKeys(log);
  const trackers = wholeLogKinds
    .filter(
      ({ kind, acceptsFactors }) =>
        held.includes(itemKey(kind)) || (acceptsFactors && hasFactorsOf(kind, log)),
    )
    .map(({ kind, time, usesLogDay }) => {
      const ownTime = time(log);
      const day = usesLogDay ? dayIn(logTime) : undefined;
      return { kind, reminderId, time: ownTime && dayIn(ownTime) ? ownTime : logTime, day };
    });
  const measured = vitals
    .filter((vital) => isMeasured(vital, log))
    .map(({ name }) => ({ kind: name, reminderId, time: logTime }));
  // "No pain" is 0, which a log can't tell from a missing value. A log that holds nothing else was made to
  // say that.
  const zero = held.length === 0 ? [{ kind: 'measurement', reminderId, time: logTime }] : [];
  return [...trackers, ...measured, ...zero];
}
