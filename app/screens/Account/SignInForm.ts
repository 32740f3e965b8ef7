import translations from '@/i18n/translations';
import { connectivity } from '@/platform/connectivity';
import { AnalyticsService, reportError, startTrace } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { checkAccount } from './accountRequests';
import { CredentialForm } from './CredentialForm';
import type { FormProblem } from './FormProblem';

/** Reports the error, and returns a general message. */
function reportUnexpected(error: unknown): FormProblem {
  reportError(error);
  return { at: 'form', text: translations.there_is_something_wrong };
}

/** The form to sign in with e-mail address and password. */
export class SignInForm extends CredentialForm {
  /** Signs in. Returns false if `problem` says why not. */
  async signIn(): Promise<boolean> {
    if (this.isBusy) return false;
    const problem = this.findMissingField();
    this.setProblem(problem);
    return !problem && this.submitRequest(() => this.trySignIn().catch(reportUnexpected));
  }

  /** Returns an error if address or password is empty. */
  private findMissingField(): FormProblem | null {
    const text = translations.username_and_password_are_required;
    if (!this.email) return { at: 'email', text };
    return this.password.trim() ? null : { at: 'password', text };
  }

  /** Signs in, if the phone is online. Returns the problem to show, or null. */
  private async trySignIn(): Promise<FormProblem | null> {
    const { email, password } = this;
    const offline: FormProblem = { at: 'form', text: translations.no_internet_connection };
    if (!(await connectivity.current())) return offline;
    const trace = startTrace('login_api_time');
    const { outcome } = await GlobalStore.signIn({ email, password });
    trace.stop();
    if (outcome === 'signedIn') return null;
    AnalyticsService.trackEventWithParams('a_login_error', { mode: 'emailPassword', response: outcome });
    return outcome === 'unreachable' ? offline : this.findRefusalReason();
  }

  /**
   * Finds out whether the address or the password is wrong, because the service returns the same error for
   * both.
   */
  private async findRefusalReason(): Promise<FormProblem> {
    const account = await checkAccount({ email: this.email });
    if (account === 'new') return { at: 'email', text: translations.unknown_email };
    if (account === 'known') return { at: 'password', text: translations.wrong_password };
    return { at: 'password', text: translations.invalid_username_or_password };
  }
}
