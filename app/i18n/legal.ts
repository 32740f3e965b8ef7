import { LazyTexts } from './LazyTexts';
import type { TextKey } from './translations';

interface LegalSection {
  /** The key of a text of the app. */
  heading?: TextKey;
  paragraphs: readonly string[];
}

export interface LegalTexts {
  terms: readonly LegalSection[];
  privacy: readonly LegalSection[];
}

/** Terms and privacy policy. They name only the services that this build uses. */
export const legalTexts = new LazyTexts((parts) => parts.legal());
