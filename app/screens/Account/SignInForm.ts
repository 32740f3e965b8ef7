import translations from '@/i18n/translations';
import { connectivity } from '@/platform/connectivity';
import { AnalyticsService, reportError, startTrace } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { checkAccount } from './accountRequests';
import { CredentialForm } from './CredentialForm';
import type { FormProblem } from './FormProblem';

function noLuck(error: unknown): FormProblem {
  reportError(error);
  return { at: 'form', text: translations.there_is_something_wrong };
}

/** Signing in by e-mail. */
export class SignInForm extends CredentialForm {
  /** True when the person is signed in. */
  async signIn(): Promise<boolean> {
    if (this.isBusy) return false;
    const problem = this.missing();
    this.show(problem);
    return !problem && this.send(() => this.trySignIn().catch(noLuck));
  }

  private missing(): FormProblem | null {
    const text = translations.username_and_password_are_required;
    if (!this.email) return { at: 'email', text };
    return this.password.trim() ? null : { at: 'password', text };
  }

  private async trySignIn(): Promise<FormProblem | null> {
    const { email, password } = this;
    const offline: FormProblem = { at: 'form', text: translations.no_internet_connection };
    if (!(await connectivity.current())) return offline;
    const trace = startTrace('login_api_time');
    const { outcome } = await GlobalStore.signIn({ email, password });
    trace.stop();
    if (outcome === 'signedIn') return null;
    AnalyticsService.trackEventWithParams('a_login_error', { mode: 'emailPassword', response: outcome });
    return outcome === 'unreachable' ? offline : this.whyRefused();
  }

  /** The service says the same to a wrong password and to an address that it doesn't know. */
  private async whyRefused(): Promise<FormProblem> {
    const account = await checkAccount({ email: this.email });
    if (account === 'new') return { at: 'email', text: translations.unknown_email };
    if (account === 'known') return { at: 'password', text: translations.wrong_password };
    return { at: 'password', text: translations.invalid_username_or_password };
  }
}
