import { reaction } from 'mobx';
import { showToast } from '@/components/Toast';
import { apiEndpoints } from '@/config/apiEndpoints';
import { buildConstants } from '@/config/buildConstants';
import { contentSite } from '@/config/contentSite';
import { outsideServices } from '@/config/outsideServices';
import {
  intentTarget,
  type Intent,
  type LinkFacts,
  type Referral,
  type Target,
} from '@/domain/intentTargets';
import type { CarePlanSummary } from '@/domain/records';
import translations from '@/i18n/translations';
import { storage } from '@/platform/storage';
import { supportForm } from '@/screens/Account/webPages';
import { AnalyticsService, reportError } from '@/services/analytics';
import { CacheManager } from '@/services/CacheManager';
import GlobalStore from '@/store/GlobalStore';
import { openTracker } from '@/store/openTracker';
import { readStored } from '@/store/stored';
import { forceSync, refreshForCareTeam } from './careTeam';
import { appLock } from './lock';
import { isOpenToOthers, navigationRef, openScreen } from './navigation';

/** The screen that connects a fitness tracker stores its one-time word under this key, and sends it as `state`. */
export const fitnessStateKey = 'fitness_state';

const waiting: Target[] = [];

/** Takes what opened the app, or calls it while it runs, to where it leads. */
export function routeIntent(intent: Intent): void {
  const arrival = intentTarget(intent, linkFacts());
  GlobalStore.setIsWidget(arrival?.widget !== undefined);
  if (arrival?.widget) AnalyticsService.trackEventWithParams('e_widget', arrival.widget);
  if (arrival) openTarget(arrival.target);
}

/** Opens it once, as soon as the app can show it. */
export function openTarget(target: Target | null): void {
  if (target) waiting.push(target);
  openWaiting();
}

/** What came to a locked app opens as soon as the person has shown who they are. */
export const openWhenUnlocked = (): (() => void) => reaction(() => appLock.state, openWaiting);

/** To be called whenever the app may have become ready: it came to the front, or shows the tabs. */
export function openWaiting(): void {
  if (!isReady()) return;
  for (const target of waiting.splice(0)) void open(target).catch(reportError);
}

function isReady(): boolean {
  if (!navigationRef.isReady() || appLock.state !== 'open' || GlobalStore.appState === 'background')
    return false;
  const { routes } = navigationRef.getRootState()!;
  const hasTabs = routes.some(({ name }) => name === 'TabNavigator');
  return hasTabs || GlobalStore.user_id === '';
}

async function open(target: Target): Promise<void> {
  const isSignedIn = GlobalStore.user_id !== '';
  if ('route' in target) {
    if (isOpenToOthers(target.route, target.params)) openScreen(target.route, target.params);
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
      await refreshForCareTeam();
      return openScreen('Caregivers');
    case 'contactSupport': {
      const form = supportForm();
      const link = `${form}&user_id=${GlobalStore.user_id}`;
      return form ? openScreen('WebWrapper', { title: translations.contactsupport, link }) : undefined;
    }
    case 'connectFitness':
      return connectFitness(target);
  }
}

/** A person who is signed in gets the plan at once; for others the sign-up goes on with it. */
async function takeReferral({ link, refcode, rcode, planId, provider, sharedBy }: Referral): Promise<void> {
  if (sharedBy) {
    GlobalStore.set_referal_id_source(sharedBy.id, sharedBy.source);
    AnalyticsService.incrementCount('viral_conv', 1);
  }
  GlobalStore.set_referral_link(link, refcode, rcode, planId, provider, provider);
  if (GlobalStore.user_id === '' || !planId) return;
  if (!provider) return openScreen('CarePlanStore', { id: planId });
  const linkedProvider = GlobalStore.referral_code;
  const outcome = await GlobalStore.copyReferredPlan({ planId, provider, linkedProvider, withSpinner: true });
  if (outcome === 'copied' || outcome === 'held') openScreen('Care Plans');
  if (outcome === 'offline') showToast(translations.connect_to_the_internet, { kind: 'error' });
}

interface FitnessAnswer {
  token: string;
  userId: string;
  state: string;
}

/** Only an answer to our own question connects anything: anybody can make such a link. */
async function connectFitness({ token, userId, state }: FitnessAnswer): Promise<void> {
  const expected = await readStored<string>(fitnessStateKey);
  await storage.remove([fitnessStateKey]);
  if (!expected || expected !== state) return;
  GlobalStore.changeSettings({
    isGoogleFitActive: false,
    isFitbitActive: true,
    fitbit_token: token,
    fitbit_user_id: userId,
  });
  showToast(translations.fitbit_connected);
  openScreen('fitbit');
}

function linkFacts(): LinkFacts {
  const { linkDomain } = outsideServices;
  const plans = CacheManager.getFromCache<CarePlanSummary[]>(apiEndpoints.GET_PLAN_LIST_STACK);
  const copies = plans.filter((plan) => !plan.is_deleted && plan.parent_stack_id);
  const isInCanada = GlobalStore.country?.country === 'CA';
  return {
    origins: [linkDomain && `https://${linkDomain}/`, buildConstants.BASE_API_URL],
    lessonSite: contentSite,
    copies: new Map(copies.map((plan) => [String(plan.parent_stack_id), plan.id])),
    canUsePharmacy: Boolean(GlobalStore.referral_code) || (Boolean(GlobalStore.showPharmacy) && isInCanada),
  };
}
