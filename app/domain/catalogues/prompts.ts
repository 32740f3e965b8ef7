import translations, { type TextKey } from '@/i18n/translations';
import type { ReadRecords } from '../records/cachedRecords';
import { healthRecordsIn } from '../records/healthRecords';
import type { Id } from '../records/records';

/** The themes of the built-in prompts, by their number. */
export const promptThemes: Record<number, TextKey> = {
  1: 'mental_health',
  2: 'self_discovery',
  3: 'productivity',
  4: 'well_being',
  5: 'daily_life',
};

/** Number, themes and name. Links name them by number: none changes. */
const builtIn = [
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
export type PromptName = (typeof builtIn)[number][2];

/** A question to begin a diary entry with. */
export interface Prompt {
  /** The number of a built-in one, or "own-" and the id of the person's. */
  key: string;
  label: string;
  /** HTML, or plain words. */
  desc: string;
  themes: readonly number[];
  /** Of a built-in one, which has a drawing and a line of its own. */
  name?: PromptName;
  subLabel?: string;
  /** Of one of the person's own. */
  id?: Id;
}

/** The person's own, the newest first, then the built-in ones. */
export function promptsOf(records: Pick<ReadRecords, 'get'>): Prompt[] {
  const own = healthRecordsIn(records, 'prompt').map(({ prompt_id: id, label = '', desc = '' }): Prompt => ({
    key: `own-${id}`,
    id,
    label,
    desc,
    themes: [],
  }));
  const ours = builtIn.map(([number, themes, name]): Prompt => ({
    key: String(number),
    name,
    themes,
    label: translations[`prompt_label_${name}`],
    subLabel: translations[`prompt_sub_label_${name}`],
    desc: translations[`prompt_desc_${name}`],
  }));
  return [...own.reverse(), ...ours];
}

export const promptOf = (records: Pick<ReadRecords, 'get'>, key: string): Prompt | undefined =>
  promptsOf(records).find((prompt) => prompt.key === String(key));

export const ownPrompt = (records: Pick<ReadRecords, 'get'>, id: Id): Prompt | undefined =>
  promptOf(records, `own-${id}`);

/** One of the person's own has exactly this name. */
export const isPromptName = (records: Pick<ReadRecords, 'get'>, label: string): boolean =>
  healthRecordsIn(records, 'prompt').some((prompt) => prompt.label === label);
