import { settingsAtStart } from './startSettings';
import { Account, newAccountData, type AccountData, type Person, type Row } from './account';
import { Faults, type Fault } from './faults';
import { logDays, offlineData, planPage, views } from './views';
import { changeSettings, settingsKey } from './writes/accountWrites';
import { createOpenRequests } from './openRequests';
import { Refusal } from './writes/types';
import { writes } from './writes';

export interface ServiceNeeds {
  now(): Date;
  /** Numbers from 1000001 on; without it the service counts on from the last one given. */
  newId?(): number;
  newToken?(): string;
  hashPassword(password: string): string | Promise<string>;
  checkPassword(password: string, hash: string): boolean | Promise<boolean>;
  /** What was kept of an earlier run. */
  accounts?: AccountData[];
  /** Writes to somebody who forgot their password: the token lets them choose a new one. */
  sendPasswordLink?(email: string, token: string): void;
  /** Told of each account whose data changed. */
  onChange?(data: AccountData): void;
}

export interface ServiceRequest {
  method: string;
  path: string;
  query?: Record<string, string | undefined>;
  body?: any;
  session?: string;
}

export interface ServiceAnswer {
  status: number;
  body: unknown;
  /** A new session for the cookies to hold, or null for none any more. */
  newSession?: string | null;
}

export interface NewAccount {
  email: string;
  password?: string;
  name: string;
  provider?: string;
  /** For somebody whom other accounts know already. */
  userId?: number;
}

const firstUserId = 100_001;
const lastIdBefore = 1_000_000;
const sessionsKept = 50;

/** One address has many spellings: doubled and final slashes, capitals, with "api/" in front or without. */
const addressOf = (path: string): string =>
  path
    .toLowerCase()
    .replace(/\/+/g, '/')
    .replace(/^\/|\/$/g, '')
    .replace(/^api\//, '');

const byAddress = <T>(table: Record<string, T>): Map<string, T> =>
  new Map(Object.entries(table).map(([path, value]) => [addressOf(path.split('?')[0]), value]));

const writeAt = byAddress(writes);
const viewAt = byAddress(views);

function randomToken(): string {
  const bytes = globalThis.crypto.getRandomValues(new Uint8Array(24));
  return [...bytes].map((byte) => byte.toString(16).padStart(2, '0')).join('');
}

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * The app's web service with all accounts in memory: requests in, answers out. How requests arrive and where
 * accounts are kept is its caller's business.
 */
export function createJournalService(needs: ServiceNeeds) {
  const accounts = new Map<number, Account>();
  const faults = new Faults();
  let lastId = Math.max(lastIdBefore, ...(needs.accounts ?? []).map((data) => data.lastId));
  const tools = {
    now: needs.now,
    newId: needs.newId ?? (() => ++lastId),
    accounts: () => [...accounts.values()],
  };
  const newToken = needs.newToken ?? randomToken;
  for (const data of needs.accounts ?? []) accounts.set(data.person.userId, new Account(data, tools));

  const find = (isIt: (person: Person) => boolean): Account | undefined =>
    [...accounts.values()].find(({ data }) => isIt(data.person));
  const accountOf = (email: string): Account | undefined => {
    const address = email.trim().toLowerCase();
    // Who came through a provider may have kept theirs private.
    return address ? find((person) => person.email.toLowerCase() === address) : undefined;
  };

  const kept = ({ data }: Account): void => needs.onChange?.(data);

  /** `fill` gives the account what it begins with. */
  async function addAccount(
    { email, password, name, provider, userId: ownId }: NewAccount,
    fill?: (account: Account) => void,
  ): Promise<Account> {
    const passwordHash = password === undefined ? null : await needs.hashPassword(password);
    const userId = ownId ?? Math.max(firstUserId - 1, ...accounts.keys()) + 1;
    const person = {
      userId,
      email,
      name,
      passwordHash,
      provider,
      age: '',
      gender: null,
      img: 0,
      referralCode: '',
    };
    const account = new Account(newAccountData(person, needs.now().getTime().toString(36)), tools);
    changeSettings(account, settingsAtStart());
    fill?.(account);
    accounts.set(userId, account);
    kept(account);
    return account;
  }

  const { requests: openRequests, choosePassword } = createOpenRequests({
    now: needs.now,
    accounts: () => [...accounts.values()],
    accountOf,
    addAccount,
    newToken,
    hashPassword: needs.hashPassword,
    kept,
    sendPasswordLink: needs.sendPasswordLink,
  });

  /** Changes an account as a whole or, when `work` fails, not at all. */
  function change<T>(account: Account, work: () => T): T {
    const { data } = account;
    const before = { ...data, tables: { ...data.tables } };
    try {
      return work();
    } catch (error) {
      // Versions and ids are never given twice.
      Object.assign(data, before, { version: data.version, lastId: data.lastId });
      throw error;
    } finally {
      if (
        data.version !== before.version ||
        data.person !== before.person ||
        data.sessions !== before.sessions
      ) {
        kept(account);
      }
    }
  }

  async function signIn(body: Row): Promise<ServiceAnswer> {
    const account = body.provider_name ? await accountAtProvider(body) : accountOf(String(body.email ?? ''));
    const { passwordHash } = account?.data.person ?? {};
    const isTheirs =
      Boolean(body.provider_name) ||
      Boolean(passwordHash && (await needs.checkPassword(String(body.password ?? ''), passwordHash)));
    if (!account || !isTheirs) {
      return { status: 200, body: { status: 0, error_msg: 'The e-mail address or the password is wrong.' } };
    }
    const newSession = newToken();
    change(account, () => {
      account.data.sessions = [...account.data.sessions, newSession].slice(-sessionsKept);
    });
    // The session travels in its cookies only.
    return { status: 200, body: { status: 1, remember: '', user: userRecord(account) }, newSession };
  }

  /** An account of its own for each provider's user: nobody gets into one that has a password this way. */
  async function accountAtProvider({
    provider_name,
    provider_id,
    user_profile,
  }: Row): Promise<Account | undefined> {
    if (!provider_id) return undefined;
    const provider = `${provider_name}|${provider_id}`;
    const email = String(user_profile?.email ?? '');
    const known = find((person) => person.provider === provider);
    if (known || (email && accountOf(email))) return known;
    return addAccount({ email, name: String(user_profile?.name ?? email.split('@')[0]), provider });
  }

  function userRecord(account: Account): Row {
    const { userId, email, name, age, gender, img, referralCode } = account.data.person;
    const settings = account.get('settings', settingsKey);
    return {
      user: name,
      user_id: userId,
      email,
      ci_session: '',
      isDark: settings?.isDark ?? false,
      gender,
      age,
      referral_code: referralCode,
      img,
      email_reminders: 0,
      user_lang: settings?.user_lang ?? 'en',
    };
  }

  const signedIn = (session: string | undefined): Account | undefined =>
    session ? [...accounts.values()].find(({ data }) => data.sessions.includes(session)) : undefined;

  function endSession(account: Account, session: string): void {
    change(account, () => {
      account.data.sessions = account.data.sessions.filter((other) => other !== session);
    });
  }

  function read(account: Account, address: string, query: ServiceRequest['query'] = {}): unknown {
    if (address === 'user/all_offline_data') return offlineData(account, query.last_online_date);
    if (address === 'logs/log_data' && query.start_date) {
      const { start_date: start, end_date: end = '9999' } = query;
      const entries = account
        .rows<any>('logs')
        .filter(({ date_time }) => date_time >= start && date_time < end);
      return logDays(entries);
    }
    const plan = /^stacks\/stack_all_info\/(\d+)$/.exec(address)?.[1];
    return plan ? planPage(account, plan) : viewAt.get(address)?.(account, 0);
  }

  async function answerTo({ method, path, query, body, session }: ServiceRequest): Promise<ServiceAnswer> {
    const address = addressOf(path);
    if (method === 'POST' && address === 'auth/login') return signIn(body ?? {});
    const openRequest = method === 'POST' && openRequests[address];
    if (openRequest) return { status: 200, body: await openRequest(body ?? {}) };
    const account = signedIn(session);
    if (!account || !session) return { status: 401, body: { error: 'Please sign in' } };
    if (address === 'auth/logout') {
      endSession(account, session);
      return { status: 200, body: { data: 1 }, newSession: null };
    }
    try {
      const write = writeAt.get(address);
      const known =
        method === 'POST'
          ? write && change(account, () => write(account, body ?? {}))
          : read(account, address, query);
      return known === undefined
        ? { status: 404, body: { error: `There is no ${method} ${path}` } }
        : { status: 200, body: known };
    } catch (error) {
      const status = error instanceof Refusal ? error.status : 500;
      return { status, body: { error: error instanceof Error ? error.message : String(error) } };
    }
  }

  async function handle(request: ServiceRequest): Promise<ServiceAnswer> {
    const fault = faults.take(addressOf(request.path));
    const account = signedIn(request.session);
    if (fault.loseSession && account) endSession(account, request.session!);
    if (fault.fail) return { status: fault.fail, body: { error: 'A fault, as asked for' } };
    if (fault.twice) await answerTo(request);
    const answer = await answerTo(request);
    if (fault.late) await wait(fault.late);
    return answer;
  }

  return {
    handle,
    addAccount,
    accountOf,
    choosePassword,
    accounts: () => [...accounts.values()],
    /** Makes the service misbehave from now on. */
    misbehave: (fault: Fault) => faults.add(fault),
  };
}

export type JournalService = ReturnType<typeof createJournalService>;
