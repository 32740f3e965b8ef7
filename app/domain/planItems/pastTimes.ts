// The `past_times` of an item: its reminder times as they were before a change, each with the last day on
// which it was so (`until`). They are only ever added. A past time that held for too long, because an
// answer was taken back, is marked as void. `changes/keepPastTimes` has an example.
import { addDays, dayIn } from '../basics/dates';
import { sameId } from '../basics/same';
import type { MedicationReminder, PastTime, ReminderTime } from '../records/records';
import { clockOf, lastDayOf, toSentRow } from './scheduleRows';

/** Fields that identify a time, or link it to others, but don't say when it is due. */
const ignoredFields = ['id', 'timed_on', 'dose_q', 'step_of', 'days_of', 'all_days', 'last_day'];
const clockFields = ['plan_time', 'dose_time'];

/** True if both are due at the same hour of the same days, with the same amount. */
export function isSameTime(time: ReminderTime, otherTime: ReminderTime): boolean {
  const [a, b]: Record<string, unknown>[] = [time, otherTime].map((time) => ({ ...toSentRow(time) }));
  return Object.keys({ ...a, ...b }).every((field) => {
    if (ignoredFields.includes(field)) return true;
    const length = clockFields.includes(field) ? 5 : undefined;
    return String(a[field] || '').slice(0, length) === String(b[field] || '').slice(0, length);
  });
}

/**
 * True if the time was chosen after its last day: it only tells at which hour the next day's dose comes
 * (`applyHoursOfDay`).
 */
const isForNextDay = ({ timed_on, until }: PastTime): boolean => (dayIn(timed_on) ?? '') > until;

/**
 * True if both are the same past time. If an hour is moved right after its dose, and again on the next day,
 * one day has two hours. An hour that was moved away and back is there twice: as it was on all days before,
 * and as it was chosen that day.
 */
const isSamePastTime = (a: PastTime, b: PastTime): boolean =>
  sameId(a.id, b.id) &&
  a.until === b.until &&
  clockOf(a) === clockOf(b) &&
  isForNextDay(a) === isForNextDay(b);

/**
 * Merges past times. None is dropped: those that another phone has added stay, and the new form of a known
 * one wins.
 */
export const mergePastTimes = (
  known: readonly PastTime[] = [],
  added: readonly PastTime[] = [],
): PastTime[] => [...known.filter((past) => !added.some((other) => isSamePastTime(past, other))), ...added];

/** Returns the last day of a deleted time, from the past times of one phone. */
const findLastKnownDay = (id: unknown, past: readonly PastTime[] = []): string | undefined =>
  past
    .flatMap((pastTime) => (sameId(pastTime.id, id) ? pastTime.until : []))
    .sort()
    .at(-1);

/**
 * Sets an earlier `end_date` in past times that lasted too long: one phone has ended or deleted the reminder
 * time, and the other phone, unaware of that, has stored more days (`until`) as past. No dose was due on them.
 * `phones` are the item as each phone knows it.
 */
export const endPastTimesSooner = (
  past: readonly PastTime[],
  times: readonly ReminderTime[],
  phones: readonly Partial<MedicationReminder>[],
): PastTime[] =>
  past.map((pastTime) => {
    const isSameTimeId = ({ id }: ReminderTime) => sameId(id, pastTime.id);
    const time = times.find(isSameTimeId);
    const phonesWithoutTime = phones.filter(
      ({ tracker_frequency = [] }) => !tracker_frequency.some(isSameTimeId),
    );
    const ends = time
      ? [dayIn(time.end_date)]
      : phonesWithoutTime.map(({ past_times }) => findLastKnownDay(pastTime.id, past_times));
    const [end] = ends.filter((endDay) => endDay !== undefined).sort();
    const isLonger = end && end < pastTime.until && !((dayIn(pastTime.end_date) ?? pastTime.until) <= end);
    return isLonger ? { ...pastTime, end_date: end } : pastTime;
  });

const chosenOn = ({ timed_on }: PastTime): string => timed_on ?? '';

/** Sorts past times by when they were chosen, as two phones may have added them in any order. */
export const sortPastTimes = (past: readonly PastTime[]): readonly PastTime[] =>
  past.length < 2
    ? past
    : [...past].sort((a, b) => (chosenOn(a) < chosenOn(b) ? -1 : Number(chosenOn(a) > chosenOn(b))));

/** Leaves out void past times. */
export const withoutVoid = (past: readonly PastTime[] = []): readonly PastTime[] =>
  past.some(({ is_void }) => is_void) ? past.filter(({ is_void }) => !is_void) : past;

/**
 * Returns the time with the last day on which it was due. If a medication is stopped in the afternoon,
 * there is no dose that night, although its last day is today.
 */
export function withRealLastDay(time: ReminderTime, past: readonly PastTime[] | undefined): ReminderTime {
  const end = lastDayOf(time);
  const hasEndedThatDay = (pastTime: PastTime) =>
    sameId(pastTime.id, time.id) && pastTime.until === end && pastTime.ended_on === end;
  const endedTime = end && withoutVoid(past).find(hasEndedThatDay);
  return endedTime ? { ...time, end_date: endedTime.end_date } : time;
}

/**
 * Returns the past time marked as void, because it doesn't hold on `day` any more. If the reminder time
 * was there before that day, also returns a past time that ends on the day before.
 */
export function voidPastTime(day: string, pastTime: PastTime, past: readonly PastTime[] = []): PastTime[] {
  const until = addDays(day, -1);
  const isKnown = withoutVoid(past).some((other) => sameId(other.id, pastTime.id) && other.until === until);
  const ended = isKnown || (dayIn(pastTime.timed_on) ?? '') > until ? [] : [{ ...pastTime, until }];
  return [{ ...pastTime, is_void: 1 }, ...ended];
}
