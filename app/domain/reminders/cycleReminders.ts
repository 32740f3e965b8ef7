import { predictCycleOn, getFirstFertileDay, type CyclePrediction } from '../logs/cycles';
import { addDays, dayIn, daysBetween } from '../basics/dates';
import type { CycleSettingsRecord, ReminderTime } from '../records/records';

/** All cycle reminders of a plan. An item's `type_id` is its place in this list, from 1. */
export const cycleReminderKinds = [
  'backend_fertile',
  'backend_ovulation',
  'backend_flow',
  'backend_period',
  'backend_not_fertile',
  'backend_cycle',
  'backend_pms',
] as const;
export type CycleReminderKind = (typeof cycleReminderKinds)[number];

/** The day that each reminder announces. */
const announcedDay: Record<CycleReminderKind, (cycle: CyclePrediction) => string> = {
  backend_period: ({ cycle_end_date }) => addDays(cycle_end_date, 1),
  backend_cycle: ({ cycle_end_date }) => addDays(cycle_end_date, 1),
  backend_flow: ({ period_end_date }) => period_end_date,
  backend_ovulation: ({ ovulate_date }) => ovulate_date,
  backend_not_fertile: ({ ovulate_date }) => addDays(ovulate_date, 1),
  backend_fertile: getFirstFertileDay,
  /** In the last week before the period. */
  backend_pms: ({ cycle_end_date }) => addDays(cycle_end_date, -6),
};

/**
 * Gives a cycle reminder, which has only a time of day, its first day and its interval. It is due in
 * each cycle, on the day before what its `kind` (`cycleReminderKinds`) announces. "Less fertile" is
 * announced only in the first cycle: a period that never came may mean a pregnancy. Without a known
 * cycle, the reminder stays as it is.
 */
export function withCycleDays<Time extends ReminderTime>(
  time: Time,
  kind: string | undefined,
  settings: CycleSettingsRecord | undefined,
): Time {
  const start = dayIn(settings?.start_date);
  const cycle = start && predictCycleOn(start, settings);
  const day = cycle && announcedDay[kind as CycleReminderKind]?.(cycle);
  if (!day) return time;
  return {
    ...time,
    days_count: daysBetween(start, cycle.cycle_end_date) + 1,
    start_date: addDays(day, -1),
    ...(kind === 'backend_not_fertile' && { end_date: cycle.cycle_end_date }),
  };
}
