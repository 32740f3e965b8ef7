// What else was taken of a medication: said beside its reminder on Today, in its notification, and where that leads.
import { daysIn } from '../basics/dateRange';
import { addDays, dayOf, daysBetween, timeBetween } from '../basics/dates';
import { takenAmount } from '../basics/doses';
import { sameId } from '../basics/same';
import { answeredDay } from '../logs/loggedLists';
import type { DayReminder, MedicationOccurrence } from '../records/dayReminders';
import type { RemindersPayload } from '../records/records';
import { reminderKey } from './announced';
import { doseAnswersOn, isDose, timesOn } from './doseAnswers';
import { countsAsItem, isOfItem, isOfMedication, isTooSoon, lastDose } from './dosesOfItem';
import { nearestDay } from './dueOn';
import type { TakenAmount } from './takenAt';
import { farReach, reach, type ReminderBook, type TakenDose, type TakenIndex } from './takenIndex';

export interface OtherDoses {
  /** Besides the one that answers the reminder. */
  besides: readonly TakenAmount[];
  /** The day on which what doesn't come daily was taken last, while it is open. */
  last?: string;
  /** What stands in a check-in that wasn't saved yet, while it is open. */
  unsaved?: readonly TakenAmount[];
}

const aDay = 24 * 3_600_000;
const halfADay = aDay / 2;

/** A dose beside which others may be told. */
interface Asked {
  itemId: unknown;
  due: string;
  /** When it is taken: what is overdue is asked for now, until its time comes again. */
  at: string;
  isOpen: boolean;
  /**
   * Between the time before it and its own, in milliseconds. It goes by the hours of its own day: an hour that was moved makes it no
   * shorter.
   */
  pause: number;
  isLastOfDay: boolean;
}

/**
 * The rule: an open dose tells every dose of its medication from which less than two thirds of the pause have passed, whatever that
 * was for; and each one tells the extra doses since the time before it, the day's last one also those after it. Of what was logged
 * for another item of what comes daily, the pause counts as half a day at most.
 */
function isTold(one: TakenDose, asked: Asked, reminders: RemindersPayload): boolean {
  const { dose, time } = one;
  const { itemId, due, at, isOpen, pause, isLastOfDay } = asked;
  const atMost = Math.min(pause, halfADay);
  const isExtra = !Number(dose.reminder_id) && (time <= at || isLastOfDay);
  if (isExtra && timeBetween(time, due) < atMost) return true;
  // What somebody else gave when it was due is told until it is ticked, however late one looks.
  const moments = isOfItem(one, itemId, reminders) ? [at] : [due, at];
  const away = Math.min(...moments.map((moment) => Math.abs(timeBetween(time, moment))));
  return isOpen && isTooSoon(away, countsAsItem(one, itemId, reminders) ? pause : atMost);
}

/** After how many days a medication comes again: by the nearest of them, before or after that day. */
function daysToNext({ id, time, isDaily }: MedicationOccurrence, reminders: RemindersPayload): number {
  const item = isDaily ? undefined : reminders.supp_reminders.find((one) => sameId(one.id, id));
  if (!item) return 1;
  const day = dayOf(time);
  const others = [nearestDay(item, day, -1), nearestDay(item, day, 1)];
  const away = others.flatMap((other) => (other ? Math.abs(daysBetween(day, other)) : []));
  return away.length > 0 ? Math.min(...away) : 1;
}

/** What was taken on the day of a time and so many days before it, up to today. */
function takenUpTo(time: string, days: number, now: string, taken: TakenIndex): TakenDose[] {
  const [from, today] = [addDays(dayOf(time), -days), dayOf(now)];
  const to = dayOf(time) < today ? dayOf(time) : today;
  return from > to ? [] : daysIn({ from, to }).flatMap((day) => taken.takenOn(day));
}

/** The doses that are told beside a reminder, and of the `entered` ones those that would be. */
function toldBeside(
  reminder: MedicationOccurrence,
  isOpen: boolean,
  { reminders, taken }: ReminderBook,
  now: string,
  entered: readonly TakenDose[],
): TakenDose[] {
  const { id, time: due } = reminder;
  const days = daysToNext(reminder, reminders);
  const isOverdue = isOpen && now > due && timeBetween(due, now) < days * aDay;
  const at = isOverdue ? now : due;
  const doses = [...takenUpTo(at, days, now, taken), ...entered].filter((one) =>
    isOfMedication(one, id, reminders),
  );
  // Of most days to come, nothing was taken yet.
  if (doses.length === 0) return [];
  const times = timesOn(dayOf(due), id, reminders).map(({ time }) => time);
  const before = times.filter((time) => time < due).at(-1);
  const last = times.at(-1) ?? due;
  const pause = before ? timeBetween(before, due) : days * aDay - timeBetween(due, last);
  const asked = { itemId: id, due, at, isOpen, pause, isLastOfDay: due === last };
  return doses.filter((one) => isTold(one, asked, reminders));
}

/** The day on which what doesn't come daily was taken last. Of the reminder's own day, its other times tell. */
function lastTaken({ id, time }: MedicationOccurrence, book: ReminderBook): string | undefined {
  const last = lastDose(id, dayOf(time), book);
  return last && dayOf(last.time) < dayOf(time) ? dayOf(last.time) : undefined;
}

const amountsOf = (doses: readonly TakenDose[]): TakenAmount[] =>
  doses.map(({ time, dose }) => ({ time, amount: takenAmount(dose) }));

/**
 * What was taken of a reminder's medication besides what answers it; nothing for all else. `entered` is what stands in a check-in
 * that wasn't saved yet: whoever has left it may think that it is logged.
 */
export function otherDoses(
  reminder: DayReminder,
  book: ReminderBook,
  now: string,
  entered: readonly TakenDose[] = [],
): OtherDoses | undefined {
  if (!isDose(reminder)) return undefined;
  const day = dayOf(reminder.time);
  const answer = doseAnswersOn(day, book).get(reminderKey(reminder));
  const isForIt = ({ dose, time }: TakenDose) =>
    sameId(reminder.reminder_id, dose.reminder_id) && answeredDay(dose, time) === day;
  const told = toldBeside(reminder, !answer, book, now, answer ? [] : entered);
  if (answer) {
    const again = book.taken
      .dosesFor(day, reminder.isDaily ? reach : farReach)
      .filter((one) => one !== answer && isForIt(one));
    const besides = amountsOf([...told, ...again]);
    return besides.length > 0 ? { besides } : undefined;
  }
  const besides = amountsOf(told.filter((one) => !entered.includes(one)));
  const unsaved = amountsOf(entered.filter((one) => isForIt(one) || told.includes(one)));
  const last = reminder.isDaily || besides.length > 0 ? undefined : lastTaken(reminder, book);
  return besides.length > 0 || unsaved.length > 0 || last ? { besides, last, unsaved } : undefined;
}

/**
 * What was taken lately of a medication, but for another item of it, as when both parents have added it: whoever takes it at `now`
 * reads so, for the reminder that this is meant for, or on demand.
 */
export function dosesOfOthers(
  itemId: unknown,
  reminder: MedicationOccurrence | undefined,
  now: string,
  { reminders, taken }: ReminderBook,
): TakenDose[] {
  const due = reminder?.time ?? now;
  const days = reminder ? daysToNext(reminder, reminders) : 1;
  const pause = days > 1 ? days * aDay : halfADay;
  const asked = { itemId, due, at: now, isOpen: true, pause, isLastOfDay: true };
  const isOfOther = (one: TakenDose) =>
    isOfMedication(one, itemId, reminders) && !isOfItem(one, itemId, reminders);
  const since = days + Math.max(0, daysBetween(dayOf(due), dayOf(now)));
  return takenUpTo(now, since, now, taken).filter((one) => isOfOther(one) && isTold(one, asked, reminders));
}
