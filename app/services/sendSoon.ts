import { persistStorage } from '@/platform/offlineApp';
import { journal, sync } from './data';

/** Debounce between a write and its sending, in milliseconds. */
const writeDelay = 1500;
/** Delays before an unfinished run is retried (backoff). */
const retryDelays = [5_000, 15_000, 60_000, 300_000];

let timer: ReturnType<typeof setTimeout> | null = null;
let failures = 0;
let isAllowed = false;

/**
 * Allows or forbids `sendSoon` and `sendDueNow`, without sending anything yet. Allow it when the journal
 * is loaded and a user is signed in, and forbid it at sign-out.
 */
export function allowSending(allowed: boolean): void {
  isAllowed = allowed;
  sync.onQueued = () => sendSoon();
  failures = 0;
  if (!allowed && timer) clearTimeout(timer);
  if (!allowed) timer = null;
}

/**
 * Sends the queued writes and fetches changes after `delay` milliseconds, which each call starts again.
 * Retries until the service has the writes. Does nothing while sending isn't allowed.
 */
export function sendSoon(delay = writeDelay): void {
  if (!isAllowed) return;
  if (timer) clearTimeout(timer);
  timer = setTimeout(() => void sendAndRetry(), delay);
}

/**
 * Sends the queued writes at once, except for failed ones whose retry delay isn't over, and fetches no
 * changes. For an app in the background, where timers don't run.
 */
export async function sendDueNow(): Promise<void> {
  if (isAllowed && journal.queue.length > 0) await sync.send('due');
}

/**
 * Sends the queued writes that are due, and fetches changes. If writes are left and the phone is online,
 * plans the next attempt.
 */
async function sendAndRetry(): Promise<void> {
  timer = null;
  const outcome = await sync.sendAndRefresh('due');
  if (outcome !== 'done' && journal.queue.length > 0) persistStorage(true);
  // No timer while offline: the connectivity monitor calls `sendSoon` when the network is back.
  if (outcome === 'offline') return;
  // A finished run may leave failed writes in the queue.
  const isAllSent = outcome === 'done' && journal.queue.length === 0;
  if (isAllSent) failures = 0;
  else if (!timer) {
    const pause = retryDelays[Math.min(failures++, retryDelays.length - 1)];
    const wait = outcome === 'done' ? Math.max(pause, sync.sender.msUntilRetry ?? 0) : pause;
    if (wait < Infinity) sendSoon(wait);
  }
}
