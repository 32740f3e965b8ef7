// Other doses of a reminder's medication. They are mentioned beside it on Today, in its notification, and
// where that leads.
import { daysIn } from '../basics/dateRange';
import { addDays, byTime, dayIn, dayOf, daysBetween, msBetween } from '../basics/dates';
import { takenAmount } from '../basics/doses';
import { sameId } from '../basics/same';
import { getAnsweredDay } from '../logs/loggedLists';
import { findMedication, getMedicines } from '../logs/findMedication';
import { areDaily } from '../planItems/scheduleRows';
import { planName } from '../plans/planList';
import type { DayReminder, MedicationOccurrence } from '../records/dayReminders';
import type { RemindersPayload } from '../records/records';
import { reminderKey } from './reminderState';
import { doseAnswersOn, isDose, findPlannedDoses } from './doseAnswers';
import { countsAsDoseOfItem, isOfItem, isOfMedication, isTooSoon, findLastDose } from './dosesOfItem';
import { findNearestDueDay } from './dueOn';
import type { TakenAmount } from './takenTexts';
import { maxDaysAwayOfRareDose, maxDaysAway, type ReminderBook, type TakenDose } from './takenIndex';

export interface OtherDoses {
  /** All but the dose that answers the reminder. */
  besides: readonly TakenAmount[];
  /** The day of the last dose, if the medication isn't taken daily and the reminder is open. */
  last?: string;
  /** Doses of a check-in that isn't saved yet, if the reminder is open. */
  unsaved?: readonly TakenAmount[];
}

/** True if another plan is named: then the reminder has to name its own, too. */
export const namesOtherPlan = ({ besides, unsaved = [] }: OtherDoses): boolean =>
  [...besides, ...unsaved].some(({ plan }) => plan);

const aDay = 24 * 3_600_000;
const halfADay = aDay / 2;
const eightHours = aDay / 3;

/**
 * True if one of the mentioned doses was given in another plan, less than eight hours from the
 * reminder's time or from now. If the medication isn't taken daily, any mentioned dose of another plan
 * counts. The reminder then needs a tap of its own.
 */
export function wasJustGivenInOtherPlan(
  mentioned: readonly TakenAmount[],
  { time: due, isDaily }: Pick<MedicationOccurrence, 'time' | 'isDaily'>,
  now: string,
): boolean {
  const isNearDueTimeOrNow = (time: string) =>
    [due, now].some((moment) => Math.abs(msBetween(time, moment)) < eightHours);
  return mentioned.some(({ time, plan }) => plan && (!isDaily || isNearDueTimeOrNow(time)));
}

/** A reminder that may mention other doses. */
interface MentioningReminder {
  itemId: unknown;
  due: string;
  /** When the dose would be taken: now, if it is overdue and not due again yet. */
  at: string;
  isOpen: boolean;
  /**
   * From the time before it until it is due, in milliseconds. The hours of its own day count, so that a
   * moved hour doesn't shorten the pause.
   */
  pause: number;
  isLastOfDay: boolean;
}

/**
 * True if the reminder mentions that dose of its medication:
 *
 *   reminder   mentions
 *   open       extra doses since the time before it, and doses that would make its own too soon
 *   answered   extra doses since the time before it, if they were taken on its own day
 */
function isMentioned(taken: TakenDose, reminder: MentioningReminder, reminders: RemindersPayload): boolean {
  const isExtra = isExtraDoseNear(taken, reminder);
  return reminder.isOpen
    ? isExtra || wouldBeTooSoon(reminder, taken, reminders)
    : isExtra && dayOf(taken.time) === dayOf(reminder.due);
}

/**
 * True for an extra dose that was taken since the time before the reminder, at most half a day before it
 * is due. After the last reminder of a day, later extra doses count, too.
 */
const isExtraDoseNear = (
  { dose, time }: TakenDose,
  { due, at, pause, isLastOfDay }: MentioningReminder,
): boolean =>
  !Number(dose.reminder_id) &&
  (time <= at || isLastOfDay) &&
  msBetween(time, due) < Math.min(pause, halfADay);

/**
 * True if the reminder's dose would come too soon after `taken`, either when it is due or when it would
 * really be taken: a dose that was given at the due time is mentioned until the reminder is ticked, however
 * late that is. The pause after another item's dose is at most half a day.
 */
function wouldBeTooSoon(
  { itemId, due, at, pause }: MentioningReminder,
  taken: TakenDose,
  reminders: RemindersPayload,
): boolean {
  const away = Math.min(...[due, at].map((moment) => Math.abs(msBetween(taken.time, moment))));
  const isOfSameItem = countsAsDoseOfItem(taken, itemId, reminders);
  return isTooSoon(away, isOfSameItem ? pause : Math.min(pause, halfADay));
}

/**
 * Returns how many days lie between the reminder and the nearest other day on which the medication is
 * due, before or after it. Returns 1 if it is taken daily, or on no other day. The reminder mentions
 * other doses from up to that many days before it.
 */
function findDaysToNearestDose(
  { id, time, isDaily }: Pick<MedicationOccurrence, 'id' | 'time' | 'isDaily'>,
  reminders: RemindersPayload,
): number {
  const item = isDaily ? undefined : reminders.supp_reminders.find((item) => sameId(item.id, id));
  if (!item) return 1;
  const day = dayOf(time);
  const others = [findNearestDueDay(item, day, -1), findNearestDueDay(item, day, 1)];
  const away = others.flatMap((other) => (other ? Math.abs(daysBetween(day, other)) : []));
  return away.length > 0 ? Math.min(...away) : 1;
}

/**
 * Returns the pause between two doses of an item, in days: from the next day after `day` on which it is
 * due to the nearest other one. Returns 1 if it is taken daily, or has no reminders.
 */
function findDaysBetweenDoses(itemId: unknown, day: string, reminders: RemindersPayload): number {
  const item = reminders.supp_reminders.find(({ id }) => sameId(id, itemId));
  if (!item || areDaily(item.tracker_frequency ?? [])) return 1;
  const time = findNearestDueDay(item, day, 1) ?? findNearestDueDay(item, day, -1);
  return time ? findDaysToNearestDose({ id: item.id, time, isDaily: false }, reminders) : 1;
}

/**
 * Returns the doses of the item's medication, from all plans, that were taken between the days of `due`
 * and `at`, or at most `daysBefore` days before both.
 */
function findTakenAround(
  { itemId, due, at }: Pick<MentioningReminder, 'itemId' | 'due' | 'at'>,
  daysBefore: number,
  now: string,
  { reminders, taken }: ReminderBook,
): TakenDose[] {
  const [first, last] = [due, at].map(dayOf).sort();
  const [from, today] = [addDays(first, -daysBefore), dayOf(now)];
  const to = last < today ? last : today;
  const doses = from > to ? [] : daysIn({ from, to }).flatMap((day) => taken.dosesTakenOn(day));
  return doses.filter((dose) => isOfMedication(dose, itemId, reminders));
}

/**
 * Returns the doses that a reminder mentions if it is answered at `at`. `entered` are doses of a
 * check-in that isn't saved yet.
 */
function findDosesToMention(
  reminder: MedicationOccurrence,
  { at, isOpen }: Pick<MentioningReminder, 'at' | 'isOpen'>,
  book: ReminderBook,
  now: string,
  entered: readonly TakenDose[] = [],
): TakenDose[] {
  const { reminders } = book;
  const { id: itemId, time: due } = reminder;
  const days = findDaysToNearestDose(reminder, reminders);
  const enteredDoses = entered.filter((taken) => isOfMedication(taken, itemId, reminders));
  const doses = [...findTakenAround({ itemId, due, at }, days, now, book), ...enteredDoses];
  // Nothing was taken yet on most days ahead.
  if (doses.length === 0) return [];
  const times = findPlannedDoses(dayOf(due), itemId, reminders).map(({ time }) => time);
  const before = times.filter((time) => time < due).at(-1);
  const last = times.at(-1) ?? due;
  const pause = before ? msBetween(before, due) : days * aDay - msBetween(due, last);
  const mentioning = { itemId, due, at, isOpen, pause, isLastOfDay: due === last };
  return doses.filter((dose) => isMentioned(dose, mentioning, reminders));
}

/**
 * Returns when the reminder's dose would be taken: now, if it is overdue and not due again yet; else
 * when it is due.
 */
function expectedTimeOf(reminder: MedicationOccurrence, now: string, reminders: RemindersPayload): string {
  const { time } = reminder;
  return now > time && msBetween(time, now) < findDaysToNearestDose(reminder, reminders) * aDay ? now : time;
}

/**
 * Returns the day that is shown for an item's last dose: the day on which it was taken. If it was late, and
 * that day has a dose of its own, returns the day on which it was due: otherwise the forgotten pill would
 * seem taken.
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

/**
 * Returns the day of the medication's last dose before the reminder's day. Returns undefined if there is
 * none, or if the medication was also taken on the reminder's day.
 */
function findLastTakenDay({ id, time }: MedicationOccurrence, book: ReminderBook): string | undefined {
  const last = findLastDose(id, dayOf(time), book);
  const day = last && dayOfLastDose(last, id, book.reminders);
  return day && day < dayOf(time) ? day : undefined;
}

/**
 * Returns how much each dose was, when it was taken, when it was due, and its plan. Leaves out the due
 * time and the plan if they are those of the reminder beside which the doses are shown (`beside`).
 */
export function toTakenAmounts(
  doses: readonly TakenDose[],
  beside: { planId: unknown; due?: string },
  reminders: RemindersPayload,
): TakenAmount[] {
  const medicines = getMedicines(reminders);
  return doses.map(({ dose, planId, time }) => {
    const { reminder_time: due } = dose;
    const item = findMedication(dose, planId, medicines);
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
 * Returns the other doses of a medication that its reminder mentions, so that nobody takes it twice:
 * those of `isMentioned` and a second dose for the same reminder. While it is open, also the day of the
 * last dose, and the doses of a check-in that isn't saved yet (`entered`). Returns undefined if there
 * are none.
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
  const namesReminder = ({ dose, time }: TakenDose) =>
    sameId(reminder.reminder_id, dose.reminder_id) && getAnsweredDay(dose, time) === day;
  const toAmountsBesideReminder = (doses: readonly TakenDose[]) =>
    toTakenAmounts(doses, { planId: reminder.stack_id, due: reminder.time }, book.reminders);
  if (answer) {
    const mentioned = findDosesToMention(reminder, { at: reminder.time, isOpen: false }, book, now);
    const again = book.taken
      .dosesForRemindersOf(day, reminder.isDaily ? maxDaysAway : maxDaysAwayOfRareDose)
      .filter((taken) => taken !== answer && namesReminder(taken));
    const besides = toAmountsBesideReminder([...mentioned, ...again]);
    return besides.length > 0 ? { besides } : undefined;
  }
  const at = expectedTimeOf(reminder, now, book.reminders);
  const mentioned = findDosesToMention(reminder, { at, isOpen: true }, book, now, entered);
  const besides = toAmountsBesideReminder(mentioned.filter((taken) => !entered.includes(taken)));
  const unsaved = toAmountsBesideReminder(
    entered.filter((taken) => namesReminder(taken) || mentioned.includes(taken)),
  );
  const last = reminder.isDaily || besides.length > 0 ? undefined : findLastTakenDay(reminder, book);
  return besides.length > 0 || unsaved.length > 0 || last ? { besides, last, unsaved } : undefined;
}

/**
 * Returns the doses to warn of when an item is taken at `now`: all doses of the item on that day, and
 * those that its reminder mentions. An extra dose has no `reminder`: see `findDosesNearExtra`.
 */
export function findDosesToWarnOf(
  itemId: unknown,
  reminder: MedicationOccurrence | undefined,
  now: string,
  book: ReminderBook,
): TakenDose[] {
  const near = reminder
    ? findDosesToMention(reminder, { at: now, isOpen: true }, book, now)
    : findDosesNearExtra(itemId, now, book);
  const takenToday = book.taken.dosesTakenOn(dayOf(now));
  const ofDay = takenToday.filter((taken) => isOfItem(taken, itemId, book.reminders));
  return [...new Set([...ofDay, ...near])].sort(byTime);
}

/**
 * Returns the doses to warn of when an extra dose of the item is taken at `now`:
 *
 *   the item is taken   warns of
 *   daily               extra doses of the last 12 hours, and all doses of the last 8
 *   once a week         also all doses of the item in the last two thirds of a week
 */
function findDosesNearExtra(itemId: unknown, now: string, book: ReminderBook): TakenDose[] {
  const days = findDaysBetweenDoses(itemId, dayOf(now), book.reminders);
  const pause = days > 1 ? days * aDay : halfADay;
  const extra = { itemId, due: now, at: now, isOpen: true, pause, isLastOfDay: true };
  return findTakenAround(extra, days, now, book).filter((taken) => isMentioned(taken, extra, book.reminders));
}
