import { apiEndpoints } from '@/config/apiEndpoints';
import { mapChanged, type CachedRecords } from '../records/cachedRecords';
import type { Id } from '../records/records';
import { sameId, sameName } from '../basics/same';
import {
  healthRecordKinds,
  isDeletedRecord,
  isNewRecord,
  recordForm,
  recordIdOf,
  savePathsOf,
  toSentItem,
  toRecord,
  type HealthRecordKind,
} from '../records/healthRecords';
import { vaccineResource } from '../records/healthRecords/dose';
import type { RecordForm } from '../records/healthRecords/form';
import {
  removeRows,
  replaceWaitingId,
  listAt,
  mergeOrAppend,
  recordResource,
  rowsIn,
  replaceLocalRow,
  type Row,
} from '../records/rows';
import { replaceWaitingIds } from '../records/savedIds';
import { sentItemsIn, withSentItems, type SentItem, type SavePath } from '../records/savePaths';
import type { WaitingWrites, Write, WriteRule } from '../records/writes';

/**
 * Returns a function that is true for the cached row of a sent entry. A record that exists only once may
 * have arrived before the answer to its own write, and is then recognised by its content.
 */
const createRowMatcher =
  (form: RecordForm, entry: SentItem) =>
  (row: Row): boolean =>
    sameId(row[form.id], recordIdOf(form, entry)) ||
    Boolean(
      form.isUnique && isNewRecord(form, entry) && !isDeletedRecord(form, row) && form.matches?.(row, entry),
    );

/** Updates the cached record of a sent entry, or adds it if the entry creates one. */
function applyEntry(
  records: CachedRecords,
  form: RecordForm,
  entry: SentItem,
  { local, changed }: Write,
): void {
  const isMatch = createRowMatcher(form, entry);
  const known = listAt(records, form.listKey).find(isMatch);
  // Ignore edits of deleted records.
  if (!known && !isNewRecord(form, entry)) return;
  const author = {
    userId: local?.userId ?? known?.user_id,
    time: local?.time,
    team: records.get(apiEndpoints.GET_CAREGIVERS_ENDPOINT),
  };
  const id = recordIdOf(form, entry);
  const made = known ? {} : { id, ...form.defaults?.(entry, author), [form.id]: id };
  mergeOrAppend(
    records,
    form.listKey,
    { ...made, ...toRecord(form, entry, author, { changed, known }) },
    isMatch,
  );
}

/** Replaces a record's local id in waiting writes. These are newer than the answer and are applied again. */
function replaceRecordId(waiting: WaitingWrites, form: RecordForm, localId: unknown, savedId: Id): void {
  const { removal, sentId } = form;
  replaceWaitingId(waiting, localId, savedId, { [removal.path]: removal.id });
  const isSameRecord = (entry: SentItem) => sameId(entry[sentId], localId) || sameId(entry[sentId], savedId);
  for (const save of savePathsOf(form)) {
    waiting.change(save.path, (data) => {
      const before = sentItemsIn(save, data);
      const after = mapChanged(before, (entry) =>
        isSameRecord(entry) ? { ...entry, [sentId]: savedId } : entry,
      );
      return after === before ? data : withSentItems(save, data, after);
    });
  }
}

/** True if the service's row may be the record of the sent entry: by `matches` of its form, or by its name. */
const mayBeSameRecord = ({ matches, name, fields }: RecordForm, row: Row, entry: SentItem): boolean =>
  matches ? matches(row, entry) : sameName(row[name], entry[fields[name]!]);

/** Creates the rule of a request that saves health records. */
function createSaveRule(form: RecordForm, save: SavePath): WriteRule {
  const entriesOf = (data: unknown) => sentItemsIn(save, data);
  return {
    kept: true,
    shownIn: [form.listKey],
    mayHaveCreated: (records, data, row) =>
      entriesOf(data).some((entry) => mayBeSameRecord(form, row, entry)) &&
      !listAt(records, form.listKey).some((known) => sameId(known[form.id], row[form.id])),
    touches: (data) =>
      entriesOf(data).flatMap((entry) => [
        ...recordResource(recordIdOf(form, entry)),
        ...(form.resources?.(entry) ?? []),
      ]),
    pairWithCached: (records, data) =>
      entriesOf(data).map((entry) => {
        const known = isNewRecord(form, entry)
          ? undefined
          : listAt(records, form.listKey).find(createRowMatcher(form, entry));
        return [entry, known && { ...getEmptyFields(form), ...toSentItem(form, known, false) }];
      }),
    apply(records, write) {
      for (const entry of entriesOf(write.data)) applyEntry(records, form, entry, write);
    },
    follow(records, { data }, answer, waiting) {
      const left = rowsIn(answer);
      const entries = entriesOf(data);
      for (const entry of entries) {
        const isOnly = entries.length === 1 && left.length === 1;
        const place = isOnly || !form.matches ? 0 : left.findIndex((row) => form.matches!(row, entry));
        const [saved] = place < 0 ? [] : left.splice(place, 1);
        const localId = recordIdOf(form, entry);
        if (saved?.[form.id]) {
          replaceLocalRow(records, form.listKey, localId, saved, form.id);
          replaceRecordId(waiting, form, localId, saved[form.id]);
          // Waiting symptoms refer to their condition by its id.
          if (form === recordForm('condition'))
            replaceWaitingIds(waiting, 'condition', new Map([[localId, Number(saved.id)]]));
        } else if (save.list && isNewRecord(form, entry)) {
          // If the answer to several records lacks one, it arrives with the next changes.
          removeRows(records, form.listKey, (row) => sameId(row[form.id], localId));
        }
      }
    },
  };
}

/** Returns all fields of a request as undefined: those that the record lacks are compared as empty ones. */
const getEmptyFields = ({ fields }: RecordForm): SentItem =>
  Object.fromEntries(Object.values(fields).map((name) => [name, undefined]));

/** Creates the rule of a request that deletes a health record. */
const createRemovalRule = (form: RecordForm): WriteRule => ({
  touches: (data) => recordResource(data[form.removal.id]),
  apply: (records, { data }) =>
    removeRows(records, form.listKey, (row) => sameId(row[form.id], data[form.removal.id])),
});

/** Creates the rules of all requests that save or delete one kind of health record, by path. */
const createRules = (kind: HealthRecordKind): Record<string, WriteRule> => {
  const form = recordForm(kind);
  const saves = savePathsOf(form).map((save) => [save.path, createSaveRule(form, save)]);
  return { ...Object.fromEntries(saves), [form.removal.path]: createRemovalRule(form) };
};

const removeVaccine: WriteRule<{ i_title: string; patient_id: Id }> = {
  touches: (data) => [vaccineResource(data.i_title, data.patient_id)],
  apply: (records, { data }) =>
    removeRows(
      records,
      recordForm('dose').listKey,
      (row) => row.immun_name === data.i_title && sameId(row.patient_id, data.patient_id),
    ),
};

/**
 * Rules for appointments, lab reports, vaccine doses, conditions and writing prompts, built from their forms.
 */
export const recordWrites: Record<string, WriteRule> = {
  ...Object.assign({}, ...healthRecordKinds.map(createRules)),
  'api/modules/immunity_archive_all_filter': removeVaccine,
};
