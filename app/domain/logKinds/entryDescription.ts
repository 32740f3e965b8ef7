import type { Tone } from '../basics/severity';
import type { PreferredUnits } from '../catalogues/measurementUnits';
import type { MicronutrientMap } from '../catalogues/nutrients';
import type { AdherenceItem, Id } from '../records/records';

/** A further line of an entry: a text such as "Set 1: 12 × 40", or a label with a value in a badge. */
export interface HistoryDetail {
  text: string;
  value?: string;
}

/** The total of a day's foods or drinks. */
export interface SectionTotal extends HistoryDetail {
  nutrients?: Nutrients;
}

/** Nutrients of the whole amount eaten: calories and macronutrients by name, and micronutrients. */
export interface Nutrients {
  values: Readonly<Record<string, number>>;
  micros: MicronutrientMap;
}

/** The fields with which a logged dose names its medication. */
export type MedicationRef = Pick<AdherenceItem, 'item_id' | 'med_id' | 'element_id' | 'name'>;

/** What the log history shows of an entry. */
export interface EntryDescription {
  /** The displayed name, such as "Ramipril". Empty if the section's heading says it all. */
  name: string;
  /** The name with its category, "Blood (Stool)", for places that don't show the category beside it. */
  qualifiedName?: string;
  /** An emoji in front of the name. */
  emoji?: string;
  /** The medication of a dose, to find its picture. */
  medication?: MedicationRef;
  /** The value in the badge: "5 mg", "4", "120/80" or "Type 4". */
  value?: string;
  /**
   * The value as a number if `value` is a text or missing: 450 for "7h 30m", 4 for "Type 4", 8000 for a
   * walk's steps.
   */
  valueNumber?: number;
  /** The color of the badge. */
  tone?: Tone;
  /** Shown instead of a value: a tick for something done or felt, a cross for a symptom that was absent. */
  mark?: 'tick' | 'cross';
  /** "YYYY-MM-DD HH:mm:ss", or only the day if the entry has no time. */
  time: string;
  /** When the dose was due, "YYYY-MM-DD HH:mm:ss". */
  due?: string;
  /** The end, if it isn't in the same minute as the start. It may be on another day. */
  endTime?: string;
  details?: HistoryDetail[];
  /** Further words by which a search finds the entry, besides its name and notes. */
  searchWords?: string;
  notes?: string;
  /** Notes with their formatting. */
  richNotes?: string;
  /** The address of a diary photo, which may begin with "photo:", or a food's picture for `FoodPicture`. */
  picture?: string;
  caption?: string;
  /** The entry can be deleted, but not edited. */
  isFixed?: true;
  /**
   * The description belongs to the entry before it, such as the sleep quality to a night. It isn't counted
   * separately.
   */
  isPart?: true;
  /** A predicted entry, which isn't counted. */
  isExpected?: true;
  /** The nutrients of a food, if any are known. */
  nutrients?: Nutrients;
  /** The numbers that summaries and totals add up. */
  numbers?: Readonly<Record<string, number>>;
  /** The number of a measurement in the user's unit, for averages. */
  measured?: { number: number; unit: string };
}

/** The user's units, and their own names for what they log. */
export interface HistoryUnits extends PreferredUnits {
  /** True for Celsius, false for Fahrenheit. Temperatures are stored in Celsius. */
  isCelsius: boolean;
  /** The current names of factors by id, as the user may have renamed them. */
  factorNames?: ReadonlyMap<Id, string>;
  /** The current names of factor categories by id. */
  categoryNames?: ReadonlyMap<Id, string>;
  /** The sleep goal in hours. 0 or undefined if there is none. */
  sleepGoal?: number;
}

/** A row of a summary: "Torasemide, 20×", with "10 mg" as its note. */
export interface HistorySummaryRow {
  name: string;
  value: string;
  note?: string;
}
