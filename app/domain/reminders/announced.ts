import { dayOf } from '../dates';
import { reminderName } from './reminderTexts';
import type { DayReminder } from './types';

/** The reminders that a notification carries in its data. Where they can't be read, there are none. */
export function announcedIn({ data }: { data?: unknown }): DayReminder[] {
  try {
    const reminders: unknown = typeof data === 'string' ? JSON.parse(data) : data;
    return Array.isArray(reminders) ? reminders.filter((one) => typeof one?.time === 'string') : [];
  } catch {
    return [];
  }
}

const rowOf = (reminder: DayReminder): string =>
  String(reminder.reminder_type === 'stack_reminder' ? reminder.id : reminder.reminder_id);

/** Tells one reminder from all others, whatever its place in a list. */
export const reminderKey = (reminder: DayReminder): string =>
  [reminder.reminder_type, rowOf(reminder), reminder.time].join(' ');

/**
 * Announced reminders as they stand now, with their answers; those that were deleted since are left out. One that
 * the service has given other ids meanwhile is known by its name.
 */
export function asTheyStand(
  announced: readonly DayReminder[],
  occurrencesOn: (day: string) => readonly DayReminder[],
): DayReminder[] {
  return announced.flatMap((one) => {
    const due = occurrencesOn(dayOf(one.time)).filter(
      ({ reminder_type, time }) => reminder_type === one.reminder_type && time === one.time,
    );
    const current =
      due.find((other) => rowOf(other) === rowOf(one)) ??
      due.find((other) => reminderName(other) === reminderName(one));
    return current ?? [];
  });
}

/** Nothing in a log answers a plan's own reminder: it is open until its notification is dealt with. */
export const isOpen = (reminder: DayReminder): boolean =>
  reminder.reminder_type === 'stack_reminder' || !reminder.last_taken;
