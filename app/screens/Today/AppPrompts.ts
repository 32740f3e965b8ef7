import { makeAutoObservable, runInAction } from 'mobx';
import { outsideServices } from '@/config/outsideServices';
import { isLookupDue } from '@/domain/today/appUpdate';
import translations from '@/i18n/translations';
import { openPage } from '@/components/pages/openPage';
import { surveyForm } from '@/screens/Account/webPages';
import { AnalyticsService } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { closeRatingQuestion, checkForUpdate, openStore, rateApp } from '@/store/ownApp';
import { readStored, writeStored } from '@/store/stored';
import type { Navigation } from './AvailableScreens';

/** Declining the rating prompt after this many starts stores `times: 8`. Nothing reads it: `shown` already ends the prompt. */
const manyStarts = 12;

const { pages } = outsideServices;

/** Asks the user to update or rate the app: one prompt per start at most. */
export class AppPrompts {
  shownPrompt: 'updated' | 'newVersion' | 'rating' | null = null;
  version = '';
  isForced = false;

  constructor(private readonly navigation: Navigation) {
    makeAutoObservable<this, 'navigation'>(this, { navigation: false }, { autoBind: true });
  }

  close() {
    this.shownPrompt = null;
  }

  /**
   * Shows what is new after an update. Otherwise, looks for a newer version if that is due, or else may ask
   * for a rating.
   */
  async showNextPrompt(): Promise<void> {
    if ((await readStored<number>('showModal')) === 1) return this.showUpdatedNotice();
    const lastLookup = await readStored<string>('appVersionDate');
    if (isLookupDue(lastLookup, new Date())) await this.checkForUpdate(lastLookup === undefined);
    else if (GlobalStore.showRatingPopup && !GlobalStore.rateApp) await this.showRatingPrompt();
  }

  /** Offers the news of an update that was just installed. */
  private async showUpdatedNotice(): Promise<void> {
    await writeStored('showModal', 0);
    if (!GlobalStore.showUpdateModal) return;
    GlobalStore.setUpdateModal(false);
    runInAction(() => (this.shownPrompt = 'updated'));
  }

  /** Tells about a newer version. The first lookup never forces the user to update. */
  private async checkForUpdate(isFirstLookup: boolean): Promise<void> {
    const update = await checkForUpdate(
      !isFirstLookup && GlobalStore.isConnected && Boolean(GlobalStore.app_upgrade),
    );
    if (!update) return;
    const { version, isForced } = update;
    if (isForced) AnalyticsService.trackEventWithParams('s_Upgrade', { version });
    runInAction(() => Object.assign(this, { shownPrompt: 'newVersion', version, isForced }));
  }

  /** Asks whether the user wants to rate the app, and counts these questions. */
  private async showRatingPrompt(): Promise<void> {
    await writeStored('shareAskCount', ((await readStored<number>('shareAskCount')) ?? 0) + 1);
    runInAction(() => (this.shownPrompt = 'rating'));
  }

  openAppStore() {
    this.shownPrompt = null;
    void openStore();
  }

  openNews() {
    this.shownPrompt = null;
    if (pages.website) openPage(this.navigation, translations.whats_new, pages.website);
  }

  async acceptRating(): Promise<void> {
    this.shownPrompt = null;
    await rateApp('here');
  }

  /** Closes the rating prompt for good. If the app is online and has a survey, opens that instead. */
  async declineRating(): Promise<void> {
    this.shownPrompt = null;
    await GlobalStore.updateShareAppSkipParams();
    await closeRatingQuestion(GlobalStore.upgradeTotalOpens > manyStarts ? 8 : 1);
    const survey = surveyForm();
    if (survey && GlobalStore.isConnected) openPage(this.navigation, translations.quick_survey, survey);
  }
}
