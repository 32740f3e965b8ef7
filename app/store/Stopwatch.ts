import { makeAutoObservable, runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { personsOf } from '@/domain/plans/persons';
import type { Id } from '@/domain/records/records';
import { currentId, record } from './records';
import { readStored, writeStored } from './stored';

const storedKey = 'stopwatches';
/** One that nobody stopped for a day was forgotten. */
const longest = 24 * 60 * 60 * 1000;

/** By what is timed, and for whom: `sleep`, or `sleep 7` for somebody else. */
type Running = Record<string, number | undefined>;

/** A plan that was made without a connection may have got its number since. */
const keyNow = (key: string): string => key.replace(/\d+$/, (id) => String(currentId(Number(id))));

async function runningNow(): Promise<Running> {
  const stored = (await readStored<Running>(storedKey)) ?? {};
  return Object.fromEntries(Object.entries(stored).map(([key, startedAt]) => [keyNow(key), startedAt]));
}

/** Times an entry by the clock: it goes on while the app is closed, or even killed. */
export class Stopwatch {
  /** In milliseconds; null while it rests. */
  startedAt: number | null = null;

  private readonly key: string;

  /** Each person has their own: a mother's night is none of her son's. */
  constructor(kind: TrackerKind, planId: Id | undefined) {
    this.key = [kind, personsOf(record(apiEndpoints.GET_PLAN_LIST_STACK))(planId)].join(' ').trim();
    makeAutoObservable<this, 'key'>(this, { key: false }, { autoBind: true });
  }

  /** Goes on with the one that was started earlier, if there is one. */
  async restore(): Promise<void> {
    const startedAt = (await runningNow())[keyNow(this.key)];
    const isOld = startedAt !== undefined && Date.now() - startedAt > longest;
    runInAction(() => (this.startedAt ??= isOld ? null : (startedAt ?? null)));
  }

  /** Resolves when it is stored. */
  start(now = Date.now()): Promise<void> {
    return this.set(now);
  }

  stop(): Promise<void> {
    return this.set(null);
  }

  private async set(startedAt: number | null): Promise<void> {
    this.startedAt = startedAt;
    const running = await runningNow();
    await writeStored(storedKey, { ...running, [keyNow(this.key)]: startedAt ?? undefined });
  }
}
