import { requireOptionalNativeModule } from 'expo';
import type { CalendarEvent, PhoneCalendar } from './calendar.types';

interface SystemEvent {
  id: string;
  update(details: object, emptied: string[]): Promise<void>;
  delete(): Promise<void>;
}
interface SystemCalendar {
  isPrimary?: boolean;
  allowsModifications?: boolean;
  createEvent(details: object): Promise<SystemEvent>;
}
interface Calendars {
  requestCalendarPermissions(): Promise<{ granted: boolean }>;
  /** Exists on iOS only. */
  getDefaultCalendarSync?(): SystemCalendar;
  getCalendars(kind: 'event'): Promise<SystemCalendar[]>;
  getEventById(id: string): Promise<SystemEvent>;
}

const calendars = requireOptionalNativeModule<Calendars>('CalendarNext');

/** Returns an event without a duration and without alarms. */
const toSystemEvent = ({ title, time, location, notes }: CalendarEvent) => {
  const moment = time.toISOString();
  return { title, startDate: moment, endDate: moment, location, notes, alarms: [] };
};

/** Returns the phone's main calendar, or any other that can be edited. */
async function defaultCalendar(): Promise<SystemCalendar> {
  if (calendars!.getDefaultCalendarSync) return calendars!.getDefaultCalendarSync();
  const editable = (await calendars!.getCalendars('event')).filter(
    (calendar) => calendar.allowsModifications,
  );
  const preferred = editable.find(({ isPrimary }) => isPrimary) ?? editable[0];
  if (!preferred) throw new Error('The phone has no calendar to write into');
  return preferred;
}

const find = (id: string): Promise<SystemEvent | null> => calendars!.getEventById(id).catch(() => null);

export const calendar: PhoneCalendar = {
  isAvailable: calendars !== null,
  // Doesn't prompt again if the user has already answered.
  requestAccess: async () => (await calendars!.requestCalendarPermissions()).granted,
  add: async (event) => (await (await defaultCalendar()).createEvent(toSystemEvent(event))).id,
  /** False if the event no longer exists. */
  async change(id, event) {
    const found = await find(id);
    await found?.update(toSystemEvent(event), []);
    return found !== null;
  },
  remove: async (id) => (await find(id))?.delete(),
};
