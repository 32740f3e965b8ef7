import type { TextKey } from '@/i18n/translations';
import type { CachedRecords, ReadRecords } from '../records/cachedRecords';
import type { HistorySummaryRow, HistoryUnits, HistoryWords, SectionTotal } from './entryWords';
import type { ItemRow } from '../planItems/itemForms';
import type { CreateLogRequest, Factor, Id, LogEntry } from '../records/records';
import type { PlanOccurrence } from '../records/dayReminders';
import type { TrackerKind } from '../catalogues/trackers';
import type { ShortcutScreen } from '../catalogues/voiceShortcuts';

/** Everything that tells one kind of entry from another. Each kind has a file of its own; `index` lists them. */
export interface LogKind<Entry, Reminder = PlanOccurrence> extends Holding<Entry>, Partial<OfItems<Entry>> {
  name(entry: Entry): string;
  /** The recorded name of what somebody has renamed since. */
  renamed?(entry: Entry, units: HistoryUnits): string | undefined;
  /** What people read of an entry by that name, where something else may share it and is called otherwise. */
  namesake?(entry: Entry, name: string): string;
  /** What was logged, to read. */
  value(entry: Entry): string;
  /** "YYYY-MM-DD HH:mm:ss". Its day is the day of the log that the entry belongs in. */
  time(entry: Entry): string;
  /** When it began, for kinds that are dated only when they are logged. */
  start?(entry: Entry): string;
  /** The field with the answered reminder. Without one, the log as a whole names it. */
  reminder?: keyof Entry;
  /** Where its entries stand, if each may answer a reminder. */
  listed?: ReminderList;
  /** What the log answers as a whole, by the reminder that it names itself. */
  wholeLog?: WholeLog;
  /** It is looked for by the names of its entries; the others are only there or not. */
  isNamed?: true;
  /** Its entries are looked for among those of this kind. */
  foundAs?: TrackerKind;
  /** A reminder of it is only ticked off, once a day. */
  isTicked?: true;
  /** There is one a day, as of nights: a second one would be added to it. */
  isDaily?: true;
  /** Who opens what is done wants to read or to correct it. A further one of the day has its own way. */
  isCorrected?: true;
  /** Besides a note: whether the person has entered more than that it was done. */
  saysMore?(entry: Entry): boolean;
  /** Whether it is only what a health source has counted: nobody did it because of a reminder. */
  answersNothing?(entry: Entry): boolean;
  /** Whether it answers only what is asked within three hours of it. */
  answersOnlyNear?(entry: Entry): boolean;
  /** A reminder of it shows the value that was logged. */
  showsValue?: true;
  /** What is said in place of a value that is no number. */
  valueWords?: (entry: Entry) => string | undefined;
  /** Its numbers are those of a measurement or factor, in every log the same. */
  isNumberedElsewhere?: true;
  /** Its entries travel without a number of their own. */
  isNeverNumbered?: true;
  /** Fields that mean something only together, as an amount and its unit: who changes one, changes all of them. */
  together?: readonly (readonly (keyof Entry)[])[];
  /** A log has one of it, or one time for all of them: on another day each opens a log of its own. */
  needsOwnLog?: true;
  /** Only an entry that its own screen makes answers its reminder. */
  needsOwnScreen?: true;
  /** What a log holds of it, to look back at; without this, its list. */
  pastIn?(log: LogEntry): object[];

  /** What it says while nothing is entered, at "YYYY-MM-DD HH:mm:ss". */
  empty(time: string): Entry;
  /** How it travels. Built-in measurements and the mood travel together, see `logs`. */
  travels?: Travelling;
  /**
   * What is logged when a reminder is answered, with the value that the person gave for it, as far as it differs from
   * an empty entry. Without this, nothing in a log answers a reminder of the kind.
   */
  answer?(reminder: Reminder, value: any, answering: Answering): Partial<Entry>;

  /** Its step of the check-in. */
  step?: StepRules<Entry>;
  /** What the log history says of an entry; nothing of one that says nothing. */
  words?(entry: Entry, log: LogEntry, units: HistoryUnits): HistoryWords | undefined;
  /** What can be counted and added up; with `units` as the person reads it. */
  numbers?(entry: Entry, units?: HistoryUnits): Readonly<Record<string, number>>;
  /** In which unit its number stands, where each name has its own. */
  unit?(entry: Entry): string;
  /** Its section of the log history. */
  history?: HistoryRow;
}

/** A kind whose step lists the plan's items: how its entries tell of them. */
export interface OfItems<Entry> {
  /** What an entry takes over from a plan's item. */
  ofItem(item: ItemRow): Partial<Entry>;
  /** What an item takes over from its first entry. */
  forItem?(entry: Entry, item: ItemRow): ItemRow;
  /** The fields that name the item by its numbers. Foods and drinks are known by their names. */
  itemIds?: readonly (keyof Entry & string)[];
  /** From when to when it was; some kinds have one moment only. */
  startIn: keyof Entry & string;
  endIn?: keyof Entry & string;
  /** For entries that say their times in more than these fields. */
  lasting?(start: string, end: string): Partial<Entry>;
}

/** How a log holds entries of a kind. */
export interface Holding<Entry> {
  /** A log holds one of it at most. */
  isSingle?: true;
  /** What the log holds of the kind. */
  entriesIn(log: LogEntry): Entry[];
  /** The log with one entry more; a kind of which a log holds one takes the place of the one before. */
  add(log: LogEntry, entry: Entry): LogEntry;
  /** The log without these entries. All else in it stays as it is. */
  remove(log: LogEntry, isIt: (entry: Entry, place: number) => boolean): LogEntry;
}

/** A list of a log, and the fields of its items with the answered reminder, the time and the name. */
export interface ReminderList {
  list: keyof LogEntry;
  reminder: string;
  time: string;
  name: string;
}

export interface WholeLog {
  /** The entry's own time, where it has one. */
  time(log: LogEntry): string | null | undefined;
  /** It stands for the log's day, whatever its own time says. */
  isOfLogDay?: true;
  /** Factors that were chosen for it answer as well. */
  takesFactors?: true;
}

/** The log that an item belongs to. */
export interface Holder {
  stack_id: Id;
  user_id?: Id;
  user_entry_id: Id;
}

/** What requests say of a kind. What `sent` gives, `kept` reads back. */
export interface Travelling {
  /** The fields of a request that says nothing of it. */
  none(time: string): Partial<CreateLogRequest>;
  kept(request: CreateLogRequest, holder: Holder): Partial<LogEntry>;
  sent(log: LogEntry): Partial<CreateLogRequest>;
}

/** What an answer may need besides the reminder. */
export interface Answering {
  records: ReadRecords;
  /** In which the person weighs themselves, for a plan that doesn't say it. */
  weightUnit?: string;
  /** Adds an item to a plan. */
  addItem(kind: TrackerKind, item: ItemRow): ItemRow;
}

/** What a summary must know about the person. */
export interface Say {
  /** A time of day as the phone shows it. */
  clock(time: string): string;
  /** A day as the phone shows it. */
  day(day: string): string;
  /** Temperatures are logged in Celsius and read in the person's own degrees. */
  isCelsius: boolean;
}

type WithFactors<Entry> = Entry & { factors?: Factor[] };

/** What distinguishes one step of the check-in from another; all else about it stands among the trackers. */
export interface StepRules<Entry> {
  /** Counted when the step is shown. */
  event?: string;
  /** Measured until it is shown. */
  trace?: string;
  /** The voice shortcut that opens it. */
  shortcut?: ShortcutScreen;
  /** Asked while nothing is entered. */
  question: TextKey;
  /** The factor categories that are chosen together with an entry. */
  factors?: readonly Id[];
  /** Its factors count without any other entry. */
  takesFactorsAlone?: true;
  /** Its factors are told with it alone, not among those of the day. */
  keepsFactors?: true;
  /** It shows the factors that were chosen in all steps. */
  showsAllFactors?: true;
  /** Factors that are chosen in the step, but belong to none of its entries. */
  isLooseFactor?(factor: Factor): boolean;
  /** Whether the entry says something; without it, every entry does. One that says nothing is not logged. */
  hasContent?(entry: WithFactors<Entry>): boolean;
  /** Whether an entry with content is logged itself; else only its factors are. */
  isLogged?(entry: Entry): boolean;
  /** How a log holds them, where the check-in shows more than the log's entries of the kind. */
  inLog?: InLog<Entry>;
  /** A log has one of this name: a second one opens a log of its own. */
  isOnceInLog?(entry: Entry): boolean;
  /** A check-in has one of it. */
  holdsOne?: true;
  /**
   * What is entered as one with what the journal has by now; nothing when they are two. Notes and factors of both stay in
   * any case.
   */
  asOne?(known: Entry, entered: Entry): Entry | undefined;
  /** The row shows a tick, not a count: there is one entry at most. */
  ticks?: true;
  /** However many there are, it counts as used once. */
  isCountedOnce?: true;
  /** It tells of the day of the check-in, and moves along with it: always, or until somebody names another day. */
  isOfCheckInDay?: 'always' | 'at first';
  /** What was entered, in words. */
  line(entries: readonly WithFactors<Entry>[], say: Say): string;
}

export interface InLog<Entry> {
  read(log: LogEntry): Entry[];
  /** The log with these entries in place of those that it had. */
  write(log: LogEntry, entries: readonly Entry[]): LogEntry;
}

export type Records = Pick<CachedRecords, 'get'>;

export interface HistoryRow {
  /** Key of the heading and of the filter's text. */
  title: TextKey;
  /** What a single entry is called, where entries have no names of their own: “Ramipril” is one, “Great” is none. */
  label?: TextKey;
  /** The names of the plan's items. An entry of one that is gone can be deleted, but not changed. */
  offered?(records: Records, planId: Id): (string | null | undefined)[];
  /** What the summary unfolds. */
  summary?(items: readonly HistoryWords[], units: HistoryUnits): HistorySummaryRow[];
  /** What several entries of a day come to. */
  total?(items: readonly HistoryWords[], units: HistoryUnits): SectionTotal | undefined;
}
