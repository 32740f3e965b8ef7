import { apiEndpoints } from '@/config/apiEndpoints';
import { mapChanged, type CachedRecords } from '../records/cachedRecords';
import type { Id } from '../records/records';
import { sameId } from '../basics/same';
import {
  healthRecordKinds,
  isGone,
  isNewRecord,
  recordForm,
  recordIdIn,
  savesOf,
  toEntry,
  toRecord,
  type HealthRecordKind,
} from '../records/healthRecords';
import { vaccineThing } from '../records/healthRecords/dose';
import type { RecordForm } from '../records/healthRecords/form';
import { dropRows, followId, listAt, putLast, record, rowsIn, takeRow, type Row } from '../records/rows';
import { followIds } from '../records/savedIds';
import { entriesIn, withEntries, type Entry, type SavePath } from '../records/savePaths';
import type { WaitingWrites, Write, WriteRule } from '../records/writes';

/** One that is there once may have come from the service before its own answer did. */
const isRowOf =
  (form: RecordForm, entry: Entry) =>
  (row: Row): boolean =>
    sameId(row[form.id], recordIdIn(form, entry)) ||
    Boolean(form.isOnce && isNewRecord(form, entry) && !isGone(form, row) && form.isOf?.(row, entry));

function showEntry(records: CachedRecords, form: RecordForm, entry: Entry, { local, changed }: Write): void {
  const isIt = isRowOf(form, entry);
  const known = listAt(records, form.cached).find(isIt);
  // A change of one that is gone brings nothing back.
  if (!known && !isNewRecord(form, entry)) return;
  const author = {
    userId: local?.userId ?? known?.user_id,
    time: local?.time,
    team: records.get(apiEndpoints.GET_CAREGIVERS_ENDPOINT),
  };
  const id = recordIdIn(form, entry);
  const made = known ? {} : { id, ...form.made?.(entry, author), [form.id]: id };
  putLast(records, form.cached, { ...made, ...toRecord(form, entry, author, { changed, known }) }, isIt);
}

/** Later writes name the record as the service does. They are newer than its answer and show again. */
function followRecord(waiting: WaitingWrites, form: RecordForm, localId: unknown, savedId: Id): void {
  const { removal, sentId } = form;
  followId(waiting, localId, savedId, { [removal.path]: removal.id });
  const isIt = (entry: Entry) => sameId(entry[sentId], localId) || sameId(entry[sentId], savedId);
  for (const save of savesOf(form)) {
    waiting.change(save.path, (data) => {
      const before = entriesIn(save, data);
      const after = mapChanged(before, (entry) => (isIt(entry) ? { ...entry, [sentId]: savedId } : entry));
      return after === before ? data : withEntries(save, data, after);
    });
  }
}

/** A request that saves records of the kind. */
function saveRecords(form: RecordForm, save: SavePath): WriteRule {
  const entriesOf = (data: unknown) => entriesIn(save, data);
  return {
    kept: true,
    shownIn: [form.cached],
    touches: (data) =>
      entriesOf(data).flatMap((entry) => [
        ...record(recordIdIn(form, entry)),
        ...(form.things?.(entry) ?? []),
      ]),
    saidBefore: (records, data) =>
      entriesOf(data).map((entry) => {
        const known = isNewRecord(form, entry)
          ? undefined
          : listAt(records, form.cached).find(isRowOf(form, entry));
        return [entry, known && { ...emptied(form), ...toEntry(form, known, false) }];
      }),
    apply(records, write) {
      for (const entry of entriesOf(write.data)) showEntry(records, form, entry, write);
    },
    follow(records, { data }, answer, waiting) {
      const left = rowsIn(answer);
      const entries = entriesOf(data);
      for (const entry of entries) {
        const isOnly = entries.length === 1 && left.length === 1;
        const place = isOnly || !form.isOf ? 0 : left.findIndex((row) => form.isOf!(row, entry));
        const [saved] = place < 0 ? [] : left.splice(place, 1);
        const localId = recordIdIn(form, entry);
        if (saved?.[form.id]) {
          takeRow(records, form.cached, localId, saved, form.id);
          followRecord(waiting, form, localId, saved[form.id]);
          // Symptoms on their way name what they come from by its number among conditions.
          if (form === recordForm('condition'))
            followIds(waiting, 'condition', new Map([[localId, Number(saved.id)]]));
        } else if (save.list && isNewRecord(form, entry)) {
          // Of several, what the answer lacks comes with the next changes.
          dropRows(records, form.cached, (row) => sameId(row[form.id], localId));
        }
      }
    },
  };
}

/** A field that the record lacks is an empty one. */
const emptied = ({ fields }: RecordForm): Entry =>
  Object.fromEntries(Object.values(fields).map((name) => [name, undefined]));

const removeRecord = (form: RecordForm): WriteRule => ({
  touches: (data) => record(data[form.removal.id]),
  apply: (records, { data }) =>
    dropRows(records, form.cached, (row) => sameId(row[form.id], data[form.removal.id])),
});

const rulesOf = (kind: HealthRecordKind): Record<string, WriteRule> => {
  const form = recordForm(kind);
  const saves = savesOf(form).map((save) => [save.path, saveRecords(form, save)]);
  return { ...Object.fromEntries(saves), [form.removal.path]: removeRecord(form) };
};

const removeVaccine: WriteRule<{ i_title: string; patient_id: Id }> = {
  touches: (data) => [vaccineThing(data.i_title, data.patient_id)],
  apply: (records, { data }) =>
    dropRows(
      records,
      recordForm('dose').cached,
      (row) => row.immun_name === data.i_title && sameId(row.patient_id, data.patient_id),
    ),
};

/** Appointments, lab reports, doses, conditions, writing prompts: each as its form says. */
export const recordWrites: Record<string, WriteRule> = {
  ...Object.assign({}, ...healthRecordKinds.map(rulesOf)),
  'api/modules/immunity_archive_all_filter': removeVaccine,
};
