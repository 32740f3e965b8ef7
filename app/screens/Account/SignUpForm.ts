import { minPasswordLength } from '@/domain/account/password';
import translations from '@/i18n/translations';
import { connectivity } from '@/platform/connectivity';
import { writeStored } from '@/store/stored';
import { checkAccount } from './accountRequests';
import { CredentialForm } from './CredentialForm';
import type { FormProblem } from './FormProblem';

/** The first page of a sign-up with e-mail address and password. */
export class SignUpForm extends CredentialForm {
  /** Returns the error to show at this place of the form: for the address, also that it is invalid. */
  findProblemAt(place: FormProblem['at']): string | undefined {
    return (place === 'email' && this.emailDraft.problem) || super.findProblemAt(place);
  }

  validatePassword = () => {
    if (this.password) this.setProblem(this.findPasswordProblem());
  };

  /**
   * Validates the form, also at the service. Returns true if the user can go to the next page. Creates no
   * account yet.
   */
  async submit(): Promise<boolean> {
    if (this.isBusy) return false;
    const isEmailReady = this.emailDraft.checkForSubmit();
    const problem = this.findPasswordProblem();
    this.setProblem(problem);
    return isEmailReady && !problem && this.submitRequest(() => this.checkEmailAtService());
  }

  /** Returns an error if the password is too short. */
  private findPasswordProblem(): FormProblem | null {
    return this.password.length < minPasswordLength
      ? { at: 'password', text: translations.password_must_8 }
      : null;
  }

  /**
   * Returns why the sign-up can't continue: the address has an account, or there is no connection. Otherwise,
   * stores the address, for the case that the phone ends the app.
   */
  private async checkEmailAtService(): Promise<FormProblem | null> {
    if (!(await connectivity.current())) return { at: 'form', text: translations.no_internet_connection };
    const account = await checkAccount({ email: this.email });
    if (!account) return { at: 'form', text: translations.no_internet_connection };
    if (account === 'known') return { at: 'email', text: translations.email_already_exist_try_again };
    // Store the address, because the phone may end the app while the user looks something up.
    await writeStored('signUpEmail', this.email);
    return null;
  }
}
