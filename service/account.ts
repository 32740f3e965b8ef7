import type { HealthRecordKind } from '@/domain/records/healthRecords';
import type { Id } from '@/domain/records/records';
import type { StoredAnswer } from './writeAnswers';

export type Row = Record<string, any>;
export type Key = Id | string;

/** The tables of an account, one for each kind of record. */
export type Table =
  | 'settings'
  | 'plans'
  | 'items'
  | 'planReminders'
  | 'logs'
  | 'conditions'
  | 'appointments'
  | 'immunizations'
  | 'labReports'
  | 'categories'
  | 'factors'
  | 'cycles'
  | 'prompts'
  | 'goals'
  | 'caregivers'
  | 'bookmarks'
  | 'correlations'
  /** Care plans that the user offers in the plan store, and their lessons. */
  | 'storePlans'
  | 'lessons'
  /** Lessons that the user has done, and how often they enrolled in each store plan. */
  | 'lessonMarks'
  | 'enrolments';

export const healthRecordTables = {
  appointment: 'appointments',
  labReport: 'labReports',
  dose: 'immunizations',
  condition: 'conditions',
  prompt: 'prompts',
} as const satisfies Record<HealthRecordKind, Table>;

/** A stored record with its metadata. Accounts are written to disk: the fields keep their names. */
export interface StoredRow<R = Row> {
  key: Key;
  row: R;
  /** The account's `version` when the record last changed. */
  changed: number;
  /** Set if the record is deleted: by itself, or together with its plan. */
  isGone?: true | 'with its plan';
}

export interface Person {
  userId: Id;
  email: string;
  /**
   * True once the user has proven that the email address is theirs. Anybody can sign up with somebody else's.
   */
  isEmailProven?: boolean;
  name: string;
  passwordHash: string | null;
  /** The sign-in provider and the user's id there: "Google|123". */
  provider?: string;
  age: number | string;
  gender: number | string | null;
  img: number | string;
  /** User id of the care provider who may see the journal. Names can change hands, ids can't. */
  providerId?: Id;
  /** The phone's unit of weight: 1 for pounds, 2 for kilograms. */
  metricUnit?: 1 | 2;
  /** The phone's time zone: "Europe/Berlin". */
  timeZone?: string;
  /**
   * The day on which the phone last came to a time zone with other clock times. Caregivers get it as
   * `arrived_on`.
   */
  arrivedOn?: string;
  /** The uploaded profile picture, as a data URL. */
  picture?: string;
}

export const emptyPerson: Person = {
  userId: 0,
  email: '',
  name: '',
  passwordHash: null,
  age: '',
  gender: null,
  img: 0,
};

export interface AccountData {
  person: Person;
  sessions: string[];
  /** Distinguishes versions of this account from those of an earlier account with the same id. */
  epoch: string;
  /** Increases with every change. Unlike a clock's time, no two changes share one. */
  version: number;
  lastId: Id;
  /** When the phone last sent a change or asked for new records. At that time it had nothing left to send. */
  lastSent?: string;
  /** The session of the phone that sent the last log. */
  loggedBy?: string;
  /** When the user last nudged each person they look after, by user id. */
  nudgedOn?: Record<string, string>;
  tables: Partial<Record<Table, StoredRow[]>>;
  /**
   * How many days of logs the first answer has. The phone asks for earlier ones. Missing if it gets all at
   * once.
   */
  daysAtOnce?: number;
  /** Stored answers by idempotency key, so that a repeated write isn't applied twice. */
  answers?: Record<string, StoredAnswer>;
}

export const createEmptyAccountData = (person: Person, epoch: string): AccountData => ({
  person,
  sessions: [],
  epoch,
  version: 0,
  lastId: 0,
  tables: {},
});

export interface AccountTools {
  now(): Date;
  newId(): Id;
  /** All accounts of the service, as plans and journals can be shared. */
  accounts(): Account[];
}

/** Cache: the rows of a table without deleted ones. Each change replaces the table's array. */
const existingRows = new WeakMap<readonly StoredRow<any>[], readonly unknown[]>();

/** The records of one user. Rows are replaced, never changed in place. */
export class Account {
  constructor(
    readonly data: AccountData,
    readonly tools: AccountTools,
  ) {}

  get userId(): Id {
    return this.data.person.userId;
  }

  newId(): Id {
    return (this.data.lastId = this.tools.newId());
  }

  /** Returns all records of a table with their metadata, deleted ones included, oldest first. */
  storedRows<R = Row>(table: Table): StoredRow<R>[] {
    return (this.data.tables[table] ?? []) as StoredRow<R>[];
  }

  /** Returns the records of a table without deleted ones, oldest first. */
  rows<R = Row>(table: Table): readonly R[] {
    const stored = this.storedRows<R>(table);
    const cached = existingRows.get(stored) as R[] | undefined;
    if (cached) return cached;
    const rows = stored.filter(({ isGone }) => !isGone).map(({ row }) => row);
    existingRows.set(stored, rows);
    return rows;
  }

  /** Returns a record, or undefined if it doesn't exist or was deleted. */
  get<R = Row>(table: Table, key: unknown): R | undefined {
    const stored = this.findStored<R>(table, key);
    return stored?.isGone ? undefined : stored?.row;
  }

  /** Returns a record with its metadata, also if it was deleted. */
  findStored<R = Row>(table: Table, key: unknown): StoredRow<R> | undefined {
    return this.storedRows<R>(table)[this.indexOf(table, key)];
  }

  /** Adds a record, or replaces the one with this key. A deleted record exists again then. */
  put(table: Table, key: Key, row: object): void {
    const index = this.indexOf(table, key);
    this.setAt(table, index, { key: this.storedRows(table)[index]?.key ?? key, row });
  }

  /** Adds many records at once, all with the same version. Their keys must be new. */
  addRows(table: Table, rows: [key: Key, row: object][]): void {
    const changed = ++this.data.version;
    const stored = rows.map(([key, row]) => ({ key, row, changed }));
    this.data.tables[table] = [...this.storedRows(table), ...stored];
  }

  /**
   * Marks a record as changed, so that phones fetch it again. Used if something that is shown with it has
   * changed.
   */
  markChanged(table: Table, key: unknown): void {
    const index = this.indexOf(table, key);
    if (index >= 0) this.setAt(table, index, this.storedRows(table)[index]);
  }

  /**
   * Marks a record as deleted, unless it already is. It stays in the table, so that phones learn of the
   * deletion.
   */
  remove(table: Table, key: unknown, isGone: StoredRow['isGone'] = true): void {
    const index = this.indexOf(table, key);
    const record = this.storedRows(table)[index];
    if (record && !record.isGone) this.setAt(table, index, { ...record, isGone });
  }

  /**
   * Removes the matching records for good. Phones don't learn of it, and the account's file is written anew.
   */
  erase(table: Table, matches: (row: Row) => boolean): void {
    const remaining = this.storedRows(table).filter(({ row }) => !matches(row));
    if (remaining.length === this.storedRows(table).length) return;
    this.data.tables[table] = remaining;
    this.data.version++;
  }

  /** Counts a change that this user made in another account as one of their own. */
  bumpVersion(): void {
    this.data.version++;
  }

  /**
   * Returns the record's place in its table, or -1. Numbers and texts are the same key: requests send
   * ids as either.
   */
  private indexOf(table: Table, key: unknown): number {
    const text = String(key);
    return this.storedRows(table).findIndex((stored) => stored.key === key || String(stored.key) === text);
  }

  /**
   * Replaces the record at an index, or adds it if the index is -1. It gets a new version, so that
   * phones fetch it.
   */
  private setAt(table: Table, index: number, stored: Omit<StoredRow, 'changed'>): void {
    const all = [...this.storedRows(table)];
    all[index < 0 ? all.length : index] = { ...stored, changed: ++this.data.version };
    this.data.tables[table] = all;
  }
}
