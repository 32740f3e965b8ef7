import { containsText, indexOfText, searchText } from '@/domain/basics/search';
import type { HelpSection } from './sections';

export interface HelpSearchHit {
  /** The section's title. */
  title: string;
  /** The found title, or the part of a text around the search words. */
  name: string;
  /** The question's place in its section; -1 for the section itself. */
  index: number;
}

/** The length of excerpts from long texts, in characters. */
const excerptLength = 70;

/** Returns the part of the text around the words, or its beginning if it doesn't contain them. */
function excerptAround(text: string, words: string): string {
  const place = indexOfText(text, words);
  if (place < excerptLength)
    return text.length <= excerptLength ? text : `${text.slice(0, excerptLength)} ...`;
  const end = place + excerptLength;
  return `... ${text.slice(place, end)}${end < text.length ? ' ...' : ''}`;
}

type TextMatcher = (text: string, words: string) => boolean;

const findHits = (sections: readonly HelpSection[], words: string, matches: TextMatcher): HelpSearchHit[] =>
  sections.flatMap(({ title, des, queList }) => [
    ...(matches(title, words) ? [{ name: title, title, index: -1 }] : []),
    ...(des && matches(des, words) ? [{ name: excerptAround(des, words), title, index: -1 }] : []),
    ...queList.flatMap(({ q, a, words: synonyms = '' }, index) => {
      if (!matches(`${q}\n${a}\n${synonyms}`, words)) return [];
      const found = matches(q, words) || !matches(a, words) ? q : a;
      return [{ name: excerptAround(found, words), title, index }];
    }),
  ]);

const splitWords = (text: string): string[] => searchText(text).match(/[\p{L}\p{M}\p{N}]+/gu) ?? [];

/** Typos are only accepted in words of at least this length: shorter ones are too similar to each other. */
const minTypoLength = 5;

/**
 * True if `typed` is the beginning of the word, or differs from it by one typo: a letter too many or too
 * few, a wrong one, or two swapped ones. "pasword" and "passwrod" match "password".
 */
function isSimilarWord(typed: string, word: string): boolean {
  if (word.startsWith(typed)) return true;
  // Typos in the first letter are rare.
  if (typed.length < minTypoLength || typed[0] !== word[0]) return false;
  const typoIndex = [...typed].findIndex((letter, place) => letter !== word[place]);
  const [rest, wanted] = [typed.slice(typoIndex), word.slice(typoIndex)];
  const swapped = rest.length > 1 ? rest[1] + rest[0] + rest.slice(2) : rest;
  return (
    wanted.startsWith(rest.slice(1)) ||
    wanted.slice(1).startsWith(rest) ||
    wanted.slice(1).startsWith(rest.slice(1)) ||
    wanted.startsWith(swapped)
  );
}

/**
 * True if the text contains each of the words, in any order and with typos. Ignores short words such as
 * "how" and "my" beside longer ones.
 */
const containsEachWord: TextMatcher = (text, words) => {
  const textWords = splitWords(text);
  const typed = splitWords(words);
  const longWords = typed.filter(({ length }) => length > 3);
  const wanted = longWords.length > 0 ? longWords : typed;
  return (
    wanted.length > 0 &&
    wanted.every((wantedWord) => textWords.some((word) => isSimilarWord(wantedWord, word)))
  );
};

/**
 * Finds titles, descriptions, questions and answers that contain the search text. If there are none,
 * finds those that contain each of its words: "change password" finds "How do I change my password?".
 */
export function findHelp(sections: readonly HelpSection[], words: string): HelpSearchHit[] {
  const hits = findHits(sections, words, containsText);
  return hits.length > 0 ? hits : findHits(sections, words, containsEachWord);
}
