import { makeObservable, observable, runInAction } from 'mobx';
import { photoProblem, type PhotoProblem } from '@/components/pictures/photoProblem';
import { TrackerStep } from '@/components/checkIn/TrackerStep';
import type { DiaryParams } from '@/domain/catalogues/route';
import { findLastDiaryText } from '@/domain/logs/findLastDiaryText';
import { findPrompt, type Prompt } from '@/domain/catalogues/prompts';
import {
  cleanHtml,
  containsHtml,
  linesToHtml,
  htmlToLines,
  toStoredText,
  toTypedText,
} from '@/domain/basics/richText';
import type { PhotoOptions } from '@/platform/photos.types';
import { journal } from '@/services/data';
import { logBook } from '@/services/logBook';
import { pickPhotoFor } from '@/services/photoFor';
import { records } from '@/store/records';

export const diaryTagGroup = 99;

/** The view model of a diary entry: its text, photo and tags. */
export class DiaryStep extends TrackerStep<'diary'> {
  /** True if the text is edited with formatting, as HTML. */
  isFormatted: boolean;
  photoProblem: PhotoProblem | null = null;
  isPreparing = false;
  lastText = '';
  /** The text as it was typed without formatting, and how it is stored. */
  private plainInput = { text: '', msg: '' };
  /** The text before its formatting was switched off, and the plain text that it became. */
  private lastFormatted = { html: '', plain: '' };

  constructor({ prompt, ...params }: DiaryParams = {}) {
    super('diary', params);
    const { msg } = this.entry;
    const text = toTypedText(msg);
    this.isFormatted = text === undefined;
    if (text) this.plainInput = { text, msg };
    makeObservable(this, {
      isFormatted: observable,
      photoProblem: observable,
      isPreparing: observable,
      lastText: observable,
    });
    const initialPrompt = prompt && !this.hasContent && findPrompt(records, prompt);
    if (!initialPrompt) return;
    this.addPrompt(initialPrompt);
    // Without an answer, the prompt alone isn't an entry to keep.
    this.change(0, { byItself: true });
  }

  get entry() {
    return this.entries[0];
  }

  get isUntouched(): boolean {
    return !this.hasManualEntry;
  }

  // ---------------------------------------------------------------- text

  /** The text for the input field: HTML if it is formatted, otherwise as it was typed. */
  get text(): string {
    const { msg } = this.entry;
    return !this.isFormatted && msg === this.plainInput.msg ? this.plainInput.text : msg;
  }

  /** Text that is only white space counts as none. */
  setText(newText: string) {
    const text = newText.trim() ? newText : '';
    const msg = this.isFormatted ? text : toStoredText(text);
    this.plainInput = { text, msg };
    this.change(0, { msg });
  }

  /**
   * A title that is only white space counts as none. The log history would show the entry without a
   * name.
   */
  setTitle(title: string) {
    this.change(0, { diaryTitle: title.trim() ? title : '' });
  }

  /**
   * Switches formatting on or off, and converts the text. If the text hasn't changed since it was
   * switched off, switching it on restores the formatting.
   */
  setFormatted(isFormatted: boolean) {
    const { text } = this;
    const { html, plain } = this.lastFormatted;
    this.isFormatted = isFormatted;
    if (!text) return;
    if (isFormatted) return this.setText(text === plain ? html : linesToHtml(text));
    this.lastFormatted = { html: text, plain: htmlToLines(text) };
    this.setText(this.lastFormatted.plain);
  }

  /** Converts a text to the format of the input field: HTML or plain text. */
  private toFieldFormat(text: string): string {
    const isHtml = containsHtml(text);
    if (this.isFormatted) return isHtml ? cleanHtml(text) : linesToHtml(text);
    return isHtml ? htmlToLines(text) : text;
  }

  /** Appends a text. Sets the title only if the entry has none. */
  addText(text: string, title = '') {
    const { text: before } = this;
    const separator = before && (this.isFormatted ? '<p></p>' : '\n\n');
    this.setText(before + separator + this.toFieldFormat(text));
    this.change(0, { diaryTitle: this.entry.diaryTitle || title });
  }

  private get textAndTitle() {
    return { text: this.text, title: this.entry.diaryTitle ?? '' };
  }

  /** Appends a prompt. If the user hasn't answered the last one, it is replaced, together with its title. */
  addPrompt({ desc, label }: Pick<Prompt, 'desc' | 'label'>) {
    const { before: beforePrompt, after: afterPrompt } = this.entry.prompted ?? {};
    const isTextUnchanged = this.text === afterPrompt?.text;
    // Switching the formatting on or off doesn't count as an answer.
    if (beforePrompt && (isTextUnchanged || this.text === this.toFieldFormat(afterPrompt!.text))) {
      this.setText(isTextUnchanged ? beforePrompt.text : this.toFieldFormat(beforePrompt.text));
      if (this.textAndTitle.title === afterPrompt!.title) this.setTitle(beforePrompt.title);
    }
    const before = this.textAndTitle;
    this.addText(desc, label);
    this.change(0, { prompted: { before, after: this.textAndTitle } });
  }

  /**
   * Loads the text of the plan's last diary entry, which the menu offers to insert. Called once, as the
   * search is slow.
   */
  async loadLastText(): Promise<void> {
    await journal.load();
    const text = findLastDiaryText(logBook, this.planId, this.checkIn.state.opened?.log_id);
    runInAction(() => (this.lastText = text));
  }

  // ---------------------------------------------------------------- the photo

  /**
   * Stores the chosen photo, and puts only its key into the entry. The check-in is saved at every pause
   * in typing, and would store the whole picture each time. If storing fails, the entry holds the
   * picture itself.
   */
  async pickPhoto(source: PhotoOptions['source']): Promise<void> {
    runInAction(() => Object.assign(this, { photoProblem: null, isPreparing: true }));
    const photo = await pickPhotoFor('diary', source);
    if (photo.outcome === 'picked') {
      const picture_url = await journal.storePhoto(photo.picture).catch(() => photo.picture);
      this.change(0, { picture_url, picture_caption: '' });
    }
    runInAction(() => Object.assign(this, { photoProblem: photoProblem(photo), isPreparing: false }));
  }

  removePhoto() {
    this.change(0, { picture_url: '', picture_caption: '' });
  }

  clear() {
    this.photoProblem = null;
    super.clear();
  }
}
