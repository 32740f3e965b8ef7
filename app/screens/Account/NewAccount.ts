import { makeAutoObservable, runInAction } from 'mobx';
import { ageOn } from '@/domain/account/birthday';
import { refusalText } from '@/domain/account/refusals';
import { suggestedConditionsKey, type SuggestedCondition } from '@/domain/account/suggestedConditions';
import { dayText } from '@/domain/basics/dates';
import translations from '@/i18n/translations';
import { AnalyticsService, reportError, startTrace } from '@/services/analytics';
import type { Credentials } from '@/services/session';
import GlobalStore from '@/store/GlobalStore';
import { writeStored } from '@/store/stored';
import { createAccount } from './accountRequests';
import { schedulePlanNudges } from './nudges';
import { providerCredentials } from './ProviderSignIn';
import type { SignUpPageParams } from '@/domain/catalogues/route';
import { signUpSecrets } from './signUpSecrets';

/** Creates an account with the user's birthday and gender, and signs in. */
export class NewAccount {
  /** The initial position of the wheels. Only counts once the user has set or confirmed it. */
  birthday = '1990-01-01';
  isBirthdaySet = false;
  gender: number | null = null;
  isBusy = false;
  problem: string | null = null;
  /**
   * Where the user can solve the problem: on this page, on the first page of the sign-up, or in the login.
   */
  retryAt: 'here' | 'firstPage' | 'signIn' = 'here';
  /** True if the account is created, but the user isn't signed in yet. */
  private isCreated = false;
  /**
   * True if the account already existed. It may be from an earlier attempt whose answer got lost, or another
   * person's.
   */
  private hadAccount = false;
  private conditions: SuggestedCondition[] = [];

  constructor(private readonly params: SignUpPageParams) {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  get age(): number {
    return ageOn(dayText(), this.birthday);
  }

  /** Sets the birthday, which the user has chosen or confirmed. */
  setBirthday(birthday: string) {
    this.birthday = birthday;
    this.isBirthdaySet = true;
  }

  /** Creates the account and signs in. Returns false if `problem` says why not. */
  async create(gender: number): Promise<boolean> {
    if (this.isBusy) return false;
    this.gender = gender;
    this.isBusy = true;
    this.problem = null;
    const problem = await this.createAndSignIn(gender).catch((error) => {
      reportError(error);
      return translations.there_is_something_wrong;
    });
    runInAction(() => {
      this.isBusy = false;
      this.problem = problem;
    });
    return !problem;
  }

  /** Creates the account if needed, and signs in. Returns the error message, or null. */
  private async createAndSignIn(gender: number): Promise<string | null> {
    return (await this.createAccountOnce(gender)) ?? this.signIn();
  }

  /** Creates the account, unless an earlier attempt has done so. Returns the error message, or null. */
  private async createAccountOnce(gender: number): Promise<string | null> {
    if (this.isCreated) return null;
    const { provider_name: provider, email, appleDetails: profile } = this.params;
    const { password, providerToken: token } = signUpSecrets;
    const isByEmail = provider === 'Signup';
    // The secrets are lost after a restart of the app.
    const isIncomplete = !email || (isByEmail ? !password : !profile || !token);
    this.retryAt = isIncomplete ? 'firstPage' : 'here';
    if (isIncomplete) return translations.enter_correct_data;
    const trace = startTrace('signup_api_time');
    const identity = isByEmail ? { password } : { provider: { name: provider, profile: profile!, token } };
    const result = await createAccount({ email, gender, birthday: this.birthday, ...identity });
    trace.stop();
    if (result.outcome === 'unreachable') return translations.no_internet_connection;
    if (result.outcome === 'refused')
      return refusalText(result.message, translations.there_is_something_wrong);
    this.isCreated = true;
    this.hadAccount = result.outcome === 'exists' && isByEmail;
    if (result.outcome === 'created') {
      this.conditions = result.conditions;
      countSignUp(isByEmail ? 'emailAndPassword' : provider);
    }
    return null;
  }

  /** Signs in to the new account. Returns the error message, or null. */
  private async signIn(): Promise<string | null> {
    const result = await GlobalStore.signIn(this.credentials(), this.age);
    if (result.outcome === 'unreachable') return translations.made_not_signed_in;
    if (result.outcome === 'refused') return this.describeRefusal(result.message);
    const { user_id } = result.user;
    if (this.conditions.length > 0) await writeStored(suggestedConditionsKey(user_id), this.conditions);
    if (GlobalStore.referral_id) AnalyticsService.appendCount('viral_conv_id', user_id);
    GlobalStore.updateTutorial(true);
    void schedulePlanNudges({ hasJustSignedUp: true }).catch(reportError);
    GlobalStore.setUserName(this.params.appleDetails?.name ?? '');
    Object.assign(signUpSecrets, { password: '', providerToken: '' });
    return null;
  }

  /**
   * Returns the error message for a refused sign-in. If the account existed before, it is probably another
   * one: the user then has to sign in with its password (`retryAt`).
   */
  private describeRefusal(message?: string): string {
    if (!this.hadAccount) return refusalText(message, translations.there_is_something_wrong);
    this.isCreated = false;
    this.retryAt = 'signIn';
    return translations.email_already_exist_try_again;
  }

  /** Returns what the sign-in needs: address and password, or the identity at the provider. */
  private credentials(): Credentials {
    const { provider_name: provider, email, appleDetails: profile } = this.params;
    return provider === 'Signup'
      ? { email, password: signUpSecrets.password }
      : providerCredentials({ provider, profile: profile!, token: signUpSecrets.providerToken });
  }
}

/** Counts the sign-up in analytics. */
function countSignUp(method: string): void {
  const { referral_id, referral_source: source, country } = GlobalStore;
  if (referral_id) AnalyticsService.trackEventWithParams('viral_conv_signup', { referral_id, source });
  AnalyticsService.trackEventWithParams('sign_up', { method });
  GlobalStore.addBranchEvent('CompleteRegistration');
  GlobalStore.updateFacebookMarketingData({ country: country?.country });
}
