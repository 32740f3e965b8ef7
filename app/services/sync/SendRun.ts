import { planOf } from '@/domain/planItems/itemViews';
import { removeBelongings } from '@/domain/plans/planBelongings';
import { isUntouchedReading, sortForSending } from '@/domain/writeRules/sortForSending';
import { movesItem, mayBeAboutMovedItem } from '@/domain/writeRules/movedItems';
import { hasMovedItems } from '@/domain/writeRules/movedLogs';
import { findOnlyPlan, haveCommon, findResources } from '@/domain/writeRules/resources';
import { createsRecord } from '@/domain/writeRules/withoutDuplicates';
import { writeRule } from '@/domain/writeRules';
import type { Journal } from '../journal/Journal';
import { lastOnlineDateKey } from '../journal/rowKeys';
import { forgetOvertaken } from '../journal/overtaken';
import type { WaitingWrite } from '../journal/WriteQueue';
import { failureOf, isPassing, isRefusal, type HttpClient } from '../httpClient';
import { HeldUp } from './HeldUp';

/** done: every write was tried that could go. offline, stopped, expired: the rest waits for the next run. */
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
  /** Told once of writes that the service refused. */
  refused?(writes: WaitingWrite[]): void;
  /** Told of writes that went with their plan: it was deleted on another phone. */
  lost?(writes: WaitingWrite[]): void;
  /** Measures how long something takes. */
  trace?(name: string): { stop(): void };
}

/** What came of one write. Nobody answers: "silence". The service can't now: "later". */
type Result = 'taken' | 'refused' | 'lost' | 'later' | 'silence' | 'expired' | 'signed out';

const minute = 60_000;
/** A write that was not taken waits longer each time, and longer than the next run does: the others come first. */
const pauses = [10_000, minute, 5 * minute, 15 * minute, 60 * minute];
const pauseAfterRefusal = 24 * 60 * minute;
/** What was refused goes again by itself for as long: after that, once somebody asks for it or changes it. */
const patienceWithRefused = 7 * pauseAfterRefusal;
/** What was tried so often, and for so long, holds up no more than what was refused. */
const patience = { tries: 3, age: 60 * minute };
/** After so many in a row that find nobody, a run is over. */
const silencesPerRun = 2;

/** due: without those that are to wait a while, for a run that nobody asked for. */
export type Which = 'all' | 'due' | 'new things';

/** What the write belongs to was deleted. */
const gone = 410;
/** What the write belongs to has not arrived yet. */
const tooEarly = 425;

/** Since a write was made, in milliseconds. */
const ageOf = ({ entryId }: WaitingWrite): number => Date.now() - Number(entryId);

const isGivenUp = (write: WaitingWrite): boolean =>
  write.isRefused === true && ageOf(write) > patienceWithRefused;

const inOrderOfMaking = (writes: readonly WaitingWrite[]): WaitingWrite[] =>
  [...writes].sort((one, other) => (one.entryId < other.entryId ? -1 : 1));

interface Pause {
  tries: number;
  until: number;
}

/**
 * Sends the waiting writes, one after the other. There is never more than one run: whoever asks for another
 * meanwhile gets the outcome of the one under way, which also sends what was queued since it began.
 */
export class SendRun {
  /**
   * Grows with every write that leaves the queue or goes past it, and with changes that come. An answer asked for before may
   * not know of them.
   */
  settled = 0;
  private running: Promise<Outcome> | null = null;
  /** What went with plans that were deleted elsewhere, in this run. */
  private lost: WaitingWrite[] = [];
  /** The plans that it went with. */
  private readonly gonePlans = new Set<string>();
  /** A write that was edited is another one, and need not wait. */
  private pauses = new WeakMap<WaitingWrite, Pause>();

  constructor(private readonly needs: SendRunNeeds) {}

  get isRunning(): boolean {
    return this.running !== null;
  }

  /**
   * Whether the service may have made something of which the phone knows only its own number: it would show twice.
   */
  get isAnswerMissing(): boolean {
    const { queue } = this.needs.journal;
    return queue.all().some((write) => queue.wasAttempted(write.entryId) && createsRecord(write));
  }

  /** Milliseconds until the first of the waiting writes may be tried again: nothing when none has to wait, endless when all were given up. */
  get nextTry(): number | undefined {
    const waiting = this.needs.journal.queue.all().filter((write) => !isGivenUp(write));
    if (waiting.length === 0) return Infinity;
    const ends = waiting.flatMap((write) => this.pauses.get(write)?.until ?? []);
    return ends.length > 0 ? Math.max(0, Math.min(...ends) - Date.now()) : undefined;
  }

  /** The connection is back: what failed without it may go at once. */
  endPauses(): void {
    for (const write of this.needs.journal.queue.all()) if (!write.isRefused) this.pauses.delete(write);
  }

  send(which: Which = 'all'): Promise<Outcome> {
    this.running ??= this.run(which)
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
    if (!(await this.needs.journal.noteSending(write.entryId))) throw new Error('No room to note it');
    return (await this.post(write)).answer;
  }

  private async run(which: Which): Promise<Outcome> {
    if (!(await this.needs.isConnected())) return 'offline';
    const trace = this.needs.trace?.('broadcasting_requests');
    const refused: WaitingWrite[] = [];
    this.lost = [];
    this.gonePlans.clear();
    try {
      return await this.sendAll(which, refused);
    } finally {
      trace?.stop();
      if (refused.length > 0) this.needs.refused?.(refused);
      if (this.lost.length > 0) this.needs.lost?.(inOrderOfMaking(this.lost));
    }
  }

  private async sendAll(which: Which, refused: WaitingWrite[]): Promise<Outcome> {
    const { queue } = this.needs.journal;
    const tried = new Set<string>();
    const heldUp = new HeldUp();
    let silences = 0;
    for (;;) {
      const pass = sortForSending(queue.all().filter((write) => !tried.has(write.entryId)));
      if (pass.length === 0) return silences > 0 ? 'stopped' : 'done';
      const { newestOwn } = queue;
      for (const [place, { entryId }] of pass.entries()) {
        this.needs.onProgress?.(pass.length - place, true);
        // Read again: an answer to an earlier write may have changed the ids in this one.
        const write = queue.get(entryId);
        // Of readings there may be a thousand: what the person writes meanwhile doesn't wait for them.
        if (write && isUntouchedReading(write) && queue.newestOwn !== newestOwn) break;
        tried.add(entryId);
        if (!write) continue;
        if (heldUp.holds(write) || !this.isMeant(which, write)) {
          heldUp.add(write, this.isSetAside(write));
          continue;
        }
        const result = await this.sendOne(write);
        if (result === 'expired') return 'expired';
        if (result === 'signed out') return 'stopped';
        if (result !== 'taken')
          heldUp.add(write, ['refused', 'lost'].includes(result) || this.isSetAside(write));
        if (result === 'refused' && !write.isRefused) refused.push(write);
        silences = result === 'silence' ? silences + 1 : 0;
        if (silences === silencesPerRun) return 'stopped';
      }
    }
  }

  private isMeant(which: Which, write: WaitingWrite): boolean {
    if (which === 'new things') return createsRecord(write);
    return which === 'all' || (!isGivenUp(write) && (this.pauses.get(write)?.until ?? 0) <= Date.now());
  }

  /** Nobody waits for it any longer. */
  private isSetAside(write: WaitingWrite): boolean {
    const tries = this.pauses.get(write)?.tries ?? 0;
    return write.isRefused === true || (tries >= patience.tries && ageOf(write) > patience.age);
  }

  private async sendOne(write: WaitingWrite): Promise<Result> {
    const { journal } = this.needs;
    const { timesCleared } = journal;
    try {
      if (!(await journal.noteSending(write.entryId))) return this.pause(write, 'later');
      const { isTaken } = await this.post(write);
      if (isTaken) return 'taken';
      this.report(write, 'unexpected answer');
      return this.pause(write, 'later');
    } catch (error) {
      // The person signed out meanwhile: the write is kept for them, and the journal is no longer theirs.
      return timesCleared === journal.timesCleared ? this.handleFailure(write, error) : 'signed out';
    }
  }

  private async post(write: WaitingWrite): Promise<{ answer: any; isTaken: boolean }> {
    const { journal, client } = this.needs;
    const { timesCleared } = journal;
    const body = await journal.withPhotos(write.data);
    const headers: Record<string, string> = { 'Idempotency-Key': write.key };
    if (write.changed) headers['Changed-Fields'] = write.changed.join(',');
    const { data: answer } = await client.post(write.path, body, headers);
    if (timesCleared !== journal.timesCleared) throw new Error('Signed out meanwhile');
    // A gateway's own words bring no number of what is new.
    const isGatewayText = typeof answer === 'string' && createsRecord(write);
    const isTaken = !isGatewayText && (writeRule(write.path).delivered?.(answer, write.data) ?? true);
    if (isTaken) await this.takeAnswer(write, answer);
    return { answer, isTaken };
  }

  /** The write leaves the queue and the service's ids enter queue and records, all in one stored step. */
  private takeAnswer(write: WaitingWrite, answer: any): Promise<void> {
    this.settled++;
    const stored = this.needs.journal.change('server', (changes) => {
      const { queue } = changes;
      writeRule(write.path).follow?.(changes, write, changes.keepPhotos(answer), queue);
      const renamed = new Set([...queue.changed.keys()]);
      const shown = new Set(findResources(write).changes);
      for (const resource of findResources(queue.changed.get(write.entryId) ?? write).changes)
        shown.add(resource);
      queue.remove(write);
      // While it waited as refused, the date went on: it may have hidden what another phone had made or changed.
      if (write.isRefused) changes.rows[lastOnlineDateKey] = null;
      for (const refused of queue.all()) forgetOvertaken(queue, refused, write);
      // What waits is newer than the answer. All that is about the same things shows again, in its order.
      for (const waiting of queue.all()) {
        const resources = findResources(waiting);
        if (!renamed.has(waiting.entryId) && !haveCommon(resources.changes, shown)) continue;
        changes.show(waiting);
        // What is done later to all that it speaks of, too: a log goes with its plan.
        for (const thing of resources.names) shown.add(thing);
      }
    });
    // Where there is no room, memory holds; what is still stored goes again after a restart, under the same key.
    return stored.catch(() => undefined);
  }

  private async handleFailure(write: WaitingWrite, error: unknown): Promise<Result> {
    const failure = failureOf(error);
    this.report(write, String(failure));
    if (failure === 'expired') return 'expired';
    if (isRefusal(failure)) {
      const plan = failure === gone ? findOnlyPlan(write) : undefined;
      if (plan !== undefined && this.isAheadOfMove(write)) return this.pause(write, 'later');
      if (plan !== undefined) return this.forgetPlan(write, plan);
      await this.refuse(write);
      return 'refused';
    }
    const isNobodyThere = typeof failure !== 'number' || (isPassing(failure) && failure !== tooEarly);
    return this.pause(write, isNobodyThere ? 'silence' : 'later');
  }

  /** What it tells of was moved out of the plan, and the service doesn't know yet. */
  private isAheadOfMove(write: WaitingWrite): boolean {
    const { journal } = this.needs;
    const isOther = (other: WaitingWrite) => other.entryId !== write.entryId && movesItem(other);
    return journal.queue.all().some(isOther) && hasMovedItems(journal, write);
  }

  private pause(write: WaitingWrite, result: Result): Result {
    const tries = this.pauses.get(write)?.tries ?? 0;
    const length = pauses[Math.min(tries, pauses.length - 1)];
    this.pauses.set(write, { tries: tries + 1, until: Date.now() + length });
    return result;
  }

  /**
   * The service can't know the write: it can be edited again. One that the person must not lose stays here. Of any other,
   * the phone shows what the service will never have: the next refresh fetches how things stand there.
   */
  private async refuse(write: WaitingWrite): Promise<void> {
    const { journal } = this.needs;
    const isKept = writeRule(write.path).kept;
    if (!isKept) this.settled++;
    const stored = journal.change('server', ({ queue, rows }) => {
      Object.assign(rows, journal.queue.endSending(write.entryId));
      if (isKept) queue.changed.set(write.entryId, { ...write, isRefused: true });
      else queue.remove(write);
      // It is compared with what the service has in its place.
      if (!write.isRefused) rows[lastOnlineDateKey] = null;
    });
    await stored.catch(() => undefined);
    const kept = journal.queue.get(write.entryId);
    if (kept) this.pauses.set(kept, { tries: 1, until: Date.now() + pauseAfterRefusal });
  }

  /** The plan was deleted elsewhere, and this phone has not heard of it. */
  private async forgetPlan(write: WaitingWrite, planId: string): Promise<Result> {
    this.settled++;
    const stored = this.needs.journal.change('server', (changes) => {
      // What may have left the plan goes on its own: only the service knows.
      const isKept = (other: WaitingWrite) => other !== write && mayBeAboutMovedItem(other);
      const forgotten = changes.queue.forgetPlan(planId, isKept);
      // One that was deleted on this phone, too, is no longer among its plans.
      if (planOf(changes, planId)) this.gonePlans.add(planId);
      if (this.gonePlans.has(planId)) this.lost.push(...forgotten);
      changes.queue.remove(write);
      removeBelongings(changes, planId);
      // What was to come into it is still where it was: only an answer that tells everything says so.
      if ([write, ...forgotten].some(movesItem)) changes.rows[lastOnlineDateKey] = null;
    });
    await stored.catch(() => undefined);
    return 'lost';
  }

  private report({ path }: WaitingWrite, problem: string): void {
    this.needs.report?.({ path, problem });
  }
}
