import { makeAutoObservable, runInAction } from 'mobx';
import { providerNextStep } from '@/domain/account/providers';
import type { SignUpPageParams } from '@/domain/catalogues/route';
import type { ProviderName } from '@/domain/records/providers';
import translations, { fill } from '@/i18n/translations';
import { connectivity } from '@/platform/connectivity';
import { AnalyticsService, measured, reportError } from '@/services/analytics';
import { availableProviders, signInAtProvider, type ProviderIdentity } from '@/services/signInProviders';
import GlobalStore from '@/store/GlobalStore';
import { checkAccount } from './accountRequests';
import { signUpSecrets } from './signUpSecrets';

interface Problem {
  text: string;
  /** Set if the user can try again with this provider. */
  provider?: ProviderName;
}

/** Counts a failed sign-in in analytics. */
const countFailure = (provider: ProviderName, response: string): void =>
  AnalyticsService.trackEventWithParams('a_login_error', { mode: provider.toLowerCase(), response });

/** The user is signed in, or continues with a page of the sign-up. */
export type ProviderOutcome =
  { name: 'signedIn' } | { name: 'GenderScreen' | 'SocialEmail'; params: SignUpPageParams };

/** Signs in with the user's account at a provider. */
export class ProviderSignIn {
  providers: ProviderName[] = [];
  busyWith: ProviderName | null = null;
  problem: Problem | null = null;

  /** `totalPage` is the number of pages of a sign-up that begins here. */
  constructor(private readonly totalPage: number) {
    makeAutoObservable(this, {}, { autoBind: true });
    void availableProviders().then((providers) => runInAction(() => (this.providers = providers)));
  }

  clear() {
    this.problem = null;
  }

  /**
   * Signs in, or finds the next page of the sign-up. Returns null if the user cancelled, or if `problem` says
   * what went wrong.
   */
  async signIn(provider: ProviderName): Promise<ProviderOutcome | null> {
    if (this.busyWith) return null;
    this.busyWith = provider;
    this.problem = null;
    const outcome = await this.trySignIn(provider).catch((error) => {
      reportError(error);
      return { text: translations.login_connection_error, provider };
    });
    runInAction(() => {
      this.busyWith = null;
      if (outcome && 'text' in outcome) this.problem = outcome;
    });
    return outcome && 'name' in outcome ? outcome : null;
  }

  /**
   * Lets the user sign in on the provider's page, and asks the service what comes next. Returns the outcome,
   * the problem to show, or null if the user cancelled.
   */
  private async trySignIn(provider: ProviderName): Promise<ProviderOutcome | Problem | null> {
    const noAnswer = { text: translations.login_connection_error, provider };
    // Offline, the provider's page would only show a browser error.
    if (!(await connectivity.current())) return { text: translations.no_internet_connection, provider };
    const identity = await signInAtProvider(provider);
    if (!identity) return null;
    const answer = await checkAccount(identity.profile, provider);
    if (!answer) {
      countFailure(provider, 'unreachable');
      return noAnswer;
    }
    switch (providerNextStep(provider, answer, identity.profile)) {
      case 'signIn':
        return this.signInWith(identity);
      case 'createAccount':
        return { name: 'GenderScreen', params: this.signUpParams(identity) };
      case 'askEmail':
        return { name: 'SocialEmail', params: this.signUpParams(identity) };
      case 'allowEmail':
        return { text: translations.please_enable_sharing_your_email };
      case 'refuse':
        countFailure(provider, answer);
        return { text: translations.invalid_email_provided };
    }
  }

  /** Signs in to the existing account of this identity. Returns the outcome, or the problem to show. */
  private async signInWith(identity: ProviderIdentity): Promise<ProviderOutcome | Problem> {
    const { outcome } = await measured('login_api_time', () =>
      GlobalStore.signIn(providerCredentials(identity)),
    );
    if (outcome === 'signedIn') return { name: 'signedIn' };
    if (outcome === 'unreachable')
      return { text: translations.login_connection_error, provider: identity.provider };
    return { text: fill(translations.provider_refused, { provider: identity.provider }) };
  }

  /**
   * Returns the parameters for the next page of the sign-up. Puts the provider's token into `signUpSecrets`
   * instead.
   */
  private signUpParams({ provider, profile, token }: ProviderIdentity): SignUpPageParams {
    signUpSecrets.providerToken = token;
    AnalyticsService.trackSingleEvent('s_sign_up_10');
    return {
      provider_name: provider,
      email: profile.email ?? '',
      appleDetails: profile,
      pageCount: 2,
      totalPage: this.totalPage,
    };
  }
}

/** Returns what the service needs to sign in with a provider. */
export const providerCredentials = ({ provider, profile, token }: ProviderIdentity) => ({
  provider_id: profile.id,
  provider_name: provider,
  fcm_token: GlobalStore.token,
  user_profile: { ...profile },
  provider_token: token,
});
