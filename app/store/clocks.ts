import { utcOffsetAt } from '@/platform/utcOffset';
import { timeTextIn } from '@/domain/basics/dates';

/** The time on the clocks of that place: "2024-05-22 08:00:00". Nothing where nobody knows it. */
export function timeAt(place: string | undefined, now = new Date()): string | undefined {
  if (!place) return undefined;
  try {
    return timeTextIn(now, utcOffsetAt(now, place));
  } catch {
    return undefined;
  }
}
