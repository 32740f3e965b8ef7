import { runInAction } from 'mobx';
import type { CopyOutcome } from '@/domain/account/arrival';
import { sameId, sameName } from '@/domain/basics/same';
import { displayName } from '@/domain/catalogues/displayName';
import { findUnusedName } from '@/domain/plans/planList';
import { approvedMembers, dependentName } from '@/domain/records/careTeam';
import type { StorePlan } from '@/domain/records/catalogueRecords';
import type { Id } from '@/domain/records/records';
import { titleAndText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { connectivity } from '@/platform/connectivity';
import { appHooks, sync } from '@/services/data';
import { fetchPublicPlan } from '@/services/othersPlans';
import { requestHelpers } from '@/services/requestHelpers';
import { copiesOf } from '@/services/copiesOf';
import { fetchStoreList, findStorePlan, startStorePlan } from '@/services/storePlans';
import GlobalStore from './GlobalStore';

/** A plan that a care provider's link offers. */
interface ReferredPlan {
  planId: number | string;
  provider: string;
  withSpinner?: boolean;
  /** True if the user wants another copy of a plan that they already have. */
  isAnother?: boolean;
}

/** The user's choices for their copy of a plan. */
export interface CopyOptions {
  /** The person for whom the plan is, as its `dependent_id`. */
  whom: Id | null;
  /** A new name, if another plan has the same one. */
  name?: string;
  /**
   * True if the medication is already being taken: the copy then keeps its days. Otherwise, it begins today.
   */
  isTaken?: boolean;
}

/** Returns a wrapper that shows the app's spinner during a request, but not during a question to the user. */
const withAppSpinner =
  (withSpinner = false) =>
  <T>(work: () => Promise<T>): Promise<T> => {
    if (withSpinner) GlobalStore.setAppSpinner(true);
    return work().finally(() => withSpinner && GlobalStore.setAppSpinner(false));
  };

/**
 * Copies a provider's plan for the user. Asks for whom it is, and whether the provider may see the user's
 * journal. Without `isAnother`, resolves to "held" if there is a copy already. Tells the user if the copy
 * failed, but not if they are offline.
 */
export async function copyReferredPlan(plan: ReferredPlan): Promise<CopyOutcome> {
  if (!plan.isAnother && copiesOf(plan.planId).length > 0) return 'held';
  if (!(await connectivity.current())) return 'offline';
  const outcome = await copyOnceAllowed(plan);
  if (outcome === 'declined')
    runInAction(() => Object.assign(GlobalStore, { referral_careplan_id: '', provider_name: '' }));
  if (outcome === 'refused' || outcome === 'failed') await appHooks.tell(translations.provide_access);
  return outcome;
}

/** Asks the user's questions about a plan, and copies it if they agree to all. */
async function copyOnceAllowed({ planId, provider, withSpinner }: ReferredPlan): Promise<CopyOutcome> {
  const whileSpinning = withAppSpinner(withSpinner);
  const offered = await whileSpinning(() => fetchOfferedPlan(planId, provider));
  if ('problem' in offered) return offered.problem;
  if (!(await askForAccess(provider, GlobalStore.referral_code))) return 'declined';
  const options = await askForCopyOptions(offered);
  return options ? whileSpinning(() => linkAndCopy(planId, provider, options)) : 'declined';
}

interface Offered {
  name: string;
  shouldAskStart?: boolean;
}

/**
 * Asks for whom the copy is, and for the person's name if it is needed. If `shouldAskStart` is true,
 * also asks whether the plan begins today or its medication is already being taken. Resolves to
 * undefined if the user closes a question.
 */
export async function askForCopyOptions({ name, shouldAskStart }: Offered): Promise<CopyOptions | undefined> {
  const whom = await appHooks.askPlanPerson(name);
  const named = whom === undefined ? undefined : await withOwnName(name, whom);
  if (!named || !shouldAskStart) return named;
  const { plan_begins: title, plan_begins_hint, plan_begins_today: yes, plan_is_taken: no } = translations;
  return { ...named, isTaken: !(await appHooks.ask(plan_begins_hint, { title, yes, no })) };
}

/**
 * Returns the options of a copy, with a new name if another plan has this one: reminders show it. A plan for
 * another person is then named after them, as "Emma: Flu". Asks for their name if it isn't known, and
 * resolves to undefined if the user closes that question.
 */
export async function withOwnName(name: string, whom: Id | null): Promise<CopyOptions | undefined> {
  const { planlist } = GlobalStore.responses;
  const free = findUnusedName(name, planlist);
  if (free === name) return { whom };
  if (!whom) return { whom, name: free };
  const person = approvedMembers(GlobalStore.dependents).find(({ id }) => sameId(id, whom));
  const theirs = person ? dependentName(person) : await appHooks.askPersonName(name);
  return theirs === undefined
    ? undefined
    : { whom, name: findUnusedName(titleAndText(theirs, name), planlist) };
}

/**
 * Returns the plan's name, or the problem that prevents a copy. Also renews the login, to learn whether the
 * user is still linked to their provider.
 */
async function fetchOfferedPlan(
  planId: number | string,
  provider: string,
): Promise<Offered | { problem: CopyOutcome }> {
  const page = await fetchPublicPlan(Number(planId), provider);
  if (page.outcome === 'offline' || page.outcome === 'expired') return { problem: page.outcome };
  if (page.outcome !== 'answered' || !page.data?.stack_meta) return { problem: 'failed' };
  if (!(await GlobalStore.performAutoLogin())) return { problem: 'offline' };
  return { name: displayName(page.data.stack_meta[0]?.name), shouldAskStart: page.data.has_days };
}

/**
 * Asks the user to share their journal with the provider, and resolves to their answer. `linked` is the
 * provider who has access now, and would lose it. Doesn't ask if that is the same one.
 */
async function askForAccess(provider: string, linked: string | null): Promise<boolean> {
  if (sameName(linked, provider)) return true;
  if (linked) {
    const change = { from: linked, to: provider };
    return appHooks.ask(fill(translations.provider_sees_instead, change), {
      title: fill(translations.change_provider, change),
      yes: translations.allow,
      no: translations.not_now,
    });
  }
  return appHooks.ask(fill(translations.provider_sees, { provider }), {
    title: fill(translations.provider_allow, { provider }),
    yes: translations.allow,
    no: translations.not_now,
  });
}

/** Shares the user's journal with the provider, and copies the plan. */
async function linkAndCopy(
  planId: number | string,
  provider: string,
  options: CopyOptions,
): Promise<CopyOutcome> {
  const asked = await requestHelpers.ask('api/user/add_referral', { ref_code: provider }, { makes: true });
  if (asked.outcome === 'offline') return 'offline';
  const isLinked = asked.outcome === 'answered' && asked.data?.status === true;
  if (!isLinked) return 'refused';
  // Remember the consent, so that a retry of the copy doesn't ask again.
  runInAction(() => (GlobalStore.referral_code = provider));
  const copy = await copyPlan(planId, provider, options);
  return 'problem' in copy ? copy.problem : 'copied';
}

/**
 * Copies a plan, and makes the copy the default plan as `turnToNewPlan` does. Asks nothing. Returns the
 * copy's id, or the problem. The plan's author isn't told for whom it is.
 */
export async function copyPlan(
  planId: number | string,
  provider: string,
  options: CopyOptions,
): Promise<{ id: Id } | { problem: 'offline' | 'failed' }> {
  const days = options.isTaken && { is_taken: 1 };
  const body = { current_stack_id: Number(planId), provider_name: provider, ...days };
  const asked = await requestHelpers.ask('api/stacks/replicate_stack_by_id', body, {
    changes: true,
    makes: true,
  });
  if (asked.outcome === 'offline') return { problem: 'offline' };
  if (asked.outcome !== 'answered' || !asked.data?.success) return { problem: 'failed' };
  await activateCopy(asked.data.id, options);
  return { id: asked.data.id };
}

/**
 * Starts the store plan that a link offers, after asking for whom it is. Resolves to false if it failed or
 * the user declined.
 */
export async function startOfferedPlan(offerId: number | string, withSpinner?: boolean): Promise<boolean> {
  const whileSpinning = withAppSpinner(withSpinner);
  if (!findStorePlan(offerId)) await whileSpinning(fetchStoreList);
  const offer = findStorePlan(offerId);
  if (!offer) return false;
  const options = await askForCopyOptions({ name: displayName(offer.name) });
  const isStarted = options !== undefined && (await whileSpinning(() => startUnlessHeld(offer, options)));
  // Forget the offer, so that the next start doesn't ask again.
  if (isStarted || !options) GlobalStore.takeStoreOffer();
  return isStarted;
}

/**
 * Starts a store plan, or turns to the copy that its person already has. Resolves to false if the start
 * fails.
 */
async function startUnlessHeld(offer: StorePlan, options: CopyOptions): Promise<boolean> {
  // A copy for another person doesn't count: the user may have the plan themselves, and start it for their
  // child.
  const findTheirCopy = () =>
    copiesOf(offer.stack_id).find((plan) => sameId(plan.dependent_id ?? 0, options.whom ?? 0))?.id;
  // An earlier request may have succeeded although its answer got lost.
  if (findTheirCopy() === undefined) await sync.refresh();
  const held = findTheirCopy();
  const planId = held ?? (await startStorePlan(offer));
  // An existing copy keeps its name.
  if (planId !== undefined) await activateCopy(planId, held === undefined ? options : { whom: options.whom });
  return planId !== undefined;
}

/**
 * Turns to the copy, see `turnToNewPlan`, shows the success animation, and forgets the link that offered the
 * plan.
 */
async function activateCopy(planId: Id, { whom, name }: CopyOptions): Promise<void> {
  await GlobalStore.turnToNewPlan(planId, whom, name);
  GlobalStore.setLoadConfetti(true);
  GlobalStore.setBranchParams('');
}
