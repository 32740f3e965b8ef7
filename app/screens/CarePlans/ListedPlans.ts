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

/** Fewer plans are seen at a glance. */
const firstToSearch = 6;

/** The person's own care plans as the phone keeps them, or those of somebody whom they look after. */
export class ListedPlans {
  search = '';
  isRefreshing = false;

  constructor(private readonly others?: SharedRecords<CarePlan[]>) {
    // The records behind them change with every dose that is counted, and mostly say the same here.
    makeAutoObservable<this, 'others'>(
      this,
      { plans: computedStruct, others: false },
      { deep: false, autoBind: true },
    );
  }

  get plans(): PlanCard[] | undefined {
    if (!this.others) return createPlanCards(records, GlobalStore);
    return this.others.data ? createSharedPlanCards(this.others.data) : undefined;
  }

  get found(): PlanCard[] {
    const { plans = [], search, canSearch } = this;
    return canSearch && search.trim() ? plans.filter(({ name }) => containsText(name, search)) : plans;
  }

  get canSearch(): boolean {
    return (this.plans?.length ?? 0) >= firstToSearch;
  }

  /** The first records are still on their way. Offline there is nothing to wait for. */
  get isLoading(): boolean {
    return this.plans === undefined && GlobalStore.isConnected;
  }

  setSearch(text: string) {
    this.search = text;
  }

  async refresh(): Promise<void> {
    if (!GlobalStore.isConnected) return showToast(translations.connect_to_the_internet, { kind: 'info' });
    this.isRefreshing = true;
    await sync.refresh();
    runInAction(() => (this.isRefreshing = false));
  }
}
