import { journal, sync } from './data';

/** Long enough for the second half of a double tap to go along, in milliseconds. */
const afterWrite = 1500;
/** After a run that could not finish, each try waits longer than the one before. */
const retries = [5_000, 15_000, 60_000, 300_000];

let timer: ReturnType<typeof setTimeout> | null = null;
let failures = 0;
let isAllowed = false;

/** Sending begins when the journal is loaded and somebody is signed in, and ends with the sign-out. */
export function allowSending(allowed: boolean): void {
  isAllowed = allowed;
  sync.onQueued = () => sendSoon();
  failures = 0;
  if (!allowed && timer) clearTimeout(timer);
  if (!allowed) timer = null;
}

/** Sends what waits in a moment, and goes on trying until the service has it. */
export function sendSoon(delay = afterWrite): void {
  if (!isAllowed) return;
  if (timer) clearTimeout(timer);
  timer = setTimeout(() => void run(), delay);
}

/** For an app that nobody looks at: timers stand still there, and nobody may open it for hours. */
export async function sendNow(): Promise<void> {
  if (isAllowed && journal.queue.length > 0) await sync.send('due');
}

async function run(): Promise<void> {
  timer = null;
  const outcome = await sync.sendAndRefresh('due');
  // Offline needs no clock: the connectivity monitor calls when the network is back.
  if (outcome === 'offline') return;
  // What the service would not take is left behind in a run that was done.
  const isAllSent = outcome === 'done' && journal.queue.length === 0;
  if (isAllSent) failures = 0;
  else if (!timer) {
    const pause = retries[Math.min(failures++, retries.length - 1)];
    const wait = outcome === 'done' ? Math.max(pause, sync.sender.msUntilRetry ?? 0) : pause;
    if (wait < Infinity) sendSoon(wait);
  }
}
