import dayjs from 'dayjs';
import { apiEndpoints } from '@/config/apiEndpoints';
import { palettes, type Palette } from '@/config/palette';
import { changeRecord } from '@/domain/records/cachedRecords';
import { splitEarlySwitches } from '@/domain/records/earlySwitches';
import { readLanguage } from '@/domain/records/readLanguage';
import { randomQuoteIndex } from '@/domain/catalogues/contentTables';
import {
  toStoreFields,
  toSettingsRecord,
  effectOfSetting,
  initialSettings,
  readSettings,
  settingsPath,
  type SettingFields,
  type SettingKey,
  type UserSettingsRecord,
} from '@/domain/records/settings';
import { defaultModules } from '@/domain/catalogues/modules';
import {
  defaultTrackerOrder,
  applyTrackerOrder,
  trackerById,
  type TrackerPlace,
} from '@/domain/catalogues/trackers';
import { languageOf } from '@/i18n/languages';
import translations from '@/i18n/translations';
import { locale } from '@/platform/locale';
import { storage } from '@/platform/storage';
import { journal } from '@/services/data';
import { fitbitLogin } from '@/services/fitbit/FitbitLogin';
import { offlineWrite } from '@/services/offlineWrite';
import type { GlobalStore } from './GlobalStore';
import { readStored, writeStored } from './stored';

/** A tracker with its texts, for lists. */
export interface TrackerEntry extends TrackerPlace {
  title: string;
  sub_title: string;
  icon: string;
}

/** Defaults that depend on the phone's country. */
const usualHere = () => ({ isUSDate: locale.country() === 'US' });

/** A class with a field for every row of the settings table. */
const TableFields = class {
  constructor() {
    Object.assign(this, initialSettings(), usualHere());
  }
} as unknown as new () => SettingFields;

/** The user's settings. */
export class Settings extends TableFields {
  trackerOrder: readonly TrackerPlace[] = defaultTrackerOrder;
  /** The quote of this run of the app, drawn when the settings are first loaded. */
  quotesIndex: number | null = null;

  /** The trackers in the user's order. */
  get trackersArray(): TrackerEntry[] {
    return this.trackerOrder.map(({ id, position }) => {
      const tracker = trackerById(id)!;
      const { icon } = tracker;
      return {
        id,
        position,
        title: translations[tracker.title],
        sub_title: translations[tracker.subTitle],
        icon,
      };
    });
  }

  /** True if the user reads temperatures in Celsius. They are always stored in Celsius. */
  readsCelsius(this: GlobalStore): boolean {
    return this.mesurementUnit === 'kg' || this.country?.country === 'CA';
  }

  /**
   * Applies a whole settings record to the store, including language and colours. Settings that it lacks get
   * their defaults. Sends and stores nothing.
   */
  updateUserSettings(this: GlobalStore, record: UserSettingsRecord | null | undefined) {
    if (!record) return;
    const fields = { ...readSettings({ ...usualHere(), ...record }), ...defaultModules(record, journal) };
    const isNewRange = fields.chart_duration !== this.chart_duration;
    Object.assign(this, fields, { user_lang: readLanguage(fields.user_lang, this.user_id) });
    this.trackerOrder = applyTrackerOrder(this.trackerOrder, record.arrangeOrder);
    this.takeFitbitToken(record);
    this.followUnit(record);
    if (this.quotesIndex === null) this.drawQuote();
    this.changeDarkModeStatus(this.isDark);
    // Every refresh brings the settings again: keep the range that the user has chosen in Reports unless the
    // setting changed.
    if (isNewRange && this.chart_duration !== 0) this.setReportsDuration(this.chart_duration, false);
    translations.setLanguage(this.user_lang);
  }

  /**
   * Changes any single setting, not only modules: in the store, in the cached record and at the service.
   * Resolves at once, before the change is stored.
   */
  async updateEnableModule(this: GlobalStore, key: SettingKey, value: unknown): Promise<void> {
    this.changeSettings({ [key]: value });
  }

  /**
   * Changes several settings in the store, in the cached record and at the service, with one queued request.
   */
  changeSettings(this: GlobalStore, changes: Partial<Record<SettingKey, unknown>>) {
    for (const [key, value] of Object.entries(changes)) {
      if (key === 'arrangeOrder') this.trackerOrder = applyTrackerOrder(defaultTrackerOrder, value);
      else Object.assign(this, toStoreFields(key, value, this));
      const effect = effectOfSetting(key);
      if (effect) this[effect]();
    }
    const record = Object.entries(changes).map(([key, value]) => toSettingsRecord(key, value));
    if (record.length > 0)
      void offlineWrite({ request: { path: settingsPath, data: Object.assign({}, ...record) } });
  }

  /**
   * Notes that the tab bar has changed: when the user returns to the tab “More”, the first tab opens instead.
   */
  rebuildTabs(this: GlobalStore) {
    this.setRefreshTab(true);
  }

  /** Chooses a random quote, of the kind that the user wants, for this run of the app. */
  drawQuote(this: GlobalStore) {
    void this.updateQuotesIndex(randomQuoteIndex(this.quote_type));
  }

  async updateQuotesIndex(index: number): Promise<void> {
    this.quotesIndex = index;
  }

  /** Sets the date format to that of the current language. */
  setLocale() {
    dayjs.locale(languageOf(translations.getLanguage()).dateLocale);
  }

  /**
   * Moves the Fitbit token from the settings record, where early versions stored it, to secure storage.
   * Also ends the sign-in at Fitbit if another phone has switched Fitbit off.
   */
  takeFitbitToken(this: GlobalStore, { fitbit_token, fitbit_user_id, fitbit_scopes }: UserSettingsRecord) {
    // Fitbit was switched off on another phone.
    if (!this.isFitbitActive && this.fitbit_token) void fitbitLogin.signOut();
    if (!fitbit_token) return;
    const early = { access_token: String(fitbit_token), refresh_token: '' };
    const whose = { user_id: fitbit_user_id ?? '', scope: fitbit_scopes ?? '' };
    if (this.isFitbitActive) void fitbitLogin.adoptLegacyToken({ ...early, ...whose });
    const withoutToken = ({ fitbit_token: _, ...record }: UserSettingsRecord) => record;
    void offlineWrite({
      patches: (tx) => changeRecord(tx, apiEndpoints.GET_USER_SETTINGS, (list) => list.map(withoutToken)),
    });
  }

  /** Sends the module switches that early versions stored only on the phone. */
  async flushLegacyModuleSettings(this: GlobalStore): Promise<void> {
    const stored = this.user_id === '' ? undefined : await readStored<object>('enableModule');
    if (!stored || typeof stored !== 'object' || this.user_id === '') return;
    const { switches, left } = splitEarlySwitches(stored as UserSettingsRecord, this.user_id);
    if (switches) await offlineWrite({ request: { path: settingsPath, data: switches } });
    if (left.length > 0) await writeStored('enableModule', left);
    else await storage.remove(['enableModule']);
  }
}

/** The current colours. They stay after a sign-out, until the next user's settings are loaded. */
export class Theme {
  APP_COLORS: Palette = palettes.light;

  /** Sets the colours. Doesn't change the user's setting. */
  changeDarkModeStatus(isDark: boolean) {
    this.APP_COLORS = { ...(isDark ? palettes.dark : palettes.light) };
  }
}
