import { shortestPassword } from '@/domain/account/password';
import translations from '@/i18n/translations';
import { connectivity } from '@/platform/connectivity';
import { writeStored } from '@/store/stored';
import { checkAccount } from './accountRequests';
import { CredentialForm } from './CredentialForm';
import type { FormProblem } from './FormProblem';

/** The first page of a sign-up by e-mail. */
export class SignUpForm extends CredentialForm {
  problemAt(place: FormProblem['at']): string | undefined {
    return (place === 'email' && this.entry.problem) || super.problemAt(place);
  }

  leavePassword = () => {
    if (this.password) this.show(this.passwordProblem());
  };

  /** True when the next page can have the address and the password. */
  async check(): Promise<boolean> {
    if (this.isBusy) return false;
    const isEmailReady = this.entry.isReady();
    const problem = this.passwordProblem();
    this.show(problem);
    return isEmailReady && !problem && this.send(() => this.askService());
  }

  private passwordProblem(): FormProblem | null {
    return this.password.length < shortestPassword
      ? { at: 'password', text: translations.password_must_8 }
      : null;
  }

  private async askService(): Promise<FormProblem | null> {
    if (!(await connectivity.current())) return { at: 'form', text: translations.no_internet_connection };
    const account = await checkAccount({ email: this.email });
    if (!account) return { at: 'form', text: translations.no_internet_connection };
    if (account === 'known') return { at: 'email', text: translations.email_already_exist_try_again };
    // For a phone that ends the app while they look something up.
    await writeStored('signUpEmail', this.email);
    return null;
  }
}
