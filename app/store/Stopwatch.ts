import { makeAutoObservable, runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { createPersonLookup } from '@/domain/plans/persons';
import type { Id } from '@/domain/records/records';
import { currentId, record } from './records';
import { readStored, storeChoice } from './stored';

/** A stopwatch that has run for over a day was forgotten, and is ignored. In milliseconds. */
const maxDuration = 24 * 60 * 60 * 1000;

/** Start times by tracker and person: `sleep`, or `sleep 7` for another person than the user. */
type Running = Record<string, number | undefined>;

/** Replaces a local id in the key, if its plan was saved since. */
const withSavedId = (key: string): string => key.replace(/\d+$/, (id) => String(currentId(Number(id))));

/** Returns the stored start times, with current ids in their keys. */
async function readRunning(): Promise<Running> {
  const stored = (await readStored<Running>('stopwatches')) ?? {};
  return Object.fromEntries(Object.entries(stored).map(([key, startedAt]) => [withSavedId(key), startedAt]));
}

/** A stopwatch for an entry. It stores its start time, so it continues while the app is closed. */
export class Stopwatch {
  /** The start in milliseconds since the epoch, or null while the stopwatch is stopped. */
  startedAt: number | null = null;

  private readonly key: string;

  /** Each person has a stopwatch of their own. */
  constructor(kind: TrackerKind, planId: Id | undefined) {
    this.key = [kind, createPersonLookup(record(apiEndpoints.GET_PLAN_LIST_STACK))(planId)].join(' ').trim();
    makeAutoObservable<this, 'key'>(this, { key: false }, { autoBind: true });
  }

  /**
   * Continues a stopwatch that was started in an earlier run of the app, unless that was over a day ago.
   * Doesn't replace one that runs already.
   */
  async restore(): Promise<void> {
    const startedAt = (await readRunning())[withSavedId(this.key)];
    const isOld = startedAt !== undefined && Date.now() - startedAt > maxDuration;
    runInAction(() => (this.startedAt ??= isOld ? null : (startedAt ?? null)));
  }

  /** Starts the stopwatch, and resolves when that is stored. */
  start(now = Date.now()): Promise<void> {
    return this.storeStart(now);
  }

  stop(): Promise<void> {
    return this.storeStart(null);
  }

  /** Sets and stores the start, or deletes it with null. */
  private async storeStart(startedAt: number | null): Promise<void> {
    this.startedAt = startedAt;
    const running = await readRunning();
    await storeChoice('stopwatches', { ...running, [withSavedId(this.key)]: startedAt ?? undefined });
  }
}
