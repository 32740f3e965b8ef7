// Whoever forgets a weekly dose finds nothing of it in the next day's list: it is told there until the next one is nearer.
import { dayOf, timeBetween } from '../basics/dates';
import { areDaily } from '../planItems/scheduleRows';
import type { MedicationOccurrence } from '../records/dayReminders';
import type { RemindersPayload } from '../records/records';
import { reminderKey } from './announced';
import { doseMeantFor, timesAround } from './doseTimes';
import { occurrencesOn } from './occurrences';
import { isTooSoon, lastDose } from './otherDoses';
import type { TakenIndex } from './takenIndex';

export interface MissedDose {
  dose: MedicationOccurrence;
  /** The day on which the medication was taken last. */
  last?: string;
}

/**
 * Of what doesn't come daily, the doses of earlier days for which one that is taken now would be meant, unless that
 * came too soon after the last one.
 */
export function missedDoses(
  now: string,
  reminders: RemindersPayload,
  taken: TakenIndex,
  isSkipped: (reminder: MedicationOccurrence) => boolean = () => false,
): MissedDose[] {
  const today = dayOf(now);
  // While its plan's reminders were off, none was missed.
  const wasAsked = (dose: MedicationOccurrence) =>
    occurrencesOn(dayOf(dose.time), reminders, taken).some((one) => reminderKey(one) === reminderKey(dose));
  return reminders.supp_reminders
    .filter(({ tracker_frequency }) => !areDaily(tracker_frequency ?? []))
    .flatMap(({ id }): MissedDose[] => {
      const times = timesAround(id, today, reminders, taken, isSkipped);
      const dose = doseMeantFor(now, times)?.reminder;
      if (!dose || dayOf(dose.time) >= today || !wasAsked(dose)) return [];
      const last = lastDose(id, today, [reminders, taken])?.time;
      const next = times.find(({ time }) => time > now)?.time ?? now;
      const isSoon = last && isTooSoon(timeBetween(last, now), timeBetween(dose.time, next));
      return isSoon ? [] : [{ dose, last: last && dayOf(last) }];
    });
}
