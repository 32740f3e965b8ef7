import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '@/domain/basics/dates';
import { appointmentFields, type Appointment } from '@/domain/records/healthRecords/appointment';
import { journal } from '@/services/data';
import { AppointmentDraft } from './AppointmentDraft';

test('a copy says all that the appointment says, today, and stands in no calendar yet', async () => {
  await journal.load();
  const said = Object.fromEntries(appointmentFields.map((field) => [field, `its ${field}`]));
  const appointment = { ...said, id: 5, appt_time: '2024-05-22 14:30:00' } as Appointment;
  await journal.change('server', (changes) => changes.set(apiEndpoints.GET_ALL_APPOINTMENTS, [appointment]));
  expect(new AppointmentDraft({ copy: 5 }).record).toEqual({
    ...said,
    event_id: 0,
    appt_time: `${dayText()} 14:30:00`,
  });
});
