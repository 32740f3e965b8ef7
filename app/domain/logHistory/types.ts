import type { DateRange } from '../basics/dateRange';
import type { IndexedLogs } from '../logs/logIndex';
import type { Medicines } from '../logs/findMedication';
import type { PlanListEntry } from '../plans/planList';
import type {
  HistorySummaryRow,
  HistoryUnits,
  EntryDescription,
  SectionTotal,
} from '../logKinds/entryDescription';
import type { Records } from '../logKinds/types';
import type { Id } from '../records/records';
import type { TrackerKind } from '../catalogues/trackers';
import type { NumberSection, ScaleSection } from '../catalogues/vitals';
import type { sectionNames } from './sectionNames';

/** Sections that don't show a whole tracker: built-in measurements, and urine. */
export type ExtraSection = ScaleSection | NumberSection | 'urine';

/** Sections of records that aren't in logs. They come last. */
export type RecordSection = 'appointments' | 'labs' | 'immunizations';

/** Scores of questionnaires are listed with the measurements. */
type TrackerSection<Kind> = Kind extends 'assessment'
  ? never
  : Kind extends keyof typeof sectionNames
    ? (typeof sectionNames)[Kind]
    : Kind;

/** A section of the log history. Each has a filter and a summary. */
export type HistoryKind = TrackerSection<TrackerKind> | ExtraSection | RecordSection;

/** An entry in the log history. */
export interface HistoryItem extends EntryDescription {
  kind: HistoryKind;
  /**
   * The id of the log or the record. The service replaces the id of a new log; `logDate` then identifies
   * it.
   */
  logId: Id;
  logDate: string;
  planId: Id;
  /** The name of the plan, if another plan has an entry with the same name. */
  planName?: string;
  /** The index in the log's list of entries of this kind. */
  place: number;
  /** The units in which the entry was described. With the same units, it is found again. */
  units: HistoryUnits;
}

export interface HistorySection {
  kind: HistoryKind;
  items: HistoryItem[];
  /** The total of the day's foods or drinks, if there are several. */
  total?: SectionTotal;
}

/** A day's card, with its sections in the user's order of trackers. */
export interface HistoryDay {
  day: string;
  sections: HistorySection[];
}

/** Successive days without entries. `from` is the oldest, and equals `to` for a single day. */
export interface EmptyDays {
  from: string;
  to: string;
}

/** The plans of a report, and the medications by which a dose finds its plan. */
export interface VisiblePlans {
  plans: readonly PlanListEntry[];
  medicines: Medicines;
  /** True if the user owns the plans, and so knows which one is a child's. */
  isOwner: boolean;
}

/** The days to show, and the data and units for describing their entries. */
export interface HistoryQuery extends DateRange {
  /** Days whose logs may not be on this phone. They aren't shown as empty. */
  missingDays?: DateRange;
  /** For appointments and other health records. If missing, they aren't shown. */
  records?: Records;
  /**
   * The key of the person whom the plans are for, see `plans/persons`. Only this person's appointments
   * are shown.
   */
  person?: string;
  /** For the names of plans beside entries. If missing, they aren't shown. */
  visiblePlans?: VisiblePlans;
  /** The user's order of trackers. If missing, the default order for shared journals. */
  order?: readonly { id: number }[];
  units: HistoryUnits;
}

/** The filters and the search that the user has chosen. */
export interface HistoryFilter {
  /** The kinds to show. Empty for all. */
  kinds: readonly HistoryKind[];
  /** Part of a name, of notes, or of the people and places of an appointment. */
  search: string;
}

/** All entries of the days, newest day first, before any filter. */
export interface LoggedDays {
  days: HistoryDay[];
  /** The kinds that have entries, in the order of trackers. */
  kinds: HistoryKind[];
  units: HistoryUnits;
  missingDays?: DateRange;
}

/** The summary of a kind: "Medication 12", and its rows with counts or averages. */
export interface HistorySummary {
  kind: HistoryKind;
  count: number;
  rows: HistorySummaryRow[];
}

export interface History {
  /** Newest first. Empty if no entry matches the filters. */
  rows: (HistoryDay | EmptyDays)[];
  /** All kinds with entries, even those that are filtered out. The user can filter by them. */
  kindsWithData: HistoryKind[];
  summaries: HistorySummary[];
}

export type LogsByDay = Pick<IndexedLogs, 'entriesOn'>;
