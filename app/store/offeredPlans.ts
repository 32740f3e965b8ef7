import { runInAction } from 'mobx';
import type { CopyOutcome } from '@/domain/account/arrival';
import { sameId, sameName } from '@/domain/basics/same';
import { displayName } from '@/domain/catalogues/displayName';
import { freeName } from '@/domain/plans/planList';
import { approvedIn, dependentName } from '@/domain/records/careTeam';
import type { StorePlan } from '@/domain/records/catalogueRecords';
import type { Id } from '@/domain/records/records';
import { titled } from '@/i18n/punctuation';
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
  /** They have said that they want one more. */
  isAnother?: boolean;
}

/** What only the person knows of their copy. */
export interface CopyWish {
  /** Whom it is for, as a plan's `dependent_id`. */
  whom: Id | null;
  /** Its own name, where another plan is called the same. */
  name?: string;
  /** They take it already: each dose stays on its day. For everybody else, it begins today. */
  isTaken?: boolean;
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
  if (!plan.isAnother && copiesOf(plan.planId).length > 0) return 'held';
  if (!(await connectivity.current())) return 'offline';
  const outcome = await copyOnceAllowed(plan);
  if (outcome === 'declined')
    runInAction(() => Object.assign(GlobalStore, { referral_careplan_id: '', provider_name: '' }));
  if (outcome === 'refused' || outcome === 'failed') await above.tell(translations.provide_access);
  return outcome;
}

async function copyOnceAllowed({ planId, provider, withSpinner }: ReferredPlan): Promise<CopyOutcome> {
  const covered = coveredBy(withSpinner);
  const offered = await covered(() => offeredPlan(planId, provider));
  if ('problem' in offered) return offered.problem;
  if (!(await mayFollow(provider, GlobalStore.referral_code))) return 'declined';
  const wish = await askForWish(offered);
  return wish ? covered(() => linkAndCopy(planId, provider, wish)) : 'declined';
}

interface Offered {
  name: string;
  hasDays?: boolean;
}

/** Asks whom a copy is for, and what follows from that. Nothing when they close it: nobody gets a plan unasked. */
export async function askForWish({ name, hasDays }: Offered): Promise<CopyWish | undefined> {
  const whom = await above.askWhom(name);
  const named = whom === undefined ? undefined : await withOwnName(name, whom);
  if (!named || !hasDays) return named;
  const { plan_begins: title, plan_begins_hint, plan_begins_today: yes, plan_is_taken: no } = translations;
  return { ...named, isTaken: !(await above.ask(plan_begins_hint, { title, yes, no })) };
}

/** Reminders tell by a plan's name whose dose it is: of two plans with one name, nobody would know. */
export async function withOwnName(name: string, whom: Id | null): Promise<CopyWish | undefined> {
  const { planlist } = GlobalStore.responses;
  const free = freeName(name, planlist);
  if (free === name) return { whom };
  if (!whom) return { whom, name: free };
  const person = approvedIn(GlobalStore.dependents).find(({ id }) => sameId(id, whom));
  const theirs = person ? dependentName(person) : await above.askTheirName(name);
  return theirs === undefined ? undefined : { whom, name: freeName(titled(theirs, name), planlist) };
}

/**
 * The plan's name, or what is in the way of a copy before anybody is asked for it. Learns also who sees the journal by now:
 * that may have been ended elsewhere.
 */
async function offeredPlan(
  planId: number | string,
  provider: string,
): Promise<Offered | { problem: CopyOutcome }> {
  const page = await askForPublicPlan(Number(planId), provider);
  if (page.outcome === 'offline' || page.outcome === 'expired') return { problem: page.outcome };
  if (page.outcome !== 'answered' || !page.data?.stack_meta) return { problem: 'failed' };
  if (!(await GlobalStore.performAutoLogin())) return { problem: 'offline' };
  return { name: displayName(page.data.stack_meta[0]?.name), hasDays: page.data.has_days };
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

async function linkAndCopy(planId: number | string, provider: string, wish: CopyWish): Promise<CopyOutcome> {
  const asked = await requestHelpers.ask('api/user/add_referral', { ref_code: provider }, { makes: true });
  if (asked.outcome === 'offline') return 'offline';
  const isLinked = asked.outcome === 'answered' && asked.data?.status === true;
  if (!isLinked) return 'refused';
  // Whoever has said yes isn't asked again when the copy has to be tried once more.
  runInAction(() => (GlobalStore.referral_code = provider));
  const copy = await copyPlan(planId, provider, wish);
  return 'problem' in copy ? copy.problem : 'copied';
}

/** The person's own copy of a plan, or why there is none. Whoever has shared it isn't told whom it is for. */
export async function copyPlan(
  planId: number | string,
  provider: string,
  wish: CopyWish,
): Promise<{ id: Id } | { problem: 'offline' | 'failed' }> {
  const days = wish.isTaken && { is_taken: 1 };
  const body = { current_stack_id: Number(planId), provider_name: provider, ...days };
  const asked = await requestHelpers.ask('api/stacks/replicate_stack_by_id', body, {
    changes: true,
    makes: true,
  });
  if (asked.outcome === 'offline') return { problem: 'offline' };
  if (asked.outcome !== 'answered' || !asked.data?.success) return { problem: 'failed' };
  await turnToOffered(asked.data.id, wish);
  return { id: asked.data.id };
}

/** Starts the store's plan that a link offers, once, for whom they say. False when that did not work, or nobody wants it any more. */
export async function startOfferedPlan(offerId: number | string, withSpinner?: boolean): Promise<boolean> {
  const covered = coveredBy(withSpinner);
  if (!offerOf(offerId)) await covered(fetchStoreList);
  const offer = offerOf(offerId);
  if (!offer) return false;
  const wish = await askForWish({ name: displayName(offer.name) });
  const isStarted = wish !== undefined && (await covered(() => startOnce(offer, wish)));
  // Nobody asks again later.
  if (isStarted || !wish) GlobalStore.takeStoreOffer();
  return isStarted;
}

async function startOnce(offer: StorePlan, wish: CopyWish): Promise<boolean> {
  // Whoever has it themselves keeps theirs, and gets another one for somebody else.
  const theirCopy = () =>
    copiesOf(offer.stack_id).find((plan) => sameId(plan.dependent_id ?? 0, wish.whom ?? 0))?.id;
  // An earlier start may have worked though its answer never came.
  if (theirCopy() === undefined) await sync.refresh();
  const held = theirCopy();
  const planId = held ?? (await startStorePlan(offer));
  // What they have already keeps its name.
  if (planId !== undefined) await turnToOffered(planId, held === undefined ? wish : { whom: wish.whom });
  return planId !== undefined;
}

/** The plan that a link offered is the person's now: the app turns to it. */
async function turnToOffered(planId: Id, { whom, name }: CopyWish): Promise<void> {
  await GlobalStore.turnToNewPlan(planId, whom, name);
  GlobalStore.setLoadConfetti(true);
  GlobalStore.setBranchParams('');
}
