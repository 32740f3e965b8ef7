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

export const diaryTags = 99;

/** The day in the person's own words, with a photo and tags. */
export class DiaryStep extends TrackerStep<'diary'> {
  /** The text is edited as HTML. */
  isFormatted: boolean;
  photoProblem: PhotoProblem | null = null;
  isPreparing = false;
  lastText = '';
  /** What stands in the field without formats, and how that is stored. */
  private typed = { text: '', msg: '' };
  /** The text before its formats went, and what was left of it. */
  private formatted = { html: '', lines: '' };

  constructor({ prompt, ...params }: DiaryParams = {}) {
    super('diary', params);
    const { msg } = this.page;
    const text = toTypedText(msg);
    this.isFormatted = text === undefined;
    if (text) this.typed = { text, msg };
    makeObservable(this, {
      isFormatted: observable,
      photoProblem: observable,
      isPreparing: observable,
      lastText: observable,
    });
    const chosen = prompt && !this.hasContent && findPrompt(records, prompt);
    if (!chosen) return;
    this.addPrompt(chosen);
    // Nobody has written a word yet.
    this.change(0, { byItself: true });
  }

  get page() {
    return this.entries[0];
  }

  get isUntouched(): boolean {
    return !this.hasManualEntry;
  }

  // ---------------------------------------------------------------- words

  /** The text as its field shows it: as HTML or, without formats, as it was typed. */
  get text(): string {
    const { msg } = this.page;
    return !this.isFormatted && msg === this.typed.msg ? this.typed.text : msg;
  }

  /** Without a letter, there is no text. */
  write(written: string) {
    const text = written.trim() ? written : '';
    const msg = this.isFormatted ? text : toStoredText(text);
    this.typed = { text, msg };
    this.change(0, { msg });
  }

  /** A title that nobody could read would leave the entry without a name in the log history. */
  entitle(title: string) {
    this.change(0, { diaryTitle: title.trim() ? title : '' });
  }

  /** The words stay both ways. Whoever takes the formats off by mistake gets them back. */
  setFormatted(isFormatted: boolean) {
    const { text } = this;
    const { html, lines } = this.formatted;
    this.isFormatted = isFormatted;
    if (!text) return;
    if (isFormatted) return this.write(text === lines ? html : linesToHtml(text));
    this.formatted = { html: text, lines: htmlToLines(text) };
    this.write(this.formatted.lines);
  }

  /** A text as the field takes it: as HTML or in lines. */
  private inForm(text: string): string {
    const isHtml = containsHtml(text);
    if (this.isFormatted) return isHtml ? cleanHtml(text) : linesToHtml(text);
    return isHtml ? htmlToLines(text) : text;
  }

  /** Puts a text below what is there. A title that is there stays. */
  addText(text: string, title = '') {
    const { text: before } = this;
    const between = before && (this.isFormatted ? '<p></p>' : '\n\n');
    this.write(before + between + this.inForm(text));
    this.change(0, { diaryTitle: this.page.diaryTitle || title });
  }

  private get written() {
    return { text: this.text, title: this.page.diaryTitle ?? '' };
  }

  /** Puts a prompt below what is there. One that nobody has answered gives way to it, with its title. */
  addPrompt({ desc, label }: Pick<Prompt, 'desc' | 'label'>) {
    const { before: former, after } = this.page.prompted ?? {};
    const isSame = this.text === after?.text;
    // Who has only switched the formats on or off since hasn't answered it either.
    if (former && (isSame || this.text === this.inForm(after!.text))) {
      this.write(isSame ? former.text : this.inForm(former.text));
      if (this.written.title === after!.title) this.entitle(former.title);
    }
    const before = this.written;
    this.addText(desc, label);
    this.change(0, { prompted: { before, after: this.written } });
  }

  /** Looks up what the person wrote last for this plan: once, not with every letter. */
  async open(): Promise<void> {
    await journal.load();
    const text = findLastDiaryText(logBook, this.planId, this.checkIn.state.opened?.log_id);
    runInAction(() => (this.lastText = text));
  }

  // ---------------------------------------------------------------- the photo

  /** The entry holds only its name: each pause in typing would store the picture again. */
  async pick(source: PhotoOptions['source']): Promise<void> {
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
