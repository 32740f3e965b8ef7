// Of which medication a dose is, and when that was taken last.
import { addDays, dayOf } from '../basics/dates';
import { sameId } from '../basics/same';
import { medicationOf, medicinesIn, sameMedications } from '../logs/medicationOf';
import { areDaily } from '../planItems/scheduleRows';
import type { RemindersPayload } from '../records/records';
import type { ReminderBook, TakenDose } from './takenIndex';

const knownItems = new WeakMap<RemindersPayload, Map<string, readonly string[]>>();

/**
 * The items of a dose's medication, by their numbers: first the one of which it was logged, then the same one in other plans for
 * that person. It is asked for with each log, for the doses of months: what says the same is found once.
 */
function itemsOf({ dose, planId }: TakenDose, reminders: RemindersPayload): readonly string[] {
  const items = knownItems.get(reminders) ?? new Map<string, readonly string[]>();
  knownItems.set(reminders, items);
  const said = `${planId} ${dose.item_id} ${dose.med_id} ${dose.element_id} ${dose.name}`;
  const known = items.get(said);
  if (known) return known;
  const medicines = medicinesIn(reminders);
  const own = medicationOf(dose, planId, medicines);
  const found = own ? sameMedications(own, medicines).map(({ id }) => String(id)) : [];
  items.set(said, found);
  return found;
}

export const isOfItem = (dose: TakenDose, itemId: unknown, reminders: RemindersPayload): boolean =>
  itemsOf(dose, reminders)[0] === String(itemId);

/** Whether it is of an item's medication, whichever plan has logged it: both parents may have added that. */
export const isOfMedication = (dose: TakenDose, itemId: unknown, reminders: RemindersPayload): boolean =>
  itemsOf(dose, reminders).includes(String(itemId));

/**
 * Whether it counts as one of an item, though that of another plan has logged it: two people who have added a medication mean the same
 * dose, if both have it daily, or neither does. Of two items in one plan, one may be for the morning and one for the evening.
 */
export function countsAsItem(dose: TakenDose, itemId: unknown, reminders: RemindersPayload): boolean {
  if (isOfItem(dose, itemId, reminders)) return true;
  if (!isOfMedication(dose, itemId, reminders)) return false;
  const [item, other] = [itemId, itemsOf(dose, reminders)[0]].map((one) =>
    reminders.supp_reminders.find(({ id }) => sameId(id, one))!,
  );
  const [isDaily, isOtherDaily] = [item, other].map(({ tracker_frequency }) =>
    areDaily(tracker_frequency ?? []),
  );
  return isDaily === isOtherDaily && !sameId(item.stack_id, other.stack_id);
}

/** So many days are looked through for the last dose of what comes every few weeks. */
const maxLookbackDays = 100;

/** The last dose of an item up to a day, whoever gave it. */
export function findLastDose(
  itemId: unknown,
  day: string,
  { reminders, taken }: ReminderBook,
): TakenDose | undefined {
  let last: TakenDose | undefined;
  for (let back = 0; back <= maxLookbackDays; back++) {
    const logged = addDays(day, -back);
    // A log may hold a dose of an earlier day, but none of a later one.
    if (last && logged <= dayOf(last.time)) return last;
    for (const one of taken.dosesLoggedOn(logged))
      if ((!last || one.time > last.time) && countsAsItem(one, itemId, reminders)) last = one;
  }
  return last;
}

/**
 * Whether another dose would come too soon after the last one: less than two thirds of the pause between two of them have passed.
 * Nobody is led to take methotrexate twice in a week.
 */
export const isTooSoon = (sinceLast: number, pause: number): boolean => 3 * sinceLast < 2 * pause;
