// A weekly dose is ticked in the check-in on Saturday, its reminder moves from Friday to Saturday, and then the
// check-in is saved, or the dose arrives from another phone. The result is the same as if the dose had been
// logged before the move.
import { addDays, dayOf, dayText } from '../basics/dates';
import { findSame, isSame, sameId } from '../basics/same';
import type { ItemRow } from '../planItems/itemForms';
import { findItemsWhere } from '../planItems/itemViews';
import { mergePastTimes, withoutVoid } from '../planItems/pastTimes';
import { areDaily } from '../planItems/scheduleRows';
import { isStepOfSameDose } from '../planItems/steps';
import type { LogEntry, PastTime, PlanMedication, ReminderTime } from '../records/records';
import { findLastDose } from '../reminders/dosesOfItem';
import { findNearestDueDay } from '../reminders/dueOn';
import type { TakenDose } from '../reminders/takenIndex';
import { saveItem } from './itemChanges';
import { getReminderBook } from './reminderBook';
import { skipFirstDayIfTooSoon } from './skipFirstDayIfTooSoon';
import type { Transaction } from './transaction';

/**
 * Returns the reminder time as it was before its last change, or the deleted one whose dose it continues.
 * Returns undefined if there is none.
 */
function findFormerTime(
  time: ReminderTime,
  { tracker_frequency = [], past_times }: PlanMedication,
): PastTime | undefined {
  const otherTimes = tracker_frequency.filter((other) => other !== time);
  return withoutVoid(past_times)
    .filter((past) => isStepOfSameDose(past, time) && !otherTimes.some(({ id }) => sameId(id, past.id)))
    .sort((a, b) => a.until.localeCompare(b.until))
    .at(-1);
}

/**
 * Returns the day on which the dose was taken and the reminder time changed: the later of both. A phone may get
 * to know of one of them only on a later day.
 */
function findDayOfBoth({ time }: TakenDose, { until }: PastTime, today: string): string {
  const dayOfBoth = [dayOf(time), addDays(until, 1)].sort()[1];
  return dayOfBoth < today ? dayOfBoth : today;
}

/**
 * Skips the first days of an item's changed reminder times if they come too soon after its last dose. If that
 * dose answers a reminder which was changed on the same day, the former reminder stays until that night: it is
 * open again once the dose is deleted.
 */
function skipFirstDays(tx: Transaction, item: PlanMedication, lastDose: TakenDose, today: string): void {
  const { tracker_frequency: times = [], past_times } = item;
  const skipped = times.flatMap((time) => {
    const former = findFormerTime(time, item);
    if (!former) return [];
    const day = findDayOfBoth(lastDose, former, today);
    const lastDueDay = findNearestDueDay({ tracker_frequency: [time] }, day, -1) ?? '';
    const changed = lastDueDay <= former.until ? skipFirstDayIfTooSoon(tx, item, time, former, day) : time;
    return changed === time ? [] : [{ time: changed, former, day }];
  });
  if (skipped.length === 0) return;
  const changedTimes = skipped.map(({ time }) => time);
  const answered = skipped.filter(
    ({ former, day }) => sameId(former.id, lastDose.dose.reminder_id) && former.until === addDays(day, -1),
  );
  saveItem(tx, 'medication', {
    ...item,
    tracker_frequency: times.map((time) => findSame(changedTimes, time) ?? time),
    past_times: mergePastTimes(
      past_times,
      answered.map(({ former, day }) => ({ ...former, until: day })),
    ),
  });
}

/** Finds the medications that aren't taken daily. */
const findRareMedications = (tx: Transaction): PlanMedication[] =>
  findItemsWhere(
    tx,
    'medication',
    ({ tracker_frequency: times = [] }: ItemRow) => times.length > 0 && !areDaily(times),
  ) as PlanMedication[];

const wasChanged = ({ past_times = [] }: PlanMedication): boolean => past_times.length > 0;

const findLastDoseOf = (tx: Transaction, item: PlanMedication, today: string): TakenDose | undefined =>
  findLastDose(item.id, today, getReminderBook(tx, today));

/**
 * Applies the rule of `skipFirstDayIfTooSoon` once a log was saved, to the medications whose last dose it has.
 */
export function skipFirstDaysAfterDose(
  tx: Transaction,
  logId: unknown,
  { adherence }: Pick<LogEntry, 'adherence'>,
  now = new Date(),
): void {
  if (adherence.length === 0) return;
  const today = dayText(now);
  for (const item of findRareMedications(tx).filter(wasChanged)) {
    const lastDose = findLastDoseOf(tx, item, today);
    if (lastDose && sameId(lastDose.logId, logId)) skipFirstDays(tx, item, lastDose, today);
  }
}

/**
 * Runs `merge`, which applies changes of other phones. If it brings a later dose or other reminder times,
 * applies the rule of `skipFirstDayIfTooSoon`: one phone may have logged a dose while the other one moved its
 * reminder.
 */
export function skipFirstDaysAfterMerge(tx: Transaction, merge: () => void, today = dayText()): void {
  const before = findRareMedications(tx).map((item) => ({
    item,
    lastDose: findLastDoseOf(tx, item, today),
  }));
  merge();
  for (const item of findRareMedications(tx).filter(wasChanged)) {
    const known = before.find((medication) => sameId(medication.item.id, item.id));
    const lastDose = findLastDoseOf(tx, item, today);
    if (!lastDose) continue;
    const isLaterDose = lastDose.time > (known?.lastDose?.time ?? '');
    if (isLaterDose || !isSame(item.tracker_frequency, known?.item.tracker_frequency))
      skipFirstDays(tx, item, lastDose, today);
  }
}
