import { addDays, byTime, dayIn, dayOf } from '../basics/dates';
import { logKindNames, logKindOf, type LogKindName } from '../logKinds';
import { itemKey, itemsIn } from '../logs/logIndex';
import { answeredDay, loggedLists, type LoggedRow } from '../logs/loggedLists';
import type { AdherenceItem, Id, LogEntry, RemindersPayload } from '../records/records';
import type { TrackerKind } from '../catalogues/trackers';
import { vitals, type Vital } from '../catalogues/vitals';
import { findUnlinkedEntries, type UnlinkedEntry } from './unlinkedEntries';

/** How a reminder was answered. */
export interface ReminderAnswer {
  /** "YYYY-MM-DD HH:mm:ss" */
  time: string;
  logId: number;
}

export interface TakenIndex {
  /** Whether a reminder time was answered on a day. Built-in measurements are also known by their name. */
  answerTo(
    kind: TrackerKind | undefined,
    reminderId: unknown,
    day: string,
    name?: string,
  ): ReminderAnswer | undefined;
  /** What was logged that day without naming a reminder, earliest first. */
  unlinkedOn(day: string): readonly UnlinkedEntry[];
  /** The doses that name a reminder of that day, earliest first. They were taken at most so many days from it. */
  dosesFor(day: string, away?: number): readonly TakenDose[];
  /** All doses of medications that were taken that day, whichever day they are for. */
  takenOn(day: string): readonly TakenDose[];
  /** The doses in that day's logs, the same ones until a log of that day changes: whoever looks far back reads no more. */
  dosesLoggedOn(day: string): readonly TakenDose[];
}

/** What somebody is reminded of, and what their logs say about it: nobody can tell from one alone what is still open. */
export interface ReminderBook {
  reminders: RemindersPayload;
  taken: TakenIndex;
}

export interface TakenDose {
  dose: AdherenceItem;
  planId: Id;
  time: string;
  logId: Id;
  /** Its place among the log's doses. */
  place: number;
}

/** An entry may hold something of another day: a page of the journal that was written later, or a dose taken early. */
export const maxDaysAway = 7;
/** An injection that comes every twelve weeks may be given so many days from its own. */
export const maxDaysAwayOfRareDose = 45;

/**
 * What the logs say about reminders, as they stand now: when logs change, a new index takes its place. It reads
 * the days that are asked for and those around them, so it costs the same after a month and after five years.
 * `today` is the day where the person is: after a flight to the west, what they logged may be of tomorrow there.
 */
export function takenIndex(entriesOn: (day: string) => readonly LogEntry[], today?: string): TakenIndex {
  const taken = new Map<string, DayAnswer>();
  const loose = new Map<string, UnlinkedEntry[]>();
  const dosesFor = new Map<string, TakenDose[]>();
  const takenDoses = new Map<string, TakenDose[]>();
  const readDays = new Set<string>();
  /** How far from them was read. */
  const askedDays = new Map<string, number>();

  function read(day: string): void {
    if (readDays.has(day)) return;
    readDays.add(day);
    const said = indexLogs(entriesOn(day));
    for (const answer of said.answers) {
      const known = taken.get(answer.key);
      // Of two logs for one reminder the newer one counts; a day's logs come newest first.
      if (!known || answer.loggedAt > known.loggedAt) taken.set(answer.key, answer);
    }
    for (const entry of said.loose) addTo(loose, dayHere(entry), entry);
    for (const one of said.doses) {
      addTo(takenDoses, dayHere(one), one);
      if (Number(one.dose.reminder_id) > 0) addTo(dosesFor, answeredDay(one.dose, one.time), one);
    }
  }

  const dayHere = ({ time }: { time: string }): string =>
    today && dayOf(time) > today ? today : dayOf(time);

  function readAround(day: string, most = maxDaysAway): void {
    if ((askedDays.get(day) ?? 0) >= most) return;
    askedDays.set(day, most);
    for (let away = -most; away <= most; away++) read(addDays(day, away));
  }

  return {
    answerTo(kind, reminderId, day, name) {
      if (!kind || !reminderId) return undefined;
      readAround(day);
      return (name && taken.get(keyOf(name, reminderId, day))) || taken.get(keyOf(kind, reminderId, day));
    },
    unlinkedOn(day) {
      readAround(day);
      return inOrder(loose.get(day));
    },
    dosesFor(day, away) {
      readAround(day, away);
      return inOrder(dosesFor.get(day));
    },
    takenOn(day) {
      readAround(day);
      return inOrder(takenDoses.get(day));
    },
    dosesLoggedOn: (day) => indexLogs(entriesOn(day)).doses,
  };
}

function addTo<Timed extends { time: string }>(days: Map<string, Timed[]>, day: string, one: Timed): void {
  const others = days.get(day);
  if (others) others.push(one);
  else days.set(day, [one]);
}

const inOrder = <Timed extends { time: string }>(entries: readonly Timed[] = []): Timed[] =>
  [...entries].sort(byTime);

/** Ids come as numbers and as texts. */
const keyOf = (kind: string, reminderId: unknown, day: unknown): string =>
  `${kind} ${Number(reminderId)} ${day}`;

interface DayAnswer extends ReminderAnswer {
  key: string;
  loggedAt: string;
}

interface IndexedDay {
  answers: DayAnswer[];
  loose: UnlinkedEntry[];
  doses: TakenDose[];
}

/** A day's logs are replaced when one changes, so what they say is found once. */
const indexByLogs = new WeakMap<readonly LogEntry[], IndexedDay>();

function indexLogs(entries: readonly LogEntry[]): IndexedDay {
  const known = indexByLogs.get(entries);
  if (known) return known;
  const answers = entries.flatMap((entry) =>
    answersIn(entry).map(({ kind, reminderId, time, day = dayIn(time) }) => ({
      key: keyOf(kind, reminderId, day),
      time,
      logId: entry.log_id,
      loggedAt: entry.date_time,
    })),
  );
  const said = { answers, loose: entries.flatMap(findUnlinkedEntries), doses: entries.flatMap(dosesIn) };
  indexByLogs.set(entries, said);
  return said;
}

const dosesIn = ({ adherence, stack_id: planId, log_id: logId, date_time }: LogEntry): TakenDose[] =>
  (adherence ?? []).map((dose, place) => {
    const time = dayIn(dose.date_time) ? dose.date_time! : date_time;
    return { dose, planId, time, logId, place };
  });

interface Answer {
  /** A tracker's kind, or the name of a built-in measurement. */
  kind: string;
  reminderId: unknown;
  time: string;
  /** The day it stands for, when that is not the day of `time`. */
  day?: string;
}

function answersIn(entry: LogEntry): Answer[] {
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
  const own = entry.reminder_id ? wholeLogAnswers(entry) : [];
  return [...items, ...factors, ...own].filter(({ reminderId, time }) => reminderId && dayIn(time));
}

/** Trackers that a log answers as a whole: their entries name no reminder, the log does. */
const wholeLogKinds = logKindNames.flatMap((kind) => {
  const { wholeLog } = logKindOf(kind);
  return wholeLog ? [{ kind, ...wholeLog }] : [];
});

const hasFactorsOf = (kind: LogKindName, log: LogEntry): boolean =>
  (log.factorsArray ?? []).some(({ category_id }) =>
    logKindOf(kind).step?.factors?.includes(Number(category_id)),
  );

/** A blood pressure takes both of its values. */
const isMeasured = ({ field }: Vital, log: LogEntry): boolean =>
  Number(log[field]) > 0 && (field !== 'bp_top' || Number(log.bp_bottom) > 0);

/** What a log answers as a whole, by the reminder that it names itself. */
function wholeLogAnswers(log: LogEntry): Answer[] {
  const { date_time: logTime, reminder_id: reminderId } = log;
  const held = itemsIn(log);
  const trackers = wholeLogKinds
    .filter(
      ({ kind, takesFactors }) => held.includes(itemKey(kind)) || (takesFactors && hasFactorsOf(kind, log)),
    )
    .map(({ kind, time, isOfLogDay }) => {
      const ownTime = time(log);
      const day = isOfLogDay ? dayIn(logTime) : undefined;
      return { kind, reminderId, time: ownTime && dayIn(ownTime) ? ownTime : logTime, day };
    });
  const measured = vitals
    .filter((vital) => isMeasured(vital, log))
    .map(({ name }) => ({ kind: name, reminderId, time: logTime }));
  // "No pain" is 0, which a log cannot tell from nothing. One that holds nothing else was made to say that.
  const zero = held.length === 0 ? [{ kind: 'measurement', reminderId, time: logTime }] : [];
  return [...trackers, ...measured, ...zero];
}
