import { outsideServices } from '@/config/outsideServices';
import type { CalendarEvent, PhoneCalendar } from './calendar.types';

/**
 * Browsers have no calendar. In development, this fake replaces it until the page reloads:
 * `phoneCalendar.events` in the console holds its events, and `phoneCalendar.isAllowed = false` denies
 * access.
 */
const fakeCalendar = { isAllowed: true, events: new Map<string, CalendarEvent>() };
if (outsideServices.simulatesPhone) Object.assign(globalThis, { phoneCalendar: fakeCalendar });
let last = 0;

export const calendar: PhoneCalendar = {
  isAvailable: outsideServices.simulatesPhone,
  requestAccess: async () => fakeCalendar.isAllowed,
  /** Adds the event to the fake calendar and returns its id. */
  async add(event) {
    last += 1;
    fakeCalendar.events.set(String(last), event);
    return String(last);
  },
  /** Changes an event of the fake calendar. False if it no longer exists. */
  async change(id, event) {
    const isKnown = fakeCalendar.events.has(id);
    if (isKnown) fakeCalendar.events.set(id, event);
    return isKnown;
  },
  async remove(id) {
    fakeCalendar.events.delete(id);
  },
};
