import { makeAutoObservable, runInAction } from 'mobx';
import { ageOn } from '@/domain/account/birthday';
import { refusalWords } from '@/domain/account/refusals';
import { suggestedConditionsKey, type SuggestedCondition } from '@/domain/account/suggestedConditions';
import { dayText } from '@/domain/basics/dates';
import translations from '@/i18n/translations';
import { AnalyticsService, reportError, startTrace } from '@/services/analytics';
import type { Credentials } from '@/services/session';
import GlobalStore from '@/store/GlobalStore';
import { writeStored } from '@/store/stored';
import { createAccount } from './accountRequests';
import { nudgeToGoOn } from './nudges';
import { credentialsOf } from './ProviderSignIn';
import type { SignUpPageParams } from '@/domain/catalogues/route';
import { signUpSecrets } from './signUpParams';

/** The last pages of a sign-up: who the person is. Then the account is made and they are signed in. */
export class NewAccount {
  /** Where the wheels stand at first. It is nobody's birthday until they say so. */
  birthday = '1990-01-01';
  isBirthdayTold = false;
  gender: number | null = null;
  isBusy = false;
  problem: string | null = null;
  /** Where the problem can be solved: here, on the first page, or at the sign-in. */
  wayOn: 'here' | 'firstPage' | 'signIn' = 'here';
  /** The account is made; only the sign-in is left to do. */
  private isMade = false;
  /** There was one already: made by an earlier try, whose answer got lost, or somebody else's. */
  private isFound = false;
  private conditions: SuggestedCondition[] = [];

  constructor(private readonly params: SignUpPageParams) {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  get age(): number {
    return ageOn(dayText(), this.birthday);
  }

  setBirthday(birthday: string) {
    this.birthday = birthday;
    this.isBirthdayTold = true;
  }

  /** True when the person is signed in to their new account. */
  async create(gender: number): Promise<boolean> {
    if (this.isBusy) return false;
    this.gender = gender;
    this.isBusy = true;
    this.problem = null;
    const problem = await this.makeAndEnter(gender).catch((error) => {
      reportError(error);
      return translations.there_is_something_wrong;
    });
    runInAction(() => {
      this.isBusy = false;
      this.problem = problem;
    });
    return !problem;
  }

  private async makeAndEnter(gender: number): Promise<string | null> {
    return (await this.makeAccount(gender)) ?? this.signIn();
  }

  private async makeAccount(gender: number): Promise<string | null> {
    if (this.isMade) return null;
    const { provider_name: provider, email, appleDetails: profile } = this.params;
    const { password, providerToken: token } = signUpSecrets;
    const isByEmail = provider === 'Signup';
    // Gone after a restart of the app.
    const isIncomplete = !email || (isByEmail ? !password : !profile || !token);
    this.wayOn = isIncomplete ? 'firstPage' : 'here';
    if (isIncomplete) return translations.enter_correct_data;
    const trace = startTrace('signup_api_time');
    const identity = isByEmail ? { password } : { provider: { name: provider, profile: profile!, token } };
    const made = await createAccount({ email, gender, birthday: this.birthday, ...identity });
    trace.stop();
    if (made.outcome === 'unreachable') return translations.no_internet_connection;
    if (made.outcome === 'refused') return refusalWords(made.message, translations.there_is_something_wrong);
    this.isMade = true;
    this.isFound = made.outcome === 'exists' && isByEmail;
    if (made.outcome === 'created') {
      this.conditions = made.conditions;
      countSignUp(isByEmail ? 'emailAndPassword' : provider);
    }
    return null;
  }

  private async signIn(): Promise<string | null> {
    const result = await GlobalStore.signIn(this.credentials(), this.age);
    if (result.outcome === 'unreachable') return translations.made_not_signed_in;
    if (result.outcome === 'refused') return this.refuse(result.message);
    const { user_id } = result.user;
    if (this.conditions.length > 0) await writeStored(suggestedConditionsKey(user_id), this.conditions);
    if (GlobalStore.referral_id) AnalyticsService.appendCount('viral_conv_id', user_id);
    GlobalStore.updateTutorial(true);
    void nudgeToGoOn({ hasJustSignedUp: true }).catch(reportError);
    GlobalStore.setUserName(this.params.appleDetails?.name ?? '');
    Object.assign(signUpSecrets, { password: '', providerToken: '' });
    return null;
  }

  private refuse(message?: string): string {
    if (!this.isFound) return refusalWords(message, translations.there_is_something_wrong);
    this.isMade = false;
    this.wayOn = 'signIn';
    return translations.email_already_exist_try_again;
  }

  private credentials(): Credentials {
    const { provider_name: provider, email, appleDetails: profile } = this.params;
    return provider === 'Signup'
      ? { email, password: signUpSecrets.password }
      : credentialsOf({ provider, profile: profile!, token: signUpSecrets.providerToken });
  }
}

function countSignUp(method: string): void {
  const { referral_id, referral_source: source, country } = GlobalStore;
  if (referral_id) AnalyticsService.trackEventWithParams('viral_conv_signup', { referral_id, source });
  AnalyticsService.trackEventWithParams('sign_up', { method });
  GlobalStore.addBranchEvent('CompleteRegistration');
  GlobalStore.updateFacebookMarketingData({ country: country?.country });
}
