/** The language and region settings of the phone. */
export interface PhoneLocale {
  /** "de-AT" */
  tag(): string;
  /** Two letters. Empty if unknown. */
  country(): string;
  uses24Hours(): boolean;
  /** 0 is Sunday. */
  firstWeekday(): number;
  /** True for 0.5, false for 0,5. */
  usesDecimalPoint(): boolean;
  /** Sets the page's language in browsers, for screen readers and hyphenation. */
  setPageLanguage(tag: string): void;
}
