import dayjs from 'dayjs';
import { shortestPassword } from '@/domain/account/password';
import type { Account, Row } from './account';
import { atProvider, signInProviderOf, type Accounts, type NewAccount } from './accounts';
import { numberTextIn, textIn } from './fields';
import { likelyConditions } from './likelyConditions';
import { PasswordLinks } from './passwordLinks';
import { mostRead } from './personNames';
import { wordOfProvider } from './providerTokens';
import { viewersOf, type Viewer } from './viewers';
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
const incomplete = refusal('Please enter an email address and a password.');

const tooShort = refusal(`Please use at least ${shortestPassword} characters for your password.`);

/**
 * Who comes through a provider, and what it says of them itself; nothing when it doesn't know of them. Where it keeps
 * their address private, they have typed one.
 */
export function personAtProvider(request: Row, typed: string) {
  const [name, token] = [textIn(request, 'provider_name'), textIn(request, 'provider_token')];
  const id = numberTextIn(request, 'provider_id');
  const provider = atProvider(name, id);
  const word = wordOfProvider(name, id, token);
  return { provider, word: word && { ...word, email: word.email || typed, provider } };
}

/** The sign-in at a provider that a new password would take the place of: whoever made the account may be a thief. */
const endingSignIn = ({ data: { person } }: Account): string | undefined =>
  person.isEmailProven ? undefined : signInProviderOf(person);

/** Whom somebody may have let in who had the account before its address was proven: a thief, or the person themselves. */
const unconfirmedViewers = (account: Account): Viewer[] =>
  account.data.person.isEmailProven ? [] : viewersOf(account);

/** What anybody may ask without having signed in. */
export class OpenRequests {
  private readonly passwordLinks: PasswordLinks;
  /** By its address. */
  private readonly answers: Record<string, (body: Row) => Row | Promise<Row>> = {
    'user/v_e': (body) => this.checkAccount(body),
    user: (body) => this.signUp(body),
    'user/forgot_password': (body) => this.forgotPassword(body),
  };

  constructor(
    private readonly accounts: Accounts,
    private readonly needs: OpenRequestNeeds,
  ) {
    this.passwordLinks = new PasswordLinks(() => needs.now());
  }

  /** Nothing for a request that takes a login. */
  answer(address: string, body: Row): Row | Promise<Row> | undefined {
    return Object.hasOwn(this.answers, address) ? this.answers[address](body) : undefined;
  }

  /** What a letter's link does, as long as it is good. */
  passwordLink(token: string): { endsSignInAt?: string; viewers: Viewer[] } | undefined {
    const account = this.passwordLinks.accountFor(token);
    return account && { endsSignInAt: endingSignIn(account), viewers: unconfirmedViewers(account) };
  }

  /**
   * Ends all the person's sessions, too: somebody else may have known the old password. Whoever has read the letter has
   * proven that the address is theirs. At the first time, nobody sees the journal any more but those who `stay`, by the
   * keys of the link's viewers. Tells who doesn't; nothing when no password was chosen.
   */
  async choosePassword(token: string, password: string, stay: string[] = []): Promise<Viewer[] | undefined> {
    if (password.length < shortestPassword || !this.passwordLinks.accountFor(token)) return undefined;
    const passwordHash = await this.needs.hashPassword(password);
    // Another one may have been chosen meanwhile.
    const account = this.passwordLinks.accountFor(token);
    if (!account) return undefined;
    this.passwordLinks.endAll(account);
    const others = unconfirmedViewers(account).filter(({ key }) => !stay.includes(key));
    this.accounts.change(() => {
      for (const { end } of others) end();
      const { person } = account.data;
      const provider = endingSignIn(account) ? undefined : person.provider;
      account.data.person = { ...person, passwordHash, provider, isEmailProven: true };
      account.data.sessions = [];
    });
    return others;
  }

  /** Says 200 to an account that exists, and hands anything else back as it came. */
  private checkAccount(body: Row): Row {
    const [email, id] = [textIn(body, 'email'), numberTextIn(body, 'provider_identifier')];
    const known = id
      ? this.accounts.withProvider(atProvider(textIn(body, 'provider_name'), id))
      : this.accounts.withEmail(email);
    return { message: known ? 200 : id || email };
  }

  /** The codes of a link that the person has followed link them to nobody: the app asks them first. */
  private async signUp(body: Row): Promise<Row> {
    const [email, password, birthday, language] = ['email', 'password', 'age', 'user_lang'].map((name) =>
      textIn(body, name),
    );
    const gender = Number(numberTextIn(body, 'gender')) || null;
    const isAtProvider = Boolean(body.provider_name);
    // Each sign-in looks through all addresses.
    if (email.length > mostRead || (!isAtProvider && !(email && password))) return incomplete;
    if (!isAtProvider && password.length < shortestPassword) return tooShort;
    const person: Omit<NewAccount, 'name'> | undefined = isAtProvider
      ? personAtProvider(body, email).word
      : { email, passwordHash: await this.needs.hashPassword(password) };
    if (!person) return unproven;
    const { provider } = person;
    // From here on nothing waits: of two who sign up at once with one address, one gets it.
    if (this.accounts.withEmail(person.email) || (provider && this.accounts.withProvider(provider))) {
      return knownAlready;
    }
    const name = textIn(body, 'user_profile[name]');
    this.accounts.add({ ...person, name }, (account) => {
      const age = birthday ? dayjs(this.needs.now()).diff(dayjs(birthday), 'year') : '';
      account.data.person = { ...account.data.person, gender, age };
      if (language) changeSettings(account, { user_lang: language });
    });
    return { status: true, conditions: likelyConditions() };
  }

  /**
   * An account without a password gets a letter as long as nobody has proven its address: it may have been made with
   * somebody else's, who has no other way in.
   */
  private forgotPassword(body: Row): Row {
    const account = this.accounts.withEmail(textIn(body, 'email'));
    if (!account) return { success: false };
    const { email, passwordHash, isEmailProven } = account.data.person;
    if (!passwordHash && isEmailProven) return { success: false };
    const token = this.passwordLinks.add(account);
    if (token) this.needs.sendPasswordLink?.(email, token);
    return { success: true };
  }
}
