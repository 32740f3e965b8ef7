import { dayOf } from '@/domain/basics/dates';
import { lookUp } from '@/domain/basics/lookUp';
import { sameId } from '@/domain/basics/same';
import type { Account, Row } from './account';
import { Accounts, type AccountsDependencies, type NewAccount } from './accounts';
import { createAnswerBody, toStoredAnswer } from './writeAnswers';
import { Faults, type Fault } from './faults';
import { readLibrary } from './library';
import { careProviderOf } from './careProviders';
import { PasswordThrottle } from './passwordThrottle';
import { hasSafeNames, readText } from './fields';
import { PublicRequests, readProviderLogin, type PublicRequestsDependencies } from './publicRequests';
import { randomToken } from './tokens';
import { logsBetween, readOfflineData, readPlanPage, views } from './views';
import { writes } from './writes';
import { dependentPlans } from './writes/dependentReads';
import { publicPlanPage } from './writes/sharedPlanWrites';
import { settingsKey } from './writes/accountWrites';
import { Refusal } from './writes/types';
import { timeAt } from '@/store/clocks';

interface ServiceDependencies extends AccountsDependencies, PublicRequestsDependencies {
  checkPassword(password: string, hash: string): boolean | Promise<boolean>;
}

interface AccountToAdd extends NewAccount {
  password?: string;
}

interface ServiceRequest {
  method: string;
  path: string;
  query?: Record<string, string | undefined>;
  body?: any;
  session?: string;
  /** IP address of the device. */
  sender?: string;
  /** Idempotency key of the write. A repeated write with the same key isn't applied again. */
  key?: string;
  /**
   * The fields that the user has changed in an existing record. All other fields in the body may be outdated.
   */
  changedFields?: string[];
}

export interface ServiceAnswer {
  status: number;
  body: unknown;
  /** The session to store in the cookies. Null deletes them. */
  newSession?: string | null;
}

const maxSessions = 50;

/** Normalizes a path: without "api/", doubled slashes, slashes at its ends, and in lower case. */
const normalizePath = (path: string): string =>
  path
    .toLowerCase()
    .replace(/\/+/g, '/')
    .replace(/^\/|\/$/g, '')
    .replace(/^api\//, '');

/** Turns a table by paths into a map by normalized paths, without their queries. */
const mapByPath = <T>(table: Record<string, T>): Map<string, T> =>
  new Map(Object.entries(table).map(([path, value]) => [normalizePath(path.split('?')[0]), value]));

const writesByPath = mapByPath(writes);
const viewsByPath = mapByPath(views);

const hour = 3_600_000;
/** For how long a phone may be offline before the service stops waiting for its logs. */
const maxOfflineTime = 4 * 24 * hour;

/** True for objects that aren't lists. */
const isRecord = (body: unknown): body is Row =>
  typeof body === 'object' && body !== null && !Array.isArray(body);

/** Turns a refusal into an answer. Throws all other errors, as they are faults of the service. */
function toRefusalAnswer(error: unknown): ServiceAnswer {
  if (!(error instanceof Refusal)) throw error;
  return { status: error.status, body: { error: error.message } };
}

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Answers a GET request of a signed-in user. Returns undefined for unknown paths. */
function answerGetRequest(
  account: Account,
  normalizedPath: string,
  query: ServiceRequest['query'] = {},
): unknown {
  if (normalizedPath === 'user/all_offline_data') return readOfflineData(account, query.last_online_date);
  if (normalizedPath === 'logs/log_data' && query.start_date) {
    return logsBetween(account, query.start_date, query.end_date);
  }
  if (normalizedPath === 'caregivers/user_log_data') return dependentPlans(account, query.user_id);
  const plan = /^stacks\/stack_all_info\/(\d+)$/.exec(normalizedPath)?.[1];
  if (plan) return readPlanPage(account, plan) ?? publicPlanPage(account, plan, query.provider_name);
  return readLibrary(account, normalizedPath, query) ?? viewsByPath.get(normalizedPath)?.(account, 0);
}

/** Returns the user's profile in the form that the app expects after signing in. */
function createUserRecord(account: Account): Row {
  const { userId, email, name, age, gender, img } = account.data.person;
  const settings = account.get('settings', settingsKey);
  return {
    user: name,
    user_id: userId,
    email,
    ci_session: '',
    isDark: settings?.isDark ?? false,
    gender,
    age,
    referral_code: careProviderOf(account)?.data.person.name ?? '',
    img,
    email_reminders: 0,
    user_lang: settings?.user_lang ?? 'en',
  };
}

/**
 * The app's web service, with all accounts in memory. The caller receives the requests and stores the
 * accounts.
 */
export class JournalService {
  private readonly accounts: Accounts;
  private readonly publicRequests: PublicRequests;
  private readonly faults = new Faults();
  private readonly passwordThrottle: PasswordThrottle;
  private readonly deferredAccounts = new Map<string, () => Promise<Account>>();
  private readonly firstSignIns = new Map<string, (metricUnit: 1 | 2) => void>();

  constructor(private readonly deps: ServiceDependencies) {
    this.accounts = new Accounts(deps);
    this.passwordThrottle = new PasswordThrottle(deps.now);
    this.publicRequests = new PublicRequests(this.accounts, deps);
  }

  allAccounts(): Account[] {
    return this.accounts.all();
  }

  findAccount(email: string): Account | undefined {
    return this.accounts.findByEmail(email);
  }

  /** Adds an account for development or a test. Doesn't check whether its address is free. */
  async addAccount(
    { password, ...person }: AccountToAdd,
    initialize?: (account: Account) => void,
  ): Promise<Account> {
    const passwordHash = password && (await this.deps.hashPassword(password));
    return this.accounts.add({ ...person, passwordHash }, initialize);
  }

  /** Returns the account that is signed in with this session. */
  findSignedIn(session: string | undefined): Account | undefined {
    return this.accounts.findBySession(session);
  }

  /** Marks the email address as proven in its account, if there is one. */
  proveEmail(email: string): void {
    const account = this.findAccount(email);
    if (account) this.accounts.proveEmail(account, email);
  }

  /** Returns what choosing a password by this link will change, or undefined if the link has expired. */
  readPasswordLink(token: string) {
    return this.publicRequests.readPasswordLink(token);
  }

  /**
   * Sets a new password. Returns who lost access to the journal by it, or undefined if the link has
   * expired or the password is too short. `keptKeys` names the viewers who keep their access.
   */
  choosePassword(token: string, password: string, keptKeys?: string[]) {
    return this.publicRequests.choosePassword(token, password, keptKeys);
  }

  /** Creates the account when somebody first signs in to it, as filling it takes a while. */
  addAccountOnSignIn(person: AccountToAdd, fill: (account: Account) => void): void {
    let account: Promise<Account> | undefined;
    this.deferredAccounts.set(person.email, () => (account ??= this.addAccount(person, fill)));
  }

  /**
   * Calls `handler` once, at the first sign-in that tells the phone's unit of weight: 1 for pounds, 2
   * for kilograms.
   */
  onFirstSignIn(email: string, handler: (metricUnit: 1 | 2) => void): void {
    this.firstSignIns.set(email, handler);
  }

  /** Adds a fault to the next requests, for tests: an error, a late answer … `{}` removes all faults. */
  injectFault(fault: Fault): void {
    this.faults.add(fault);
  }

  /** Answers a request. Applies the next injected fault for its path, if there is any. */
  async handle(request: ServiceRequest): Promise<ServiceAnswer> {
    const fault = this.faults.take(normalizePath(request.path));
    const account = this.accounts.findBySession(request.session);
    if (fault.loseSession && account) this.endSession(account, request.session!);
    if (fault.fail) return { status: fault.fail, body: { error: 'A fault, as asked for' } };
    if (fault.twice) await this.answerRequest(request);
    const answer = await this.answerRequest(request);
    if (fault.late) await wait(fault.late);
    return answer;
  }

  /** Answers a request, without any fault. All but the public ones need a session. */
  private async answerRequest(request: ServiceRequest): Promise<ServiceAnswer> {
    const { method, path, session, body } = request;
    const normalizedPath = normalizePath(path);
    if (!hasSafeNames(body))
      return toRefusalAnswer(new Refusal(400, 'A field has a name that no field can have'));
    if (method === 'POST') {
      const publicAnswer = await this.answerPublicRequest(normalizedPath, request).catch(toRefusalAnswer);
      if (publicAnswer) return publicAnswer;
    }
    const account = this.accounts.findBySession(session);
    if (!account || !session) return { status: 401, body: { error: 'Please sign in' } };
    if (normalizedPath === 'auth/logout') {
      this.endSession(account, session);
      return { status: 200, body: { data: 1 }, newSession: null };
    }
    return this.answerAccountRequest(account, normalizedPath, request);
  }

  /** Answers requests that need no session. Returns undefined for all others. */
  private async answerPublicRequest(
    normalizedPath: string,
    { body = {}, session, sender }: ServiceRequest,
  ): Promise<ServiceAnswer | undefined> {
    if (!isRecord(body)) throw new Refusal(400, 'The body has to be a record');
    if (normalizedPath === 'auth/login') return this.signIn(body, session, sender);
    const answer = await this.publicRequests.answer(normalizedPath, body);
    return answer && { status: 200, body: answer };
  }

  /** Answers a request of a signed-in user. The status is 404 for unknown paths. */
  private answerAccountRequest(
    account: Account,
    normalizedPath: string,
    request: ServiceRequest,
  ): ServiceAnswer {
    const { method, path, query } = request;
    if (normalizedPath === 'user/all_offline_data') this.updateLastSent(account, request.session!);
    try {
      const answer =
        method === 'POST'
          ? this.write(account, normalizedPath, request)
          : answerGetRequest(account, normalizedPath, query);
      return answer === undefined
        ? { status: 404, body: { error: `There is no ${method} ${path}` } }
        : // Deleting an account ends its sessions.
          { status: 200, body: answer, ...(account.data.sessions.length === 0 && { newSession: null }) };
    } catch (error) {
      return toRefusalAnswer(error);
    }
  }

  /**
   * Notes that the phone has nothing left to send, at most once an hour. Caregivers see that time, and
   * know that missing logs are really missing. If another phone sent the last log, it may have more to
   * send: then the time is noted only if the one before is four days old.
   */
  private updateLastSent({ data }: Account, session: string): void {
    const now = this.deps.now();
    const isOtherPhone = data.loggedBy !== session && data.sessions.includes(data.loggedBy ?? '');
    const sinceLastSent = data.lastSent ? now.getTime() - new Date(data.lastSent).getTime() : Infinity;
    if (sinceLastSent < (isOtherPhone ? maxOfflineTime : hour)) return;
    this.accounts.transaction(() => {
      data.lastSent = now.toISOString();
      if (isOtherPhone) data.loggedBy = session;
    });
  }

  /**
   * Applies a write in a transaction. If its idempotency key is known, it only repeats the answer.
   * Returns undefined for unknown paths.
   */
  private write(account: Account, normalizedPath: string, request: ServiceRequest): unknown {
    const { body, key, changedFields, session } = request;
    const write = writesByPath.get(normalizedPath);
    if (!write) return undefined;
    const stored = key === undefined ? undefined : lookUp(account.data.answers ?? {}, key);
    if (stored) return createAnswerBody(account, stored);
    return this.accounts.transaction(() => {
      const { version, person, tables } = account.data;
      const { logs: logsBefore } = tables;
      const answer = toStoredAnswer(write(account, body ?? {}, changedFields));
      const isChanged = version !== account.data.version || person !== account.data.person;
      if (isChanged) account.data.lastSent = this.deps.now().toISOString();
      const { logs } = account.data.tables;
      if (logs && logs !== logsBefore) account.data.loggedBy = session;
      // Only successful writes are stored, as a refused one may succeed later.
      if (key !== undefined && isChanged) account.data.answers = { ...account.data.answers, [key]: answer };
      return createAnswerBody(account, answer);
    });
  }

  /**
   * Signs in. With a sign-in provider, this may create the account. Phones do this at every start and
   * keep their session then. Other phones stay signed in, up to 50 sessions.
   */
  private async signIn(login: Row, session?: string, sender?: string): Promise<ServiceAnswer> {
    const signedInAccount = this.accounts.findBySession(session);
    const account = login.provider_name
      ? await this.checkProviderLogin(login, signedInAccount)
      : await this.checkPasswordLogin(login, signedInAccount, sender);
    if (account === 'later') {
      return { status: 429, body: { status: 0, error_msg: 'Too many tries. Please wait a minute.' } };
    }
    if (!account) {
      return { status: 200, body: { status: 0, error_msg: 'The email address or the password is wrong.' } };
    }
    const isRenewed = account.data.sessions.includes(session ?? '');
    const newSession = isRenewed ? session : randomToken();
    if (!isRenewed) {
      this.accounts.transaction(() => {
        account.data.sessions = [...account.data.sessions, newSession!].slice(-maxSessions);
      });
    }
    this.saveUnitsAndTimeZone(account, login);
    // The session is sent only in cookies, so `remember` stays empty.
    return { status: 200, body: { status: 1, remember: '', user: createUserRecord(account) }, newSession };
  }

  /**
   * Stores the phone's unit of weight and time zone, which caregivers need to read the journal, and the
   * day on which the clock time changed. Calls the handler of `onFirstSignIn` if the account had no unit
   * before.
   */
  private saveUnitsAndTimeZone(account: Account, login: Row): void {
    const { person } = account.data;
    const metricUnit = ([1, 2] as const).find((unit) => sameId(unit, login.metric_unit)) ?? person.metricUnit;
    const sentTimeZone = readText(login, 'time_zone');
    const timeZone = timeAt(sentTimeZone) ? sentTimeZone : person.timeZone;
    if (metricUnit === person.metricUnit && timeZone === person.timeZone) return;
    const time = this.deps.now();
    const [before, now] = [timeAt(person.timeZone, time), timeAt(timeZone, time)];
    // Another time zone with the same clock time changes nothing.
    const arrivedOn = before && now && before !== now ? dayOf(now) : person.arrivedOn;
    this.accounts.transaction(() => {
      account.data.person = { ...person, metricUnit, timeZone, arrivedOn };
      if (metricUnit && !person.metricUnit) this.firstSignIns.get(person.email)?.(metricUnit);
    });
  }

  /**
   * Returns the account if the password is right, or "later" if too many attempts are waiting. Undefined
   * for a wrong password or an unknown address. A phone that is signed in to the account never has to
   * wait.
   */
  private async checkPasswordLogin(
    login: Row,
    signedInAccount: Account | undefined,
    sender?: string,
  ): Promise<Account | undefined | 'later'> {
    const [email, password] = [readText(login, 'email'), readText(login, 'password')];
    const account = await this.findOrCreateAccount(email);
    if (!account) this.requireAllAccounts();
    const hash = account?.data.person.passwordHash;
    if (!hash) return undefined;
    const check = async () => this.deps.checkPassword(password, hash);
    // A signed-in phone isn't delayed while somebody else guesses the password.
    const isRight =
      account === signedInAccount
        ? await check()
        : await this.passwordThrottle.check({ userId: account.userId, sender }, password, check);
    if (isRight === 'later') return isRight;
    // The password may have changed during the check, or the account may be deleted.
    return isRight && account.data.person.passwordHash === hash ? account : undefined;
  }

  /**
   * Refuses the sign-in if the file of any account is damaged. With "wrong password", the phone would delete
   * its journal, which may be the only good copy.
   */
  private requireAllAccounts(): void {
    if (!this.accounts.couldReadAll()) throw new Refusal(503, 'Please try again later');
  }

  /** Finds an account by its email address. Creates it if it was added with `addAccountOnSignIn`. */
  private async findOrCreateAccount(email: string): Promise<Account | undefined> {
    await this.deferredAccounts.get(email)?.();
    return this.accounts.findByEmail(email);
  }

  /**
   * Finds the account of a user at a sign-in provider, or creates it. Returns undefined if the
   * provider's token is invalid, or another account has the same email address. A signed-in phone needs
   * no token to renew its session, as these tokens expire soon.
   */
  private async checkProviderLogin(
    login: Row,
    signedInAccount: Account | undefined,
  ): Promise<Account | undefined> {
    const profile: Row = isRecord(login.user_profile) ? login.user_profile : {};
    const { provider, confirmed: person } = readProviderLogin(login, readText(profile, 'email'));
    const known = this.accounts.findByProviderKey(provider);
    if (known) {
      if (person?.isEmailProven) this.accounts.proveEmail(known, person.email);
      return person || known === signedInAccount ? known : undefined;
    }
    if (!person) this.requireAllAccounts();
    if (!person || this.accounts.findByEmail(person.email)) return undefined;
    return this.accounts.add({ ...person, name: readText(profile, 'name') });
  }

  private endSession(account: Account, session: string): void {
    this.accounts.transaction(() => {
      account.data.sessions = account.data.sessions.filter((other) => other !== session);
    });
  }
}
