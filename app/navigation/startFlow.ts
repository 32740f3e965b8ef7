import { makeAutoObservable } from 'mobx';
import type { Route } from '@/domain/catalogues/route';
import { appBackground } from '@/platform/appBackground';
import { links } from '@/platform/links';
import { reportError, startTrace } from '@/services/analytics';
import { journal } from '@/services/data';
import { takeUnsavedPage } from '@/services/unsavedPage';
import GlobalStore from '@/store/GlobalStore';
import { findScreenAt, visibleRoute } from './addresses';
import { openTarget } from './intents';
import { startState } from './navigation';
import { tabs } from './routes';
import { fetchScreen } from './screens';
import { runAfterStart, loadJournal, startApp } from './startApp';

/**
 * Guesses the first screen: the one in the browser's address, or the first tab. `startApp` may decide
 * otherwise.
 */
const guessFirstScreen = (): string => (findScreenAt(links.address() ?? '')?.row ?? tabs[0]).name;

/**
 * Fetches the code of the first screen while the journal loads. New users don't need it, because their first
 * screen is part of the app's first download.
 */
const prefetchFirstScreen = () => void (appBackground.wasSetBefore() && fetchScreen(guessFirstScreen()));

/**
 * How long the first screen gets to render and to react to a first touch, in milliseconds. The rest of
 * the start waits until then.
 */
const firstScreenTime = 300;

/**
 * Starts the app up to its first screen. If that fails or takes too long, the user can try again or sign out.
 */
class StartFlow {
  launch: Route | null = null;
  hasFailed = false;
  isLeaving = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  /**
   * Loads the app and opens its first screen. Called again if the user retries after a failure, and if Android opens
   * the app's window anew, as after a change of the font size: the user may have moved on since the first start.
   */
  async start(): Promise<void> {
    const isNewWindow = this.launch !== null;
    this.hasFailed = false;
    this.launch = null;
    const trace = startTrace('quotes_screen');
    try {
      prefetchFirstScreen();
      const launch = await startApp();
      const { name, params } = visibleRoute(startState(launch));
      GlobalStore.beginCheckInFor(params?.address_plan);
      await fetchScreen(name);
      if (isNewWindow) openTarget(await takeUnsavedPage().catch(() => null));
      this.openFirstScreen(launch);
    } catch (error) {
      this.handleFailure(error);
    }
    trace.stop();
  }

  /**
   * Leaves a start that takes too long, and opens the sign-in. Writes that weren't sent yet are kept for the
   * next sign-in.
   */
  async leave(): Promise<void> {
    this.isLeaving = true;
    try {
      // Load the journal first, because signing out has to keep its unsent writes.
      await loadJournal();
      await GlobalStore.endSession();
      this.openFirstScreen({ name: 'LoginScreen' });
    } catch (error) {
      this.handleFailure(error);
    }
  }

  /**
   * Opens the first screen, and loads everything else a little later. If another screen is already open,
   * that one stays: `start` and `leave` may both get here.
   */
  private openFirstScreen(launch: Route) {
    this.launch ??= launch;
    setTimeout(this.loadRest, firstScreenTime);
  }

  /** Loads the older logs, and everything else that the first screen doesn't need. */
  private loadRest() {
    journal.load().catch(this.handleLateFailure);
    runAfterStart();
  }

  /**
   * Shows an error if the older logs can't be read. The journal would otherwise look as if they were deleted.
   */
  private handleLateFailure(error: unknown) {
    this.launch = null;
    this.handleFailure(error);
  }

  /** Shows that the start has failed, with a button to try again. */
  private handleFailure(error: unknown) {
    reportError(error);
    this.hasFailed = true;
    this.isLeaving = false;
  }
}

export const startFlow = new StartFlow();
