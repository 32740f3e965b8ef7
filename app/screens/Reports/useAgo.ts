import { useEffect, useState } from 'react';
import { dayOf, msBetween } from '@/domain/basics/dates';
import { shortDuration } from '@/domain/basics/durations';
import translations, { fill } from '@/i18n/translations';

const minute = 60_000;

/** "(2h 5m ago)" for what was earlier on the day of `now`, nothing for all else. */
export function agoText(time: string, now: string | undefined): string {
  if (!now || time.length <= 10 || dayOf(time) !== dayOf(now)) return '';
  const passed = msBetween(time, now);
  if (passed < 0) return '';
  const text = shortDuration(Math.floor(passed / minute));
  return text ? fill(translations.time_ago, { time: text }) : translations.few_seconds;
}

/** The same, and right for as long as it is in sight. `clock` tells the time where it was logged. */
export function useAgo(time: string, clock: () => string | undefined): string {
  const text = agoText(time, clock());
  const [, setShown] = useState(text);
  const isRunning = text !== '';
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setShown(agoText(time, clock())), minute / 4);
    return () => clearInterval(timer);
  }, [time, clock, isRunning]);
  return text;
}
