// Whoever forgets a weekly dose finds nothing of it in the next day's list: it is told there until the next one is nearer.
import { dayOf, timeBetween } from '../basics/dates';
import { takenAmount } from '../basics/doses';
import { areDaily } from '../planItems/scheduleRows';
import type { MedicationOccurrence } from '../records/dayReminders';
import type { MedicationReminder, RemindersPayload } from '../records/records';
import { reminderKey } from './announced';
import { doseMeantFor, timesAround } from './doseTimes';
import { occurrencesOn } from './occurrences';
import { isTooSoon, lastDose, otherDoses } from './otherDoses';
import type { TakenAmount } from './takenAt';
import type { TakenIndex } from './takenIndex';

export interface MissedDose {
  dose: MedicationOccurrence;
  /** The day on which the medication was taken last. */
  last?: string;
  /** Two people have caught it up, unaware of each other. */
  taken?: readonly TakenAmount[];
}

const notDaily = ({ supp_reminders }: RemindersPayload): MedicationReminder[] =>
  supp_reminders.filter(({ tracker_frequency }) => !areDaily(tracker_frequency ?? []));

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
  return notDaily(reminders).flatMap(({ id }): MissedDose[] => {
    const times = timesAround(id, today, reminders, taken, isSkipped);
    const dose = doseMeantFor(now, times)?.reminder;
    if (!dose || dayOf(dose.time) >= today || !wasAsked(dose)) return [];
    const last = lastDose(id, today, [reminders, taken])?.time;
    const next = times.find(({ time }) => time > now)?.time ?? now;
    const isSoon = last && isTooSoon(timeBetween(last, now), timeBetween(dose.time, next));
    return isSoon ? [] : [{ dose, last: last && dayOf(last) }];
  });
}

/** Doses of earlier days that were caught up twice, the last time today: no row of today tells that two were taken. */
export function caughtUpTwice(now: string, reminders: RemindersPayload, taken: TakenIndex): MissedDose[] {
  const today = dayOf(now);
  const times = notDaily(reminders).flatMap(({ id }) => timesAround(id, today, reminders, taken));
  return times.flatMap(({ reminder: dose, answer }) => {
    if (!answer || dayOf(dose.time) >= today) return [];
    const besides = otherDoses(dose, reminders, taken, now)?.besides ?? [];
    const all = [{ time: answer.time, amount: takenAmount(answer.dose) }, ...besides];
    return besides.length > 0 && all.some(({ time }) => dayOf(time) === today) ? [{ dose, taken: all }] : [];
  });
}
