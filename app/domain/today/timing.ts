import { joinWithCommas } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { dueTimeInSentence } from '@/i18n/relativeTimes';
import { addDays, byTime, dayOf, dayText, parseTime } from '../basics/dates';
import { sameId } from '../basics/same';
import { recordKindOf, type DayReminder } from '../records/dayReminders';
import { wasAddedLate, isOpen } from '../reminders/reminderState';
import { isDose } from '../reminders/doseAnswers';
import { findLastDose } from '../reminders/dosesOfItem';
import { toTakenAmounts } from '../reminders/otherDoses';
import { reminderName } from '../reminders/reminderTexts';
import { amountTakenAtText } from '../reminders/takenTexts';
import type { ReminderBook } from '../reminders/takenIndex';

const minute = 60_000;

/** Returns today's timestamp with the reminder's time of day. */
const timeToday = ({ time }: DayReminder, now: Date): number =>
  parseTime(`${dayText(now)} ${time.slice(11)}`).getTime();

/**
 * True if the reminder can be snoozed now: it is of today or an earlier day, and now is less than three
 * minutes from its time of day. Health records, as appointments, can't be snoozed.
 */
export const canSnooze = (reminder: DayReminder, now: Date): boolean =>
  !recordKindOf(reminder) &&
  dayOf(reminder.time) <= dayText(now) &&
  Math.abs(now.getTime() - timeToday(reminder, now)) < 3 * minute;

/**
 * Returns after how many milliseconds a snoozed reminder rings again: so many minutes after its time of
 * day today or, if they have passed, from now.
 */
export function snoozeDelay(reminder: DayReminder, minutes: number, now: Date): number {
  const left = timeToday(reminder, now) + minutes * minute - now.getTime();
  return left > 0 ? left : minutes * minute;
}

/** A medication can be taken this much earlier than planned, in milliseconds. */
const maxDoseLead = 4 * 60 * minute;

/**
 * True if it is too early to answer the reminder, so that the tap may be a mistake. A medication can be taken
 * up to four hours early; everything else has to be due.
 */
export function isTooEarly(reminder: DayReminder, now: Date): boolean {
  const early = isDose(reminder) ? maxDoseLead : 0;
  return parseTime(reminder.time).getTime() - now.getTime() > early;
}

/**
 * Returns the reminder's name and time: "Apixaban, 20:00". `day` is the current day, or that of the check-in;
 * times of other days include their day.
 */
export const nameAndTime = (reminder: DayReminder, day?: Date): string =>
  joinWithCommas([reminderName(reminder), dueTimeInSentence(parseTime(reminder.time), day)]);

/**
 * Returns the question before a reminder is answered early. For a medication, adds its last dose, as the user
 * may mean that one: "1 pill taken at 12:40 AM (for Tue)".
 */
export function getEarlyQuestion(reminder: DayReminder, book: ReminderBook): string {
  const { mark_taken_message_1: question } = translations;
  const last = isDose(reminder) && findLastDose(reminder.id, dayText(), book);
  if (!last) return question;
  const taken = toTakenAmounts([last], { planId: reminder.stack_id }, book.reminders);
  return `${question}\n${amountTakenAtText(taken, dayText())}`;
}

/**
 * Finds the dose that the user may mean when they tick a medication too early: the last one that isn't
 * too early now, if it is still open. After midnight, this may be the evening's.
 */
export function findPreviousOpenDose(
  reminder: DayReminder,
  occurrencesOn: (day: string) => readonly DayReminder[],
  now: Date,
): DayReminder | undefined {
  if (!isDose(reminder)) return undefined;
  const today = dayText(now);
  const last = [addDays(today, -1), today]
    .flatMap(occurrencesOn)
    .filter((dose) => isDose(dose) && sameId(dose.id, reminder.id) && !isTooEarly(dose, now))
    .sort(byTime)
    .at(-1);
  return last && isOpen(last) && !wasAddedLate(last) ? last : undefined;
}
