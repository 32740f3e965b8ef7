/** Letters that are two, or another one, to whoever types them without their marks. */
const others: Record<string, string> = {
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

/** Those of Latin letters, and the dot of Hindi वज़न, which most people leave out. */
const marks = /[\u0300-\u036f\u093c]/g;
/** Latin letters with marks, and `others`. */
const special = /[\u00df-\u024f\u1e00-\u1effё’\u0901]/g;
const withoutMarks = (letter: string): string => others[letter] ?? letter.normalize('NFD').replace(marks, '');

/**
 * A text as all searches compare it: "Café" is found by "cafe", "Ёлка" by "елка", full-width letters by plain ones. Other
 * marks stay: Hindi writes its vowels with them, and か is not が.
 */
export function searchText(text: unknown): string {
  const plain = String(text ?? '').toLowerCase();
  // Most texts need no more, and phones take long for it.
  if (/^[\u0000-\u007f]*$/.test(plain)) return plain;
  return plain.normalize('NFKC').toLowerCase().replace(special, withoutMarks).replace(marks, '');
}

/** Whether the text has the words somewhere. Blanks around them don't count; without any, everything has them. */
export const holdsText = (text: unknown, words: string): boolean =>
  searchText(text).includes(searchText(words).trim());

/** Where in the text the words begin; -1 without them. */
export function placeOfText(text: string, words: string): number {
  const before = searchText(text).indexOf(searchText(words).trim());
  let length = 0;
  let place = 0;
  for (const letter of before < 0 ? '' : text) {
    if (length >= before) break;
    length += searchText(letter).length;
    place += letter.length;
  }
  return before < 0 ? -1 : place;
}
