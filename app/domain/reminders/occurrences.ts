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
 * Returns the reminders that a day's notifications are about. Those of a plan whose reminders are off by
 * now don't ring.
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

/** Returns all reminders of a day, with their answers. */
export function occurrencesOn(day: string, book: ReminderBook): DayReminder[] {
  const due = withOwnAnswers(day, book);
  const inPlans = answeredInPlans(day, book, due);
  return completeWholePlans(applyAnswersOfOtherPlans(due, inPlans, book.reminders.others_plans));
}

/**
 * Returns a day's reminders with the answers of all plans. A value that was measured for a plan still
 * counts when that plan's reminders are off.
 */
function answeredInPlans(
  day: string,
  { reminders, taken }: ReminderBook,
  due?: DayReminder[],
): DayReminder[] {
  const all = ignoreSilentDays(reminders);
  return due && all === reminders ? due : withOwnAnswers(day, { reminders: all, taken });
}

/** Returns a day's reminders, each with the entry that answers it directly. */
function withOwnAnswers(day: string, book: ReminderBook): DayReminder[] {
  const due = withNamedAnswers(day, book);
  const unlinked = findUnlinkedAnswers(due, day, book);
  return due.map((reminder) => withAnswer(reminder, unlinked.get(reminder)));
}

/** Returns the same object while the reminder is open, so that its row isn't drawn again. */
const withAnswer = (
  reminder: DayReminder,
  answer: { time: string; logId: number } | undefined,
): DayReminder =>
  answer && reminder.reminder_type !== 'stack_reminder'
    ? { ...reminder, last_taken: answer.time, log_id: answer.logId }
    : reminder;

/** Returns a day's reminders with the entries that name them. */
function withNamedAnswers(day: string, book: ReminderBook): DayReminder[] {
  const { reminders, taken } = book;
  const doses = doseAnswersOn(day, book);
  const answered = (reminder: DayReminder) => {
    if (reminder.reminder_type === 'stack_reminder') return reminder;
    if (isDose(reminder)) return withAnswer(reminder, doses.get(reminderKey(reminder)));
    const { type, reminder_id, plan_name } = reminder;
    return withAnswer(reminder, taken.answerTo(trackerOfItemType(type)?.kind, reminder_id, day, plan_name));
  };
  const { supp_reminders, plan_reminders } = reminders;
  const turnedOff = [...supp_reminders, ...plan_reminders].filter((row) => wereSwitchedOffOn(row, day));
  const isAsked = (reminder: DayReminder) =>
    !isDose(reminder) || !isOpen(reminder) || !wasTakenThatNight(reminder, book);
  const due = [...dueOn(day, reminders), ...findTakenDeletedDoses(day, book)].map(answered).filter(isAsked);
  if (turnedOff.length === 0) return due;
  // If a plan's reminders were turned off that day, those that were answered by then stay listed. An item
  // that came from another plan since may only have been off there: the plan's other reminders are still
  // due.
  const known = new Set(due.map(reminderKey));
  const isOfTurnedOffPlan = (reminder: DayReminder) =>
    !known.has(reminderKey(reminder)) && turnedOff.some((row) => sameId(row.stack_id, reminder.stack_id));
  const before = plannedOn(day, reminders).filter(isOfTurnedOffPlan).map(answered);
  return [...due, ...before.filter((reminder) => !isOpen(reminder))];
}

const findUnlinkedAnswers = (
  due: readonly DayReminder[],
  day: string,
  { reminders, taken }: ReminderBook,
): Map<DayReminder, UnlinkedEntry> =>
  matchUnlinkedEntries(day, due, taken.unlinkedOn, {
    others_plans: reminders.others_plans,
    dueOn: (other) => plannedOn(other, reminders),
  });

/** Returns the entry that answers a reminder without naming it. */
export function findUnlinkedAnswer(reminder: DayReminder, book: ReminderBook): UnlinkedEntry | undefined {
  const day = dayOf(reminder.time);
  const answers = findUnlinkedAnswers(withNamedAnswers(day, book), day, book);
  return [...answers].find(([answered]) => reminderKey(answered) === reminderKey(reminder))?.[1];
}

/** Returns the answered reminder of another plan that also answers this one. */
export const findAnswerOfOtherPlan = (reminder: DayReminder, book: ReminderBook): DayReminder | undefined =>
  findAnsweredInOtherPlan(reminder, answeredInPlans(dayOf(reminder.time), book), book.reminders.others_plans);

/** True if the dose answers a reminder. Otherwise it was taken on demand. */
export function answersReminder(dose: TakenDose, book: ReminderBook): boolean {
  // Return early: charts ask this for the extra doses of years.
  if (!dose.dose.reminder_id) return false;
  const day = getAnsweredDay(dose.dose, dose.time);
  const answers = doseAnswersOn(day, book);
  return withNamedAnswers(day, book).some((reminder) => answers.get(reminderKey(reminder)) === dose);
}
