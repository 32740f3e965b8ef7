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

/** What the store offers, as the phone knows it, and what the person looks for in it. */
export class StoreVisit {
  text = '';
  /** How the last request for the list went. */
  outcome: RequestResult['outcome'] | null = null;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  get offers(): readonly StorePlan[] | undefined {
    return record(planStoreKey);
  }

  get found(): readonly StorePlan[] {
    return searchOffers(this.offers ?? [], this.text);
  }

  get sections(): StoreSection[] {
    const plans = record(apiEndpoints.GET_PLAN_LIST_STACK);
    return createStoreSections(this.found, purposeOfPlan(plans, GlobalStore.user_default_plan));
  }

  get started(): StoreSection {
    return createStartedSection(this.found);
  }

  section(code: SectionCode): StoreSection | undefined {
    return code === 'started' ? this.started : this.sections.find((section) => section.code === code);
  }

  /** The plan that a link or a search entry names. */
  offer(id: unknown): StorePlan | undefined {
    return findOffer(this.offers ?? [], id);
  }

  search(text: string) {
    this.text = text;
  }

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
