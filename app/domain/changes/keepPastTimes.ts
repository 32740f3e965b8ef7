// Changes that are made today don't affect past days: a reminder time that changes leaves its former state in
// its item's `past_times`. Example: on May 5, the user moves 8:00 to 9:00.
//   Today's dose is open:   past time 8:00 with `until` May 4;  the new time has `timed_on` May 5
//   Today's dose is taken:  past time 8:00 with `until` May 5;  9:00 applies from tomorrow on
//
// `keepPastTimes` takes three steps:
//   `withTimedOn`        sets since when each reminder time applies
//   `keepFormerTimes`    adds past times for those that were changed or deleted
//   `withCorrectedEnd`   corrects past days if a last day is now in the past
import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayIn, dayOf, dayText, timeText } from '../basics/dates';
import { parseAmount } from '../basics/doses';
import { sameId, findSame } from '../basics/same';
import type { TrackerKind } from '../catalogues/trackers';
import { formOf, type ItemRow } from '../planItems/itemForms';
import { isSameTime, mergePastTimes, withoutVoid } from '../planItems/pastTimes';
import { clockOf } from '../planItems/scheduleRows';
import { findTimesOn, areAlternatives } from '../planItems/overrides';
import { createMoveFields } from '../plans/silentDays';
import type { PastTime, ReminderTime } from '../records/records';
import { fallsOn } from '../planItems/fallsOn';
import { wasStillAhead } from '../reminders/applyHoursOfDay';
import { createAnsweredTodayCheck } from './answeredTodayCheck';
import {
  skipTonightIfTaken,
  isMovedBeforeMidnight,
  updateTonightsDoses,
  findLastNight,
} from './movedBeforeMidnight';
import type { Transaction } from './transaction';
import { skipFirstDayIfTooSoon } from './skipFirstDayIfTooSoon';

type EndDate = Pick<ReminderTime, 'end_date'>;

const startsAfter = (time: ReminderTime, today: string): boolean => (dayIn(time.start_date) ?? '') > today;

/** True if the time gets another hour. While it is paused until a later day, that changes nothing today. */
const hasNewHour = (time: ReminderTime, before: ReminderTime, today: string): boolean => {
  const [hour, formerHour] = [time, before].map((version) => clockOf(version)?.slice(0, 5));
  return hour !== formerHour && !(startsAfter(before, today) && startsAfter(time, today));
};

/** True if the time changes while it applies only from tomorrow on, as today's dose was taken already. */
const changesBeforeItApplies = (time: ReminderTime, before: ReminderTime, now: string): boolean =>
  (before.timed_on ?? '') > now && (startsAfter(time, dayOf(now)) || !isSameTime(time, before));

/**
 * Returns since when the reminder time applies (`timed_on`): reminders before that don't count as missed.
 * `former` is the same time before the change. If it is Tuesday, and `former` applies since May 1:
 *
 *   former              time                 `timed_on`
 *   –                   8:00                 now
 *   8:00                9:00                 now
 *   8:00 on Mondays     8:00 on Tuesdays     now
 *   8:00, 5 mg          8:00, 10 mg          May 1
 */
function findTimedOn(
  time: ReminderTime,
  former: ReminderTime | undefined,
  now: string,
): string | null | undefined {
  if (!former) return now;
  const today = dayOf(now);
  const isNewToday = fallsOn(time, today) && !fallsOn(former, today);
  return hasNewHour(time, former, today) || isNewToday || changesBeforeItApplies(time, former, now)
    ? now
    : former.timed_on;
}

/**
 * Returns since when a reminder time applies that has today's dose in place of another one (`replaced`). If it is
 * noon, and `replaced` applies since May 1:
 *
 *   replaced             time            `timed_on`
 *   8:00, 5 mg           8:00, 10 mg     May 1
 *   8:00                 9:00            May 1: today's dose is still missed
 *   8:00                 20:00           now
 */
function findTimedOnOfReplacement(
  time: ReminderTime,
  replaced: ReminderTime,
  now: string,
): string | null | undefined {
  const today = dayOf(now);
  const haveBothPassed = [replaced, time].every((step) => `${today} ${clockOf(step)}` <= now);
  const isMoved = hasNewHour(time, replaced, today) && !haveBothPassed;
  return isMoved || changesBeforeItApplies(time, replaced, now) ? now : replaced.timed_on;
}

/** True if both items have the same amount. The amounts of their reminder times don't matter. */
const haveSameAmount = (item: ItemRow, otherItem: ItemRow): boolean =>
  parseAmount(item.dose_q1) === parseAmount(otherItem.dose_q1) &&
  String(item.dose_u1 ?? '') === String(otherItem.dose_u1 ?? '');

/**
 * True if `past` already keeps the reminder time for the day `until`. False if the time was moved on that day,
 * after its dose was taken: `past` then has the hour of that dose, and the new hour is kept as well.
 */
function isKeptBy(past: PastTime, time: ReminderTime, until: string, today: string): boolean {
  const wasMovedAfterDose =
    until < today &&
    past.until === until &&
    dayIn(time.timed_on) === until &&
    clockOf(past) !== clockOf(time);
  return past.until >= until && !wasMovedAfterDose;
}

/**
 * True if the time was added today, and `next` has another amount at the same hour. The former amount is
 * then kept as a past time: it is needed if the new one is postponed.
 */
const changesAmountOnFirstDay = (
  time: ReminderTime,
  next: ReminderTime | undefined,
  today: string,
): boolean =>
  dayIn(time.timed_on) === today &&
  next !== undefined &&
  (next.amount !== time.amount || next.amount_unit !== time.amount_unit) &&
  clockOf(next) === clockOf(time) &&
  !startsAfter(next, today);

/**
 * Returns the past time that keeps `time`, as it was before it was changed or deleted, for the days up to
 * `until`. Returns an empty list if it needn't be kept. `next` is the changed time of a medication. If 8:00
 * becomes 9:00 today:
 *
 *   the 8:00 were chosen                            kept
 *   on an earlier day                               yes, unless a past time has them for these days
 *   today, for a new time                           no: no earlier day had them
 *   today before 8:00, in place of another hour     yes: today's dose may still be due at 8:00
 *
 * The amount of a time that is new today is kept, too: it is needed if the next amount is postponed.
 */
function createPastTimes(
  time: ReminderTime,
  next: ReminderTime | undefined,
  item: ItemRow,
  { until, today }: { until: string; today: string },
): PastTime[] {
  const pastTimes = withoutVoid(item.past_times).filter(({ id }) => sameId(id, time.id));
  const isNeededForPastDays =
    (dayIn(time.timed_on) ?? '') <= until && !pastTimes.some((past) => isKeptBy(past, time, until, today));
  const isNeededForToday =
    until < today && wasStillAhead(time, today) && pastTimes.some((past) => past.until === until);
  const isNeededIfPostponed = pastTimes.length === 0 && changesAmountOnFirstDay(time, next, today);
  if (!isNeededForPastDays && !isNeededForToday && !isNeededIfPostponed) return [];
  const { tracker_plan_id, tracker_id, is_taken, on_mobile, ...form } = time as ReminderTime & {
    tracker_id?: unknown;
  };
  return [{ ...form, dose_q1: item.dose_q1 ?? null, dose_u1: item.dose_u1 ?? null, until }];
}

/**
 * Shortens a past time if its reminder time or item gets a last day in the past: `after` has the new last
 * day, `before` the former one. Another change on the same day starts again from the original last day
 * (`own_end`). Without a change of the last day, returns the past time as it is.
 */
function withCorrectedEnd(
  pastTime: PastTime,
  after: EndDate | undefined,
  before: EndDate | undefined,
  today: string,
): PastTime {
  const [end, formerEnd] = [after, before].map((version) => dayIn(version?.end_date));
  if (!before || end === formerEnd) return pastTime;
  const { ended_on, own_end, ...rest } = pastTime;
  const known = ended_on === today ? { ...rest, end_date: own_end } : pastTime;
  const ownEnd = dayIn(known.end_date);
  const isLonger = !ownEnd || ownEnd === formerEnd || (end !== undefined && ownEnd > end);
  const ended = end && end < today && isLonger && ownEnd !== end ? { ...known, end_date: end } : known;
  return ended === known ? known : { ...ended, ended_on: today, own_end: known.end_date ?? null };
}

/**
 * Returns the fields that keep the silent days of the old plan, if the item moves to another one. Returns no
 * fields if it stays in its plan.
 */
function findSilentDaysToKeep(
  tx: Transaction,
  row: ItemRow,
  before: ItemRow,
  today: string,
): Partial<ItemRow> {
  if (!row.stack_id || !before.stack_id || sameId(row.stack_id, before.stack_id)) return {};
  const plans = tx.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];
  const left = plans.find(({ id }) => sameId(id, before.stack_id));
  return createMoveFields(today, before, left);
}

/** A change of an item, with all that decides since when and until when its reminder times apply. */
interface ItemChange {
  tx: Transaction;
  row: ItemRow;
  before: ItemRow;
  newTimes: readonly ReminderTime[];
  formerTimes: readonly ReminderTime[];
  /** Reminder times that the user has deleted earlier today, as they were. */
  deletedToday: readonly ReminderTime[];
  /** True for medications. */
  hasDoses?: boolean;
  /** True if today's reminder at this time is answered. */
  isAnswered: (time: ReminderTime) => boolean;
  now: Date;
}

/**
 * Finds the former reminder time whose dose today is replaced by this new one: another step or an override, or
 * a time that was deleted today.
 */
function findReplacedTime(
  time: ReminderTime,
  { newTimes, formerTimes, deletedToday, now }: ItemChange,
): ReminderTime | undefined {
  const [dueNow, dueBefore] = [newTimes, [...formerTimes, ...deletedToday]].map((times) =>
    findTimesOn(dayText(now), times),
  );
  if (!dueNow.includes(time) || findSame(dueBefore, time)) return undefined;
  return dueBefore.find(
    (former) => !findSame(dueNow, former) && areAlternatives(time, findSame(newTimes, former) ?? former),
  );
}

/**
 * Returns a reminder time of the changed item with its `timed_on`: since when it applies. Today's dose is left
 * out if it was taken already, or if the last one was taken shortly before.
 */
function withTimedOn(time: ReminderTime, change: ItemChange): ReminderTime {
  const { tx, row, before, newTimes, formerTimes, hasDoses, isAnswered, now } = change;
  const today = dayText(now);
  const former = findSame(formerTimes, time);
  const replaced = hasDoses ? findReplacedTime(time, change) : undefined;
  // Today's dose is taken already, unless it was last night's.
  if (replaced && isAnswered(replaced) && !isMovedBeforeMidnight(time, `${today} ${clockOf(replaced)}`))
    return { ...time, timed_on: `${addDays(today, 1)} 00:00:00` };
  // A dose whose override is moved to another day isn't new today: it applies for as long as before.
  const isNewToday = !former || !fallsOn(former, today);
  // If the replaced time is deleted, today's dose keeps its hour in `applyHoursOfDay`.
  const isDeleted = replaced && !findSame(newTimes, replaced);
  const timed_on =
    replaced && isNewToday && !isDeleted
      ? findTimedOnOfReplacement(time, replaced, timeText(now))
      : findTimedOn(time, former, timeText(now));
  const timed = { ...time, timed_on };
  const isUnchanged = former && isSameTime(time, former) && !startsAfter(time, today);
  if (isUnchanged || !hasDoses) return timed;
  const adjusted = former ? skipTonightIfTaken(tx, before, timed, former, now) : timed;
  return skipFirstDayIfTooSoon(tx, row, adjusted, former, today);
}

/**
 * Returns past times for the reminder times that were changed or deleted: they apply until yesterday, or until
 * today if today's reminder is answered. `times` are those of the changed item.
 */
function keepFormerTimes(
  { row, before, formerTimes, hasDoses, isAnswered, now }: ItemChange,
  times: readonly ReminderTime[],
): PastTime[] {
  const today = dayText(now);
  const addedTimes = times.filter((time) => !findSame(formerTimes, time));
  return formerTimes.flatMap((former) => {
    const next = findSame(times, former);
    const isUnchanged = next && isSameTime(former, next) && (hasDoses || haveSameAmount(row, before));
    if (isUnchanged) return [];
    // A dose that moves back over midnight may come once more at its old hour.
    const lastNight = next ? undefined : findLastNight(former, addedTimes, now);
    const until = lastNight ?? (isAnswered(former) ? today : addDays(today, -1));
    return createPastTimes(former, hasDoses ? next : undefined, before, { until, today });
  });
}

/**
 * Sets `deleted_on` of a dose's past time if this change deletes the reminder time. `times` are those of the
 * changed item.
 */
function withDeletionDay(
  past: PastTime,
  { formerTimes, hasDoses, now }: ItemChange,
  times: readonly ReminderTime[],
): PastTime {
  const today = dayText(now);
  const isDeleted = hasDoses && findSame(formerTimes, past) && !findSame(times, past);
  if (!isDeleted || past.until < addDays(today, -1)) return past;
  // A dose that moves back over midnight gets a new reminder time (`withTonightsDose`): it isn't deleted.
  const isMovedBack = times.some(
    (time) => !findSame(formerTimes, time) && isMovedBeforeMidnight(time, `${today} ${clockOf(past)}`),
  );
  return isMovedBack ? past : { ...past, deleted_on: today };
}

/**
 * Returns the changed item (`row`) with its `past_times`, so that past days stay as they were, and so does
 * today where reminders are answered. Also sets since when each reminder time applies (`timed_on`). Only a
 * last day in the past changes past days, too: it is a correction.
 */
export function keepPastTimes(
  tx: Transaction,
  kind: TrackerKind,
  row: ItemRow,
  before: ItemRow,
  now: Date,
): ItemRow {
  const { times: field, hasDoses } = formOf(kind);
  const today = dayText(now);
  const [newTimes, formerTimes] = [row, before].map((item): ReminderTime[] => item[field] ?? []);
  const isAnswered = createAnsweredTodayCheck(tx, kind, today);
  const deletedToday = withoutVoid(before.past_times).filter(
    ({ id, deleted_on }) => deleted_on === today && !formerTimes.some((time) => sameId(time.id, id)),
  );
  const change = { tx, row, before, newTimes, formerTimes, deletedToday, hasDoses, isAnswered, now };
  const times = newTimes.map((time) => withTimedOn(time, change));
  const pastTimes = mergePastTimes(before.past_times, [
    ...updateTonightsDoses(tx, row, before, times, now),
    ...keepFormerTimes(change, times),
  ]);
  const past_times = pastTimes.map((past) => {
    const [time, former] = [times, formerTimes].map((versions) => findSame(versions, past));
    const ended = withCorrectedEnd(past, time, former, today);
    return withDeletionDay(withCorrectedEnd(ended, row, before, today), change, times);
  });
  return {
    ...row,
    ...findSilentDaysToKeep(tx, row, before, today),
    [field]: times,
    ...(past_times.length > 0 && { past_times }),
  };
}
