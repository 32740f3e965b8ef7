import { useEffect, useState } from 'react';
import { dayOf, msBetween } from '@/domain/basics/dates';
import { shortDuration } from '@/domain/basics/durations';
import translations, { fill } from '@/i18n/translations';

const minute = 60_000;

/** Returns "(2h 5m ago)" if the time is earlier on the day of `now`, or an empty text otherwise. */
export function timeAgoText(time: string, now: string | undefined): string {
  if (!now || time.length <= 10 || dayOf(time) !== dayOf(now)) return '';
  const passed = msBetween(time, now);
  if (passed < 0) return '';
  const text = shortDuration(Math.floor(passed / minute));
  return text ? fill(translations.time_ago, { time: text }) : translations.few_seconds;
}

/**
 * Returns `timeAgoText` and keeps it up to date. `clock` returns the current local time of the person
 * who logged the entry.
 */
export function useTimeAgo(time: string, clock: () => string | undefined): string {
  const text = timeAgoText(time, clock());
  const [, setShownText] = useState(text);
  const isRunning = text !== '';
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setShownText(timeAgoText(time, clock())), minute / 4);
    return () => clearInterval(timer);
  }, [time, clock, isRunning]);
  return text;
}
