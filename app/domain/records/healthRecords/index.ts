import type { ReadonlyRecords } from '../cachedRecords';
import { changedRecordFields } from '../changedFields';
import { firstLocalId, isLocalId } from '../localIds';
import { listAt, type Row } from '../rows';
import type { SentItem, SavePath } from '../savePaths';
import { appointment, type Appointment } from './appointment';
import { condition, type Condition } from './condition';
import { dose, type Dose } from './dose';
import type { Author, RecordForm } from './form';
import { labReport, type LabReport } from './labReport';
import { prompt, type PromptRecord } from './prompt';

/** The health records. They are neither items of a plan nor entries of a log. */
export interface HealthRecords {
  appointment: Appointment;
  labReport: LabReport;
  dose: Dose;
  condition: Condition;
  prompt: PromptRecord;
}
export type HealthRecordKind = keyof HealthRecords;

const recordForms: { [Kind in HealthRecordKind]: RecordForm<HealthRecords[Kind]> } = {
  appointment,
  labReport,
  dose,
  condition,
  prompt,
};
export const healthRecordKinds = Object.keys(recordForms) as HealthRecordKind[];
/** Returns the form of a kind that is only known at run time. The types of its fields are unknown. */
export const recordForm = (kind: HealthRecordKind): RecordForm => recordForms[kind] as RecordForm;

/** True if the record was deleted. The service still sends records that another phone has deleted. */
export const isDeletedRecord = ({ deleted }: RecordForm, row: SentItem): boolean =>
  Boolean(deleted && Number(row[deleted] ?? 0));

/**
 * Returns a number that sorts records by age. The service's ids rise, and records with local ids are the
 * newest.
 */
const creationOrder = (form: RecordForm, row: Row): number =>
  isLocalId(row[form.id]) ? firstLocalId : Number(row[form.id] ?? 0);

/** Returns the records that aren't deleted, oldest first. Phones may receive them in another order. */
export function healthRecordsIn<Kind extends HealthRecordKind>(
  records: Pick<ReadonlyRecords, 'get'>,
  kind: Kind,
): HealthRecords[Kind][];
export function healthRecordsIn(records: Pick<ReadonlyRecords, 'get'>, kind: HealthRecordKind): Row[] {
  const form = recordForm(kind);
  return listAt(records, form.listKey)
    .filter((row) => !isDeletedRecord(form, row))
    .sort((a, b) => creationOrder(form, a) - creationOrder(form, b));
}

/** Returns all requests that save records of this kind. */
export const savePathsOf = ({ create, createWithPlan, edit }: RecordForm): SavePath[] =>
  [create, createWithPlan, edit].filter(
    (save, index, all): save is SavePath =>
      save !== undefined && all.findIndex((other) => other?.path === save.path) === index,
  );

/** True if the item creates a record, and doesn't change one. */
export const isNewRecord = ({ localId }: RecordForm, item: SentItem): boolean => isLocalId(item[localId]);

/** Returns the id of the record in a request: the local one if the request creates it. */
export const recordIdOf = ({ localId, sentId }: RecordForm, item: SentItem) => item[localId] ?? item[sentId];

/**
 * Converts a stored record to an item of a request, without its id. `isNew` tells if the request creates
 * the record or edits it, as some fields differ. With `before`, the record before an edit, some fields
 * are sent as differences.
 */
export function toSentItem(
  { fields, extraFields }: RecordForm,
  record: SentItem,
  isNew: boolean,
  before?: SentItem,
): SentItem {
  const present = Object.entries(fields).filter(([field]) => record[field] !== undefined);
  return {
    ...Object.fromEntries(present.map(([field, name]) => [name, record[field]])),
    ...extraFields?.(record, isNew, before),
  };
}

/**
 * Converts an item of a request to the fields of the stored record. With `changed`, returns only the
 * fields that it changes. `known` is the record so far, for fields of which only the differences were
 * sent.
 */
export function toRecord(
  { fields, derivedFrom, derive, applyChange }: RecordForm,
  item: SentItem,
  author: Author,
  { changed, known }: { changed?: readonly string[]; known?: SentItem } = {},
): SentItem {
  const present = Object.entries(fields).filter(([, name]) => item[name!] !== undefined);
  const record = Object.fromEntries(present.map(([field, name]) => [field, item[name!]]));
  const sources = { ...fields, ...derivedFrom } as Record<string, string>;
  return {
    ...changedRecordFields({ ...record, ...derive?.(item, author) }, sources, changed),
    ...applyChange?.(item, known),
  };
}
