/*
 * Checks the way from an address to the visible screen and back. `shown` compares only the screen
 * on top, whatever the shape of the state. The round trips start with `addressOf` and expect the
 * same name and parameters again.
 */
import { tabsRoute, type Route } from '@/domain/catalogues/route';
import { addressOf, stateFromAddress, visibleRoute } from './addresses';

const tabs = tabsRoute('Care Plans');
/**
 * Any home other than `TabNavigator` counts as having no tabs, so this route exercises the
 * signed-out branch.
 */
const login: Route = { name: 'LoginScreen' };
const shown = (address: string, launch: Route) => visibleRoute(stateFromAddress(address, launch));

test.each([
  ['a tab', '/plans', tabs, 'Care Plans'],
  ['a tab while signed out', '/plans', login, 'LoginScreen'],
  ['a screen above the tabs', '/new-plan', tabs, 'CarePlanMake'],
  ['a screen above the tabs while signed out', '/new-plan', login, 'LoginScreen'],
  ['another signed-out screen', '/forgot-password?from=mail', login, 'ForgotPasswordScreen'],
  ['the login while signed in', '/login', tabs, 'Care Plans'],
  ['a screen without its required parameters', '/page', tabs, 'Care Plans'],
  ['due reminders after a reload, which loses their list', '/due', tabs, 'Care Plans'],
  ['a new plan’s purpose without the plan’s name', '/new-plan/purpose', tabs, 'Care Plans'],
  ['an invalid page', '/%E0%A4%A', tabs, 'Care Plans'],
])('opens the right screen for the address of %s', (_, address, launch, expected) => {
  // An address that can't be opened leaves the launch route in place. `/%E0%A4%A` ends in an
  // incomplete escape, at which `decodeURIComponent` throws.
  expect(shown(address, launch).name).toBe(expected);
});

test('opens a screen above the tabs by its address', () => {
  const state = stateFromAddress('/new-plan', tabs);
  expect(state.routes.map(({ name }) => name)).toEqual(['TabNavigator', 'CarePlanMake']);
  expect(addressOf(state)).toBe('/new-plan');
});

test('keeps the optional item id in the address', () => {
  // Without `tracker_id`, the address has one part less than the path, which matches only because
  // that key is optional.
  for (const params of [{ plan_id: '7' }, { plan_id: '7', tracker_id: '12' }]) {
    const address = addressOf({ routes: [{ name: 'AddActivity', params }] });
    expect(visibleRoute(stateFromAddress(address, tabs))).toEqual({ name: 'AddActivity', params });
  }
});

test.each([
  ['CarePlans', { dependent: '100213' }],
  ['CarePlanView', { plan_id: '7', dependent: '100213' }],
  ['EditPlanScreen', { plan_id: '7' }],
])('keeps plan and person in the address of %s', (name, params) => {
  // Parameters come back from an address as strings, so the ids here must be strings too.
  expect(visibleRoute(stateFromAddress(addressOf({ routes: [{ name, params }] }), tabs))).toEqual({
    name,
    params,
  });
});

test('leaves the user’s own words out of addresses', () => {
  const params = { plan_id: 7, type: 8, type_id: 10042, title: 'Panic' };
  expect(addressOf({ routes: [{ name: 'TrackersReminder', params }] })).toBe('/plans/7/reminders/8/10042');
});
