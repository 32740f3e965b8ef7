import { apiEndpoints } from '@/config/apiEndpoints';
import { dayIn } from '@/domain/basics/dates';
import { sameId } from '@/domain/basics/same';
import { categoryRow, factorRow, onlyChanged } from '@/domain/records/changedFields';
import {
  healthRecordKinds,
  isNewRecord,
  recordForm,
  savesOf,
  toRecord,
  type HealthRecordKind,
} from '@/domain/records/healthRecords';
import { isLocalId } from '@/domain/records/localIds';
import type { Id } from '@/domain/records/records';
import { entriesIn, type SavePath } from '@/domain/records/savePaths';
import { healthTables, type Account, type Row } from '../account';
import { careTeamOf } from '../careTeam';
import { Saved, type SavedRecord } from '../answers';
import { recordsOf, textsOf } from '../fields';
import { exerciseInfo } from './exerciseInfo';
import { defined, done, numberIn, planIdIn, Refusal, timeNow, tooEarly, type Write } from './types';

/** Where a record keeps when it was last changed. */
const changedOn: Partial<Record<HealthRecordKind, string>> = { appointment: 'update_on', dose: 'updated_on' };

/** Catalogues count from 1 and do not get this far. */
const beyondCatalogues = 1_000_000;

/** What a phone has done to the pages of a lab report. */
function checkPages({ pages }: Row): void {
  if (pages == null) return;
  textsOf(pages.added, 'added');
  textsOf(pages.removed, 'removed');
}

/** Lists of appointments go by their days: one without would stand in the way of all, on a caregiver's phone, too. */
function checkDay(kind: HealthRecordKind, row: Row): void {
  if (kind === 'appointment' && !dayIn(row.appt_time)) {
    throw new Refusal(400, 'An appointment has to have a day');
  }
}

/** Makes the record or changes it, and gives its number. */
function saveRecord(account: Account, kind: HealthRecordKind, sent: Row, changed?: string[]): SavedRecord[] {
  const [form, table] = [recordForm(kind), healthTables[kind]];
  const entry = 'stack_id' in sent ? { ...sent, stack_id: planIdIn(account, sent.stack_id) } : sent;
  checkPages(entry);
  const time = timeNow(account);
  const author = { userId: account.userId, time, team: careTeamOf(account) };
  const id = isNewRecord(form, entry) ? undefined : (numberIn(entry[form.sentId]) as Id);
  const before = id ? account.keptAt(table, id)?.row : undefined;
  const said = defined(toRecord(form, entry, author, { changed, known: before }));
  if (id) {
    const known = account.keptAt(table, id);
    if (!known && isLocalId(id)) throw tooEarly('record');
    // A change brings nothing back that was removed.
    const change = changedOn[kind] ? { [changedOn[kind]]: time } : {};
    if (known && !known.isGone) {
      const row = { ...known.row, ...said, ...change };
      checkDay(kind, row);
      account.put(table, id, row);
    }
    return known ? [{ key: id }] : [];
  }
  const same = form.isOnce && account.rows(table).find((row) => form.isOf?.(row, entry));
  if (same) return [{ key: same[form.id] }];
  checkDay(kind, said);
  const newId = account.newId();
  const made: Row = form.made?.(entry, author) ?? {};
  // Symptoms name a condition by its `id`: one that was typed gets a number that no catalogue has.
  const ownId = kind === 'condition' ? beyondCatalogues + newId : newId;
  account.put(table, newId, { ...made, id: made.id || ownId, [form.id]: newId, ...said });
  return [{ key: newId }];
}

const savesRecords =
  (kind: HealthRecordKind, save: SavePath): Write =>
  (account, body, changed) =>
    new Saved(
      healthTables[kind],
      recordsOf(entriesIn(save, body), save.list ?? 'body').flatMap((entry) =>
        saveRecord(account, kind, entry, changed),
      ),
    );

function writesOf(kind: HealthRecordKind): Record<string, Write> {
  const form = recordForm(kind);
  const remove: Write = (account, body) => {
    account.remove(healthTables[kind], body[form.removal.id]);
    return done;
  };
  const saves = savesOf(form).map((save) => [save.path, savesRecords(kind, save)]);
  return { ...Object.fromEntries(saves), [form.removal.path]: remove };
}

const removeVaccine: Write = (account, { i_title, patient_id }) => {
  for (const { id, immun_name, patient_id: patient } of account.rows('immunizations')) {
    if (immun_name === i_title && sameId(patient, patient_id)) account.remove('immunizations', id);
  }
  return done;
};

// ---------------------------------------------------------------- factors, cycles

/** One body may carry several. */
const several = (body: any): Row[] => (body?.multi ? recordsOf(body.data, 'data') : [body]);

const saveCategories: Write = (account, body, changed) => {
  for (const category of several(body)) {
    const known = account.get('categories', category.id);
    account.put('categories', category.id, { ...known, ...defined(categoryRow(category, changed)) });
  }
  return done;
};

const saveFactors: Write = (account, body, changed) => {
  for (const factor of several(body)) {
    const key = `${factor.category_id} ${factor.id}`;
    account.put('factors', key, { ...account.get('factors', key), ...factorRow(factor, changed) });
  }
  return done;
};

const saveCycle: Write = (account, body, changed) => {
  const stack_id = planIdIn(account, body.stack_id);
  const said = onlyChanged(body, 'stack_id', changed);
  account.put('cycles', stack_id, { ...account.get('cycles', stack_id), ...said, stack_id });
  return done;
};

export const recordWrites: Record<string, Write> = {
  'api/store/get_exercise_info': exerciseInfo,
  ...Object.assign({}, ...healthRecordKinds.map(writesOf)),
  'api/modules/immunity_archive_all_filter': removeVaccine,
  [apiEndpoints.CREATE_CATEGORY_ENDPOINT]: saveCategories,
  [apiEndpoints.CREATE_FACTOR_ENDPOINT]: saveFactors,
  'api/user/cycle_settings': saveCycle,
};
