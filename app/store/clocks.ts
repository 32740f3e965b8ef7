import { utcOffsetAt } from '@/platform/utcOffset';
import { timeTextIn } from '@/domain/basics/dates';

/** Returns the local time in a time zone as "2024-05-22 08:00:00", or undefined for an unknown zone. */
export function timeAt(timeZone: string | undefined, now = new Date()): string | undefined {
  if (!timeZone) return undefined;
  try {
    return timeTextIn(now, utcOffsetAt(now, timeZone));
  } catch {
    return undefined;
  }
}
