import { dayOf } from '@/domain/basics/dates';
import type { Appointment } from '@/domain/records/healthRecords/appointment';

/** An appointment, and how near it is. */
export interface ListedAppointment {
  appointment: Appointment;
  isToday: boolean;
  isAhead: boolean;
}

/** Each with the latest first. What begins this very second is past. */
export function upcomingAndPast(rows: readonly Appointment[], now: string) {
  const listed = rows
    .map((appointment) => ({ appointment, time: appointment.appt_time ?? '' }))
    .sort((one, other) => other.time.localeCompare(one.time))
    .map(({ appointment, time }): ListedAppointment => ({
      appointment,
      isToday: dayOf(time) === dayOf(now),
      isAhead: time > now,
    }));
  return {
    upcoming: listed.filter(({ isAhead }) => isAhead),
    past: listed.filter(({ isAhead }) => !isAhead),
  };
}
