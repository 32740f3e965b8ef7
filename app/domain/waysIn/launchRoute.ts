import { findStepToResume, type WizardProgress } from '../plans/wizardProgress';
import { tabsRoute, type Route } from '../catalogues/route';

/** What the app knows when it starts. */
export interface LaunchFacts {
  /** True if somebody has signed in or up on this phone before. */
  isKnownPhone: boolean;
  /** '' if nobody is signed in, or if the records aren't complete yet. */
  userId: number | '';
  /** Undefined while the list isn't loaded. Then the user isn't treated as a new one. */
  plans: readonly unknown[] | undefined;
  wizards: readonly WizardProgress[];
  /** True if the user has chosen to have no plan. Then the app doesn't suggest one. */
  goesWithoutPlan?: boolean;
  opensCheckIn: boolean;
}

/**
 * Returns the first screen after a start: signing up or in, the first questions for a user without plans
 * (unless they want none), an unfinished plan, or the tabs. If a link or a notification has started the
 * app, its screen opens on top.
 */
export function launchRoute(facts: LaunchFacts): Route {
  const { isKnownPhone, userId, plans, wizards, goesWithoutPlan, opensCheckIn } = facts;
  if (!isKnownPhone) return { name: 'SignUpScreen' };
  if (userId === '') return { name: 'LoginScreen' };
  if (plans?.length === 0) return goesWithoutPlan ? tabsRoute('Reminders') : { name: 'Reason' };
  return findStepToResume(wizards, userId) ?? tabsRoute(opensCheckIn ? 'Check-In' : 'Reminders');
}
