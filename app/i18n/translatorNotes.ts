import type english from './en/words';

/** For whoever writes a language's texts. The app doesn't read it, `npm run i18n` does. */
export interface TranslatorNotes {
  /** How it speaks to people: "du", "vous", "вы", "です・ます". */
  formOfAddress: string;
  /** Its word for each, everywhere the same. Where it bends, the beginnings that stay: "Dosis|Dosen". */
  terms: Record<keyof typeof english, string>;
  /** Texts that it writes as English does. */
  sameAsEnglish: readonly string[];
}
