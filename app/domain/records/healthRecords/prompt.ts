import { apiEndpoints } from '@/config/apiEndpoints';
import type { Id } from '../records';
import { sent, type RecordForm, type Stored } from './form';

const fields = {
  label: sent<string>('label'),
  /** HTML, or plain words. */
  desc: sent<string>('desc'),
};

/** A question of the person's own to begin a diary entry with. */
export interface PromptRecord extends Stored<typeof fields> {
  id: Id;
  prompt_id: Id;
}

const save = { path: apiEndpoints.CREATE_PROMPT };

export const prompt: RecordForm<PromptRecord> = {
  cached: apiEndpoints.GET_ALL_PROMPTS,
  id: 'prompt_id',
  fields,
  create: save,
  edit: save,
  localId: 'id',
  sentId: 'id',
  removal: { path: 'api/modules/delete_prompt', id: 'id' },
  name: 'label',
};
