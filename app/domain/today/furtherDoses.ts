import { timeOf } from '../basics/dates';
import { sameId } from '../basics/same';
import type { DayReminder, MedicationOccurrence } from '../records/dayReminders';
import { reminderKey } from '../reminders/announced';
import type { DoseOnDemand } from '../reminders/dosesOfDay';
import { takenAmount } from './loggedValue';
import type { TakenAmount } from './takenAt';

const apart = (one: string, other: string): number =>
  Math.abs(timeOf(one).getTime() - timeOf(other).getTime());

/**
 * What was taken of a medication besides what was due, by the reminder that was answered nearest to it. Two phones, unaware of
 * each other, may have logged one dose twice: only the person can tell.
 */
export function furtherDoses(
  due: readonly DayReminder[],
  onDemand: readonly DoseOnDemand[],
): ReadonlyMap<string, readonly TakenAmount[]> {
  const further = new Map<string, TakenAmount[]>();
  for (const { medication, time, dose } of onDemand) {
    const [nearest] = due
      .filter(
        (one): one is MedicationOccurrence =>
          one.reminder_type === 'supp_reminder' && Boolean(one.last_taken) && sameId(one.id, medication?.id),
      )
      .sort((one, other) => apart(one.last_taken!, time) - apart(other.last_taken!, time));
    if (!nearest) continue;
    const key = reminderKey(nearest);
    further.set(key, [...(further.get(key) ?? []), { time, amount: takenAmount(dose) }]);
  }
  return further;
}
