import { apiEndpoints } from '@/config/apiEndpoints';
import { change } from '../records/cachedRecords';
import { isLocalId } from '../records/localIds';
import { cycleSettings } from '../logs/cycles';
import type { CycleSettingsRecord, Id } from '../records/records';
import { sameId } from '../basics/same';
import {
  categoryRow,
  changedPart,
  factorRow,
  onlyChanged,
  promptFields,
  wordsOf,
} from '../records/changedFields';
import { dropRows, followId, putLast, record, rowsIn, type Row } from '../records/rows';
import type { WriteRule } from '../records/writes';

/** Own categories and factors keep the number that the phone gave them. One body may carry several. */
const several = (data: any): Row[] => (data?.multi ? (data.data ?? []) : [data]);

const saveCategory: WriteRule = {
  touches: (data) => several(data).map(({ id }) => `category ${id}`),
  apply(records, { data, changed }) {
    for (const category of several(data)) {
      const isIt = (row: Row) => sameId(row.id, category.id);
      putLast(records, apiEndpoints.GET_CATEGORY_ENDPOINT, categoryRow(category, changed), isIt);
    }
  },
};

const saveFactor: WriteRule = {
  touches: (data) => several(data).map(({ id, category_id }) => `factor ${category_id} ${id}`),
  apply(records, { data, changed }) {
    for (const factor of several(data)) {
      const isIt = (row: Row) => sameId(row.id, factor.id) && sameId(row.category_id, factor.category_id);
      putLast(records, apiEndpoints.GET_FACTOR_ENDPOINT, factorRow(factor, changed), isIt);
    }
  },
};

const prompts = apiEndpoints.GET_ALL_PROMPTS;
const deletePromptPath = 'api/modules/delete_prompt';

const savePrompt: WriteRule<{ id: Id; label: string; desc: string }> = {
  touches: (data) => record(data.id),
  saidBefore(records, data) {
    const row = isLocalId(data.id)
      ? undefined
      : records.get<Row[]>(prompts)?.find((one) => sameId(one.prompt_id, data.id));
    return [[data, row && wordsOf(row, promptFields)]];
  },
  apply(records, { data: { id, label, desc }, changed }) {
    const isIt = (row: Row) => sameId(row.prompt_id, id);
    const isKnown = records.get<Row[]>(prompts)?.some(isIt);
    const said = changedPart({ label, desc }, promptFields, changed);
    // An edit of one that is gone brings nothing back.
    if (isKnown || !changed)
      putLast(records, prompts, { ...(isKnown ? {} : { id, prompt_id: id }), ...said }, isIt);
  },
  follow(records, { data }, answer, waiting) {
    const [saved] = rowsIn(answer);
    const savedId = Number(saved?.prompt_id);
    if (!isLocalId(data.id) || !savedId) return;
    change<Row[]>(records, prompts, (rows) =>
      rows.map((row) => (sameId(row.prompt_id, data.id) ? { ...row, ...saved } : row)),
    );
    followId(waiting, data.id, savedId, { [apiEndpoints.CREATE_PROMPT]: 'id', [deletePromptPath]: 'id' });
  },
};

const deletePrompt: WriteRule<{ id: Id }> = {
  touches: (data) => record(data.id),
  apply: (records, { data }) => dropRows(records, prompts, (row) => sameId(row.prompt_id, data.id)),
};

const saveCycle: WriteRule<CycleSettingsRecord> = {
  touches: (data) => [`cycle ${data.stack_id}`],
  saidBefore(records, data) {
    const known = cycleSettings(records, data.stack_id);
    // A field that the record lacks is an empty one.
    const empty = Object.fromEntries(Object.keys(data).map((field) => [field, undefined]));
    return [[data, known && { ...empty, ...known }]];
  },
  apply: (records, { data, changed }) =>
    putLast(records, apiEndpoints.CYCLE_SETTINGS, onlyChanged(data, 'stack_id', changed), (row) =>
      sameId(row.stack_id, data.stack_id),
    ),
};

export const saveCyclePath = 'api/user/cycle_settings';

/** What the journal's steps are made of: factors, writing prompts, the cycle's settings. */
export const journalWrites: Record<string, WriteRule> = {
  [apiEndpoints.CREATE_CATEGORY_ENDPOINT]: saveCategory,
  [apiEndpoints.CREATE_FACTOR_ENDPOINT]: saveFactor,
  [apiEndpoints.CREATE_PROMPT]: savePrompt,
  [deletePromptPath]: deletePrompt,
  [saveCyclePath]: saveCycle,
};
