import { getCalendars } from 'expo-localization';

const zoneOfPhone = () => getCalendars()[0]?.timeZone;
const zoneAtStart = zoneOfPhone();

/** The app goes on in the time zone in which it was started: after a flight, "eight o'clock" is that of home. */
export const hasOldTimeZone = (): boolean => zoneOfPhone() !== zoneAtStart;
