import { makeAutoObservable, runInAction } from 'mobx';
import { showToast } from '@/components/sheets/Toast';
import {
  planGoalsRoute,
  purposeRoute,
  routeAfterCopy,
  routeAfterStorePlan,
  stepAfterSignIn,
} from '@/domain/account/arrival';
import { sameId } from '@/domain/basics/same';
import { displayName } from '@/domain/catalogues/displayName';
import { tabsRoute, type Route } from '@/domain/catalogues/route';
import translations, { fill } from '@/i18n/translations';
import { reportError, startTrace } from '@/services/analytics';
import { connection } from '@/services/connection';
import { copiesOf } from '@/services/copiesOf';
import { fetchStoreList } from '@/services/storePlans';
import GlobalStore from '@/store/GlobalStore';
import { copyReferredPlan, startOfferedPlan } from '@/store/offeredPlans';

/** Loads the user's records after a sign-in, and finds the next screen. */
export class InitialLoad {
  /** Why loading has failed. The user can try again. */
  failure: 'offline' | 'service' | null = null;

  constructor(readonly isFromSignUp: boolean) {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /** Loads the user's records. Returns the route of the next screen, or null and sets `failure`. */
  async load(): Promise<Route | null> {
    const trace = startTrace('loading_all_data_screen');
    try {
      const isFetched = await GlobalStore.fetchRecords();
      trace.stop();
      if (isFetched) return await this.findNextRoute();
    } catch (error) {
      reportError(error);
    }
    await connection.checkDone();
    runInAction(() => (this.failure = GlobalStore.isConnected ? 'service' : 'offline'));
    return null;
  }

  /** Renews the login, and loads the records again. Returns the same as `load`. */
  async tryAgain(): Promise<Route | null> {
    this.failure = null;
    // The login may have expired meanwhile.
    await GlobalStore.performAutoLogin();
    return this.load();
  }

  /** Says where a copied plan is, if it isn't the current plan that the tabs show. */
  private showCopyToast(planId: number | string) {
    const [copy] = copiesOf(planId);
    if (!copy || sameId(copy.id, GlobalStore.user_default_plan)) return;
    showToast(fill(translations.store_started_beside, { name: displayName(copy.name) }));
  }

  /**
   * Returns the next screen. If the user came from a plan's link, copies or starts that plan first, which may
   * ask questions.
   */
  private async findNextRoute(): Promise<Route> {
    const storeList = fetchStoreList();
    void GlobalStore.checkInReminder().catch(reportError);
    const { referral_careplan_id: planId, provider_name: provider } = GlobalStore;
    switch (stepAfterSignIn(this.isFromSignUp, GlobalStore)) {
      case 'copyPlan': {
        const outcome = await copyReferredPlan({ planId, provider });
        if (outcome === 'copied') this.showCopyToast(planId);
        return routeAfterCopy(outcome, this.isFromSignUp);
      }
      case 'startStorePlan':
        await storeList;
        return routeAfterStorePlan(await startOfferedPlan(planId));
      case 'choosePlan':
        return planGoalsRoute;
      case 'choosePurpose':
        return purposeRoute;
      case 'openTabs':
        return tabsRoute(GlobalStore.initialRoute ? 'Check-In' : 'Reminders');
    }
  }
}
