import { sameId, sameName } from '@/domain/basics/same';
import type { Account } from './account';

/** An account that is still in use: a deleted one has lost its name. */
const isInUse = ({ data: { person } }: Account): boolean => person.name !== '';

/** Who may see the person's journal as their care provider. The link ends with either account. */
export function providerOf(account: Account): Account | undefined {
  const { providerId } = account.data.person;
  return account.tools.accounts().find((one) => sameId(one.userId, providerId) && isInUse(one));
}

/** Links the person to the provider of this name. */
export function linkToProvider(account: Account, name: unknown): boolean {
  const provider = account.tools
    .accounts()
    .find((one) => one !== account && isInUse(one) && sameName(one.data.person.name, String(name ?? '')));
  if (provider) account.data.person = { ...account.data.person, providerId: provider.userId };
  return Boolean(provider);
}
