import { addDays, dayOf, daysBetween, dayText, timeText, toldOfDayOver } from '../basics/dates';
import { logKindOf, type LogEntries } from '../logKinds';
import { isOfWholeDay } from '../logKinds/asRead';
import { fromLogDate } from '../logs/logs';
import { shiftDates, timeAtStart, moveEntryWithLog } from '../logs/moveLog';
import type { Factor, FromSource, Id, SleepRecord } from '../records/records';
import type { TrackerKind } from '../catalogues/trackers';

/** The row of a reminder that led here. */
interface LedHere {
  reminder_id: Id;
  reminder_id_index?: number | null;
}

/** What a check-in knows of an entry, and its log doesn't keep with it. */
export interface OnlyHere {
  /** Chosen for it: they stand in the log by themselves. */
  factors?: Factor[];
  /** What it answers, when that is another reminder than the check-in's own. */
  answers?: LedHere;
  /** The app has filled it in, as from a watch, and nobody has touched it since: it is no entry of the person's yet. */
  byItself?: true;
  /** Its item came into the plan with it: what is said here of one serving is what the plan knows of it from then on. */
  joined?: true;
  /** Of a dose: an amount that was typed before anybody has said of what. Until then, it is only known that some was taken. */
  typed?: number;
  /** Somebody has chosen the unit of what is typed, or typed a way in it. */
  hasUnit?: true;
  /** Of a saved dose that became an extra one here: it is still as much as its time asked for, and nobody has typed that. */
  isAsAsked?: true;
  /** Of a dose: how much one was, as the person has said it. Plus and minus count those. */
  size?: number;
  /** The plan's dose in whose place that may be from now on, "50 mg". */
  inPlaceOf?: string;
  /** Whether it is, once the person has touched the chip that says so. */
  isFromNowOn?: boolean;
  /** The saved log that it is of, when it was there already and only something is said of it here. */
  ofLog?: OpenedLog;
  /** The night that was logged already when the person said that this is another sleep. */
  beside?: SleepRecord;
  /** The day for which it was told, once the check-in has gone on to another one. */
  toldFor?: string;
  /** Of a mood: somebody has chosen its time. */
  hasOwnTime?: true;
  /** A stopwatch runs for it: it goes on until now. */
  isTimed?: true;
  /** Of a sleep: somebody has said how long it was, and not from when to when. */
  hasOnlyLength?: true;
  /** Of a page of the diary: what stood there before the last prompt was chosen, and with it. */
  prompted?: Record<'before' | 'after', { text: string; title: string }>;
}

export type CheckInEntry<Kind extends TrackerKind = TrackerKind> = LogEntries[Kind] & OnlyHere;

/** What was entered, by tracker. */
export type CheckInEntries = { [Kind in TrackerKind]?: readonly CheckInEntry<Kind>[] };

/** A saved log that is being changed, with its entries as they were when it was opened. */
export interface OpenedLog {
  log_id: Id;
  log_date: string;
  /** The log's own time then. */
  time?: string;
  entries: CheckInEntries;
}

/** Whether all that the log says is of the whole day, as one that came in by itself. */
export const isOfNoTime = ({ log_date, entries }: OpenedLog): boolean =>
  Object.values(entries)
    .flat()
    .some((entry) => isOfWholeDay(entry as FromSource, fromLogDate(log_date)));

/** A check-in until it is posted. Plain data of a few kilobytes: it is stored as it stands. */
export interface CheckIn {
  /** Without one, the person's default plan. */
  planId: Id | null;
  /** "YYYY-MM-DD HH:mm:ss" */
  time: string;
  /** Somebody chose the time; otherwise it follows the clock. */
  hasOwnTime: boolean;
  /** They chose the day alone: it happened at any time of it. */
  hasOnlyDay?: boolean;
  /** The day on which the person knew last for which day it is: they began it, or said so. */
  settledOn?: string;
  entries: CheckInEntries;
  reminder: LedHere | null;
  opened: OpenedLog | null;
  /** One that was under way before, and goes on when this one is done. */
  waiting?: CheckIn;
}

export const freshCheckIn = (now: Date): CheckIn => ({
  planId: null,
  time: timeText(now),
  hasOwnTime: false,
  entries: {},
  reminder: null,
  opened: null,
});

/** The check-in with the numbers of its plan and its log as they are by now, also in the one that waits; itself when those are the same. */
export function withNumbersNow(checkIn: CheckIn, currentId: (id: Id) => Id): CheckIn {
  const { opened } = checkIn;
  const planId = checkIn.planId && currentId(checkIn.planId);
  const logId = opened?.log_id && currentId(opened.log_id);
  const waiting = checkIn.waiting && withNumbersNow(checkIn.waiting, currentId);
  const isSame = planId === checkIn.planId && logId === opened?.log_id && waiting === checkIn.waiting;
  return isSame ? checkIn : { ...checkIn, planId, opened: opened && { ...opened, log_id: logId! }, waiting };
}

/** The time of an entry that is made now: one in yesterday's check-in is yesterday's. */
export const entryTime = (checkIn: CheckIn, now: Date): string =>
  checkIn.hasOwnTime ? checkIn.time : timeText(now);

/** An entry that says nothing yet. */
export const blankEntry = <Kind extends TrackerKind>(kind: Kind, time: string): CheckInEntry<Kind> =>
  logKindOf(kind).empty(time);

/** Whether it was told for the day at which the check-in is. For others it stays as it is. */
export const isToldHere = ({ time }: Pick<CheckIn, 'time'>, { toldFor }: OnlyHere): boolean =>
  toldFor === undefined || toldFor === dayOf(time);

/** The entries as they go on in a check-in of another day; what tells of the check-in's own day goes with it. */
export const toldOn = <Entry extends object>(day: string, kind: TrackerKind, entries: readonly Entry[]) =>
  logKindOf(kind).step!.isOfCheckInDay ? entries : entries.map((entry) => ({ toldFor: day, ...entry }));

/** All that was told for that day. */
export const toldHere = (checkIn: CheckIn): Pick<CheckIn, 'entries'> => ({
  entries: Object.fromEntries(
    Object.entries(checkIn.entries).map(([kind, list]) => [
      kind,
      (list as readonly OnlyHere[]).filter((entry) => isToldHere(checkIn, entry)),
    ]),
  ),
});

export const entriesOf = <Kind extends TrackerKind>(
  { entries }: Pick<CheckIn, 'entries'>,
  kind: Kind,
): readonly CheckInEntry<Kind>[] => (entries[kind] ?? []) as readonly CheckInEntry<Kind>[];

/** On another day, nobody can tell whether more of it is meant for its own day or for the new one. */
export const isFromBefore = ({ time, settledOn = dayOf(time), opened }: CheckIn, today: string): boolean =>
  !opened && dayOf(time) < today && settledOn < today;

/** All that is added from now on belongs to its own day, which is over: nobody says at what hour it was. */
export const settled = (checkIn: CheckIn, today: string): CheckIn => ({
  ...checkIn,
  hasOwnTime: true,
  hasOnlyDay: hasNoHour(checkIn),
  settledOn: today,
});

/** Takes a step's entries over; the other steps keep theirs. */
export const withEntries = <Kind extends TrackerKind>(
  checkIn: CheckIn,
  kind: Kind,
  entries: readonly CheckInEntry<Kind>[],
): CheckIn => ({ ...checkIn, entries: { ...checkIn.entries, [kind]: entries } });

/** The entry as if it was begun at that time. */
export function begunAt<Kind extends TrackerKind>(
  kind: Kind,
  entry: CheckInEntry<Kind>,
  time: string,
): CheckInEntry<Kind> {
  const isTime = ([, value]: [string, unknown]) => typeof value === 'string' && timeAtStart.test(value);
  const times = Object.entries(blankEntry(kind, time)).filter(isTime);
  return { ...entry, ...Object.fromEntries(times) };
}

/**
 * Gives the check-in another time. What was entered keeps its own, but for what tells of the check-in's day. A saved log
 * moves as a whole: its entries would otherwise stay behind on the day that was wrong. What was logged at its time of day
 * follows that, too, and is changed by it.
 */
export function withTime(checkIn: CheckIn, time: string): CheckIn {
  const moved = onDayOf(checkIn, time);
  if (!checkIn.opened) return moved;
  const before = dayOf(time) + checkIn.time.slice(10);
  const follow = ([kind, list]: [string, readonly object[]]) => [
    kind,
    list.map((entry) => moveEntryWithLog(kind as TrackerKind, entry, before, time)),
  ];
  const entries = Object.fromEntries(Object.entries(moved.entries).map(follow));
  return { ...moved, entries };
}

/** The check-in at a time. On another day, all that moves with it keeps its time of day. */
export function onDayOf(checkIn: CheckIn, time: string): CheckIn {
  const { opened } = checkIn;
  const days = daysBetween(dayOf(checkIn.time), dayOf(time));
  const moved = { ...checkIn, time, hasOwnTime: true, hasOnlyDay: false };
  if (days === 0) return moved;
  const shift = (entries: CheckInEntries): CheckInEntries =>
    Object.fromEntries(
      Object.entries(entries).map(([kind, list]) => {
        const stays = !opened && !logKindOf(kind as TrackerKind).step!.isOfCheckInDay;
        const entries = list as readonly object[];
        const told = () => toldOn(dayOf(checkIn.time), kind as TrackerKind, entries);
        return [kind, stays ? told() : entries.map((entry) => shiftDates(entry, days))];
      }),
    );
  return {
    ...moved,
    entries: shift(checkIn.entries),
    opened: opened && { ...opened, entries: shift(opened.entries) },
  };
}

/** Nobody has said at what hour it was. */
const hasNoHour = ({ hasOwnTime, hasOnlyDay }: CheckIn): boolean => !hasOwnTime || Boolean(hasOnlyDay);

/** The check-in at a time of which maybe only the day was chosen. Back on today, it goes with the clock again. */
function chosenAt(checkIn: CheckIn, time: string, hasOnlyDay: boolean, now: Date): CheckIn {
  const today = dayText(now);
  const moved = withTime(checkIn, hasOnlyDay ? toldOfDayOver(time, today) : time);
  const isOver = dayOf(time) < today;
  return { ...moved, hasOwnTime: !hasOnlyDay || isOver, hasOnlyDay: hasOnlyDay && isOver };
}

/** The check-in at a time that was picked. With the hour and minute that `stood` there by themselves, only its day was. */
export function atPicked(
  checkIn: CheckIn,
  time: string,
  stood = checkIn.time,
  now: Date = new Date(),
): CheckIn {
  const isSameHour = time.slice(11, 16) === stood.slice(11, 16);
  return chosenAt(checkIn, time, isSameHour && hasNoHour(checkIn), now);
}

/** The same time of day, one day earlier (-1) or later (1). What is yet to come can't be logged: it ends at now. */
export function onNextDay(checkIn: CheckIn, step: 1 | -1, now: Date = new Date()): CheckIn {
  const time = addDays(dayOf(checkIn.time), step) + checkIn.time.slice(10);
  const latest = timeText(now);
  return time < latest
    ? chosenAt(checkIn, time, hasNoHour(checkIn), now)
    : chosenAt(checkIn, latest, !checkIn.opened, now);
}

/** A check-in that nobody gave a time of its own is one of now. */
export const followClock = (checkIn: CheckIn, now: Date): CheckIn =>
  checkIn.hasOwnTime ? checkIn : { ...checkIn, time: timeText(now) };
