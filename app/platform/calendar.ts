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
  /** Only an iPhone names one of its calendars. */
  getDefaultCalendarSync?(): SystemCalendar;
  getCalendars(kind: 'event'): Promise<SystemCalendar[]>;
  getEventById(id: string): Promise<SystemEvent>;
}

const calendars = requireOptionalNativeModule<Calendars>('CalendarNext');

const detailsOf = ({ title, time, location, notes }: CalendarEvent) => {
  const moment = time.toISOString();
  return { title, startDate: moment, endDate: moment, location, notes, alarms: [] };
};

async function usualCalendar(): Promise<SystemCalendar> {
  if (calendars!.getDefaultCalendarSync) return calendars!.getDefaultCalendarSync();
  const own = (await calendars!.getCalendars('event')).filter((one) => one.allowsModifications);
  const usual = own.find(({ isPrimary }) => isPrimary) ?? own[0];
  if (!usual) throw new Error('The phone has no calendar to write into');
  return usual;
}

const find = (id: string): Promise<SystemEvent | null> => calendars!.getEventById(id).catch(() => null);

export const calendar: PhoneCalendar = {
  isThere: calendars !== null,
  // A phone that has been asked before answers at once.
  isAllowed: async () => (await calendars!.requestCalendarPermissions()).granted,
  add: async (event) => (await (await usualCalendar()).createEvent(detailsOf(event))).id,
  async change(id, event) {
    const found = await find(id);
    await found?.update(detailsOf(event), []);
    return found !== null;
  },
  remove: async (id) => (await find(id))?.delete(),
};
