/*
 * Checks which fields `checkAccount` sends to identify a user: the address if there is one,
 * otherwise the id at the provider.
 */
import { requestHelpers } from '@/services/requestHelpers';
import { checkAccount } from './accountRequests';

test.each([
  ['robin@example.com', undefined, { email: 'robin@example.com' }],
  ['robin@example.com', 'Google', { email: 'robin@example.com' }],
  ['robin@example.com', 'Apple', { email: 'robin@example.com', provider_name: 'Apple' }],
  [null, 'Apple', { provider_identifier: '7', provider_name: 'Apple' }],
  // Otherwise, the account would seem new at each sign-in.
  [null, 'Facebook', { provider_identifier: '7', provider_name: 'Facebook' }],
] as const)('identifies a user with the address %s from %s by %j', async (email, provider, expected) => {
  const post = jest.spyOn(requestHelpers, 'postWithoutUpdatedData');
  post.mockResolvedValueOnce({ data: { message: 200 } });
  expect(await checkAccount({ email, id: '7' }, provider)).toBe('known');
  // Turns the sent form into a plain object. An extra field fails too, such as a `provider_name`
  // for Google with an address.
  expect(Object.fromEntries(post.mock.lastCall![1] as Iterable<[string, string]>)).toEqual(expected);
});
