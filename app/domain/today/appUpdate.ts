import dayjs from 'dayjs';
import { buildConstants } from '@/config/buildConstants';

const quietDays = 14;

/** The store is asked at the first start, and then at most once in two weeks. */
export const isLookupDue = (lastLookup: string | undefined, now: Date): boolean =>
  !lastLookup || dayjs(now).diff(lastLookup, 'day') >= quietDays;

interface Facts {
  platform: 'ios' | 'android' | 'web';
  /** The settings allow an update that can't be waved away at once, and the phone is online. */
  mayForce: boolean;
}

/** 1.62 is 16 tenths. */
function tenths(version: string): number {
  const [major, minor] = Number(version).toFixed(1).split('.').map(Number);
  return 10 * major + minor;
}

/** What to tell of the store's version: nothing when the app is as new. An app far behind has to be read about. */
export function updateNotice(version: string, { platform, mayForce }: Facts): { isForced: boolean } | null {
  const { APPVERSIONIOS, APPVERSIONANDROID } = buildConstants;
  if (platform === 'ios') {
    const isNewer = version.localeCompare(APPVERSIONIOS, 'en', { numeric: true }) > 0;
    return isNewer ? { isForced: false } : null;
  }
  if (!(Number(version) > Number(APPVERSIONANDROID))) return null;
  return { isForced: mayForce && tenths(version) - tenths(APPVERSIONANDROID) > 10 };
}
