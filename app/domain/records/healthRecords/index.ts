import type { ReadRecords } from '../cachedRecords';
import { changedPart } from '../changedFields';
import { firstLocalId, isLocalId } from '../localIds';
import { listAt, type Row } from '../rows';
import type { Entry, SavePath } from '../savePaths';
import { appointment, type Appointment } from './appointment';
import { condition, type Condition } from './condition';
import { dose, type Dose } from './dose';
import type { Author, RecordForm } from './form';
import { labReport, type LabReport } from './labReport';
import { prompt, type PromptRecord } from './prompt';

/** What the person keeps apart from plans and logs. */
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
/** For whoever knows the kind only when running: then nothing is known of the fields. */
export const recordForm = (kind: HealthRecordKind): RecordForm => recordForms[kind] as RecordForm;

/** What was removed on another phone is still told, marked. */
export const isGone = ({ gone }: RecordForm, row: Entry): boolean => Boolean(gone && Number(row[gone] ?? 0));

/** The service counts them as they are made; what it has no number for is the newest. */
const numberOf = (form: RecordForm, row: Row): number =>
  isLocalId(row[form.id]) ? firstLocalId : Number(row[form.id] ?? 0);

/** Those that nobody has removed, in the order in which they were made: phones hear of them in different ones. */
export function healthRecordsIn<Kind extends HealthRecordKind>(
  records: Pick<ReadRecords, 'get'>,
  kind: Kind,
): HealthRecords[Kind][];
export function healthRecordsIn(records: Pick<ReadRecords, 'get'>, kind: HealthRecordKind): Row[] {
  const form = recordForm(kind);
  return listAt(records, form.cached)
    .filter((row) => !isGone(form, row))
    .sort((one, other) => numberOf(form, one) - numberOf(form, other));
}

/** Every request that saves such records. */
export const savesOf = ({ create, createWithPlan, edit }: RecordForm): SavePath[] =>
  [create, createWithPlan, edit].filter(
    (save, place, all): save is SavePath =>
      save !== undefined && all.findIndex((other) => other?.path === save.path) === place,
  );

/** Whether the request makes the record rather than change it. */
export const isNewRecord = ({ localId }: RecordForm, entry: Entry): boolean => isLocalId(entry[localId]);

/** The number by which a request names its record. */
export const recordIdIn = ({ localId, sentId }: RecordForm, entry: Entry) => entry[localId] ?? entry[sentId];

/** What a request says of the record, without its number. */
export function toEntry(
  { fields, alsoSent }: RecordForm,
  record: Entry,
  isNew: boolean,
  before?: Entry,
): Entry {
  const said = Object.entries(fields).filter(([field]) => record[field] !== undefined);
  return {
    ...Object.fromEntries(said.map(([field, name]) => [name, record[field]])),
    ...alsoSent?.(record, isNew, before),
  };
}

/** What a request says, in the fields of the stored record, or only what it changes there. */
export function toRecord(
  { fields, madeFrom, shown, follows }: RecordForm,
  entry: Entry,
  author: Author,
  { changed, known }: { changed?: readonly string[]; known?: Entry } = {},
): Entry {
  const said = Object.entries(fields).filter(([, name]) => entry[name!] !== undefined);
  const record = Object.fromEntries(said.map(([field, name]) => [field, entry[name!]]));
  const sources = { ...fields, ...madeFrom } as Record<string, string>;
  return {
    ...changedPart({ ...record, ...shown?.(entry, author) }, sources, changed),
    ...follows?.(entry, known),
  };
}
