/*
 * Follows links and other targets from `handleIntent` or `openTarget` to the screens they open and
 * the plan copies they make. The fake server counts the copies and adds them to the journal, the
 * mocked navigation records the screens, and `mockRoot` decides whether the app seems to show the
 * tabs, the wizard or the loading screen. Since targets wait for the right screen, several tests
 * change `mockRoot` halfway and then call `openWaitingTargets`, as the app does when it shows the
 * tabs.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { planPageKey } from '@/domain/records/storedRecords';
import { appHooks, journal, session } from '@/services/data';
import { httpClient } from '@/services/httpClient';
import GlobalStore from '@/store/GlobalStore';
import { openTarget, openWaitingTargets, handleIntent } from './intents';
import { appLock } from './lock';

jest.mock('@/platform/secureStorage', () => ({ secureStorage: { get: async () => null } }));
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => true } }));
/**
 * Jest moves `jest.mock` above the other code and lets its factory use outside variables only if
 * their names start with `mock`. The root is read at each call, so a test can change it while a
 * target waits.
 */
let mockRoot = 'TabNavigator';
const mockOpened: string[] = [];
jest.mock('./navigation', () => ({
  ...jest.requireActual('./navigation'),
  navigationRef: { isReady: () => true, getRootState: () => ({ routes: [{ name: mockRoot }] }) },
  // Drops the parameters, so the tests compare names and order only.
  openScreen: (name: string) => void mockOpened.push(name),
}));

/**
 * `handleIntent` returns before the copying is done and gives no promise to await, so the tests
 * wait for 50 ms of real time.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 50));
const copyPath = 'api/stacks/replicate_stack_by_id';
let copies: number;

beforeEach(async () => {
  copies = 0;
  appHooks.ask = async () => true;
  mockOpened.length = 0;
  mockRoot = 'TabNavigator';
  await journal.load();
  await journal.clear();
  // `openWaitingTargets` returns at once unless the lock is open.
  appLock.open();
  GlobalStore.updateUserId(1);
  GlobalStore.referral_code = null;
  appHooks.askPlanPerson = async () => null;
  // The store outlives a test. A referral left by an earlier one would spoil the checks for an
  // empty `referral_careplan_id`.
  GlobalStore.set_referral_link('', '', '', '', '', '');
  jest.spyOn(session, 'renew').mockResolvedValue(true);
  jest.spyOn(httpClient, 'get').mockImplementation(async (path) => {
    // Plan 42 can be fetched; other paths fail as if offline.
    if (!path.startsWith(planPageKey(42))) throw new Error('Network Error');
    return { data: { stack_meta: [{ id: 42, name: 'Gut' }] }, status: 200 };
  });
  jest.spyOn(httpClient, 'post').mockImplementation(async (path) => {
    if (path !== copyPath) return { data: { status: true }, status: 200 };
    copies += 1;
    // The first copy of a test gets 1000009, the second 1000010.
    const id = 1000008 + copies;
    // Adds the copy behind the plans already listed, so that following the link again can find it.
    await journal.change('server', (tx) => {
      const before = tx.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];
      tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [...before, { id, name: 'Gut', parent_stack_id: 42 }]);
    });
    return { data: { success: true, id }, status: 200 };
  });
});

const followLink = () => handleIntent({ source: 'link', key: 'http://localhost/referral/dr.vogel/42' });

// The fourth column counts the copies made before the tabs are shown. `LoadData` isn't a wizard
// screen, so that target is still waiting then.
test.each([
  ['opens in the plans tab', 'TabNavigator', true, 1, ['Care Plans']],
  ['replaces a wizard that has not begun', 'Reason', false, 1, ['Care Plans']],
  ['doesn’t interrupt the wizard of another plan', 'SymptomsAsk', true, 1, []],
  ['waits until the user’s plans are loaded', 'LoadData', false, 0, []],
])('the plan of a provider’s link %s', async (_, screen, hasBegun, copied, opened) => {
  mockRoot = screen;
  await journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, hasBegun ? [{ id: 2, name: 'Sleep' }] : []),
  );
  followLink();
  await settle();
  expect([copies, mockOpened]).toEqual([copied, opened]);
  mockRoot = 'TabNavigator';
  openWaitingTargets();
  await settle();
  // Showing the tabs makes the first copy after `LoadData`, and must not make a second one in the
  // other cases.
  expect(copies).toBe(1);
});

test('copies the plan once if its link is tapped twice, and not again in the wizard', async () => {
  mockRoot = 'Reason';
  followLink();
  followLink();
  // The referral is stored only after copying. Until then the wizard finds no plan that it could
  // copy too.
  expect(GlobalStore.referral_careplan_id).toBe('');
  await settle();
  // `copyPlan` queues the second tap behind the first. It then finds the copy, and the default
  // answer "yes" keeps that one.
  expect([copies, GlobalStore.referral_careplan_id]).toEqual([1, '42']);
});

test('asks whether to open the existing copy or make another one when a provider’s link is opened again', async () => {
  const opened = async (isTheirs: boolean) => {
    // Says yes to every question except the one about an existing copy, which gets `isTheirs`.
    appHooks.ask = async (_question, { title }) => title !== 'You already have this plan' || isTheirs;
    followLink();
    await settle();
    return copies;
  };
  // The first link finds no copy and makes one, the second opens it, and the third declines it and
  // makes another.
  expect([await opened(true), await opened(true), await opened(false)]).toEqual([1, 1, 2]);
  // With two copies, the user chooses one.
  await opened(true);
  // The third link skips the list although there are two copies, because a copy just made is
  // opened directly.
  expect(mockOpened).toEqual(['Care Plans', 'Care Plans', 'Care Plans', 'CarePlans']);
});

test('fetches the care team’s changes without blocking the user', () => {
  jest.useFakeTimers();
  openTarget({ act: 'showCareTeam' });
  // The fake clock stands still, so the timer that opens the caregivers' page hasn't fired.
  // `refreshCareTeam` must not have turned on the spinner either.
  expect([GlobalStore.spinner, mockOpened]).toEqual([false, []]);
  jest.useRealTimers();
});

test('does not copy a declined provider’s plan later', async () => {
  appHooks.ask = async () => false;
  mockRoot = 'Reason';
  followLink();
  await settle();
  // After "declined", `acceptReferral` returns before it stores the referral, so the wizard has
  // nothing to copy.
  expect([copies, GlobalStore.referral_careplan_id, GlobalStore.provider_name]).toEqual([0, '', '']);
});

test.each([
  ['opens', [], ['CarePlanMake']],
  ['opens nothing if the user has a plan', [{ id: 2, name: 'Sleep' }], []],
])('"Finish making your care plan", pressed in the wizard, %s', async (_, plans, opened) => {
  mockRoot = 'SymptomsAsk';
  openTarget({ route: 'CarePlanMake', params: { isNew: true } });
  // The plans change while the target waits: whether a plan exists is checked on opening, not when
  // the notification is pressed.
  await journal.change('server', (tx) => tx.set(apiEndpoints.GET_PLAN_LIST_STACK, plans));
  mockRoot = 'TabNavigator';
  openWaitingTargets();
  await settle();
  expect(mockOpened).toEqual(opened);
});

test('opens the alternative screen if the first one doesn’t exist', async () => {
  // `instead` is used only if the route has no row in the table of addresses and a user is signed
  // in.
  openTarget({ route: 'Not built', instead: 'Reports' });
  await settle();
  expect(mockOpened).toEqual(['Reports']);
});

test('opens the care team for an invitation, without any plan or provider', async () => {
  handleIntent({ source: 'link', key: 'http://localhost/share?referral_id=5&source=sharecontact' });
  handleIntent({ source: 'link', key: 'http://localhost/share?referral_id=5&source=notif' });
  await settle();
  // Both links are handled, but only a source equal to `careTeamSource` opens the page.
  expect([copies, mockOpened]).toEqual([0, ['Caregivers']]);
});
