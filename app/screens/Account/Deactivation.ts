import { makeAutoObservable, runInAction } from 'mobx';
import { suggestedConditionsKey } from '@/domain/account/suggestedConditions';
import { backedUpKeys, signInKeys } from '@/domain/records/storedKeys';
import translations from '@/i18n/translations';
import { connectivity } from '@/platform/connectivity';
import { AnalyticsService, reportError } from '@/services/analytics';
import { CacheManager } from '@/services/CacheManager';
import { journal } from '@/services/data';
import { deleteExports } from '@/services/exports';
import { failureOf } from '@/services/httpClient';
import { requestHelpers } from '@/services/requestHelpers';
import GlobalStore from '@/store/GlobalStore';
import { checkAccount } from './accountRequests';
import { exitSupportForm } from './webPages';

/** The reasons to delete an account: the keys for analytics, and their texts. */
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

/** The user has to type this text in every language. It is shown beside the field. */
export const agreement = 'I agree';

/** Deletes the account: asks some questions, then deletes it at the service, and finally on this phone. */
export class Deactivation {
  step: Step | null = null;
  reason: Reason | null = null;
  notes = '';
  agreementInput = '';
  isBusy = false;
  problem: string | null = null;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /** Opens the first question, with nothing selected or typed. */
  start() {
    Object.assign(this, { step: 'question', reason: null, notes: '', agreementInput: '', problem: null });
  }

  openStep(step: Step | null) {
    this.step = step;
    this.problem = null;
  }

  /** Selects a reason, or none if it was selected already. */
  toggleReason(reason: Reason) {
    this.reason = this.reason === reason ? null : reason;
    this.problem = null;
  }

  setNotes(notes: string) {
    this.notes = notes;
  }

  /** Sets the text that has to be "I agree", and removes the error. */
  setAgreement(text: string) {
    this.agreementInput = text;
    this.problem = null;
  }

  /**
   * Opens the next question: whether support can help, or the agreement if this build has no support form.
   * Shows an error if no reason is selected.
   */
  submitReason() {
    if (this.reason) this.openStep(exitSupportForm() ? 'help' : 'agreement');
    else this.problem = translations.delete_account_message_2;
  }

  /**
   * Deletes the account at the service and on this phone, if the user has typed the agreement. Returns
   * false and sets `problem` if nothing was deleted. `onSignedOut` opens the login.
   */
  async confirm(onSignedOut: () => void): Promise<boolean> {
    if (this.isBusy) return false;
    if (this.agreementInput.trim() !== agreement) {
      this.problem = translations.delete_account_try_again;
      return false;
    }
    this.isBusy = true;
    const problem = await this.deleteAccount(onSignedOut).catch(() => translations.delete_account_failed);
    runInAction(() => {
      this.isBusy = false;
      this.problem = problem;
      if (!problem) this.step = null;
    });
    return !problem;
  }

  /**
   * Deletes the account at the service, then the user's data on this phone. Returns the error message, or
   * null if at least the account is deleted.
   */
  private async deleteAccount(onSignedOut: () => void): Promise<string | null> {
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
    const problem = isDisabled ? null : await findDeletionProblem(failure);
    if (problem) return problem;
    this.reportReason();
    await deleteLocalData(onSignedOut).catch(reportError);
    return null;
  }

  /** Sends the reason for leaving to analytics, and the user's notes to the team. */
  private reportReason() {
    AnalyticsService.trackEventWithParams('account_deleted', { reason: this.reason });
    if (this.notes.trim())
      void GlobalStore.sendDebugInfoToSlack(`account_deleted ${this.reason} ${this.notes}`);
  }
}

/**
 * Asks the service whether the account still exists after a failed deletion. Returns the error message, or
 * null if it is gone: only the answer may have got lost, now or at an earlier attempt.
 */
async function findDeletionProblem(failure: unknown): Promise<string | null> {
  const { user_email: email } = GlobalStore;
  const account = email ? await checkAccount({ email }) : 'unclear';
  if (account === 'new') return null;
  // It is unknown whether the account still exists.
  if (!account) return translations.delete_account_offline;
  return failureOf(failure) === 'expired'
    ? translations.delete_account_expired
    : translations.delete_account_failed;
}

/** Deletes all data of the user on this phone, even what a sign-out keeps for the next sign-in. */
async function deleteLocalData(onSignedOut: () => void): Promise<void> {
  const keys = [...backedUpKeys, ...signInKeys, suggestedConditionsKey(GlobalStore.user_id)];
  const rows = Object.fromEntries(keys.map((key) => [key, null]));
  await journal.clear({ ...rows, accountDeleted: 'true' }).catch(reportError);
  await deleteExports().catch(reportError);
  GlobalStore.resetCheckIn();
  await GlobalStore.endSession({ callServer: false, onLeft: onSignedOut });
}
