import { useEffect, useState } from 'react';
import { stopwatchText } from '@/domain/basics/durations';
import { AppText, type AppTextProps } from './texts';

interface ElapsedProps extends AppTextProps {
  /** In milliseconds. */
  since: number;
  onMinute?: () => void;
}

const textSince = (since: number) => stopwatchText(Math.max(0, Date.now() - since));

/**
 * A running stopwatch. It computes the time from the clock, so that it stays right while the app is
 * suspended.
 */
export function Elapsed({ since, onMinute, ...text }: ElapsedProps) {
  const [shown, setShown] = useState(() => textSince(since));
  useEffect(() => {
    const timer = setInterval(() => setShown(textSince(since)), 250);
    return () => clearInterval(timer);
  }, [since]);
  const minute = shown.slice(0, -3);
  // eslint-disable-next-line react-hooks/exhaustive-deps -- call once a minute
  useEffect(() => onMinute?.(), [minute]);
  return (
    <AppText role="timer" {...text}>
      {shown}
    </AppText>
  );
}
