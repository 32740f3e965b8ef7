import type { Amount, Id } from './records';

// What the service offers everybody, as it travels and as the phone keeps it.

/** A substance of the medication catalogue, or a name that somebody typed: that one has no kind. */
export interface CatalogueMedication {
  id: Id;
  kind?: 'drug' | 'supplement';
  name: string;
  /** Other names of it. */
  tradenames?: string | null;
  /** "500 mg" */
  dose_q1?: string | number | null;
  dose_form?: number | string | null;
  dose_color?: string | null;
  /** "20mg" */
  pill_dose?: string | null;
  pill_color?: string | null;
  pill_shape?: string | null;
}

/** A medication of the catalogue or of the bookmarks. */
export interface LibraryRow extends CatalogueMedication {
  /** What the person wrote to their bookmark. */
  notes?: string | null;
  desc?: string | null;
}

export interface SupplementBookmarks {
  supp: LibraryRow[];
  med: LibraryRow[];
}

/** The page of a supplement or, with `drug`, of a drug. */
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

/** A food as the service knows it, with the values of one serving. One that it lacks may say "undefined". */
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

/** An exercise as the service tells it, and as the phone keeps what the service told. */
export interface Exercise {
  id: number;
  title: string;
  /** The muscles' English names, separated by commas: the exercise's group follows from them. */
  muscle_group: string;
  /** What it is, in a sentence. */
  primer: string;
  equipment: string;
  /** One a line. */
  steps: string;
  benefits: string;
  /** Titles of other exercises, separated by commas. */
  variations: string;
  /** The file name of a picture on the exercise picture host. */
  img?: string | null;
  images?: string | null;
}

/** A plan that the store offers. */
export interface StorePlan {
  id: Id;
  /** The template behind it; a person's copy names it as its `parent_stack_id`. */
  stack_id: Id;
  name: string;
  desc?: string;
  img?: string;
  type?: number | string;
  /** How many people have started it. */
  count: number;
  /** 0 until the person has started it. */
  purchase_id: Id | 0;
  user?: string;
  user_img?: string | number;
}

/** One day of a guided plan; the first in the list is day 1. */
export interface Lesson {
  id: Id;
  lesson_name: string;
  lesson_desc?: string;
  /** "YYYY-MM-DD HH:mm:ss" once it is done. */
  completed_date?: string | null;
}

export interface SuggestedItem {
  name: string;
  id?: Id;
  unit?: string;
  icon_unicode?: string | null;
  icon_type?: number | null;
  /** How much of it is usual. */
  dose_q1?: string | number | null;
  dose_u1?: string | number | null;
  /** Of a medication. */
  pill_color?: string | null;
}

/** What a new plan may begin with. A list without entries may be missing. */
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
  /** A picture's address, or nothing. */
  provider_img: string;
}
