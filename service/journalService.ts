import { dayOf } from '@/domain/basics/dates';
import { own } from '@/domain/basics/own';
import { sameId } from '@/domain/basics/same';
import type { Account, Row } from './account';
import { Accounts, type AccountNeeds, type NewAccount } from './accounts';
import { bodyOf, keptAnswer } from './answers';
import { Faults, type Fault } from './faults';
import { readLibrary } from './library';
import { providerOf } from './careProviders';
import { PasswordTries } from './passwordTries';
import { isReadable, textIn } from './fields';
import { OpenRequests, personAtProvider, type OpenRequestNeeds } from './openRequests';
import { randomToken } from './tokens';
import { logsBetween, offlineData, planPage, views } from './views';
import { writes } from './writes';
import { dependentPlans } from './writes/dependentReads';
import { publicPlanPage } from './writes/sharedPlanWrites';
import { settingsKey } from './writes/accountWrites';
import { Refusal } from './writes/types';
import { timeAt } from '@/store/clocks';

interface ServiceNeeds extends AccountNeeds, OpenRequestNeeds {
  checkPassword(password: string, hash: string): boolean | Promise<boolean>;
}

interface PersonToAdd extends NewAccount {
  password?: string;
}

interface ServiceRequest {
  method: string;
  path: string;
  query?: Record<string, string | undefined>;
  body?: any;
  session?: string;
  /** The address of the device that it came from. */
  sender?: string;
  /** The write's own key: it is done once, however often it comes. */
  key?: string;
  /** What the person changed in a known record; the rest of the body is as their phone knew it. */
  changedFields?: string[];
}

export interface ServiceAnswer {
  status: number;
  body: unknown;
  /** A new session for the cookies to hold, or null for none any more. */
  newSession?: string | null;
}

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

const hour = 3_600_000;
/** So long may somebody be at a lake without a connection. */
const longSilence = 4 * 24 * hour;

const isRecord = (body: unknown): body is Row =>
  typeof body === 'object' && body !== null && !Array.isArray(body);

/** The answer to what is wrong with a request. Any other failure is ours. */
function refusalOf(error: unknown): ServiceAnswer {
  if (!(error instanceof Refusal)) throw error;
  return { status: error.status, body: { error: error.message } };
}

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

function read(account: Account, address: string, query: ServiceRequest['query'] = {}): unknown {
  if (address === 'user/all_offline_data') return offlineData(account, query.last_online_date);
  if (address === 'logs/log_data' && query.start_date) {
    return logsBetween(account, query.start_date, query.end_date);
  }
  if (address === 'caregivers/user_log_data') return dependentPlans(account, query.user_id);
  const plan = /^stacks\/stack_all_info\/(\d+)$/.exec(address)?.[1];
  if (plan) return planPage(account, plan) ?? publicPlanPage(account, plan, query.provider_name);
  return readLibrary(account, address, query) ?? viewAt.get(address)?.(account, 0);
}

function userRecord(account: Account): Row {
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
    referral_code: providerOf(account)?.data.person.name ?? '',
    img,
    email_reminders: 0,
    user_lang: settings?.user_lang ?? 'en',
  };
}

/**
 * The app's web service with all accounts in memory: requests in, answers out. How requests arrive and where
 * accounts are kept is its caller's business.
 */
export class JournalService {
  private readonly people: Accounts;
  private readonly openRequests: OpenRequests;
  private readonly faults = new Faults();
  private readonly tries: PasswordTries;
  private readonly laterAccounts = new Map<string, () => Promise<Account>>();
  private readonly firstSignIns = new Map<string, (metricUnit: 1 | 2) => void>();

  constructor(private readonly needs: ServiceNeeds) {
    this.people = new Accounts(needs);
    this.tries = new PasswordTries(needs.now);
    this.openRequests = new OpenRequests(this.people, needs);
  }

  accounts(): Account[] {
    return this.people.all();
  }

  accountOf(email: string): Account | undefined {
    return this.people.withEmail(email);
  }

  async addAccount(
    { password, ...person }: PersonToAdd,
    fill?: (account: Account) => void,
  ): Promise<Account> {
    const passwordHash = password && (await this.needs.hashPassword(password));
    return this.people.add({ ...person, passwordHash }, fill);
  }

  /** Whoever is signed in. */
  accountIn(session: string | undefined): Account | undefined {
    return this.people.withSession(session);
  }

  proveEmail(email: string): void {
    const account = this.accountOf(email);
    if (account) this.people.proveEmail(account, email);
  }

  passwordLink(token: string) {
    return this.openRequests.passwordLink(token);
  }

  choosePassword(token: string, password: string, stay?: string[]) {
    return this.openRequests.choosePassword(token, password, stay);
  }

  /** Makes the account when somebody first signs in: for one that takes a while to fill. */
  addAccountLater(person: PersonToAdd, fill: (account: Account) => void): void {
    let made: Promise<Account> | undefined;
    this.laterAccounts.set(person.email, () => (made ??= this.addAccount(person, fill)));
  }

  /** Calls `act` when somebody first signs in there, with the units of their phone. */
  onFirstSignIn(email: string, act: (metricUnit: 1 | 2) => void): void {
    this.firstSignIns.set(email, act);
  }

  /** Makes the service misbehave from now on. */
  misbehave(fault: Fault): void {
    this.faults.add(fault);
  }

  async handle(request: ServiceRequest): Promise<ServiceAnswer> {
    const fault = this.faults.take(addressOf(request.path));
    const account = this.people.withSession(request.session);
    if (fault.loseSession && account) this.endSession(account, request.session!);
    if (fault.fail) return { status: fault.fail, body: { error: 'A fault, as asked for' } };
    if (fault.twice) await this.answerTo(request);
    const answer = await this.answerTo(request);
    if (fault.late) await wait(fault.late);
    return answer;
  }

  private async answerTo(request: ServiceRequest): Promise<ServiceAnswer> {
    const { method, path, session, body } = request;
    const address = addressOf(path);
    if (!isReadable(body)) return refusalOf(new Refusal(400, 'A field has a name that no field can have'));
    if (method === 'POST') {
      const open = await this.answerToAnybody(address, request).catch(refusalOf);
      if (open) return open;
    }
    const account = this.people.withSession(session);
    if (!account || !session) return { status: 401, body: { error: 'Please sign in' } };
    if (address === 'auth/logout') {
      this.endSession(account, session);
      return { status: 200, body: { data: 1 }, newSession: null };
    }
    return this.answerFor(account, address, request);
  }

  private async answerToAnybody(
    address: string,
    { body = {}, session, sender }: ServiceRequest,
  ): Promise<ServiceAnswer | undefined> {
    if (!isRecord(body)) throw new Refusal(400, 'The body has to be a record');
    if (address === 'auth/login') return this.signIn(body, session, sender);
    const answer = await this.openRequests.answer(address, body);
    return answer && { status: 200, body: answer };
  }

  private answerFor(account: Account, address: string, request: ServiceRequest): ServiceAnswer {
    const { method, path, query } = request;
    if (address === 'user/all_offline_data') this.noteContact(account, request.session!);
    try {
      const answer =
        method === 'POST' ? this.write(account, address, request) : read(account, address, query);
      return answer === undefined
        ? { status: 404, body: { error: `There is no ${method} ${path}` } }
        : // Who deletes their account has no session any more.
          { status: 200, body: answer, ...(account.data.sessions.length === 0 && { newSession: null }) };
    } catch (error) {
      return refusalOf(error);
    }
  }

  /**
   * A phone that asks for what is new sends all it has: who follows along may count what is missing as missed. Once an hour
   * is enough, as each time their pages read all anew. It tells nothing of another phone, with which the person logs: that
   * one may still have something to send, unless it has been silent for long.
   */
  private noteContact({ data }: Account, session: string): void {
    const now = this.needs.now();
    const isOther = data.loggedBy !== session && data.sessions.includes(data.loggedBy ?? '');
    const silence = data.lastSent ? now.getTime() - new Date(data.lastSent).getTime() : Infinity;
    if (silence < (isOther ? longSilence : hour)) return;
    this.people.change(() => {
      data.lastSent = now.toISOString();
      if (isOther) data.loggedBy = session;
    });
  }

  private write(account: Account, address: string, request: ServiceRequest): unknown {
    const { body, key, changedFields, session } = request;
    const write = writeAt.get(address);
    if (!write) return undefined;
    const before = key === undefined ? undefined : own(account.data.answers ?? {}, key);
    if (before) return bodyOf(account, before);
    return this.people.change(() => {
      const { version, person, tables } = account.data;
      const { logs: logsBefore } = tables;
      const answer = keptAnswer(write(account, body ?? {}, changedFields));
      const isChanged = version !== account.data.version || person !== account.data.person;
      if (isChanged) account.data.lastSent = this.needs.now().toISOString();
      const { logs } = account.data.tables;
      if (logs && logs !== logsBefore) account.data.loggedBy = session;
      // A refusal is not kept: the same write may be right another time.
      if (key !== undefined && isChanged) account.data.answers = { ...account.data.answers, [key]: answer };
      return bodyOf(account, answer);
    });
  }

  /** A phone renews its login with every start: it keeps its session, and nobody else's ends for it. */
  private async signIn(login: Row, session?: string, sender?: string): Promise<ServiceAnswer> {
    const present = this.people.withSession(session);
    const account = login.provider_name
      ? await this.accountAtProvider(login, present)
      : await this.accountWithPassword(login, present, sender);
    if (account === 'later') {
      return { status: 429, body: { status: 0, error_msg: 'Too many tries. Please wait a minute.' } };
    }
    if (!account) {
      return { status: 200, body: { status: 0, error_msg: 'The email address or the password is wrong.' } };
    }
    const isRenewed = account.data.sessions.includes(session ?? '');
    const newSession = isRenewed ? session : randomToken();
    if (!isRenewed) {
      this.people.change(() => {
        account.data.sessions = [...account.data.sessions, newSession!].slice(-sessionsKept);
      });
    }
    this.noteHabits(account, login);
    // The session travels in its cookies only.
    return { status: 200, body: { status: 1, remember: '', user: userRecord(account) }, newSession };
  }

  /** Whoever looks after the person reads their weight in their unit, and their times by their clocks. */
  private noteHabits(account: Account, login: Row): void {
    const { person } = account.data;
    const metricUnit = ([1, 2] as const).find((unit) => sameId(unit, login.metric_unit)) ?? person.metricUnit;
    const place = textIn(login, 'time_zone');
    const timeZone = timeAt(place) ? place : person.timeZone;
    if (metricUnit === person.metricUnit && timeZone === person.timeZone) return;
    const time = this.needs.now();
    const [before, now] = [timeAt(person.timeZone, time), timeAt(timeZone, time)];
    // A train to Paris changes nothing.
    const arrivedOn = before && now && before !== now ? dayOf(now) : person.arrivedOn;
    this.people.change(() => {
      account.data.person = { ...person, metricUnit, timeZone, arrivedOn };
      if (metricUnit && !person.metricUnit) this.firstSignIns.get(person.email)?.(metricUnit);
    });
  }

  private async accountWithPassword(
    login: Row,
    present: Account | undefined,
    sender?: string,
  ): Promise<Account | undefined | 'later'> {
    const [email, password] = [textIn(login, 'email'), textIn(login, 'password')];
    const account = await this.accountWith(email);
    if (!account) this.checkWhole();
    const hash = account?.data.person.passwordHash;
    if (!hash) return undefined;
    const check = async () => this.needs.checkPassword(password, hash);
    // Whoever guesses must not keep out the phones that are in.
    const isRight =
      account === present
        ? await check()
        : await this.tries.add({ userId: account.userId, sender }, password, check);
    if (isRight === 'later') return isRight;
    // Another one may have been chosen meanwhile, or the account deleted.
    return isRight && account.data.person.passwordHash === hash ? account : undefined;
  }

  /** A phone takes "no" for a new password, and forgets the journal: it may have the one good copy of a damaged account. */
  private checkWhole(): void {
    if (!this.people.areWhole()) throw new Refusal(503, 'Please try again later');
  }

  private async accountWith(email: string): Promise<Account | undefined> {
    await this.laterAccounts.get(email)?.();
    return this.people.withEmail(email);
  }

  /**
   * An account of its own for each provider's user: nobody gets into one that has a password this way. The provider's
   * word runs out soon: a renewal rests on the session.
   */
  private async accountAtProvider(login: Row, present: Account | undefined): Promise<Account | undefined> {
    const profile: Row = isRecord(login.user_profile) ? login.user_profile : {};
    const { provider, word: person } = personAtProvider(login, textIn(profile, 'email'));
    const known = this.people.withProvider(provider);
    if (known) {
      if (person?.isEmailProven) this.people.proveEmail(known, person.email);
      return person || known === present ? known : undefined;
    }
    if (!person) this.checkWhole();
    if (!person || this.people.withEmail(person.email)) return undefined;
    return this.people.add({ ...person, name: textIn(profile, 'name') });
  }

  private endSession(account: Account, session: string): void {
    this.people.change(() => {
      account.data.sessions = account.data.sessions.filter((other) => other !== session);
    });
  }
}
