import { soundsOf } from '../basics/searchWords';

const findWords = (text: string): string[] => text.match(/[\p{L}\p{M}\p{N}]+/gu) ?? [];
const sortLetters = (word: string): string => [...word].sort().join('');

/** Treats "ph" as "f": "ibuprophen" is ibuprofen. */
const simplifySpelling = (text: string): string => text.replaceAll('ph', 'f');

/** Shorter words have too many similar ones. */
const minLetters = 5;

/**
 * True if at most one letter is wrong, missing or too many, or if all letters after the first have
 * another order: "metropolol". Nizatidine and tizanidine stay apart, because the first letter differs.
 * Always false if fewer than 5 letters are typed.
 */
export function isMisspelling(typed: string, word: string): boolean {
  const typedLength = typed.length;
  const wordLength = word.length;
  if (typedLength < minLetters || Math.abs(typedLength - wordLength) > 1) return false;
  let sameAtStart = 0;
  while (sameAtStart < typedLength && typed[sameAtStart] === word[sameAtStart]) sameAtStart++;
  let sameAtEnd = 0;
  while (
    sameAtStart + sameAtEnd < Math.min(typedLength, wordLength) &&
    typed[typedLength - 1 - sameAtEnd] === word[wordLength - 1 - sameAtEnd]
  )
    sameAtEnd++;
  if (sameAtStart + sameAtEnd >= Math.max(typedLength, wordLength) - 1) return true;
  if (sameAtStart === 0 || typedLength !== wordLength) return false;
  // Sorting is slow, and most words lack a letter.
  for (const letter of word) if (!typed.includes(letter)) return false;
  return sortLetters(typed) === sortLetters(word);
}

/** Splits names into the words that `hasSimilarWords` and `createSoundTest` compare. */
export const splitWords = (names: string): readonly string[] => findWords(simplifySpelling(names));

/**
 * True if each typed word is among the words, or a misspelling of one: "baby asprin". Pass texts in the form
 * of `searchText`.
 */
export const hasSimilarWords = (words: readonly string[], typed: readonly string[]): boolean =>
  typed.length > 0 &&
  typed.every((typedWord) => words.some((word) => word === typedWord || isMisspelling(typedWord, word)));

/**
 * Creates a test that is true if each typed word sounds like a word of a name. Always false if a typed word
 * is short, because those sound like too many others.
 */
export function createSoundTest(typed: readonly string[]): (words: readonly string[]) => boolean {
  const sounds = typed.every(({ length }) => length >= minLetters) ? soundsOf(typed) : [];
  if (sounds.length === 0) return () => false;
  return (words) => {
    const wordSounds = soundsOf(words);
    return sounds.every((sound) => wordSounds.includes(sound));
  };
}
