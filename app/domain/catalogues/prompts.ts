import translations, { type TextKey } from '@/i18n/translations';
import type { ReadonlyRecords } from '../records/cachedRecords';
import { healthRecordsIn } from '../records/healthRecords';
import type { Id } from '../records/records';

/** The names of the themes, by their number. */
export const promptThemes: Record<number, TextKey> = {
  1: 'mental_health',
  2: 'self_discovery',
  3: 'productivity',
  4: 'well_being',
  5: 'daily_life',
};

/** Id, themes and name. Never change an id: links contain it. */
const builtInPrompts = [
  [1, [1, 4], 'acceptance'],
  [2, [1], 'anxiety'],
  [3, [2, 4], 'awareness'],
  [4, [3], 'daily'],
  [5, [1], 'intrusive'],
  [6, [1], 'perception'],
  [7, [2, 3], 'personel'],
  [8, [2, 4, 5], 'personel_reflection'],
  [9, [1], 'qualities'],
  [10, [1, 3, 5], 'thoughts'],
  [11, [2], 'values'],
  [12, [3, 5], '2_minutes'],
  [13, [1, 5], '5_minutes'],
  [14, [3], 'planner_weekly'],
  [15, [3], 'planner_daily'],
  [16, [2, 4], 'best_month'],
] as const;
export type PromptName = (typeof builtInPrompts)[number][2];

/** A writing prompt for a diary entry. */
export interface Prompt {
  /** The id of a built-in prompt, or "own-" and the id of a custom one. */
  key: string;
  label: string;
  /** HTML or plain text. */
  desc: string;
  themes: readonly number[];
  /** Only of built-in prompts, which have a drawing and a subtitle. */
  name?: PromptName;
  subLabel?: string;
  /** The id of a custom prompt's record. */
  id?: Id;
}

/** Returns all prompts: the custom ones, newest first, then the built-in ones. */
export function listPrompts(records: Pick<ReadonlyRecords, 'get'>): Prompt[] {
  const customPrompts = healthRecordsIn(records, 'prompt').map(
    ({ prompt_id: id, label = '', desc = '' }): Prompt => ({
      key: `own-${id}`,
      id,
      label,
      desc,
      themes: [],
    }),
  );
  const translatedPrompts = builtInPrompts.map(([number, themes, name]): Prompt => ({
    key: String(number),
    name,
    themes,
    label: translations[`prompt_label_${name}`],
    subLabel: translations[`prompt_sub_label_${name}`],
    desc: translations[`prompt_desc_${name}`],
  }));
  return [...customPrompts.reverse(), ...translatedPrompts];
}

/** Finds a prompt by its key. */
export const findPrompt = (records: Pick<ReadonlyRecords, 'get'>, key: string): Prompt | undefined =>
  listPrompts(records).find((prompt) => prompt.key === String(key));

/** Finds a custom prompt by the id of its record. */
export const findCustomPrompt = (records: Pick<ReadonlyRecords, 'get'>, id: Id): Prompt | undefined =>
  findPrompt(records, `own-${id}`);

/** True if a custom prompt has exactly this name. */
export const isPromptNameTaken = (records: Pick<ReadonlyRecords, 'get'>, label: string): boolean =>
  healthRecordsIn(records, 'prompt').some((prompt) => prompt.label === label);
