// Whoever forgets a weekly dose finds nothing of it in the next day's list: it is told there until the next one is nearer.
import { dayOf, timeOf } from '../basics/dates';
import { areDaily } from '../planItems/scheduleRows';
import type { MedicationOccurrence } from '../records/dayReminders';
import type { RemindersPayload } from '../records/records';
import { reminderKey } from './announced';
import { doseMeantFor, timesAround } from './doseTimes';
import { occurrencesOn } from './occurrences';
import { lastDose } from './otherDoses';
import type { TakenIndex } from './takenIndex';

export interface MissedDose {
  dose: MedicationOccurrence;
  /** The day on which the medication was taken last. */
  last?: string;
}

const between = (from: string, until: string): number => timeOf(until).getTime() - timeOf(from).getTime();

/**
 * Of what doesn't come daily, the doses of earlier days for which one that is taken now would be meant. Less than two thirds of
 * the pause after the last one, nobody is led to take another.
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
      const isTooSoon = last && 3 * between(last, now) < 2 * between(dose.time, next);
      return isTooSoon ? [] : [{ dose, last: last && dayOf(last) }];
    });
}
