import { Platform } from 'react-native';

const { requireModule } = jest.requireActual('./shell');

test('notices that the time zone has changed', async () => {
  let timeZone = 'Europe/Berlin';
  Object.assign(requireModule('ExpoLocalization'), { getCalendars: () => [{ timeZone }] });
  const { hasTimeZoneChanged } = await import('@/platform/timeZone');
  expect(hasTimeZoneChanged()).toBe(false);
  timeZone = 'Asia/Tokyo';
  expect(hasTimeZoneChanged()).toBe(true);
});

test(`saves an appointment at its own time in the calendar (${Platform.OS})`, async () => {
  const savedEvents: { startDate: string; endDate: string }[] = [];
  const event = { id: 'new', update: async (details: any) => void savedEvents.push(details) };
  const phoneCalendar = { createEvent: async (details: any) => (savedEvents.push(details), event) };
  Object.assign(requireModule('CalendarNext'), {
    getDefaultCalendarSync: () => phoneCalendar,
    getEventById: async () => event,
  });
  const { calendar } = await import('@/platform/calendar');
  const time = new Date(2024, 5, 1, 10);
  const visit = { title: 'Dentist', location: '', notes: '', time };
  await calendar.change(await calendar.add(visit), visit);
  // Calendars take dates as text, and need their offset.
  expect(savedEvents.map(({ startDate, endDate }) => [new Date(startDate), new Date(endDate)])).toEqual([
    [time, time],
    [time, time],
  ]);
  expect(savedEvents.every(({ startDate }) => /(Z|[+-]\d\d:\d\d)$/.test(startDate))).toBe(true);
});
