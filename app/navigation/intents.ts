import { reaction } from 'mobx';
import { showToast } from '@/components/sheets/Toast';
import { buildConstants } from '@/config/buildConstants';
import { outsideServices } from '@/config/outsideServices';
import type { CopyOutcome } from '@/domain/account/arrival';
import { sameId } from '@/domain/basics/same';
import type { ScreenParams } from '@/domain/catalogues/route';
import { linkedPlan } from '@/domain/plans/planLinks';
import type { Id } from '@/domain/records/records';
import {
  careTeamSource,
  intentTarget,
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
import { rowOf } from './addresses';
import { forceSync, refreshForCareTeam } from './careTeam';
import { appLock } from './lock';
import { isOpenToOthers, navigationRef, openScreen } from './navigation';

/** What the care team has changed is mostly here by then, in milliseconds. */
const beforeCareTeam = 1_000;

const waiting = new Set<Target>();

/** Takes what opened the app, or calls it while it runs, to where it leads. */
export function routeIntent(intent: Intent): void {
  const arrival = intentTarget(intent, linkFacts());
  // The widgets of somebody who has signed out are still there.
  if (arrival?.widget && GlobalStore.user_id === '') return;
  GlobalStore.setIsWidget(arrival?.widget !== undefined);
  if (arrival?.widget) AnalyticsService.trackEventWithParams('e_widget', arrival.widget);
  if (arrival) openTarget(arrival.target);
}

/** Opens it once, as soon as the app can show it. */
export function openTarget(target: Target | null): void {
  if (target) waiting.add(target);
  openWaiting();
}

/** What came to a locked app opens as soon as the person has shown who they are. */
export const openWhenUnlocked = (): (() => void) => reaction(() => appLock.state, openWaiting);

/** To be called whenever the app may have become ready: it came to the front, or shows the tabs. */
export function openWaiting(): void {
  if (!navigationRef.isReady() || appLock.state !== 'open' || GlobalStore.appState === 'background') return;
  for (const target of [...waiting].filter(isTimeFor)) {
    waiting.delete(target);
    void open(target).catch(reportError);
  }
  if (GlobalStore.user_id !== '' && hasTabs()) openOfferedPlan();
}

/** A plan that a link has offered, be it before the sign-in or the first steps: one of the store, or a person's own. */
function openOfferedPlan(): void {
  const offer = GlobalStore.takeStoreOffer();
  const planId = linkedPlan(offer);
  if (planId !== undefined) void openSharedPlan(planId).catch(reportError);
  else if (offer) openScreen('CarePlanStore', { id: offer });
}

/** Its own page offers a copy. */
async function openSharedPlan(planId: Id): Promise<void> {
  if (await wantsAnother(planId)) openScreen('CarePlanView', { plan_id: planId });
  else openCopy(planId);
}

/** One's copy of a plan. The tab shows the current one; of several, as of two children, the person chooses. */
function openCopy(planId: Id | string, isNew = false): void {
  const [copy, ...others] = copiesOf(planId);
  if (!isNew && others.length > 0) openScreen('CarePlans');
  else if (!copy || sameId(copy.id, GlobalStore.user_default_plan)) openScreen('Care Plans');
  else openScreen('CarePlanView', { plan_id: copy.id });
}

/** Whoever opens the link of a plan that they have may mean theirs, or a second child. */
async function wantsAnother(planId: Id | string): Promise<boolean> {
  if (copiesOf(planId).length === 0) return true;
  const { plan_held: title, plan_held_hint, store_to_plan: yes, store_copy: no } = translations;
  return !(await appHooks.ask(plan_held_hint, { title, yes, no }));
}

/** A plan that somebody is invited to may be their first: it comes during the first steps, all else after them. */
function isTimeFor(target: Target): boolean {
  if (GlobalStore.user_id === '' || hasTabs()) return true;
  return 'act' in target && target.act === 'takeReferral' && isInFirstSteps();
}

const shownRoutes = (): string[] => navigationRef.getRootState()!.routes.map(({ name }) => name);
const hasTabs = (): boolean => shownRoutes().includes('TabNavigator');
/** Not on the way in, where the person's plans aren't known yet. */
const isInFirstSteps = (): boolean => shownRoutes().every((name) => !rowOf(name)?.shownTo);

/** "Finish making your care plan" may be pressed late. To whoever has a plan by then, the app only opens. */
const isPlanMade = (target: Target): boolean =>
  'route' in target &&
  target.route === 'CarePlanMake' &&
  (target.params as ScreenParams['CarePlanMake'])?.isNew === true &&
  GlobalStore.responses.planlist.length > 0;

async function open(target: Target): Promise<void> {
  const isSignedIn = GlobalStore.user_id !== '';
  if (isPlanMade(target)) return;
  if ('route' in target) {
    const { route, params, instead } = target;
    if (isOpenToOthers(route, params)) openScreen(route, params);
    else if (instead && !rowOf(route) && isSignedIn) openScreen(instead);
  } else if ('tracker' in target) {
    const { tracker, ...opening } = target;
    if (isSignedIn) openTracker({ navigate: openScreen }, tracker, opening);
  } else if (target.act === 'takeReferral') {
    await takeReferral(target.referral);
  } else if (isSignedIn) {
    await act(target);
  }
}

async function act(target: Extract<Target, { act: string }>): Promise<void> {
  switch (target.act) {
    case 'shareApp':
      return GlobalStore.shareAppFunction();
    case 'syncForCareTeam':
      return forceSync({ showSpinner: true });
    case 'showCareTeam':
      setTimeout(() => openTarget({ route: 'Caregivers' }), beforeCareTeam);
      return refreshForCareTeam();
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

/** A person who is signed in gets a provider's plan at once. All else waits for the sign-up, or for the tabs. */
async function takeReferral({ link, refcode, rcode, planId, provider, sharedBy }: Referral): Promise<void> {
  if (sharedBy) {
    GlobalStore.set_referal_id_source(sharedBy.id, sharedBy.source);
    AnalyticsService.incrementCount('viral_conv', 1);
    if (sharedBy.source === careTeamSource && GlobalStore.user_id !== '') openTarget({ route: 'Caregivers' });
  }
  const isForNow = GlobalStore.user_id !== '' && planId !== '';
  if (isForNow && provider && (await copyPlan(planId, provider)) === 'declined') return;
  // Only now: the first steps copy what they find here, and would make a second plan.
  GlobalStore.set_referral_link(link, refcode, rcode, planId, provider, provider);
  openWaiting();
}

let copying: Promise<CopyOutcome | void> = Promise.resolve();

/** One after the other: whoever taps a link twice has the plan by the second time. */
function copyPlan(planId: string, provider: string): Promise<CopyOutcome | void> {
  copying = copying.then(() => copyNow(planId, provider)).catch(reportError);
  return copying;
}

async function copyNow(planId: string, provider: string): Promise<CopyOutcome> {
  const hadPlan = GlobalStore.responses.planlist.length > 0;
  const isAnother = await wantsAnother(planId);
  const { copyReferredPlan } = await import('@/store/offeredPlans');
  const outcome = await copyReferredPlan({ planId, provider, isAnother, withSpinner: true });
  if (outcome === 'offline') showToast(translations.connect_to_the_internet, { kind: 'error' });
  if (outcome !== 'copied' && outcome !== 'held') return outcome;
  // Whoever has begun with a plan of their own goes on with its first steps. For others this one takes their place.
  if (hadPlan && !hasTabs()) return outcome;
  if (!hadPlan) await wizardProgress.finish('measurement', GlobalStore.user_id);
  openCopy(planId, outcome === 'copied');
  return outcome;
}

/** The phone had ended the app behind Fitbit's page: the answer has opened it anew. */
async function connectFitness(link: string): Promise<void> {
  const agreed = import('@/services/fitbit/signIn').then(({ takeAnswer }) => takeAnswer(link));
  const answer = await GlobalStore.connectFitbit(agreed);
  if (answer === 'failed') showToast(translations.fitbit_failed, { kind: 'error' });
  if (answer !== 'on') return;
  showToast(translations.fitbit_connected);
  openScreen('fitbit');
}

function linkFacts(): LinkFacts {
  const { linkDomain, pages } = outsideServices;
  const isInCanada = GlobalStore.country?.country === 'CA';
  return {
    origins: [linkDomain && `https://${linkDomain}/`, buildConstants.BASE_API_URL, pages.plans],
    copyOf: (templateId) => copiesOf(templateId)[0]?.id,
    canUsePharmacy: Boolean(GlobalStore.referral_code) || (Boolean(GlobalStore.showPharmacy) && isInCanada),
  };
}
