// Which medication a logged dose belongs to, and when that was last taken.
import { addDays, dayOf } from '../basics/dates';
import { sameId } from '../basics/same';
import { findMedication, getMedicines, findSameMedications } from '../logs/findMedication';
import { areDaily } from '../planItems/scheduleRows';
import type { RemindersPayload } from '../records/records';
import type { ReminderBook, TakenDose } from './takenIndex';

const knownItems = new WeakMap<RemindersPayload, Map<string, readonly string[]>>();

/**
 * Returns the ids of the items that a dose belongs to: first the item that it was logged for, then that
 * person's other items of the same medication, in any plan. Cached, as it is asked for the doses of
 * months with each new log.
 */
function findItemIdsOfDose({ dose, planId }: TakenDose, reminders: RemindersPayload): readonly string[] {
  const items = knownItems.get(reminders) ?? new Map<string, readonly string[]>();
  knownItems.set(reminders, items);
  const key = `${planId} ${dose.item_id} ${dose.med_id} ${dose.element_id} ${dose.name}`;
  const known = items.get(key);
  if (known) return known;
  const medicines = getMedicines(reminders);
  const own = findMedication(dose, planId, medicines);
  const found = own ? findSameMedications(own, medicines).map(({ id }) => String(id)) : [];
  items.set(key, found);
  return found;
}

/**
 * True if the dose was logged for this item. If its own item is deleted, the same medication in that plan, or
 * else in another one for that person, takes its place.
 */
export const isOfItem = (dose: TakenDose, itemId: unknown, reminders: RemindersPayload): boolean =>
  findItemIdsOfDose(dose, reminders)[0] === String(itemId);

/**
 * True if the dose is of the item's medication and for the same person, whichever item it was logged
 * for: both parents may have added that medication.
 */
export const isOfMedication = (dose: TakenDose, itemId: unknown, reminders: RemindersPayload): boolean =>
  findItemIdsOfDose(dose, reminders).includes(String(itemId));

/**
 * True if the dose was logged for this item, or for an item of the same person and medication in another
 * plan: both parents may have added it for their child. In that case both items must be taken daily, or
 * neither. Two items in one plan stay apart: one may be for the morning and one for the evening.
 */
export function countsAsDoseOfItem(dose: TakenDose, itemId: unknown, reminders: RemindersPayload): boolean {
  if (isOfItem(dose, itemId, reminders)) return true;
  if (!isOfMedication(dose, itemId, reminders)) return false;
  const [item, other] = [itemId, findItemIdsOfDose(dose, reminders)[0]].map((anyId) =>
    reminders.supp_reminders.find(({ id }) => sameId(id, anyId))!,
  );
  const [isDaily, isOtherDaily] = [item, other].map(({ tracker_frequency }) =>
    areDaily(tracker_frequency ?? []),
  );
  return isDaily === isOtherDaily && !sameId(item.stack_id, other.stack_id);
}

/** Enough for what comes every few weeks. */
const maxLookbackDays = 100;

/**
 * Returns the item's last dose until the end of `day`, including doses from other plans
 * (`countsAsDoseOfItem`). Returns undefined if the item had no dose in the 100 days before.
 */
export function findLastDose(
  itemId: unknown,
  day: string,
  { reminders, taken }: ReminderBook,
): TakenDose | undefined {
  let last: TakenDose | undefined;
  for (let back = 0; back <= maxLookbackDays; back++) {
    const logDay = addDays(day, -back);
    // A log may hold a dose of an earlier day, but never one of a later day.
    if (last && logDay <= dayOf(last.time)) return last;
    for (const dose of taken.dosesLoggedOn(logDay))
      if ((!last || dose.time > last.time) && countsAsDoseOfItem(dose, itemId, reminders)) last = dose;
  }
  return last;
}

/**
 * True if another dose would come too soon after the last one: less than two thirds of the usual pause
 * have passed. Both are in the same unit. Nobody must be led to take methotrexate twice in a week.
 */
export const isTooSoon = (sinceLast: number, pause: number): boolean => 3 * sinceLast < 2 * pause;
