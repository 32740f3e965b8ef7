// Whoever forgets a weekly dose finds nothing of it in the next day's list: it is told there until the next one is nearer.
import { dayOf, timeBetween } from '../basics/dates';
import { takenAmount } from '../basics/doses';
import { isAsNeeded } from '../planItems/itemFacts';
import { areDaily } from '../planItems/scheduleRows';
import type { MedicationOccurrence } from '../records/dayReminders';
import type { MedicationReminder } from '../records/records';
import { reminderKey } from './announced';
import { doseMeantFor, timesAround } from './doseTimes';
import { occurrencesOn } from './occurrences';
import { isTooSoon, lastDose } from './dosesOfItem';
import { dayOfLast, otherDoses } from './otherDoses';
import type { TakenAmount } from './takenAt';
import type { ReminderBook } from './takenIndex';

export interface MissedDose {
  dose: MedicationOccurrence;
  /** The day of the medication's last dose. */
  last?: string;
  /** Two people have caught it up, unaware of each other. */
  taken?: readonly TakenAmount[];
}

/** What doesn't come daily. Whoever takes something only when they need it has missed none. */
const notDaily = ({ reminders }: ReminderBook): MedicationReminder[] =>
  reminders.supp_reminders.filter((item) => !areDaily(item.tracker_frequency ?? []) && !isAsNeeded(item));

/**
 * Of what doesn't come daily, the doses of earlier days for which one that is taken now would be meant, unless that
 * came too soon after the last one.
 */
export function missedDoses(
  now: string,
  book: ReminderBook,
  isSkipped: (reminder: MedicationOccurrence) => boolean = () => false,
): MissedDose[] {
  const today = dayOf(now);
  // While its plan's reminders were off, none was missed.
  const wasAsked = (dose: MedicationOccurrence) =>
    occurrencesOn(dayOf(dose.time), book).some((one) => reminderKey(one) === reminderKey(dose));
  return notDaily(book).flatMap(({ id }): MissedDose[] => {
    const times = timesAround(id, today, book, isSkipped);
    const dose = doseMeantFor(now, times)?.reminder;
    if (!dose || dayOf(dose.time) >= today || !wasAsked(dose)) return [];
    const last = lastDose(id, today, book);
    const next = times.find(({ time }) => time > now)?.time ?? now;
    const isSoon = last && isTooSoon(timeBetween(last.time, now), timeBetween(dose.time, next));
    return isSoon ? [] : [{ dose, last: last && dayOfLast(last, id, book.reminders) }];
  });
}

/** Doses of earlier days that were caught up twice, the last time today: no row of today tells that two were taken. */
export function caughtUpTwice(now: string, book: ReminderBook): MissedDose[] {
  const today = dayOf(now);
  const times = notDaily(book).flatMap(({ id }) => timesAround(id, today, book));
  return times.flatMap(({ reminder: dose, answer }) => {
    if (!answer || dayOf(dose.time) >= today) return [];
    const besides = otherDoses(dose, book, now)?.besides ?? [];
    const all = [{ time: answer.time, amount: takenAmount(answer.dose) }, ...besides];
    return besides.length > 0 && all.some(({ time }) => dayOf(time) === today) ? [{ dose, taken: all }] : [];
  });
}
