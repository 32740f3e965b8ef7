import { apiEndpoints } from '@/config/apiEndpoints';
import { flavourConstants } from '@/config/flavourConstants';
import { readLanguage } from '@/domain/records/readLanguage';
import type { UserDetail } from '@/domain/records/records';
import { backedUpKeys, userKeys, type StoredValues } from '@/domain/records/storedKeys';
import { failureOf, isTemporary, type HttpClient } from './httpClient';
import type { Journal } from './journal/Journal';
import { photoPrefix, quarantinePrefix } from './journal/rowKeys';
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
  /** The provider's signed token. Only there when the user signs in, and not for a renewal. */
  provider_token?: string;
}

export type Credentials = EmailCredentials | ProviderCredentials;

/** Facts about the phone that the service gets at sign-in. */
export interface LoginFacts {
  fcm_token: string;
  platform_type: string;
  metric_unit: 1 | 2;
  app_v: number;
  /** "Europe/Berlin". Caregivers see the user's times in this zone. */
  time_zone: string;
  u_city: string;
  u_geo: string;
}

export type SignInResult =
  | { outcome: 'signedIn'; user: UserDetail }
  /** The service refused the credentials. `message` is its reason, if it gave one. */
  | { outcome: 'refused'; message?: string }
  | { outcome: 'unreachable' };

type Renewal = 'renewed' | 'refused' | 'unreachable';

const userKey = 'userDetail';
const loginKey = 'isLogin';
const emailKey = 'email';
const passwordSecret = 'passcode';
const providerSecret = 'applefacebookLogin';
const pendingLogoutKey = 'logoutWaiting';
const pictureWrites: string[] = ['api/user/update_avatar_id', apiEndpoints.UPLOAD_IMAGE_ENDPOINT];
const backupPrefix = 'backup/';

const isEmail = (credentials: Credentials): credentials is EmailCredentials => 'password' in credentials;

interface SessionDependencies {
  journal: Journal;
  client: HttpClient;
  secrets: SecretStore;
  loginFacts(): LoginFacts;
  /** Deletes the copies of exports and pictures that were made for other apps. */
  removeCopies?(): Promise<void>;
  /** Signs out of other services, such as Fitbit. */
  signOutOfOthers?(): Promise<void>;
  report?(problem: string): void;
}

/**
 * The user's login. The session cookie is in the platform's cookie store, and the credentials to renew it are
 * in secure storage. Plain storage only has the user's name and details.
 */
export class Session {
  private renewing: Promise<boolean> | null = null;
  private loggingOut: Promise<void> | null = null;
  private isSigningOut = false;
  /** The result of the last renewal. After 'refused', the user has to sign in again. */
  lastRenewal: Renewal = 'renewed';
  /**
   * True if the service refused the stored password. The user has changed it elsewhere, maybe because this
   * phone is lost.
   */
  isPasswordRefused = false;

  constructor(private readonly deps: SessionDependencies) {}

  /** Returns the signed-in user, or null. */
  async storedUser(): Promise<UserDetail | null> {
    const { owner, isSignedIn } = await this.journalOwner();
    return isSignedIn ? owner : null;
  }

  /**
   * Returns the user to whom the journal belongs. `isSignedIn` is false if the app was killed during their
   * sign-out.
   */
  private async journalOwner(): Promise<{ owner: UserDetail | null; isSignedIn: boolean }> {
    const { [userKey]: text, [loginKey]: login } = await this.deps.journal.storage.getMany([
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
   * Signs a user in. `age` is given after a sign-up, and replaces the one in the service's answer. Call
   * `fetchRecords` afterwards for their records and backed-up writes.
   */
  async signIn(credentials: Credentials, age?: number | string): Promise<SignInResult> {
    // Each answer sets the login cookies, so wait for a renewal that is still running: this answer has to
    // come last.
    await this.renewing;
    await this.finishLogout();
    const answer = await this.login(credentials);
    if (isBroken(answer)) return { outcome: 'unreachable' };
    if (!isAccepted(answer)) return { outcome: 'refused', message: answer.error_msg };
    this.isPasswordRefused = false;
    this.lastRenewal = 'renewed';
    const user = userFrom(answer);
    if (age !== undefined) user.age = age;
    await this.storeSignIn(user, credentials);
    return { outcome: 'signedIn', user };
  }

  /**
   * Signs in again with the stored credentials. Resolves to false if that fails, and `lastRenewal` says
   * why. Simultaneous calls share one request.
   */
  renew(): Promise<boolean> {
    if (this.isSigningOut) return Promise.resolve(false);
    this.renewing ??= this.signInAgain()
      .catch((): Renewal => 'unreachable')
      .then((renewal) => (this.lastRenewal = renewal) === 'renewed')
      .finally(() => (this.renewing = null));
    return this.renewing;
  }

  /**
   * Renews the login, and updates the stored user. Keeps a profile picture that this phone has changed
   * and not sent yet. Refuses the login of another account.
   */
  private async signInAgain(): Promise<Renewal> {
    const known = await this.storedUser();
    const credentials = known && (await this.storedCredentials());
    if (!credentials) return 'refused';
    const answer = await this.login(credentials);
    if (answer === 'unreachable') return 'unreachable';
    this.isPasswordRefused = isEmail(credentials) && isRefusedByService(answer);
    if (!isAccepted(answer)) return 'refused';
    const user = userFrom(answer);
    if (user.user_id !== known.user_id) {
      // The cookies now belong to another account: never send this user's data with them.
      await this.callLogout();
      return 'refused';
    }
    const present = await this.storedUser();
    // The user signed out meanwhile. `finishLogout` waits for this renewal, and ends the new login, too.
    if (!present || this.isSigningOut) return 'unreachable';
    const isNewHere = present.img !== known.img || this.isPictureWaiting();
    const img = isNewHere ? present.img : user.img;
    const rows = signedInRows({ ...user, img, age: known.age }, credentials);
    // The new login works without being stored, and a full phone needs it: only the service can save its data.
    await this.deps.journal.store(rows).catch(() => this.deps.report?.('renewed user not stored'));
    return 'renewed';
  }

  /** True if a new profile picture is still in the queue. */
  private isPictureWaiting(): boolean {
    return this.deps.journal.queue.all().some(({ path }) => pictureWrites.includes(path));
  }

  /**
   * Signs the user out and deletes their data from this phone. Backs up unsent writes and `backedUpKeys`, such as the
   * open check-in, for their next sign-in. Ends the login at the service in the background.
   */
  async signOut({ callServer = true }: { callServer?: boolean } = {}): Promise<void> {
    this.isSigningOut = true;
    try {
      // Remove the login first, in a step of its own: this works even if storage is too full for the rest.
      await this.deps.journal.storage.remove([loginKey]);
      await this.removeSecrets();
      // Only the service can clear the login cookies. If it can't be reached now, the next sign-in does this
      // first.
      const { owner } = await this.journalOwner();
      await this.clearUserData(owner, callServer ? { [pendingLogoutKey]: 'true' } : {});
    } finally {
      this.isSigningOut = false;
      // Also call the service if storage was too full to remember the logout.
      if (callServer) this.logOut(true).catch(() => this.deps.report?.('logout not stored'));
    }
  }

  /**
   * Finishes a sign-out during which the app was killed. Resolves to true if there was one. Call it before
   * showing the journal.
   */
  async finishSignOut(): Promise<boolean> {
    const { owner, isSignedIn } = await this.journalOwner();
    if (!owner || isSignedIn) return false;
    await this.clearUserData(owner, { [pendingLogoutKey]: 'true' }).catch(() =>
      // Storage is still full. The app shows no data of this user all the same.
      this.deps.report?.('sign-out not stored'),
    );
    return true;
  }

  /**
   * Stores the signed-in user. Clears the data of a former user who hadn't signed out, in the same
   * transaction.
   */
  private async storeSignIn(user: UserDetail, credentials: Credentials): Promise<void> {
    const { owner: before } = await this.journalOwner();
    const isSame = before?.user_id === user.user_id;
    if (!isSame) await this.removeSecrets();
    await this.tryWithSecrets(() => this.storeCredentials(credentials));
    const rows = signedInRows(user, credentials);
    await (isSame ? this.deps.journal.store(rows) : this.clearUserData(before, rows));
  }

  /**
   * Clears the journal, backs up the user's unfinished data, and stores `rows`, all in one transaction.
   * Also deletes quarantined rows, and photos that no backup needs.
   */
  private async clearUserData(user: UserDetail | null, rows: StoredValues): Promise<void> {
    const { journal, removeCopies, report } = this.deps;
    await removeCopies?.().catch(() => report?.('copies not removed'));
    await journal.load();
    const unreadable = await journal.storage.keys(quarantinePrefix);
    const photos = await journal.storage.keys(photoPrefix);
    const backedUp = await journal.storage.getMany([...backedUpKeys]);
    const backups =
      photos.length > 0 ? Object.values(await journal.storage.getAll(backupPrefix)).join('') : '';
    // Don't await anything from here on: a write that is made meanwhile would be lost.
    const backup: RowChanges = {};
    if (user)
      for (const key of backedUpKeys) if (backedUp[key]) backup[backupKey(user.user_id, key)] = backedUp[key];
    for (const [entryId, text] of journal.queue.serializedWrites())
      backup[backupKey(user?.user_id ?? 'unknown', entryId)] = text;
    const stillUsed = backups + Object.values(backup).join('');
    const unused = photos.filter((key) => !stillUsed.includes(`photo:${key.slice(photoPrefix.length)}`));
    const deletedKeys = [...userKeys, ...backedUpKeys, ...unused, ...unreadable];
    const deletedRows = Object.fromEntries(deletedKeys.map((key) => [key, null]));
    await journal.clear({ ...deletedRows, ...backup, ...rows });
  }

  /** Removes the stored credentials, also those of other services. */
  async removeSecrets(): Promise<void> {
    const { secrets, signOutOfOthers } = this.deps;
    await this.tryWithSecrets(() =>
      Promise.all([
        ...[passwordSecret, providerSecret].map((name) => secrets.remove(name)),
        signOutOfOthers?.(),
      ]),
    );
  }

  /**
   * Ignores failures of secure storage: signing in and out works without it, only renewing the login doesn't.
   */
  private async tryWithSecrets(work: () => Promise<unknown>): Promise<void> {
    try {
      await work();
    } catch {
      this.deps.report?.('secure storage failed');
    }
  }

  /**
   * Returns the writes that were unsent at the user's last sign-out. `rows` delete the backup and restore its
   * other data.
   */
  async backedUpWrites(userId: number): Promise<{ writes: WaitingWrite[]; rows: RowChanges }> {
    const stored = await this.deps.journal.storage.getAll(backupKey(userId, ''));
    const writes: WaitingWrite[] = [];
    const rows: RowChanges = {};
    for (const key of backedUpKeys) {
      const storedKey = backupKey(userId, key);
      if (stored[storedKey]) Object.assign(rows, { [key]: stored[storedKey], [storedKey]: null });
      delete stored[storedKey];
    }
    for (const key of Object.keys(stored).sort()) {
      const write = parseStoredWrite(stored[key]);
      // An unreadable write stays in the backup.
      if (!write) continue;
      writes.push(write);
      rows[key] = null;
    }
    return { writes, rows };
  }

  /**
   * Ends the login at the service if the user signed out offline. Call it when the connection is back: until
   * then, their cookies are still valid on this phone.
   */
  finishLogout(): Promise<void> {
    return this.logOut(false);
  }

  /**
   * Ends the login at the service if `isDue`, or if an earlier sign-out couldn't. Simultaneous calls share
   * one request.
   */
  private logOut(isDue: boolean): Promise<void> {
    this.loggingOut ??= this.logOutNow(isDue).finally(() => (this.loggingOut = null));
    return this.loggingOut;
  }

  /** The request of `logOut`. Waits for a running renewal, whose answer would bring new cookies. */
  private async logOutNow(isDue: boolean): Promise<void> {
    const { storage } = this.deps.journal;
    // The answer to a renewal brings new cookies.
    await this.renewing;
    if ((isDue || (await storage.get(pendingLogoutKey))) && (await this.callLogout()))
      await storage.remove([pendingLogoutKey]);
  }

  /** Ends the login at the service. Resolves to false if that has to be tried again. */
  private async callLogout(): Promise<boolean> {
    try {
      await this.deps.client.get('api/auth/logout');
      return true;
    } catch (error) {
      // An expired login is already ended.
      return failureOf(error) === 'expired';
    }
  }

  /** Posts the credentials. Returns the service's answer, also if it is a refusal, or "unreachable". */
  private async login(credentials: Credentials): Promise<any | 'unreachable'> {
    const { fcm_token, platform_type, ...facts } = this.deps.loginFacts();
    const gaid = flavourConstants.APP_NAME;
    const body = isEmail(credentials)
      ? { ...facts, ...credentials, gaid, fcm_token, remember: true }
      : {
          ...facts,
          ...credentials,
          gaid,
          platform_type,
          password: providerPassword(credentials),
          // The phone's token may have changed since the stored sign-in.
          fcm_token: fcm_token || credentials.fcm_token,
        };
    try {
      const { data } = await this.deps.client.post(apiEndpoints.LOGIN_ENDPOINT, body);
      return isBroken(data) ? 'unreachable' : data;
    } catch (error) {
      const answer = (error as { response?: { data?: unknown; status: number } }).response;
      const isHeard = answer && answer.status < 500 && !isTemporary(answer.status);
      return isHeard ? (answer.data ?? {}) : 'unreachable';
    }
  }

  /** Stores the credentials, and removes those of the other kind: they could sign in a former user. */
  private async storeCredentials(credentials: Credentials): Promise<void> {
    const { secrets } = this.deps;
    if (isEmail(credentials)) {
      await secrets.remove(providerSecret);
      await secrets.set(passwordSecret, credentials.password);
    } else {
      await secrets.remove(passwordSecret);
      // Don't store the provider's token, which expires: a renewal uses the cookie instead.
      const { provider_token: _, ...lasting } = credentials;
      await secrets.set(providerSecret, JSON.stringify(lasting));
    }
  }

  /**
   * Returns the stored credentials: those for the e-mail address if there are any, else those of a provider.
   */
  private async storedCredentials(): Promise<Credentials | null> {
    const { journal, secrets } = this.deps;
    const email = await journal.storage.get(emailKey);
    const password = await secrets.get(passwordSecret);
    if (email && password) return { email: JSON.parse(email) as string, password };
    const provider = await secrets.get(providerSecret);
    return provider ? (JSON.parse(provider) as ProviderCredentials) : null;
  }
}

const backupKey = (userId: number | 'unknown', entryId: string): string =>
  `${backupPrefix}${userId}/${entryId}`;

/** True if the answer has signed a user in. */
const isAccepted = (answer: any): boolean => Number(answer?.status) === 1 && Boolean(answer.user?.user_id);

/** True if the answer has no status, or lacks the user. Any status other than 1 is a refusal. */
const isBroken = (answer: any): boolean =>
  answer?.status === undefined || (Number(answer.status) === 1 && !isAccepted(answer));

/** True if the service itself refused the login, and not a network in between. */
const isRefusedByService = (answer: any): boolean => String(answer?.status) === '0';

/** For Google accounts, the service expects the account id as the password. */
const providerPassword = ({ provider_name, provider_id }: ProviderCredentials): string =>
  provider_name === 'Google' ? provider_id : '';

export const userRow = (user: UserDetail): StoredValues => ({ [userKey]: JSON.stringify(user) });

/** Returns the rows to store at sign-in. */
const signedInRows = (user: UserDetail, credentials: Credentials): StoredValues => ({
  ...userRow(user),
  ...(isEmail(credentials) && { [emailKey]: JSON.stringify(user.email) }),
  [loginKey]: 'true',
  isNew: 'false',
  [pendingLogoutKey]: null,
});

/** Returns the user in the answer to a sign-in, in the form in which the phone stores them. */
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
    user_lang: readLanguage(user.user_lang, Number(user.user_id)),
  };
}
