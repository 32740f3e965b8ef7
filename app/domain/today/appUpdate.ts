import dayjs from 'dayjs';
import { buildConstants } from '@/config/buildConstants';

const minDaysBetweenLookups = 14;

/**
 * True if the app should look up its latest version in the app store: at the first start, then at most every
 * two weeks.
 */
export const isLookupDue = (lastLookup: string | undefined, now: Date): boolean =>
  !lastLookup || dayjs(now).diff(lastLookup, 'day') >= minDaysBetweenLookups;

interface UpdateConditions {
  platform: 'ios' | 'android' | 'web';
  /** True if a notice that can't be dismissed is allowed, and the phone is online. */
  mayForce: boolean;
}

/** Returns a version in tenths, rounded: 16 for 1.62, and 20 for 2.0.1. */
function tenths(version: string): number {
  const [major, minor] = Number.parseFloat(version).toFixed(1).split('.').map(Number);
  return 10 * major + minor;
}

/**
 * Returns the notice about a newer version in the app store; null if the app has the latest one. The
 * notice is forced if `mayForce` is true, and the Android app is more than a whole version behind.
 */
export function findUpdateNotice(
  latestVersion: string,
  { platform, mayForce }: UpdateConditions,
): { isForced: boolean } | null {
  const { APPVERSIONIOS, APPVERSIONANDROID } = buildConstants;
  if (platform === 'ios') {
    const isNewer = latestVersion.localeCompare(APPVERSIONIOS, 'en', { numeric: true }) > 0;
    return isNewer ? { isForced: false } : null;
  }
  if (!(Number.parseFloat(latestVersion) > Number.parseFloat(APPVERSIONANDROID))) return null;
  return { isForced: mayForce && tenths(latestVersion) - tenths(APPVERSIONANDROID) > 10 };
}
