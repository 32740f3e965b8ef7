import type { Id } from '@/domain/records/records';
import { Account, createEmptyAccountData, type AccountData, type AccountTools, type Person } from './account';
import { looksSame, toComparableName, cleanAndShortenName } from './personNames';
import { createInitialSettings } from './initialSettings';
import { changeSettings } from './writes/accountWrites';

export interface AccountsDependencies {
  now(): Date;
  /** Accounts stored by an earlier run. */
  accounts?: AccountData[];
  /** User ids of all stored accounts, including those whose files are damaged. */
  takenUserIds?: Id[];
  /** Called with each account whose data changed. */
  onChange?(data: AccountData): void;
  /** Called with the account that sends a request. */
  onRequest?(data: AccountData): void;
}

export interface NewAccount {
  email: string;
  isEmailProven?: boolean;
  passwordHash?: string;
  /** If missing, the name is taken from the email address. */
  name?: string;
  provider?: string;
  /** A fixed id, for an account that others refer to. It is replaced if it is taken. */
  userId?: Id;
}

/** Returns the key of a user at a sign-in provider: "Google|123". */
export const providerKey = (provider: string, id: string): string => `${provider}|${id}`;

/**
 * Returns the name of the sign-in provider, such as "Google". Undefined for an account with a password
 * only.
 */
export const signInProviderOf = ({ provider }: Person): string | undefined => provider?.split('|')[0];

const firstUserId = 100_001;

/** All accounts, in memory. */
export class Accounts {
  private readonly byId = new Map<Id, Account>();
  private readonly tools: AccountTools;

  constructor(private readonly deps: AccountsDependencies) {
    const known = deps.accounts ?? [];
    let lastId = Math.max(0, ...known.map((data) => data.lastId));
    this.tools = { now: deps.now, newId: () => ++lastId, accounts: () => this.all() };
    for (const data of known) this.byId.set(data.person.userId, new Account(data, this.tools));
  }

  all(): Account[] {
    return [...this.byId.values()];
  }

  /** True if no stored account was skipped because its file is damaged. */
  couldReadAll(): boolean {
    return (this.deps.takenUserIds ?? []).every((userId) => this.byId.has(userId));
  }

  /**
   * Ignores case and spaces around the address. Finds nothing for an empty one, as accounts from a
   * sign-in provider may have none.
   */
  findByEmail(email: string): Account | undefined {
    const address = email.trim().toLowerCase();
    return address ? this.find((person) => person.email.toLowerCase() === address) : undefined;
  }

  /** Finds an account by its user's key at the sign-in provider: "Google|123". */
  findByProviderKey(key: string): Account | undefined {
    return this.find((person) => person.provider === key);
  }

  /** Finds the account that is signed in with this session, and reports it to `onRequest`. */
  findBySession(session: string | undefined): Account | undefined {
    const account = session ? this.all().find(({ data }) => data.sessions.includes(session)) : undefined;
    if (account) this.deps.onRequest?.(account.data);
    return account;
  }

  /**
   * Creates an account with the initial settings, a user name that no other has, and another id if the
   * wanted one is taken. The caller has to check first that its address is free. `initialize` adds its
   * first records. This must stay synchronous, so that of two sign-ups with one address only one
   * succeeds.
   */
  add(
    { email, isEmailProven, passwordHash, name, provider, userId: wantedId }: NewAccount,
    initialize?: (account: Account) => void,
  ): Account {
    const taken = [...this.byId.keys(), ...(this.deps.takenUserIds ?? [])];
    const isFree = wantedId !== undefined && !taken.includes(wantedId);
    const userId = isFree ? wantedId : Math.max(firstUserId - 1, ...taken) + 1;
    const person: Person = {
      userId,
      email,
      isEmailProven,
      name: this.findFreeName(name, email.split('@')[0], 'user'),
      passwordHash: passwordHash ?? null,
      provider,
      age: '',
      gender: null,
      img: 0,
    };
    const epoch = this.deps.now().getTime().toString(36);
    const account = new Account(createEmptyAccountData(person, epoch), this.tools);
    changeSettings(account, createInitialSettings());
    initialize?.(account);
    this.byId.set(userId, account);
    this.deps.onChange?.(account.data);
    return account;
  }

  /**
   * Marks the account's email address as proven, if `provenEmail` is the same one. A sign-in provider
   * may name another one than the user typed.
   */
  proveEmail(account: Account, provenEmail: string): void {
    const { person } = account.data;
    if (person.isEmailProven || !provenEmail || this.findByEmail(provenEmail) !== account) return;
    this.transaction(() => (account.data.person = { ...person, isEmailProven: true }));
  }

  /**
   * Runs `work`, which must be synchronous, as a transaction: if it throws, no account is changed, and
   * the error is thrown on. Calls `onChange` for each changed account, as a write may change those of
   * several people.
   */
  transaction<T>(work: () => T): T {
    const all = this.all().map(({ data }) => ({ data, before: { ...data, tables: { ...data.tables } } }));
    try {
      return work();
    } catch (error) {
      for (const { data, before } of all) {
        // Versions and ids must never be reused.
        Object.assign(data, before, { version: data.version, lastId: data.lastId });
      }
      throw error;
    } finally {
      for (const { data, before } of all) {
        const isChanged =
          data.version !== before.version ||
          data.person !== before.person ||
          data.sessions !== before.sessions;
        if (isChanged) this.deps.onChange?.(data);
      }
    }
  }

  /**
   * Returns a user name that looks like no other, as people are invited by their names. Takes the first
   * of `candidates` that has visible characters, with a number if it is taken. "settings" is the address
   * of a page.
   */
  private findFreeName(...candidates: (string | undefined)[]): string {
    const isFree = (name: string) =>
      !looksSame(name, 'settings') && !this.find((person) => looksSame(person.name, name));
    const short = candidates.map((name = '') => cleanAndShortenName(name)).find(toComparableName)!;
    let name = short;
    for (let number = 2; !isFree(name); number++) name = `${short}${number}`;
    return name;
  }

  private find(matches: (person: Person) => boolean): Account | undefined {
    return this.all().find(({ data }) => matches(data.person));
  }
}
