import dayjs from 'dayjs';
import type { Account, Row } from './account';
import type { NewAccount } from './journalService';
import { likelyConditions } from './likelyConditions';
import { changeSettings } from './writes/accountWrites';

export interface OpenRequestNeeds {
  now(): Date;
  accounts(): Account[];
  accountOf(email: string): Account | undefined;
  addAccount(account: NewAccount, fill: (account: Account) => void): Promise<Account>;
  newToken(): string;
  hashPassword(password: string): string | Promise<string>;
  /** Told of each account that changed. */
  kept(account: Account): void;
  /** Writes to the person: under the token they may choose a new password, once. */
  sendPasswordLink?(email: string, token: string): void;
}

const refusal = (error_msg: string) => ({ status: false, data: { error_msg } });
const knownAlready = refusal('User Alredy exists.Please Login');
const incomplete = refusal('Please enter an e-mail address and a password.');

/** What anybody may ask without having signed in, by its address. */
export function createOpenRequests(needs: OpenRequestNeeds) {
  const passwordLinks = new Map<string, Account>();

  const atProvider = ({ provider_name, provider_id }: Row): Account | undefined =>
    needs.accounts().find(({ data }) => data.person.provider === `${provider_name}|${provider_id}`);

  /** Says 200 to an account that exists, and hands anything else back as it came. */
  function checkAccount({ email, provider_identifier, provider_name }: Row): Row {
    const sent = provider_identifier ?? email ?? '';
    const known = provider_identifier
      ? atProvider({ provider_name, provider_id: provider_identifier })
      : email && needs.accountOf(email);
    return { message: known ? 200 : sent };
  }

  async function signUp(body: Row): Promise<Row> {
    const { email = '', provider_name, provider_id, gender, age: birthday, user_lang } = body;
    const isByProvider = Boolean(provider_name);
    if (!isByProvider && !(email && body.password)) return incomplete;
    if (needs.accountOf(email) || (isByProvider && atProvider(body))) return knownAlready;
    const identity = isByProvider
      ? { provider: `${provider_name}|${provider_id}` }
      : { password: body.password };
    const name = body['user_profile[name]'] || email.split('@')[0];
    await needs.addAccount({ email, name, ...identity }, (account) => {
      const age = dayjs(needs.now()).diff(dayjs(birthday), 'year');
      account.data.person = { ...account.data.person, gender: Number(gender), age };
      if (user_lang) changeSettings(account, { user_lang });
    });
    return { status: true, conditions: likelyConditions() };
  }

  function forgotPassword({ email }: Row): Row {
    const account = needs.accountOf(String(email ?? ''));
    if (!account?.data.person.passwordHash) return { success: false };
    const token = needs.newToken();
    passwordLinks.set(token, account);
    needs.sendPasswordLink?.(account.data.person.email, token);
    return { success: true };
  }

  /** Ends all the person's sessions too: somebody else may have known the old password. */
  async function choosePassword(token: string, password: string): Promise<boolean> {
    const account = passwordLinks.get(token);
    if (!account || password.length < 8) return false;
    passwordLinks.delete(token);
    const passwordHash = await needs.hashPassword(password);
    account.data.person = { ...account.data.person, passwordHash };
    account.data.sessions = [];
    needs.kept(account);
    return true;
  }

  const requests: Record<string, (body: Row) => Row | Promise<Row>> = {
    'user/v_e': checkAccount,
    user: signUp,
    'user/forgot_password': forgotPassword,
  };
  return { requests, choosePassword };
}
