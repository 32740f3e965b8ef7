import { makeAutoObservable } from 'mobx';
import type { Route } from '@/domain/account/arrival';
import { reportError, startTrace } from '@/services/analytics';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { visibleRoute } from './addresses';
import { startState } from './navigation';
import { fetchScreen } from './screens';
import { loadJournal, startApp } from './startApp';

/** The way from the icon to the first screen, with its ways out. */
class Opening {
  launch: Route | null = null;
  hasFailed = false;
  isLeaving = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  async begin(): Promise<void> {
    this.hasFailed = false;
    const trace = startTrace('quotes_screen');
    try {
      const launch = await startApp();
      await fetchScreen(visibleRoute(startState(launch)).name);
      this.open(launch);
    } catch (error) {
      this.fail(error);
    }
    trace.stop();
  }

  /** Out of a start that takes too long. What the service does not have yet is kept for the next sign-in. */
  async leave(): Promise<void> {
    this.isLeaving = true;
    try {
      // Without the journal there would be nothing to keep it from.
      await loadJournal();
      await GlobalStore.endSession();
      this.open({ name: 'LoginScreen' });
    } catch (error) {
      this.fail(error);
    }
  }

  /** The first way out counts. */
  private open(launch: Route) {
    this.launch ??= launch;
    // The logs of years ago come when the first screen is painted.
    requestAnimationFrame(() => setTimeout(() => journal.load().catch(this.close)));
  }

  /** Without its past, a journal must not pass for a shorter one. */
  private close(error: unknown) {
    this.launch = null;
    this.fail(error);
  }

  private fail(error: unknown) {
    reportError(error);
    this.hasFailed = true;
    this.isLeaving = false;
  }
}

export const opening = new Opening();
