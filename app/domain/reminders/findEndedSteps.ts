import { clockOf, firstDayOf, lastDayOf, scheduleKindOf, weekdaysOf } from '../planItems/scheduleRows';
import { findNextStep, lastDayBefore } from '../planItems/steps';
import type { ReminderTime } from '../records/records';
import { hoursAway } from './newDraftBeside';

/**
 * Returns the dose that a new one follows if the user wasn't asked: it began before the new one, ends right
 * before it, or earlier at the same hour, has no next step, and isn't for other weekdays. Returns at most one.
 */
export function findEndedSteps(requested: ReminderTime, times: readonly ReminderTime[]): ReminderTime[] {
  const isFollowedByNewDose = (time: ReminderTime) => {
    const [end, last] = [lastDayOf(time), lastDayBefore(requested, time)];
    // One more dose at midnight belongs to the night before, but isn't followed by that day's evening dose.
    const hasBegunBefore = firstDayOf(time) < firstDayOf(requested);
    const isUnfollowed =
      end !== undefined && !findNextStep(time, times) && !areOnDifferentWeekdays(time, requested);
    return (
      hasBegunBefore && isUnfollowed && (end === last || (end < last && clockOf(time) === clockOf(requested)))
    );
  };
  return times
    .filter(isFollowedByNewDose)
    .sort(
      (a, b) =>
        lastDayOf(b)!.localeCompare(lastDayOf(a)!) || hoursAway(a, requested) - hoursAway(b, requested),
    )
    .slice(0, 1);
}

/**
 * True if they share no weekday, and at least one of them has several: "Mon to Fri" and "Sat, Sun". Two
 * weekly doses don't count: one of them may just have another day.
 */
export function areOnDifferentWeekdays(time: ReminderTime, other: ReminderTime): boolean {
  const [a, b] = [time, other].map((time) =>
    scheduleKindOf(time) === 'Weekly' ? weekdaysOf(time) : [1, 1, 1, 1, 1, 1, 1],
  );
  const isShared = a.some((isOn, weekday) => isOn === 1 && b[weekday] === 1);
  return !isShared && [a, b].some((days) => days.filter(Boolean).length > 1);
}
