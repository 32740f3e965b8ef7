import type { TextKey } from '@/i18n/translations';
import type { CachedRecords, ReadonlyRecords } from '../records/cachedRecords';
import type { HistorySummaryRow, HistoryUnits, EntryDescription, SectionTotal } from './entryDescription';
import type { ItemRow } from '../planItems/itemForms';
import type { CreateLogRequest, Factor, Id, LogEntry } from '../records/records';
import type { PlanOccurrence } from '../records/dayReminders';
import type { TrackerKind } from '../catalogues/trackers';
import type { ShortcutScreen } from '../catalogues/voiceShortcuts';

/**
 * The rules of one kind of log entry, such as doses or nights. Each kind has its own file; `index` lists
 * them.
 */
export interface LogKind<Entry, Reminder = PlanOccurrence>
  extends EntryAccess<Entry>, Partial<ItemEntryRules<Entry>> {
  name(entry: Entry): string;
  /** Returns the current name of a factor that was renamed since. Entries keep the old one. */
  currentName?(entry: Entry, units: HistoryUnits): string | undefined;
  /**
   * Returns the displayed name, if it differs from the usual translation of `name`: a factor and a symptom
   * may have the same English name, but not the same translation.
   */
  displayName?(entry: Entry, name: string): string;
  /** Returns the value as text, such as "5 mg". */
  value(entry: Entry): string;
  /** "YYYY-MM-DD HH:mm:ss". The entry belongs in a log of this day. */
  time(entry: Entry): string;
  /** Returns the start, for kinds whose `time` is set only when they are saved. */
  start?(entry: Entry): string;
  /** The field with the id of the answered reminder. If missing, the log's own reminder id counts. */
  reminder?: keyof Entry;
  /** The list with the entries, for kinds whose entries can each answer a reminder. */
  answerList?: AnswerList;
  /** How an entry answers the reminder that its log names, for kinds without a `reminder` field. */
  wholeLog?: WholeLogAnswer;
  /**
   * Entries are found by their name. Kinds without names, such as nights and moods, are found by their kind
   * alone.
   */
  isNamed?: true;
  /** The kind under which the log index lists the entries. Defaults to the kind itself. */
  indexedAs?: TrackerKind;
  /** Reminders are just ticked, without a value. */
  isTicked?: true;
  /** A person has one entry a day, such as a night, whichever plan it was logged for. */
  isDaily?: true;
  /** Tapping a completed reminder edits its entry instead of adding another. */
  editsAnswer?: true;
  /** True if the entry has more than a name, a time and a note. */
  hasDetails?(entry: Entry): boolean;
  /**
   * True for values that a health source has counted, such as the steps of a day. They answer no reminder.
   */
  answersNothing?(entry: Entry): boolean;
  /** True if the entry answers only reminders within three hours, as a nap does. */
  answersOnlyNear?(entry: Entry): boolean;
  /** Completed reminders show the logged value. */
  showsValue?: true;
  /** Returns the value in words, if it isn't a number. */
  valueWords?: (entry: Entry) => string | undefined;
  /** Entries have the id of their measurement or factor instead of an id of their own. */
  hasItemId?: true;
  /** Entries are sent without an id. */
  hasNoId?: true;
  /**
   * Fields that make sense only together, such as an amount and its unit. If one of them changes, all of them
   * count as changed.
   */
  linkedFields?: readonly (readonly (keyof Entry)[])[];
  /**
   * A log holds one entry, or one time for all entries. Entries for other days than the check-in's each get a
   * log of their own.
   */
  needsOwnLog?: true;
  /** Only a screen of its own can create the entry that answers a reminder. */
  needsOwnScreen?: true;
  /** Returns the entries for the list of past values. Defaults to those of `answerList`. */
  pastEntries?(log: LogEntry): object[];

  /** Creates an entry without content for a time, "YYYY-MM-DD HH:mm:ss". */
  empty(time: string): Entry;
  /** How requests contain the entries. `logs/logs` does this for built-in measurements and the mood. */
  mapping?: RequestMapping;
  /**
   * Returns the fields of the entry that answers a reminder, as far as they differ from an empty entry.
   * `value` is what the user entered. Kinds without this function answer no reminders.
   */
  answer?(reminder: Reminder, value: any, context: AnswerContext): Partial<Entry>;

  /** The kind's step in the check-in. */
  step?: StepRules<Entry>;
  /** Describes an entry for the log history. Returns undefined if there is nothing to show. */
  describe?(entry: Entry, log: LogEntry, units: HistoryUnits): EntryDescription | undefined;
  /**
   * Returns the entry's numbers by name, for charts, averages and totals. With `units`, they are in the
   * user's units.
   */
  numbers?(entry: Entry, units?: HistoryUnits): Readonly<Record<string, number>>;
  /** Returns the unit, for kinds whose items have different ones. */
  unit?(entry: Entry): string;
  /** The kind's section in the log history. */
  history?: HistorySectionRules;
}

/** Converts between a plan's items and log entries, for kinds whose check-in step lists the plan's items. */
export interface ItemEntryRules<Entry> {
  /** Returns the entry fields that come from the plan's item. */
  fromItem(item: ItemRow): Partial<Entry>;
  /** Returns a new item with the values of its first entry. */
  toItem?(entry: Entry, item: ItemRow): ItemRow;
  /** The fields with ids of the item. Foods and drinks are found by their names. */
  itemIds?: readonly (keyof Entry & string)[];
  /** The fields with the start and the end. Some kinds have only a start. */
  startField: keyof Entry & string;
  endField?: keyof Entry & string;
  /** Returns all time fields, if the entry has more than `startField` and `endField`. */
  timeFields?(start: string, end: string): Partial<Entry>;
}

/** Reads and changes the entries of a kind in a log. */
export interface EntryAccess<Entry> {
  /** A log holds at most one entry. */
  isSingle?: true;
  entriesIn(log: LogEntry): Entry[];
  /** Returns the log with the entry added. Replaces the existing entry if `isSingle`. */
  add(log: LogEntry, entry: Entry): LogEntry;
  /** Returns the log without the matching entries. */
  remove(log: LogEntry, isMatch: (entry: Entry, place: number) => boolean): LogEntry;
}

/** A list in a log, and the names of the fields in which its entries have their reminder, time and name. */
export interface AnswerList {
  list: keyof LogEntry;
  reminder: string;
  time: string;
  name: string;
}

export interface WholeLogAnswer {
  /** Returns the entry's time, if it has one. */
  time(log: LogEntry): string | null | undefined;
  /** The entry answers a reminder of the log's day, even if its own time is on another day. */
  usesLogDay?: true;
  /** Factors of the kind's step answer the reminder without an entry. */
  acceptsFactors?: true;
}

/** The fields with which an entry names its plan, user and log. */
export interface LogIds {
  stack_id: Id;
  user_id?: Id;
  user_entry_id: Id;
}

/** Converts the entries of a kind between a log and a request. `toLog` is the inverse of `toRequest`. */
export interface RequestMapping {
  /** Returns the request fields of a log without such entries. */
  empty(time: string): Partial<CreateLogRequest>;
  toLog(request: CreateLogRequest, ids: LogIds): Partial<LogEntry>;
  toRequest(log: LogEntry): Partial<CreateLogRequest>;
}

/** What `answer` needs besides the reminder and the value. */
export interface AnswerContext {
  records: ReadonlyRecords;
  /** The user's unit of weight, "kg" or "lbs", for plans that don't name one. */
  weightUnit?: string;
  /** Adds an item to a plan. */
  addItem(kind: TrackerKind, item: ItemRow): ItemRow;
}

/** Formats values as the user reads them. */
export interface TextFormat {
  /** Formats a time of day. */
  clock(time: string): string;
  /** Formats a day. */
  day(day: string): string;
  /** True if the user reads temperatures in Celsius. They are stored in Celsius. */
  isCelsius: boolean;
}

type WithFactors<Entry> = Entry & { factors?: Factor[] };

/** The rules of a kind's step in the check-in. Its title, color and screen are in `catalogues/trackers`. */
export interface StepRules<Entry> {
  /** The analytics event that is sent when the step is shown. */
  event?: string;
  /** The performance trace that measures how long the step takes to appear. */
  trace?: string;
  /** The voice shortcut that opens the step. */
  shortcut?: ShortcutScreen;
  /** Shown in the step's row until something is entered. */
  question: TextKey;
  /** The categories of the factors that the step offers with an entry. */
  factorCategories?: readonly Id[];
  /** Factors can be chosen without any other input. They get an empty entry. */
  allowsOnlyFactors?: true;
  /** The step's factors don't appear among the factors of the day. */
  hasOwnFactors?: true;
  /** Shows the factors of all steps. */
  showsAllFactors?: true;
  /** True for factors that are chosen in the step, but belong to none of its entries. */
  isLooseFactor?(factor: Factor): boolean;
  /** True if the entry has content. Entries without content aren't saved. Defaults to true. */
  hasContent?(entry: WithFactors<Entry>): boolean;
  /** True if the entry itself is saved, and not just its factors. Defaults to true. */
  isLogged?(entry: Entry): boolean;
  /** Reads and writes the step's entries, if these aren't the ones from `entriesIn`. */
  access?: StepAccess<Entry>;
  /** True if a log can hold only one entry of this name. A second one gets a log of its own. */
  isUniqueInLog?(entry: Entry): boolean;
  /** A check-in holds at most one entry. */
  hasOneEntry?: true;
  /**
   * Merges an entered entry with one that was logged meanwhile. Returns undefined if they are different
   * events. The caller merges notes and factors, and adds the values that only the entered one has.
   */
  merge?(known: Entry, entered: Entry): Entry | undefined;
  /** The step's row shows a tick instead of a count. */
  showsTick?: true;
  /** Usage statistics count all entries of a check-in as one. */
  isCountedOnce?: true;
  /**
   * The entry moves along if the user changes the day of the check-in: always, or until the entry has a day
   * of its own.
   */
  followsCheckInDay?: 'always' | 'at first';
  /** Returns the text in the step's row that sums up the entries. */
  rowText(entries: readonly WithFactors<Entry>[], format: TextFormat): string;
}

export interface StepAccess<Entry> {
  read(log: LogEntry): Entry[];
  /** Returns the log with the step's entries replaced. */
  write(log: LogEntry, entries: readonly Entry[]): LogEntry;
}

export type Records = Pick<CachedRecords, 'get'>;

export interface HistorySectionRules {
  /** The heading of the section, and the name of its filter. */
  title: TextKey;
  /** What an entry is called if entries have no names of their own: "Ramipril" is a name, "Great" isn't. */
  label?: TextKey;
  /**
   * Returns the names of the plan's current items. Entries of removed items can be deleted, but not edited.
   */
  offeredNames?(records: Records, planId: Id): (string | null | undefined)[];
  /** Returns the rows of the unfolded summary. */
  summary?(items: readonly EntryDescription[], units: HistoryUnits): HistorySummaryRow[];
  /** Returns the total of a day's entries. */
  total?(items: readonly EntryDescription[], units: HistoryUnits): SectionTotal | undefined;
}
