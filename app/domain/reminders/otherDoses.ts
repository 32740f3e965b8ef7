// What else was taken of a medication: said beside its reminder on Today, in its notification, and where that leads.
import { daysIn } from '../basics/dateRange';
import { addDays, dayOf, daysBetween, timeBetween } from '../basics/dates';
import { takenAmount } from '../basics/doses';
import { sameId } from '../basics/same';
import { answeredDay } from '../logs/loggedLists';
import { medicationOf, medicinesIn, sameMedications } from '../logs/medicationOf';
import type { DayReminder, MedicationOccurrence } from '../records/dayReminders';
import type { Id, RemindersPayload } from '../records/records';
import { reminderKey } from './announced';
import { doseAnswersOn, isDose, timesOn } from './doseAnswers';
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

const knownItems = new WeakMap<RemindersPayload, Map<string, readonly Id[]>>();

/**
 * The items of a dose's medication: first the one of which it was logged, then the same one in other plans for that person. It is
 * asked for with each log, for the doses of months: what says the same is found once.
 */
function itemsOf({ dose, planId }: TakenDose, reminders: RemindersPayload): readonly Id[] {
  const items = knownItems.get(reminders) ?? new Map<string, readonly Id[]>();
  knownItems.set(reminders, items);
  const said = `${planId} ${dose.item_id} ${dose.med_id} ${dose.element_id} ${dose.name}`;
  const known = items.get(said);
  if (known) return known;
  const medicines = medicinesIn(reminders);
  const own = medicationOf(dose, planId, medicines);
  const found = own ? sameMedications(own, medicines).map(({ id }) => id) : [];
  items.set(said, found);
  return found;
}

const aDay = 24 * 3_600_000;
const halfADay = aDay / 2;

/** A dose that is asked for, or was. */
interface Asked {
  itemId: unknown;
  due: string;
  /** When it is taken: what is overdue is asked for now, until its time comes again. */
  at: string;
  isOpen: boolean;
  /** After how many days the medication comes again. */
  round: number;
}

function askedFor(
  { id, time: due, isDaily }: MedicationOccurrence,
  isOpen: boolean,
  now: string,
  reminders: RemindersPayload,
): Asked {
  const round = isDaily ? 1 : daysToNext(id, dayOf(due), reminders);
  const isOverdue = isOpen && now > due && timeBetween(due, now) < round * aDay;
  return { itemId: id, due, at: isOverdue ? now : due, isOpen, round };
}

/** How far away the nearest other day is on which a medication comes. */
function daysToNext(itemId: Id, day: string, { supp_reminders }: RemindersPayload): number {
  const item = supp_reminders.find(({ id }) => sameId(id, itemId));
  const days = item ? [nearestDay(item, day, -1), nearestDay(item, day, 1)] : [];
  const away = days.flatMap((other) => (other ? Math.abs(daysBetween(day, other)) : []));
  return away.length > 0 ? Math.min(...away) : 1;
}

interface Pause {
  /** Since the time before it, by the hours of its own day: one that was moved makes it no shorter. */
  length: number;
  isLastOfDay: boolean;
}

function pauseBefore({ itemId, due, round }: Asked, reminders: RemindersPayload): Pause {
  const times = timesOn(dayOf(due), itemId, reminders).map(({ time }) => time);
  const before = times.filter((time) => time < due).at(-1);
  const last = times.at(-1) ?? due;
  const length = before ? timeBetween(before, due) : round * aDay - timeBetween(due, last);
  return { length, isLastOfDay: due === last };
}

/**
 * Whether a dose is told beside another one of its medication. While that is open, it is if less than two thirds of the pause lie
 * between them, whatever it was for; of another item, the pause counts as half a day at most. An extra one is told in any case
 * beside the time that comes next after it, and beside the day's last one.
 */
function isTold(
  { dose, time }: TakenDose,
  isOfItem: boolean,
  { due, at, isOpen }: Asked,
  pause: Pause,
): boolean {
  const atMost = Math.min(pause.length, halfADay);
  const isExtra = !Number(dose.reminder_id) && (time <= at || pause.isLastOfDay);
  const isNear = isTooSoon(Math.abs(timeBetween(time, at)), isOfItem ? pause.length : atMost);
  return (isOpen && isNear) || (isExtra && timeBetween(time, due) < atMost);
}

/** So many days are looked through for the last dose of what comes every few weeks. */
const mostDays = 100;

/** The last dose of a medication up to a day. */
export function lastDose(
  itemId: unknown,
  day: string,
  { reminders, taken }: ReminderBook,
): TakenDose | undefined {
  let last: TakenDose | undefined;
  for (let back = 0; back <= mostDays; back++) {
    const logged = addDays(day, -back);
    // A log may hold a dose of an earlier day, but none of a later one.
    if (last && logged <= dayOf(last.time)) return last;
    for (const one of taken.dosesLoggedOn(logged))
      if (isOfItem(one, itemId, reminders) && (!last || one.time > last.time)) last = one;
  }
  return last;
}

/**
 * Whether another dose would come too soon after the last one: less than two thirds of the pause between two of them have passed.
 * Nobody is led to take methotrexate twice in a week.
 */
export const isTooSoon = (sinceLast: number, pause: number): boolean => 3 * sinceLast < 2 * pause;

/** The day on which what doesn't come daily was taken last. Of the reminder's own day, its other times tell. */
function lastDay({ id, time }: MedicationOccurrence, book: ReminderBook): string | undefined {
  const last = lastDose(id, dayOf(time), book);
  return last && dayOf(last.time) < dayOf(time) ? dayOf(last.time) : undefined;
}

const amountsOf = (doses: readonly TakenDose[]): TakenAmount[] =>
  doses.map(({ time, dose }) => ({ time, amount: takenAmount(dose) }));

const isOfItem = (one: TakenDose, itemId: unknown, reminders: RemindersPayload): boolean =>
  sameId(itemsOf(one, reminders)[0], itemId);

/** The doses of an item's medication, whichever item they are of. */
const sameAs = (itemId: unknown, doses: readonly TakenDose[], reminders: RemindersPayload): TakenDose[] =>
  doses.filter((one) => itemsOf(one, reminders).some((id) => sameId(id, itemId)));

/** What was taken on the day of a time and so many days before it, up to today. */
function takenUpTo(time: string, days: number, now: string, taken: TakenIndex): TakenDose[] {
  const [from, today] = [addDays(dayOf(time), -days), dayOf(now)];
  const to = dayOf(time) < today ? dayOf(time) : today;
  return from > to ? [] : daysIn({ from, to }).flatMap((day) => taken.takenOn(day));
}

/** Of these doses, those that are told beside one that is asked for. */
function toldBeside(asked: Asked, doses: readonly TakenDose[], reminders: RemindersPayload): TakenDose[] {
  const ofMedication = sameAs(asked.itemId, doses, reminders);
  // Of most days to come, nothing was taken yet.
  if (ofMedication.length === 0) return [];
  const pause = pauseBefore(asked, reminders);
  return ofMedication.filter((one) => isTold(one, isOfItem(one, asked.itemId, reminders), asked, pause));
}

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
  const { reminders, taken } = book;
  const day = dayOf(reminder.time);
  const answer = doseAnswersOn(day, book).get(reminderKey(reminder));
  const asked = askedFor(reminder, !answer, now, reminders);
  const isForIt = ({ dose, time }: TakenDose) =>
    sameId(reminder.reminder_id, dose.reminder_id) && answeredDay(dose, time) === day;
  const doses = answer ? taken.dosesFor(day, reminder.isDaily ? reach : farReach) : [];
  const again = doses.filter((one) => one !== answer && isForIt(one));
  const besides = amountsOf([
    ...toldBeside(asked, takenUpTo(asked.at, asked.round, now, taken), reminders),
    ...again,
  ]);
  if (answer) return besides.length > 0 ? { besides } : undefined;
  const isNear = toldBeside(asked, entered, reminders);
  const unsaved = amountsOf(entered.filter((one) => isForIt(one) || isNear.includes(one)));
  const last = reminder.isDaily || besides.length > 0 ? undefined : lastDay(reminder, book);
  return besides.length > 0 || unsaved.length > 0 || last ? { besides, last, unsaved } : undefined;
}

/**
 * What was taken of a medication in the half day before `now`, but for another item of it, as when both parents have added it:
 * whoever takes it reads so, also on demand.
 */
export function dosesOfOthers(itemId: unknown, now: string, { reminders, taken }: ReminderBook): TakenDose[] {
  const asked = { itemId, due: now, at: now, isOpen: true, round: 1 };
  const pause = { length: halfADay, isLastOfDay: true };
  return sameAs(itemId, takenUpTo(now, 1, now, taken), reminders).filter(
    (one) => !isOfItem(one, itemId, reminders) && isTold(one, false, asked, pause),
  );
}
