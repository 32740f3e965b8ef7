// A weekly dose is ticked in the check-in on Saturday, its reminder moves from Friday to Saturday, and then the
// check-in is saved, or the dose arrives from another phone. The result is the same as if the dose had been
// logged before the move.
import { addDays, dayOf, dayText } from '../basics/dates';
import { findSame, isSame, sameId } from '../basics/same';
import type { ItemRow } from '../planItems/itemForms';
import { findItem, findItemsWhere } from '../planItems/itemViews';
import { mergePastTimes, withoutVoid } from '../planItems/pastTimes';
import { areDaily } from '../planItems/scheduleRows';
import { isStepOfSameDose } from '../planItems/steps';
import type { AdherenceItem, LogEntry, PlanMedication } from '../records/records';
import { findLastDose } from '../reminders/dosesOfItem';
import { saveItem } from './itemChanges';
import { getReminderBook } from './reminderBook';
import { skipFirstDayIfTooSoon } from './skipFirstDayIfTooSoon';
import type { Transaction } from './transaction';

/**
 * Skips the first day of a reminder time that was changed on `since` or later, or deleted and entered again, if the
 * dose answers its former state. That state then applies until the night of the change: it is open again if the
 * dose is deleted.
 */
function skipFirstDay(tx: Transaction, { item_id, reminder_id }: AdherenceItem, since: string): void {
  const item = findItem(tx, 'medication', item_id);
  const { tracker_frequency: times = [], past_times } = item ?? {};
  const [former] = withoutVoid(past_times)
    .filter(({ id, until }) => sameId(id, reminder_id) && until >= addDays(since, -1))
    .sort((a, b) => a.until.localeCompare(b.until));
  if (!item || !former) return;
  const changed = findSame(times, former);
  const time = changed ?? times.find((other) => isStepOfSameDose(other, former));
  if (!time) return;
  const dayOfChange = addDays(former.until, 1);
  const adjusted = skipFirstDayIfTooSoon(tx, item, time, changed && former, dayOfChange);
  if (adjusted === time) return;
  saveItem(tx, 'medication', {
    ...item,
    tracker_frequency: times.map((other) => (other === time ? adjusted : other)),
    past_times: mergePastTimes(past_times, [{ ...former, until: dayOfChange }]),
  });
}

/**
 * Applies the rule of `skipFirstDayIfTooSoon` once a log was saved, to the reminders that its doses answer. Extra
 * doses skip nothing: if one is deleted again, no reminder would make up for the skipped day.
 */
export function skipFirstDaysAfterDose(
  tx: Transaction,
  { adherence }: Pick<LogEntry, 'adherence'>,
  now = new Date(),
): void {
  for (const dose of adherence) if (dose.reminder_id) skipFirstDay(tx, dose, dayText(now));
}

/** Finds the medications that aren't taken daily. */
const findRareMedications = (tx: Transaction): PlanMedication[] =>
  findItemsWhere(
    tx,
    'medication',
    ({ tracker_frequency: times = [] }: ItemRow) => times.length > 0 && !areDaily(times),
  ) as PlanMedication[];

/**
 * Runs `merge`, which applies changes of other phones and returns the logs that have arrived. Then applies the rule
 * of `skipFirstDayIfTooSoon` to medications with a new dose or other reminder times: one phone may have logged a
 * dose while the other one moved its reminder.
 */
export function skipFirstDaysAfterMerge(
  tx: Transaction,
  merge: () => readonly LogEntry[],
  today = dayText(),
): void {
  const before = findRareMedications(tx);
  const arrivedDoses = merge().flatMap(({ adherence }) => adherence);
  for (const item of findRareMedications(tx)) {
    const hasNewDose = arrivedDoses.some(({ item_id }) => sameId(item_id, item.id));
    if (!hasNewDose && isSame(item.tracker_frequency, findSame(before, item)?.tracker_frequency)) continue;
    const lastDose = findLastDose(item.id, today, getReminderBook(tx, today));
    if (lastDose?.dose.reminder_id) skipFirstDay(tx, lastDose.dose, dayOf(lastDose.time));
  }
}
