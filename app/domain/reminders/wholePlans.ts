import { sameId } from '../basics/same';
import type { DayReminder } from '../records/dayReminders';
import { nobodyWaitsFor } from './announced';
import { isTakenTogether } from './answers';

export const isWhole = ({ reminder_type }: DayReminder): boolean => reminder_type === 'stack_reminder';

/**
 * What the mark of a whole plan is about: all of it that is taken or done at its time. What was added after that is for a touch of
 * its own, unless the plan has nothing else then.
 */
export function partsOf(whole: DayReminder, due: readonly DayReminder[]): DayReminder[] {
  const parts = due.filter(
    (one) =>
      !isWhole(one) &&
      one.time === whole.time &&
      sameId(one.stack_id, whole.stack_id) &&
      isTakenTogether(one),
  );
  const awaited = parts.filter((one) => !nobodyWaitsFor(one));
  return awaited.length > 0 ? awaited : parts;
}

/** A day's reminders; a whole plan is done once each of its parts is. */
export function withWholePlans(due: DayReminder[]): DayReminder[] {
  if (!due.some(isWhole)) return due;
  return due.map((reminder) => {
    const parts = isWhole(reminder) ? partsOf(reminder, due) : [];
    const times = parts.map(({ last_taken }) => last_taken ?? '');
    return times.length > 0 && !times.includes('')
      ? { ...reminder, last_taken: times.sort().at(-1)! }
      : reminder;
  });
}

/** Of several marks, that of a whole plan comes last: it logs what is still open, and nothing twice. */
export const wholePlansLast = (reminders: readonly DayReminder[]): DayReminder[] => [
  ...reminders.filter((one) => !isWhole(one)),
  ...reminders.filter(isWhole),
];
