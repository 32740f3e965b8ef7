import { minPasswordLength } from '@/domain/account/password';
import translations from '@/i18n/translations';
import { connectivity } from '@/platform/connectivity';
import { writeStored } from '@/store/stored';
import { checkAccount } from './accountRequests';
import { CredentialForm } from './CredentialForm';
import type { FormProblem } from './FormProblem';

/** The first page of a sign-up with e-mail address and password. */
export class SignUpForm extends CredentialForm {
  findProblemAt(place: FormProblem['at']): string | undefined {
    return (place === 'email' && this.emailDraft.problem) || super.findProblemAt(place);
  }

  validatePassword = () => {
    if (this.password) this.setProblem(this.findPasswordProblem());
  };

  /** Validates the form, also at the service. Returns true if the user can go to the next page. */
  async submit(): Promise<boolean> {
    if (this.isBusy) return false;
    const isEmailReady = this.emailDraft.checkForSubmit();
    const problem = this.findPasswordProblem();
    this.setProblem(problem);
    return isEmailReady && !problem && this.submitRequest(() => this.checkEmailAtService());
  }

  private findPasswordProblem(): FormProblem | null {
    return this.password.length < minPasswordLength
      ? { at: 'password', text: translations.password_must_8 }
      : null;
  }

  /** Returns why the sign-up can't continue: the address has an account, or there is no connection. */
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
