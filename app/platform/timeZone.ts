import { getCalendars } from 'expo-localization';

const zoneOfPhone = () => getCalendars()[0]?.timeZone;
const zoneAtStart = zoneOfPhone();

/**
 * True if the phone's time zone has changed since the start. The JavaScript engine keeps the old one until
 * the app restarts.
 */
export const hasTimeZoneChanged = (): boolean => zoneOfPhone() !== zoneAtStart;
