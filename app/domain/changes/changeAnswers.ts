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

/** Finds former reminder times that still hold today because they were answered before they were changed. */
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

/** True if the new time skips today because its dose was already taken (`skipFirstDayIfTooSoon`). */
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
 * Runs `changeLogs` and updates the reminder times whose answers it removed. An answered time keeps its hour
 * and amount for the day, even if the schedule changes. Without its answer, the current schedule applies.
 */
export function changeAnswers(tap: Tap, changeLogs: () => void, today = dayText()): void {
  const before = findTimesHeldToday(tap, today);
  changeLogs();
  if (before.length === 0) return;
  const after = findTimesHeldToday(tap, today).flatMap(({ times }) => times);
  for (const { kind, item, times } of before) {
    const cachedItem = findItem(tap, kind, item[formOf(kind).id]);
    const open = times.filter(
      ({ id }) => !after.some((form) => sameId(form.id, id)) && !isSkippedToday(cachedItem, kind, id, today),
    );
    if (open.length === 0 || !cachedItem) continue;
    const past: PastTime[] = cachedItem.past_times ?? [];
    const ended = open.flatMap((form) => voidPastTime(today, form, past));
    savePastTimes(tap, kind, cachedItem, mergePastTimes(past, ended));
  }
}
