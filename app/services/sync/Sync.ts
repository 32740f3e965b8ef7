import { apiEndpoints } from '@/config/apiEndpoints';
import { mergeFirstDays } from '@/domain/changes/cycleChanges';
import { addDays } from '@/domain/basics/dates';
import { isReadingId } from '@/domain/records/localIds';
import { knowDays } from '@/domain/records/knownDays';
import { removeDuplicateAnswers } from '@/domain/changes/duplicateAnswers';
import { changeAnswers } from '@/domain/changes/changeAnswers';
import { mergeAnswer, mergeLogs } from '@/domain/writeRules/merge';
import type { LogDay, LogEntry } from '@/domain/records/records';
import { movesItem, isAboutMovedItem } from '@/domain/writeRules/movedItems';
import { withoutDuplicates } from '@/domain/writeRules/withoutDuplicates';
import { replaceRecords } from '@/domain/writeRules/replaceRecords';
import type { OfflineData } from '@/domain/records/storedRecords';
import type { Write } from '@/domain/records/writes';
import type { Journal } from '../journal/Journal';
import { lastOnlineDateKey } from '../journal/rowKeys';
import type { JournalTap } from '../journal/JournalTap';
import type { WaitingWrite } from '../journal/WriteQueue';
import { failureOf, type HttpClient } from '../httpClient';
import { SendRun, type Outcome, type SendRunNeeds, type Which } from './SendRun';

interface SyncNeeds extends SendRunNeeds {
  /** Signs in again with what is stored; false when that did not work. */
  renewSession(): Promise<boolean>;
}

/** The traffic with the web service: sends what waits, then fetches what changed there. */
export class Sync {
  readonly sender: SendRun;
  /** Told when the service's changes made this phone write something. */
  onQueued?: () => void;
  private refreshing: Promise<boolean> | null = null;
  /** How many fetches of changes were begun. */
  private fetches = 0;

  constructor(private readonly needs: SyncNeeds) {
    this.sender = new SendRun(needs);
  }

  private get journal(): Journal {
    return this.needs.journal;
  }

  private get client(): HttpClient {
    return this.needs.client;
  }

  /**
   * Hands an answer to `take` while nothing has overtaken it. Raises when the person signed out meanwhile: it must not
   * reach the next one's journal.
   */
  private async ask<T>(
    addressNow: () => string | Promise<string>,
    take: (data: any) => Promise<T>,
  ): Promise<T> {
    const { timesCleared } = this.journal;
    for (;;) {
      const { settled } = this.sender;
      const { data } = await this.client.get(await addressNow());
      if (timesCleared !== this.journal.timesCleared) throw new Error('Signed out meanwhile');
      if (settled === this.sender.settled) return take(data);
      // The answer is older than a write that left the queue meanwhile, or than what another phone has changed, and would
      // undo it. The run may send more.
      if (this.sender.isRunning) await this.sender.send();
    }
  }

  /** The same; an expired login is renewed once. */
  private async askSignedIn<T>(...request: Parameters<typeof this.ask<T>>): Promise<T> {
    try {
      return await this.ask(...request);
    } catch (error) {
      if (failureOf(error) !== 'expired' || !(await this.needs.renewSession())) throw error;
      return this.ask(...request);
    }
  }

  /** Sends all that waits; an expired login is renewed once on the way. */
  async send(which: Which = 'all'): Promise<Outcome> {
    let outcome = await this.sender.send(which);
    if (outcome === 'expired' && (await this.needs.renewSession())) outcome = await this.sender.send(which);
    return outcome;
  }

  /** Sends all that waits and fetches the changes. */
  async sendAndRefresh(which: Which = 'all'): Promise<Outcome> {
    const { timesCleared } = this.journal;
    const outcome = await this.send(which);
    // One write that never gets through must not keep what others wrote from coming.
    const mayAsk = ['done', 'stopped'].includes(outcome) && timesCleared === this.journal.timesCleared;
    if (mayAsk) await this.refreshBy(() => this.fetchChanges());
    return outcome;
  }

  /** Fetches what changed on the service since the last answer. True when an answer was taken. */
  refresh(): Promise<boolean> {
    return this.refreshBy(async () => {
      // What holds them up may pass now: not all can be taken while their answers are missing.
      if (this.sender.isAnswerMissing) await this.send();
      return this.fetchChanges();
    });
  }

  /**
   * The same by itself, now and then. Whoever presses something meanwhile doesn't wait for this answer, which may never come:
   * they get a newer one, and this one no longer counts.
   */
  look(): Promise<boolean> {
    if (this.refreshing) return this.refreshing;
    const own = ++this.fetches;
    return this.fetchChanges(() => own === this.fetches);
  }

  private refreshBy(fetch: () => Promise<boolean>): Promise<boolean> {
    if (!this.refreshing) this.fetches++;
    this.refreshing ??= fetch().finally(() => (this.refreshing = null));
    return this.refreshing;
  }

  private async fetchChanges(isNewest = () => true): Promise<boolean> {
    const trace = this.needs.trace?.('get_updated_data');
    let since = '';
    try {
      return await this.askSignedIn(
        async () => {
          since = await this.lastDate();
          return `${apiEndpoints.GET_ALL_SYNCED_DATA}?last_online_date=${since}`;
        },
        async (data) => {
          if (!isNewest() || !isOfflineData(data, !since)) return false;
          await this.takeChanges(data, !since);
          return true;
        },
      );
    } catch (error) {
      this.reportFetch(error);
      return false;
    } finally {
      trace?.stop();
    }
  }

  /** Since when changes are to be told; empty when the phone needs everything. */
  private async lastDate(): Promise<string> {
    // The date may still be on its way to storage.
    await this.journal.store({});
    const stored = await this.journal.storage.get(lastOnlineDateKey);
    return stored ? JSON.parse(stored) : '';
  }

  /** A phone without a connection tries each minute: that is nobody's fault. */
  private reportFetch(error: unknown): void {
    const failure = failureOf(error);
    if (failure === 'offline' || failure === 'late') return;
    this.needs.report?.({ path: apiEndpoints.GET_ALL_SYNCED_DATA, problem: String(failure) });
  }

  /** What the service may have without the phone having heard so. Of a reading, another phone may have sent the log. */
  private sentWrites(): Write[] {
    const { queue } = this.journal;
    return queue
      .all()
      .filter(({ entryId, data }) => queue.wasAttempted(entryId) || isReadingId(data?.cache_log_id));
  }

  /** Takes an answer with changes, or one that tells everything, into the records. */
  takeChanges(answer: OfflineData, isWhole = false): Promise<void> {
    const trace = this.needs.trace?.('updating_local_cache');
    const waiting = this.journal.queue.length;
    this.overtake(answer);
    let lost: WaitingWrite[] = [];
    const stored = this.journal.change('server', (changes) => {
      const sent = this.sentWrites();
      const cycles = changes.get(apiEndpoints.CYCLE_SETTINGS) ?? [];
      const fresh = changes.keepPhotos(withoutDuplicates(answer, sent));
      const plans = changes.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];
      let arrived: LogEntry[] = [];
      let hasLostMove = false;
      const merge = () => {
        const merged = (isWhole ? replaceRecords : mergeAnswer)(changes, fresh, sent);
        arrived = merged.arrived;
        lost = merged.deletedPlans.flatMap((planId) => {
          const forgotten = changes.queue.forgetPlan(planId, (write) =>
            isAboutMovedItem(changes, write, plans),
          );
          hasLostMove ||= !isWhole && forgotten.some(movesItem);
          // What went with a plan that was deleted here is nobody's surprise.
          return plans.some(({ id }) => id === planId) ? forgotten : [];
        });
      };
      changeAnswers(changes, () => changes.underWaiting(merge));
      this.keepDate(changes, answer);
      // What was to come into a deleted plan is still where it was: only an answer that tells everything says so.
      if (hasLostMove) changes.rows[lastOnlineDateKey] = null;
      removeDuplicateAnswers(changes, arrived);
      mergeFirstDays(changes, arrived, cycles);
    });
    return stored.finally(() => {
      trace?.stop();
      if (this.journal.queue.length > waiting) this.onQueued?.();
      if (lost.length > 0) this.needs.lost?.(lost);
    });
  }

  /** An answer that was asked for before doesn't know of these changes. */
  private overtake({ complete_offline_date: _, ...changes }: OfflineData): void {
    if (Object.keys(changes).length > 0) this.sender.settled++;
  }

  /**
   * What waits shows on top of what came, and may hide something newer: until the service has it, the date stays, and all
   * of it comes again. Not for what was refused: that may wait for ever.
   */
  private keepDate(changes: JournalTap, { complete_offline_date: date }: OfflineData): void {
    const { queue } = this.journal;
    const isHiding = ({ isRefused, entryId }: WaitingWrite) => !isRefused || queue.wasAttempted(entryId);
    if (date && !queue.all().some(isHiding)) changes.rows[lastOnlineDateKey] = JSON.stringify(date);
  }

  /**
   * Fetches everything and makes it the records, as after a sign-in. What was made before that and may have arrived goes
   * first: it would show twice.
   */
  async fetchAll(): Promise<boolean> {
    if (this.sender.isAnswerMissing) await this.send('new things');
    try {
      return await this.ask(
        () => apiEndpoints.GET_ALL_SYNCED_DATA,
        async (data) => {
          if (!isOfflineData(data, true)) return false;
          this.overtake(data);
          await this.journal.change('server', (changes) => {
            let arrived: LogEntry[] = [];
            changes.underWaiting(() => {
              for (const key of changes.keys('')) changes.set(key, undefined);
              changes.logs.removeAll();
              arrived = replaceRecords(changes, changes.keepPhotos(data), this.sentWrites()).arrived;
            });
            this.keepDate(changes, data);
            // Only what waits can be there twice. Without it, years of logs need not be looked through.
            if (changes.queue.all().length === 0) return;
            removeDuplicateAnswers(changes, arrived);
            mergeFirstDays(changes, arrived, []);
          });
          return true;
        },
      );
    } catch (error) {
      this.reportFetch(error);
      return false;
    }
  }

  /** The logs of a range of days, both included; nothing without an answer. With `merge` they enter the journal. */
  async fetchLogs(start: string, end: string, merge: boolean): Promise<LogDay[] | undefined> {
    try {
      const range = `?start_date=${start}&end_date=${addDays(end, 1)}`;
      return await this.askSignedIn(
        () => apiEndpoints.GET_LOG_DATA + range,
        async (days) => {
          if (!Array.isArray(days)) return undefined;
          if (merge) {
            await this.journal.change('server', (changes) => {
              changes.underWaiting(() => mergeLogs(changes, changes.keepPhotos(days), this.sentWrites()));
              knowDays(changes, { from: start, to: end });
            });
          }
          return days;
        },
      );
    } catch {
      return undefined;
    }
  }
}

/** Everybody has settings: without them it is no whole journal, and must not take the place of one. */
const isOfflineData = (data: any, isWhole: boolean): data is OfflineData =>
  data !== null &&
  typeof data === 'object' &&
  !Array.isArray(data) &&
  (isWhole ? Boolean(data[apiEndpoints.GET_USER_SETTINGS]) : Object.keys(data).length > 0);
