/*
 * Merges saved categories, factors and cycle settings into the lists cached for them. A rule's
 * `touches` names the resources of a request, and its `apply` hands `mergeOrAppend` a row together
 * with a test that finds the cached row it belongs to. `journalWrites` maps request paths to the
 * rules. The cycle rule also pairs its request with the cached record, so that the two can be
 * compared.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { findCycleSettings } from '../logs/cycles';
import type { CycleSettingsRecord } from '../records/records';
import { sameId } from '../basics/same';
import { toCategoryRow, toFactorRow, changedRequestFields } from '../records/changedFields';
import { mergeOrAppend, type Row } from '../records/rows';
import type { WriteRule } from '../records/writes';

/**
 * Returns the rows of a request, which may hold several. The user's own categories and factors keep their ids
 * from the phone.
 */
const listRows = (data: any): Row[] => (data?.multi ? (data.data ?? []) : [data]);

/**
 * With `multi` set, `{ multi: 1, data: [{ id: 20311 }, { id: 20312 }] }` touches `category 20311`
 * and `category 20312`. If `data` is missing there, nothing is touched or changed.
 */
const saveCategory: WriteRule = {
  touches: (data) => listRows(data).map(({ id }) => `category ${id}`),
  apply(records, { data, changed }) {
    for (const category of listRows(data)) {
      const hasSameId = (row: Row) => sameId(row.id, category.id);
      mergeOrAppend(records, apiEndpoints.GET_CATEGORY_ENDPOINT, toCategoryRow(category, changed), hasSameId);
    }
  },
};

const saveFactor: WriteRule = {
  // The category is part of the name because `apply` matches by both ids: factor 5 of category 7
  // becomes `factor 7 5` and stays apart from `factor 8 5`.
  touches: (data) => listRows(data).map(({ id, category_id }) => `factor ${category_id} ${id}`),
  apply(records, { data, changed }) {
    for (const factor of listRows(data)) {
      const hasSameIds = (row: Row) =>
        sameId(row.id, factor.id) && sameId(row.category_id, factor.category_id);
      mergeOrAppend(records, apiEndpoints.GET_FACTOR_ENDPOINT, toFactorRow(factor, changed), hasSameIds);
    }
  },
};

const saveCycle: WriteRule<CycleSettingsRecord> = {
  touches: (data) => [`cycle ${data.stack_id}`],
  pairWithCached(records, data) {
    const known = findCycleSettings(records, data.stack_id);
    // Fields that the record lacks are compared as empty ones.
    const empty = Object.fromEntries(Object.keys(data).map((field) => [field, undefined]));
    // The cached values must be spread last, or the placeholders would blank them. A request `{
    // stack_id: 7, a: 1 }` with `{ stack_id: 7 }` cached is paired with `{ stack_id: 7, a:
    // undefined }`. Without a cached record, the second half is undefined.
    return [[data, known && { ...empty, ...known }]];
  },
  apply: (records, { data, changed }) =>
    mergeOrAppend(
      records,
      apiEndpoints.CYCLE_SETTINGS,
      changedRequestFields(data, 'stack_id', changed),
      (row) => sameId(row.stack_id, data.stack_id),
    ),
};

/**
 * The rule is found by this path, but its rows are cached under `CYCLE_SETTINGS`.
 */
export const saveCyclePath = 'api/user/cycle_settings';

/** Rules for factors, their categories, and the cycle settings. */
export const journalWrites: Record<string, WriteRule> = {
  [apiEndpoints.CREATE_CATEGORY_ENDPOINT]: saveCategory,
  [apiEndpoints.CREATE_FACTOR_ENDPOINT]: saveFactor,
  [saveCyclePath]: saveCycle,
};
