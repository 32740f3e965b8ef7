import { containsText, indexOfText, searchText } from '@/domain/basics/search';
import type { HelpSection } from './sections';

export interface HelpSearchHit {
  /** The section's title. */
  title: string;
  /** What was found: a whole title, or the part of a text around the words. */
  name: string;
  /** The question's place in its section; -1 for the section itself. */
  index: number;
}

/** As many letters of a long text tell what it is about. */
const window = 70;

/** The part of the text where the words stand, or its beginning. */
function around(text: string, words: string): string {
  const place = indexOfText(text, words);
  if (place < window) return text.length <= window ? text : `${text.slice(0, window)} ...`;
  const end = place + window;
  return `... ${text.slice(place, end)}${end < text.length ? ' ...' : ''}`;
}

type Holds = (text: string, words: string) => boolean;

const allIn = (sections: readonly HelpSection[], words: string, isIn: Holds): HelpSearchHit[] =>
  sections.flatMap(({ title, des, queList }) => [
    ...(isIn(title, words) ? [{ name: title, title, index: -1 }] : []),
    ...(des && isIn(des, words) ? [{ name: around(des, words), title, index: -1 }] : []),
    ...queList.flatMap(({ q, a, words: others = '' }, index) => {
      if (!isIn(`${q}\n${a}\n${others}`, words)) return [];
      const found = isIn(q, words) || !isIn(a, words) ? q : a;
      return [{ name: around(found, words), title, index }];
    }),
  ]);

const wordsIn = (text: string): string[] => searchText(text).match(/[\p{L}\p{M}\p{N}]+/gu) ?? [];

/** Shorter words are too much alike. */
const shortest = 5;

/** "pasword" and "passwrod" for "password": a letter too many, too few, another one, or two that changed places. */
function isMeant(typed: string, word: string): boolean {
  if (word.startsWith(typed)) return true;
  // Hardly anybody errs in the first letter.
  if (typed.length < shortest || typed[0] !== word[0]) return false;
  const slip = [...typed].findIndex((letter, place) => letter !== word[place]);
  const [rest, wanted] = [typed.slice(slip), word.slice(slip)];
  const swapped = rest.length > 1 ? rest[1] + rest[0] + rest.slice(2) : rest;
  return (
    wanted.startsWith(rest.slice(1)) ||
    wanted.slice(1).startsWith(rest) ||
    wanted.slice(1).startsWith(rest.slice(1)) ||
    wanted.startsWith(swapped)
  );
}

/** Each of the words stands somewhere in the text, in any order. Beside longer ones, "how" and "my" say nothing. */
const holdsEach: Holds = (text, words) => {
  const there = wordsIn(text);
  const typed = wordsIn(words);
  const telling = typed.filter(({ length }) => length > 3);
  const wanted = telling.length > 0 ? telling : typed;
  return wanted.length > 0 && wanted.every((one) => there.some((word) => isMeant(one, word)));
};

/**
 * All that holds the words as they were typed, section by section: titles, descriptions, questions, and answers.
 * Where nothing does, what holds each of them: "change password" finds "How do I change my password?".
 */
export function findHelp(sections: readonly HelpSection[], words: string): HelpSearchHit[] {
  const hits = allIn(sections, words, containsText);
  return hits.length > 0 ? hits : allIn(sections, words, holdsEach);
}
