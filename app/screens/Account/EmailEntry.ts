import { makeAutoObservable, runInAction } from 'mobx';
import { isValidEmail, suggestEmail } from '@/domain/account/emailAddress';
import translations from '@/i18n/translations';
import { readStored } from '@/store/stored';

/** Longer than the tap that made a suggestion appear, in milliseconds. */
const oneTap = 500;

/** An address that somebody types. One that looks like a slip is asked about, never changed unseen. */
export class EmailEntry {
  text: string;
  problem: string | null = null;
  suggestion: string | undefined = undefined;
  private suggestedAt = 0;

  constructor(text = '') {
    this.text = text;
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /** Offers the address that the phone has kept under this key. */
  async fillIn(key: 'email' | 'signUpEmail'): Promise<void> {
    const email = await readStored<string>(key);
    runInAction(() => (this.text ||= email ?? ''));
  }

  setText(text: string) {
    // Keyboards put a blank after a word that they complete.
    this.text = text.trim();
    this.problem = null;
    this.suggestion = undefined;
  }

  /** The person went on to something else. */
  leave() {
    if (!this.text) return;
    if (isValidEmail(this.text)) this.suggest(suggestEmail(this.text));
    else this.problem = translations.email_is_invalid;
  }

  acceptSuggestion() {
    if (this.suggestion) this.setText(this.suggestion);
  }

  refuse(problem: string) {
    this.problem = problem;
  }

  /**
   * Whether to go on with the address. Who has a suggestion before their eyes and goes on means what they typed; one
   * that only this tap brings up is to be read first.
   */
  isReady(): boolean {
    this.problem = this.text ? null : translations.enter_valid_email;
    this.leave();
    if (this.problem) return false;
    return !this.suggestion || Date.now() - this.suggestedAt > oneTap;
  }

  private suggest(address: string | undefined) {
    if (address === this.suggestion) return;
    this.suggestion = address;
    this.suggestedAt = Date.now();
  }
}
