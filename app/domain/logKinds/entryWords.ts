import type { Tone } from '../basics/severity';
import type { MeasuredUnits } from '../catalogues/measuredUnits';
import type { MicronutrientMap } from '../catalogues/nutrients';
import type { AdherenceItem, Id } from '../records/records';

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

/** What a dose says of its medication. */
export type DoseName = Pick<AdherenceItem, 'item_id' | 'med_id' | 'element_id' | 'name'>;

/** What an entry says, ready to be drawn. */
export interface HistoryWords {
  /** "Ramipril", as people read it. Empty when the kind says it all. */
  name: string;
  /** Where its category doesn't stand beside it: "Blood (Stool)". */
  nameAlone?: string;
  /** An emoji in front of the name. */
  emoji?: string;
  /** Of a dose: its medication has a picture. */
  dose?: DoseName;
  /** "5 mg", "4", "120/80", "Type 4": in a badge. */
  value?: string;
  /** The value as a number, where it is told in words: 450 for "7h 30m", 4 for "Type 4", 8000 for the steps below a walk. */
  count?: number;
  /** The badge's colour, as `Badge` takes it. */
  tone?: Tone;
  /** In place of a value: it was done or felt, or it was absent. */
  mark?: 'tick' | 'cross';
  /** "YYYY-MM-DD HH:mm:ss", or only the day of what has no time. */
  time: string;
  /** Of a dose: for which time of a reminder it was, "YYYY-MM-DD HH:mm:ss". */
  due?: string;
  /** When it ended, if that is another minute. It may be another day. */
  endTime?: string;
  details?: HistoryDetail[];
  /** What a search finds it by, besides its name and its notes. */
  foundBy?: string;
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
  /** It hasn't been, as far as anybody has said: nothing counts it. */
  isExpected?: true;
  /** A food's, where something is known of them. */
  nutrients?: Nutrients;
  /** What summaries and totals add up. */
  numbers?: Readonly<Record<string, number>>;
  /** A measurement's number in the unit in which the person reads it: averages are made of it. */
  measured?: { number: number; unit: string };
}

/** How the person reads what is logged. */
export interface HistoryUnits extends MeasuredUnits {
  /** Temperatures are logged in Celsius and read in the person's own degrees: `store.readsCelsius()`. */
  isCelsius: boolean;
  /** How they call their factors now, as records name them, by their numbers. */
  factorNames?: ReadonlyMap<Id, string>;
  /** The same for the categories that these are in. */
  categoryNames?: ReadonlyMap<Id, string>;
  /** How long they wish to sleep, in hours; 0 or nothing without a goal. */
  sleepGoal?: number;
}

/** "Torasemide, 20×", and in small words "10 mg" */
export interface HistorySummaryRow {
  name: string;
  value: string;
  note?: string;
}
