import { runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '@/domain/basics/dates';
import type { Route } from '@/domain/catalogues/route';
import type { UserDetail } from '@/domain/records/records';
import { countStart, firstFlags, restoreFlags, type RememberedFlags } from '@/domain/records/startFlags';
import { languageOfLocale } from '@/i18n/languages';
import translations, { chosenLanguage } from '@/i18n/translations';
import { deviceInfo } from '@/platform/deviceInfo';
import { locale } from '@/platform/locale';
import { notifications } from '@/platform/notifications';
import { systemSearch } from '@/platform/systemSearch';
import { voiceShortcuts } from '@/platform/voiceShortcuts';
import { watch } from '@/platform/watch';
import { widgets } from '@/platform/widgets';
import { AnalyticsService, reportError } from '@/services/analytics';
import { appHooks, journal, session, sync } from '@/services/data';
import { fetchRecords } from '@/services/fetchRecords';
import { offlineWrite } from '@/services/offlineWrite';
import { clearRetries } from '@/services/retryStack';
import { allowSending } from '@/services/sendSoon';
import { userRow, type Credentials, type LoginFacts, type SignInResult } from '@/services/session';
import type { GlobalStore } from './GlobalStore';
import { appVersion } from './outside';
import { readStored, writeStored } from './stored';
import { currentTimeZone } from '@/platform/utcOffset';

/** The screen from which the user signs out. */
interface Asker {
  navigation: { reset(state: NavigationReset): unknown };
}
interface NavigationReset {
  index: number;
  routes: Route[];
}

interface SignOut {
  sendFirst?: boolean;
  callServer?: boolean;
  keepsLanguage?: boolean;
  onLeft?: () => void;
}

/** Signing in and out, and the state that the phone stores about the user. */
export class Account {
  /** Restores the user who was signed in at the last start. Finishes an interrupted sign-out before. */
  async getCi_sessionKey(this: GlobalStore): Promise<void> {
    if (await session.finishSignOut()) this.StatesReset();
    const user = await session.storedUser();
    // Don't take over the same user again: the settings in the journal are newer.
    if (user && user.user_id !== this.user_id) this.setCurrentUser(user);
  }

  /** Sets the current user for the store, analytics and crash reports. */
  setCurrentUser(this: GlobalStore, user: UserDetail) {
    this.user_id = user.user_id;
    this.isDark = Boolean(user.isDark);
    this.applyProfile(user);
    AnalyticsService.identify(user.user_id);
    const { country, city } = this.country ?? {};
    const properties = { age: user.age, gender: user.gender, mp_country_code: country, City: city };
    for (const [name, value] of Object.entries(properties)) {
      if (value) AnalyticsService.setUserProperties(name, String(value));
    }
    this.updateFirebaseParams('last_date', new Date().toISOString());
  }

  /** Takes over the user's profile, which may have changed on another device. */
  applyProfile(this: GlobalStore, user: UserDetail) {
    this.user = user;
    this.user_name = user.username;
    this.user_email = user.email;
    this.gender = user.gender ?? null;
    this.referral_code = user.referral_code ?? null;
    this.userAvatar = user.img ?? '';
  }

  /**
   * Restores the flags and settings that are stored on this phone, not only those of reminders. Then applies
   * the weight unit of the user's settings record.
   */
  async getReminderStatus(this: GlobalStore): Promise<void> {
    const isSiriActive = await readStored<boolean>('isSiriActive');
    const { fields, remembered } = restoreFlags(await readFlags(), {
      userId: this.user_id,
      country: this.country?.country ?? '',
      caregivers: this.caregivers,
      today: dayText(),
    });
    runInAction(() => Object.assign(this, fields, isSiriActive === undefined ? {} : { isSiriActive }));
    await this.restoreDay({ keepsSnoozed: true });
    await this.restoreShortcutButtons();
    // Don't wait: the first screen waits for this function.
    void storeFlags(remembered).catch(reportError);
    this.followUnit(journal.get(apiEndpoints.GET_USER_SETTINGS)?.[0]);
  }

  /**
   * Restores which reminders the user has skipped or snoozed, and the last day without praise. After a sign-in, leave
   * out the snoozed ones (`keepsSnoozed`): the sign-out has cancelled their later notifications.
   */
  async restoreDay(this: GlobalStore, { keepsSnoozed }: { keepsSnoozed: boolean }): Promise<void> {
    const stored = (await readStored<GlobalStore['leftOut']>('leftOut')) ?? [];
    const leftOut = stored.filter(({ isSkipped }) => isSkipped || keepsSnoozed);
    const hardDay = (await readStored<string>('hardDay')) ?? '';
    runInAction(() => Object.assign(this, { leftOut, hardDay }));
    if (leftOut.length < stored.length) await writeStored('leftOut', leftOut);
  }

  /**
   * Counts a start of the app, and decides whether to ask for a rating. Several offers show after a number of
   * starts.
   */
  async countStart(this: GlobalStore): Promise<void> {
    void this.ratingChecker();
    const { fields, remembered } = countStart(await readFlags(), this.user_id);
    runInAction(() => Object.assign(this, fields));
    await storeFlags(remembered);
  }

  /** Facts about the phone that the service gets at sign-in. */
  loginFacts(this: GlobalStore): LoginFacts {
    return {
      fcm_token: this.token,
      platform_type: deviceInfo.platform,
      metric_unit: this.mesurementUnit === 'kg' ? 2 : 1,
      app_v: Math.round(Number(appVersion) * 100) / 10,
      time_zone: currentTimeZone(),
      u_city: this.country?.city ?? '',
      u_geo: this.country?.country ?? '',
    };
  }

  /**
   * Signs a user in. On success, takes over their profile and language, and cancels all notifications of the
   * phone. Call `fetchRecords` afterwards for their journal.
   */
  async signIn(this: GlobalStore, credentials: Credentials, age?: number | string): Promise<SignInResult> {
    const result = await session.signIn(credentials, age);
    if (result.outcome !== 'signedIn') return result;
    const { user } = result;
    // Clear the state of a former user who hadn't signed out.
    if (this.user_id !== '' && this.user_id !== user.user_id) this.StatesReset();
    this.setCurrentUser(user);
    translations.setLanguage(user.user_lang);
    this.notifItemUpdate({ data: { data: [] } });
    this.addBranchEvent('login');
    await notifications.cancelAll().catch(() => undefined);
    await journal.store({
      caregiverCount: '1',
      firstLogin: 'false',
      appVersion,
      signUpEmail: null,
      accountDeleted: null,
      signInLanguage: null,
    });
    return result;
  }

  /**
   * Fetches all records of the user, and applies their backed-up writes on top. Resolves to false if that
   * failed. Without a retry, the next start asks for a sign-in.
   */
  async fetchRecords(this: GlobalStore): Promise<boolean> {
    const isFetched = await fetchRecords();
    if (isFetched)
      await Promise.all([
        this.restoreCheckIn(),
        this.restoreDay({ keepsSnoozed: false }),
        this.restoreHealthHere(),
        this.restoreLock(),
      ]);
    return isFetched;
  }

  /**
   * Renews the login with the stored credentials, and takes over the user's current profile. Resolves to
   * false if the login couldn't be renewed, as when offline.
   */
  async performAutoLogin(this: GlobalStore): Promise<boolean> {
    const isRenewed = await session.renew();
    const user = isRenewed && (await session.storedUser());
    // The user may have signed out meanwhile.
    if (!user || user.user_id !== this.user_id) return isRenewed;
    this.reLogin = true;
    this.applyProfile(user);
    return true;
  }

  /**
   * Signs out and shows the login screen. Without an `asker`, the caller has to apply the returned
   * navigation state.
   */
  async performLogout(this: GlobalStore, asker?: Asker, how: SignOut = {}): Promise<NavigationReset> {
    const reset: NavigationReset = { index: 0, routes: [{ name: 'LoginScreen' }] };
    await this.endSession({ ...how, onLeft: () => asker?.navigation.reset(reset) });
    return reset;
  }

  /**
   * Signs the user out of this phone. Unsent writes and the open check-in are backed up for their next
   * sign-in.
   *
   * `sendFirst` tries to send the writes before. `callServer` also ends the session at the service.
   * `keepsLanguage` keeps the user's language until the next sign-in, so that they can read why they were signed out.
   * `onLeft` opens the login screen: it is called before the slow cleanup, so that the screen can't replace another
   * one in which the user is already typing.
   */
  async endSession(
    this: GlobalStore,
    { sendFirst = false, callServer = true, keepsLanguage = false, onLeft }: SignOut = {},
  ): Promise<void> {
    if (sendFirst && journal.queue.length > 0) await sync.send();
    // An empty draft may not be restored yet, as after a failed sign-in. Storing it would delete the stored one.
    if (this.checkIn.hasEntries || this.checkIn.hasUnsavedEdit()) await this.checkIn.persist();
    allowSending(false);
    clearRetries();
    // If storage fails, the next sign-in clears the rest.
    await session
      .signOut({ callServer })
      .catch((error) => appHooks.logForCrashReport('sign_out_issue', String(error)));
    AnalyticsService.removeUser();
    this.StatesReset();
    this.changeDarkModeStatus(false);
    if (keepsLanguage) void writeStored('signInLanguage', chosenLanguage());
    else this.setLang();
    onLeft?.();
    await clearWidgetsAndNotifications();
  }

  /**
   * Switches the app to the phone's language, for screens without a user. Doesn't check whether one is signed
   * in.
   */
  setLang() {
    translations.setLanguage(languageOfLocale(locale.tag()));
  }

  /**
   * Sets the language at a start without a user: the one that an involuntary sign-out has kept, or else the
   * phone's.
   */
  async setSignInLanguage(this: GlobalStore): Promise<void> {
    const kept = await readStored<string>('signInLanguage');
    if (kept) translations.setLanguage(kept);
    else this.setLang();
  }

  /** Sets a built-in profile picture. */
  updateAvatar(this: GlobalStore, avatar: number): Promise<void> {
    return this.changePicture(avatar, 'api/user/update_avatar_id', { avatar });
  }

  /** Sets the user's own profile picture, a data URL. */
  updateImage(this: GlobalStore, picture: string): Promise<void> {
    return this.changePicture(picture, apiEndpoints.UPLOAD_IMAGE_ENDPOINT, { avatar_image: picture });
  }

  /**
   * Changes the profile picture on this phone, and queues the request that sends it. `path` and `data` are
   * that request.
   */
  async changePicture(this: GlobalStore, img: number | string, path: string, data: object): Promise<void> {
    const user = await session.storedUser();
    if (!user) return;
    runInAction(() => {
      this.userAvatar = img;
      this.user = { ...user, img };
    });
    await offlineWrite({
      request: { path, data },
      patches: ({ rows }) => Object.assign(rows, userRow({ ...user, img })),
    });
  }
}

/** Reads the stored flags. Those that aren't stored yet are as in `firstFlags`. */
async function readFlags(): Promise<RememberedFlags> {
  const keys = Object.keys(firstFlags) as (keyof RememberedFlags)[];
  const entries = keys.map(async (key) => [key, (await readStored(key)) ?? firstFlags[key]] as const);
  return Object.fromEntries(await Promise.all(entries)) as RememberedFlags;
}

/** Stores these flags. Those that are undefined keep their stored value. */
function storeFlags(flags: Partial<RememberedFlags>): Promise<void> {
  const rows = Object.entries(flags).flatMap(([key, value]) =>
    value === undefined ? [] : [[key, typeof value === 'string' ? value : JSON.stringify(value)]],
  );
  return journal.store(Object.fromEntries(rows));
}

/** Removes the user's data from widgets, watch, system search, voice shortcuts and notifications. */
async function clearWidgetsAndNotifications(): Promise<void> {
  const noReminders = { text: [], title: 'Reminder', isDark: false };
  const steps = [
    notifications.cancelAll(),
    notifications.setBadge(0),
    widgets
      .write('widgetKey', noReminders)
      .then(() => widgets.write('miniwidgetKey', noReminders))
      .then(() => widgets.write('watchkey', { data: [], isDark: 0 }))
      .then(() => widgets.refresh()),
    watch.send({ data: [], isDark: 0 }),
    systemSearch.removeAll(),
    voiceShortcuts.removeAll(),
  ];
  // A failure must not stop the sign-out.
  await Promise.allSettled(steps);
}
