import dayjs from 'dayjs';
import { runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import { palettes, type Palette } from '@/config/palette';
import { change } from '@/domain/records/cachedRecords';
import { takeEarlySwitches } from '@/domain/records/earlySwitches';
import { drawQuoteIndex } from '@/domain/catalogues/contentTables';
import {
  changedFields,
  changedRecord,
  effectOf,
  settingsAtReset,
  settingsFrom,
  type SettingFields,
  type SettingKey,
  type UserSettingsRecord,
} from '@/domain/records/settings';
import { neverSwitched } from '@/domain/catalogues/modules';
import { catalogueOrder, reorder, trackerById, type TrackerPlace } from '@/domain/catalogues/trackers';
import { languageOf } from '@/i18n/languages';
import translations from '@/i18n/translations';
import { secureStorage } from '@/platform/secureStorage';
import { storage } from '@/platform/storage';
import { journal } from '@/services/data';
import { offlineWrite } from '@/services/offlineWrite';
import type { GlobalStore } from './GlobalStore';
import { readStored, writeStored } from './stored';

const settingsPath = 'api/user/settings';
const fitbitSecret = 'fitbit_token';

/** A tracker as lists show it. */
export interface TrackerEntry extends TrackerPlace {
  title: string;
  sub_title: string;
  icon: string;
}

/** Has a field for every row of the settings table. */
const TableFields = class {
  constructor() {
    Object.assign(this, settingsAtReset());
  }
} as unknown as new () => SettingFields;

/** The person's settings. */
export class Settings extends TableFields {
  trackerOrder: readonly TrackerPlace[] = catalogueOrder;
  /** A credential: in secure storage only, never in the settings record. */
  fitbit_token: string | null = null;
  /** The quote of this run; drawn when the first settings come. */
  quotesIndex: number | null = null;

  /** The fifteen trackers in the person's order. */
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

  /** Takes over a whole settings record. */
  updateUserSettings(this: GlobalStore, record: UserSettingsRecord | null | undefined) {
    if (!record) return;
    const fields = { ...settingsFrom(record), ...neverSwitched(record, journal) };
    const isNewRange = fields.chart_duration !== this.chart_duration;
    Object.assign(this, fields);
    this.trackerOrder = reorder(this.trackerOrder, record.arrangeOrder);
    this.takeFitbitToken(record.fitbit_token);
    if (this.quotesIndex === null) this.drawQuote();
    this.changeDarkModeStatus(this.isDark);
    // Settings come again with every refresh; a range that the person has picked in Reports stays.
    if (isNewRange && this.chart_duration !== 0) this.setReportsDuration(this.chart_duration, false);
    translations.setLanguage(this.user_lang);
  }

  /** Changes one setting, here, in the cached record and at the service. */
  async updateEnableModule(this: GlobalStore, key: SettingKey, value: unknown): Promise<void> {
    this.changeSettings({ [key]: value });
  }

  /** Changes several settings with one request. */
  changeSettings(this: GlobalStore, changes: Partial<Record<SettingKey, unknown>>) {
    const { fitbit_token: token, ...others } = changes;
    if ('fitbit_token' in changes) this.keepFitbitToken((token as string) || null);
    for (const [key, value] of Object.entries(others)) {
      if (key === 'arrangeOrder') this.trackerOrder = reorder(catalogueOrder, value);
      else Object.assign(this, changedFields(key, value, this));
      const effect = effectOf(key);
      if (effect) this[effect]();
    }
    const record = Object.entries(others).map(([key, value]) => changedRecord(key, value));
    if (record.length > 0)
      void offlineWrite({ request: { path: settingsPath, data: Object.assign({}, ...record) } });
  }

  /** Changes one setting in the cached record and at the service, not in the store. */
  updateLocalCacheSettings(key: SettingKey, value: unknown): Promise<void> {
    return offlineWrite({ request: { path: settingsPath, data: changedRecord(key, value) } });
  }

  rebuildTabs(this: GlobalStore) {
    this.setRefreshTab(true);
  }

  drawQuote(this: GlobalStore) {
    void this.updateQuotesIndex(drawQuoteIndex(this.quote_type));
  }

  async updateQuotesIndex(index: number): Promise<void> {
    this.quotesIndex = index;
  }

  /** Dates follow the language of the texts. */
  setLocale() {
    dayjs.locale(languageOf(translations.getLanguage()).dateLocale);
  }

  takeFitbitToken(this: GlobalStore, token: unknown) {
    if (token) {
      this.keepFitbitToken(String(token));
      const withoutToken = ({ fitbit_token: _, ...record }: UserSettingsRecord) => record;
      void offlineWrite({
        patches: (records) =>
          change(records, apiEndpoints.GET_USER_SETTINGS, (list) => list.map(withoutToken)),
      });
    } else if (this.fitbit_token === null) {
      void secureStorage.get(fitbitSecret).then((stored) => runInAction(() => (this.fitbit_token = stored)));
    }
  }

  keepFitbitToken(this: GlobalStore, token: string | null) {
    this.fitbit_token = token;
    void (token ? secureStorage.set(fitbitSecret, token) : secureStorage.remove(fitbitSecret));
  }

  /** Sends the switches that an early version of the app kept on the phone alone. */
  async flushLegacyModuleSettings(this: GlobalStore): Promise<void> {
    const stored = this.user_id === '' ? undefined : await readStored<object>('enableModule');
    if (!stored || typeof stored !== 'object' || this.user_id === '') return;
    const { switches, left } = takeEarlySwitches(stored as UserSettingsRecord, this.user_id);
    if (switches) await offlineWrite({ request: { path: settingsPath, data: switches } });
    if (left.length > 0) await writeStored('enableModule', left);
    else await storage.remove(['enableModule']);
  }
}

/** The colours in force. They stay until the next settings say otherwise, also over a sign-out. */
export class Theme {
  APP_COLORS: Palette = palettes.light;

  changeDarkModeStatus(isDark: boolean) {
    this.APP_COLORS = { ...(isDark ? palettes.dark : palettes.light) };
  }
}
