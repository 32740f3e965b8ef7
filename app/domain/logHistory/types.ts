import type { DateRange } from '../basics/dateRange';
import type { IndexedLogs } from '../logs/logIndex';
import type { Records } from '../logKinds/types';
import type { MicronutrientMap } from '../catalogues/nutrients';
import type { Id } from '../records/records';
import type { Tone } from '../basics/severity';
import type { TrackerKind } from '../catalogues/trackers';
import type { sectionNames } from './historyKinds';

/** The built-in measurements that have sections of their own, and urine. */
type OwnSection = 'energy' | 'focus' | 'memory' | 'pain' | 'weight' | 'bp' | 'calories' | 'urine';

/** Records that belong to no log. They stand after all else. */
export type RecordSection = 'appointments' | 'labs' | 'immunizations';

/** Scores of questionnaires stand among the measurements. */
type NamedSection<Kind> = Kind extends 'assessment'
  ? never
  : Kind extends keyof typeof sectionNames
    ? (typeof sectionNames)[Kind]
    : Kind;

/** What the log history tells apart; each kind has its section on a day's card, its filter and its summary. */
export type HistoryKind = NamedSection<TrackerKind> | OwnSection | RecordSection;

/** A further line of an entry: "Set 1: 12 × 40", or a label with its value in a badge. */
export interface HistoryDetail {
  text: string;
  value?: string;
}

/** What several foods or drinks of a day come to. */
export interface SectionTotal extends HistoryDetail {
  nutrients?: Nutrients;
}

/** What was eaten, in all: calories and macros by their names, and what else the food holds. */
export interface Nutrients {
  values: Readonly<Record<string, number>>;
  micros: MicronutrientMap;
}

/** What an entry says, ready to be drawn. */
export interface HistoryWords {
  /** "Ramipril", as people read it. Empty when the kind says it all. */
  name: string;
  /** An emoji in front of the name. */
  emoji?: string;
  /** "5 mg", "4", "120/80", "Type 4": in a badge. */
  value?: string;
  /** The value as a number, where it is told in words: 450 for "7h 30m", 4 for "Type 4". */
  count?: number;
  /** The badge's colour, as `Badge` takes it. */
  tone?: Tone;
  /** In place of a value: it was done or felt, or it was absent. */
  mark?: 'tick' | 'cross';
  /** "YYYY-MM-DD HH:mm:ss", or only the day of what has no time. */
  time: string;
  /** When it ended, if that is another minute. It may be another day. */
  endTime?: string;
  details?: HistoryDetail[];
  notes?: string;
  /** Notes with lines and formats, as they were written. */
  writtenNotes?: string;
  /** A diary's photo, by its address or as "photo:…"; a food's picture, as `FoodPicture` takes it. */
  picture?: string;
  caption?: string;
  /** It can be deleted, but not changed. */
  isFixed?: true;
  /** It belongs to the entry before it, as the quality does to a night: not counted by itself. */
  isPart?: true;
  /** A food's, where something is known of them. */
  nutrients?: Nutrients;
  /** What summaries and totals add up. */
  numbers?: Readonly<Record<string, number>>;
}

/** One past entry. */
export interface HistoryItem extends HistoryWords {
  kind: HistoryKind;
  /** The log that holds it, or the record that it is. A log gets another number when it is delivered; its date tells then that it is the same. */
  logId: Id;
  logDate: string;
  planId: Id;
  /** Its place among what the log holds of its kind. */
  place: number;
}

export interface HistorySection {
  kind: HistoryKind;
  /** Newest first. */
  items: HistoryItem[];
  /** What the day's foods or drinks come to, when there are several. */
  total?: SectionTotal;
}

/** A day's card. Its sections stand in the person's order of trackers. */
export interface HistoryDay {
  day: string;
  sections: HistorySection[];
}

/** A run of days on which nothing was logged. `from` is the oldest of them, the same as `to` for a single day. */
export interface DaysWithout {
  from: string;
  to: string;
}

/** How the person reads what is logged. */
export interface HistoryUnits {
  /** Temperatures are logged in Celsius and read in the person's own degrees: `store.readsCelsius()`. */
  isCelsius: boolean;
  /** "kg" or "lbs": `store.mesurementUnit`. */
  weight: string;
  /** How long they wish to sleep, in hours; 0 or nothing without a goal. */
  sleepGoal?: number;
}

/** Which days, and how to tell them. */
export interface LoggedQuery extends DateRange {
  /** Days of which logs may be missing: they are not called empty. */
  missing?: DateRange;
  /** Where appointments and the like are. */
  records?: Records;
  /** The person's order of trackers: `store.trackerOrder`. */
  order: readonly { id: number }[];
  units: HistoryUnits;
}

/** What of it is to be seen. */
export interface HistoryChoice {
  /** The kinds to show; all of them when empty. */
  kinds: readonly HistoryKind[];
  /** Part of a name, or of the notes of what has none. */
  search: string;
}

/** Every day that was asked for, newest first, with all that it holds. */
export interface LoggedDays {
  days: HistoryDay[];
  /** What there is on any of them, in the order of trackers. */
  kinds: HistoryKind[];
  units: HistoryUnits;
  missing?: DateRange;
}

/** What the range holds of a kind: "Medication 12", and unfolded how often each, or the average. */
export interface HistorySummary {
  kind: HistoryKind;
  count: number;
  rows: HistorySummaryRow[];
}

export interface HistorySummaryRow {
  name: string;
  value: string;
}

export interface History {
  /** Newest first. Empty when nothing is left to show. */
  rows: (HistoryDay | DaysWithout)[];
  /** Kinds of which the range holds entries, whatever is chosen: the filters to offer, in the order of trackers. */
  kindsWithData: HistoryKind[];
  summaries: HistorySummary[];
}

/** Those that count: of a plan, or of all that there are. */
export type HistoryLogs = Pick<IndexedLogs, 'entriesOn'>;
