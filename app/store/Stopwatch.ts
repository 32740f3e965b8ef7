import { makeAutoObservable, runInAction } from 'mobx';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { readStored, writeStored } from './stored';

const storedKey = 'stopwatches';
/** One that nobody stopped for a day was forgotten. */
const longest = 24 * 60 * 60 * 1000;

type Running = { [Kind in TrackerKind]?: number };

/** Times an entry by the clock: it goes on while the app is closed, or even killed. */
export class Stopwatch {
  /** In milliseconds; null while it rests. */
  startedAt: number | null = null;

  constructor(private readonly kind: TrackerKind) {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /** Goes on with the one that was started earlier, if there is one. */
  async restore(): Promise<void> {
    const running = (await readStored<Running>(storedKey)) ?? {};
    const startedAt = running[this.kind];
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
    const running = (await readStored<Running>(storedKey)) ?? {};
    await writeStored(storedKey, { ...running, [this.kind]: startedAt ?? undefined });
  }
}
