/*
 * Runs upcomingAndPast at three moments around one afternoon appointment and the following
 * midnight.
 */
import { upcomingAndPast } from './upcomingAndPast';

test('an appointment of today is the next one until its hour, and of today until midnight', () => {
  const rows = [
    '2024-05-23 08:00:00',
    '2024-05-22 09:00:00',
    '2024-05-22 17:30:00',
    '2024-04-22 17:30:00',
  ].map((appt_time, id) => ({ id, appt_time }));
  // Turns both groups into short texts, such as "2 today", so that order and mark are compared
  // together.
  const at = (now: string) => {
    const { upcoming, past } = upcomingAndPast(rows as never, now);
    return [upcoming, past].map((listed) =>
      listed.map(({ appointment, isToday }) => `${appointment.id}${isToday ? ' today' : ''}`),
    );
  };
  expect(at('2024-05-22 17:29:00')).toEqual([
    ['0', '2 today'],
    ['1 today', '3'],
  ]);
  // 17:30:00 isn't later than itself, so 2 is past already.
  expect(at('2024-05-22 17:30:00')).toEqual([['0'], ['2 today', '1 today', '3']]);
  expect(at('2024-05-23 00:00:00')).toEqual([['0 today'], ['2', '1', '3']]);
});
