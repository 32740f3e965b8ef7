// A weekly dose that was forgotten isn't due on the next day any more. Today lists it until the next one is
// nearer.
import { dayOf, msBetween } from '../basics/dates';
import { takenAmount } from '../basics/doses';
import { isAsNeeded } from '../planItems/itemFacts';
import { areDaily } from '../planItems/scheduleRows';
import type { MedicationOccurrence } from '../records/dayReminders';
import type { MedicationReminder } from '../records/records';
import { reminderKey } from './reminderState';
import { findTimeOfDose, findTimesAround } from './doseTimes';
import { occurrencesOn } from './occurrences';
import { isTooSoon, findLastDose } from './dosesOfItem';
import { dayOfLastDose, findOtherDoses } from './otherDoses';
import type { TakenAmount } from './takenTexts';
import type { ReminderBook } from './takenIndex';

export interface MissedDose {
  dose: MedicationOccurrence;
  /** The day of the medication's last dose. */
  last?: string;
  /** All that was taken for this dose, if two people have caught up on it, unaware of each other. */
  taken?: readonly TakenAmount[];
}

/** Returns the medications that aren't taken daily. Leaves out those taken as needed: no dose can be missed. */
const findRareMedications = ({ reminders }: ReminderBook): MedicationReminder[] =>
  reminders.supp_reminders.filter((item) => !areDaily(item.tracker_frequency ?? []) && !isAsNeeded(item));

/**
 * Returns the missed doses of earlier days for which a dose taken now would count. Only medications that
 * aren't taken daily have one, at most one each. Leaves out a dose that would come too soon after the
 * last one.
 */
export function findMissedDoses(
  now: string,
  book: ReminderBook,
  isSkipped: (reminder: MedicationOccurrence) => boolean = () => false,
): MissedDose[] {
  const today = dayOf(now);
  // False if its plan's reminders were off that day: nothing was missed then.
  const isListedOnItsDay = (dose: MedicationOccurrence) =>
    occurrencesOn(dayOf(dose.time), book).some((reminder) => reminderKey(reminder) === reminderKey(dose));
  return findRareMedications(book).flatMap(({ id }): MissedDose[] => {
    const times = findTimesAround(id, today, book, isSkipped);
    const dose = findTimeOfDose(now, times)?.reminder;
    if (!dose || dayOf(dose.time) >= today || !isListedOnItsDay(dose)) return [];
    const last = findLastDose(id, today, book);
    const next = times.find(({ time }) => time > now)?.time ?? now;
    const isSoon = last && isTooSoon(msBetween(last.time, now), msBetween(dose.time, next));
    return isSoon ? [] : [{ dose, last: last && dayOfLastDose(last, id, book.reminders) }];
  });
}

/**
 * Returns a function that is true for the doses of `findMissedDoses`. They are only searched when it is first
 * called: most charts have no missed dose.
 */
export function createLateDoseCheck(
  ...search: Parameters<typeof findMissedDoses>
): (reminder: MedicationOccurrence) => boolean {
  let keys: ReadonlySet<string> | undefined;
  return (reminder) => {
    keys ??= new Set(findMissedDoses(...search).map(({ dose }) => reminderKey(dose)));
    return keys.has(reminderKey(reminder));
  };
}

/**
 * Returns the doses of earlier days that were taken more than once, and at least one of these times
 * today: no reminder of today shows that. Checks only medications that aren't taken daily.
 */
export function findDoubleCatchUps(now: string, book: ReminderBook): MissedDose[] {
  const today = dayOf(now);
  const times = findRareMedications(book).flatMap(({ id }) => findTimesAround(id, today, book));
  return times.flatMap(({ reminder: dose, answer }) => {
    if (!answer || dayOf(dose.time) >= today) return [];
    const besides = findOtherDoses(dose, book, now)?.besides ?? [];
    const all = [{ time: answer.time, amount: takenAmount(answer.dose) }, ...besides];
    return besides.length > 0 && all.some(({ time }) => dayOf(time) === today) ? [{ dose, taken: all }] : [];
  });
}
