import { makeAutoObservable, runInAction } from 'mobx';
import { settingsPath } from '@/domain/records/settings';
import type { Write } from '@/domain/records/writes';
import { plural } from '@/i18n/plural';
import translations, { fill } from '@/i18n/translations';
import { connectivity } from '@/platform/connectivity';
import { measured } from '@/services/analytics';
import { connection } from '@/services/connection';
import { session, sync } from '@/services/data';
import { namesOf } from '@/services/refusalText';
import GlobalStore from '@/store/GlobalStore';
import { waitingWrites } from '@/store/records';
import { unitsOf } from '@/store/units';

/** After this time, the row tells that the sync continues in the background. In milliseconds. */
const maxWait = 30_000;

type Ending = 'done' | 'offline' | 'signedOut' | 'silent' | 'slow';

/** Counts the waiting changes. All changes of settings count as one. */
function countChanges(writes: readonly Write[]): number {
  const others = writes.filter(({ path }) => path !== settingsPath).length;
  return others < writes.length ? others + 1 : others;
}

/** Returns "Everything is saved", or how many changes are waiting, and why. */
export function savedText(): string {
  const waiting = waitingWrites();
  if (waiting.length === 0) return translations.everything_saved;
  if (!GlobalStore.isConnected) return plural('waiting_offline', countChanges(waiting));
  const refused = waiting.filter(({ isRefused }) => isRefused);
  return refused.length === waiting.length
    ? plural('waiting_refused', countChanges(refused))
    : plural('waiting_online', countChanges(waiting));
}

/** Sends and fetches everything when the user asks for it, and describes the result. */
export class SyncNow {
  isRunning = false;
  ending: Ending | null = null;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /** Syncs, and sets `ending`. After 30 seconds, the sync continues in the background. */
  async start(): Promise<void> {
    if (this.isRunning) return;
    this.isRunning = true;
    this.ending = null;
    let timer: ReturnType<typeof setTimeout>;
    const timeout = new Promise<Ending>((resolve) => (timer = setTimeout(() => resolve('slow'), maxWait)));
    let ending = await Promise.race([this.syncIfOnline(), timeout]).catch((): Ending => 'silent');
    clearTimeout(timer!);
    await connection.checkDone();
    if (ending === 'silent' && !GlobalStore.isConnected) ending = 'offline';
    runInAction(() => Object.assign(this, { ending, isRunning: false }));
  }

  /** Runs `sendAndFetch`, unless the phone is offline. */
  private async syncIfOnline(): Promise<Ending> {
    return (await connectivity.current())
      ? measured('sync_total_time', () => this.sendAndFetch())
      : 'offline';
  }

  /**
   * Renews the login, sends all waiting writes, and fetches changes. Resolves to "silent" if the service
   * didn't answer one of these requests.
   */
  private async sendAndFetch(): Promise<Ending> {
    if (!(await GlobalStore.performAutoLogin()))
      return session.lastRenewal === 'refused' ? 'signedOut' : 'silent';
    const outcome = await sync.send();
    if (outcome === 'expired') return 'signedOut';
    if (outcome === 'offline') return 'offline';
    const isFetched = await sync.refresh();
    return outcome === 'done' && isFetched ? 'done' : 'silent';
  }

  /** True if the sync failed because the login has expired. */
  get mustSignIn(): boolean {
    return this.ending === 'signedOut';
  }

  /** The state or result of the sync, and what is still waiting. */
  get text(): string {
    if (this.isRunning) return translations.sync_running;
    if (this.mustSignIn) return translations.sync_signed_out;
    if (this.ending === 'silent') return [translations.sync_silent, ...this.waitingText].join(' ');
    if (this.ending === 'slow') return [translations.sync_slow, ...this.waitingText].join(' ');
    const refused = waitingWrites().filter(({ isRefused }) => isRefused);
    if (this.ending === 'done' && refused.length > 0)
      return fill(translations.sync_refused, { names: namesOf(refused, unitsOf()) });
    return savedText();
  }

  /** How many changes are still waiting, as a list of one or no sentence. */
  private get waitingText(): string[] {
    const count = countChanges(waitingWrites());
    return count > 0 ? [plural('sync_left', count)] : [];
  }
}
