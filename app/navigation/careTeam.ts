import { sync } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';

const pause = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));

/** No work for others holds the person up longer than this, in milliseconds. */
const mostWaiting = 10_000;

async function coveredBySpinner(work: Promise<unknown>): Promise<void> {
  GlobalStore.turnSpinnerOn();
  await Promise.race([work.catch(() => undefined), pause(mostWaiting)]);
  GlobalStore.turnSpinnerOff();
}

let syncing: Promise<void> | null = null;

/** Somebody of the care team wants to see what this phone has not sent yet. A second wish joins the first. */
export async function forceSync({ showSpinner }: { showSpinner: boolean }): Promise<void> {
  syncing ??= sendAll().finally(() => (syncing = null));
  await (showSpinner ? coveredBySpinner(syncing) : syncing);
}

async function sendAll(): Promise<void> {
  await GlobalStore.setFlagDateForAsyncCaregiver();
  // The run under way sends all that waits.
  if (!GlobalStore.assyncInProgress && (await GlobalStore.performAutoLogin())) await sync.send();
}

/** Fetches what the care team has changed, beside whatever the person does. */
export async function refreshForCareTeam(): Promise<void> {
  await GlobalStore.performAutoLogin();
  await sync.refresh();
}
