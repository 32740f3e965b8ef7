import { makeAutoObservable } from 'mobx';
import { addRecords, editRecord, removeRecord } from '@/domain/changes/recordChanges';
import { isPromptName, ownPrompt, type Prompt } from '@/domain/catalogues/prompts';
import type { Id } from '@/domain/records/records';
import { plainText } from '@/domain/basics/richText';
import translations, { fill } from '@/i18n/translations';
import { journal } from '@/services/data';
import { offlineWrite } from '@/services/offlineWrite';
import { records } from '@/store/records';

type Words = Pick<Prompt, 'label' | 'desc'>;

/** A prompt of the person's own, while it is written. */
export class PromptDraft {
  /** What the person has changed: all else follows the record. */
  private changed: Partial<Words> = {};
  private isDone = false;
  /** What is missing shows once somebody has tried to save. */
  private wasTried = false;

  constructor(private readonly id?: Id) {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  get isNew(): boolean {
    return this.id === undefined;
  }

  get saved(): Prompt | undefined {
    return this.id === undefined ? undefined : ownPrompt(records, journal.currentId(this.id));
  }

  get label(): string {
    return this.changed.label ?? this.saved?.label ?? '';
  }

  get desc(): string {
    return this.changed.desc ?? this.saved?.desc ?? '';
  }

  change(words: Partial<Words>) {
    this.changed = { ...this.changed, ...words };
  }

  get canSave(): boolean {
    const { label = '', desc = '' } = this.saved ?? {};
    return !this.isDone && (this.label !== label || this.desc !== desc);
  }

  get labelProblem(): string | undefined {
    const label = this.label.trim();
    if (!this.wasTried) return undefined;
    if (!label) return this.isNew ? translations.prompt_alert_1 : translations.jdairy_txt;
    // Saved, it is there itself while the screen goes.
    const isTaken = this.isNew && !this.isDone && isPromptName(records, label);
    return isTaken ? fill(translations.already_exist, { name: `“${label}”` }) : undefined;
  }

  get descProblem(): string | undefined {
    if (!this.wasTried || plainText(this.desc)) return undefined;
    return this.isNew ? translations.prompt_alert : translations.jdairy_txt1;
  }

  /** False when something has to be mended first. */
  async save(): Promise<boolean> {
    if (this.isDone) return false;
    this.wasTried = true;
    if (this.labelProblem || this.descProblem) return false;
    const { saved } = this;
    const words = { label: this.label.trim(), desc: this.desc.trim() };
    this.isDone = true;
    await offlineWrite({
      patches: (changes) => {
        if (saved) editRecord(changes, 'prompt', saved.id!, words);
        else addRecords(changes, 'prompt', [words]);
      },
    });
    return true;
  }

  async remove(): Promise<void> {
    const { saved } = this;
    this.isDone = true;
    if (saved) await offlineWrite({ patches: (changes) => removeRecord(changes, 'prompt', saved.id!) });
  }
}
