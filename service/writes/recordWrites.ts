import { apiEndpoints } from '@/config/apiEndpoints';
import { dayIn } from '@/domain/basics/dates';
import { sameId } from '@/domain/basics/same';
import { toCategoryRow, toFactorRow, changedRequestFields } from '@/domain/records/changedFields';
import {
  healthRecordKinds,
  isNewRecord,
  recordForm,
  savePathsOf,
  toRecord,
  type HealthRecordKind,
} from '@/domain/records/healthRecords';
import { isLocalId } from '@/domain/records/localIds';
import type { Id } from '@/domain/records/records';
import { sentItemsIn, type SavePath } from '@/domain/records/savePaths';
import { healthRecordTables, type Account, type Row } from '../account';
import { careTeamOf } from '../careTeam';
import { SavedAnswer, type SavedRecord } from '../writeAnswers';
import { readRecords, readTexts } from '../fields';
import { readExercise } from './exerciseInfo';
import {
  withoutUndefined,
  done,
  toNumericId,
  readPlanId,
  Refusal,
  timeNow,
  tooEarly,
  type Write,
} from './types';

/** The field with the time of the last change. */
const changeDateFields: Partial<Record<HealthRecordKind, string>> = {
  appointment: 'update_on',
  dose: 'updated_on',
};

/** Higher than all ids in catalogues. */
const firstCustomConditionId = 1_000_000;

/** Refuses a lab report whose added and removed pages aren't lists of texts. */
function checkPages({ pages }: Row): void {
  if (pages == null) return;
  readTexts(pages.added, 'added');
  readTexts(pages.removed, 'removed');
}

/**
 * Refuses appointments without a day. They are sorted by day, so such a one would break the list, also on
 * caregivers' phones.
 */
function checkDay(kind: HealthRecordKind, row: Row): void {
  if (kind === 'appointment' && !dayIn(row.appt_time)) {
    throw new Refusal(400, 'An appointment has to have a day');
  }
}

/**
 * Creates or changes a health record, and returns its key. Ignores changes to deleted records. If the
 * kind is unique and the user has the same record already, returns that one's key. Returns [] if the
 * record to change doesn't exist.
 */
function saveRecord(account: Account, kind: HealthRecordKind, sent: Row, changed?: string[]): SavedRecord[] {
  const [form, table] = [recordForm(kind), healthRecordTables[kind]];
  const entry = 'stack_id' in sent ? { ...sent, stack_id: readPlanId(account, sent.stack_id) } : sent;
  checkPages(entry);
  const time = timeNow(account);
  const author = { userId: account.userId, time, team: careTeamOf(account) };
  const id = isNewRecord(form, entry) ? undefined : (toNumericId(entry[form.sentId]) as Id);
  const before = id ? account.findStored(table, id)?.row : undefined;
  const fields = withoutUndefined(toRecord(form, entry, author, { changed, known: before }));
  if (id) {
    const known = account.findStored(table, id);
    if (!known && isLocalId(id)) throw tooEarly('record');
    // Ignore changes to deleted records.
    const change = changeDateFields[kind] ? { [changeDateFields[kind]]: time } : {};
    if (known && !known.isGone) {
      const row = { ...known.row, ...fields, ...change };
      checkDay(kind, row);
      account.put(table, id, row);
    }
    return known ? [{ key: id }] : [];
  }
  const same = form.isUnique && account.rows(table).find((row) => form.matches?.(row, entry));
  if (same) return [{ key: same[form.id] }];
  checkDay(kind, fields);
  const newId = account.newId();
  const defaults: Row = form.defaults?.(entry, author) ?? {};
  // Symptoms refer to a condition by its `id`. A condition that the user typed gets one outside of the
  // catalogue.
  const ownId = kind === 'condition' ? firstCustomConditionId + newId : newId;
  account.put(table, newId, { ...defaults, id: defaults.id || ownId, [form.id]: newId, ...fields });
  return [{ key: newId }];
}

/** Creates the handler of requests that save health records of a kind. */
const createSave =
  (kind: HealthRecordKind, save: SavePath): Write =>
  (account, body, changed) =>
    new SavedAnswer(
      healthRecordTables[kind],
      readRecords(sentItemsIn(save, body), save.list ?? 'body').flatMap((entry) =>
        saveRecord(account, kind, entry, changed),
      ),
    );

/** Returns the handlers that save and delete health records of a kind, by path. */
function createWrites(kind: HealthRecordKind): Record<string, Write> {
  const form = recordForm(kind);
  const remove: Write = (account, body) => {
    account.remove(healthRecordTables[kind], body[form.removal.id]);
    return done;
  };
  const saves = savePathsOf(form).map((save) => [save.path, createSave(kind, save)]);
  return { ...Object.fromEntries(saves), [form.removal.path]: remove };
}

/** Deletes all doses of a vaccine that a person has got. */
const removeVaccine: Write = (account, { i_title, patient_id }) => {
  for (const { id, immun_name, patient_id: patient } of account.rows('immunizations')) {
    if (immun_name === i_title && sameId(patient, patient_id)) account.remove('immunizations', id);
  }
  return done;
};

// ---------------------------------------------------------------- factors, cycles

/** Returns the records in a request: several with `multi`, else one. */
const readEntries = (body: any): Row[] => (body?.multi ? readRecords(body.data, 'data') : [body]);

/** Saves categories of factors under the ids that the phone has given them. */
const saveFactorCategories: Write = (account, body, changed) => {
  for (const category of readEntries(body)) {
    const known = account.get('categories', category.id);
    account.put('categories', category.id, {
      ...known,
      ...withoutUndefined(toCategoryRow(category, changed)),
    });
  }
  return done;
};

/** Saves factors under the ids that the phone has given them, which are unique only within a category. */
const saveFactors: Write = (account, body, changed) => {
  for (const factor of readEntries(body)) {
    const key = `${factor.category_id} ${factor.id}`;
    account.put('factors', key, { ...account.get('factors', key), ...toFactorRow(factor, changed) });
  }
  return done;
};

/** Saves a plan's cycle settings. Fields that the user hasn't changed stay. */
const saveCycleSettings: Write = (account, body, changed) => {
  const stack_id = readPlanId(account, body.stack_id);
  const fields = changedRequestFields(body, 'stack_id', changed);
  account.put('cycles', stack_id, { ...account.get('cycles', stack_id), ...fields, stack_id });
  return done;
};

export const recordWrites: Record<string, Write> = {
  'api/store/get_exercise_info': readExercise,
  ...Object.assign({}, ...healthRecordKinds.map(createWrites)),
  'api/modules/immunity_archive_all_filter': removeVaccine,
  [apiEndpoints.CREATE_CATEGORY_ENDPOINT]: saveFactorCategories,
  [apiEndpoints.CREATE_FACTOR_ENDPOINT]: saveFactors,
  'api/user/cycle_settings': saveCycleSettings,
};
