import { isLocalId } from '@/domain/localIds';
import { namesPlan, sendOrder } from '@/domain/sendOrder';
import { writeRule } from '@/domain/writeRules';
import { lastOnlineDateKey, type Journal } from '../journal/Journal';
import type { RowChanges } from '../journal/StoredRows';
import type { WaitingWrite } from '../journal/WriteQueue';
import { failureOf, isPassing, type HttpClient } from '../httpClient';

/** done: every write was tried. offline, stopped, expired: the rest waits for the next run. */
export type Outcome = 'done' | 'offline' | 'stopped' | 'expired';

export interface FailedRequest {
  path: string;
  problem: string;
}

export interface SendRunNeeds {
  journal: Journal;
  client: HttpClient;
  isConnected(): Promise<boolean>;
  /** Told how many writes are left while a run is under way, and 0 at its end. */
  onProgress?(left: number, isRunning: boolean): void;
  /** Told of requests that failed; never of what they hold. */
  report?(line: FailedRequest): void;
  /** Measures how long something takes. */
  trace?(name: string): { stop(): void };
}

/**
 * What only this phone notes of its sending. When it has no room left, the service is the one place that can still keep
 * what the person wrote: sending goes on.
 */
export const noteIfPossible = (journal: Journal, rows: RowChanges): Promise<void> =>
  journal.store(rows).catch(() => undefined);

/**
 * Sends the waiting writes, one after the other. There is never more than one run: whoever asks for another
 * meanwhile gets the outcome of the one under way, which also sends what was queued since it began.
 */
export class SendRun {
  /** Grows with every write that leaves the queue or goes past it. An answer asked for before may not know of it. */
  settled = 0;
  private running: Promise<Outcome> | null = null;
  /** The writes that have gone out since the app began. */
  private readonly posted = new Set<string>();
  /** Those of which the service has said that it did not take them. */
  private readonly answered = new Set<string>();
  private firstTries = new Set<string>();
  /** Things that the service would not take in this run. What else speaks of them waits for the next. */
  private refused = new Set<string>();

  constructor(private readonly needs: SendRunNeeds) {}

  get isRunning(): boolean {
    return this.running !== null;
  }

  /** Whether a write may have reached the service and the phone does not know. */
  get isAnswerMissing(): boolean {
    const { queue } = this.needs.journal;
    return queue.all().some(({ entryId }) => queue.wasAttempted(entryId) && !this.answered.has(entryId));
  }

  send(): Promise<Outcome> {
    this.running ??= this.run()
      // Storage did not take a row. What is in memory holds, and what is not stored is sent again.
      .catch((): Outcome => 'stopped')
      .finally(() => {
        this.running = null;
        this.needs.onProgress?.(0, false);
      });
    return this.running;
  }

  /**
   * Sends one waiting write now, for somebody who waits for its answer. One that the service did not take stays in
   * the queue; a failure is raised.
   */
  async sendNow(write: WaitingWrite): Promise<any> {
    const { journal } = this.needs;
    await noteIfPossible(journal, journal.queue.beginSending([write.entryId]));
    return (await this.post(write)).answer;
  }

  private async run(): Promise<Outcome> {
    if (!(await this.needs.isConnected())) return 'offline';
    const trace = this.needs.trace?.('broadcasting_requests');
    try {
      return await this.sendAll();
    } finally {
      trace?.stop();
    }
  }

  private async sendAll(): Promise<Outcome> {
    const { journal } = this.needs;
    const { queue } = journal;
    const tried = new Set<string>();
    this.refused.clear();
    for (;;) {
      const pass = sendOrder(queue.all().filter((write) => !tried.has(write.entryId)));
      if (pass.length === 0) return 'done';
      const neverSent = pass.map(({ entryId }) => entryId).filter((entryId) => !queue.wasAttempted(entryId));
      this.firstTries = new Set(neverSent);
      // From here on the service may know these writes, whatever becomes of the app.
      await noteIfPossible(journal, queue.beginSending(neverSent));
      let outcome: Outcome = 'done';
      for (const [place, { entryId }] of pass.entries()) {
        this.needs.onProgress?.(pass.length - place, true);
        tried.add(entryId);
        // Read again: an answer to an earlier write may have changed the ids in this one.
        const write = queue.get(entryId);
        if (!write) continue;
        // What waits for another write cannot be there yet.
        if (this.isAboutRefused(write)) this.answered.add(entryId);
        else outcome = await this.sendOne(write);
        if (outcome !== 'done') break;
      }
      const leftOut = neverSent.filter((entryId) => !this.posted.has(entryId));
      if (leftOut.length > 0) await noteIfPossible(journal, queue.endSending(leftOut));
      if (outcome !== 'done') return outcome;
    }
  }

  private async sendOne(write: WaitingWrite): Promise<Outcome> {
    const { journal } = this.needs;
    const { timesCleared } = journal;
    try {
      const { isTaken } = await this.post(write);
      if (!isTaken) {
        this.needs.report?.({ path: write.path, problem: 'unexpected answer' });
        this.refuse(write);
      }
      return 'done';
    } catch (error) {
      // The person signed out meanwhile: the write is kept for them, and the journal is no longer theirs.
      return timesCleared === journal.timesCleared ? this.handleFailure(write, error) : 'stopped';
    }
  }

  private async post(write: WaitingWrite): Promise<{ answer: any; isTaken: boolean }> {
    const { journal, client } = this.needs;
    const { timesCleared } = journal;
    const body = await journal.withPhotos(write.data);
    this.posted.add(write.entryId);
    const { data: answer } = await client.post(write.path, body);
    if (timesCleared !== journal.timesCleared) throw new Error('Signed out meanwhile');
    const isTaken = writeRule(write.path).delivered?.(answer, write.data) ?? true;
    if (isTaken) await this.takeAnswer(write, answer);
    return { answer, isTaken };
  }

  /** The write leaves the queue and the service's ids enter queue and records, all in one stored step. */
  private takeAnswer(write: WaitingWrite, answer: any): Promise<void> {
    this.settled++;
    return this.needs.journal.change('server', (changes) => {
      const { queue } = changes;
      queue.remove(write.entryId);
      writeRule(write.path).follow?.(changes, write, changes.keepPhotos(answer), queue);
      // Writes that took a new id show it too.
      for (const waiting of [...queue.changed.values()]) if (waiting) changes.show(waiting);
    });
  }

  private async handleFailure(write: WaitingWrite, error: unknown): Promise<Outcome> {
    const failure = failureOf(error);
    this.needs.report?.({ path: write.path, problem: String(failure) });
    if (failure === 'offline' || failure === 'late') {
      this.answered.delete(write.entryId);
      return 'stopped';
    }
    if (failure === 'expired') return 'expired';
    const isBusy = failure !== 'refused' && isPassing(failure);
    this.refuse(write, isBusy);
    const stays = writeRule(write.path).kept || failure === 'refused' || isBusy;
    if (!stays) await this.giveUp(write);
    return 'done';
  }

  /** The phone shows a change that the service will never have: the next refresh fetches how things stand there. */
  private giveUp(write: WaitingWrite): Promise<void> {
    this.settled++;
    return this.needs.journal.change('server', (changes) => {
      changes.queue.remove(write.entryId);
      changes.rows[lastOnlineDateKey] = null;
    });
  }

  private isAboutRefused(write: WaitingWrite): boolean {
    if (this.refused.size === 0) return false;
    if (thingsIn(write).some((thing) => this.refused.has(thing))) return true;
    const plans = [...this.refused].filter((thing) => thing.startsWith('plan '));
    return plans.some((plan) => namesPlan(write.data, Number(plan.slice('plan '.length))));
  }

  /**
   * Whatever speaks of a thing that the service does not have yet waits with it. A busy service gets the write again:
   * it would then undo a later one about the same thing.
   */
  private refuse(write: WaitingWrite, isBusy = false): void {
    // It says nothing about an earlier try whose answer got lost.
    if (!isBusy || this.firstTries.has(write.entryId)) this.answered.add(write.entryId);
    for (const thing of thingsIn(write)) {
      const [kind, id] = thing.split(' ');
      if (isLocalId(Number(id)) || (isBusy && kind !== 'plan')) this.refused.add(thing);
    }
  }
}

/** What a write makes, changes or deletes, as "plan 42". */
const thingsIn = (write: WaitingWrite): string[] => writeRule(write.path).touches?.(write.data) ?? [];
