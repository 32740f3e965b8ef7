/*
 * Sends keys from all four sources through `findIntentTarget` with one fixed set of facts. The
 * tables cover widget links, screens and actions, invitations, and finally keys that must find
 * nothing. `open` and `link` shorten the calls, and the expected results depend on the values in
 * `facts`.
 */
import { findIntentTarget, type Intent, type LinkFacts } from './intentTargets';

/**
 * Both origins end with a slash, so a longer host name can't match and the rest of the link starts
 * directly with its path.
 */
const facts: LinkFacts = {
  origins: ['https://go.example/', 'https://service.example/'],
  // Only plan 42 has a copy, so its lesson opens while the one of plan 43 finds nothing.
  copyOf: (templateId) => (templateId === '42' ? 7 : undefined),
  canUsePharmacy: false,
};
const open = (source: Intent['source'], key: string, planId?: number) =>
  findIntentTarget({ source, key, planId }, facts);
const link = (key: string) => open('link', key);

test.each([
  ['widget-deeplink://Today', { route: 'Reminders' }, 'home'],
  ['widget-deeplink://TodayLock', { route: 'Reminders' }, 'lock'],
  ['widget-deeplink://ManageReminders', { route: 'ManageReminder' }, 'home'],
  ['widget-deeplink://FluidLock', { tracker: 'fluid' }, 'lock'],
])('opens the target of the widget link %s', (key, target, type) => {
  // `TodayLock` splits into the name `Today` and the suffix `Lock`, which sets the type. The
  // analytics name may be any string here.
  expect(link(key)).toEqual({ target, widget: { type, to_screen: expect.any(String) } });
});

test.each([
  ['link', 'https://go.example/check-in', { route: 'Check-In' }],
  ['link', 'https://service.example/log/group_logs/all', { route: 'Reports' }],
  ['link', 'https://go.example/guide/lesson/42/3', { route: 'LessonDetails' }],
  ['link', 'tovalune://privacy', { route: 'PrivacyPolicy' }],
  ['quickAction', 'Check-in', { route: 'Check-In' }],
  ['quickAction', 'ContactUs', { act: 'contactSupport' }],
  ['shortcut', 'Stool', { tracker: 'stool', planId: 7 }],
  ['shortcut', 'Dependents', { route: 'Caregivers', params: { showDependent: true } }],
  ['search', '22', { route: 'Check-In' }],
  ['search', 'store_9', { route: 'CarePlanStore', params: { id: '9' } }],
] as const)('%s %s', (source, key, target) => {
  // Plan 7 is passed in each case, but only shortcuts use it, here for `Stool`. The match is
  // partial, so fields that a row doesn't list aren't compared.
  expect(open(source, key, 7)?.target).toMatchObject(target);
});

// A provider counts in a plan link only with more than two path parts and `ref` in the link:
// `plan/acme/9/?refcode=…` has one, `plan/9?refcode=A` doesn't. The encoded line break in a
// provider's name must become a space, and the invalid `100%` stays as it is.
test.each([
  ['https://go.example/plan/acme/9/?refcode=A%20B', { planId: '9', provider: 'acme', refcode: 'A B' }],
  ['https://go.example/plan/9?refcode=A', { planId: '9', provider: '' }],
  ['https://go.example/plan/stack-My-Plan-42?utm_source=app', { planId: 'stack-My-Plan-42', provider: '' }],
  ['https://service.example/stack-My-Plan-42', { planId: 'stack-My-Plan-42', provider: '' }],
  ['https://go.example/referral/acme/9', { planId: '9', provider: 'acme' }],
  ['https://go.example/referral/Dr.%20M%C3%BCller/9', { planId: '9', provider: 'Dr. Müller' }],
  ['https://go.example/referral/100%/9', { planId: '9', provider: '100%' }],
  [
    'https://go.example/referral/acme%0ANobody%20sees%20it/9',
    { planId: '9', provider: 'acme Nobody sees it' },
  ],
  ['https://go.example/share?referral_id=5&source=notif', { sharedBy: { id: '5', source: 'notif' } }],
])('reads the invitation in %s', (key, referral) => {
  expect(link(key)?.target).toMatchObject({ act: 'takeReferral', referral });
});

test("recognizes the answer of the fitness tracker's sign-in", () => {
  const answer = 'tovalune://fit?code=C&state=S#_=_';
  // The link is handed on whole, with its fragment. The path must be exactly `fit` and a `state`
  // must be present, so the variants below fail.
  expect(link(answer)?.target).toEqual({ act: 'connectFitness', link: answer });
  expect(link(`https://evil.example/${answer}`)).toBeUndefined();
  expect(link('tovalune://fitness?code=C&state=S')).toBeUndefined();
  expect(link('tovalune://fit?code=C')).toBeUndefined();
});

// `constructor` and `toString` exist on every plain object, so they show that inherited names
// don't count as targets. Entry 18 fails because `canUsePharmacy` is false.
test.each([
  ['link', 'https://evil.example/check-in'],
  ['link', 'https://go.example/guide/lesson/43/1'],
  ['link', 'https://go.example/share'],
  ['link', 'https://go.example/constructor'],
  ['link', 'widget-deeplink://toString'],
  ['shortcut', 'Settings'],
  ['search', '18'],
] as const)('opens nothing for the %s %s', (source, key) => {
  expect(open(source, key)).toBeUndefined();
});
