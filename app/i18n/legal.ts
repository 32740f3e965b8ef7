import { LazyTexts } from './LazyTexts';
import type { TextKey } from './translations';

interface LegalSection {
  /** Of the app's texts. */
  heading?: TextKey;
  paragraphs: readonly string[];
}

export interface LegalTexts {
  terms: readonly LegalSection[];
  privacy: readonly LegalSection[];
}

/** What the app does, in plain words. They name only outside services that this build asks. */
export const legalTexts = new LazyTexts((parts) => parts.legal());
