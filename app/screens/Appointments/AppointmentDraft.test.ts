/*
 * Puts one appointment into the journal and checks what a draft made as its copy contains.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '@/domain/basics/dates';
import { appointmentFields, type Appointment } from '@/domain/records/healthRecords/appointment';
import { journal } from '@/services/data';
import { AppointmentDraft } from './AppointmentDraft';

test('copies all fields of an appointment to today, without its calendar event', async () => {
  await journal.load();
  // Each value names its field, so a field that was dropped or mixed up would show.
  const allFields = Object.fromEntries(appointmentFields.map((field) => [field, `its ${field}`]));
  const appointment = { ...allFields, id: 5, appt_time: '2024-05-22 14:30:00' } as Appointment;
  await journal.change('server', (tx) => tx.set(apiEndpoints.GET_ALL_APPOINTMENTS, [appointment]));
  // The id is gone, and only the day changes: " 14:30:00" is kept behind today's date.
  expect(new AppointmentDraft({ copy: 5 }).record).toEqual({
    ...allFields,
    event_id: 0,
    appt_time: `${dayText()} 14:30:00`,
  });
});
