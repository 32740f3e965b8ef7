// Log entries that name no reminder, as those from a watch. The reminder that they answer is found by name
// and time. A dose always names its reminder (see `doseAnswers`).
import { findAssessment } from '../catalogues/assessments';
import { addDays, dayIn, dayOf, isInNight, isDueLastEvening, msBetween } from '../basics/dates';
import { parseAmount } from '../basics/doses';
import { nameKey } from '../catalogues/displayName';
import { logKindNames, logKindOf, type LogKindName } from '../logKinds';
import { isWater } from '../logKinds/fluid';
import { isOncePerPerson, kindOfReminder } from './answerKinds';
import type { Id, LogEntry, PlanOfSomebody } from '../records/records';
import { isReadingId } from '../records/localIds';
import { createPersonLookup } from '../plans/persons';
import { sameId } from '../basics/same';
import type { DayReminder, PlanOccurrence } from '../records/dayReminders';
import { findMatchingTime } from './findMatchingTime';

/** A log entry that names no reminder. */
export interface UnlinkedEntry {
  kind: LogKindName;
  name: string;
  planId: Id;
  /** "YYYY-MM-DD HH:mm:ss" */
  time: string;
  logId: Id;
  /** The index among the log's entries of its kind. */
  place: number;
  /** Imported from a phone or a watch: it is about the user themselves, whichever plan has it. */
  isImported?: boolean;
  /** A short sleep: it answers only a reminder near it (`isNearEnough`). */
  onlyNear?: boolean;
  /** The reminder that the log as a whole names. It may be for another kind of entry. */
  logReminderId?: Id | null;
}

/** No log entry answers the reminders of other kinds. */
const answeringKinds = logKindNames.filter((kind) => logKindOf(kind).answer && kind !== 'medication');

/**
 * Returns the log's entries that name no reminder. Leaves out doses, and values that never answer one, such
 * as counted steps.
 */
export const findUnlinkedEntries = (log: LogEntry): UnlinkedEntry[] =>
  answeringKinds.flatMap((kind) => {
    const { entriesIn, name, time, reminder, answersNothing, answersOnlyNear } = logKindOf(kind);
    return entriesIn(log).flatMap((entry, place) => {
      if (Number(entry[reminder ?? 'reminder_id']) > 0 || answersNothing?.(entry)) return [];
      return {
        kind,
        place,
        name: name(entry),
        planId: log.stack_id,
        logId: log.log_id,
        logReminderId: reminder ? null : log.reminder_id,
        ...(isReadingId(log.cache_log_id) && { isImported: true }),
        ...(answersOnlyNear?.(entry) && { onlyNear: true }),
        time: dayIn(time(entry)) ? time(entry) : log.date_time,
      };
    });
  });

/** Stands in place of a plan for imported entries: they answer any of the user's own plans. */
const anyOwnPlan = 'any';

/** Returns the key of a plan's person; empty for the user (`createPersonLookup`). */
type PersonLookup = (planId: unknown) => string;

/**
 * Returns a key for what an entry or a reminder is about. An entry may answer the reminders with its key:
 *
 *   what a person has once, as the mood   "mood of 7"             in all plans of that person
 *   anything else                         "symptom|12|headache"   in one plan
 *   the same, imported                    "symptom|any|headache"  in any of the user's own plans
 */
const createItemKey = (kind: LogKindName, planId: unknown, name: string, person: string): string =>
  isOncePerPerson(kind, name)
    ? `${kind} of ${person}`
    : [kind, planId, comparableNameOf(kind, name)].join('|');

/**
 * Returns the name by which entries and reminders are compared. A questionnaire's reminder has its name,
 * but its entry has the name of the score: both belong to the same assessment. Returns undefined for an
 * unknown questionnaire.
 */
const comparableNameOf = (kind: LogKindName, name: string): string | undefined =>
  kind === 'assessment' ? findAssessment(name)?.slot : nameKey(name);

/** Returns the key of what the entry is about: see `createItemKey`. */
const keyOfEntry = ({ kind, planId, name, isImported }: UnlinkedEntry, personOf: PersonLookup): string =>
  isImported
    ? createItemKey(kind, anyOwnPlan, name, '')
    : createItemKey(kind, planId, name, personOf(planId));

/**
 * Returns the keys of the entries that may answer the reminder: those of its plan and, if that is the
 * user's own, imported ones. Returns none if no entry can answer it.
 */
function keysOfReminder(reminder: PlanOccurrence, personOf: PersonLookup): string[] {
  const { stack_id, plan_name } = reminder;
  const kind = kindOfReminder(reminder);
  if (!kind) return [];
  const person = personOf(stack_id);
  const plans = person === '' ? [stack_id, anyOwnPlan] : [stack_id];
  return [...new Set(plans.map((plan) => createItemKey(kind, plan, plan_name, person)))];
}

/** Groups the reminders of a day by their keys. Leaves out medications and whole plans. */
function groupByKey(
  reminders: readonly DayReminder[],
  personOf: PersonLookup,
): Map<string, PlanOccurrence[]> {
  const groups = new Map<string, PlanOccurrence[]>();
  for (const reminder of reminders.filter((other) => other.reminder_type === 'plan_reminder'))
    for (const key of keysOfReminder(reminder, personOf))
      groups.set(key, [...(groups.get(key) ?? []), reminder]);
  return groups;
}

/** Returns the reminders of a day that are about the same item as the entry. */
type ReminderFinder = (day: string, entry: UnlinkedEntry) => readonly PlanOccurrence[];

/** Creates a `ReminderFinder` that groups the reminders of each day once. */
function createReminderFinder(
  remindersOn: (day: string) => readonly DayReminder[],
  personOf: PersonLookup,
): ReminderFinder {
  const groupsByDay = new Map<string, Map<string, PlanOccurrence[]>>();
  return (day, entry) => {
    const groups = groupsByDay.get(day) ?? groupByKey(remindersOn(day), personOf);
    groupsByDay.set(day, groups);
    return groups.get(keyOfEntry(entry, personOf)) ?? [];
  };
}

const hour = 3_600_000;

const distance = (reminder: { time: string }, entry: { time: string }): number =>
  Math.abs(msBetween(reminder.time, entry.time));

const isOfItsPlan = ({ stack_id }: PlanOccurrence, { planId }: UnlinkedEntry): boolean =>
  sameId(stack_id, planId);

/**
 * True if the entry is near enough to the reminder to answer it. Within three hours, it always is. Beyond
 * that, it depends on the entry:
 *
 *   water               not for a later reminder that asks for no amount
 *   a short sleep       only for a later reminder of the same morning, at most 8 hours away
 *   an imported entry   only for its own plan, unless a person has it once, as the mood
 *   any other           always
 */
function isNearEnough(reminder: PlanOccurrence, entry: UnlinkedEntry): boolean {
  const away = distance(reminder, entry);
  const isLater = reminder.time > entry.time;
  if (away <= 3 * hour) return true;
  // The morning's water doesn't answer the evening's reminder. But if that asks for an amount, ticking it
  // would log the counted glasses twice.
  if (isWater(entry) && isLater && parseAmount(reminder.dose_q1) === 0) return false;
  if (entry.onlyNear) return isLater && reminder.time < `${dayOf(entry.time)} 12` && away <= 8 * hour;
  return !entry.isImported || isOncePerPerson(entry.kind, entry.name) || isOfItsPlan(reminder, entry);
}

/**
 * Returns the reminders of the evening before that an entry after midnight may answer: they are near enough
 * to it, and nearer than all reminders of the entry's own day. Returns none for a night's sleep, which
 * always belongs to the day on which it ends.
 */
function findEveningReminders(
  entry: UnlinkedEntry,
  entryDay: string,
  findReminders: ReminderFinder,
): PlanOccurrence[] {
  if (!isInNight(entry.time) || logKindOf(entry.kind).isDaily) return [];
  const nearest = Math.min(...findReminders(entryDay, entry).map((reminder) => distance(reminder, entry)));
  return findReminders(addDays(entryDay, -1), entry).filter(
    (reminder) =>
      isDueLastEvening(reminder.time, entry.time) &&
      isNearEnough(reminder, entry) &&
      distance(reminder, entry) < nearest,
  );
}

/** An entry that may answer a reminder of the day. */
interface Candidate {
  entry: UnlinkedEntry;
  /** The reminders of the day that it may answer. */
  answerable: readonly PlanOccurrence[];
  /** The reminders of its item on the day before. They tell how long the pause was. */
  ofDayBefore: readonly PlanOccurrence[];
}

/**
 * Returns the entries that may answer a reminder of that day: those of the day, without the ones that
 * belong to the evening before, and those of the night after it.
 */
function findCandidates(
  day: string,
  unlinkedEntriesOn: (day: string) => readonly UnlinkedEntry[],
  findReminders: ReminderFinder,
): Candidate[] {
  const [before, next] = [-1, 1].map((away) => addDays(day, away));
  const ofDay = unlinkedEntriesOn(day)
    .filter((entry) => findEveningReminders(entry, day, findReminders).length === 0)
    .map((entry) => ({
      entry,
      answerable: findReminders(day, entry),
      ofDayBefore: findReminders(before, entry),
    }));
  const ofNight = unlinkedEntriesOn(next).map((entry) => ({
    entry,
    answerable: findEveningReminders(entry, next, findReminders),
    ofDayBefore: [],
  }));
  return [...ofDay, ...ofNight].filter(({ answerable }) => answerable.length > 0);
}

/**
 * Returns the reminder that the entry answers; none for an extra entry, and if its log as a whole names one
 * of them. An imported entry answers all of the user's plans that ask for it at that time. `answered` are
 * the reminders that other entries answer.
 */
function findAnsweredReminders(
  { entry, answerable, ofDayBefore }: Candidate,
  answered: ReadonlyMap<DayReminder, UnlinkedEntry>,
): PlanOccurrence[] {
  if (answerable.some(({ reminder_id }) => sameId(reminder_id, entry.logReminderId))) return [];
  const open = answerable.filter(
    (reminder) => !reminder.last_taken && !answered.has(reminder) && isNearEnough(reminder, entry),
  );
  const toDueTime = (reminder: PlanOccurrence) => ({
    reminder,
    time: reminder.time,
    isOpen: open.includes(reminder),
    wasAddedLate: reminder.isFromBefore,
  });
  // If two plans ask at the same time, the entry's own plan comes first.
  const ofItsPlan = answerable.filter((reminder) => isOfItsPlan(reminder, entry));
  const ofOtherPlans = answerable.filter((reminder) => !isOfItsPlan(reminder, entry));
  const match = findMatchingTime(
    entry.time,
    [...ofDayBefore, ...ofItsPlan, ...ofOtherPlans].map(toDueTime),
    // Sleep belongs to the day on which it ends, however early that is.
    { maxAhead: 3 * hour, ...(logKindOf(entry.kind).isDaily && { morning: '00:00:00' }) },
  );
  if (!match) return [];
  return entry.isImported ? open.filter(({ time }) => time === match.time) : [match.reminder];
}

/** The reminders that entries may answer. */
interface Schedule {
  others_plans: readonly PlanOfSomebody[] | undefined;
  plannedOn(day: string): readonly DayReminder[];
}

/**
 * Returns the open reminders of a day that entries answer without naming them, each with its entry. `due`
 * are the reminders of that day, with the answers that name them.
 */
export function matchUnlinkedEntries(
  day: string,
  due: readonly DayReminder[],
  unlinkedEntriesOn: (day: string) => readonly UnlinkedEntry[],
  { others_plans, plannedOn }: Schedule,
): Map<DayReminder, UnlinkedEntry> {
  const findReminders = createReminderFinder(
    (otherDay) => (otherDay === day ? due : plannedOn(otherDay)),
    createPersonLookup(others_plans),
  );
  const answers = new Map<DayReminder, UnlinkedEntry>();
  for (const candidate of findCandidates(day, unlinkedEntriesOn, findReminders))
    for (const reminder of findAnsweredReminders(candidate, answers)) answers.set(reminder, candidate.entry);
  return answers;
}
