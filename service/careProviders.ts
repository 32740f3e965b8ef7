import { sameId } from '@/domain/basics/same';
import type { Account } from './account';
import { looksSame } from './personNames';

/**
 * Returns the account that may see the user's journal as their care provider. Undefined if there is none, or
 * its account was deleted: then its name is empty.
 */
export function careProviderOf(account: Account): Account | undefined {
  const { providerId } = account.data.person;
  return account.tools
    .accounts()
    .find((candidate) => sameId(candidate.userId, providerId) && candidate.data.person.name !== '');
}

/**
 * Lets the care provider with this name see the user's journal, in place of the one before. Returns
 * false and changes nothing if the name is unknown, the user's own, or that of several accounts: older
 * ones may share one.
 */
export function linkCareProvider(account: Account, name: unknown): boolean {
  const named = account.tools.accounts().filter(({ data }) => looksSame(data.person.name, name));
  const [provider] = named;
  if (named.length !== 1 || provider === account) return false;
  account.data.person = { ...account.data.person, providerId: provider.userId };
  return true;
}
