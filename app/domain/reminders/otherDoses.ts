// What else was taken of a medication: said beside its reminder on Today, in its notification, and where that leads.
import { addDays, dayOf, timeBetween } from '../basics/dates';
import { takenAmount } from '../basics/doses';
import { sameId } from '../basics/same';
import { answeredDay } from '../logs/loggedLists';
import { medicationOf, medicinesIn } from '../logs/medicationOf';
import type { DayReminder, MedicationOccurrence } from '../records/dayReminders';
import type { Id, RemindersPayload } from '../records/records';
import { reminderKey } from './announced';
import { doseAnswersOn, isDose, timesOn } from './doseAnswers';
import { plannedOn } from './dueOn';
import type { TakenAmount } from './takenAt';
import { farReach, reach, type TakenDose, type TakenIndex } from './takenIndex';

export interface OtherDoses {
  /** Besides the one that answers the reminder. */
  besides: readonly TakenAmount[];
  /** The day on which what doesn't come daily was taken last, while it is open. */
  last?: string;
  /** What stands in a check-in that wasn't saved yet, while it is open. */
  unsaved?: readonly TakenAmount[];
}

type Known = [reminders: RemindersPayload, taken: TakenIndex];

const knownItems = new WeakMap<RemindersPayload, Map<string, Id | undefined>>();

/** The number of a dose's medication. It is asked for with each log, for the doses of months: what says the same is found once. */
function itemOf({ dose, planId }: TakenDose, reminders: RemindersPayload): Id | undefined {
  const items = knownItems.get(reminders) ?? new Map<string, Id | undefined>();
  knownItems.set(reminders, items);
  const said = `${planId} ${dose.item_id} ${dose.med_id} ${dose.element_id} ${dose.name}`;
  if (!items.has(said)) items.set(said, medicationOf(dose, planId, medicinesIn(reminders))?.id);
  return items.get(said);
}

const isFor = ({ reminder_id }: MedicationOccurrence, { dose }: TakenDose): boolean =>
  sameId(reminder_id, dose.reminder_id);

/** It is for no reminder: neither for one that is there, nor for what came in the place of one that is gone. */
function isExtra(one: TakenDose, known: Known): boolean {
  const day = answeredDay(one.dose, one.time);
  const isNamed = plannedOn(day, known[0]).some((other) => isDose(other) && isFor(other, one));
  return !isNamed && ![...doseAnswersOn(day, ...known).values()].includes(one);
}

const apart = (one: string, other: string): number => Math.abs(timeBetween(one, other));

const halfADay = 12 * 3_600_000;

interface TimeOfDay {
  key: string;
  due: string;
  /** When the dose was taken that answers it. */
  taken?: string;
}

/** All times of a reminder's medication on its day, in order. */
function timesOfDay({ id, time }: MedicationOccurrence, known: Known): TimeOfDay[] {
  const answers = doseAnswersOn(dayOf(time), ...known);
  return timesOn(dayOf(time), id, known[0]).map((one) => {
    const key = reminderKey(one);
    return { key, due: one.time, taken: answers.get(key)?.time };
  });
}

/**
 * Beside which times of its day an extra dose is told: the one due last and the next one, as far as they were open then. It may
 * have been meant for either, until one of them is taken. Where none was open, it is the nearest one.
 */
function timesBeside(time: string, times: readonly TimeOfDay[]): TimeOfDay[] {
  const wasOpen = ({ taken }: TimeOfDay) => !taken || taken > time;
  const last = times.filter(({ due }) => due <= time).slice(-1);
  const next = times.filter((one) => one.due > time && wasOpen(one)).slice(0, 1);
  const open = [...last.filter(wasOpen), ...next];
  const away = ({ taken, due }: TimeOfDay) => apart(taken ?? due, time);
  if (open.length === 0) return [...times].sort((one, other) => away(one) - away(other)).slice(0, 1);
  const taken = open.find((one) => one.taken);
  return taken ? [taken] : open;
}

/** In the morning, the doses of the night before count, too, until the next one is taken. */
function isBeside({ time }: TakenDose, reminder: MedicationOccurrence, known: Known): boolean {
  const own = timesBeside(time, timesOfDay(reminder, known)).find(({ key }) => key === reminderKey(reminder));
  if (!own || dayOf(time) === dayOf(reminder.time)) return own !== undefined;
  return !own.taken && apart(own.due, time) <= halfADay;
}

/** It was taken for another time, but nearer to this one: nobody should take the next one an hour after it. */
function isNearer({ time, dose }: TakenDose, { time: due }: MedicationOccurrence): boolean {
  const isOfDay = dayOf(time) === dayOf(due) || apart(due, time) <= halfADay;
  return isOfDay && Boolean(dose.reminder_time) && apart(due, time) < apart(dose.reminder_time!, time);
}

/** So many days are looked through for the last dose of what comes every few weeks. */
const mostDays = 100;

/** The last dose of a medication up to a day. */
export function lastDose(itemId: unknown, day: string, [reminders, taken]: Known): TakenDose | undefined {
  let last: TakenDose | undefined;
  const lastDay = () => (last ? dayOf(last.time) : '');
  for (let back = 0, logged = day; back <= mostDays && logged > lastDay(); logged = addDays(day, -++back)) {
    for (const one of taken.dosesLoggedOn(logged))
      if (one.time > (last?.time ?? '') && sameId(itemOf(one, reminders), itemId)) last = one;
  }
  return last;
}

/**
 * Whether another dose would come too soon after the last one: less than two thirds of the pause between two of them have passed.
 * Nobody is led to take methotrexate twice in a week.
 */
export const isTooSoon = (sinceLast: number, pause: number): boolean => 3 * sinceLast < 2 * pause;

/** The day on which what doesn't come daily was taken last. Of the reminder's own day, its other times tell. */
function lastDay({ id, time }: MedicationOccurrence, known: Known): string | undefined {
  const last = lastDose(id, dayOf(time), known);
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
  reminders: RemindersPayload,
  taken: TakenIndex,
  entered: readonly TakenDose[] = [],
): OtherDoses | undefined {
  if (!isDose(reminder)) return undefined;
  const known: Known = [reminders, taken];
  const day = dayOf(reminder.time);
  const answer = doseAnswersOn(day, ...known).get(reminderKey(reminder));
  const isTold = (one: TakenDose) =>
    sameId(itemOf(one, reminders), reminder.id) &&
    (isExtra(one, known) ? isBeside(one, reminder, known) : !answer && isNearer(one, reminder));
  const again = taken
    .dosesFor(day, reminder.isDaily ? reach : farReach)
    .filter((one) => one !== answer && isFor(reminder, one));
  const near = [addDays(day, -1), day].flatMap((other) => taken.takenOn(other)).filter(isTold);
  const besides = amountsOf([...near, ...again]);
  if (answer) return besides.length > 0 ? { besides } : undefined;
  const isForIt = (one: TakenDose) => isFor(reminder, one) && answeredDay(one.dose, one.time) === day;
  const unsaved = amountsOf(entered.filter((one) => isForIt(one) || isTold(one)));
  const last = reminder.isDaily || besides.length > 0 ? undefined : lastDay(reminder, known);
  return besides.length > 0 || unsaved.length > 0 || last ? { besides, last, unsaved } : undefined;
}
