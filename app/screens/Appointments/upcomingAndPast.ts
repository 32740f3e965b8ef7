import type { Appointment } from '@/domain/records/healthRecords/appointment';

/** Each with the latest first. What begins this very second is past. */
export function upcomingAndPast(rows: readonly Appointment[], now: string) {
  const timeOf = ({ appt_time = '' }: Appointment) => appt_time ?? '';
  const sorted = [...rows].sort((one, other) => timeOf(other).localeCompare(timeOf(one)));
  return {
    upcoming: sorted.filter((row) => timeOf(row) > now),
    past: sorted.filter((row) => timeOf(row) <= now),
  };
}
