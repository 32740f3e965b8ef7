import { dayIn, dayText } from '../basics/dates';
import { sameId } from '../basics/same';
import { trackers, type TrackerKind } from '../catalogues/trackers';
import { formOf, type ItemRow } from '../planItems/itemForms';
import { findItemsWhere, findItem } from '../planItems/itemViews';
import { voidPastTime, mergePastTimes, withoutVoid } from '../planItems/pastTimes';
import { isStepOfSameDose } from '../planItems/steps';
import type { PastTime, ReminderTime } from '../records/records';
import { createAnsweredTodayCheck } from './answeredTodayCheck';
import { savePastTimes } from './itemChanges';
import type { Transaction } from './transaction';

interface HeldTimes {
  kind: TrackerKind;
  item: ItemRow;
  times: PastTime[];
}

/**
 * Finds the past times that still apply today, because they were answered before the schedule was changed,
 * and returns them by item.
 */
function findTimesHeldToday(tx: Transaction, today: string): HeldTimes[] {
  const findPastTimesEndingToday = ({ past_times }: ItemRow): PastTime[] =>
    withoutVoid(past_times).filter(({ until }) => until === today);
  return trackers.flatMap(({ kind }) => {
    const isAnswered = createAnsweredTodayCheck(tx, kind, today);
    return findItemsWhere(tx, kind, (item) => findPastTimesEndingToday(item).length > 0).flatMap((item) => {
      const times = findPastTimesEndingToday(item).filter(isAnswered);
      return times.length > 0 ? { kind, item, times } : [];
    });
  });
}

/**
 * True if the reminder time, or the one that was added in its place, applies only after today (`timed_on`):
 * today's dose then keeps its former hour, even if its answer is removed. False if the time is deleted.
 */
const appliesOnlyAfterToday = (
  item: ItemRow | undefined,
  kind: TrackerKind,
  pastTime: PastTime,
  today: string,
): boolean =>
  (item?.[formOf(kind).times] ?? []).some(
    (time: ReminderTime) => isStepOfSameDose(time, pastTime) && (dayIn(time.timed_on) ?? '') > today,
  );

/**
 * Runs `changeLogs`, then updates today's schedule if that has removed answers. A reminder time that was
 * changed or deleted after its answer keeps its former hour and amount today, as a past time. Without the
 * answer, this past time is voided, and the changed time applies today, unless it begins only later.
 */
export function changeAnswers(tx: Transaction, changeLogs: () => void, today = dayText()): void {
  const before = findTimesHeldToday(tx, today);
  changeLogs();
  if (before.length === 0) return;
  const after = findTimesHeldToday(tx, today).flatMap(({ times }) => times);
  for (const { kind, item, times } of before) {
    const cachedItem = findItem(tx, kind, item[formOf(kind).id]);
    const reopened = times.filter(
      (time) =>
        !after.some((pastTime) => sameId(pastTime.id, time.id)) &&
        !appliesOnlyAfterToday(cachedItem, kind, time, today),
    );
    if (reopened.length === 0 || !cachedItem) continue;
    const past: PastTime[] = cachedItem.past_times ?? [];
    const ended = reopened.flatMap((pastTime) => voidPastTime(today, pastTime, past));
    savePastTimes(tx, kind, cachedItem, mergePastTimes(past, ended));
  }
}
