import { runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '@/domain/basics/dates';
import type { Route } from '@/domain/catalogues/route';
import type { UserDetail } from '@/domain/records/records';
import {
  countedStart,
  rememberedKeys,
  restoredFlags,
  type RememberedFlags,
} from '@/domain/records/startFlags';
import { languageOfDevice } from '@/i18n/languages';
import translations, { chosenLanguage } from '@/i18n/translations';
import { deviceInfo } from '@/platform/deviceInfo';
import { locale } from '@/platform/locale';
import { notifications } from '@/platform/notifications';
import { systemSearch } from '@/platform/systemSearch';
import { voiceShortcuts } from '@/platform/voiceShortcuts';
import { watch } from '@/platform/watch';
import { widgets } from '@/platform/widgets';
import { AnalyticsService, reportError } from '@/services/analytics';
import { above, journal, session, sync } from '@/services/data';
import { fetchRecords } from '@/services/fetchRecords';
import { offlineWrite } from '@/services/offlineWrite';
import { forgetRetries } from '@/services/retryStack';
import { allowSending } from '@/services/sendSoon';
import { userRow, type Credentials, type LoginFacts, type SignInResult } from '@/services/session';
import type { DayReminder } from '@/domain/records/dayReminders';
import type { GlobalStore } from './GlobalStore';
import { appVersion } from './outside';
import { readStored, writeStored } from './stored';
import { currentTimeZone } from '@/platform/utcOffset';

/** Who has deleted their account isn't called back to make one. */
export const accountDeletedKey = 'accountDeleted';
/** Whoever was signed out without having asked for it has to understand why, and how to come back. */
const signInLanguageKey = 'signInLanguage';

/** The navigation of the screen that asks. */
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

/** Signing in and out, and what the phone remembers of the person in between. */
export class Account {
  /** Brings back who was signed in at the last start. */
  async getCi_sessionKey(this: GlobalStore): Promise<void> {
    if (await session.finishEnd()) this.StatesReset();
    const user = await session.storedUser();
    // Once is enough: what the journal says of their settings since is newer.
    if (user && user.user_id !== this.user_id) this.takeUser(user);
  }

  /** Makes this the person that the store, analytics and the crash reporter know of. */
  takeUser(this: GlobalStore, user: UserDetail) {
    this.user_id = user.user_id;
    this.isDark = Boolean(user.isDark);
    this.describeUser(user);
    AnalyticsService.identify(user.user_id);
    const { country, city } = this.country ?? {};
    const properties = { age: user.age, gender: user.gender, mp_country_code: country, City: city };
    for (const [name, value] of Object.entries(properties)) {
      if (value) AnalyticsService.setUserProperties(name, String(value));
    }
    this.updateFirebaseParams('last_date', new Date().toISOString());
  }

  /** Who the person is to others: they may change it on another device. */
  describeUser(this: GlobalStore, user: UserDetail) {
    this.user = user;
    this.user_name = user.username;
    this.user_email = user.email;
    this.gender = user.gender ?? null;
    this.referral_code = user.referral_code ?? null;
    this.userAvatar = user.img ?? '';
  }

  /** Brings back what the phone remembers of earlier starts. */
  async getReminderStatus(this: GlobalStore): Promise<void> {
    const isSiriActive = await readStored<boolean>('isSiriActive');
    const { fields, remembered } = restoredFlags(await readFlags(), {
      userId: this.user_id,
      country: this.country?.country ?? '',
      caregivers: this.caregivers,
      today: dayText(),
    });
    const leftOut = (await readStored<DayReminder[]>('leftOut')) ?? [];
    const hardDay = (await readStored<string>('hardDay')) ?? '';
    runInAction(() =>
      Object.assign(this, fields, { leftOut, hardDay }, isSiriActive === undefined ? {} : { isSiriActive }),
    );
    await this.restoreShortcutButtons();
    // The notifications wait for this, and a full phone has to ring too.
    await storeFlags(remembered).catch(reportError);
    this.followUnit(journal.get(apiEndpoints.GET_USER_SETTINGS)?.[0]);
  }

  /** The person has opened the app: several offers wait for a number of starts. */
  async countStart(this: GlobalStore): Promise<void> {
    void this.ratingChecker();
    const { fields, remembered } = countedStart(await readFlags(), this.user_id);
    runInAction(() => Object.assign(this, fields));
    await storeFlags(remembered);
  }

  /** What the service wants to know of the phone at a sign-in. */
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

  /** Signs a person in. Their journal comes with `fetchRecords`. */
  async signIn(this: GlobalStore, credentials: Credentials, age?: number | string): Promise<SignInResult> {
    const result = await session.signIn(credentials, age);
    if (result.outcome !== 'signedIn') return result;
    const { user } = result;
    // Whoever was here before, without having signed out, leaves the store too.
    if (this.user_id !== '' && this.user_id !== user.user_id) this.StatesReset();
    this.takeUser(user);
    translations.setLanguage(user.user_lang);
    this.notifItemUpdate({ data: { data: [] } });
    this.addBranchEvent('login');
    await notifications.cancelAll().catch(() => undefined);
    await journal.store({
      caregiverCount: '1',
      firstLogin: 'false',
      appVersion,
      signUpEmail: null,
      [accountDeletedKey]: null,
      [signInLanguageKey]: null,
    });
    return result;
  }

  /**
   * Fetches all of the person's records, with what they had left unsent on this phone on top. False when nothing came:
   * it can be tried again, and the next start asks for a sign-in.
   */
  async fetchRecords(this: GlobalStore): Promise<boolean> {
    const isFetched = await fetchRecords();
    if (isFetched) await Promise.all([this.restoreCheckIn(), this.restoreHealthHere()]);
    return isFetched;
  }

  /** Renews the login with the stored credentials, and learns what is new about the person. */
  async performAutoLogin(this: GlobalStore): Promise<boolean> {
    const isRenewed = await session.renew();
    const user = isRenewed && (await session.storedUser());
    // They may have signed out meanwhile.
    if (!user || user.user_id !== this.user_id) return isRenewed;
    this.reLogin = true;
    this.describeUser(user);
    return true;
  }

  /** Signs out and shows the login screen. */
  async performLogout(this: GlobalStore, asker?: Asker, how: SignOut = {}): Promise<NavigationReset> {
    const reset: NavigationReset = { index: 0, routes: [{ name: 'LoginScreen' }] };
    await this.endSession({ ...how, onLeft: () => asker?.navigation.reset(reset) });
    return reset;
  }

  /**
   * Signs the person out of this phone. What the service does not have yet is kept for their next sign-in, a check-in
   * under way too; with `sendFirst` it is sent before, as far as it goes. `callServer` ends the session there too. With
   * `keepsLanguage` the phone goes on in theirs until somebody signs in.
   * `onLeft` shows the login page. A page that came later would take the place of one in which somebody types already.
   */
  async endSession(
    this: GlobalStore,
    { sendFirst = false, callServer = true, keepsLanguage = false, onLeft }: SignOut = {},
  ): Promise<void> {
    if (sendFirst && journal.queue.length > 0) await sync.send();
    await this.checkIn.keep();
    allowSending(false);
    forgetRetries();
    // When storage fails, the next sign-in clears what is left.
    await session.end({ callServer }).catch((error) => above.crashLine('sign_out_issue', String(error)));
    AnalyticsService.removeUser();
    this.StatesReset();
    this.changeDarkModeStatus(false);
    if (keepsLanguage) void writeStored(signInLanguageKey, chosenLanguage()).catch(reportError);
    else this.setLang();
    onLeft?.();
    await clearAround();
  }

  /** The language of the phone, for as long as nobody is signed in. */
  setLang() {
    translations.setLanguage(languageOfDevice(locale.tag()));
  }

  /** At a start: that of whoever was signed out, else that of the phone. */
  async setSignInLanguage(this: GlobalStore): Promise<void> {
    const kept = await readStored<string>(signInLanguageKey);
    if (kept) translations.setLanguage(kept);
    else this.setLang();
  }

  /** A built-in picture, by its number. */
  updateAvatar(this: GlobalStore, avatar: number): Promise<void> {
    return this.changePicture(avatar, 'api/user/update_avatar_id', { avatar });
  }

  /** A picture of the person's own, as a data address. */
  updateImage(this: GlobalStore, picture: string): Promise<void> {
    return this.changePicture(picture, apiEndpoints.UPLOAD_IMAGE_ENDPOINT, { avatar_image: picture });
  }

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

async function readFlags(): Promise<RememberedFlags> {
  const entries = rememberedKeys.map(async (key) => [key, await readStored(key)] as const);
  return Object.fromEntries(await Promise.all(entries));
}

function storeFlags(flags: RememberedFlags): Promise<void> {
  const rows = Object.entries(flags).flatMap(([key, value]) =>
    value === undefined ? [] : [[key, typeof value === 'string' ? value : JSON.stringify(value)]],
  );
  return journal.store(Object.fromEntries(rows));
}

/** Takes the person off the home screen, the watch, the phone's search and the notifications. */
async function clearAround(): Promise<void> {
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
  // None of it may hold up a sign-out.
  await Promise.allSettled(steps);
}
