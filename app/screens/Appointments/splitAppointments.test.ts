/*
 * Lists four appointments at three moments and compares their groups, order and day marks.
 */
import { splitAppointments } from './splitAppointments';

test("moves an appointment to the past at its time, and marks it as today's until midnight", () => {
  // The index becomes the id. Rows 1 and 2 are out of order on purpose, so that sorting shows.
  const rows = [
    '2024-05-23 08:00:00',
    '2024-05-22 09:00:00',
    '2024-05-22 17:30:00',
    '2024-04-22 17:30:00',
  ].map((appt_time, id) => ({ id, appt_time }));
  const listIds = (now: string) => {
    const { upcoming, past } = splitAppointments(rows as never, now);
    return [upcoming, past].map((listed) =>
      listed.map(({ appointment, isToday }) => `${appointment.id}${isToday ? ' today' : ''}`),
    );
  };
  expect(listIds('2024-05-22 17:29:00')).toEqual([
    ['0', '2 today'],
    ['1 today', '3'],
  ]);
  expect(listIds('2024-05-22 17:30:00')).toEqual([['0'], ['2 today', '1 today', '3']]);
  // At midnight the mark passes from 2 and 1 to 0, which is still upcoming.
  expect(listIds('2024-05-23 00:00:00')).toEqual([['0 today'], ['2', '1', '3']]);
});
