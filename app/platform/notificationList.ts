import type { ScheduledNotification } from './notifications.types';
import type { KeyValueStorage } from './storage.types';

/** The longest timer, in milliseconds. Timers stop while a computer sleeps, so a long one would fire late. */
const maxTimerDelay = 60_000;
const rowPrefix = 'notification/';

interface Dependencies {
  storage: KeyValueStorage;
  /** Shows a notification now. */
  show(notification: ScheduledNotification): void;
  now?(): number;
  setTimer?(work: () => void, delay: number): unknown;
  clearTimer?(timer: any): void;
}

export type NotificationList = ReturnType<typeof createNotificationList>;

/** Skips damaged rows, so that the other notifications still ring. */
function parseRow(text: string): ScheduledNotification[] {
  try {
    return [JSON.parse(text) as ScheduledNotification];
  } catch {
    return [];
  }
}

/**
 * Keeps only the last of several notifications with the same content, such as an overdue reminder and its
 * overdue repeats.
 */
function dropRepeats(due: ScheduledNotification[]): ScheduledNotification[] {
  const byContent = new Map(due.map((row) => [JSON.stringify([row.title, row.body, row.data]), row]));
  return [...byContent.values()];
}

/**
 * Schedules notifications where the system can't: each has a stored row, and one timer waits for the next. On
 * start, overdue notifications are shown late, unless they have expired (`until`).
 */
export function createNotificationList({
  storage,
  show,
  now = () => Date.now(),
  setTimer = setTimeout,
  clearTimer = clearTimeout,
}: Dependencies) {
  let timer: unknown;
  let timerTime = Infinity;
  let lastTurn: Promise<unknown> = Promise.resolve();

  /** Runs changes one after the other, so that no notification is shown while it is being cancelled. */
  function enqueue<T>(work: () => Promise<T>): Promise<T> {
    const turn = lastTurn.then(work);
    lastTurn = turn.catch(() => undefined);
    return turn;
  }

  /** Sets the timer for a time, but at most a minute ahead. Keeps a timer that fires earlier. */
  function setTimerFor(time: number): void {
    const nextTime = Math.min(time, now() + maxTimerDelay);
    if (nextTime >= timerTime) return;
    clearTimer(timer);
    timerTime = nextTime;
    timer = setTimer(() => void enqueue(showDue), Math.max(0, nextTime - now()));
  }

  /** Returns the stored notifications, the next one first. */
  async function readRows(): Promise<ScheduledNotification[]> {
    const rows = Object.values(await storage.getAll(rowPrefix)).flatMap(parseRow);
    return rows.sort((a, b) => a.time - b.time);
  }

  async function removeRows(ids: string[]): Promise<void> {
    if (ids.length > 0) await storage.remove(ids.map((id) => rowPrefix + id));
  }

  /** Shows the notifications that are due, removes their rows and sets the timer for the next one. */
  async function showDue(): Promise<void> {
    timerTime = Infinity;
    try {
      const rows = await readRows();
      const due = rows.filter(({ time }) => time <= now());
      dropRepeats(due.filter(({ until = Infinity }) => until >= now())).forEach(show);
      await removeRows(due.map(({ id }) => id));
      if (rows.length > due.length) setTimerFor(rows[due.length].time);
    } catch {
      setTimerFor(now() + maxTimerDelay);
    }
  }

  return {
    start: (): Promise<void> => enqueue(showDue),

    schedule: (notification: ScheduledNotification): Promise<void> =>
      enqueue(async () => {
        await storage.setMany({ [rowPrefix + notification.id]: JSON.stringify(notification) });
        setTimerFor(notification.time);
      }),

    cancel: (ids: string[]): Promise<void> => enqueue(() => removeRows(ids)),

    cancelAll: (): Promise<void> => enqueue(async () => removeRows((await readRows()).map(({ id }) => id))),

    /**
     * Returns the notifications that are still to come. Shows overdue ones first, which exist after the
     * computer has slept.
     */
    pending: (): Promise<ScheduledNotification[]> =>
      enqueue(async () => {
        const rows = await readRows();
        if (!rows.some(({ time }) => time <= now())) return rows;
        await showDue();
        return readRows();
      }),
  };
}
