import { apiEndpoints } from '@/config/apiEndpoints';
import { flavourConstants } from '@/config/flavourConstants';
import { ownLanguage } from '@/domain/records/ownLanguage';
import type { UserDetail } from '@/domain/records/records';
import { failureOf, isPassing, type HttpClient } from './httpClient';
import type { Journal } from './journal/Journal';
import { quarantinePrefix, lastOnlineDateKey } from './journal/rowKeys';
import type { RowChanges } from './journal/StoredRows';
import { parseStoredWrite, type WaitingWrite } from './journal/WriteQueue';

interface SecretStore {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

interface EmailCredentials {
  email: string;
  password: string;
}

interface ProviderCredentials {
  provider_id: string;
  provider_name: string;
  fcm_token: string;
  user_profile: Record<string, unknown>;
  /** The provider's signed word for it, at a sign-in by the person's own hand. */
  provider_token?: string;
}

export type Credentials = EmailCredentials | ProviderCredentials;

/** What the service wants to know of the phone at a sign-in. */
export interface LoginFacts {
  fcm_token: string;
  platform_type: string;
  metric_unit: 1 | 2;
  app_v: number;
  /** Whoever looks after the person reads their times by it: "Europe/Berlin". */
  time_zone: string;
  u_city: string;
  u_geo: string;
}

export type SignInResult =
  | { outcome: 'signedIn'; user: UserDetail }
  /** The service refused the credentials; `message` is its own text, if it gave one. */
  | { outcome: 'refused'; message?: string }
  | { outcome: 'unreachable' };

type Renewal = 'renewed' | 'refused' | 'unreachable';

const userKey = 'userDetail';
const loginKey = 'isLogin';
const emailKey = 'email';
const passwordSecret = 'passcode';
const providerSecret = 'applefacebookLogin';
const logoutWaitingKey = 'logoutWaiting';
const pictureWrites: string[] = ['api/user/update_avatar_id', apiEndpoints.UPLOAD_IMAGE_ENDPOINT];
const backupRows = 'backup/';
const checkInKey = 'pendingCheckIn';
/** What waits on this phone for the person's next sign-in, besides their writes. */
const keptKeys = [checkInKey, 'healthHere'] as const;
const photoRows = 'photo/';

/**
 * Everything stored for one person. The phone's own settings and the writes kept for later stay, and so does the
 * e-mail address, for the next sign-in to offer.
 */
const userKeys = [
  userKey,
  loginKey,
  'usePassword',
  lastOnlineDateKey,
  'requestStack',
  checkInKey,
  'stopwatches',
  'photoFor',
  'photoForReport',
  'photoForPage',
  'begunAssessment',
  'hardDay',
  'cities_cache',
  'isPharmacySaved',
  'localWizard',
  'wizardScreen',
  'logEntryCreated',
  'lastCheckIn',
  'lastNudge',
  'leftOut',
  'launchTime',
  'addCaregiverCount',
  'appointmentScheduled',
  'isSiriActive',
  'siriButtonsData',
  'isSiriButtonKeepShowing',
  'healthHere',
  'fitbitEnded',
  'integrationLastSynceDate',
  'isAppleHealthActive',
  'healthKitToggles',
];

const isEmail = (credentials: Credentials): credentials is EmailCredentials => 'password' in credentials;

interface SessionNeeds {
  journal: Journal;
  client: HttpClient;
  secrets: SecretStore;
  loginFacts(): LoginFacts;
  /** Those that were made for other apps to read, of exports and pictures. */
  removeCopies?(): Promise<void>;
  /** Ends what the person has signed in to with this phone besides. */
  leaveOthers?(): Promise<void>;
  report?(problem: string): void;
}

/**
 * The login of the person. The session itself lives in the platform's cookie store, the credentials for renewing
 * it in secure storage; what is stored in the open names the person and nothing more.
 */
export class Session {
  private renewing: Promise<boolean> | null = null;
  private loggingOut: Promise<void> | null = null;
  private isEnding = false;
  /** What the last try came to. After a refusal only the person can sign in again. */
  renewal: Renewal = 'renewed';
  /** The service said no to the stored password: it was changed elsewhere, perhaps because this phone is lost. */
  isPasswordRefused = false;

  constructor(private readonly needs: SessionNeeds) {}

  async storedUser(): Promise<UserDetail | null> {
    const { owner, isSignedIn } = await this.journalOwner();
    return isSignedIn ? owner : null;
  }

  /** Whose journal this is, be it that their sign-out was cut off. */
  private async journalOwner(): Promise<{ owner: UserDetail | null; isSignedIn: boolean }> {
    const { [userKey]: text, [loginKey]: login } = await this.needs.journal.storage.getMany([
      userKey,
      loginKey,
    ]);
    try {
      return { owner: text ? (JSON.parse(text) as UserDetail) : null, isSignedIn: Boolean(login) };
    } catch {
      return { owner: null, isSignedIn: false };
    }
  }

  /**
   * Signs a person in. Their records and the writes that they had left are fetched afterwards, see `fetchRecords`.
   * Without an `age` of theirs, the service's holds.
   */
  async signIn(credentials: Credentials, age?: number | string): Promise<SignInResult> {
    // Each answer sets the login cookies: the last one has to be this one.
    await this.renewing;
    await this.finishLogout();
    const answer = await this.login(credentials);
    if (answer === 'unreachable') return { outcome: 'unreachable' };
    if (!isAccepted(answer)) return { outcome: 'refused', message: answer?.error_msg };
    this.isPasswordRefused = false;
    this.renewal = 'renewed';
    const user = userFrom(answer);
    if (age !== undefined) user.age = age;
    await this.begin(user, credentials);
    return { outcome: 'signedIn', user };
  }

  /** Signs in again with the stored credentials. Callers that ask at the same time share one request. */
  renew(): Promise<boolean> {
    if (this.isEnding) return Promise.resolve(false);
    this.renewing ??= this.signInAgain()
      .catch((): Renewal => 'unreachable')
      .then((renewal) => (this.renewal = renewal) === 'renewed')
      .finally(() => (this.renewing = null));
    return this.renewing;
  }

  private async signInAgain(): Promise<Renewal> {
    const known = await this.storedUser();
    const credentials = known && (await this.storedCredentials());
    if (!credentials) return 'refused';
    const answer = await this.login(credentials);
    if (answer === 'unreachable') return 'unreachable';
    this.isPasswordRefused = isEmail(credentials) && isPlainNo(answer);
    if (!isAccepted(answer)) return 'refused';
    const user = userFrom(answer);
    if (user.user_id !== known.user_id) {
      // The cookies now belong to somebody else: nothing of this person may be sent with them.
      await this.callLogout();
      return 'refused';
    }
    const present = await this.storedUser();
    // The person signed out meanwhile. `finishLogout` has waited for this, to end the new login too.
    if (!present || this.isEnding) return 'unreachable';
    const isNewHere = present.img !== known.img || this.isPictureWaiting();
    const img = isNewHere ? present.img : user.img;
    await this.needs.journal.store(signedInRows({ ...user, img, age: known.age }, credentials));
    return 'renewed';
  }

  /** The service does not know the person's new picture yet. */
  private isPictureWaiting(): boolean {
    return this.needs.journal.queue.all().some(({ path }) => pictureWrites.includes(path));
  }

  /**
   * Signs the person out of this phone: what they wrote and the service does not have yet is kept for their next
   * sign-in, the check-in under way too, and what they let us read of the phone's health data. Everything else of
   * theirs goes. The service hears of it afterwards: nobody waits for that.
   */
  async end({ callServer = true }: { callServer?: boolean } = {}): Promise<void> {
    this.isEnding = true;
    try {
      // By itself, and first: a phone that has no room for the rest can still forget who is signed in.
      await this.needs.journal.storage.remove([loginKey]);
      await this.removeSecrets();
      // The login cookies can only be cleared by the service: that is done before the next sign-in.
      const { owner } = await this.journalOwner();
      await this.leave(owner, callServer ? { [logoutWaitingKey]: 'true' } : {});
    } finally {
      this.isEnding = false;
      // Also when the phone had no room to note it.
      if (callServer) this.logOut(true).catch(() => this.needs.report?.('logout not stored'));
    }
  }

  /** Finishes a sign-out that was cut off, before anybody sees the journal. True when there was one. */
  async finishEnd(): Promise<boolean> {
    const { owner, isSignedIn } = await this.journalOwner();
    if (!owner || isSignedIn) return false;
    await this.leave(owner, { [logoutWaitingKey]: 'true' }).catch(() =>
      // There is still no room. Nothing of theirs is shown all the same.
      this.needs.report?.('sign-out not stored'),
    );
    return true;
  }

  /** Stores who is signed in. Whoever was before, without having signed out, leaves in the same step. */
  private async begin(user: UserDetail, credentials: Credentials): Promise<void> {
    const { owner: before } = await this.journalOwner();
    const isSame = before?.user_id === user.user_id;
    if (!isSame) await this.removeSecrets();
    await this.tryWithSecrets(() => this.keepCredentials(credentials));
    const rows = signedInRows(user, credentials);
    await (isSame ? this.needs.journal.store(rows) : this.leave(before, rows));
  }

  /** Empties the journal and sets aside what the person left unfinished, in one stored step with `rows`. */
  private async leave(user: UserDetail | null, rows: RowChanges): Promise<void> {
    const { journal, removeCopies, report } = this.needs;
    await removeCopies?.().catch(() => report?.('copies not removed'));
    await journal.load();
    const unreadable = await journal.storage.keys(quarantinePrefix);
    const photos = await journal.storage.keys(photoRows);
    const left = await journal.storage.getMany([...keptKeys]);
    const kept = photos.length > 0 ? Object.values(await journal.storage.getAll(backupRows)).join('') : '';
    // Nothing is awaited from here on: a write made meanwhile would be lost.
    const backup: RowChanges = {};
    if (user) for (const key of keptKeys) if (left[key]) backup[backupKey(user.user_id, key)] = left[key];
    for (const [entryId, text] of journal.queue.serializedWrites())
      backup[backupKey(user?.user_id ?? 'unknown', entryId)] = text;
    const needed = kept + Object.values(backup).join('');
    const unused = photos.filter((key) => !needed.includes(`photo:${key.slice(photoRows.length)}`));
    const gone = Object.fromEntries([...userKeys, ...unused, ...unreadable].map((key) => [key, null]));
    await journal.clear({ ...gone, ...backup, ...rows });
  }

  /** Whatever signs the person in by itself, here and at others. */
  async removeSecrets(): Promise<void> {
    const { secrets, leaveOthers } = this.needs;
    await this.tryWithSecrets(() =>
      Promise.all([...[passwordSecret, providerSecret].map((name) => secrets.remove(name)), leaveOthers?.()]),
    );
  }

  /** Without secure storage a person can sign in and out all the same; their login is not renewed then. */
  private async tryWithSecrets(work: () => Promise<unknown>): Promise<void> {
    try {
      await work();
    } catch {
      this.needs.report?.('secure storage failed');
    }
  }

  /**
   * The writes that the person had left on this phone when they signed out. `rows` remove them there, and put back
   * what else was kept for them.
   */
  async keptWrites(userId: number): Promise<{ writes: WaitingWrite[]; rows: RowChanges }> {
    const stored = await this.needs.journal.storage.getAll(backupKey(userId, ''));
    const writes: WaitingWrite[] = [];
    const rows: RowChanges = {};
    for (const key of keptKeys) {
      const kept = backupKey(userId, key);
      if (stored[kept]) Object.assign(rows, { [key]: stored[kept], [kept]: null });
      delete stored[kept];
    }
    for (const key of Object.keys(stored).sort()) {
      const write = parseStoredWrite(stored[key]);
      // What cannot be read stays where it is, and holds up nothing.
      if (!write) continue;
      writes.push(write);
      rows[key] = null;
    }
    return { writes, rows };
  }

  /**
   * Ends a login that could not be ended when the person signed out without a connection. To be called when it is
   * back: until then, whoever has the phone has their cookies.
   */
  finishLogout(): Promise<void> {
    return this.logOut(false);
  }

  private logOut(isDue: boolean): Promise<void> {
    this.loggingOut ??= this.logOutLate(isDue).finally(() => (this.loggingOut = null));
    return this.loggingOut;
  }

  private async logOutLate(isDue: boolean): Promise<void> {
    const { storage } = this.needs.journal;
    // Its answer brings new cookies.
    await this.renewing;
    if ((isDue || (await storage.get(logoutWaitingKey))) && (await this.callLogout()))
      await storage.remove([logoutWaitingKey]);
  }

  private async callLogout(): Promise<boolean> {
    try {
      await this.needs.client.get('api/auth/logout');
      return true;
    } catch (error) {
      // Without a valid login there is none to end.
      return failureOf(error) === 'expired';
    }
  }

  private async login(credentials: Credentials): Promise<any | 'unreachable'> {
    const { fcm_token, platform_type, ...facts } = this.needs.loginFacts();
    const gaid = flavourConstants.APP_NAME;
    const body = isEmail(credentials)
      ? { ...facts, ...credentials, gaid, fcm_token, remember: true }
      : {
          ...facts,
          ...credentials,
          gaid,
          platform_type,
          password: providerPassword(credentials),
          // The phone may have got another one since that sign-in.
          fcm_token: fcm_token || credentials.fcm_token,
        };
    try {
      return (await this.needs.client.post(apiEndpoints.LOGIN_ENDPOINT, body)).data;
    } catch (error) {
      const answer = (error as { response?: { data?: unknown; status: number } }).response;
      const isHeard = answer && answer.status < 500 && !isPassing(answer.status);
      return isHeard ? (answer.data ?? {}) : 'unreachable';
    }
  }

  /** One kind of credentials at a time: leftovers of an earlier person would sign the wrong one in. */
  private async keepCredentials(credentials: Credentials): Promise<void> {
    const { secrets } = this.needs;
    if (isEmail(credentials)) {
      await secrets.remove(providerSecret);
      await secrets.set(passwordSecret, credentials.password);
    } else {
      await secrets.remove(passwordSecret);
      // The token runs out: a renewal rests on the cookie.
      const { provider_token: _, ...lasting } = credentials;
      await secrets.set(providerSecret, JSON.stringify(lasting));
    }
  }

  private async storedCredentials(): Promise<Credentials | null> {
    const { journal, secrets } = this.needs;
    const email = await journal.storage.get(emailKey);
    const password = await secrets.get(passwordSecret);
    if (email && password) return { email: JSON.parse(email) as string, password };
    const provider = await secrets.get(providerSecret);
    return provider ? (JSON.parse(provider) as ProviderCredentials) : null;
  }
}

const backupKey = (userId: number | 'unknown', entryId: string): string =>
  `${backupRows}${userId}/${entryId}`;

const isAccepted = (answer: any): boolean => Number(answer?.status) === 1 && Boolean(answer.user?.user_id);

/** Of the service itself: a network in between may refuse all kinds of things. */
const isPlainNo = (answer: any): boolean => String(answer?.status) === '0';

/** The service takes the account's id at Google for a password. */
const providerPassword = ({ provider_name, provider_id }: ProviderCredentials): string =>
  provider_name === 'Google' ? provider_id : '';

/** How the person is stored. */
export const userRow = (user: UserDetail): RowChanges => ({ [userKey]: JSON.stringify(user) });

/** What is stored while a person is signed in. */
const signedInRows = (user: UserDetail, credentials: Credentials): RowChanges => ({
  ...userRow(user),
  ...(isEmail(credentials) && { [emailKey]: JSON.stringify(user.email) }),
  [loginKey]: 'true',
  isNew: 'false',
  [logoutWaitingKey]: null,
});

function userFrom(answer: any): UserDetail {
  const { user } = answer;
  return {
    username: user.user,
    user_id: Number(user.user_id),
    email: user.email,
    age: user.age,
    isDark: user.isDark,
    gender: user.gender,
    referral_code: user.referral_code,
    img: user.img,
    email_reminders: user.email_reminders,
    user_lang: ownLanguage(user.user_lang, Number(user.user_id)),
  };
}
