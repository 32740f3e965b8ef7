import { isLocalId } from '@/domain/localIds';
import { namesPlan, sendOrder } from '@/domain/sendOrder';
import { writeRule } from '@/domain/writeRules';
import { lastOnlineDateKey, type Journal } from '../journal/Journal';
import { withPhotos } from '../journal/photos';
import type { WaitingWrite } from '../journal/WriteQueue';
import { failureOf, type HttpClient } from '../httpClient';

/** done: every write was tried. offline, stopped, expired: the rest waits for the next run. */
export type Outcome = 'done' | 'offline' | 'stopped' | 'expired';

export interface SendRunNeeds {
  journal: Journal;
  client: HttpClient;
  isConnected(): Promise<boolean>;
  /** Told how many writes are left while a run is under way, and 0 at its end. */
  onProgress?(left: number, isRunning: boolean): void;
  /** Told of writes that the service did not take; never of what they hold. */
  report?(line: { path: string; problem: string }): void;
}

/** A refusal that says nothing about the write: the service was busy or away. */
const passingTroubles = [408, 425, 429, 502, 503, 504];

/**
 * Sends the waiting writes, one after the other. There is never more than one run: whoever asks for another
 * meanwhile gets the outcome of the one under way, which also sends what was queued since it began.
 */
export class SendRun {
  /** Grows with every write that the service took. */
  delivered = 0;
  private running: Promise<Outcome> | null = null;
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

  private async run(): Promise<Outcome> {
    const { journal } = this.needs;
    if (!(await this.needs.isConnected())) return 'offline';
    const tried = new Set<string>();
    this.refused.clear();
    for (;;) {
      const pass = sendOrder(journal.queue.all().filter((write) => !tried.has(write.entryId)));
      if (pass.length === 0) return 'done';
      // From here on the service may know these writes, whatever becomes of the app.
      await journal.store(journal.queue.beginSending(pass.map((write) => write.entryId)));
      for (const [place, { entryId }] of pass.entries()) {
        this.needs.onProgress?.(pass.length - place, true);
        tried.add(entryId);
        // Read again: an answer to an earlier write may have changed the ids in this one.
        const write = journal.queue.get(entryId);
        const outcome = write && !this.isAboutRefused(write) ? await this.sendOne(write) : 'done';
        if (outcome !== 'done') return outcome;
      }
    }
  }

  private async sendOne(write: WaitingWrite): Promise<Outcome> {
    const { journal, client } = this.needs;
    const rule = writeRule(write.path);
    const { timesCleared } = journal;
    try {
      const { data: answer } = await client.post(write.path, await withPhotos(journal.storage, write.data));
      // The person signed out meanwhile: the write is kept for them, and the journal is no longer theirs.
      if (timesCleared !== journal.timesCleared) return 'stopped';
      if (rule.delivered && !rule.delivered(answer, write.data)) this.refuse(write, 'unexpected answer');
      else await this.takeAnswer(write, answer);
      return 'done';
    } catch (error) {
      return this.handleFailure(write, error);
    }
  }

  /** The write leaves the queue and the service's ids enter queue and records, all in one stored step. */
  private takeAnswer(write: WaitingWrite, answer: any): Promise<void> {
    this.delivered++;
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
    if (failure === 'offline' || failure === 'late') return 'stopped';
    if (failure === 'expired') return 'expired';
    this.refuse(write, String(failure));
    const stays = writeRule(write.path).kept || failure === 'refused' || passingTroubles.includes(failure);
    if (!stays) await this.giveUp(write);
    return 'done';
  }

  /** The phone shows a change that the service will never have: the next refresh fetches how things stand there. */
  private giveUp(write: WaitingWrite): Promise<void> {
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

  private refuse(write: WaitingWrite, problem: string): void {
    for (const thing of madeHere(write)) this.refused.add(thing);
    this.needs.report?.({ path: write.path, problem });
  }
}

/** The things of a write that still have an id of this phone's own ("plan 42"). */
function madeHere(write: WaitingWrite): string[] {
  const things = writeRule(write.path).touches?.(write.data) ?? [];
  return things.filter((thing) => isLocalId(Number(thing.split(' ').pop())));
}
