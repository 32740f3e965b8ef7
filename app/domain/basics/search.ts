/** Letters that most users type differently. */
const replacements: Record<string, string> = {
  œ: 'oe',
  æ: 'ae',
  ø: 'o',
  ß: 'ss',
  ł: 'l',
  ё: 'е',
  '’': "'",
  // Hindi दाँत is also written दांत.
  '\u0901': '\u0902',
};

/** Accents of Latin letters, and the dot of Hindi वज़न, which most users leave out. */
const marks = /[\u0300-\u036f\u093c]/g;
/** Latin letters with accents, and the keys of `replacements`. */
const replaceable = /[\u00df-\u024f\u1e00-\u1effё’\u0901]/g;
/** Returns a letter as most users type it: "e" for "é", "oe" for "œ". */
const toPlainLetter = (letter: string): string =>
  replacements[letter] ?? letter.normalize('NFD').replace(marks, '');

/**
 * Normalizes a text for searching: "Café" is found by "cafe", "Ёлка" by "елка", full-width letters by normal
 * ones. Other marks stay: Hindi writes its vowels with them, and か is not が.
 */
export function searchText(text: unknown): string {
  const lowerCase = String(text ?? '').toLowerCase();
  // Skips the slow part for plain English.
  if (/^[\u0000-\u007f]*$/.test(lowerCase)) return lowerCase;
  return lowerCase.normalize('NFKC').toLowerCase().replace(replaceable, toPlainLetter).replace(marks, '');
}

/**
 * True if the text contains the typed words. Spaces around them don't matter, and no words are in every text.
 */
export const containsText = (text: unknown, words: string): boolean =>
  searchText(text).includes(searchText(words).trim());

/** Returns the index in `text` at which the typed words begin, or -1. */
export function indexOfText(text: string, words: string): number {
  const indexInPlain = searchText(text).indexOf(searchText(words).trim());
  let length = 0;
  let index = 0;
  for (const letter of indexInPlain < 0 ? '' : text) {
    if (length >= indexInPlain) break;
    length += searchText(letter).length;
    index += letter.length;
  }
  return indexInPlain < 0 ? -1 : index;
}
