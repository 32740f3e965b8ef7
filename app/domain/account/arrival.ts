import type { Route } from '../catalogues/route';

/** What the link that led a person to the app offers. Its fields are empty where it says nothing. */
interface Invitation {
  refcode: string;
  provider_name: string;
  referral_careplan_id: number | string;
}

/** What comes after a sign-in, once the person's records are there. */
type ArrivalStep = 'copyPlan' | 'startStorePlan' | 'choosePlan' | 'choosePurpose' | 'openTabs';

export function stepAfterSignIn(isFromSignUp: boolean, invitation: Invitation): ArrivalStep {
  const { refcode, provider_name: provider, referral_careplan_id: planId } = invitation;
  if (provider && planId) return 'copyPlan';
  if (!isFromSignUp) return 'openTabs';
  if (!refcode && !provider) return 'choosePurpose';
  return planId ? 'startStorePlan' : 'choosePlan';
}

export const purposeStep: Route = { name: 'Reason' };

export const planPurposeStep: Route = {
  name: 'CarePlanGoals',
  params: { plan_name: '', plan_desc: '', isNew: true },
};

const tabsAfterPlan = (params: object): Route => ({
  name: 'TabNavigator',
  params: { screen: 'Care Plans', params },
});
export const newPlanRoute = tabsAfterPlan({ isFromStore: true, showModal: true });
const knownPlanRoute = tabsAfterPlan({ isFromLogin: true });
const tabs: Route = { name: 'TabNavigator', params: { isFromLogin: true } };

/**
 * What became of a plan that a care provider's link offers. copied: the copy is the default plan. held: the person had
 * it already. refused: the provider was, failed: the copy did not work, and the person has been told. declined: they
 * keep their provider. offline: nothing was tried, or no answer came. expired: they have to sign in again, and have been
 * told.
 */
export type CopyOutcome = 'copied' | 'held' | 'refused' | 'failed' | 'declined' | 'offline' | 'expired';

/** Where a person goes after that. */
export function routeAfterCopy(outcome: CopyOutcome, isFromSignUp: boolean): Route {
  if (outcome === 'held') return knownPlanRoute;
  if (outcome === 'copied') return isFromSignUp ? newPlanRoute : knownPlanRoute;
  if (outcome === 'refused' || isFromSignUp) return planPurposeStep;
  return tabs;
}

export const routeAfterStorePlan = (isStarted: boolean): Route =>
  isStarted ? newPlanRoute : planPurposeStep;
