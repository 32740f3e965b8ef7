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

/** The built-in measurements have sections of their own, and urine. */
export type ExtraSection = ScaleSection | NumberSection | 'urine';

/** Records that belong to no log. They stand after all else. */
export type RecordSection = 'appointments' | 'labs' | 'immunizations';

/** Scores of questionnaires stand among the measurements. */
type TrackerSection<Kind> = Kind extends 'assessment'
  ? never
  : Kind extends keyof typeof sectionNames
    ? (typeof sectionNames)[Kind]
    : Kind;

/** What the log history tells apart; each kind has its section on a day's card, its filter and its summary. */
export type HistoryKind = TrackerSection<TrackerKind> | ExtraSection | RecordSection;

/** One past entry. */
export interface HistoryItem extends EntryDescription {
  kind: HistoryKind;
  /** The log that holds it, or the record that it is. A log gets another number when it is delivered; its date tells then that it is the same. */
  logId: Id;
  logDate: string;
  planId: Id;
  /** The name of its plan, where another one has one of that name, too. */
  planName?: string;
  /** Its place among what the log holds of its kind. */
  place: number;
  /** How it was put into words: by these it is found again. */
  units: HistoryUnits;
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
export interface EmptyDays {
  from: string;
  to: string;
}

/** The plans that a report looks at, and where a dose finds its medication. */
export interface VisiblePlans {
  plans: readonly PlanListEntry[];
  medicines: Medicines;
  /** Whoever keeps the plans looks at them, and knows which one is a child's. */
  isOwn: boolean;
}

/** Which days, and how to tell them. */
export interface HistoryQuery extends DateRange {
  /** Days of which logs may be missing: they are not called empty. */
  missingDays?: DateRange;
  /** Where appointments and the like are. */
  records?: Records;
  /** For whom the plans are, as `plans/persons` has it: beside those for somebody else stands nobody else's appointment. */
  person?: string;
  /** Of several plans, an entry may say which one it is of. */
  visiblePlans?: VisiblePlans;
  /** The person's order of trackers: `store.trackerOrder`. Without it, the one in which others see what was logged. */
  order?: readonly { id: number }[];
  units: HistoryUnits;
}

/** What of it is to be seen. */
export interface HistoryFilter {
  /** The kinds to show; all of them when empty. */
  kinds: readonly HistoryKind[];
  /** Part of a name or of notes, or of who and where an appointment is with. */
  search: string;
}

/** Every day that was asked for, newest first, with all that it holds. */
export interface LoggedDays {
  days: HistoryDay[];
  /** What there is on any of them, in the order of trackers. */
  kinds: HistoryKind[];
  units: HistoryUnits;
  missingDays?: DateRange;
}

/** What the range holds of a kind: "Medication 12", and unfolded how often each, or the average. */
export interface HistorySummary {
  kind: HistoryKind;
  count: number;
  rows: HistorySummaryRow[];
}

export interface History {
  /** Newest first. Empty when nothing is left to show. */
  rows: (HistoryDay | EmptyDays)[];
  /** Kinds of which the range holds entries, whatever is chosen: the filters to offer, in the order of trackers. */
  kindsWithData: HistoryKind[];
  summaries: HistorySummary[];
}

/** Those that count: of a plan, or of all that there are. */
export type LogsByDay = Pick<IndexedLogs, 'entriesOn'>;
