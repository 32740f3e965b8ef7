import { dayOf } from '@/domain/basics/dates';
import type { Appointment } from '@/domain/records/healthRecords/appointment';

/** An appointment with its state in the list. */
export interface ListedAppointment {
  appointment: Appointment;
  isToday: boolean;
  isUpcoming: boolean;
}

/**
 * Splits appointments into upcoming and past ones, each sorted by time in descending order. An
 * appointment that begins now is past.
 */
export function splitAppointments(rows: readonly Appointment[], now: string) {
  const listed = rows
    .map((appointment) => ({ appointment, time: appointment.appt_time ?? '' }))
    .sort((a, b) => b.time.localeCompare(a.time))
    .map(({ appointment, time }): ListedAppointment => ({
      appointment,
      isToday: dayOf(time) === dayOf(now),
      isUpcoming: time > now,
    }));
  return {
    upcoming: listed.filter(({ isUpcoming }) => isUpcoming),
    past: listed.filter(({ isUpcoming }) => !isUpcoming),
  };
}
