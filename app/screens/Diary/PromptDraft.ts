import { RecordDraft, type Problems } from '@/components/records/RecordDraft';
import { plainText } from '@/domain/basics/richText';
import { isPromptNameTaken } from '@/domain/catalogues/prompts';
import type { PromptRecord } from '@/domain/records/healthRecords/prompt';
import type { Id } from '@/domain/records/records';
import translations, { fill } from '@/i18n/translations';
import { records } from '@/store/records';

/** A custom prompt while the user is editing it. */
export class PromptDraft extends RecordDraft<'prompt'> {
  constructor(id?: Id | string) {
    super('prompt', id);
  }

  protected problemsIn({ label = '', desc = '' }: Partial<PromptRecord>): Problems<PromptRecord> {
    const labelProblem = this.findLabelProblem(label.trim());
    const { prompt_alert: textMissing, jdairy_txt1: textDeleted } = translations;
    return {
      ...(labelProblem && { label: labelProblem }),
      ...(!plainText(desc) && { desc: this.isNew ? textMissing : textDeleted }),
    };
  }

  /** Returns why the name can't be saved. A taken name is only refused for a new prompt. */
  private findLabelProblem(label: string): string | undefined {
    if (!label) return this.isNew ? translations.prompt_alert_1 : translations.jdairy_txt;
    const isTaken = this.isNew && isPromptNameTaken(records, label);
    return isTaken ? fill(translations.already_exist, { name: `“${label}”` }) : undefined;
  }
}
