import { makeAutoObservable, runInAction } from 'mobx';
import { suggestedConditionsKey } from '@/domain/account/suggestedConditions';
import translations from '@/i18n/translations';
import { connectivity } from '@/platform/connectivity';
import { AnalyticsService, reportError } from '@/services/analytics';
import { CacheManager } from '@/services/CacheManager';
import { journal } from '@/services/data';
import { deleteExports } from '@/services/exports';
import { failureOf } from '@/services/httpClient';
import { requestHelpers } from '@/services/requestHelpers';
import { accountDeletedKey } from '@/store/account';
import GlobalStore from '@/store/GlobalStore';
import { checkAccount } from './accountRequests';
import { exitSupportForm } from './webPages';

/** Why people leave, as the team counts it, and what each is called. */
export const reasons = {
  '1-another': 'delete_reason_another',
  '2-usecase': 'delete_reason_usecase',
  '3-complex': 'delete_reason_complex',
  '4-cost': 'delete_reason_cost',
  '5-noneed': 'delete_reason_noneed',
  '6-other': 'delete_reason_other',
} as const;
export type Reason = keyof typeof reasons;

type Step = 'question' | 'reason' | 'help' | 'agreement';

/** What has to be typed, in every language: it is quoted beside the field. */
export const agreement = 'I agree';

/** Deleting the account: some questions, then the service, and only then this phone. */
export class Deactivation {
  step: Step | null = null;
  reason: Reason | null = null;
  notes = '';
  agree = '';
  isBusy = false;
  problem: string | null = null;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  begin() {
    Object.assign(this, { step: 'question', reason: null, notes: '', agree: '', problem: null });
  }

  go(step: Step | null) {
    this.step = step;
    this.problem = null;
  }

  toggleReason(reason: Reason) {
    this.reason = this.reason === reason ? null : reason;
    this.problem = null;
  }

  setNotes(notes: string) {
    this.notes = notes;
  }

  setAgree(text: string) {
    this.agree = text;
    this.problem = null;
  }

  leaveReason() {
    if (this.reason) this.go(exitSupportForm() ? 'help' : 'agreement');
    else this.problem = translations.delete_account_message_2;
  }

  /**
   * True when the account is gone, from the service and from this phone: `onLeft` shows the login page then. Otherwise
   * everything is as it was.
   */
  async confirm(onLeft: () => void): Promise<boolean> {
    if (this.isBusy) return false;
    if (this.agree.trim() !== agreement) {
      this.problem = translations.delete_account_try_again;
      return false;
    }
    this.isBusy = true;
    const problem = await this.deleteAccount(onLeft).catch(() => translations.delete_account_failed);
    runInAction(() => {
      this.isBusy = false;
      this.problem = problem;
      if (!problem) this.step = null;
    });
    return !problem;
  }

  private async deleteAccount(onLeft: () => void): Promise<string | null> {
    if (!(await connectivity.current())) return translations.delete_account_offline;
    await GlobalStore.performAutoLogin();
    await CacheManager.asyncLooping(true);
    let failure: unknown;
    const isDisabled = await requestHelpers.postWithoutUpdatedData(
      'api/user/disable_user',
      undefined,
      undefined,
      (error) => (failure = error),
    );
    const problem = isDisabled ? null : await whyNotDeleted(failure);
    if (problem) return problem;
    this.tellWhy();
    await forgetPerson(onLeft).catch(reportError);
    return null;
  }

  private tellWhy() {
    AnalyticsService.trackEventWithParams('account_deleted', { reason: this.reason });
    if (this.notes.trim())
      void GlobalStore.sendDebugInfoToSlack(`account_deleted ${this.reason} ${this.notes}`);
  }
}

/** Nothing when the account is gone all the same: the answer got lost on its way, now or at an earlier try. */
async function whyNotDeleted(failure: unknown): Promise<string | null> {
  const { user_email: email } = GlobalStore;
  const account = email ? await checkAccount({ email }) : 'unclear';
  if (account === 'new') return null;
  // Nobody knows yet what became of it.
  if (!account) return translations.delete_account_offline;
  return failureOf(failure) === 'expired'
    ? translations.delete_account_expired
    : translations.delete_account_failed;
}

/** Leaves nothing of theirs on this phone, not even what a sign-out keeps for the next sign-in. */
async function forgetPerson(onLeft: () => void): Promise<void> {
  const rows = {
    [suggestedConditionsKey(GlobalStore.user_id)]: null,
    email: null,
    firstLogin: null,
    healthHere: null,
    [accountDeletedKey]: 'true',
  };
  await journal.clear(rows).catch(reportError);
  await deleteExports().catch(reportError);
  GlobalStore.forgetCheckIn();
  await GlobalStore.endSession({ callServer: false, onLeft });
}
