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
import type { Navigation } from './ways';

/** After so many starts without a rating, the question never comes again. */
const manyStarts = 12;

const { pages } = outsideServices;

/** What the app asks of the person for its own sake: an update, a rating. One thing at a time, seldom. */
export class Prompts {
  open: 'updated' | 'newVersion' | 'rating' | null = null;
  version = '';
  isForced = false;

  constructor(private readonly navigation: Navigation) {
    makeAutoObservable<this, 'navigation'>(this, { navigation: false }, { autoBind: true });
  }

  close() {
    this.open = null;
  }

  async check(): Promise<void> {
    if ((await readStored<number>('showModal')) === 1) return this.tellOfUpdate();
    const lastLookup = await readStored<string>('appVersionDate');
    if (isLookupDue(lastLookup, new Date())) await this.checkForUpdate(lastLookup === undefined);
    else if (GlobalStore.showRatingPopup && !GlobalStore.rateApp) await this.askForRating();
  }

  private async tellOfUpdate(): Promise<void> {
    await writeStored('showModal', 0);
    if (!GlobalStore.showUpdateModal) return;
    GlobalStore.setUpdateModal(false);
    runInAction(() => (this.open = 'updated'));
  }

  private async checkForUpdate(isFirst: boolean): Promise<void> {
    const found = await checkForUpdate(
      !isFirst && GlobalStore.isConnected && Boolean(GlobalStore.app_upgrade),
    );
    if (!found) return;
    const { version, isForced } = found;
    if (isForced) AnalyticsService.trackEventWithParams('s_Upgrade', { version });
    runInAction(() => Object.assign(this, { open: 'newVersion', version, isForced }));
  }

  private async askForRating(): Promise<void> {
    await writeStored('shareAskCount', ((await readStored<number>('shareAskCount')) ?? 0) + 1);
    runInAction(() => (this.open = 'rating'));
  }

  update() {
    this.open = null;
    void openStore();
  }

  showNews() {
    this.open = null;
    if (pages.website) openPage(this.navigation, translations.whats_new, pages.website);
  }

  async rate(): Promise<void> {
    this.open = null;
    await rateApp('here');
  }

  /** Who would rather not rate the app may tell us why. */
  async decline(): Promise<void> {
    this.open = null;
    await GlobalStore.updateShareAppSkipParams();
    await closeRatingQuestion(GlobalStore.upgradeTotalOpens > manyStarts ? 8 : 1);
    const survey = surveyForm();
    if (survey && GlobalStore.isConnected) openPage(this.navigation, translations.quick_survey, survey);
  }
}
