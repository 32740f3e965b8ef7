import { action, actionBound, computed, makeObservable, observable, runInAction } from 'mobx';
import { EmailDraft } from './EmailDraft';
import type { FormProblem } from './FormProblem';

/** A form with e-mail address and password. It keeps the typed values if something fails. */
export class CredentialForm {
  readonly emailDraft: EmailDraft;
  password = '';
  isBusy = false;
  problem: FormProblem | null = null;

  constructor(email?: string) {
    this.emailDraft = new EmailDraft(email);
    makeObservable<this, 'setProblem'>(this, {
      password: observable,
      isBusy: observable,
      problem: observable,
      email: computed,
      setEmail: actionBound,
      setPassword: actionBound,
      setProblem: action,
    });
  }

  get email(): string {
    return this.emailDraft.text;
  }

  /** Sets the address, and removes the form's error. */
  setEmail(text: string) {
    this.emailDraft.setText(text);
    this.problem = null;
  }

  setPassword(text: string) {
    this.password = text;
    this.problem = null;
  }

  /** Returns the error to show at this place of the form, if there is one. */
  findProblemAt(place: FormProblem['at']): string | undefined {
    return this.problem?.at === place ? this.problem.text : undefined;
  }

  protected setProblem(problem: FormProblem | null) {
    this.problem = problem;
  }

  /**
   * Runs `post`, which sends a request and returns a problem or null, while `isBusy` is true. Shows the
   * problem. Returns true without one.
   */
  protected async submitRequest(post: () => Promise<FormProblem | null>): Promise<boolean> {
    runInAction(() => (this.isBusy = true));
    const problem = await post();
    runInAction(() => (this.isBusy = false));
    this.setProblem(problem);
    return !problem;
  }
}
