import { makeAutoObservable } from 'mobx';
import type { Route } from '@/domain/catalogues/route';
import { appBackground } from '@/platform/appBackground';
import { links } from '@/platform/links';
import { reportError, startTrace } from '@/services/analytics';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { placeAt, visibleRoute } from './addresses';
import { startState } from './navigation';
import { tabs } from './routes';
import { fetchScreen } from './screens';
import { afterStart, loadJournal, startApp } from './startApp';

/** What the browser's address names, else the first tab. A start may decide otherwise. */
const likelyScreen = (): string => (placeAt(links.address() ?? '')?.row ?? tabs[0]).name;

/** The journal and the code of the first screen are fetched side by side. What a new phone shows came with the app. */
const fetchAhead = () => void (appBackground.wasSetBefore() && fetchScreen(likelyScreen()));

/** The first screen is painted by then, and the first touch answered, in milliseconds. */
const firstLook = 300;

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
      fetchAhead();
      const launch = await startApp();
      const { name, params } = visibleRoute(startState(launch));
      GlobalStore.beginCheckInFor(params?.address_plan);
      await fetchScreen(name);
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
    setTimeout(this.goOn, firstLook);
  }

  /** The first screen is there: the logs of years ago come now, and whatever else it did without. */
  private goOn() {
    journal.load().catch(this.close);
    afterStart();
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
