import { isLocalId } from '@/domain/localIds';
import { namesPlan, sendOrder } from '@/domain/sendOrder';
import { writeRule } from '@/domain/writeRules';
import { lastOnlineDateKey, type Journal } from '../journal/Journal';
import { withPhotos } from '../journal/photos';
import type { RowChanges } from '../journal/StoredRows';
import type { WaitingWrite } from '../journal/WriteQueue';
import { failureOf, type HttpClient } from '../httpClient';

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

/** A refusal that says nothing about the write: the service was busy or away. */
const passingTroubles = [408, 425, 429, 502, 503, 504];

/**
 * Sends the waiting writes, one after the other. There is never more than one run: whoever asks for another
 * meanwhile gets the outcome of the one under way, which also sends what was queued since it began.
 */
export class SendRun {
  /** Grows with every write that leaves the queue. An answer asked for before may not know of it. */
  settled = 0;
  private running: Promise<Outcome> | null = null;
  /** The writes that have gone out since the app began. */
  private readonly posted = new Set<string>();
  /** Things made on this phone that the service would not take in this run. */
  private refused = new Set<string>();

  constructor(private readonly needs: SendRunNeeds) {}

  get isRunning(): boolean {
    return this.running !== null;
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
      // From here on the service may know these writes, whatever becomes of the app.
      await noteIfPossible(journal, queue.beginSending(neverSent));
      let outcome: Outcome = 'done';
      for (const [place, { entryId }] of pass.entries()) {
        this.needs.onProgress?.(pass.length - place, true);
        tried.add(entryId);
        // Read again: an answer to an earlier write may have changed the ids in this one.
        const write = queue.get(entryId);
        if (write && !this.isAboutRefused(write)) outcome = await this.sendOne(write);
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
    const body = await withPhotos(journal.storage, write.data);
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
    if (failure === 'offline' || failure === 'late') return 'stopped';
    if (failure === 'expired') return 'expired';
    this.refuse(write);
    const stays = writeRule(write.path).kept || failure === 'refused' || passingTroubles.includes(failure);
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

  /** Whatever speaks of a thing that the service does not have yet waits with it. */
  private isAboutRefused(write: WaitingWrite): boolean {
    if (this.refused.size === 0) return false;
    if (madeHere(write).some((thing) => this.refused.has(thing))) return true;
    const plans = [...this.refused].filter((thing) => thing.startsWith('plan '));
    return plans.some((plan) => namesPlan(write.data, Number(plan.slice('plan '.length))));
  }

  private refuse(write: WaitingWrite): void {
    for (const thing of madeHere(write)) this.refused.add(thing);
  }
}

/** The things of a write that still have an id of this phone's own ("plan 42"). */
function madeHere(write: WaitingWrite): string[] {
  const things = writeRule(write.path).touches?.(write.data) ?? [];
  return things.filter((thing) => isLocalId(Number(thing.split(' ').pop())));
}
