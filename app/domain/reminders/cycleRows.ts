import { addDays, dayIn } from '../dates';
import type { ReminderScheduleRow } from '../records';

/** The cycle settings of a plan. */
export interface CycleSettings {
  stack_id: number;
  /** The first day of the last period. */
  start_date: string | null;
  /** Lengths in days. */
  cycle?: number | string;
  period?: number | string;
  luteal?: number | string;
}

interface Cycle {
  length: number;
  period: number;
  /** The day of ovulation, counted from the first day of the cycle, which is 0. */
  ovulation: number;
}

/** The day that each cycle reminder announces, counted like `ovulation`; nothing when the cycle has none. */
const announced: Record<string, (cycle: Cycle) => number | undefined> = {
  backend_period: ({ length }) => length,
  backend_cycle: ({ length }) => length,
  backend_flow: ({ period }) => period - 1,
  backend_ovulation: ({ ovulation }) => ovulation,
  backend_not_fertile: ({ ovulation }) => ovulation + 1,
  /** The window is the four days before ovulation, as far as the period leaves room. */
  backend_fertile({ ovulation, period }) {
    const days = Math.min(4, ovulation - period);
    return days > 0 ? ovulation - days : undefined;
  },
  /** In the last week before the period. */
  backend_pms: ({ length }) => length - 7,
};

/**
 * A cycle reminder has a time of day only. It comes the day before what it announces, once in each cycle: this is
 * its row with those days. Without a known cycle there are none.
 */
export function cycleRow(
  row: ReminderScheduleRow,
  name: string | undefined,
  settings: CycleSettings | undefined,
): ReminderScheduleRow {
  const start = dayIn(settings?.start_date);
  if (!start) return row;
  const length = Number(settings?.cycle) || 28;
  const period = Number(settings?.period) || 7;
  const ovulation = length - 1 - (Number(settings?.luteal) || 14);
  const day = announced[name ?? '']?.({ length, period, ovulation });
  return day === undefined ? row : { ...row, days_count: length, start_date: addDays(start, day - 1) };
}
