import type { Route } from '../catalogues/route';

/** What the link offers with which a new user has come to the app. Missing fields are empty. */
interface Invitation {
  refcode: string;
  provider_name: string;
  referral_careplan_id: number | string;
}

/** The step after signing in, once the user's records are loaded. */
type ArrivalStep = 'copyPlan' | 'startStorePlan' | 'choosePlan' | 'choosePurpose' | 'openTabs';

/**
 * Returns the step after signing in or up. A care provider's plan from the link is copied for all users.
 * Otherwise, known users see the tabs. New users start the link's plan or choose one; if the link has
 * neither a `refcode` nor a provider, they answer the first questions.
 */
export function stepAfterSignIn(isFromSignUp: boolean, invitation: Invitation): ArrivalStep {
  const { refcode, provider_name: provider, referral_careplan_id: planId } = invitation;
  if (provider && planId) return 'copyPlan';
  if (!isFromSignUp) return 'openTabs';
  if (!refcode && !provider) return 'choosePurpose';
  return planId ? 'startStorePlan' : 'choosePlan';
}

export const purposeRoute: Route = { name: 'Reason' };

export const planGoalsRoute: Route = {
  name: 'CarePlanGoals',
  params: { plan_name: '', plan_desc: '', isNew: true },
};

const createPlansTabRoute = (params: object): Route => ({
  name: 'TabNavigator',
  params: { screen: 'Care Plans', params },
});
export const newPlanRoute = createPlansTabRoute({ isFromStore: true, showModal: true });
const knownPlanRoute = createPlansTabRoute({ isFromLogin: true });
const tabs: Route = { name: 'TabNavigator', params: { isFromLogin: true } };

/**
 * The result of copying a plan from a care provider's link:
 *
 * - copied: the copy is now the default plan,
 * - held: the user already had the plan,
 * - refused: the service has refused the provider,
 * - failed: the plan wasn't copied, and the user was told,
 * - declined: the user keeps their present provider,
 * - offline: there was no connection or no answer,
 * - expired: the user must sign in again, and was told.
 */
export type CopyOutcome = 'copied' | 'held' | 'refused' | 'failed' | 'declined' | 'offline' | 'expired';

/**
 * Returns the screen that opens after the plan was copied or not. If the user has it now, that is the
 * care plans tab. New users without it create a plan, as do all users whose provider the service has
 * refused; others go on to the tabs.
 */
export function routeAfterCopy(outcome: CopyOutcome, isFromSignUp: boolean): Route {
  if (outcome === 'held') return knownPlanRoute;
  if (outcome === 'copied') return isFromSignUp ? newPlanRoute : knownPlanRoute;
  if (outcome === 'refused' || isFromSignUp) return planGoalsRoute;
  return tabs;
}

export const routeAfterStorePlan = (isStarted: boolean): Route => (isStarted ? newPlanRoute : planGoalsRoute);
