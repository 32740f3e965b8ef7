import type { Id } from '@/domain/records/records';
import { Account, newAccountData, type AccountData, type AccountTools, type Person } from './account';
import { looksLike, seenName, shortName } from './personNames';
import { settingsAtStart } from './startSettings';
import { changeSettings } from './writes/accountWrites';

export interface AccountNeeds {
  now(): Date;
  /** What was kept of an earlier run. */
  accounts?: AccountData[];
  /** The numbers of all accounts that there are, also of those whose files are damaged. */
  takenNumbers?: Id[];
  /** Told of each account whose data changed. */
  onChange?(data: AccountData): void;
  /** Told of each account whose owner asks for something. */
  onAsk?(data: AccountData): void;
}

export interface NewAccount {
  email: string;
  isEmailProven?: boolean;
  passwordHash?: string;
  /** Without one, it's the address that names them. */
  name?: string;
  provider?: string;
  /** For somebody whom other accounts know already. */
  userId?: Id;
}

/** Somebody's name at a provider that people sign in with. */
export const atProvider = (provider: string, id: string): string => `${provider}|${id}`;

/** "Google" */
export const signInProviderOf = ({ provider }: Person): string | undefined => provider?.split('|')[0];

const firstUserId = 100_001;

/** Everybody's accounts, in memory. */
export class Accounts {
  private readonly byId = new Map<Id, Account>();
  private readonly tools: AccountTools;

  constructor(private readonly needs: AccountNeeds) {
    const known = needs.accounts ?? [];
    let lastId = Math.max(0, ...known.map((data) => data.lastId));
    this.tools = { now: needs.now, newId: () => ++lastId, accounts: () => this.all() };
    for (const data of known) this.byId.set(data.person.userId, new Account(data, this.tools));
  }

  all(): Account[] {
    return [...this.byId.values()];
  }

  /** Whether all accounts could be read. */
  areWhole(): boolean {
    return (this.needs.takenNumbers ?? []).every((userId) => this.byId.has(userId));
  }

  withEmail(email: string): Account | undefined {
    const address = email.trim().toLowerCase();
    // Who came through a provider may have kept theirs private.
    return address ? this.find((person) => person.email.toLowerCase() === address) : undefined;
  }

  withProvider(provider: string): Account | undefined {
    return this.find((person) => person.provider === provider);
  }

  withSession(session: string | undefined): Account | undefined {
    const account = session ? this.all().find(({ data }) => data.sessions.includes(session)) : undefined;
    if (account) this.needs.onAsk?.(account.data);
    return account;
  }

  /**
   * `fill` gives the account what it begins with. Nothing here waits: whoever has just seen that an address is free gets
   * it.
   */
  add(
    { email, isEmailProven, passwordHash, name, provider, userId: ownId }: NewAccount,
    fill?: (account: Account) => void,
  ): Account {
    const taken = [...this.byId.keys(), ...(this.needs.takenNumbers ?? [])];
    const isFree = ownId !== undefined && !taken.includes(ownId);
    const userId = isFree ? ownId : Math.max(firstUserId - 1, ...taken) + 1;
    const person: Person = {
      userId,
      email,
      isEmailProven,
      name: this.freeName(name, email.split('@')[0], 'user'),
      passwordHash: passwordHash ?? null,
      provider,
      age: '',
      gender: null,
      img: 0,
    };
    const epoch = this.needs.now().getTime().toString(36);
    const account = new Account(newAccountData(person, epoch), this.tools);
    changeSettings(account, settingsAtStart());
    fill?.(account);
    this.byId.set(userId, account);
    this.needs.onChange?.(account.data);
    return account;
  }

  /** Somebody who knows it has named the address as this person's. It may be another one than they gave us. */
  proveEmail(account: Account, named: string): void {
    const { person } = account.data;
    if (person.isEmailProven || !named || this.withEmail(named) !== account) return;
    this.change(() => (account.data.person = { ...person, isEmailProven: true }));
  }

  /** Changes accounts as a whole or, when `work` fails, not at all. What two people share, one changes for both. */
  change<T>(work: () => T): T {
    const all = this.all().map(({ data }) => ({ data, before: { ...data, tables: { ...data.tables } } }));
    try {
      return work();
    } catch (error) {
      for (const { data, before } of all) {
        // Versions and ids are never given twice.
        Object.assign(data, before, { version: data.version, lastId: data.lastId });
      }
      throw error;
    } finally {
      for (const { data, before } of all) {
        const isChanged =
          data.version !== before.version ||
          data.person !== before.person ||
          data.sessions !== before.sessions;
        if (isChanged) this.needs.onChange?.(data);
      }
    }
  }

  /**
   * The first of these names that people can see. Invitations go by them: no two look the same. One of our pages has the
   * address of "settings".
   */
  private freeName(...wanted: (string | undefined)[]): string {
    const isFree = (name: string) =>
      !looksLike(name, 'settings') && !this.find((person) => looksLike(person.name, name));
    const short = wanted.map((name = '') => shortName(name)).find(seenName)!;
    let name = short;
    for (let number = 2; !isFree(name); number++) name = `${short}${number}`;
    return name;
  }

  private find(isIt: (person: Person) => boolean): Account | undefined {
    return this.all().find(({ data }) => isIt(data.person));
  }
}
