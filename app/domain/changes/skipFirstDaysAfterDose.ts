// A weekly dose is ticked in the check-in on Saturday, its reminder moves from Friday to Saturday, and then the
// check-in is saved. The result is the same as if the dose had been logged before the move.
import { addDays, dayText } from '../basics/dates';
import { sameId } from '../basics/same';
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
 * Returns undefined if there is none, or if the changed time was already due before today.
 */
function findFormBeforeFirstDay(
  time: ReminderTime,
  { tracker_frequency = [], past_times }: PlanMedication,
  today: string,
): PastTime | undefined {
  const otherTimes = tracker_frequency.filter((other) => other !== time);
  const former = withoutVoid(past_times)
    .filter((past) => isStepOfSameDose(past, time) && !otherTimes.some(({ id }) => sameId(id, past.id)))
    .sort((a, b) => a.until.localeCompare(b.until))
    .at(-1);
  const lastDueDay = findNearestDueDay({ tracker_frequency: [time] }, today, -1) ?? '';
  return former && lastDueDay <= former.until ? former : undefined;
}

/**
 * Skips the first days of an item's changed reminder times if they come too soon after its last dose. If that
 * dose answers a reminder which was changed today, the former reminder stays until tonight: it is open again
 * once the dose is deleted.
 */
function skipFirstDays(tx: Transaction, item: PlanMedication, { dose }: TakenDose, today: string): void {
  const { tracker_frequency: times = [], past_times } = item;
  const formerTimes = times.map((time) => findFormBeforeFirstDay(time, item, today));
  const changedTimes = times.map((time, place) => {
    const former = formerTimes[place];
    return former ? skipFirstDayIfTooSoon(tx, item, time, former, today) : time;
  });
  const skipped = formerTimes.flatMap((former, place) =>
    former && changedTimes[place] !== times[place] ? former : [],
  );
  if (skipped.length === 0) return;
  const answered = skipped.filter(
    ({ id, until }) => sameId(id, dose.reminder_id) && until === addDays(today, -1),
  );
  saveItem(tx, 'medication', {
    ...item,
    tracker_frequency: changedTimes,
    past_times: mergePastTimes(
      past_times,
      answered.map((former) => ({ ...former, until: today })),
    ),
  });
}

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
  const isRareAndChanged = ({ tracker_frequency = [], past_times = [] }: Partial<PlanMedication>) =>
    past_times.length > 0 && !areDaily(tracker_frequency);
  for (const item of findItemsWhere(tx, 'medication', isRareAndChanged) as PlanMedication[]) {
    const lastDose = findLastDose(item.id, today, getReminderBook(tx, today));
    if (lastDose && sameId(lastDose.logId, logId)) skipFirstDays(tx, item, lastDose, today);
  }
}
