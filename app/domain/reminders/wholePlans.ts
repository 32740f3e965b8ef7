import { sameId } from '../basics/same';
import type { DayReminder } from '../records/dayReminders';
import { wasAddedLate } from './reminderState';
import { canLogInBatch } from './answerKinds';

export const isWholePlan = ({ reminder_type }: DayReminder): boolean => reminder_type === 'stack_reminder';

/**
 * Returns the reminders that the tick of a whole plan answers: those of the plan at that time, answered
 * or not, that need no value or screen of their own (`canLogInBatch`). Reminders that were added late
 * need a tap of their own, unless the plan has no others then.
 */
export function findPlanParts(whole: DayReminder, due: readonly DayReminder[]): DayReminder[] {
  const parts = due.filter(
    (reminder) =>
      !isWholePlan(reminder) &&
      reminder.time === whole.time &&
      sameId(reminder.stack_id, whole.stack_id) &&
      canLogInBatch(reminder),
  );
  const awaited = parts.filter((part) => !wasAddedLate(part));
  return awaited.length > 0 ? awaited : parts;
}

/**
 * Marks a whole plan's reminder as done once each of its parts is, at the time of the last answer.
 * Without any parts, it stays open.
 */
export function completeWholePlans(due: DayReminder[]): DayReminder[] {
  if (!due.some(isWholePlan)) return due;
  return due.map((reminder) => {
    const parts = isWholePlan(reminder) ? findPlanParts(reminder, due) : [];
    const times = parts.map(({ last_taken }) => last_taken ?? '');
    return times.length > 0 && !times.includes('')
      ? { ...reminder, last_taken: times.sort().at(-1)! }
      : reminder;
  });
}

/** Puts whole plans last: they log what is still open by then, and nothing twice. */
export const sortWholePlansLast = (reminders: readonly DayReminder[]): DayReminder[] => [
  ...reminders.filter((reminder) => !isWholePlan(reminder)),
  ...reminders.filter(isWholePlan),
];
