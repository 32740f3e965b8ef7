import dayjs from 'dayjs';
import { dayAndTimeText } from './punctuation';
import { clockText } from './clock';
import {
  capitalize,
  dateWithoutNearYear,
  uncapitalize,
  dateWithoutThisYear,
  shortWeekdayOf,
  weekdayOf,
} from './dates';
import translations, { fill } from './translations';

/**
 * "today, 8:55 AM", "yesterday, 9:20 PM", "12 Dec, 9:20 PM", for use within a sentence. For another time
 * zone, pass its current time as `now`.
 */
export function relativeTimeText(moment: Date, now = new Date()): string {
  const time = clockText(moment);
  const days = dayjs(moment).startOf('day').diff(dayjs(now).startOf('day'), 'day');
  if (days === 0) return fill(translations.today_at, { time });
  if (days === -1) return fill(translations.yesterday_at, { time });
  if (days === 1) return fill(translations.tomorrow_at, { time });
  return dayAndTimeText(dateWithoutThisYear(moment), time);
}

/**
 * "today", "yesterday", "12 Dec", for use within a sentence. On the page of another day, writes "Thu"
 * instead of "today" and "yesterday".
 */
export function relativeDayText(moment: Date, page = new Date()): string {
  const days = dayjs().startOf('day').diff(dayjs(moment).startOf('day'), 'day');
  if (Math.abs(days) <= 1 && !dayjs().isSame(page, 'day')) return shortWeekdayOf(moment);
  if (days === 0) return uncapitalize(translations.today);
  return days === 1 ? uncapitalize(translations.today_yesterday) : dateWithoutThisYear(moment);
}

/**
 * `relativeTimeText` for the page of a day. Unless that day is today, writes "Thu, 8:55 AM" for times of
 * yesterday, today and tomorrow: on its page, "today" would mean that day.
 */
export function relativeTimeOnPage(moment: Date, page: Date): string {
  const isNear = Math.abs(dayjs(moment).startOf('day').diff(dayjs().startOf('day'), 'day')) <= 1;
  if (!isNear || dayjs().isSame(page, 'day')) return relativeTimeText(moment);
  return dayAndTimeText(shortWeekdayOf(moment), clockText(moment));
}

/**
 * "7:30 AM", with the day if it is not the one that is shown: "yesterday, 7:30 AM". For use within a
 * sentence.
 */
export const dueTimeInSentence = (moment: Date, day = new Date()): string =>
  dayjs(moment).isSame(day, 'day') ? clockText(moment) : relativeTimeOnPage(moment, day);

/** "7:30 AM" or "Yesterday, 7:30 AM", for use on its own. */
export const dueTimeText = (moment: Date): string => capitalize(dueTimeInSentence(moment));

/** "tomorrow", "Monday", "12 Jan", for use within a sentence. Only for days after today. */
export function upcomingDayText(day: string): string {
  const days = dayjs(day).diff(dayjs().startOf('day'), 'day');
  if (days === 1) return uncapitalize(translations.tomorrow);
  return days < 7 ? weekdayOf(day) : dateWithoutNearYear(day);
}
