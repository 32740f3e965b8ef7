import { makeAutoObservable, runInAction } from 'mobx';
import { showToast } from '@/components/sheets/Toast';
import {
  planPurposeStep,
  purposeStep,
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

/** Brings a person's records onto this phone after a sign-in, and finds where they go on. */
export class Arrival {
  /** Why the records did not come; the person can try again. */
  failure: 'offline' | 'service' | null = null;

  constructor(readonly isFromSignUp: boolean) {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /** Nothing when the records could not be fetched: it can be tried again. */
  async begin(): Promise<Route | null> {
    const trace = startTrace('loading_all_data_screen');
    try {
      const isFetched = await GlobalStore.fetchRecords();
      trace.stop();
      if (isFetched) return await this.nextRoute();
    } catch (error) {
      reportError(error);
    }
    await connection.checkDone();
    runInAction(() => (this.failure = GlobalStore.isConnected ? 'service' : 'offline'));
    return null;
  }

  async tryAgain(): Promise<Route | null> {
    this.failure = null;
    // The login itself may have run out meanwhile.
    await GlobalStore.performAutoLogin();
    return this.begin();
  }

  /** The tabs show the current plan: one for somebody else stands beside it. */
  private sayWhere(planId: number | string) {
    const [copy] = copiesOf(planId);
    if (!copy || sameId(copy.id, GlobalStore.user_default_plan)) return;
    showToast(fill(translations.store_started_beside, { name: displayName(copy.name) }));
  }

  private async nextRoute(): Promise<Route> {
    const storeList = fetchStoreList();
    void GlobalStore.checkInReminder().catch(reportError);
    const { referral_careplan_id: planId, provider_name: provider } = GlobalStore;
    switch (stepAfterSignIn(this.isFromSignUp, GlobalStore)) {
      case 'copyPlan': {
        const outcome = await copyReferredPlan({ planId, provider });
        if (outcome === 'copied') this.sayWhere(planId);
        return routeAfterCopy(outcome, this.isFromSignUp);
      }
      case 'startStorePlan':
        await storeList;
        return routeAfterStorePlan(await startOfferedPlan(planId));
      case 'choosePlan':
        return planPurposeStep;
      case 'choosePurpose':
        return purposeStep;
      case 'openTabs':
        return tabsRoute(GlobalStore.initialRoute ? 'Check-In' : 'Reminders');
    }
  }
}
