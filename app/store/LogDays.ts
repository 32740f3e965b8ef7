import { compareStructural, makeAutoObservable, reaction, runInAction } from 'mobx';
import { daysIn, type DateRange } from '@/domain/basics/dateRange';
import { measured } from '@/services/analytics';
import GlobalStore from './GlobalStore';
import type { ReportSource } from './ReportScope';

type LogSource = Pick<ReportSource, 'userId' | 'logs' | 'logsVersion' | 'missingOf' | 'fetch'>;

/**
 * The range of days that a screen shows. Knows whether their logs are loaded, and fetches missing ones.
 * Earlier days are loaded after the first screen, and the service sends only the newest logs at sign-in.
 * Until all are there, a taken dose would show as missed.
 */
export class LogDays {
  private fetches = 0;

  constructor(
    readonly source: LogSource,
    private readonly rangeNow: () => DateRange,
  ) {
    makeAutoObservable<this, 'rangeNow'>(this, { source: false, rangeNow: false }, { autoBind: true });
  }

  /**
   * Fetches missing days while the screen is visible and the app is online. Returns a function that stops
   * this.
   */
  follow(isShown: () => boolean): () => void {
    return reaction(
      () => (isShown() && GlobalStore.isConnected ? this.missing : undefined),
      (missing) => missing && void this.fetchMissing(),
      { fireImmediately: true, equals: compareStructural },
    );
  }

  /** The days of which the service may have more logs than this phone. */
  get missing(): DateRange | undefined {
    return this.source.missingOf(this.rangeNow());
  }

  /**
   * The missing days, and those that are still being loaded from storage. A screen must not call a dose
   * missed there.
   */
  get incompleteRange(): DateRange | undefined {
    const { missing, source } = this;
    void source.logsVersion;
    const range = this.rangeNow();
    if (source.logs.hasLoaded(range.from)) return missing;
    const unread = daysIn(range).filter((day) => !source.logs.hasLoaded(day));
    const to = [...unread, missing?.to ?? ''].sort().at(-1)!;
    return { from: range.from, to };
  }

  /** True while some days are being loaded or fetched. Don't show totals before. */
  get isLoading(): boolean {
    void this.source.logsVersion;
    return this.fetches > 0 || !this.source.logs.hasLoaded(this.rangeNow().from);
  }

  /** Fetches the missing days. Resolves to true if none is missing afterwards. */
  async fetchMissing(): Promise<boolean> {
    const { missing } = this;
    if (!missing) return true;
    this.fetches += 1;
    try {
      await measured('reports_refresh_logs_load_time', () => this.source.fetch(missing));
    } finally {
      runInAction(() => (this.fetches -= 1));
    }
    return !this.missing;
  }
}
