import { dayOf, timeOf } from '../basics/dates';
import { isLocalId } from '../records/localIds';
import { kindOfReminder } from './answerKinds';
import { reminderName } from './reminderTexts';
import { recordOf, type DayReminder } from '../records/dayReminders';

/** The reminders that a notification carries in its data. Where they can't be read, there are none. */
export function readNotifiedReminders({ data }: { data?: unknown }): DayReminder[] {
  try {
    const reminders: unknown = typeof data === 'string' ? JSON.parse(data) : data;
    return Array.isArray(reminders) ? reminders.filter((one) => typeof one?.time === 'string') : [];
  } catch {
    return [];
  }
}

const rowIdOf = (reminder: DayReminder): string =>
  String(reminder.reminder_type === 'stack_reminder' ? reminder.id : reminder.reminder_id);

/** Within which no two reminders have the same number. An appointment may have that of a dose. */
const idSpaceOf = (reminder: DayReminder): string => recordOf(reminder) ?? reminder.reminder_type;

/** Tells one reminder from all others, whatever its place in a list. */
export const reminderKey = (reminder: DayReminder): string =>
  [idSpaceOf(reminder), rowIdOf(reminder), reminder.time].join(' ');

/**
 * Announced reminders as they stand now, with their answers; those that were deleted since are left out. None stands
 * for two: a deleted pill must not pass for another one of its name.
 */
export function refreshReminders(
  announced: readonly DayReminder[],
  occurrencesOn: (day: string) => readonly DayReminder[],
): DayReminder[] {
  const dueWith = (one: DayReminder) =>
    occurrencesOn(dayOf(one.time)).filter(
      (other) => idSpaceOf(other) === idSpaceOf(one) && other.time === one.time,
    );
  const found = announced.map((one) => dueWith(one).find((other) => rowIdOf(other) === rowIdOf(one)));
  const known = new Set(found.flatMap((one) => (one ? reminderKey(one) : [])));
  return announced.flatMap((one, place) => {
    const current =
      found[place] ??
      dueWith(one).find((other) => !known.has(reminderKey(other)) && hasServiceId(one, other));
    if (!current) return [];
    known.add(reminderKey(current));
    return current;
  });
}

/** The service has given its own number to what the phone had numbered. It never changes one of its own. */
const hasServiceId = (before: DayReminder, after: DayReminder): boolean =>
  isLocalId(Number(rowIdOf(before))) &&
  !isLocalId(Number(rowIdOf(after))) &&
  reminderName(before) === reminderName(after) &&
  before.stack_name === after.stack_name;

const aDay = 24 * 60 * 60_000;

/**
 * Until when a phone that was off shows what it has missed, in milliseconds: nobody makes up for the pills of last week. Some
 * that aren't taken daily count at any time.
 */
export function findExpiry(reminders: readonly DayReminder[]): number | undefined {
  const isRare = (one: DayReminder) => one.reminder_type === 'supp_reminder' && !one.isDaily;
  if (reminders.length === 0 || reminders.some(isRare)) return undefined;
  return Math.max(...reminders.map(({ time }) => timeOf(time).getTime())) + aDay;
}

export const isOpen = ({ last_taken }: DayReminder): boolean => !last_taken;

/** It is open, and nobody waits for it: its time was added later. */
export const wasAddedLate = (reminder: DayReminder): boolean =>
  reminder.reminder_type !== 'stack_reminder' && reminder.isFromBefore && isOpen(reminder);

/** Items of different kinds may share a number. */
const itemOf = (one: DayReminder): string => ('type' in one ? `${one.type} ${one.id}` : '');

/**
 * What a day lists. Of the hours that had passed when something was added, the last one can be ticked, until a later one is: whoever
 * begins an antibiotic at noon takes the first one then, and has none to make up for.
 */
export function withoutPassedTimes(reminders: readonly DayReminder[]): DayReminder[] {
  const hasLater = (one: DayReminder) =>
    reminders.some(
      (other) =>
        itemOf(other) === itemOf(one) && other.time > one.time && (!isOpen(other) || wasAddedLate(other)),
    );
  return reminders.filter((one) => !wasAddedLate(one) || !hasLater(one));
}

/** Whether it counts for its day: a log can answer it, and it was due, or done all the same. */
export const countsForDay = (reminder: DayReminder): boolean =>
  kindOfReminder(reminder) !== undefined && !wasAddedLate(reminder);

/** On the first day, “0 of 1 done”, or “everything done”, would stand above the open circles of a whole morning. */
export const showsProgress = (reminders: readonly DayReminder[]): boolean =>
  reminders.filter(countsForDay).length > reminders.filter(wasAddedLate).length;
