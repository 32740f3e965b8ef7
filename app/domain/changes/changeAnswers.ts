import { dayIn, dayText } from '../basics/dates';
import { sameId } from '../basics/same';
import { trackers, type TrackerKind } from '../catalogues/trackers';
import { formOf, type ItemRow } from '../planItems/itemForms';
import { findItemsWhere, findItem } from '../planItems/itemViews';
import { voidPastTime, mergePastTimes, withoutVoid } from '../planItems/pastTimes';
import type { PastTime, ReminderTime } from '../records/records';
import { createAnsweredTodayCheck } from './answeredTodayCheck';
import { savePastTimes } from './itemChanges';
import type { Tap } from './tap';

interface HeldTimes {
  kind: TrackerKind;
  item: ItemRow;
  times: PastTime[];
}

/** Finds past times that still apply today, because they were answered before the schedule was changed. */
function findTimesHeldToday(tap: Tap, today: string): HeldTimes[] {
  const ofToday = ({ past_times }: ItemRow): PastTime[] =>
    withoutVoid(past_times).filter(({ until }) => until === today);
  return trackers.flatMap(({ kind }) => {
    const isAnswered = createAnsweredTodayCheck(tap, kind, today);
    return findItemsWhere(tap, kind, (item) => ofToday(item).length > 0).flatMap((item) => {
      const times = ofToday(item).filter(isAnswered);
      return times.length > 0 ? { kind, item, times } : [];
    });
  });
}

/**
 * True if the reminder time, as it is now, begins only after today (`timed_on`): today's dose was
 * already taken when the time was changed.
 */
const isSkippedToday = (
  item: ItemRow | undefined,
  kind: TrackerKind,
  timeId: unknown,
  today: string,
): boolean =>
  (item?.[formOf(kind).times] ?? []).some(
    ({ id, timed_on }: ReminderTime) => sameId(id, timeId) && (dayIn(timed_on) ?? '') > today,
  );

/**
 * Runs `changeLogs`, and saves what follows for today's schedule. A reminder time that was answered
 * today and then changed keeps its former hour and amount for today. If `changeLogs` removes that
 * answer, the changed time applies today.
 */
export function changeAnswers(tap: Tap, changeLogs: () => void, today = dayText()): void {
  const before = findTimesHeldToday(tap, today);
  changeLogs();
  if (before.length === 0) return;
  const after = findTimesHeldToday(tap, today).flatMap(({ times }) => times);
  for (const { kind, item, times } of before) {
    const cachedItem = findItem(tap, kind, item[formOf(kind).id]);
    const open = times.filter(
      ({ id }) =>
        !after.some((pastTime) => sameId(pastTime.id, id)) && !isSkippedToday(cachedItem, kind, id, today),
    );
    if (open.length === 0 || !cachedItem) continue;
    const past: PastTime[] = cachedItem.past_times ?? [];
    const ended = open.flatMap((pastTime) => voidPastTime(today, pastTime, past));
    savePastTimes(tap, kind, cachedItem, mergePastTimes(past, ended));
  }
}
