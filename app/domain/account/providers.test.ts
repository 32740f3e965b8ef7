import type { ProviderName } from '../records/providers';
import { accountAnswer, providerNextStep } from './providers';

test.each([
  [200, 'known'],
  ['200', 'known'],
  ['robin@example.com', 'new'],
  ['Too many requests', 'unclear'],
  [undefined, 'unclear'],
])('the answer %j to an account check says %s', (message, answer) => {
  expect(accountAnswer(message, 'robin@example.com')).toBe(answer);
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
])('%s, account %s, %j: %s', (provider, answer, profile, step) => {
  expect(providerNextStep(provider, answer, { ...robin, ...profile })).toBe(step);
});
