import { Platform } from 'react-native';

const { required } = jest.requireActual('./shell');

test('after a flight, the app knows that it goes on with the clock of home', async () => {
  let timeZone = 'Europe/Berlin';
  Object.assign(required('ExpoLocalization'), { getCalendars: () => [{ timeZone }] });
  const { hasTimeZoneChanged } = await import('@/platform/timeZone');
  expect(hasTimeZoneChanged()).toBe(false);
  timeZone = 'Asia/Tokyo';
  expect(hasTimeZoneChanged()).toBe(true);
});

test(`an appointment stands at its moment in the calendar of ${Platform.OS}`, async () => {
  const written: { startDate: string; endDate: string }[] = [];
  const event = { id: 'new', update: async (details: any) => void written.push(details) };
  const own = { createEvent: async (details: any) => (written.push(details), event) };
  Object.assign(required('CalendarNext'), {
    getDefaultCalendarSync: () => own,
    getEventById: async () => event,
  });
  const { calendar } = await import('@/platform/calendar');
  const time = new Date(2024, 5, 1, 10);
  const visit = { title: 'Dentist', location: '', notes: '', time };
  await calendar.change(await calendar.add(visit), visit);
  // Systems take texts, and read them by their offset.
  expect(written.map(({ startDate, endDate }) => [new Date(startDate), new Date(endDate)])).toEqual([
    [time, time],
    [time, time],
  ]);
  expect(written.every(({ startDate }) => /(Z|[+-]\d\d:\d\d)$/.test(startDate))).toBe(true);
});
