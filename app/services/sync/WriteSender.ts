import { findPlan } from '@/domain/planItems/itemViews';
import { removePlanData } from '@/domain/plans/removePlanData';
import { isUntouchedReading, sortForSending } from '@/domain/writeRules/sortForSending';
import { movesItem, mayBeAboutMovedItem } from '@/domain/writeRules/movedItems';
import { hasMovedItems } from '@/domain/writeRules/movedLogs';
import { findOnlyPlan, haveCommon, findResources } from '@/domain/writeRules/resources';
import { createsRecord } from '@/domain/writeRules/withoutDuplicates';
import { writeRule } from '@/domain/writeRules';
import type { Journal } from '../journal/Journal';
import { lastOnlineDateKey } from '../journal/rowKeys';
import { dropSupersededFields } from '../journal/supersededWrites';
import type { WaitingWrite } from '../journal/WriteQueue';
import { failureOf, isTemporary, isRefusal, type HttpClient } from '../httpClient';
import { BlockedWrites } from './BlockedWrites';

/**
 * 'done' if every write that could be sent was tried. In all other cases, the rest is left for the next run.
 */
export type Outcome = 'done' | 'offline' | 'stopped' | 'expired';

export interface FailedRequest {
  path: string;
  problem: string;
}

export interface SenderDependencies {
  journal: Journal;
  client: HttpClient;
  isConnected(): Promise<boolean>;
  /** Called with the number of writes that are left in this run, and with 0 at its end. */
  onProgress?(left: number, isRunning: boolean): void;
  /** Called for each failed request. Gets its path, and never its data. */
  onFailedRequest?(line: FailedRequest): void;
  /** Called once with the writes that the service refused in this run. */
  onRefused?(writes: WaitingWrite[]): void;
  /** Called with the writes that are lost because another phone deleted their plan. */
  onLost?(writes: WaitingWrite[]): void;
  /** Starts a performance trace. */
  trace?(name: string): { stop(): void };
}

/**
 * The result of one write. 'unreachable' if the service didn't answer, and 'later' if it can't take the write
 * yet.
 */
type Result = 'taken' | 'refused' | 'lost' | 'later' | 'unreachable' | 'expired' | 'signed out';

const minute = 60_000;
/** Delays before a failed write is retried, growing with each attempt (backoff). */
const retryDelays = [10_000, minute, 5 * minute, 15 * minute, 60 * minute];
const retryDelayAfterRefusal = 24 * 60 * minute;
/** A refused write is retried for a week. After that, only "Sync now" or an edit sends it again. */
const maxAgeOfRefused = 7 * retryDelayAfterRefusal;
/** A write counts as stuck once it has failed this often and is older than this. */
const stuckAfter = { tries: 3, age: 60 * minute };
/** A run stops after this many writes in a row got no answer. */
const maxUnreachableInARow = 2;

/** Which writes to send. 'due' leaves out those whose retry delay isn't over: for runs in the background. */
export type SendScope = 'all' | 'due' | 'new things';

/** The plan or log that the write belongs to was deleted. */
const statusGone = 410;
/** The plan or log that the write belongs to hasn't arrived yet. */
const statusTooEarly = 425;

/** Returns the time since a write was made, in milliseconds. */
const ageOf = ({ entryId }: WaitingWrite): number => Date.now() - Number(entryId);

const oldestFirst = (writes: readonly WaitingWrite[]): WaitingWrite[] =>
  [...writes].sort((a, b) => (a.entryId < b.entryId ? -1 : 1));

interface Retry {
  tries: number;
  until: number;
}

/**
 * Sends the queued writes one by one. Only one run is active at a time: a call during a run returns that
 * run's outcome, and the run also sends what was queued after it began.
 */
export class WriteSender {
  /**
   * Increases whenever the state at the service changes: with each delivered write, and with changes of other
   * phones. An answer is outdated if this has changed since its request began.
   */
  revision = 0;
  private running: Promise<Outcome> | null = null;
  /** The writes of this run whose plan another phone had deleted. */
  private lostWrites: WaitingWrite[] = [];
  /** The plans of `lostWrites`. */
  private readonly deletedPlans = new Set<string>();
  /** Failed attempts by write. An edited write is a new object, so it is sent without a delay. */
  private retries = new WeakMap<WaitingWrite, Retry>();

  constructor(private readonly deps: SenderDependencies) {}

  get isRunning(): boolean {
    return this.running !== null;
  }

  /**
   * True if the service may have created something whose new id the phone doesn't know yet. Merging it would
   * show it twice.
   */
  get hasUnconfirmedCreation(): boolean {
    const { queue } = this.deps.journal;
    return queue.all().some((write) => queue.wasAttempted(write.entryId) && createsRecord(write));
  }

  /**
   * Milliseconds until the next retry. Undefined if no write has a retry delay, and Infinity if no write will
   * be retried.
   */
  get msUntilRetry(): number | undefined {
    const waiting = this.deps.journal.queue.all().filter((write) => !this.isGivenUp(write));
    if (waiting.length === 0) return Infinity;
    const ends = waiting.flatMap((write) => this.retries.get(write)?.until ?? []);
    return ends.length > 0 ? Math.max(0, Math.min(...ends) - Date.now()) : undefined;
  }

  /** Lets failed writes be sent at once, except for refused ones. Call it when the connection is back. */
  resetRetryDelays(): void {
    for (const write of this.deps.journal.queue.all()) if (!write.isRefused) this.retries.delete(write);
  }

  /** Sends the queued writes. If a run is active, returns its outcome instead, and ignores `which`. */
  send(which: SendScope = 'all'): Promise<Outcome> {
    this.running ??= this.run(which)
      // Storage failed. The state in memory is right, and writes that couldn't be removed from storage are
      // sent again.
      .catch((): Outcome => 'stopped')
      .finally(() => {
        this.running = null;
        this.deps.onProgress?.(0, false);
      });
    return this.running;
  }

  /**
   * Sends one queued write at once, and returns the service's answer, even if this says that the write
   * wasn't taken. If the request fails or storage is full, throws, and the write stays in the queue.
   */
  async sendNow(write: WaitingWrite): Promise<any> {
    if (!(await this.deps.journal.markAsAttempted(write.entryId))) throw new Error('No room to note it');
    return (await this.postWrite(write)).answer;
  }

  /** Sends the writes once, and then reports those that were refused or lost. */
  private async run(which: SendScope): Promise<Outcome> {
    if (!(await this.deps.isConnected())) return 'offline';
    const trace = this.deps.trace?.('broadcasting_requests');
    const refused: WaitingWrite[] = [];
    this.lostWrites = [];
    this.deletedPlans.clear();
    try {
      return await this.sendAll(which, refused);
    } finally {
      trace?.stop();
      if (refused.length > 0) this.deps.onRefused?.(refused);
      if (this.lostWrites.length > 0) this.deps.onLost?.(oldestFirst(this.lostWrites));
    }
  }

  /**
   * Sends writes until all were tried, or until the connection or the login fails. Adds refused ones to
   * `refused`.
   */
  private async sendAll(which: SendScope, refused: WaitingWrite[]): Promise<Outcome> {
    const { queue } = this.deps.journal;
    const tried = new Set<string>();
    const blocked = new BlockedWrites();
    let unreachableInARow = 0;
    for (;;) {
      const writesOfPass = sortForSending(queue.all().filter((write) => !tried.has(write.entryId)));
      if (writesOfPass.length === 0) return unreachableInARow > 0 ? 'stopped' : 'done';
      const { lastUserEntryId } = queue;
      for (const [place, { entryId }] of writesOfPass.entries()) {
        this.deps.onProgress?.(writesOfPass.length - place, true);
        // Read the write again: the answer to an earlier one may have changed its ids.
        const write = queue.get(entryId);
        // An import may have queued thousands of health readings: start a new pass if the user has written
        // something since.
        if (write && isUntouchedReading(write) && queue.lastUserEntryId !== lastUserEntryId) break;
        tried.add(entryId);
        if (!write) continue;
        if (blocked.blocks(write) || !this.isInScope(which, write)) {
          blocked.add(write, this.isStuck(write));
          continue;
        }
        const result = await this.sendOne(write);
        if (result === 'expired') return 'expired';
        if (result === 'signed out') return 'stopped';
        if (result !== 'taken')
          blocked.add(write, ['refused', 'lost'].includes(result) || this.isStuck(write));
        if (result === 'refused' && !write.isRefused) refused.push(write);
        unreachableInARow = result === 'unreachable' ? unreachableInARow + 1 : 0;
        if (unreachableInARow === maxUnreachableInARow) return 'stopped';
      }
    }
  }

  /**
   * True if this run sends the write. A run for 'due' writes also leaves out refused ones that are given
   * up.
   */
  private isInScope(which: SendScope, write: WaitingWrite): boolean {
    if (which === 'new things') return createsRecord(write);
    return which === 'all' || (!this.isGivenUp(write) && (this.retries.get(write)?.until ?? 0) <= Date.now());
  }

  /**
   * True if the service has refused the write. False once it is tried again without an answer: the service
   * may have taken it then.
   */
  private isRefused(write: WaitingWrite): boolean {
    return write.isRefused === true && !this.deps.journal.queue.wasAttempted(write.entryId);
  }

  private isGivenUp(write: WaitingWrite): boolean {
    return this.isRefused(write) && ageOf(write) > maxAgeOfRefused;
  }

  /** True if the write was refused or has failed for too long: then other writes no longer wait for it. */
  private isStuck(write: WaitingWrite): boolean {
    const tries = this.retries.get(write)?.tries ?? 0;
    return this.isRefused(write) || (tries >= stuckAfter.tries && ageOf(write) > stuckAfter.age);
  }

  /** Sends one write, and handles a failure. */
  private async sendOne(write: WaitingWrite): Promise<Result> {
    const { journal } = this.deps;
    const { timesCleared } = journal;
    try {
      if (!(await journal.markAsAttempted(write.entryId))) return this.retryLater(write, 'later');
      const { isTaken } = await this.postWrite(write);
      if (isTaken) return 'taken';
      this.report(write, 'unexpected answer');
      return this.retryLater(write, 'later');
    } catch (error) {
      // After a sign-out, the journal may belong to another user. The session has kept the write for the next
      // sign-in.
      return timesCleared === journal.timesCleared ? this.handleFailure(write, error) : 'signed out';
    }
  }

  /**
   * Posts a write, and throws if the request fails. If the service has taken it, also removes it from
   * the queue and applies the answer. `isTaken` is false if the answer shows that it hasn't, such as a
   * gateway's error page.
   */
  private async postWrite(write: WaitingWrite): Promise<{ answer: any; isTaken: boolean }> {
    const { journal, client } = this.deps;
    const { timesCleared } = journal;
    const body = await journal.withPhotos(write.data);
    const headers: Record<string, string> = { 'Idempotency-Key': write.key };
    if (write.changed) headers['Changed-Fields'] = write.changed.join(',');
    const { data: answer } = await client.post(write.path, body, headers);
    if (timesCleared !== journal.timesCleared) throw new Error('Signed out meanwhile');
    // A text, such as a gateway's error page, lacks the id of the new thing: the service didn't get the
    // write.
    const isGatewayText = typeof answer === 'string' && createsRecord(write);
    const isTaken = !isGatewayText && (writeRule(write.path).delivered?.(answer, write.data) ?? true);
    if (isTaken) await this.takeAnswer(write, answer);
    return { answer, isTaken };
  }

  /**
   * Removes a delivered write from the queue, applies the service's answer, and then the queued writes
   * about the same things again, in one transaction.
   */
  private takeAnswer(write: WaitingWrite, answer: any): Promise<void> {
    this.revision++;
    const stored = this.deps.journal.change('server', (tx) => {
      const { queue } = tx;
      writeRule(write.path).follow?.(tx, write, tx.keepPhotos(answer), queue);
      const renamed = new Set([...queue.changed.keys()]);
      const shown = new Set(findResources(write).changes);
      for (const resource of findResources(queue.changed.get(write.entryId) ?? write).changes)
        shown.add(resource);
      queue.remove(write);
      // A refused write may have hidden changes of other phones, whose date was stored all the same: fetch
      // everything.
      if (write.isRefused) tx.rows[lastOnlineDateKey] = null;
      for (const refused of queue.all()) dropSupersededFields(queue, refused, write);
      // Queued writes are newer than the answer: apply all those about the same things again, in their order.
      for (const waiting of queue.all()) {
        const resources = findResources(waiting);
        if (!renamed.has(waiting.entryId) && !haveCommon(resources.changes, shown)) continue;
        tx.show(waiting);
        // Later writes about any thing that this one names have to follow: a log disappears with its plan.
        for (const thing of resources.names) shown.add(thing);
      }
    });
    // If storage is full, the write is sent again after a restart, with the same idempotency key.
    return stored.catch(() => undefined);
  }

  /** Decides what happens to a write that has failed: it is retried, refused, or lost with its plan. */
  private async handleFailure(write: WaitingWrite, error: unknown): Promise<Result> {
    const failure = failureOf(error);
    this.report(write, String(failure));
    if (failure === 'expired') return 'expired';
    if (isRefusal(failure)) {
      const plan = failure === statusGone ? findOnlyPlan(write) : undefined;
      if (plan !== undefined && this.isLogOfMovedItems(write)) return this.retryLater(write, 'later');
      if (plan !== undefined) return this.forgetPlan(write, plan);
      await this.refuse(write);
      return 'refused';
    }
    const isUnreachable = typeof failure !== 'number' || (isTemporary(failure) && failure !== statusTooEarly);
    return this.retryLater(write, isUnreachable ? 'unreachable' : 'later');
  }

  /**
   * True if the write is a log with entries of items that are in another plan now, while the move of an
   * item is still queued. If the service refuses such a log because its plan was deleted, it may accept
   * it once it knows of the move.
   */
  private isLogOfMovedItems(write: WaitingWrite): boolean {
    const { journal } = this.deps;
    const isOther = (other: WaitingWrite) => other.entryId !== write.entryId && movesItem(other);
    return journal.queue.all().some(isOther) && hasMovedItems(journal, write);
  }

  /** Sets the delay until the write is tried again, and returns `result`. */
  private retryLater(write: WaitingWrite, result: Result): Result {
    const tries = this.retries.get(write)?.tries ?? 0;
    const length = retryDelays[Math.min(tries, retryDelays.length - 1)];
    this.retries.set(write, { tries: tries + 1, until: Date.now() + length });
    return result;
  }

  /**
   * Handles a refusal. Writes that must not be lost (`kept` in their rule) stay in the queue as refused,
   * to be edited, or retried a day later. Other writes are dropped, and the next refresh fetches
   * everything to undo their optimistic update.
   */
  private async refuse(write: WaitingWrite): Promise<void> {
    const { journal } = this.deps;
    const isKept = writeRule(write.path).kept;
    if (!isKept) this.revision++;
    const stored = journal.change('server', ({ queue, rows }) => {
      Object.assign(rows, journal.queue.unmarkAttempted(write.entryId));
      if (isKept) queue.changed.set(write.entryId, { ...write, isRefused: true });
      else queue.remove(write);
      // `supersededWrites` needs the service's values, too.
      if (!write.isRefused) rows[lastOnlineDateKey] = null;
    });
    await stored.catch(() => undefined);
    const kept = journal.queue.get(write.entryId);
    if (kept) this.retries.set(kept, { tries: 1, until: Date.now() + retryDelayAfterRefusal });
  }

  /**
   * Removes a plan that another phone deleted, the `write` that the service refused for that reason, and
   * other queued writes about the plan. Keeps those about items that may have been moved to another
   * plan.
   */
  private async forgetPlan(write: WaitingWrite, planId: string): Promise<Result> {
    this.revision++;
    const stored = this.deps.journal.change('server', (tx) => {
      // Keep writes about items that may be in another plan by now: only the service knows.
      const isKept = (other: WaitingWrite) => other !== write && mayBeAboutMovedItem(other);
      const forgotten = tx.queue.forgetPlan(planId, isKept);
      // A plan that this phone has deleted, too, is no longer in its records, and nothing is reported as
      // lost.
      if (findPlan(tx, planId)) this.deletedPlans.add(planId);
      if (this.deletedPlans.has(planId)) this.lostWrites.push(...forgotten);
      tx.queue.remove(write);
      removePlanData(tx, planId);
      // An item whose move into the deleted plan was lost is still in its former plan: fetch everything to
      // get it back.
      if ([write, ...forgotten].some(movesItem)) tx.rows[lastOnlineDateKey] = null;
    });
    await stored.catch(() => undefined);
    return 'lost';
  }

  private report({ path }: WaitingWrite, problem: string): void {
    this.deps.onFailedRequest?.({ path, problem });
  }
}
