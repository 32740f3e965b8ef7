import dayjs from 'dayjs';
import { minPasswordLength } from '@/domain/account/password';
import type { Account, Row } from './account';
import { providerKey, signInProviderOf, type Accounts, type NewAccount } from './accounts';
import { readNumberText, readText } from './fields';
import { listCommonConditions } from './commonConditions';
import { PasswordLinks } from './passwordLinks';
import { maxInputLength } from './personNames';
import { verifyProviderToken } from './providerTokens';
import { findViewers, type Viewer } from './viewers';
import { changeSettings } from './writes/accountWrites';

export interface PublicRequestsDependencies {
  now(): Date;
  hashPassword(password: string): string | Promise<string>;
  /** Sends an email with a link for a new password. The token works once. */
  sendPasswordLink?(email: string, token: string): void;
}

const createRefusal = (error_msg: string) => ({ status: false, data: { error_msg } });
const emailTaken = createRefusal('User Alredy exists.Please Login');
const providerFailed = createRefusal('Please sign in at your provider again.');
const missingLogin = createRefusal('Please enter an email address and a password.');

const tooShort = createRefusal(`Please use at least ${minPasswordLength} characters for your password.`);

/**
 * Returns the user's key at the sign-in provider. `confirmed` has what the provider's token proves, and
 * is undefined if the token isn't valid. If the provider hides the email address, `typedEmail` is used.
 */
export function readProviderLogin(request: Row, typedEmail: string) {
  const [name, token] = [readText(request, 'provider_name'), readText(request, 'provider_token')];
  const id = readNumberText(request, 'provider_id');
  const provider = providerKey(name, id);
  const confirmed = verifyProviderToken(name, id, token);
  return {
    provider,
    confirmed: confirmed && { ...confirmed, email: confirmed.email || typedEmail, provider },
  };
}

/**
 * Returns the sign-in provider that a new password replaces. That happens only if the address isn't
 * proven yet: somebody else may have created the account with it, and must not get in anymore.
 */
const findReplacedProvider = ({ data: { person } }: Account): string | undefined =>
  person.isEmailProven ? undefined : signInProviderOf(person);

/**
 * Returns who can see the journal, if the email address isn't proven yet: the account's creator may be
 * somebody else, who let them in. Returns [] for a proven address.
 */
const findUnconfirmedViewers = (account: Account): Viewer[] =>
  account.data.person.isEmailProven ? [] : findViewers(account);

/**
 * Answers the requests that need no sign-in: checking an address, signing up, and asking for a new password.
 */
export class PublicRequests {
  private readonly passwordLinks: PasswordLinks;
  /** Handlers by path. */
  private readonly handlers: Record<string, (body: Row) => Row | Promise<Row>> = {
    'user/v_e': (body) => this.checkAccount(body),
    user: (body) => this.signUp(body),
    'user/forgot_password': (body) => this.forgotPassword(body),
  };

  constructor(
    private readonly accounts: Accounts,
    private readonly deps: PublicRequestsDependencies,
  ) {
    this.passwordLinks = new PasswordLinks(() => deps.now());
  }

  /**
   * Answers a request that needs no sign-in. Returns undefined for all other paths, and for signing in
   * itself.
   */
  answer(normalizedPath: string, body: Row): Row | Promise<Row> | undefined {
    return Object.hasOwn(this.handlers, normalizedPath) ? this.handlers[normalizedPath](body) : undefined;
  }

  /**
   * Returns what choosing a password by this link will change: the sign-in provider that no longer
   * works, and who may lose access to the journal. Undefined if the link has expired.
   */
  readPasswordLink(token: string): { replacedProvider?: string; viewers: Viewer[] } | undefined {
    const account = this.passwordLinks.findAccount(token);
    return (
      account && { replacedProvider: findReplacedProvider(account), viewers: findUnconfirmedViewers(account) }
    );
  }

  /**
   * Sets a new password and ends all sessions, as somebody else may have known the old one. The first
   * time, this also proves the email address, and removes the sign-in provider and all viewers whose key
   * isn't in `keptKeys`. Returns the removed viewers, or undefined if the link has expired or the
   * password is too short.
   */
  async choosePassword(
    token: string,
    password: string,
    keptKeys: string[] = [],
  ): Promise<Viewer[] | undefined> {
    if (password.length < minPasswordLength || !this.passwordLinks.findAccount(token)) return undefined;
    const passwordHash = await this.deps.hashPassword(password);
    // The link may have been used while the password was hashed.
    const account = this.passwordLinks.findAccount(token);
    if (!account) return undefined;
    this.passwordLinks.revokeAll(account);
    const removed = findUnconfirmedViewers(account).filter(({ key }) => !keptKeys.includes(key));
    this.accounts.transaction(() => {
      for (const { revoke } of removed) revoke();
      const { person } = account.data;
      const provider = findReplacedProvider(account) ? undefined : person.provider;
      account.data.person = { ...person, passwordHash, provider, isEmailProven: true };
      account.data.sessions = [];
    });
    return removed;
  }

  /** Tells whether an account exists. The app expects 200 if it does, and else the value that it sent. */
  private checkAccount(body: Row): Row {
    const [email, id] = [readText(body, 'email'), readNumberText(body, 'provider_identifier')];
    const known = id
      ? this.accounts.findByProviderKey(providerKey(readText(body, 'provider_name'), id))
      : this.accounts.findByEmail(email);
    return { message: known ? 200 : id || email };
  }

  /**
   * Creates an account, but doesn't sign in to it, and returns conditions for the app to suggest.
   * Refuses taken addresses and short passwords. Referral codes in the request are ignored: the app asks
   * the user first, and then sends them separately.
   */
  private async signUp(body: Row): Promise<Row> {
    const [email, password, birthday, language] = ['email', 'password', 'age', 'user_lang'].map((name) =>
      readText(body, name),
    );
    const gender = Number(readNumberText(body, 'gender')) || null;
    const isAtProvider = Boolean(body.provider_name);
    // Each sign-in compares all addresses, so long ones would slow it down.
    if (email.length > maxInputLength || (!isAtProvider && !(email && password))) return missingLogin;
    if (!isAtProvider && password.length < minPasswordLength) return tooShort;
    const person: Omit<NewAccount, 'name'> | undefined = isAtProvider
      ? readProviderLogin(body, email).confirmed
      : { email, passwordHash: await this.deps.hashPassword(password) };
    if (!person) return providerFailed;
    const { provider } = person;
    // No `await` from here on, so that of two simultaneous sign-ups with one address only one succeeds.
    if (this.accounts.findByEmail(person.email) || (provider && this.accounts.findByProviderKey(provider))) {
      return emailTaken;
    }
    const name = readText(body, 'user_profile[name]');
    this.accounts.add({ ...person, name }, (account) => {
      const age = birthday ? dayjs(this.deps.now()).diff(dayjs(birthday), 'year') : '';
      account.data.person = { ...account.data.person, gender, age };
      if (language) changeSettings(account, { user_lang: language });
    });
    return { status: true, conditions: listCommonConditions() };
  }

  /**
   * Sends a link for a new password, unless the account has too many already. Accounts that only have a
   * sign-in provider get one only if the address isn't proven: somebody else may have signed up with it,
   * and its owner has no other way in.
   */
  private forgotPassword(body: Row): Row {
    const account = this.accounts.findByEmail(readText(body, 'email'));
    if (!account) return { success: false };
    const { email, passwordHash, isEmailProven } = account.data.person;
    if (!passwordHash && isEmailProven) return { success: false };
    const token = this.passwordLinks.create(account);
    if (token) this.deps.sendPasswordLink?.(email, token);
    return { success: true };
  }
}
