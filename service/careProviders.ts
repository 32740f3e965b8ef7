import { sameId } from '@/domain/basics/same';
import type { Account } from './account';
import { looksLike } from './personNames';

/** Who may see the person's journal as their care provider. The link ends with either account: a deleted one has no name. */
export function providerOf(account: Account): Account | undefined {
  const { providerId } = account.data.person;
  return account.tools
    .accounts()
    .find((one) => sameId(one.userId, providerId) && one.data.person.name !== '');
}

/** Links the person to the provider of this name. Earlier, several could get the same: then it says nobody. */
export function linkToProvider(account: Account, name: unknown): boolean {
  const named = account.tools.accounts().filter(({ data }) => looksLike(data.person.name, name));
  const [provider] = named;
  if (named.length !== 1 || provider === account) return false;
  account.data.person = { ...account.data.person, providerId: provider.userId };
  return true;
}
