import { apiEndpoints } from '@/config/apiEndpoints';
import type { LogDay, OfflineData } from '@/domain/records';
import { mergeAnswer } from '@/domain/merge';
import { startUpSync } from '@/domain/startUpSync';
import { lastOnlineDateKey, type Changes, type Journal } from '../journal/Journal';
import type { RowChanges } from '../journal/StoredRows';
import { failureOf, type HttpClient } from '../httpClient';
import { SendRun, type Outcome, type SendRunNeeds } from './SendRun';

export interface SyncNeeds extends SendRunNeeds {
  /** Signs in again with what is stored; false when that did not work. */
  renewSession(): Promise<boolean>;
  now(): string;
}

const interruptedKey = 'asyncInProgress';
const lastRefreshKey = 'lastRefresh';
const lastOpenKey = 'lastOpenDate';

/** The traffic with the web service: sends what waits, then fetches what changed there. */
export class Sync {
  readonly sender: SendRun;
  private refreshing: Promise<boolean> | null = null;

  constructor(private readonly needs: SyncNeeds) {
    this.sender = new SendRun(needs);
  }

  private get journal(): Journal {
    return this.needs.journal;
  }

  private get client(): HttpClient {
    return this.needs.client;
  }

  /** Raises when the person signed out meanwhile: the answer must not reach the next one's journal. */
  private async ask(address: string): Promise<{ data: any }> {
    const { timesCleared } = this.journal;
    const answer = await this.client.get(address);
    if (timesCleared !== this.journal.timesCleared) throw new Error('Signed out meanwhile');
    return answer;
  }

  /** Sends all that waits; an expired login is renewed once on the way. */
  async send(): Promise<Outcome> {
    await this.journal.store({ [interruptedKey]: 'true' });
    let outcome = await this.sender.send();
    if (outcome === 'expired' && (await this.needs.renewSession())) outcome = await this.sender.send();
    await this.journal.store({ [interruptedKey]: 'false' });
    return outcome;
  }

  /** Sends all that waits and, when that went through, fetches the changes. */
  async sendAndRefresh(): Promise<Outcome> {
    const outcome = await this.send();
    if (outcome === 'done') await this.refresh();
    return outcome;
  }

  /** Fetches what changed on the service since the last answer. True when an answer was taken. */
  refresh(): Promise<boolean> {
    this.refreshing ??= this.fetchChanges().finally(() => (this.refreshing = null));
    return this.refreshing;
  }

  private async fetchChanges(mayRenew = true): Promise<boolean> {
    const stored = await this.journal.storage.get(lastOnlineDateKey);
    const since = stored ? (JSON.parse(stored) as string) : '';
    const { delivered } = this.sender;
    try {
      const { data } = await this.ask(`${apiEndpoints.GET_ALL_SYNCED_DATA}?last_online_date=${since}`);
      if (!isOfflineData(data)) return false;
      // The answer may be older than a write that was delivered meanwhile, and would undo it.
      if (delivered !== this.sender.delivered) return this.fetchChanges(mayRenew);
      await this.takeChanges(data);
      return true;
    } catch (error) {
      if (failureOf(error) === 'expired' && mayRenew && (await this.needs.renewSession()))
        return this.fetchChanges(false);
      return false;
    }
  }

  /** Merges an answer with changes into the records. */
  takeChanges(answer: OfflineData): Promise<void> {
    return this.journal.change('server', (changes) => {
      mergeAnswer(changes, changes.keepPhotos(answer), changes.queue.all());
      finishAnswer(changes, answer);
    });
  }

  /**
   * Fetches everything and makes it the records, as after a sign-in. `returned` are writes of an earlier sign-in
   * that enter the queue in the same step.
   */
  async fetchAll(addRows?: (changes: Changes) => void): Promise<boolean> {
    try {
      const { data } = await this.ask(apiEndpoints.GET_ALL_SYNCED_DATA);
      if (!isOfflineData(data)) return false;
      await this.journal.change('server', (changes) => {
        addRows?.(changes);
        replaceRecords(changes, changes.keepPhotos(data));
        finishAnswer(changes, data);
      });
      return true;
    } catch (error) {
      this.needs.report?.({ path: apiEndpoints.GET_ALL_SYNCED_DATA, problem: String(failureOf(error)) });
      return false;
    }
  }

  /** The logs of a range of days, both included. With `merge`, days that the phone lacks enter the journal. */
  async fetchLogs(start: string, end: string, dayAfterEnd: string, merge: boolean): Promise<LogDay[]> {
    try {
      const query = `?start_date=${start}&end_date=${dayAfterEnd}`;
      const { data } = await this.ask(apiEndpoints.GET_LOG_DATA + query);
      if (!Array.isArray(data)) return [];
      if (merge) {
        await this.journal.change('server', (changes) => {
          for (const entry of changes.keepPhotos(data as LogDay[]).flatMap((day) => day.entries ?? [])) {
            if (!changes.logs.find(entry.log_id)) changes.logs.put(entry);
          }
        });
      }
      return data;
    } catch {
      return [];
    }
  }

  /** What a start does about the service. Resolves with what is to be done, for the caller to time. */
  async atStart(): Promise<'send' | 'refresh' | 'nothing'> {
    const stored = await this.journal.storage.getMany([interruptedKey, lastOpenKey, lastRefreshKey]);
    const last = {
      lastOpenDate: stored[lastOpenKey] ?? null,
      lastRefresh: stored[lastRefreshKey] ? Number(stored[lastRefreshKey]) : null,
    };
    const wasInterrupted = stored[interruptedKey] === 'true';
    const { action, next } = startUpSync(this.journal.queue.length, wasInterrupted, last, this.needs.now());
    const rows: RowChanges = { [interruptedKey]: 'false', [lastOpenKey]: next.lastOpenDate };
    if (next.lastRefresh !== null) rows[lastRefreshKey] = String(next.lastRefresh);
    await this.journal.store(rows);
    return action;
  }
}

const isOfflineData = (data: unknown): data is OfflineData =>
  data !== null && typeof data === 'object' && !Array.isArray(data) && Object.keys(data).length > 0;

function replaceRecords(changes: Changes, answer: OfflineData): void {
  for (const key of changes.keys('')) changes.set(key, undefined);
  for (const [key, value] of Object.entries(answer)) {
    if (key !== apiEndpoints.GET_LOG_DATA && key !== 'complete_offline_date') changes.set(key, value);
  }
  const days = (answer[apiEndpoints.GET_LOG_DATA] ?? []) as LogDay[];
  changes.logs.replaceAll(days.flatMap((day) => day.entries ?? []));
}

/** What waits is newer than what the service knows: it is shown again on top of the answer. */
function finishAnswer(changes: Changes, answer: OfflineData): void {
  for (const write of changes.queue.all()) changes.show(write);
  changes.rows[lastRefreshKey] = '1';
  if (answer.complete_offline_date)
    changes.rows[lastOnlineDateKey] = JSON.stringify(answer.complete_offline_date);
}
