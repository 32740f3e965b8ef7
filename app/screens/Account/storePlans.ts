import { apiEndpoints } from '@/config/apiEndpoints';
import { buildConstants } from '@/config/buildConstants';
import type { CarePlanSummary, Id } from '@/domain/records';
import { CacheManager } from '@/services/CacheManager';
import { sync } from '@/services/data';
import { requestHelpers } from '@/services/requestHelpers';
import GlobalStore from '@/store/GlobalStore';

interface StorePlan {
  id: Id;
  /** The template behind it, which a person's copy names as its `parent_stack_id`. */
  stack_id: Id;
}

const listKey = buildConstants.BASE_API_URL + apiEndpoints.GET_STORE_LIST;

/** Fetches the plans that the store offers. Without an answer the former ones stay. */
export async function fetchStoreList(): Promise<void> {
  const answer = await requestHelpers.postWithoutUpdatedData(apiEndpoints.GET_STORE_LIST);
  if (Array.isArray(answer?.data)) await CacheManager.addToCache(listKey, answer.data);
}

function copyOf({ stack_id }: StorePlan): CarePlanSummary | undefined {
  const plans = CacheManager.getFromCache<CarePlanSummary[]>(apiEndpoints.GET_PLAN_LIST_STACK);
  return plans.find((plan) => !plan.is_deleted && String(plan.parent_stack_id) === String(stack_id));
}

/** Starts the store's plan with this template and makes it the default one. False when that did not work. */
export async function startInvitedPlan(templateId: number | string): Promise<boolean> {
  const offers = CacheManager.getFromCache<StorePlan[]>(listKey);
  const offer = offers.find(({ stack_id }) => String(stack_id) === String(templateId));
  if (!offer) return false;
  const planId = copyOf(offer)?.id ?? (await start(offer));
  if (planId === undefined) return false;
  await GlobalStore.setDefaultPlan(planId);
  await GlobalStore.loadDefaultCarePlan(planId);
  GlobalStore.setLoadConfetti(true);
  GlobalStore.setBranchParams('');
  return true;
}

async function start(offer: StorePlan): Promise<Id | undefined> {
  const answer = await requestHelpers.post(apiEndpoints.PURCHASE_STORE_ITEM, { store_item_id: offer.id });
  if (answer?.data?.id) return answer.data.id;
  // An answer that came too late may hide a start that worked: another one would make a second plan.
  await sync.refresh();
  return copyOf(offer)?.id;
}
