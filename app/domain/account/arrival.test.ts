import { routeAfterCopy, stepAfterSignIn, type CopyOutcome } from './arrival';

const link = { refcode: '', provider_name: '', referral_careplan_id: '' };

test.each([
  [true, {}, 'choosePurpose'],
  [true, { refcode: 'kim' }, 'choosePlan'],
  [true, { provider_name: 'clinic' }, 'choosePlan'],
  [true, { refcode: 'kim', referral_careplan_id: 12 }, 'startStorePlan'],
  [true, { provider_name: 'clinic', referral_careplan_id: '12' }, 'copyPlan'],
  [false, {}, 'openTabs'],
  [false, { refcode: 'kim', referral_careplan_id: 12 }, 'openTabs'],
  [false, { provider_name: 'clinic', referral_careplan_id: 12 }, 'copyPlan'],
])('returns the step after signing in (sign-up: %s, link: %j): %s', (isFromSignUp, linkFields, step) => {
  expect(stepAfterSignIn(isFromSignUp, { ...link, ...linkFields })).toBe(step);
});

test.each<[CopyOutcome, boolean, string, object]>([
  ['copied', true, 'TabNavigator', { screen: 'Care Plans', params: { isFromStore: true, showModal: true } }],
  ['copied', false, 'TabNavigator', { screen: 'Care Plans', params: { isFromLogin: true } }],
  ['held', true, 'TabNavigator', { screen: 'Care Plans', params: { isFromLogin: true } }],
  ['refused', false, 'CarePlanGoals', { isNew: true }],
  ['failed', false, 'TabNavigator', { isFromLogin: true }],
  ['failed', true, 'CarePlanGoals', { isNew: true }],
  ['declined', false, 'TabNavigator', { isFromLogin: true }],
  ['offline', false, 'TabNavigator', { isFromLogin: true }],
  ['offline', true, 'CarePlanGoals', { isNew: true }],
])('after a plan was %s (sign-up: %s), opens %s with %j', (outcome, isFromSignUp, name, params) => {
  expect(routeAfterCopy(outcome, isFromSignUp)).toMatchObject({ name, params });
});
