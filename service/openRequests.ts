import dayjs from 'dayjs';
import type { Account, Row } from './account';
import { atProvider, type Accounts, type NewAccount } from './accounts';
import { likelyConditions } from './likelyConditions';
import { isWordOfProvider } from './providerTokens';
import { randomToken } from './tokens';
import { changeSettings } from './writes/accountWrites';

export interface OpenRequestNeeds {
  now(): Date;
  hashPassword(password: string): string | Promise<string>;
  /** Writes to somebody who forgot their password: the token lets them choose a new one, once. */
  sendPasswordLink?(email: string, token: string): void;
}

const refusal = (error_msg: string) => ({ status: false, data: { error_msg } });
const knownAlready = refusal('User Alredy exists.Please Login');
const unproven = refusal('Please sign in at your provider again.');
const incomplete = refusal('Please enter an e-mail address and a password.');

/** What anybody may ask without having signed in. */
export class OpenRequests {
  private readonly passwordLinks = new Map<string, Account>();
  /** By its address. */
  private readonly answers: Record<string, (body: Row) => Row | Promise<Row>> = {
    'user/v_e': (body) => this.checkAccount(body),
    user: (body) => this.signUp(body),
    'user/forgot_password': (body) => this.forgotPassword(body),
  };

  constructor(
    private readonly accounts: Accounts,
    private readonly needs: OpenRequestNeeds,
  ) {}

  /** Nothing for a request that takes a login. */
  answer(address: string, body: Row): Row | Promise<Row> | undefined {
    return Object.hasOwn(this.answers, address) ? this.answers[address](body) : undefined;
  }

  /** Ends all the person's sessions too: somebody else may have known the old password. */
  async choosePassword(token: string, password: string): Promise<boolean> {
    const account = this.passwordLinks.get(token);
    if (!account || password.length < 8) return false;
    this.passwordLinks.delete(token);
    const passwordHash = await this.needs.hashPassword(password);
    this.accounts.change(account, () => {
      account.data.person = { ...account.data.person, passwordHash };
      account.data.sessions = [];
    });
    return true;
  }

  /** Says 200 to an account that exists, and hands anything else back as it came. */
  private checkAccount({ email, provider_identifier, provider_name }: Row): Row {
    const known = provider_identifier
      ? this.accounts.withProvider(atProvider(provider_name, provider_identifier))
      : this.accounts.withEmail(String(email ?? ''));
    return { message: known ? 200 : (provider_identifier ?? email ?? '') };
  }

  private async signUp(body: Row): Promise<Row> {
    const { email = '', password, provider_name, provider_id, gender, age: birthday, user_lang } = body;
    const provider = provider_name ? atProvider(provider_name, provider_id) : undefined;
    if (!provider && !(email && password)) return incomplete;
    if (provider && !isWordOfProvider(body)) return unproven;
    if (this.accounts.withEmail(email) || (provider && this.accounts.withProvider(provider))) {
      return knownAlready;
    }
    const name = body['user_profile[name]'] || email.split('@')[0];
    const person: NewAccount = provider ? { email, name, provider } : { email, name, password };
    await this.accounts.add(person, (account) => {
      const age = dayjs(this.needs.now()).diff(dayjs(birthday), 'year');
      account.data.person = { ...account.data.person, gender: Number(gender), age };
      if (user_lang) changeSettings(account, { user_lang });
    });
    return { status: true, conditions: likelyConditions() };
  }

  private forgotPassword({ email }: Row): Row {
    const account = this.accounts.withEmail(String(email ?? ''));
    if (!account?.data.person.passwordHash) return { success: false };
    const token = randomToken();
    this.passwordLinks.set(token, account);
    this.needs.sendPasswordLink?.(account.data.person.email, token);
    return { success: true };
  }
}
