import { outsideServices } from '@/config/outsideServices';
import type { CalendarEvent, PhoneCalendar } from './calendar.types';

/**
 * A browser has no calendar. In development it plays a phone that has one, until the page is loaded anew; there,
 * `phoneCalendar` shows its events, and `phoneCalendar.isAllowed = false` refuses them.
 */
const played = { isAllowed: true, events: new Map<string, CalendarEvent>() };
if (outsideServices.playsPhone) Object.assign(globalThis, { phoneCalendar: played });
let last = 0;

export const calendar: PhoneCalendar = {
  isThere: outsideServices.playsPhone,
  isAllowed: async () => played.isAllowed,
  async add(event) {
    last += 1;
    played.events.set(String(last), event);
    return String(last);
  },
  async change(id, event) {
    const isKnown = played.events.has(id);
    if (isKnown) played.events.set(id, event);
    return isKnown;
  },
  async remove(id) {
    played.events.delete(id);
  },
};
