import { makeAutoObservable, runInAction } from 'mobx';
import { isValidEmail, suggestEmail } from '@/domain/account/emailAddress';
import translations from '@/i18n/translations';
import { readStored } from '@/store/stored';

/** An address that somebody types. One that looks like a slip is asked about, never changed unseen. */
export class EmailEntry {
  text: string;
  problem: string | null = null;
  suggestion: string | undefined = undefined;
  /** The person wants to go on, and has not said yet which address is theirs. */
  isAsking = false;
  /** What they typed and meant. */
  private confirmed = '';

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
    if (isValidEmail(this.text)) this.suggestion = this.suggestedFor(this.text);
    else this.problem = translations.email_is_invalid;
  }

  acceptSuggestion() {
    if (this.suggestion) this.setText(this.suggestion);
  }

  keepTyped() {
    this.confirmed = this.text;
    this.suggestion = undefined;
  }

  stopAsking() {
    this.isAsking = false;
  }

  refuse(problem: string) {
    this.problem = problem;
  }

  /** Whether to go on with the address. A letter to a mistyped one never arrives: the person chooses first. */
  isReady(): boolean {
    this.problem = this.text ? null : translations.enter_valid_email;
    this.leave();
    this.isAsking = !this.problem && this.suggestion !== undefined;
    return !this.problem && !this.isAsking;
  }

  private suggestedFor(address: string): string | undefined {
    return address === this.confirmed ? undefined : suggestEmail(address);
  }
}
