// What else was taken of a medication: said beside its reminder on Today, in its notification, and where that leads.
import { daysIn } from '../basics/dateRange';
import { addDays, byTime, dayIn, dayOf, daysBetween, timeBetween } from '../basics/dates';
import { takenAmount } from '../basics/doses';
import { sameId } from '../basics/same';
import { answeredDay } from '../logs/loggedLists';
import { medicationOf, medicinesIn } from '../logs/medicationOf';
import { areDaily } from '../planItems/scheduleRows';
import { planName } from '../plans/planList';
import type { DayReminder, MedicationOccurrence } from '../records/dayReminders';
import type { RemindersPayload } from '../records/records';
import { reminderKey } from './reminderState';
import { doseAnswersOn, isDose, findPlannedDoses } from './doseAnswers';
import { countsAsItem, isOfItem, isOfMedication, isTooSoon, findLastDose } from './dosesOfItem';
import { findNearestDay } from './dueOn';
import type { TakenAmount } from './takenTexts';
import { maxDaysAwayOfRareDose, maxDaysAway, type ReminderBook, type TakenDose } from './takenIndex';

export interface OtherDoses {
  /** Besides the one that answers the reminder. */
  besides: readonly TakenAmount[];
  /** The day of the last dose of what doesn't come daily, while it is open. */
  last?: string;
  /** What stands in a check-in that wasn't saved yet, while it is open. */
  unsaved?: readonly TakenAmount[];
}

/** Whether another plan is named: then whatever this stands beside says its own one, too. */
export const namesOtherPlan = ({ besides, unsaved = [] }: OtherDoses): boolean =>
  [...besides, ...unsaved].some(({ plan }) => plan);

const aDay = 24 * 3_600_000;
const halfADay = aDay / 2;
const eightHours = aDay / 3;

/**
 * Of what is told beside a dose: whether another plan has just had it. That is less than eight hours from the dose's time or from now;
 * of what doesn't come daily, for as long as it is told. A mark for several leaves such a dose for a touch of its own.
 */
export function isJustGiven(
  told: readonly TakenAmount[],
  { time: due, isDaily }: Pick<MedicationOccurrence, 'time' | 'isDaily'>,
  now: string,
): boolean {
  const isNear = (time: string) =>
    [due, now].some((moment) => Math.abs(timeBetween(time, moment)) < eightHours);
  return told.some(({ time, plan }) => plan && (!isDaily || isNear(time)));
}

/** A dose beside which others may be told. */
interface MentioningDose {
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
 * The rule: an open dose tells every dose of its medication from which less than two thirds of the pause have passed, whoever gave it
 * and whatever it was for, and the extra ones since the time before it, half a day back at most. One that was taken tells the extra
 * ones of its own day alone. Those after the day's last time are told there.
 */
function isMentioned(one: TakenDose, asked: MentioningDose, reminders: RemindersPayload): boolean {
  const { dose, time } = one;
  const { itemId, due, at, isOpen, pause, isLastOfDay } = asked;
  const atMost = Math.min(pause, halfADay);
  const isExtra = !Number(dose.reminder_id) && (time <= at || isLastOfDay) && timeBetween(time, due) < atMost;
  if (!isOpen) return isExtra && dayOf(time) === dayOf(due);
  // What was given when it was due is told until it is ticked, however late one looks.
  const away = Math.min(...[due, at].map((moment) => Math.abs(timeBetween(time, moment))));
  return isExtra || isTooSoon(away, countsAsItem(one, itemId, reminders) ? pause : atMost);
}

/** After how many days a medication comes again: by the nearest of them, before or after that day. */
function findDaysToNext(
  { id, time, isDaily }: Pick<MedicationOccurrence, 'id' | 'time' | 'isDaily'>,
  reminders: RemindersPayload,
): number {
  const item = isDaily ? undefined : reminders.supp_reminders.find((one) => sameId(one.id, id));
  if (!item) return 1;
  const day = dayOf(time);
  const others = [findNearestDay(item, day, -1), findNearestDay(item, day, 1)];
  const away = others.flatMap((other) => (other ? Math.abs(daysBetween(day, other)) : []));
  return away.length > 0 ? Math.min(...away) : 1;
}

/** The same for a dose that is for none of its days. */
function daysAround(itemId: unknown, day: string, reminders: RemindersPayload): number {
  const item = reminders.supp_reminders.find(({ id }) => sameId(id, itemId));
  if (!item || areDaily(item.tracker_frequency ?? [])) return 1;
  const time = findNearestDay(item, day, 1) ?? findNearestDay(item, day, -1);
  return time ? findDaysToNext({ id: item.id, time, isDaily: false }, reminders) : 1;
}

/** What was taken of a medication from so many days before it is due until it is taken, up to today. */
function takenAround(
  { itemId, due, at }: Pick<MentioningDose, 'itemId' | 'due' | 'at'>,
  days: number,
  now: string,
  { reminders, taken }: ReminderBook,
): TakenDose[] {
  const [first, last] = [due, at].map(dayOf).sort();
  const [from, today] = [addDays(first, -days), dayOf(now)];
  const to = last < today ? last : today;
  const doses = from > to ? [] : daysIn({ from, to }).flatMap((day) => taken.takenOn(day));
  return doses.filter((one) => isOfMedication(one, itemId, reminders));
}

/** The doses that are told beside a reminder that is answered at `at`, and of the `entered` ones those that would be. */
function findDosesToMention(
  reminder: MedicationOccurrence,
  { at, isOpen }: Pick<MentioningDose, 'at' | 'isOpen'>,
  book: ReminderBook,
  now: string,
  entered: readonly TakenDose[] = [],
): TakenDose[] {
  const { reminders } = book;
  const { id: itemId, time: due } = reminder;
  const days = findDaysToNext(reminder, reminders);
  const ofIt = entered.filter((one) => isOfMedication(one, itemId, reminders));
  const doses = [...takenAround({ itemId, due, at }, days, now, book), ...ofIt];
  // Of most days to come, nothing was taken yet.
  if (doses.length === 0) return [];
  const times = findPlannedDoses(dayOf(due), itemId, reminders).map(({ time }) => time);
  const before = times.filter((time) => time < due).at(-1);
  const last = times.at(-1) ?? due;
  const pause = before ? timeBetween(before, due) : days * aDay - timeBetween(due, last);
  const asked = { itemId, due, at, isOpen, pause, isLastOfDay: due === last };
  return doses.filter((one) => isMentioned(one, asked, reminders));
}

/** When a reminder's dose would be taken: once it is overdue, now, until its time comes again. */
function expectedTimeOf(reminder: MedicationOccurrence, now: string, reminders: RemindersPayload): string {
  const { time } = reminder;
  return now > time && timeBetween(time, now) < findDaysToNext(reminder, reminders) * aDay ? now : time;
}

/**
 * Which day is told for an item's last dose: that on which it was taken. Where that day has a dose of its own, and this one was for an
 * earlier day, it is the earlier one, or the pill that was forgotten would seem taken.
 */
export function dayOfLastDose(
  { dose, time }: TakenDose,
  itemId: unknown,
  reminders: RemindersPayload,
): string {
  const day = dayOf(time);
  const due = dayIn(dose.reminder_time) ?? day;
  return due < day && findPlannedDoses(day, itemId, reminders).length > 0 ? due : day;
}

/** When what doesn't come daily was taken last. Of the reminder's own day, its other times tell. */
function lastDayBefore({ id, time }: MedicationOccurrence, book: ReminderBook): string | undefined {
  const last = findLastDose(id, dayOf(time), book);
  const day = last && dayOfLastDose(last, id, book.reminders);
  return day && day < dayOf(time) ? day : undefined;
}

/**
 * What is said of doses beside one of a plan: how much each was and when, for when, and the plan that has its medication by now, where
 * that is another one. What was for `due` itself needs no word of it.
 */
export function toTakenAmounts(
  doses: readonly TakenDose[],
  beside: { planId: unknown; due?: string },
  reminders: RemindersPayload,
): TakenAmount[] {
  const medicines = medicinesIn(reminders);
  return doses.map(({ dose, planId, time }) => {
    const { reminder_time: due } = dose;
    const item = medicationOf(dose, planId, medicines);
    const isOfOther = item && !sameId(item.stack_id, beside.planId);
    return {
      time,
      amount: takenAmount(dose),
      ...(due && due !== beside.due && { due }),
      ...(isOfOther && item.stack_name && { plan: planName({ name: item.stack_name }) }),
    };
  });
}

/**
 * What was taken of a reminder's medication besides what answers it; nothing for all else. `entered` is what stands in a check-in
 * that wasn't saved yet: whoever has left it may think that it is logged.
 */
export function findOtherDoses(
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
  const said = (doses: readonly TakenDose[]) =>
    toTakenAmounts(doses, { planId: reminder.stack_id, due: reminder.time }, book.reminders);
  if (answer) {
    const told = findDosesToMention(reminder, { at: reminder.time, isOpen: false }, book, now);
    const again = book.taken
      .dosesFor(day, reminder.isDaily ? maxDaysAway : maxDaysAwayOfRareDose)
      .filter((one) => one !== answer && isForIt(one));
    const besides = said([...told, ...again]);
    return besides.length > 0 ? { besides } : undefined;
  }
  const at = expectedTimeOf(reminder, now, book.reminders);
  const told = findDosesToMention(reminder, { at, isOpen: true }, book, now, entered);
  const besides = said(told.filter((one) => !entered.includes(one)));
  const unsaved = said(entered.filter((one) => isForIt(one) || told.includes(one)));
  const last = reminder.isDaily || besides.length > 0 ? undefined : lastDayBefore(reminder, book);
  return besides.length > 0 || unsaved.length > 0 || last ? { besides, last, unsaved } : undefined;
}

/**
 * What whoever takes an item's medication at `now` reads of it: all that was taken for that item on the day, and what its reminder
 * tells, if the dose is meant for one. An extra dose tells what was taken in the last half a day; of what comes every few days, by the
 * same rule as its reminders.
 */
export function findDosesBefore(
  itemId: unknown,
  reminder: MedicationOccurrence | undefined,
  now: string,
  book: ReminderBook,
): TakenDose[] {
  const { reminders, taken } = book;
  const days = reminder ? 1 : daysAround(itemId, dayOf(now), reminders);
  const pause = days > 1 ? days * aDay : halfADay;
  const extra = { itemId, due: now, at: now, isOpen: true, pause, isLastOfDay: true };
  const told = reminder
    ? findDosesToMention(reminder, { at: now, isOpen: true }, book, now)
    : takenAround(extra, days, now, book).filter((one) => isMentioned(one, extra, reminders));
  const ofDay = taken.takenOn(dayOf(now)).filter((one) => isOfItem(one, itemId, reminders));
  return [...new Set([...ofDay, ...told])].sort(byTime);
}
