// The reminders of a day, and whether they were answered.
import { dayOf } from '../basics/dates';
import { sameId } from '../basics/same';
import { trackerOfItemType } from '../catalogues/trackers';
import { getAnsweredDay } from '../logs/loggedLists';
import { areRemindersOn, wereSwitchedOffOn } from '../plans/silentDays';
import type { DayReminder } from '../records/dayReminders';
import { isOpen, reminderKey } from './reminderState';
import { doseAnswersOn, isDose, findTakenDeletedDoses, wasTakenThatNight } from './doseAnswers';
import { ignoreSilentDays, dueOn, plannedOn } from './dueOn';
import { matchUnlinkedEntries, type UnlinkedEntry } from './unlinkedEntries';
import { findAnsweredInOtherPlan, applyAnswersOfOtherPlans } from './answersOfOtherPlans';
import type { ReminderBook, TakenDose } from './takenIndex';
import { completeWholePlans } from './wholePlans';

/**
 * Returns the reminders of a day, with their answers, but without plans whose reminders are off now. The
 * open ones ring.
 */
export function findRingingReminders(day: string, book: ReminderBook): DayReminder[] {
  const { supp_reminders, plan_reminders, stack_reminders } = book.reminders;
  const silent = [...supp_reminders, ...plan_reminders, ...stack_reminders].filter(
    (row) => !areRemindersOn(row),
  );
  const plans = new Set(silent.map(({ stack_id }) => String(stack_id)));
  const due = occurrencesOn(day, book);
  return plans.size > 0 ? due.filter(({ stack_id }) => !plans.has(String(stack_id))) : due;
}

/**
 * Returns the reminders of a day, open and answered, with their answers. Leaves out plans whose
 * reminders were off at the end of that day. If they were turned off on that very day, those answered by
 * then stay.
 */
export function occurrencesOn(day: string, book: ReminderBook): DayReminder[] {
  const due = withOwnAnswers(day, book);
  const inPlans = findRemindersOfAllPlans(day, book, due);
  return completeWholePlans(applyAnswersOfOtherPlans(due, inPlans, book.reminders.others_plans));
}

/**
 * Returns a day's reminders of all plans, on or off, with the answers of `withOwnAnswers`: a value that
 * was measured for a plan still counts when that plan's reminders are off. `known`, the result for the
 * plans that are on, is returned if none is off.
 */
function findRemindersOfAllPlans(
  day: string,
  { reminders, taken }: ReminderBook,
  known?: DayReminder[],
): DayReminder[] {
  const all = ignoreSilentDays(reminders);
  return known && all === reminders ? known : withOwnAnswers(day, { reminders: all, taken });
}

/**
 * Returns a day's reminders. Those that are answered have their entry, which names them or fits by name
 * and time. Answers of other plans aren't applied yet.
 */
function withOwnAnswers(day: string, book: ReminderBook): DayReminder[] {
  const due = withNamedAnswers(day, book);
  const unlinked = findUnlinkedAnswers(due, day, book);
  return due.map((reminder) => withAnswer(reminder, unlinked.get(reminder)));
}

/**
 * Returns the reminder with its answer. Without an answer, and for whole plans, returns the same object,
 * so that its row isn't drawn again.
 */
const withAnswer = (
  reminder: DayReminder,
  answer: { time: string; logId: number } | undefined,
): DayReminder =>
  answer && reminder.reminder_type !== 'stack_reminder'
    ? { ...reminder, last_taken: answer.time, log_id: answer.logId }
    : reminder;

/**
 * Returns a day's reminders, each with the entry that names it. Includes taken doses whose reminder time
 * was deleted. Leaves out an open dose that moved over midnight and was taken at its other hour.
 */
function withNamedAnswers(day: string, book: ReminderBook): DayReminder[] {
  const { reminders, taken } = book;
  const doses = doseAnswersOn(day, book);
  const withNamedAnswer = (reminder: DayReminder) => {
    if (reminder.reminder_type === 'stack_reminder') return reminder;
    if (isDose(reminder)) return withAnswer(reminder, doses.get(reminderKey(reminder)));
    const { type, reminder_id, plan_name } = reminder;
    return withAnswer(reminder, taken.answerTo(trackerOfItemType(type)?.kind, reminder_id, day, plan_name));
  };
  const { supp_reminders, plan_reminders } = reminders;
  const turnedOff = [...supp_reminders, ...plan_reminders].filter((row) => wereSwitchedOffOn(row, day));
  // False for an open dose that moved over midnight and was taken at its other hour.
  const isStillListed = (reminder: DayReminder) =>
    !isDose(reminder) || !isOpen(reminder) || !wasTakenThatNight(reminder, book);
  const due = [...dueOn(day, reminders), ...findTakenDeletedDoses(day, book)]
    .map(withNamedAnswer)
    .filter(isStillListed);
  if (turnedOff.length === 0) return due;
  // If a plan's reminders were turned off that day, those that were answered by then stay listed. An item
  // that came from another plan since may only have been off there: the plan's other reminders are still
  // due.
  const known = new Set(due.map(reminderKey));
  // True for a reminder that `due` lacks because its plan was turned off.
  const isMissingFromTurnedOffPlan = (reminder: DayReminder) =>
    !known.has(reminderKey(reminder)) && turnedOff.some((row) => sameId(row.stack_id, reminder.stack_id));
  const ofTurnedOffPlans = plannedOn(day, reminders).filter(isMissingFromTurnedOffPlan).map(withNamedAnswer);
  return [...due, ...ofTurnedOffPlans.filter((reminder) => !isOpen(reminder))];
}

/** Returns the open reminders that entries answer without naming them, each with its entry. */
const findUnlinkedAnswers = (
  due: readonly DayReminder[],
  day: string,
  { reminders, taken }: ReminderBook,
): Map<DayReminder, UnlinkedEntry> =>
  matchUnlinkedEntries(day, due, taken.unlinkedEntriesOn, {
    others_plans: reminders.others_plans,
    plannedOn: (other) => plannedOn(other, reminders),
  });

/**
 * Returns the entry that answers a reminder without naming it, such as a value from a watch; undefined
 * if there is none.
 */
export function findUnlinkedAnswer(reminder: DayReminder, book: ReminderBook): UnlinkedEntry | undefined {
  const day = dayOf(reminder.time);
  const answers = findUnlinkedAnswers(withNamedAnswers(day, book), day, book);
  return [...answers].find(([answered]) => reminderKey(answered) === reminderKey(reminder))?.[1];
}

/**
 * Returns the answered reminder of another plan that also answers this one, as the mood of the same
 * person. Returns undefined for doses: they need their own answer.
 */
export const findAnswerOfOtherPlan = (reminder: DayReminder, book: ReminderBook): DayReminder | undefined =>
  findAnsweredInOtherPlan(
    reminder,
    findRemindersOfAllPlans(dayOf(reminder.time), book),
    book.reminders.others_plans,
  );

/**
 * True if the dose answers a reminder of `occurrencesOn`. Otherwise it counts as taken on demand, also
 * if its plan's reminders were off.
 */
export function answersReminder(dose: TakenDose, book: ReminderBook): boolean {
  // Return early: charts ask this for the extra doses of years.
  if (!dose.dose.reminder_id) return false;
  const day = getAnsweredDay(dose.dose, dose.time);
  const answers = doseAnswersOn(day, book);
  return withNamedAnswers(day, book).some((reminder) => answers.get(reminderKey(reminder)) === dose);
}
