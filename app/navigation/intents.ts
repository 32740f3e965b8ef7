import { reaction } from 'mobx';
import { showToast } from '@/components/sheets/Toast';
import { buildConstants } from '@/config/buildConstants';
import { outsideServices } from '@/config/outsideServices';
import type { CopyOutcome } from '@/domain/account/arrival';
import { sameId } from '@/domain/basics/same';
import type { ScreenParams } from '@/domain/catalogues/route';
import { parsePlanLink } from '@/domain/plans/planLinks';
import type { Id } from '@/domain/records/records';
import {
  careTeamSource,
  findIntentTarget,
  type Intent,
  type LinkFacts,
  type Referral,
  type Target,
} from '@/domain/waysIn/intentTargets';
import translations from '@/i18n/translations';
import { supportForm } from '@/screens/Account/webPages';
import { AnalyticsService, reportError } from '@/services/analytics';
import { copiesOf } from '@/services/copiesOf';
import { appHooks } from '@/services/data';
import { wizardProgress } from '@/services/wizardProgress';
import GlobalStore from '@/store/GlobalStore';
import { openTracker } from '@/store/openTracker';
import { findRow } from './addresses';
import { sendForCareTeam, refreshCareTeam } from './careTeam';
import { appLock } from './lock';
import { canOpenFromOutside, navigationRef, openScreen } from './navigation';

/** How long fetching the care team's changes usually takes, in milliseconds. */
const careTeamFetchTime = 1_000;

const waitingTargets = new Set<Target>();

/**
 * Opens the target of a link, widget, shortcut or search result, whether it has started the app or
 * reached the running one. Ignores widgets if nobody is signed in.
 */
export function handleIntent(intent: Intent): void {
  const arrival = findIntentTarget(intent, getLinkFacts());
  // Widgets stay on the home screen after signing out.
  if (arrival?.widget && GlobalStore.user_id === '') return;
  GlobalStore.setIsWidget(arrival?.widget !== undefined);
  if (arrival?.widget) AnalyticsService.trackEventWithParams('e_widget', arrival.widget);
  if (arrival) openTarget(arrival.target);
}

/** Opens a target now, or as soon as the app can show it. */
export function openTarget(target: Target | null): void {
  if (target) waitingTargets.add(target);
  openWaitingTargets();
}

/** Opens waiting targets when the app is unlocked. */
export const openWhenUnlocked = (): (() => void) => reaction(() => appLock.state, openWaitingTargets);

/**
 * Opens all waiting targets that can be shown now, and the plan that a link has offered. Call it when
 * the app may have become ready: when it returns to the foreground or shows the tabs.
 */
export function openWaitingTargets(): void {
  if (!navigationRef.isReady() || appLock.state !== 'open' || GlobalStore.appState === 'background') return;
  for (const target of [...waitingTargets].filter(canOpenNow)) {
    waitingTargets.delete(target);
    void openNow(target).catch(reportError);
  }
  if (GlobalStore.user_id !== '' && hasTabs()) openOfferedPlan();
}

/**
 * Opens the plan that a link has offered, perhaps before the user signed in: a plan of the store, or one that
 * a person shares.
 */
function openOfferedPlan(): void {
  const offer = GlobalStore.takeStoreOffer();
  const planId = parsePlanLink(offer);
  if (planId !== undefined) void openSharedPlan(planId).catch(reportError);
  else if (offer) openScreen('CarePlanStore', { id: offer });
}

/**
 * Opens a shared plan, whose page offers a copy. If the user already has a copy, first asks whether to
 * open that one or to make another.
 */
async function openSharedPlan(planId: Id): Promise<void> {
  if (await wantsNewCopy(planId)) openScreen('CarePlanView', { plan_id: planId });
  else openOwnCopy(planId);
}

/**
 * Opens the user's copy of a plan: in the tab if it is the current plan. If the user has several copies,
 * such as for two children, opens the list of plans to choose from, or the newest copy if it `isNew`.
 */
function openOwnCopy(planId: Id | string, isNew = false): void {
  const [copy, ...others] = copiesOf(planId);
  if (!isNew && others.length > 0) openScreen('CarePlans');
  else if (!copy || sameId(copy.id, GlobalStore.user_default_plan)) openScreen('Care Plans');
  else openScreen('CarePlanView', { plan_id: copy.id });
}

/**
 * True if the user wants a new copy of the plan. Asks if they already have one: they may want to open it, or
 * need another one for a second child.
 */
async function wantsNewCopy(planId: Id | string): Promise<boolean> {
  if (copiesOf(planId).length === 0) return true;
  const { plan_held: title, plan_held_hint, store_to_plan: yes, store_copy: no } = translations;
  return !(await appHooks.ask(plan_held_hint, { title, yes, no }));
}

/**
 * True if the target can be opened now. If a user is signed in, most targets wait for the tabs. A shared
 * plan may be the user's first one, so it already opens during the wizard.
 */
function canOpenNow(target: Target): boolean {
  if (GlobalStore.user_id === '' || hasTabs()) return true;
  return 'act' in target && target.act === 'takeReferral' && isInWizard();
}

/** Returns the names of the open screens. */
const shownRoutes = (): string[] => navigationRef.getRootState()!.routes.map(({ name }) => name);
const hasTabs = (): boolean => shownRoutes().includes('TabNavigator');
/**
 * True during the wizard for the first plan. False while signing in, because the user's plans aren't known
 * yet.
 */
const isInWizard = (): boolean => shownRoutes().every((name) => !findRow(name)?.shownTo);

/**
 * True if the target is the notification "Finish making your care plan", and the user has made a plan since.
 * The app then only opens.
 */
const isPlanAlreadyMade = (target: Target): boolean =>
  'route' in target &&
  target.route === 'CarePlanMake' &&
  (target.params as ScreenParams['CarePlanMake'])?.isNew === true &&
  GlobalStore.responses.planlist.length > 0;

/**
 * Opens a target: a route, a tracker's check-in step, or an action. Does nothing if the user may not see
 * it, such as before signing in.
 */
async function openNow(target: Target): Promise<void> {
  const isSignedIn = GlobalStore.user_id !== '';
  if (isPlanAlreadyMade(target)) return;
  if ('route' in target) {
    const { route, params, instead } = target;
    if (canOpenFromOutside(route, params)) openScreen(route, params);
    else if (instead && !findRow(route) && isSignedIn) openScreen(instead);
  } else if ('tracker' in target) {
    const { tracker, ...opening } = target;
    if (isSignedIn) openTracker({ navigate: openScreen }, tracker, opening);
  } else if (target.act === 'takeReferral') {
    await acceptReferral(target.referral);
  } else if (isSignedIn) {
    await runAction(target);
  }
}

/** Runs the action of a target. */
async function runAction(target: Extract<Target, { act: string }>): Promise<void> {
  switch (target.act) {
    case 'shareApp':
      return GlobalStore.shareAppFunction();
    case 'syncForCareTeam':
      return sendForCareTeam({ showSpinner: true });
    case 'showCareTeam':
      setTimeout(() => openTarget({ route: 'Caregivers' }), careTeamFetchTime);
      return refreshCareTeam();
    case 'contactSupport': {
      const form = supportForm();
      const link = `${form}&user_id=${GlobalStore.user_id}`;
      if (form) openScreen('WebWrapper', { title: translations.contactsupport, link });
      return;
    }
    case 'connectFitness':
      return connectFitness(target.link);
  }
}

/**
 * Handles a referral link. If it names a provider's plan, signed-in users get a copy at once. Everything
 * else is stored until the user has signed up or the tabs are shown. An invitation to a care team opens
 * the page of caregivers.
 */
async function acceptReferral({ link, refcode, rcode, planId, provider, sharedBy }: Referral): Promise<void> {
  if (sharedBy) {
    GlobalStore.set_referal_id_source(sharedBy.id, sharedBy.source);
    AnalyticsService.incrementCount('viral_conv', 1);
    if (sharedBy.source === careTeamSource && GlobalStore.user_id !== '') openTarget({ route: 'Caregivers' });
  }
  const isForCurrentUser = GlobalStore.user_id !== '' && planId !== '';
  if (isForCurrentUser && provider && (await copyPlan(planId, provider)) === 'declined') return;
  // Store the referral only now. The wizard copies the stored plan, and would create a second copy.
  GlobalStore.set_referral_link(link, refcode, rcode, planId, provider, provider);
  openWaitingTargets();
}

let currentCopy: Promise<CopyOutcome | void> = Promise.resolve();

/**
 * Copies a referred plan, after earlier copies are done. A second tap on the link then finds the copy of
 * the first. Resolves to undefined if copying fails with an error.
 */
function copyPlan(planId: string, provider: string): Promise<CopyOutcome | void> {
  currentCopy = currentCopy.then(() => copyReferral(planId, provider)).catch(reportError);
  return currentCopy;
}

/**
 * Copies a referred plan and opens the copy. If the user already has one, asks whether to open that
 * instead. Users who are in the wizard for their own plan stay there.
 */
async function copyReferral(planId: string, provider: string): Promise<CopyOutcome> {
  const hadPlan = GlobalStore.responses.planlist.length > 0;
  const isExtraCopy = await wantsNewCopy(planId);
  const { copyReferredPlan } = await import('@/store/offeredPlans');
  const outcome = await copyReferredPlan({ planId, provider, isAnother: isExtraCopy, withSpinner: true });
  if (outcome === 'offline') showToast(translations.connect_to_the_internet, { kind: 'error' });
  if (outcome !== 'copied' && outcome !== 'held') return outcome;
  // Users who are still in the wizard for their own plan stay there. Without a plan, the copy replaces the
  // wizard.
  if (hadPlan && !hasTabs()) return outcome;
  if (!hadPlan) await wizardProgress.finish('measurement', GlobalStore.user_id);
  openOwnCopy(planId, outcome === 'copied');
  return outcome;
}

/**
 * Completes the connection to Fitbit, if the phone ended the app while Fitbit's page was open. The answer has
 * then started the app.
 */
async function connectFitness(link: string): Promise<void> {
  const tokens = import('@/services/fitbit/signIn').then(({ completeSignIn }) => completeSignIn(link));
  const answer = await GlobalStore.connectFitbit(tokens);
  if (answer === 'failed') showToast(translations.fitbit_failed, { kind: 'error' });
  if (answer !== 'on') return;
  showToast(translations.fitbit_connected);
  openScreen('fitbit');
}

/** Returns what `findIntentTarget` needs to know about the app and the user. */
function getLinkFacts(): LinkFacts {
  const { linkDomain, pages } = outsideServices;
  const isInCanada = GlobalStore.country?.country === 'CA';
  return {
    origins: [linkDomain && `https://${linkDomain}/`, buildConstants.BASE_API_URL, pages.plans],
    copyOf: (templateId) => copiesOf(templateId)[0]?.id,
    canUsePharmacy: Boolean(GlobalStore.referral_code) || (Boolean(GlobalStore.showPharmacy) && isInCanada),
  };
}
