import dayjs from 'dayjs';

/** What the phone remembers of earlier starts. */
interface LastStarts {
  /** When the last start looked whether to refresh; empty before the first. */
  lastOpenDate: string | null;
  /** Starts since the last refresh that got an answer; null before the first. */
  lastRefresh: number | null;
}

interface StartUpSync {
  action: 'send' | 'refresh' | 'nothing';
  next: LastStarts;
}

const daysWithoutRefresh = 3;
const startsWithoutRefresh = 5;

/**
 * What a start does about the service: what waits is sent; a run that was interrupted is followed by a refresh;
 * else the changes are fetched after four days or on every fifth start.
 */
export function startUpSync(
  waiting: number,
  wasInterrupted: boolean,
  last: LastStarts,
  now: string,
): StartUpSync {
  if (waiting > 0) return { action: 'send', next: last };
  if (wasInterrupted) return { action: 'refresh', next: last };
  const next = { ...last, lastOpenDate: now };
  if (last.lastOpenDate && dayjs(now).diff(dayjs(last.lastOpenDate), 'day') > daysWithoutRefresh) {
    return { action: 'refresh', next };
  }
  if (last.lastRefresh === null) return { action: last.lastOpenDate ? 'nothing' : 'refresh', next };
  if (last.lastRefresh >= startsWithoutRefresh) return { action: 'refresh', next };
  return { action: 'nothing', next: { ...next, lastRefresh: last.lastRefresh + 1 } };
}
