/*
 * Checks which screen the app starts on and where links, shortcuts and notifications then lead.
 * The main test pairs each stored state with each way to start, asks `launchRoute` for the first
 * route, and then sends the intent as if that route were on screen. A mocked navigation reports
 * the root route from `mockRoot` and collects opened screens in `mockOpened`. Both are shared by
 * all tests, so the order of steps within a test matters. A second test covers targets that arrive
 * while the app is locked.
 */
import { runInAction } from 'mobx';
import { launchRoute, type LaunchFacts } from '@/domain/waysIn/launchRoute';
import type { Target } from '@/domain/waysIn/intentTargets';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { openTarget, openWaitingTargets, openWhenUnlocked, handleIntent } from './intents';
import { appLock } from './lock';

let mockRoot = 'TabNavigator';
const mockOpened: string[] = [];
// Jest moves this call above the imports and lets the factory use outer variables only if their
// names begin with `mock`. Both are read when the functions run, so a test can change the root
// later.
jest.mock('./navigation', () => ({
  ...jest.requireActual('./navigation'),
  navigationRef: { isReady: () => true, getRootState: () => ({ routes: [{ name: mockRoot }] }) },
  openScreen: (name: string) => void mockOpened.push(name),
}));

const wizard = {
  user_id: 1,
  plan_id: 2,
  plan_name: 'Sleep',
  completed: { symptom: true, measurement: null },
} as const;
const facts: LaunchFacts = { isKnownPhone: true, userId: 1, plans: [{}], wizards: [], opensCheckIn: false };

/**
 * Each entry changes only what matters for its case. The sign-up has an unfinished wizard too, but
 * without plans it is still expected to start at `Reason`.
 */
const stored: Record<string, LaunchFacts> = {
  'a fresh install': { ...facts, isKnownPhone: false, userId: '' },
  'a sign-out': { ...facts, userId: '' },
  'a sign-up without a plan': { ...facts, plans: [], wizards: [wizard] },
  'a deleted plan without a new one': { ...facts, plans: [], goesWithoutPlan: true },
  'an unfinished wizard': { ...facts, wizards: [wizard] },
  'an unfinished wizard of another user': { ...facts, wizards: [{ ...wizard, user_id: 5 }] },
  'a journal': facts,
  'a journal whose plans could not be read': { ...facts, plans: undefined },
  'a journal that opens with the check-in': { ...facts, opensCheckIn: true },
};

const starts: Record<string, () => void> = {
  'the icon': () => undefined,
  'a widget': () => handleIntent({ source: 'link', key: 'widget-deeplink://Plan' }),
  'a voice shortcut': () => handleIntent({ source: 'shortcut', key: 'CarePlan' }),
  'a shared link': () => handleIntent({ source: 'link', key: 'http://localhost/careplan' }),
  'a reminder': () => openTarget({ route: 'NotificationHandler', params: { notif: {} } }),
  'the notification to reopen the app': () => openTarget(null),
  'a push to a screen without its parameters': () => openTarget({ route: 'SymptomsAsk' }),
  'a push to a reminder without its id': () => openTarget({ route: 'TrackersReminder' }),
};

/** The first screen, and whether links and notifications open at once. */
const expected: Record<string, [first: string, opensIntents: boolean]> = {
  'a fresh install': ['SignUpScreen', false],
  'a sign-out': ['LoginScreen', false],
  'a sign-up without a plan': ['Reason', false],
  'a deleted plan without a new one': ['Reminders', true],
  'an unfinished wizard': ['MeasurementAsk', false],
  'an unfinished wizard of another user': ['Reminders', true],
  'a journal': ['Reminders', true],
  'a journal whose plans could not be read': ['Reminders', true],
  'a journal that opens with the check-in': ['Check-In', true],
};
/**
 * Starts that are missing here are expected to open nothing, such as the icon or a push without
 * its parameters.
 */
const opens: Record<string, string[]> = {
  'a widget': ['Care Plans'],
  'a voice shortcut': ['Care Plans'],
  'a shared link': ['Care Plans'],
  'a reminder': ['NotificationHandler'],
};

beforeAll(() => journal.load());
beforeEach(() => {
  // Empties the array in place, because the mock keeps adding to this same one.
  mockOpened.length = 0;
  GlobalStore.setIsWidget(false);
  appLock.open();
});

/**
 * 9 states times 8 starts give 72 cases. A new state also needs an entry in `expected`, or
 * destructuring it fails.
 */
const cases = Object.keys(stored).flatMap((known) => Object.keys(starts).map((start) => [known, start]));

test.each(cases)('opens the right screen after %s and a start by %s', (known, start) => {
  const route = launchRoute(stored[known]);
  const [first, opensIntents] = expected[known];
  // For a screen nested in a navigator, the name is in `params.screen`.
  expect((route.params as { screen?: string })?.screen ?? route.name).toBe(first);

  mockRoot = route.name;
  GlobalStore.user_id = stored[known].userId as number;
  starts[start]();
  expect(mockOpened).toEqual(opensIntents ? (opens[start] ?? []) : []);
  // The widget flag is expected even during an unfinished sign-up, but not without a user.
  expect(GlobalStore.isWidget).toBe(start === 'a widget' && stored[known].userId !== '');

  // Waiting targets open once, when the tabs are there.
  mockRoot = 'TabNavigator';
  openWaitingTargets();
  openWaitingTargets();
  // The second call must add nothing. Without a user, the target is dropped instead of kept.
  expect(mockOpened).toEqual(stored[known].userId === '' ? [] : (opens[start] ?? []));
});

test('opens waiting targets only after the app is unlocked', () => {
  GlobalStore.user_id = 1;
  const stop = openWhenUnlocked();
  // MobX state is changed inside an action, so observers react once it ends.
  runInAction(() => (appLock.state = 'locked'));
  const reminder: Target = { route: 'NotificationHandler', params: { notif: {} } };
  openTarget(reminder);
  expect(mockOpened).toEqual([]);
  appLock.open();
  expect(mockOpened).toEqual(['NotificationHandler']);
  stop();
});
