import type { TrackerColor } from '@/config/palette';
import type { TextKey } from '@/i18n/translations';
import { sameId } from '@/domain/basics/same';
import { dependentOf, type CareTeam } from '../careTeam';
import type { Id } from '../records';
import type { Entry, SavePath } from '../savePaths';

/** What requests call a field of a stored record, and what stands there. */
export type Sent<Value> = string & { readonly holds?: Value };
export const sent = <Value>(name: string) => name as Sent<Value>;

/** The stored fields of a table of them. What nobody has said may be missing. */
export type Stored<Fields> = {
  [Field in keyof Fields]?: Fields[Field] extends Sent<infer Value> ? Value : never;
};

/** Who makes or changes a record, when, and whom it may name. */
export interface Author {
  userId?: Id;
  /** "YYYY-MM-DD HH:mm:ss" */
  time?: string;
  team?: CareTeam;
}

/** How the log history tells of a record. */
export interface RecordWords<Row> {
  title: TextKey;
  color: TrackerColor;
  icon: string;
  /** Its day has a time. */
  hasTime?: true;
  /** "Appointment for myself", "Appointment for Anna", "… with Dr. West" */
  people?: { own: TextKey; patient: TextKey; helper: TextKey };
  /** A field that has a line of its own. */
  more?: keyof Row & string;
}

/**
 * All that distinguishes one kind of health record. The phone shows, sends and merges it by this, the development
 * service keeps it by this: a new field is a line in `fields`.
 */
export interface RecordForm<Row = Entry> {
  /** The cached list, and the field by which one is known there. */
  cached: string;
  id: keyof Row & string;
  /** The fields that a person fills in, and what requests call them. */
  fields: { [Field in keyof Row]?: string };
  /** Stored fields that follow from what the request says in another one. */
  madeFrom?: { [Field in keyof Row]?: string };

  /** Where new ones are saved, those of a new plan if not there, and known ones. */
  create: SavePath;
  createWithPlan?: SavePath;
  edit: SavePath;
  /** The request's field for the phone's own number, and the one for the service's. */
  localId: string;
  sentId: string;
  removal: { path: string; id: string };
  /** It is 1 in what the service tells of one that was removed elsewhere. */
  gone?: keyof Row & string;

  /** What the request says besides the fields. */
  alsoSent?(record: Partial<Row>, isNew: boolean, before?: Partial<Row>): Entry;
  /** What a change does to the stored record, where it names what is new and what is gone rather than all there is. */
  follows?(entry: Entry, known?: Partial<Row>): Partial<Row>;
  /** Both changes in one, the later one second. */
  joined?(waiting: Entry, entry: Entry): Entry;
  /** What a new one holds besides them. */
  made?(entry: Entry, author: Author): Partial<Row>;
  /** What is shown of the request in other words than its own. */
  shown?(entry: Entry, author: Author): Partial<Row>;
  /** Whether the row is what the service made of the entry, where a request or its plan holds several. */
  isOf?(row: Entry, entry: Entry): boolean;
  /** There is one such record: a second one is the first. */
  isOnce?: true;
  /** What else it is about, for the order of sending. */
  resources?(entry: Entry): string[];

  /** The fields with its name and its day. */
  name: keyof Row & string;
  day?: keyof Row & string;
  /** The field with the time at which it reminds, and the type of its reminders: 30 or more, no tracker's. */
  reminds?: {
    at: keyof Row & string;
    type: number;
    /** Another record has taken its place since. */
    isOver?(row: Row, all: readonly Row[]): boolean;
  };
  words?: RecordWords<Row>;
}

/** Whom a request is about: the person, or somebody whom they look after. */
export function patientIn({ patient_id: id, patient_name: name }: Entry, { userId, team }: Author) {
  if (!id || sameId(id, userId)) return { patient_id: userId, patient_name: 'Myself' };
  return { patient_id: Number(id), patient_name: String(name || (dependentOf(team, id)?.user ?? '')) };
}
