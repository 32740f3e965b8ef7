import { appState } from '@/platform/appState';
import { pushMessages } from '@/platform/pushMessages';
import { reportError } from '@/services/analytics';
import { session, sync } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { readStored } from '@/store/stored';

/** How often the open app asks for changes of other devices, in milliseconds. */
const pollInterval = 60_000;
/** Delays after the first failed polls. Phones often reconnect only after the user has returned to the app. */
const retryDelays = [5_000, 15_000];
/** The login is renewed after this time, in milliseconds. */
const maxLoginAge = 15 * 60_000;
/** How long to wait for the push token, which may never arrive, in milliseconds. */
const pushTokenTimeout = 5_000;

const pause = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));

/** Reads the phone's push token and stores it for the next login. */
async function storePushToken(): Promise<void> {
  const token = (await pushMessages.token()) || (await readStored<string>('pushToken'));
  if (!token) return;
  GlobalStore.updateToken(token);
  await GlobalStore.setTokenToLocalStorage();
}

/**
 * Renews the login, then fetches all changes. The login comes first, because it sends the push token and
 * returns the current profile. Returns false if the service didn't answer, or if nobody is signed in.
 */
async function renewLoginAndRefresh(): Promise<boolean> {
  if (!GlobalStore.hasRecords()) return false;
  await GlobalStore.performAutoLogin();
  return sync.refresh();
}

/**
 * Fetches changes of other devices: after the first screen, whenever the user returns to the app, and every
 * minute while it is open. Renews the login after a while.
 */
class AutoRefresh {
  /** When the last refresh began, or 0 if the service didn't answer. The app's start counts as one. */
  private lastRefresh = Date.now();
  private isBusy = false;
  private nextRefresh: ReturnType<typeof setTimeout> | undefined;
  private nextPoll: ReturnType<typeof setTimeout> | undefined;
  /** Counts the fetches. Only the newest one plans the next poll. */
  private fetches = 0;
  /** Counts the failures since the last answer or return. */
  private failures = 0;

  /**
   * Refreshes for the first time, once the push token is known or doesn't arrive in time. Later
   * refreshes follow by themselves.
   */
  start(): void {
    const token = storePushToken().catch(reportError);
    void Promise.race([token, pause(pushTokenTimeout)]).then(this.refresh);
  }

  /**
   * Called when the user returns to the app. Fetches changes, and renews an old login. Also fetches during a
   * refresh, which may have asked the service before the user returned.
   */
  onReturn(): void {
    this.failures = 0;
    const isLoginOld = Date.now() - this.lastRefresh >= maxLoginAge;
    void (isLoginOld && !this.isBusy ? this.refresh() : this.poll());
  }

  /** Fetches the changes of other devices now, and then every minute while the app is open. */
  private async poll(): Promise<void> {
    // Don't poll with a refused login: it would be tried again each time.
    const canPoll = GlobalStore.hasRecords() && session.lastRenewal !== 'refused';
    await this.fetchAndSchedule(async () => !canPoll || sync.poll());
  }

  /**
   * Runs `fetch`, and then plans the next poll. After a newer fetch has begun, leaves this to it: an older
   * answer must not put off the retry of a newer request that has failed. Resolves to false after a failure.
   */
  private async fetchAndSchedule(fetch: () => Promise<boolean>): Promise<boolean> {
    const fetchNumber = ++this.fetches;
    const isAnswered = (await fetch().catch(reportError)) === true;
    if (fetchNumber === this.fetches) this.scheduleNextPoll(isAnswered);
    return isAnswered;
  }

  /**
   * Polls again after `pollInterval`, or sooner after the first failures. In the background, polling stops until
   * `onReturn` is called.
   */
  private scheduleNextPoll(isAnswered: boolean): void {
    if (isAnswered) this.failures = 0;
    const delay = isAnswered ? pollInterval : (retryDelays[this.failures++] ?? pollInterval);
    clearTimeout(this.nextPoll);
    this.nextPoll = setTimeout(() => {
      if (appState.current() === 'foreground') void this.poll();
    }, delay);
  }

  /**
   * Renews the login, fetches all changes, and then imports health data. Runs again after `maxLoginAge`
   * while the app is open.
   */
  private readonly refresh = async (): Promise<void> => {
    if (this.isBusy) return;
    this.isBusy = true;
    clearTimeout(this.nextRefresh);
    const start = Date.now();
    const isUpToDate = await this.fetchAndSchedule(renewLoginAndRefresh);
    // Without an answer, refresh again when the user returns.
    this.lastRefresh = isUpToDate ? start : 0;
    this.isBusy = false;
    // Import health data only now, because the changes tell what another phone has already imported. Import
    // it without a connection, too.
    GlobalStore.startHealthImport(false).catch(reportError);
    // In the background, skip this. `onReturn` refreshes when the user comes back.
    this.nextRefresh = setTimeout(() => {
      if (appState.current() === 'foreground') void this.refresh();
    }, maxLoginAge);
  };
}

export const autoRefresh = new AutoRefresh();
