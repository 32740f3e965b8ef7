import { commaText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { dueInLine } from '@/i18n/when';
import { addDays, byTime, dayOf, dayText, timeOf } from '../basics/dates';
import { sameId } from '../basics/same';
import { recordOf, type DayReminder } from '../records/dayReminders';
import { wasAddedLate, isOpen } from '../reminders/reminderState';
import { isDose } from '../reminders/doseAnswers';
import { findLastDose } from '../reminders/dosesOfItem';
import { toTakenAmounts } from '../reminders/otherDoses';
import { reminderName } from '../reminders/reminderTexts';
import { amountTakenAtText } from '../reminders/takenTexts';
import type { ReminderBook } from '../reminders/takenIndex';

const minute = 60_000;

/** The clock time of the reminder, today. */
const timeToday = ({ time }: DayReminder, now: Date): number =>
  timeOf(`${dayText(now)} ${time.slice(11)}`).getTime();

/** Within three minutes of its time a reminder can be put off; a visit to the doctor can't, nor one of a later day. */
export const canSnooze = (reminder: DayReminder, now: Date): boolean =>
  !recordOf(reminder) &&
  dayOf(reminder.time) <= dayText(now) &&
  Math.abs(now.getTime() - timeToday(reminder, now)) < 3 * minute;

/** How long until it comes again: so many minutes after its time or, when those have passed, from now. */
export function snoozeDelay(reminder: DayReminder, minutes: number, now: Date): number {
  const left = timeToday(reminder, now) + minutes * minute - now.getTime();
  return left > 0 ? left : minutes * minute;
}

/** A medication may be taken so much earlier, all else has its hour. */
const earlyDose = 4 * 60 * minute;

/** Whether it lies ahead, so that a touch may be a slip. */
export function isAhead(reminder: DayReminder, now: Date): boolean {
  const early = isDose(reminder) ? earlyDose : 0;
  return timeOf(reminder.time).getTime() - now.getTime() > early;
}

/** Which one it is: "Apixaban, 20:00". In the check-in of another day, what is due today says its own. */
export const nameAndTime = (reminder: DayReminder, day?: Date): string =>
  commaText([reminderName(reminder), dueInLine(timeOf(reminder.time), day)]);

/** What is asked before it is logged early. "1 pill taken at 12:40 AM (for Tue)": what was just logged may be the one that is meant. */
export function earlyText(reminder: DayReminder, book: ReminderBook): string {
  const { mark_taken_message_1: question } = translations;
  const last = isDose(reminder) && findLastDose(reminder.id, dayText(), book);
  if (!last) return question;
  const taken = toTakenAmounts([last], { planId: reminder.stack_id }, book.reminders);
  return `${question}\n${amountTakenAtText(taken, dayText())}`;
}

/**
 * The dose that may be meant by a touch on one that lies ahead: the medication's last one before it, while that is open.
 * After midnight it is one of the evening.
 */
export function doseBefore(
  reminder: DayReminder,
  dueOn: (day: string) => readonly DayReminder[],
  now: Date,
): DayReminder | undefined {
  if (!isDose(reminder)) return undefined;
  const today = dayText(now);
  const last = [addDays(today, -1), today]
    .flatMap(dueOn)
    .filter((one) => isDose(one) && sameId(one.id, reminder.id) && !isAhead(one, now))
    .sort(byTime)
    .at(-1);
  return last && isOpen(last) && !wasAddedLate(last) ? last : undefined;
}
