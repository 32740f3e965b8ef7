import { makeAutoObservable, runInAction } from 'mobx';
import translations from '@/i18n/translations';
import { connectivity } from '@/platform/connectivity';
import { writeStored } from '@/store/stored';
import { checkAccount } from './accountRequests';
import { EmailEntry } from './EmailEntry';
import type { FormProblem } from './FormProblem';

const shortestPassword = 8;

/** The first page of a sign-up by e-mail. */
export class SignUpForm {
  entry = new EmailEntry();
  password = '';
  isBusy = false;
  problem: FormProblem | null = null;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  get email(): string {
    return this.entry.text;
  }

  setEmail(text: string) {
    this.entry.setText(text);
    this.problem = null;
  }

  setPassword(text: string) {
    this.password = text;
    this.problem = null;
  }

  problemAt(place: FormProblem['at']): string | undefined {
    if (place === 'email' && this.entry.problem) return this.entry.problem;
    return this.problem?.at === place ? this.problem.text : undefined;
  }

  leavePassword() {
    if (this.password) this.problem = this.passwordProblem();
  }

  /** True when the next page can have the address and the password. */
  async check(): Promise<boolean> {
    if (this.isBusy) return false;
    const isEmailReady = this.entry.isReady();
    this.problem = this.passwordProblem();
    if (!isEmailReady || this.problem) return false;
    this.isBusy = true;
    const problem = await this.askService();
    runInAction(() => {
      this.isBusy = false;
      this.problem = problem;
    });
    return !problem;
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
