import { apiEndpoints } from '@/config/apiEndpoints';
import { change, type CachedRecords } from '../records/cachedRecords';
import { isLocalId } from '../records/localIds';
import type { Id } from '../records/records';
import { sameId, sameName } from '../basics/same';
import { changedPart, conditionFields, wordsOf } from '../records/changedFields';
import { dropRows, followId, putLast, record, rowsIn, takeRow, type Row } from '../records/rows';
import type { WaitingWrites, WriteRule } from '../records/writes';

const conditions = apiEndpoints.GET_USER_MED_CONDITIONS;
const conditionId = 'users_med_conditions_id';
const updateConditionPath = 'meds/json_update_cond';
const archiveConditionPath = 'api/med_conditions/json_delete_user_med_condition';

/** A plan has a condition once; one that moved to another plan is known by the number it got here. */
const isCondition =
  (data: Row) =>
  (row: Row): boolean =>
    sameId(row[conditionId], data.local_id) ||
    (sameName(row.name, data.cond) && sameId(row.stack_id, data.stack_id));

function showCondition(records: CachedRecords, data: Row, local: Row): void {
  const { cond: name, cond_id, cond_start, desc, stack_id, local_id } = data;
  // The service's row may have come before the answer did.
  const known = records.get<Row[]>(conditions)?.find(isCondition(data));
  const condition = {
    id: cond_id ?? '',
    med_condition: cond_id ?? '',
    name,
    condition: name,
    display_name: name,
    info: desc,
    med_time: cond_start,
    med_time_end: null,
    stack_id,
    user_id: local.userId,
    count: 374,
    editor_notes: '',
    desc_cond: local.about ?? '',
    [conditionId]: known?.[conditionId] ?? local_id ?? cond_id,
  };
  putLast(records, conditions, condition, isCondition(data));
}

function takeCondition(
  records: CachedRecords,
  data: Row,
  saved: Row | undefined,
  waiting: WaitingWrites,
): void {
  const own = records.get<Row[]>(conditions)?.find(isCondition(data));
  if (saved?.[conditionId]) {
    if (own) takeRow(records, conditions, own[conditionId], saved, conditionId);
    const places = { [updateConditionPath]: conditionId, [archiveConditionPath]: 'cond_id' };
    followId(waiting, data.local_id, saved[conditionId], places);
  }
}

const inPlan = ({ cond, stack_id }: Row): string => `condition ${cond} in ${stack_id}`;

const saveCondition: WriteRule = {
  kept: true,
  touches: (data) => [...record(data.local_id), inPlan(data)],
  apply: (records, { data, local = {} }) => showCondition(records, data, local),
  follow: (records, { data }, answer, waiting) => takeCondition(records, data, rowsIn(answer)[0], waiting),
};

const saveConditions: WriteRule<{ conditions: Row[] }> = {
  kept: true,
  touches: (data) => (data.conditions ?? []).flatMap((one) => [...record(one.local_id), inPlan(one)]),
  apply(records, { data, local = {} }) {
    for (const one of data.conditions ?? []) showCondition(records, one, local);
  },
  follow(records, { data }, answer, waiting) {
    const saved = rowsIn(answer);
    for (const one of data.conditions ?? []) {
      const row = saved.find(
        (other) => sameName(other.name, one.cond) && sameId(other.stack_id, one.stack_id),
      );
      if (row) takeCondition(records, one, row, waiting);
      // Without an answer the phone's own rows go; the service's come with the next changes.
      else dropRows(records, conditions, (other) => isLocalId(other[conditionId]) && isCondition(one)(other));
    }
  },
};

const updateCondition: WriteRule = {
  touches: (data) => record(data[conditionId]),
  saidBefore(records, data) {
    const row = records.get<Row[]>(conditions)?.find((one) => sameId(one[conditionId], data[conditionId]));
    return [[data, row && wordsOf(row, conditionFields)]];
  },
  apply: (records, { data, changed }) =>
    change<Row[]>(records, conditions, (rows) =>
      rows.map((row) =>
        sameId(row[conditionId], data[conditionId])
          ? {
              ...row,
              ...changedPart(
                { info: data.desc, med_time: data.cond_start, stack_id: data.stack_id },
                conditionFields,
                changed,
              ),
            }
          : row,
      ),
    ),
};

const archiveCondition: WriteRule<{ cond_id: Id }> = {
  touches: (data) => record(data.cond_id),
  apply: (records, { data }) =>
    dropRows(records, conditions, (row) => sameId(row[conditionId], data.cond_id)),
};

export const conditionWrites: Record<string, WriteRule> = {
  'meds/json_save_cond': saveCondition,
  'api/med_conditions/save_multi_cond': saveConditions,
  [updateConditionPath]: updateCondition,
  [archiveConditionPath]: archiveCondition,
};
