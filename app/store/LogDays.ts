import { compareStructural, makeAutoObservable, reaction, runInAction } from 'mobx';
import { daysIn, type DateRange } from '@/domain/basics/dateRange';
import GlobalStore from './GlobalStore';
import type { ReportSource } from './ReportScope';

type LogSource = Pick<ReportSource, 'userId' | 'logs' | 'logsVersion' | 'missingOf' | 'fetch'>;

/**
 * The days that a screen tells of: whether all their logs are here, and how the others come. A start reads earlier days
 * after the first screen, and the service has more than it sends at a sign-in. Until they are here, what was taken would
 * be called missed.
 */
export class LogDays {
  private fetches = 0;

  constructor(
    readonly source: LogSource,
    private readonly rangeNow: () => DateRange,
  ) {
    makeAutoObservable<this, 'rangeNow'>(this, { source: false, rangeNow: false }, { autoBind: true });
  }

  /** Fetches what is missing while the screen is in sight and there is a connection; returns how to stop. */
  follow(isShown: () => boolean): () => void {
    return reaction(
      () => (isShown() && GlobalStore.isConnected ? this.missing : undefined),
      (missing) => missing && void this.fetchMissing(),
      { fireImmediately: true, equals: compareStructural },
    );
  }

  /** Days of which the service may have logs that this phone doesn't. */
  get missing(): DateRange | undefined {
    return this.source.missingOf(this.rangeNow());
  }

  /** Those, and what the phone has still to read: nobody can say yet that nothing was logged there. */
  get untold(): DateRange | undefined {
    const { missing, source } = this;
    void source.logsVersion;
    const range = this.rangeNow();
    if (source.logs.hasLoaded(range.from)) return missing;
    const unread = daysIn(range).filter((day) => !source.logs.hasLoaded(day));
    const to = [...unread, missing?.to ?? ''].sort().at(-1)!;
    return { from: range.from, to };
  }

  /** Some of them are still on their way: no figure is right before they are here. */
  get isLoading(): boolean {
    void this.source.logsVersion;
    return this.fetches > 0 || !this.source.logs.hasLoaded(this.rangeNow().from);
  }

  /** True when all days are here. */
  async fetchMissing(): Promise<boolean> {
    const { missing } = this;
    if (!missing) return true;
    this.fetches += 1;
    try {
      await this.source.fetch(missing);
    } finally {
      runInAction(() => (this.fetches -= 1));
    }
    return !this.missing;
  }
}
