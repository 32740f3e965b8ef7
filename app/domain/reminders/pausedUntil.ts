import { addDays } from '../basics/dates';
import { sameId } from '../basics/same';
import { fallsOn } from '../planItems/fallsOn';
import { beginOf } from '../planItems/scheduleRows';
import type { Id, MedicationReminder } from '../records/records';
import { dueTimes } from './dueOn';

type Timed = Pick<MedicationReminder, 'tracker_frequency' | 'past_times'>;

/** Whoever pauses for longer than that knows it. */
const farthest = 100;

/**
 * The day on which a reminder time comes next, where its first day was moved and nothing comes in its place until then. `before` and
 * `after` are its item.
 */
export function pausedUntil(before: Timed, after: Timed, timeId: Id, today: string): string | undefined {
  const time = after.tracker_frequency?.find(({ id }) => sameId(id, timeId));
  if (!time || beginOf(time) <= today) return undefined;
  const days = Array.from({ length: farthest }, (_, away) => addDays(today, away));
  const isLess = (day: string) => dueTimes(after, day).length < dueTimes(before, day).length;
  const isPaused = days.some((day) => day < beginOf(time) && isLess(day));
  return isPaused ? (days.find((day) => fallsOn(time, day)) ?? beginOf(time)) : undefined;
}
