import english from './en/searchWords';

type Replacements = readonly (readonly [found: RegExp, replacement: string])[];

/** A language's words for the search, in lower case. */
export interface SearchWords {
  /** Words that the search ignores: "I have a pain in my ears" searches for "pain" and "ears". */
  fillers: string;
  /** What users type, and how the words in the lists begin, a line each: "belly tummy = abdom stomach". */
  synonyms?: string;
  /**
   * The endings by which forms of a word may differ. Without them, the last quarter of a word may
   * differ.
   */
  endings?: RegExp;
  /** Converts spellings of other countries to that of the lists. */
  spellings?: Replacements;
  /** Converts a word to how it sounds, to find misspelled words. */
  sounds?: Replacements;
  /**
   * What labels and users write for the units of doses besides the words in the texts, by the unit in records:
   * "tbl" for 'pill(s)'. "_" stands for a space.
   */
  doseUnits?: Readonly<Record<string, string>>;
  /**
   * The words for numbers: "½ half, 1 one, 2 two". "_" stands for a space. Also words beside which a number is only a
   * part: "hundred", "point".
   */
  numberWords?: string;
  /** The words between two numbers, of which neither is the dose: "1 to 2 tablets", and "1日3錠" for three a day. */
  betweenNumbers?: string;
  /** Words that form a name with the number before them: "2 percent milk", "7 grain bread". */
  numberedWords?: string;
  /** The words between an amount and what it is of: "2 tablets of ibuprofen", "2 tablets of 200 mg". */
  amountOf?: string;
  /** The signs in "4 x 5 mg" for four tablets. Missing in languages where that may be "four times a day". */
  timesSign?: string;
}

/**
 * Words that the search for medications ignores in every language, as medications have English names,
 * too.
 */
export const medicationFillers =
  'capsule capsules drug drugs meds medication medications medicine medicines pill pills syrup tablet tablets';

const noSearchWords: SearchWords = { fillers: '' };
const searchWordsByLanguage = new Map<string, SearchWords>([['en', english]]);

export function addSearchWords(code: string, words: SearchWords): void {
  searchWordsByLanguage.set(code, words);
}

export const searchWordsOf = (code: string): SearchWords => searchWordsByLanguage.get(code) ?? noSearchWords;
