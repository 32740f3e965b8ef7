import type english from './en/words';

/** Notes for translators. The app doesn't read them, `npm run i18n` does. */
export interface TranslatorNotes {
  /** The form of address: "du", "vous", "вы", "です・ます". */
  formOfAddress: string;
  /**
   * The translation of each term, for use in all texts. Regular expressions for inflected words:
   * "Dosis|Dosen".
   */
  terms: Record<keyof typeof english, string>;
  /** Texts that are the same as in English. */
  sameAsEnglish: readonly string[];
}
