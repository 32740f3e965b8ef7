/** A line of a nutrition label, as the service reads it. */
export interface LabelLine {
  /** The nutrient's code. */
  key: string;
  name: string;
  amount?: number | string | null;
  unit?: string | null;
}

export interface LabelAnswer {
  status?: boolean;
  content?: LabelLine[];
  /** Why there is none. */
  message?: string;
}
