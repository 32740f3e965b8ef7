import { addDays, dayOf, daysBetween, dayText, timeText, endOfPastDay } from '../basics/dates';
import { logKindOf, type LogEntries } from '../logKinds';
import { isWholeDayReading } from '../logKinds/importedEntries';
import { fromLogDate } from '../logs/logs';
import { shiftDates, timeAtStart, moveEntryWithLog } from '../logs/moveLog';
import type { Factor, FromSource, Id, SleepRecord } from '../records/records';
import type { TrackerKind } from '../catalogues/trackers';

/** The reminder that a check-in or one of its entries answers. */
interface AnsweredReminder {
  reminder_id: Id;
  reminder_id_index?: number | null;
}

/**
 * What an unsaved entry has besides the fields that its log keeps. The names are stored with the check-in.
 */
export interface DraftFields {
  /** The factors that were chosen for the entry. The log has them in a list of its own. */
  factors?: Factor[];
  /** Set if the entry answers another reminder than the check-in does. */
  answers?: AnsweredReminder;
  /** The app has filled in the entry, as from a watch, and the user hasn't touched it yet. */
  byItself?: true;
  /**
   * The item was added to the plan together with this entry. What the user enters here becomes the item's
   * default.
   */
  joined?: true;
  /** Of a dose: a typed amount that still needs a unit. Until then, `dose` is 0. */
  typed?: number;
  /** The user has chosen the unit, or entered a distance in it. */
  hasUnit?: true;
  /**
   * Of a saved dose that was changed to an extra one: its amount is still that of its former reminder, and
   * wasn't typed.
   */
  isAsAsked?: true;
  /** Of a dose: the user has chosen which reminder it answers, or that it is an extra one. */
  hasChosenReminder?: true;
  /** Of a dose: the amount that the user typed. Plus and minus add or subtract it. */
  size?: number;
  /** The plan's dose that the typed amount may replace, "50 mg". */
  inPlaceOf?: string;
  /**
   * True if the typed amount replaces the plan's dose from now on. Undefined until the user or the app
   * decides.
   */
  isFromNowOn?: boolean;
  /** The saved log that already has this entry. Saving the check-in updates the entry there. */
  ofLog?: OpenedLog;
  /** The night that was already logged when the user added another sleep. */
  beside?: SleepRecord;
  /** The day for which the entry was made, if the check-in has moved to another day since. */
  toldFor?: string;
  /** Of a mood: the user has chosen its time. */
  hasOwnTime?: true;
  /** A stopwatch is running for the entry: it ends now. */
  isTimed?: true;
  /** Of a sleep: the user has entered the duration, but not from when to when. */
  hasOnlyLength?: true;
  /** Of a diary page: its text before and after the last prompt was inserted. */
  prompted?: Record<'before' | 'after', { text: string; title: string }>;
}

export type CheckInEntry<Kind extends TrackerKind = TrackerKind> = LogEntries[Kind] & DraftFields;

/** The entries by tracker. */
export type CheckInEntries = { [Kind in TrackerKind]?: readonly CheckInEntry<Kind>[] };

/** A saved log that is being edited, with its entries as they were when it was opened. */
export interface OpenedLog {
  log_id: Id;
  log_date: string;
  /** The time of the log when it was opened. */
  time?: string;
  entries: CheckInEntries;
}

/**
 * True if the log has a reading for a whole day, as a step count from a watch. Its hour means nothing
 * then.
 */
export const hasNoTimeOfDay = ({ log_date, entries }: OpenedLog): boolean =>
  Object.values(entries)
    .flat()
    .some((entry) => isWholeDayReading(entry as FromSource, fromLogDate(log_date)));

/** A check-in until it is saved as a log. Stored as JSON: its field names must not change. */
export interface CheckIn {
  /** Null for the user's default plan. */
  planId: Id | null;
  /** "YYYY-MM-DD HH:mm:ss" */
  time: string;
  /** True if the user has chosen the time. Otherwise, it follows the clock. */
  hasOwnTime: boolean;
  /** True if the user has chosen only the day: the entries may be from any hour of it. */
  hasOnlyDay?: boolean;
  /** The day on which the user last began the check-in or confirmed its day. */
  settledOn?: string;
  entries: CheckInEntries;
  reminder: AnsweredReminder | null;
  opened: OpenedLog | null;
  /**
   * The local id of the log that the check-in becomes, from its first entry on. If it becomes several logs,
   * the others get the next ids.
   */
  logId?: Id;
  /** The check-in that was open before. It comes back when this one is saved or discarded. */
  waiting?: CheckIn;
}

/** Returns an empty check-in for the present time. */
export const freshCheckIn = (now: Date): CheckIn => ({
  planId: null,
  time: timeText(now),
  hasOwnTime: false,
  entries: {},
  reminder: null,
  opened: null,
});

/**
 * Replaces local ids of the plan and the log by those of the service, also in the waiting check-in. Returns
 * the same object if nothing changes.
 */
export function withoutLocalIds(checkIn: CheckIn, currentId: (id: Id) => Id): CheckIn {
  const { opened } = checkIn;
  const planId = checkIn.planId && currentId(checkIn.planId);
  const logId = opened?.log_id && currentId(opened.log_id);
  const waiting = checkIn.waiting && withoutLocalIds(checkIn.waiting, currentId);
  const isSame = planId === checkIn.planId && logId === opened?.log_id && waiting === checkIn.waiting;
  return isSame ? checkIn : { ...checkIn, planId, opened: opened && { ...opened, log_id: logId! }, waiting };
}

/** Returns the time for a new entry: now, or the check-in's time if the user has chosen one. */
export const newEntryTime = (checkIn: CheckIn, now: Date): string =>
  checkIn.hasOwnTime ? checkIn.time : timeText(now);

/** Returns an empty entry. */
export const blankEntry = <Kind extends TrackerKind>(kind: Kind, time: string): CheckInEntry<Kind> =>
  logKindOf(kind).empty(time);

/**
 * True if the entry was made for the check-in's current day, and not before it moved there from another day.
 */
export const isForCurrentDay = ({ time }: Pick<CheckIn, 'time'>, { toldFor }: DraftFields): boolean =>
  toldFor === undefined || toldFor === dayOf(time);

/**
 * Marks entries with the day for which they were made, before the check-in moves to another day. An
 * entry that has such a mark keeps it. Kinds with `followsCheckInDay` stay unmarked.
 */
export const markWithDay = <Entry extends object>(
  day: string,
  kind: TrackerKind,
  entries: readonly Entry[],
) =>
  logKindOf(kind).step!.followsCheckInDay ? entries : entries.map((entry) => ({ toldFor: day, ...entry }));

/** Returns only the entries that were made for the check-in's current day. */
export const onlyForCurrentDay = (checkIn: CheckIn): Pick<CheckIn, 'entries'> => ({
  entries: Object.fromEntries(
    Object.entries(checkIn.entries).map(([kind, list]) => [
      kind,
      (list as readonly DraftFields[]).filter((entry) => isForCurrentDay(checkIn, entry)),
    ]),
  ),
});

export const entriesOf = <Kind extends TrackerKind>(
  { entries }: Pick<CheckIn, 'entries'>,
  kind: Kind,
): readonly CheckInEntry<Kind>[] => (entries[kind] ?? []) as readonly CheckInEntry<Kind>[];

/**
 * True if the check-in is for an earlier day, and the user hasn't begun, opened or confirmed it today: a new
 * entry may be meant for that day or for today.
 */
export const isDayUnclear = ({ time, settledOn = dayOf(time) }: CheckIn, today: string): boolean =>
  dayOf(time) < today && settledOn < today;

/**
 * Keeps the check-in on its past day after the user has confirmed it. If they never chose a time, only the
 * day counts.
 */
export const withConfirmedDay = (checkIn: CheckIn, today: string): CheckIn => ({
  ...checkIn,
  hasOwnTime: true,
  hasOnlyDay: isHourUnknown(checkIn),
  settledOn: today,
});

/** Replaces the entries of one step. */
export const withEntries = <Kind extends TrackerKind>(
  checkIn: CheckIn,
  kind: Kind,
  entries: readonly CheckInEntry<Kind>[],
): CheckIn => ({ ...checkIn, entries: { ...checkIn.entries, [kind]: entries } });

/**
 * Returns the entry with all of its times replaced by those of an empty entry at `time`. An activity
 * loses its duration: it ends when it begins.
 */
export function resetTimes<Kind extends TrackerKind>(
  kind: Kind,
  entry: CheckInEntry<Kind>,
  time: string,
): CheckInEntry<Kind> {
  // True for a field whose value is a time or begins with a date.
  const isTimeField = ([, value]: [string, unknown]) => typeof value === 'string' && timeAtStart.test(value);
  const times = Object.entries(blankEntry(kind, time)).filter(isTimeField);
  return { ...entry, ...Object.fromEntries(times) };
}

/**
 * Returns the check-in at another time. Entries keep their times, except for kinds that follow the
 * check-in's day. A saved log moves with all of its entries, as the whole log was on the wrong day.
 * Those within ten minutes of the log's time get its new hour, too.
 */
export function withTime(checkIn: CheckIn, time: string): CheckIn {
  const moved = withTimeKeepingHours(checkIn, time);
  if (!checkIn.opened) return moved;
  const formerTime = dayOf(time) + checkIn.time.slice(10);
  // Moves a kind's entries to the new hour of the log, if they were made together with it.
  const moveEntriesWithLog = ([kind, list]: [string, readonly object[]]) => [
    kind,
    list.map((entry) => moveEntryWithLog(kind as TrackerKind, entry, formerTime, time)),
  ];
  const entries = Object.fromEntries(Object.entries(moved.entries).map(moveEntriesWithLog));
  return { ...moved, entries };
}

/**
 * Returns the check-in at another time, which counts as chosen by the user. If the day changes, entries
 * of a saved log and kinds with `followsCheckInDay` move there, and keep their hours. The others stay,
 * and are marked with the day for which they were made.
 */
export function withTimeKeepingHours(checkIn: CheckIn, time: string): CheckIn {
  const { opened } = checkIn;
  const days = daysBetween(dayOf(checkIn.time), dayOf(time));
  const moved = { ...checkIn, time, hasOwnTime: true, hasOnlyDay: false };
  if (days === 0) return moved;
  // Moves entries to the new day if their kind follows the check-in's day, or if they are in a saved log.
  // Marks the others with the day for which they were made.
  const moveOrMarkEntries = (entries: CheckInEntries): CheckInEntries =>
    Object.fromEntries(
      Object.entries(entries).map(([kind, list]) => {
        const stays = !opened && !logKindOf(kind as TrackerKind).step!.followsCheckInDay;
        const entries = list as readonly object[];
        const markWithFormerDay = () => markWithDay(dayOf(checkIn.time), kind as TrackerKind, entries);
        return [kind, stays ? markWithFormerDay() : entries.map((entry) => shiftDates(entry, days))];
      }),
    );
  return {
    ...moved,
    entries: moveOrMarkEntries(checkIn.entries),
    opened: opened && { ...opened, entries: moveOrMarkEntries(opened.entries) },
  };
}

/** True if the user hasn't chosen an hour. */
const isHourUnknown = ({ hasOwnTime, hasOnlyDay }: CheckIn): boolean => !hasOwnTime || Boolean(hasOnlyDay);

/**
 * Returns the check-in at a chosen time, or on a chosen day (`hasOnlyDay`). If only the day was chosen and it
 * is today, the time follows the clock again.
 */
function withChosenTime(checkIn: CheckIn, time: string, hasOnlyDay: boolean, now: Date): CheckIn {
  const today = dayText(now);
  const moved = withTime(checkIn, hasOnlyDay ? endOfPastDay(time, today) : time);
  const isOver = dayOf(time) < today;
  return { ...moved, hasOwnTime: !hasOnlyDay || isOver, hasOnlyDay: hasOnlyDay && isOver };
}

/**
 * Returns the check-in at the time that the user has picked. If the hour is still the one that the picker
 * showed (`shownTime`), and the user has never chosen an hour, only the day counts as chosen.
 */
export function withPickedTime(
  checkIn: CheckIn,
  time: string,
  shownTime = checkIn.time,
  now: Date = new Date(),
): CheckIn {
  const isSameHour = time.slice(11, 16) === shownTime.slice(11, 16);
  return withChosenTime(checkIn, time, isSameHour && isHourUnknown(checkIn), now);
}

/**
 * Moves the check-in to the day before (-1) or after (1), at the same hour. The future can't be logged:
 * instead, the check-in gets the present time and follows the clock again, unless a saved log is open.
 */
export function moveByDay(checkIn: CheckIn, direction: 1 | -1, now: Date = new Date()): CheckIn {
  const time = addDays(dayOf(checkIn.time), direction) + checkIn.time.slice(10);
  const latest = timeText(now);
  return time < latest
    ? withChosenTime(checkIn, time, isHourUnknown(checkIn), now)
    : withChosenTime(checkIn, latest, !checkIn.opened, now);
}

/** Sets the check-in's time to now, unless the user has chosen a time. */
export const followClock = (checkIn: CheckIn, now: Date): CheckIn =>
  checkIn.hasOwnTime ? checkIn : { ...checkIn, time: timeText(now) };
