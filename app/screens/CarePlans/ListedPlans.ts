import { computedStruct, makeAutoObservable, runInAction } from 'mobx';
import { showToast } from '@/components/sheets/Toast';
import { containsText } from '@/domain/basics/search';
import { createSharedPlanCards, createPlanCards, type PlanCard } from '@/domain/plans/planCards';
import type { CarePlan } from '@/domain/records/records';
import translations from '@/i18n/translations';
import { sync } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import type { SharedRecords } from '@/store/SharedRecords';

/** The search field shows from this number of plans on. */
const minPlansForSearch = 6;

/**
 * The care plans of the user, or those that `sharedPlans` has loaded from somebody whom they look after.
 * They can be searched.
 */
export class ListedPlans {
  search = '';
  isRefreshing = false;

  constructor(private readonly sharedPlans?: SharedRecords<CarePlan[]>) {
    // The records change with every logged dose, but the cards mostly stay the same: then nothing renders
    // again.
    makeAutoObservable<this, 'sharedPlans'>(
      this,
      { plans: computedStruct, sharedPlans: false },
      { deep: false, autoBind: true },
    );
  }

  /** All plans; undefined until they are loaded. */
  get plans(): PlanCard[] | undefined {
    if (!this.sharedPlans) return createPlanCards(records, GlobalStore);
    return this.sharedPlans.data ? createSharedPlanCards(this.sharedPlans.data) : undefined;
  }

  /** The plans that match the search, or all without a search text. */
  get foundPlans(): PlanCard[] {
    const { plans = [], search, canSearch } = this;
    return canSearch && search.trim() ? plans.filter(({ name }) => containsText(name, search)) : plans;
  }

  get canSearch(): boolean {
    return (this.plans?.length ?? 0) >= minPlansForSearch;
  }

  /** True until the first records have arrived. Offline, none will. */
  get isLoading(): boolean {
    return this.plans === undefined && GlobalStore.isConnected;
  }

  setSearch(text: string) {
    this.search = text;
  }

  /**
   * Loads the user's own records again, after the user has pulled down the list. Offline, only shows a
   * toast.
   */
  async refresh(): Promise<void> {
    if (!GlobalStore.isConnected) return showToast(translations.connect_to_the_internet, { kind: 'info' });
    this.isRefreshing = true;
    await sync.refresh();
    runInAction(() => (this.isRefreshing = false));
  }
}
