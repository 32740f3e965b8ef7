// A logged dose names its reminder, and when that was due (`reminder_id`, `reminder_time`). It answers that
// reminder and no other.
import { addDays, byTime, dayOf, isInNight, isDueLastEvening } from '../basics/dates';
import { sameId } from '../basics/same';
import { isStepOfSameDose } from '../planItems/steps';
import type { DayReminder, MedicationOccurrence } from '../records/dayReminders';
import type { RemindersPayload } from '../records/records';
import { reminderKey } from './reminderState';
import { isOfItem } from './dosesOfItem';
import { reminderOfDeletedTime, plannedOn } from './dueOn';
import {
  maxDaysAwayOfRareDose,
  maxDaysAway,
  type ReminderBook,
  type TakenDose,
  type TakenIndex,
} from './takenIndex';

export const isDose = (reminder: DayReminder): reminder is MedicationOccurrence =>
  reminder.reminder_type === 'supp_reminder';

/**
 * Returns the planned doses of a medication on a day, in order and without their answers, also while its
 * plan's reminders are off.
 */
export const findPlannedDoses = (
  day: string,
  itemId: unknown,
  reminders: RemindersPayload,
): MedicationOccurrence[] =>
  plannedOn(day, reminders)
    .filter(isDose)
    .filter(({ id }) => sameId(id, itemId))
    .sort(byTime);

/** The dose that answers each reminder, by `reminderKey`. */
type DoseAnswers = ReadonlyMap<string, TakenDose>;

interface Answered {
  answers: DoseAnswers;
  /** Doses that were taken, but whose reminder times are deleted by now. */
  deleted: readonly MedicationOccurrence[];
}

const answersByDay = new WeakMap<TakenIndex, WeakMap<RemindersPayload, Map<string, Answered>>>();

/** Returns the doses that answer the reminders of a day, also while a plan's reminders are off. */
export const doseAnswersOn = (day: string, book: ReminderBook): DoseAnswers =>
  findAnswersOnce(day, book).answers;

/**
 * Returns the reminders of doses that were taken although they aren't due that day any more: the phone
 * hadn't heard yet that the medication was stopped. They stay listed, so that nobody gives the next dose
 * too early.
 */
export const findTakenDeletedDoses = (day: string, book: ReminderBook): readonly MedicationOccurrence[] =>
  findAnswersOnce(day, book).deleted;

/** Returns the answers of a day from a cache, as every screen asks for them. */
function findAnswersOnce(day: string, book: ReminderBook): Answered {
  const { reminders, taken } = book;
  const byReminders = answersByDay.get(taken) ?? new WeakMap<RemindersPayload, Map<string, Answered>>();
  const days = byReminders.get(reminders) ?? new Map<string, Answered>();
  answersByDay.set(taken, byReminders.set(reminders, days));
  const found = days.get(day) ?? findAnswers(day, book);
  days.set(day, found);
  return found;
}

/**
 * Finds the first dose that names each reminder, and the taken doses whose reminder time was deleted. If
 * the medication was deleted and added again, the dose answers the new reminder at the same time in the
 * same plan.
 */
function findAnswers(day: string, { reminders, taken }: ReminderBook): Answered {
  const deleted: MedicationOccurrence[] = [];
  const due = plannedOn(day, reminders).filter(isDose);
  const answers = new Map<string, TakenDose>();
  const isUnanswered = (reminder: MedicationOccurrence) => !answers.has(reminderKey(reminder));
  // A dose that comes every few weeks may be taken weeks away from its day.
  const isRare = due.some(({ isDaily }) => !isDaily);
  for (const takenDose of taken.dosesForRemindersOf(day, isRare ? maxDaysAwayOfRareDose : maxDaysAway)) {
    const { reminder_id, reminder_time, item_id } = takenDose.dose;
    // The medication or its reminder was deleted, and added again for the same time or on the same day.
    const isSameDoseAddedAgain = (other: MedicationOccurrence) =>
      (other.time === reminder_time || wasAddedInPlaceOf(reminder_id, other, reminders)) &&
      isUnanswered(other) &&
      isOfItem(takenDose, other.id, reminders) &&
      (sameId(other.id, item_id) || sameId(other.stack_id, takenDose.planId));
    const named =
      due.find((other) => sameId(other.reminder_id, reminder_id)) ?? due.find(isSameDoseAddedAgain);
    const deletedReminder = named ? undefined : findDeletedReminder(takenDose, day, reminders);
    const answered = named ?? deletedReminder;
    if (!answered || !isUnanswered(answered)) continue;
    answers.set(reminderKey(answered), takenDose);
    if (deletedReminder) deleted.push(deletedReminder);
  }
  return { answers, deleted };
}

/** True if the reminder's time continues the dose of a time that was deleted on the reminder's day. */
function wasAddedInPlaceOf(
  deletedId: unknown,
  { id: itemId, reminder_id, time }: MedicationOccurrence,
  { supp_reminders }: RemindersPayload,
): boolean {
  const item = supp_reminders.find(({ id }) => sameId(id, itemId));
  const deleted = item?.past_times?.find(
    ({ id, deleted_on }) => sameId(id, deletedId) && deleted_on === dayOf(time),
  );
  const added = item?.tracker_frequency?.find(({ id }) => sameId(id, reminder_id));
  return Boolean(deleted && added && isStepOfSameDose(added, deleted));
}

/**
 * Returns the deleted reminder that a dose names. Returns undefined if the whole medication is deleted,
 * if the hour was only moved over midnight, to the next or the previous day, or if the dose was taken
 * before `day`.
 */
function findDeletedReminder(
  { dose, time: takenOn }: TakenDose,
  day: string,
  reminders: RemindersPayload,
): MedicationOccurrence | undefined {
  const { item_id, reminder_id, reminder_time } = dose;
  const item = reminders.supp_reminders.find(({ id }) => sameId(id, item_id));
  if (!item || !reminder_id || !reminder_time || dayOf(takenOn) < day) return undefined;
  // True if this is the named reminder, moved over midnight to another hour of the same night.
  const isOtherHourOfThatNight = ({ time, reminder_id: id }: MedicationOccurrence) =>
    sameId(id, reminder_id) &&
    (isDueLastEvening(time, reminder_time) || isDueLastEvening(reminder_time, time));
  const isMoved = [-1, 1].some((away) =>
    findPlannedDoses(addDays(day, away), item.id, reminders).some(isOtherHourOfThatNight),
  );
  return isMoved ? undefined : reminderOfDeletedTime(item, reminder_id, reminder_time);
}

/**
 * True if tonight's dose was already taken at its other hour. If a reminder is moved over midnight, it
 * comes in the evening and once more that night, but a night has only one dose. For a reminder that was
 * added after its hour, any dose of the medication counts.
 */
export function wasTakenThatNight(
  { time, reminder_id, id, isFromBefore }: MedicationOccurrence,
  { taken }: Pick<ReminderBook, 'taken'>,
): boolean {
  const otherDay = addDays(dayOf(time), isInNight(time) ? -1 : 1);
  return taken.dosesForRemindersOf(otherDay).some(({ dose }) => {
    const [evening, night] = [time, dose.reminder_time ?? ''].sort();
    const isSameDose = sameId(dose.reminder_id, reminder_id) || (isFromBefore && sameId(dose.item_id, id));
    return isSameDose && isDueLastEvening(evening, night);
  });
}
