import { makeAutoObservable, runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import type { StorePlan } from '@/domain/records/catalogueRecords';
import {
  findOffer,
  searchOffers,
  purposeOfPlan,
  createStartedSection,
  createStoreSections,
  type SectionCode,
  type StoreSection,
} from '@/domain/plans/storeSections';
import { startTrace } from '@/services/analytics';
import type { RequestResult } from '@/services/requestHelpers';
import { planStoreKey } from '@/domain/records/storedRecords';
import { fetchStoreList } from '@/services/storePlans';
import GlobalStore from '@/store/GlobalStore';
import { record } from '@/store/records';

/** The cached list of the plan store, and the user's search in it. */
export class StoreVisit {
  searchText = '';
  /** How the last request for the list ended; null while it runs. */
  outcome: RequestResult['outcome'] | null = null;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  get offers(): readonly StorePlan[] | undefined {
    return record(planStoreKey);
  }

  get foundOffers(): readonly StorePlan[] {
    return searchOffers(this.offers ?? [], this.searchText);
  }

  /** The plans that match the search, by purpose. Popular ones with the default plan's purpose come first. */
  get sections(): StoreSection[] {
    const plans = record(apiEndpoints.GET_PLAN_LIST_STACK);
    return createStoreSections(this.foundOffers, purposeOfPlan(plans, GlobalStore.user_default_plan));
  }

  /** The plans that the user has started, if they match the search. */
  get startedSection(): StoreSection {
    return createStartedSection(this.foundOffers);
  }

  /** Returns the section with the plans that match the search; undefined if none does. */
  findSection(code: SectionCode): StoreSection | undefined {
    return code === 'started' ? this.startedSection : this.sections.find((section) => section.code === code);
  }

  /** Finds the plan that a link or a result of the phone's search names. */
  findOffer(id: unknown): StorePlan | undefined {
    return findOffer(this.offers ?? [], id);
  }

  search(text: string) {
    this.searchText = text;
  }

  /** Loads the store's list again, and adds its plans to the phone's search. */
  async refresh(): Promise<void> {
    this.outcome = null;
    const trace = startTrace('careplan_store_screen');
    const userId = GlobalStore.user_id;
    if (typeof userId === 'number') trace.metric('user', userId);
    const outcome = await fetchStoreList();
    trace.stop();
    runInAction(() => (this.outcome = outcome));
    if (this.offers) GlobalStore.addCarePlanStoreToSpotlight(this.offers.map(withDescription));
  }
}

const withDescription = ({ id, name, desc = '' }: StorePlan) => ({ id, name, desc });
