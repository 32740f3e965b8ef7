import type { HealthRecordKind } from '@/domain/records/healthRecords';
import type { Id } from '@/domain/records/records';
import type { KeptAnswer } from './answers';

export type Row = Record<string, any>;
export type Key = Id | string;

/** Everything a person has, each kind of record in a table of its own. */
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
  /** What the person offers in the plan store, and the lessons of those plans. */
  | 'storePlans'
  | 'lessons'
  /** Lessons that the person has done, and store plans that they enrolled in. */
  | 'lessonMarks'
  | 'enrolments';

export const healthTables = {
  appointment: 'appointments',
  labReport: 'labReports',
  dose: 'immunizations',
  condition: 'conditions',
  prompt: 'prompts',
} as const satisfies Record<HealthRecordKind, Table>;

/** A record as it is kept: once, whatever views show it. */
export interface Kept<R = Row> {
  key: Key;
  row: R;
  /** The account's version at its last change. */
  changed: number;
  /** Whether it was removed by itself, or went with its plan. */
  isGone?: true | 'with its plan';
}

export interface Person {
  userId: Id;
  email: string;
  /** The address is this person's own. Anybody can type somebody else's, and use the app all the same. */
  isEmailProven?: boolean;
  name: string;
  passwordHash: string | null;
  /** "Google|123": a sign-in through a provider. */
  provider?: string;
  age: number | string;
  gender: number | string | null;
  img: number | string;
  /** The account of the care provider whom they let see their journal. A name may be somebody else's by now. */
  providerId?: Id;
  /** In what their phone weighs: 1 for pounds, 2 for kilograms. */
  metricUnit?: 1 | 2;
  /** Where their phone's clocks are: "Europe/Berlin". */
  timeZone?: string;
  /** The day on which these clocks last changed to other hours, as `arrived_on` tells it. */
  arrivedOn?: string;
  /** An uploaded picture, as a data address. */
  picture?: string;
}

export const nobody: Person = {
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
  /** Tells this account's versions from those of one that was made anew. */
  epoch: string;
  /** Grows with every change: two changes never share one, as they could a clock's time. */
  version: number;
  lastId: Id;
  /** When the person's phone last sent something that changed, or asked for what is new: then it sends all it has. */
  lastSent?: string;
  /** The session of the phone that has logged something last. */
  loggedBy?: string;
  /** When the person last nudged those whom they look after, by their accounts' numbers. */
  nudgedOn?: Record<string, string>;
  tables: Partial<Record<Table, Kept[]>>;
  /** Who has years of logs gets the last days with everything else, and asks for earlier ones. */
  daysAtOnce?: number;
  /** What was answered to each write, by its key: one that comes again is not done again. */
  answers?: Record<string, KeptAnswer>;
}

export const newAccountData = (person: Person, epoch: string): AccountData => ({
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
  /** Everybody's: some things are there to be shared. */
  accounts(): Account[];
}

/** The rows of a table that are not gone: a table is replaced whole, so they are picked once. */
const standing = new WeakMap<readonly Kept<any>[], readonly unknown[]>();

/** What a person has. Rows are replaced, never changed in place. */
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

  /** All of a table in the order of its making, also what is gone. */
  kept<R = Row>(table: Table): Kept<R>[] {
    return (this.data.tables[table] ?? []) as Kept<R>[];
  }

  rows<R = Row>(table: Table): readonly R[] {
    const kept = this.kept<R>(table);
    const known = standing.get(kept) as R[] | undefined;
    if (known) return known;
    const rows = kept.filter(({ isGone }) => !isGone).map(({ row }) => row);
    standing.set(kept, rows);
    return rows;
  }

  get<R = Row>(table: Table, key: unknown): R | undefined {
    const kept = this.keptAt<R>(table, key);
    return kept?.isGone ? undefined : kept?.row;
  }

  keptAt<R = Row>(table: Table, key: unknown): Kept<R> | undefined {
    return this.kept<R>(table)[this.placeOf(table, key)];
  }

  put(table: Table, key: Key, row: object): void {
    const place = this.placeOf(table, key);
    this.replaceAt(table, place, { key: this.kept(table)[place]?.key ?? key, row });
  }

  /** Many new records at once. */
  fill(table: Table, rows: [key: Key, row: object][]): void {
    const changed = ++this.data.version;
    const kept = rows.map(([key, row]) => ({ key, row, changed }));
    this.data.tables[table] = [...this.kept(table), ...kept];
  }

  /** Marks a record as changed, for what it shows besides itself. */
  touch(table: Table, key: unknown): void {
    const place = this.placeOf(table, key);
    if (place >= 0) this.replaceAt(table, place, this.kept(table)[place]);
  }

  /** Whoever asks for changes still has to hear of it, so it stays, marked. */
  remove(table: Table, key: unknown, isGone: Kept['isGone'] = true): void {
    const place = this.placeOf(table, key);
    const known = this.kept(table)[place];
    if (known && !known.isGone) this.replaceAt(table, place, { ...known, isGone });
  }

  /** Keeps nothing of these rows, which nobody has to hear of: then the account's file is written anew, too. */
  forget(table: Table, isIt: (row: Row) => boolean): void {
    const left = this.kept(table).filter(({ row }) => !isIt(row));
    if (left.length === this.kept(table).length) return;
    this.data.tables[table] = left;
    this.data.version++;
  }

  /** For what was changed in somebody else's account: it is this one's doing, too. */
  noteChange(): void {
    this.data.version++;
  }

  private placeOf(table: Table, key: unknown): number {
    const text = String(key);
    return this.kept(table).findIndex((kept) => kept.key === key || String(kept.key) === text);
  }

  private replaceAt(table: Table, place: number, kept: Omit<Kept, 'changed'>): void {
    const all = [...this.kept(table)];
    all[place < 0 ? all.length : place] = { ...kept, changed: ++this.data.version };
    this.data.tables[table] = all;
  }
}
