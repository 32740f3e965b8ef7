import type { ScheduledNotification } from './notifications.types';
import type { KeyValueStorage } from './storage.types';

/** A sleeping computer stops the clock of its timers, so none runs longer than this, in milliseconds. */
const longestSleep = 60_000;
const rowPrefix = 'notification/';

interface Needs {
  storage: KeyValueStorage;
  /** Brings one before the person, now. */
  show(notification: ScheduledNotification): void;
  now?(): number;
  setTimer?(work: () => void, delay: number): unknown;
  clearTimer?(timer: any): void;
}

export type NotificationList = ReturnType<typeof createNotificationList>;

/** Nothing for a damaged row: the others have to ring. */
function readRow(text: string): ScheduledNotification[] {
  try {
    return [JSON.parse(text) as ScheduledNotification];
  } catch {
    return [];
  }
}

/** Of several that say the same, such as a late reminder and its late repeats, the last one is enough. */
function lastOfEach(due: ScheduledNotification[]): ScheduledNotification[] {
  const byContent = new Map(due.map((row) => [JSON.stringify([row.title, row.body, row.data]), row]));
  return [...byContent.values()];
}

/**
 * Scheduled notifications where no system keeps them: one stored row each and one timer for the next. What came due
 * while nobody could show it is shown at the start, unless nobody makes up for it by now.
 */
export function createNotificationList({
  storage,
  show,
  now = () => Date.now(),
  setTimer = setTimeout,
  clearTimer = clearTimeout,
}: Needs) {
  let timer: unknown;
  let wakeTime = Infinity;
  let lastTurn: Promise<unknown> = Promise.resolve();

  /** One change after the other, so that none is shown while it is being cancelled. */
  function inTurn<T>(work: () => Promise<T>): Promise<T> {
    const turn = lastTurn.then(work);
    lastTurn = turn.catch(() => undefined);
    return turn;
  }

  function wakeAt(time: number): void {
    const nextTime = Math.min(time, now() + longestSleep);
    if (nextTime >= wakeTime) return;
    clearTimer(timer);
    wakeTime = nextTime;
    timer = setTimer(() => void inTurn(showDue), Math.max(0, nextTime - now()));
  }

  async function stored(): Promise<ScheduledNotification[]> {
    const rows = Object.values(await storage.getAll(rowPrefix)).flatMap(readRow);
    return rows.sort((a, b) => a.time - b.time);
  }

  async function remove(ids: string[]): Promise<void> {
    if (ids.length > 0) await storage.remove(ids.map((id) => rowPrefix + id));
  }

  async function showDue(): Promise<void> {
    wakeTime = Infinity;
    try {
      const rows = await stored();
      const due = rows.filter(({ time }) => time <= now());
      lastOfEach(due.filter(({ until = Infinity }) => until >= now())).forEach(show);
      await remove(due.map(({ id }) => id));
      if (rows.length > due.length) wakeAt(rows[due.length].time);
    } catch {
      wakeAt(now() + longestSleep);
    }
  }

  return {
    start: (): Promise<void> => inTurn(showDue),

    schedule: (notification: ScheduledNotification): Promise<void> =>
      inTurn(async () => {
        await storage.setMany({ [rowPrefix + notification.id]: JSON.stringify(notification) });
        wakeAt(notification.time);
      }),

    cancel: (ids: string[]): Promise<void> => inTurn(() => remove(ids)),

    cancelAll: (): Promise<void> => inTurn(async () => remove((await stored()).map(({ id }) => id))),

    /** Without what is due: after a sleep of the computer that may still be here. */
    pending: (): Promise<ScheduledNotification[]> =>
      inTurn(async () => {
        const rows = await stored();
        if (!rows.some(({ time }) => time <= now())) return rows;
        await showDue();
        return stored();
      }),
  };
}
