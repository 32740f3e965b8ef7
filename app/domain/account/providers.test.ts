import type { ProviderName } from '../records/providers';
import { readAccountAnswer, providerNextStep } from './providers';

test.each([
  [200, 'known'],
  ['200', 'known'],
  ['robin@example.com', 'new'],
  ['Too many requests', 'unclear'],
  [undefined, 'unclear'],
])('reads the answer %j to an account check as "%s"', (message, answer) => {
  expect(readAccountAnswer(message, 'robin@example.com')).toBe(answer);
});

const robin = {
  id: '7',
  email: 'robin@example.com',
  name: 'Robin Day',
  first_name: 'Robin',
  last_name: 'Day',
};

test.each<[ProviderName, 'known' | 'new' | 'unclear', object, string]>([
  ['Google', 'known', {}, 'signIn'],
  ['Google', 'new', {}, 'createAccount'],
  ['Google', 'unclear', {}, 'refuse'],
  ['Google', 'new', { email: null }, 'allowEmail'],
  ['Apple', 'known', { email: '' }, 'signIn'],
  ['Apple', 'new', { email: '' }, 'askEmail'],
  ['Apple', 'new', { email: '', id: '' }, 'refuse'],
  ['Apple', 'unclear', { email: '' }, 'refuse'],
  ['Facebook', 'unclear', { email: '' }, 'askEmail'],
  ['Facebook', 'new', {}, 'createAccount'],
])(
  'returns the step after signing in with %s (account: %s, profile: %j): %s',
  (provider, answer, profile, step) => {
    expect(providerNextStep(provider, answer, { ...robin, ...profile })).toBe(step);
  },
);
