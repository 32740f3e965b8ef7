/** How the phone is set. */
export interface PhoneLocale {
  /** "de-AT" */
  tag(): string;
  /** Two letters; empty when unknown. */
  country(): string;
  uses24Hours(): boolean;
  /** 0 for Sunday. */
  firstWeekday(): number;
  /** 0.5, not 0,5. */
  writesPoint(): boolean;
  /** Tells a browser the language that it shows: screen readers speak it, and long words are parted by its rules. */
  shows(tag: string): void;
}
