import { apiEndpoints } from '@/config/apiEndpoints';
import type { Id } from '../records';
import { sentAs, type RecordForm, type StoredFields } from './form';

const fields = {
  label: sentAs<string>('label'),
  /** HTML or plain text. */
  desc: sentAs<string>('desc'),
};

/** A question that the user has written, with which a diary entry can begin. */
export interface PromptRecord extends StoredFields<typeof fields> {
  id: Id;
  prompt_id: Id;
}

const save = { path: apiEndpoints.CREATE_PROMPT };

export const prompt: RecordForm<PromptRecord> = {
  listKey: apiEndpoints.GET_ALL_PROMPTS,
  id: 'prompt_id',
  fields,
  create: save,
  edit: save,
  localId: 'id',
  sentId: 'id',
  removal: { path: 'api/modules/delete_prompt', id: 'id' },
  name: 'label',
};
