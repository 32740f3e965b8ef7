import { dayOf, parseTime } from '../basics/dates';
import { isLocalId } from '../records/localIds';
import { kindOfReminder } from './answerKinds';
import { reminderName } from './reminderTexts';
import { recordKindOf, type DayReminder } from '../records/dayReminders';

/** Returns the reminders that a notification carries; none if its data can't be read. */
export function readNotifiedReminders({ data }: { data?: unknown }): DayReminder[] {
  try {
    const reminders: unknown = typeof data === 'string' ? JSON.parse(data) : data;
    return Array.isArray(reminders) ? reminders.filter((reminder) => typeof reminder?.time === 'string') : [];
  } catch {
    return [];
  }
}

/** Returns the id of the reminder time, or of the plan's reminder. */
const reminderIdOf = (reminder: DayReminder): string =>
  String(reminder.reminder_type === 'stack_reminder' ? reminder.id : reminder.reminder_id);

/** Ids are unique only within such a space: an appointment may have the id of a dose. */
const idSpaceOf = (reminder: DayReminder): string => recordKindOf(reminder) ?? reminder.reminder_type;

/**
 * Returns a key that tells the reminder from all others. It changes if the reminder moves to another
 * time, or if the service replaces its local id (see `refreshReminders`).
 */
export const reminderKey = (reminder: DayReminder): string =>
  [idSpaceOf(reminder), reminderIdOf(reminder), reminder.time].join(' ');

/**
 * Returns the current state of reminders that were announced or skipped earlier, also if the service has
 * replaced their local ids since then. Leaves out those that were deleted, or moved to another time. No
 * current reminder stands for two earlier ones: a deleted pill must not pass for another one of the same
 * name.
 */
export function refreshReminders(
  earlier: readonly DayReminder[],
  remindersOn: (day: string) => readonly DayReminder[],
): DayReminder[] {
  const findCurrentOfSameKindAndTime = (reminder: DayReminder) =>
    remindersOn(dayOf(reminder.time)).filter(
      (other) => idSpaceOf(other) === idSpaceOf(reminder) && other.time === reminder.time,
    );
  const found = earlier.map((reminder) =>
    findCurrentOfSameKindAndTime(reminder).find((other) => reminderIdOf(other) === reminderIdOf(reminder)),
  );
  const known = new Set(found.flatMap((reminder) => (reminder ? reminderKey(reminder) : [])));
  return earlier.flatMap((reminder, place) => {
    const current =
      found[place] ??
      findCurrentOfSameKindAndTime(reminder).find(
        (other) => !known.has(reminderKey(other)) && isSameWithServiceId(reminder, other),
      );
    if (!current) return [];
    known.add(reminderKey(current));
    return current;
  });
}

/**
 * True if `before` has a local id, and `after` seems to be the same reminder with its new id from the
 * service: its name and plan are the same. The caller has compared their times.
 */
const isSameWithServiceId = (before: DayReminder, after: DayReminder): boolean =>
  isLocalId(Number(reminderIdOf(before))) &&
  !isLocalId(Number(reminderIdOf(after))) &&
  reminderName(before) === reminderName(after) &&
  before.stack_name === after.stack_name;

const aDay = 24 * 60 * 60_000;

/**
 * Returns when the notification of these reminders expires, in milliseconds since the epoch: a day after
 * the last of them. A phone that was off shows it until then, as nobody makes up for last week's pills.
 * Returns undefined, for no limit, if one of the medications isn't taken daily.
 */
export function findNotificationExpiry(reminders: readonly DayReminder[]): number | undefined {
  const isDoseNotTakenDaily = (reminder: DayReminder) =>
    reminder.reminder_type === 'supp_reminder' && !reminder.isDaily;
  if (reminders.length === 0 || reminders.some(isDoseNotTakenDaily)) return undefined;
  return Math.max(...reminders.map(({ time }) => parseTime(time).getTime())) + aDay;
}

/** True until the reminder is answered. A skipped one stays open. */
export const isOpen = ({ last_taken }: DayReminder): boolean => !last_taken;

/**
 * True if the reminder is open, but its hour had passed when its time was added, or when its plan's
 * reminders were switched on: nobody has missed it.
 */
export const wasAddedLate = (reminder: DayReminder): boolean =>
  reminder.reminder_type !== 'stack_reminder' && reminder.isFromBefore && isOpen(reminder);

/** Returns a key for the item of a reminder. Items of different kinds may have the same id. */
const itemKeyOf = (reminder: DayReminder): string =>
  'type' in reminder ? `${reminder.type} ${reminder.id}` : '';

/**
 * Leaves out the reminders that were added late (`wasAddedLate`), except for the last one of each item:
 * if an antibiotic is added at noon, the first dose is ticked there. Once a later dose is ticked, or due
 * by `dueBy`, that one is left out, too: tonight's dose would be ticked there.
 */
export function withoutTimesAddedLate(reminders: readonly DayReminder[], dueBy = ''): DayReminder[] {
  const hasLaterAnsweredOrAddedLate = (reminder: DayReminder) =>
    reminders.some(
      (other) =>
        itemKeyOf(other) === itemKeyOf(reminder) &&
        other.time > reminder.time &&
        (!isOpen(other) || wasAddedLate(other) || other.time <= dueBy),
    );
  return reminders.filter((reminder) => !wasAddedLate(reminder) || !hasLaterAnsweredOrAddedLate(reminder));
}

/**
 * True if the reminder counts in "4 of 8 done": a log entry can answer it, and it was due, or is done all
 * the same.
 */
export const countsForDay = (reminder: DayReminder): boolean =>
  kindOfReminder(reminder) !== undefined && !wasAddedLate(reminder);

/**
 * True if "4 of 8 done" is shown: more reminders count for the day than were added late. On a first day
 * on which most hours had passed, "0 of 1 done" would stand above the open circles of a whole morning.
 */
export const showsProgress = (reminders: readonly DayReminder[]): boolean =>
  reminders.filter(countsForDay).length > reminders.filter(wasAddedLate).length;
