/*
 * Plays changes from the service into the journal and checks what `updateCalendar` does to a fake
 * phone calendar. The phone's stored list links appointments to events, and the tests show that it
 * decides which events may be touched, not the `event_id` of an appointment. Users, ids and
 * appointments change between steps, while the event 'Birthday' must survive each of them.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import type { Appointment } from '@/domain/records/healthRecords/appointment';
import { calendar } from '@/platform/calendar';
import { journal } from './data';
import { isInCalendar, updateCalendar, setInCalendar } from './phoneCalendar';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const key = apiEndpoints.GET_ALL_APPOINTMENTS;
const visit: Appointment = { id: 7, title: 'Dentist', appt_time: '2024-06-01 10:00:00', event_id: 0 };
const { phoneCalendar } = globalThis as unknown as {
  phoneCalendar: { events: Map<string, { title: string; time?: Date }> };
};
const titles = () => [...phoneCalendar.events.values()].map(({ title }) => title);
const list = () => journal.get(key) as Appointment[];
/**
 * Replaces the whole list, so an appointment missing from `rows` counts as deleted.
 */
const fromElsewhere = async (rows: Appointment[]) => {
  await journal.change('server', (tx) => tx.set(key, rows));
  await updateCalendar();
};

beforeEach(async () => {
  await journal.load();
  // Empties the list of added appointments, which would otherwise carry over from the test before.
  await journal.store({ userDetail: '{"user_id":3}', isLogin: 'true', calendarEvents: null });
  phoneCalendar.events.clear();
  // The user's own event, which has the same id as another phone's event.
  phoneCalendar.events.set('other', { title: 'Birthday' });
});

test('updates and deletes the event of an appointment, and no other event', async () => {
  await fromElsewhere([visit, { ...visit, id: 8, title: 'Eye test', event_id: 'other' }]);
  // Appointment 8 names an event that exists here, but this phone's list has no entry for it.
  expect(await isInCalendar(8)).toBe(false);
  await setInCalendar(7, true);
  expect(titles()).toEqual(['Birthday', 'Dentist']);
  const { event_id } = list()[0];
  // Months count from 0 in `Date`, so 5 is June.
  expect(phoneCalendar.events.get(String(event_id))).toMatchObject({ time: new Date(2024, 5, 1, 10) });

  // The new title changes the hash, so the existing event is rewritten and no second one appears.
  await fromElsewhere([{ ...list()[0], title: 'Surgeon' }]);
  expect(titles()).toEqual(['Birthday', 'Surgeon']);
  // An empty list is still a loaded one, so the appointment counts as deleted and its event goes.
  await fromElsewhere([]);
  expect([titles(), await isInCalendar(7)]).toEqual([['Birthday'], false]);
});

test('does not match an appointment by the event id of another phone', async () => {
  await fromElsewhere([visit]);
  await setInCalendar(7, true);
  const [mine] = list();
  const others = { ...visit, id: 8, title: 'Eye test', event_id: mine.event_id };
  // The other appointment comes first, so a match by event id would rename the event to 'Eye
  // test'.
  await fromElsewhere([others, mine]);
  expect(titles()).toEqual(['Birthday', 'Dentist']);
  // Id 7 is not a local id, so the shared event id is no substitute for the missing appointment.
  await fromElsewhere([others]);
  expect(titles()).toEqual(['Birthday']);
});

test('keeps the event of an appointment whose local id was replaced while the app was closed', async () => {
  await fromElsewhere([{ ...visit, id: 1_950_000_000 }]);
  await setInCalendar(1_950_000_000, true);
  // The new id doesn't match the stored local one, so the appointment is found by its event id,
  // and the entry takes over id 7.
  await fromElsewhere([{ ...list()[0], id: 7 }]);
  expect([titles(), await isInCalendar(7)]).toEqual([['Birthday', 'Dentist'], true]);
});

test('ignores an event that can’t be removed, and adds a removed one again when its appointment changes', async () => {
  await fromElsewhere([visit]);
  await setInCalendar(7, true);
  phoneCalendar.events.delete(String(list()[0].event_id));
  // The hash is unchanged, so the calendar isn't touched and the removed event stays away.
  await updateCalendar();
  expect(titles()).toEqual(['Birthday']);
  // The changed hash leads to an attempt to change the event. As it no longer exists, a new one is
  // added.
  await fromElsewhere([{ ...list()[0], title: 'Surgeon' }]);
  expect(titles()).toEqual(['Birthday', 'Surgeon']);

  jest.spyOn(calendar, 'remove').mockRejectedValueOnce(new Error('no access'));
  await setInCalendar(7, false);
  // The entry leaves the list even though removing its event failed.
  expect(await isInCalendar(7)).toBe(false);
});

test('deletes no events before the appointments are loaded', async () => {
  await fromElsewhere([visit]);
  await setInCalendar(7, true);
  // Leaves no appointment list at all, unlike an empty one, so `updateCalendar` stops before it
  // compares anything.
  await journal.clear();
  await updateCalendar();
  expect(titles()).toEqual(['Birthday', 'Dentist']);
});

test('leaves the events of a former user alone', async () => {
  await fromElsewhere([visit]);
  await setInCalendar(7, true);
  await journal.clear();
  await journal.store({ userDetail: '{"user_id":4}', isLogin: 'true' });
  // Has the same id 7 with a new title, so only the user id stored in the entry keeps the event
  // from being renamed.
  await fromElsewhere([{ ...visit, title: 'Somebody else’s visit' }]);
  expect(titles()).toEqual(['Birthday', 'Dentist']);
});
