import { useEffect, useState } from 'react';
import { dayOf, dayText, timeOf } from '@/domain/basics/dates';
import { shortDuration } from '@/domain/basics/durations';
import translations, { fill } from '@/i18n/translations';

const minute = 60_000;

/** "(2h 5m ago)" for what was earlier today, nothing for all else. */
export function agoText(time: string, now = new Date()): string {
  const passed = now.getTime() - timeOf(time).getTime();
  if (time.length <= 10 || dayOf(time) !== dayText(now) || passed < 0) return '';
  const text = shortDuration(Math.floor(passed / minute));
  return text ? fill(translations.time_ago, { time: text }) : translations.few_seconds;
}

/** The same, and right for as long as it is in sight. */
export function useAgo(time: string): string {
  const text = agoText(time);
  const [, setShown] = useState(text);
  const isRunning = text !== '';
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setShown(agoText(time)), minute / 4);
    return () => clearInterval(timer);
  }, [time, isRunning]);
  return text;
}
