import { runInAction } from 'mobx';
import type { CopyOutcome } from '@/domain/account/arrival';
import { sameId, sameName } from '@/domain/basics/same';
import { displayName } from '@/domain/catalogues/displayName';
import type { StorePlan } from '@/domain/records/catalogueRecords';
import type { Id } from '@/domain/records/records';
import translations, { fill } from '@/i18n/translations';
import { connectivity } from '@/platform/connectivity';
import { above, sync } from '@/services/data';
import { askForPublicPlan } from '@/services/othersPlans';
import { requestHelpers } from '@/services/requestHelpers';
import { copiesOf } from '@/services/copiesOf';
import { fetchStoreList, offerOf, startStorePlan } from '@/services/storePlans';
import GlobalStore from './GlobalStore';

/** A plan that a care provider's link offers. */
interface ReferredPlan {
  planId: number | string;
  provider: string;
  withSpinner?: boolean;
}

/** Covers the screen while the service is asked, not while the person is. */
const coveredBy =
  (withSpinner = false) =>
  <T>(work: () => Promise<T>): Promise<T> => {
    if (withSpinner) GlobalStore.setAppSpinner(true);
    return work().finally(() => withSpinner && GlobalStore.setAppSpinner(false));
  };

/** Copies a provider's plan into the person's plans, once, for whom they say. */
export async function copyReferredPlan(plan: ReferredPlan): Promise<CopyOutcome> {
  if (copiesOf(plan.planId).length > 0) return 'held';
  if (!(await connectivity.current())) return 'offline';
  const outcome = await copyOnceAllowed(plan);
  if (outcome === 'declined')
    runInAction(() => Object.assign(GlobalStore, { referral_careplan_id: '', provider_name: '' }));
  if (outcome === 'refused' || outcome === 'failed') await above.tell(translations.provide_access);
  return outcome;
}

async function copyOnceAllowed({ planId, provider, withSpinner }: ReferredPlan): Promise<CopyOutcome> {
  const covered = coveredBy(withSpinner);
  const offered = await covered(() => offeredPlan(planId));
  if ('problem' in offered) return offered.problem;
  if (!(await mayFollow(provider, GlobalStore.referral_code))) return 'declined';
  const whom = await above.askWhom(offered.name);
  return whom === undefined ? 'declined' : covered(() => linkAndCopy(planId, provider, whom));
}

/**
 * The plan's name, or what is in the way of a copy before anybody is asked for it. Learns also who sees the journal by now:
 * that may have been ended elsewhere.
 */
async function offeredPlan(planId: number | string): Promise<{ name: string } | { problem: CopyOutcome }> {
  const page = await askForPublicPlan(Number(planId));
  if (page.outcome === 'offline' || page.outcome === 'expired') return { problem: page.outcome };
  if (page.outcome !== 'answered' || !page.data?.stack_meta) return { problem: 'failed' };
  if (!(await GlobalStore.performAutoLogin())) return { problem: 'offline' };
  return { name: displayName(page.data.stack_meta[0]?.name) };
}

/** Whoever gives a plan sees how the person is: nobody gets there by a link alone. `linked`: who does so already. */
async function mayFollow(provider: string, linked: string | null): Promise<boolean> {
  if (sameName(linked, provider)) return true;
  if (linked) {
    const change = { from: linked, to: provider };
    return above.ask(fill(translations.provider_sees_instead, change), {
      title: fill(translations.change_provider, change),
      yes: translations.allow,
      no: translations.not_now,
    });
  }
  return above.ask(fill(translations.provider_sees, { provider }), {
    title: fill(translations.provider_allow, { provider }),
    yes: translations.allow,
    no: translations.not_now,
  });
}

async function linkAndCopy(planId: number | string, provider: string, whom: Id | null): Promise<CopyOutcome> {
  const asked = await requestHelpers.ask('api/user/add_referral', { ref_code: provider }, { makes: true });
  if (asked.outcome === 'offline') return 'offline';
  const isLinked = asked.outcome === 'answered' && asked.data?.status === true;
  if (!isLinked) return 'refused';
  // Whoever has said yes isn't asked again when the copy has to be tried once more.
  runInAction(() => (GlobalStore.referral_code = provider));
  const copy = await copyPlan(planId, provider, whom);
  return 'problem' in copy ? copy.problem : 'copied';
}

/**
 * The person's own copy of a plan, or why there is none. `whom` is it for, as a plan's `dependent_id`? Nobody is told of that
 * who has shared the plan.
 */
export async function copyPlan(
  planId: number | string,
  provider: string,
  whom: Id | null,
): Promise<{ id: Id } | { problem: 'offline' | 'failed' }> {
  const body = { current_stack_id: Number(planId), provider_name: provider };
  const asked = await requestHelpers.ask('api/stacks/replicate_stack_by_id', body, {
    changes: true,
    makes: true,
  });
  if (asked.outcome === 'offline') return { problem: 'offline' };
  if (asked.outcome !== 'answered' || !asked.data?.success) return { problem: 'failed' };
  await turnToOffered(asked.data.id, whom);
  return { id: asked.data.id };
}

/** Starts the store's plan that a link offers, once, for whom they say. False when that did not work, or nobody wants it any more. */
export async function startOfferedPlan(offerId: number | string, withSpinner?: boolean): Promise<boolean> {
  const covered = coveredBy(withSpinner);
  if (!offerOf(offerId)) await covered(fetchStoreList);
  const offer = offerOf(offerId);
  if (!offer) return false;
  const whom = await above.askWhom(displayName(offer.name));
  const isStarted = whom !== undefined && (await covered(() => startOnce(offer, whom)));
  // Nobody asks again later.
  if (isStarted || whom === undefined) GlobalStore.takeStoreOffer();
  return isStarted;
}

async function startOnce(offer: StorePlan, whom: Id | null): Promise<boolean> {
  // Whoever has it themselves keeps theirs, and gets another one for somebody else.
  const theirCopy = () =>
    copiesOf(offer.stack_id).find((plan) => sameId(plan.dependent_id ?? 0, whom ?? 0))?.id;
  // An earlier start may have worked though its answer never came.
  if (theirCopy() === undefined) await sync.refresh();
  const planId = theirCopy() ?? (await startStorePlan(offer));
  if (planId !== undefined) await turnToOffered(planId, whom);
  return planId !== undefined;
}

/** The plan that a link offered is the person's now: the app turns to it. */
async function turnToOffered(planId: Id, whom: Id | null): Promise<void> {
  await GlobalStore.turnToNewPlan(planId, whom);
  GlobalStore.setLoadConfetti(true);
  GlobalStore.setBranchParams('');
}
