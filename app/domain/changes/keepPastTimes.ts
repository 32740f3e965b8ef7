// Changes that are made today don't affect past days: a reminder time that changes leaves its former state in
// its item's `past_times`. Example: on May 5, the user moves 8:00 to 9:00.
//   Today's dose is open:   past time 8:00 with `until` May 4;  the new time has `timed_on` May 5
//   Today's dose is taken:  past time 8:00 with `until` May 5;  9:00 applies from tomorrow on
import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayIn, dayText, timeText } from '../basics/dates';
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
import type { Tap } from './tap';
import { skipFirstDayIfTooSoon } from './skipFirstDayIfTooSoon';

type EndDate = Pick<ReminderTime, 'end_date'>;

const startsAfter = (time: ReminderTime, today: string): boolean => (dayIn(time.start_date) ?? '') > today;

/**
 * Returns since when the reminder time applies (`timed_on`): reminders before that don't count as missed. It
 * is `now` if the time is new, has another hour, or is due today and wasn't before, and also if the time
 * changes again before it applies. After other changes, as of the amount, it stays as before.
 */
function findTimedOn(
  time: ReminderTime,
  before: ReminderTime | undefined,
  now: string,
): string | null | undefined {
  const today = now.slice(0, 10);
  const clocks = [time, before ?? {}].map((time) => clockOf(time)?.slice(0, 5));
  // A time that is paused until a later day isn't due today, so another hour changes nothing today.
  const isOtherHour =
    before && clocks[0] !== clocks[1] && !(startsAfter(before, today) && startsAfter(time, today));
  const isNewToday = !before || isOtherHour || (fallsOn(time, today) && !fallsOn(before, today));
  // The first new day was skipped (`timed_on` lies ahead), and now the time changes once more.
  const isRescheduled = before && (startsAfter(time, today) || !isSameTime(time, before));
  const isStillToBegin = isRescheduled && (before.timed_on ?? '') > now;
  return isNewToday || isStillToBegin ? now : before.timed_on;
}

/** True if both items have the same amount. The amounts of their reminder times don't matter. */
const haveSameAmount = (item: ItemRow, otherItem: ItemRow): boolean =>
  parseAmount(item.dose_q1) === parseAmount(otherItem.dose_q1) &&
  String(item.dose_u1 ?? '') === String(otherItem.dose_u1 ?? '');

/**
 * Returns the past time that keeps `time`, as it was before it was changed or deleted, for the days up
 * to `until`. Returns an empty list if these days are already kept, or if the time began only after
 * them. Exceptions: if the time was added or moved today and changes once more, its first amount, or the
 * hour to which it was moved, is kept as well. `timeWithNewAmount` is the changed time, if its amount
 * has changed.
 */
function createPastTimes(
  time: ReminderTime,
  item: ItemRow,
  { until, today, timeWithNewAmount }: { until: string; today: string; timeWithNewAmount?: ReminderTime },
): PastTime[] {
  const past = withoutVoid(item.past_times).filter(({ id }) => sameId(id, time.id));
  // The amount changes on the first day. The first amount is still needed if the new one is postponed.
  const isFirstDay =
    past.length === 0 &&
    dayIn(time.timed_on) === today &&
    timeWithNewAmount !== undefined &&
    clockOf(timeWithNewAmount) === clockOf(time) &&
    !startsAfter(timeWithNewAmount, today);
  // The time was moved earlier today, to an hour that lay ahead. If it moves again, today's dose is due at
  // that hour.
  const isTodaysDose =
    until < today && wasStillAhead(time, today) && past.some((past) => past.until === until);
  /**
   * True if `past` keeps the hour at which the dose was taken on the day `until`, before the time was moved:
   * that day then has both hours. False if that day is today: an hour that is changed again on the same day
   * isn't kept.
   */
  const wasMovedAfterDose = (past: PastTime) =>
    until < today &&
    past.until === until &&
    dayIn(time.timed_on) === until &&
    clockOf(past) !== clockOf(time);
  const isKnown = past.some((past) => past.until >= until && !wasMovedAfterDose(past));
  if (!isFirstDay && !isTodaysDose && (isKnown || (dayIn(time.timed_on) ?? '') > until)) return [];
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
function findSilentDaysToKeep(tap: Tap, row: ItemRow, before: ItemRow, today: string): Partial<ItemRow> {
  if (!row.stack_id || !before.stack_id || sameId(row.stack_id, before.stack_id)) return {};
  const plans = tap.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];
  const left = plans.find(({ id }) => sameId(id, before.stack_id));
  return createMoveFields(today, before, left);
}

/**
 * Returns the changed item (`row`) with its `past_times`, so that past days stay as they were, and so does
 * today where reminders are answered. Also sets since when each reminder time applies (`timed_on`). Only a
 * last day in the past changes past days, too: it is a correction.
 */
export function keepPastTimes(
  tap: Tap,
  kind: TrackerKind,
  row: ItemRow,
  before: ItemRow,
  now: Date,
): ItemRow {
  const { times: field, hasDoses } = formOf(kind);
  const today = dayText(now);
  const timesOf = (item: ItemRow): ReminderTime[] => item[field] ?? [];
  const isAnswered = createAnsweredTodayCheck(tap, kind, today);
  const [timesNow, timesBefore] = [row, before].map((item) => findTimesOn(today, timesOf(item)));
  /**
   * Finds the former reminder time whose dose today is replaced by this new one: another step or an
   * override.
   */
  const findReplacedTime = (time: ReminderTime) => {
    const isGone = (time: ReminderTime) => !findSame(timesNow, time);
    const isReplaced = (former: ReminderTime) =>
      isGone(former) && areAlternatives(time, findSame(timesOf(row), former) ?? former);
    return timesNow.includes(time) && !findSame(timesBefore, time) ? timesBefore.find(isReplaced) : undefined;
  };
  const times = timesOf(row).map((time) => {
    const replaced = hasDoses ? findReplacedTime(time) : undefined;
    const former = findSame(timesOf(before), time);
    const formerToday = former && fallsOn(former, today) ? former : undefined;
    const timed = { ...time, timed_on: findTimedOn(time, formerToday ?? replaced ?? former, timeText(now)) };
    // Today's dose is taken already, unless it was last night's.
    if (replaced && isAnswered(replaced) && !isMovedBeforeMidnight(time, `${today} ${clockOf(replaced)}`))
      return { ...timed, timed_on: `${addDays(today, 1)} 00:00:00` };
    const isUnchanged = former && isSameTime(time, former) && !startsAfter(time, today);
    if (isUnchanged || !hasDoses) return timed;
    const adjusted = former ? skipTonightIfTaken(tap, before, timed, former, now) : timed;
    return skipFirstDayIfTooSoon(tap, row, adjusted, former, today);
  });

  /**
   * True if the former time was changed or deleted, or if an item that isn't a medication has a new amount.
   */
  const isChangedOrDeleted = (former: ReminderTime) => {
    const next = findSame(times, former);
    return !next || !isSameTime(former, next) || (!hasDoses && !haveSameAmount(row, before));
  };
  const isNew = (time: ReminderTime) => !findSame(timesOf(before), time);
  /**
   * Returns until when a former time applies: until yesterday, or today if it is answered. A dose that moves
   * back over midnight may come once more at its old hour (`findLastNight`).
   */
  const findLastDayOf = (former: ReminderTime): string =>
    (!findSame(times, former) && findLastNight(former, times.filter(isNew), now)) ||
    (isAnswered(former) ? today : addDays(today, -1));
  const changed = timesOf(before).filter(isChangedOrDeleted);
  const past = mergePastTimes(before.past_times, [
    ...updateTonightsDoses(tap, row, before, times, now),
    ...changed.flatMap((time) => {
      const next = hasDoses && findSame(times, time);
      const timeWithNewAmount =
        next && (next.amount !== time.amount || next.amount_unit !== time.amount_unit) ? next : undefined;
      return createPastTimes(time, before, { until: findLastDayOf(time), today, timeWithNewAmount });
    }),
  ]);

  const past_times = past.map((pastTime) => {
    const ended = withCorrectedEnd(
      pastTime,
      findSame(times, pastTime),
      findSame(timesOf(before), pastTime),
      today,
    );
    return withCorrectedEnd(ended, row, before, today);
  });
  return {
    ...row,
    ...findSilentDaysToKeep(tap, row, before, today),
    [field]: times,
    ...(past_times.length > 0 && { past_times }),
  };
}
