import { stepToResume, type WizardProgress } from '../plans/wizardProgress';
import { tabsRoute, type Route } from '../catalogues/route';

/** What the phone knows when the app starts. */
export interface LaunchFacts {
  /** Somebody has signed in or up on this phone before. */
  isKnownPhone: boolean;
  /** Empty while nobody is signed in, or while their records have not come whole. */
  userId: number | '';
  /** Undefined while the list is not there. It comes again, and somebody with a journal is no beginner. */
  plans: readonly unknown[] | undefined;
  wizards: readonly WizardProgress[];
  /** They have said so: the first steps don't come up again. */
  goesWithoutPlan?: boolean;
  opensCheckIn: boolean;
}

/** The screen at the foot of the stack after a start. What started the app opens over it. */
export function launchRoute(facts: LaunchFacts): Route {
  const { isKnownPhone, userId, plans, wizards, goesWithoutPlan, opensCheckIn } = facts;
  if (!isKnownPhone) return { name: 'SignUpScreen' };
  if (userId === '') return { name: 'LoginScreen' };
  if (plans?.length === 0) return goesWithoutPlan ? tabsRoute('Reminders') : { name: 'Reason' };
  return stepToResume(wizards, userId) ?? tabsRoute(opensCheckIn ? 'Check-In' : 'Reminders');
}
