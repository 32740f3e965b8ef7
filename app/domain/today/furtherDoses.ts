import { timeOf } from '../basics/dates';
import { sameId } from '../basics/same';
import type { DayReminder, MedicationOccurrence } from '../records/dayReminders';
import { reminderKey } from '../reminders/announced';
import type { Dose } from '../reminders/dosesOfDay';

const apart = (one: string, other: string): number =>
  Math.abs(timeOf(one).getTime() - timeOf(other).getTime());

/**
 * When a medication was taken besides what was due, by the reminder that was answered nearest to it. Two phones, unaware of
 * each other, may have logged one dose twice: only the person can tell.
 */
export function furtherDoses(
  due: readonly DayReminder[],
  onDemand: readonly Dose[],
): ReadonlyMap<string, readonly string[]> {
  const times = new Map<string, string[]>();
  for (const { medication, time } of onDemand) {
    const [nearest] = due
      .filter(
        (one): one is MedicationOccurrence =>
          one.reminder_type === 'supp_reminder' && Boolean(one.last_taken) && sameId(one.id, medication?.id),
      )
      .sort((one, other) => apart(one.last_taken!, time) - apart(other.last_taken!, time));
    if (!nearest) continue;
    const key = reminderKey(nearest);
    times.set(key, [...(times.get(key) ?? []), time]);
  }
  return times;
}
