import english from './en/searchWords';

type Replacements = readonly (readonly [found: RegExp, replacement: string])[];

/** What the search knows about a language. All words are written without capitals. */
export interface SearchWords {
  /** Words that don't say what is searched for: "I have a pain in my ears" searches for "pain" and "ears". */
  fillers: string;
  /** What people say, and how the lists begin their word for it, a line each: "belly tummy = abdom stomach". */
  synonyms?: string;
  /** What a word may end in where the lists have another form of it. Without them, its last quarter may differ. */
  endings?: RegExp;
  /** Turns the spelling of other countries into that of the lists. */
  spellings?: Replacements;
  /** Reduces a word to what is heard of it. */
  sounds?: Replacements;
}

/** Fillers in every language, as medications have English names, too. */
export const medicationFillers =
  'capsule capsules drug drugs meds medication medications medicine medicines pill pills syrup tablet tablets';

const noSearchWords: SearchWords = { fillers: '' };
const searchWordsByLanguage = new Map<string, SearchWords>([['en', english]]);

export function addSearchWords(code: string, words: SearchWords): void {
  searchWordsByLanguage.set(code, words);
}

export const searchWordsOf = (code: string): SearchWords => searchWordsByLanguage.get(code) ?? noSearchWords;
