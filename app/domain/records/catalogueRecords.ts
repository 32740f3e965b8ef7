import type { Amount, Id } from './records';

// Records that are the same for all users, as they are sent and stored.

/** A substance of the medication catalogue. A name that the user has typed has no `kind`. */
export interface CatalogueMedication {
  id: Id;
  kind?: 'drug' | 'supplement';
  name: string;
  /** Other names. */
  tradenames?: string | null;
  /** "500 mg" */
  dose_q1?: string | number | null;
  dose_form?: number | string | null;
  dose_color?: string | null;
  /** "20mg" */
  pill_dose?: string | null;
  pill_color?: string | null;
  pill_shape?: string | null;
  /** See `SuggestedItem`. */
  typedText?: string;
}

/** A medication of the catalogue or of the bookmarks. */
export interface LibraryRow extends CatalogueMedication {
  /** The user's notes about the bookmark. */
  notes?: string | null;
  desc?: string | null;
}

export interface SupplementBookmarks {
  supp: LibraryRow[];
  med: LibraryRow[];
}

/** The page of a supplement or, if `drug` is set, of a drug. */
export interface MedicationPage {
  types?: SupplementText[];
  image?: string;
  /** HTML */
  effects?: { html?: string };
  /** `info` is the page's HTML. */
  drug?: { 0?: { info?: string }; precaution?: unknown };
}

export interface SupplementText {
  name?: string;
  desc?: string;
  /** HTML */
  editor_notes?: string;
  side_effects?: string;
  /** HTML with an embedded player. */
  video?: string;
}

/** A food with the nutrients of one serving. Missing values may be "undefined". */
export interface FoodRecord {
  id?: number;
  recipe_name?: string;
  name?: string;
  calories?: Amount;
  quantity?: Amount;
  Protein?: Amount;
  fat?: Amount;
  Carbohydrate?: Amount;
  Sugars?: Amount;
  energy?: Amount;
  foodMatch?: Amount;
  weight?: Amount;
  nutrition_pic?: string | null;
}

/** The details of an exercise. */
export interface Exercise {
  id: number;
  title: string;
  /** The English names of the muscles, separated by commas. They determine the exercise's group. */
  muscle_group: string;
  /** A description in one sentence. */
  primer: string;
  equipment: string;
  /** One step per line. */
  steps: string;
  benefits: string;
  /** Titles of other exercises, separated by commas. */
  variations: string;
  /** The file name of a picture on the exercise picture host. */
  img?: string | null;
  images?: string | null;
}

/** A plan in the store. */
export interface StorePlan {
  id: Id;
  /** The id of the template. A user's copy has it as its `parent_stack_id`. */
  stack_id: Id;
  name: string;
  desc?: string;
  img?: string;
  type?: number | string;
  /** The number of users who have started it. */
  count: number;
  /** 0 until the user has started the plan. */
  purchase_id: Id | 0;
  user?: string;
  user_img?: string | number;
}

/** One day of a guided plan. The first in the list is day 1. */
export interface Lesson {
  id: Id;
  lesson_name: string;
  lesson_desc?: string;
  /** "YYYY-MM-DD HH:mm:ss", if the lesson is completed. */
  completed_date?: string | null;
}

export interface SuggestedItem {
  name: string;
  id?: Id;
  unit?: string;
  icon_unicode?: string | null;
  icon_type?: number | null;
  /** The usual amount. */
  dose_q1?: string | number | null;
  dose_u1?: string | number | null;
  /** Only for medications. */
  pill_color?: string | null;
  /**
   * The text with which the user has found the item. It may have an amount: "prednisone 40 mg". Of a medication
   * that the user has named, only the amount.
   */
  typedText?: string;
}

/** The items that the service suggests for a new plan. Empty lists may be missing. */
export interface PlanSuggestions {
  trackers?: (Id | { id: Id })[];
  medications?: SuggestedItem[];
  supplements?: SuggestedItem[];
  symptoms?: SuggestedItem[];
  measurements?: SuggestedItem[];
  therapy?: SuggestedItem[];
  activity?: SuggestedItem[];
  fluids?: SuggestedItem[];
}

/** A partner pharmacy, as the service lists it. */
export interface PharmacyRecord {
  id: Id;
  name: string;
  c_address: string;
  /** The address of a picture, or ''. */
  provider_img: string;
}
