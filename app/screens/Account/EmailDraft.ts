import { makeAutoObservable, runInAction } from 'mobx';
import { isValidEmail, suggestEmail } from '@/domain/account/emailAddress';
import translations from '@/i18n/translations';
import { readStored } from '@/store/stored';

/**
 * An e-mail address that the user is typing. If it looks like a typo, the app suggests a correction, but
 * never changes it by itself.
 */
export class EmailDraft {
  text: string;
  problem: string | null = null;
  suggestion: string | undefined = undefined;
  /** False for an address that was filled in. It may be that of another person who uses this phone. */
  isTyped = false;
  /**
   * True while the app asks which address is right, because the user tried to continue with a probable typo.
   */
  isAsking = false;
  /** The address that the user has kept although the app suggested another one. */
  private confirmedText = '';

  constructor(text = '') {
    this.text = text;
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /** Fills in the stored address, unless the user has typed one. */
  async prefill(key: 'email' | 'signUpEmail'): Promise<void> {
    const email = await readStored<string>(key);
    runInAction(() => (this.text ||= email ?? ''));
  }

  /** Sets the typed address, and removes error and suggestion. */
  setText(text: string) {
    // Keyboards add a space after a completed word.
    this.text = text.trim();
    this.isTyped = true;
    this.problem = null;
    this.suggestion = undefined;
  }

  /**
   * Called when the user leaves the field. Shows an error for an invalid address, or a suggestion for a
   * probable typo. An empty field is right for now.
   */
  validate() {
    if (!this.text) return;
    if (isValidEmail(this.text)) this.suggestion = this.findSuggestion(this.text);
    else this.problem = translations.email_is_invalid;
  }

  /** Replaces the typed address by the suggested one. */
  acceptSuggestion() {
    if (this.suggestion) this.setText(this.suggestion);
  }

  /** Keeps the typed address, and suggests no correction for it any more. */
  keepTyped() {
    this.confirmedText = this.text;
    this.suggestion = undefined;
  }

  stopAsking() {
    this.isAsking = false;
  }

  setProblem(problem: string) {
    this.problem = problem;
  }

  /**
   * Returns true if the form can continue with the address. Otherwise shows an error, or asks whether the
   * address is a typo: e-mails to it would never arrive.
   */
  checkForSubmit(): boolean {
    this.problem = this.text ? null : translations.enter_valid_email;
    this.validate();
    this.isAsking = !this.problem && this.suggestion !== undefined;
    return !this.problem && !this.isAsking;
  }

  /**
   * Returns the address without its probable typo. Undefined if there is none, or if the user has kept this
   * address.
   */
  private findSuggestion(address: string): string | undefined {
    return address === this.confirmedText ? undefined : suggestEmail(address);
  }
}
