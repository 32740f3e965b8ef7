import { appState } from '@/platform/appState';
import { pushMessages } from '@/platform/pushMessages';
import { reportError } from '@/services/analytics';
import { session, sync } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { readStored } from '@/store/stored';

/** Who has the app before them sees what other phones did no later than this, in milliseconds. */
const lookEvery = 60_000;
/** So long a login goes without being renewed, in milliseconds. */
const longestAge = 15 * 60_000;
/** A phone that can't reach its maker's service may never hear of its token, in milliseconds. */
const patience = 5_000;

const pause = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));

async function findPushToken(): Promise<void> {
  const token = (await pushMessages.token()) || (await readStored<string>('pushToken'));
  if (!token) return;
  GlobalStore.updateToken(token);
  await GlobalStore.setTokenToLocalStorage();
}

/**
 * The login first: it tells the service the phone's token, and the phone what is new about the person. Then the changes
 * of the journal.
 */
async function catchUp(): Promise<boolean> {
  if (!GlobalStore.hasRecords()) return false;
  await GlobalStore.performAutoLogin();
  return sync.refresh();
}

/**
 * Fetches what was changed elsewhere: behind the first screen of a start, at each return, and each minute that the app stays
 * open. After a while, the login is renewed before.
 */
class KeepUpToDate {
  /** A start asks by itself. */
  private lastTime = Date.now();
  private isBusy = false;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private nextLook: ReturnType<typeof setTimeout> | undefined;

  atStart(): void {
    const token = findPushToken().catch(reportError);
    void Promise.race([token, pause(patience)]).then(this.begin);
  }

  onReturn(): void {
    void (Date.now() - this.lastTime >= longestAge ? this.begin() : this.look());
  }

  private async look(): Promise<void> {
    this.lookLater();
    // A login that was refused would be tried again each time.
    if (GlobalStore.hasRecords() && session.lastRenewal !== 'refused') await sync.poll().catch(reportError);
  }

  private lookLater(): void {
    clearTimeout(this.nextLook);
    this.nextLook = setTimeout(() => {
      if (appState.current() === 'foreground') void this.look();
    }, lookEvery);
  }

  private readonly begin = async (): Promise<void> => {
    if (this.isBusy) return;
    this.isBusy = true;
    clearTimeout(this.timer);
    const start = Date.now();
    const isUpToDate = await catchUp().catch(reportError);
    // Without an answer, the next return asks again.
    this.lastTime = isUpToDate ? start : 0;
    this.isBusy = false;
    this.lookLater();
    // After the changes: what another phone has taken in already is known then. Without a connection all the same.
    GlobalStore.startHealthImport(false).catch(reportError);
    // In the background nobody looks: whoever returns then is late enough for `onReturn`.
    this.timer = setTimeout(() => {
      if (appState.current() === 'foreground') void this.begin();
    }, longestAge);
  };
}

export const keepUpToDate = new KeepUpToDate();
