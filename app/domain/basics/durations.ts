import { plural } from '@/i18n/plural';
import { joinShortDurationParts, joinDurationParts } from '@/i18n/punctuation';
import translations from '@/i18n/translations';

const second = 1000;
const minute = 60 * second;
const hour = 60 * minute;
const day = 24 * hour;

const twoDigits = (count: number): string => String(Math.floor(count)).padStart(2, '0');

/** Formats milliseconds as on a stopwatch: "00:06:12". */
export const stopwatchText = (milliseconds: number): string =>
  [milliseconds / hour, (milliseconds % hour) / minute, (milliseconds % minute) / second]
    .map(twoDigits)
    .join(':');

export const daysText = (count: number): string => plural('count_days', count);
const hoursText = (count: number): string => plural('count_hours', count);
const minutesText = (count: number): string => plural('count_minutes', count);

/**
 * Converts hours to whole minutes. Rounds twice, so that a floating-point error doesn't round half a minute
 * down.
 */
export const hoursToMinutes = (hours: number): number => Math.round(Number((hours * 60).toFixed(6)));

/** Formats minutes in full words: "1 hour and 5 minutes". */
export function durationText(minutes: number): string {
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60];
  if (hours === 0) return minutesText(rest);
  return rest === 0 ? hoursText(hours) : joinDurationParts([hoursText(hours), minutesText(rest)]);
}

/**
 * Formats milliseconds in full words, with days: "1 day and 1 hour", "2 days, 3 hours and 5 minutes".
 * Under a minute, returns "a few seconds".
 */
export function sinceText(milliseconds: number): string {
  const days = Math.floor(milliseconds / day);
  const hours = Math.floor((milliseconds % day) / hour);
  const minutes = Math.floor((milliseconds % hour) / minute);
  const parts = [
    ...(days > 0 ? [daysText(days)] : []),
    ...(hours > 0 ? [hoursText(hours)] : []),
    ...(minutes > 0 ? [minutesText(minutes)] : []),
  ];
  return joinDurationParts(parts) || translations.seconds;
}

/** Formats days, hours and minutes with short units. Leaves out the parts that are 0. */
const shortTexts = (days: number, hours: number, minutes: number): string =>
  joinShortDurationParts([
    ...(days > 0 ? [plural('short_days', days)] : []),
    ...(hours > 0 ? [plural('short_hours', hours)] : []),
    ...(minutes > 0 ? [plural('short_minutes', minutes)] : []),
  ]);

/** Formats minutes with short units: "7h 30m". */
export const shortDuration = (minutes: number): string =>
  shortTexts(0, Math.floor(minutes / 60), Math.round(minutes % 60));

/**
 * Formats the time since then with short units: "2d 5m". Returns "+1m" for less than a minute, and '' for
 * none.
 */
export function shortTimeSince(since: Date, now: Date): string {
  const seconds = Math.floor((now.getTime() - since.getTime()) / 1000);
  const minutes = Math.floor(seconds / 60);
  if (minutes < 1) return seconds > 0 ? `+${plural('short_minutes', 1)}` : '';
  return shortTexts(Math.floor(minutes / 1440), Math.floor(minutes / 60) % 24, minutes % 60);
}
