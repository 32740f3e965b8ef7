import { action, actionBound, computed, makeObservable, observable, runInAction } from 'mobx';
import { EmailEntry } from './EmailEntry';
import type { FormProblem } from './FormProblem';

/** An address and a password that somebody types. They stay, whatever goes wrong. */
export class CredentialForm {
  readonly entry: EmailEntry;
  password = '';
  isBusy = false;
  problem: FormProblem | null = null;

  constructor(email?: string) {
    this.entry = new EmailEntry(email);
    makeObservable<this, 'show'>(this, {
      password: observable,
      isBusy: observable,
      problem: observable,
      email: computed,
      setEmail: actionBound,
      setPassword: actionBound,
      show: action,
    });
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
    return this.problem?.at === place ? this.problem.text : undefined;
  }

  protected show(problem: FormProblem | null) {
    this.problem = problem;
  }

  /** Asks the service, which may find a problem. True without one. */
  protected async send(ask: () => Promise<FormProblem | null>): Promise<boolean> {
    runInAction(() => (this.isBusy = true));
    const problem = await ask();
    runInAction(() => (this.isBusy = false));
    this.show(problem);
    return !problem;
  }
}
