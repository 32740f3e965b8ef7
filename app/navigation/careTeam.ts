import { sync } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';

const pause = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));

/** How long the spinner may block the user, in milliseconds. The work continues after that. */
const maxSpinnerTime = 10_000;

/**
 * Shows a spinner until the work ends or fails. Stops waiting after `maxSpinnerTime`, while the work
 * continues.
 */
async function withSpinner(work: Promise<unknown>): Promise<void> {
  GlobalStore.turnSpinnerOn();
  await Promise.race([work.catch(() => undefined), pause(maxSpinnerTime)]);
  GlobalStore.turnSpinnerOff();
}

let currentSend: Promise<void> | null = null;

/**
 * Sends all waiting writes, because a caregiver wants to see the latest entries. A second call joins the
 * first.
 */
export async function sendForCareTeam({ showSpinner }: { showSpinner: boolean }): Promise<void> {
  currentSend ??= sendAll().finally(() => (currentSend = null));
  await (showSpinner ? withSpinner(currentSend) : currentSend);
}

/**
 * Notes that the care team has asked today, renews the login and sends all waiting writes. Sends nothing
 * if the app is already sending, or if the login fails.
 */
async function sendAll(): Promise<void> {
  await GlobalStore.setFlagDateForAsyncCaregiver();
  // If the app is already sending, that run includes everything.
  if (!GlobalStore.assyncInProgress && (await GlobalStore.performAutoLogin())) await sync.send();
}

/** Renews the login and fetches all changes, after a notification that the care team has changed. */
export async function refreshCareTeam(): Promise<void> {
  await GlobalStore.performAutoLogin();
  await sync.refresh();
}
