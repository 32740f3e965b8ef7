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

const holds = (text: string, words: string): boolean => text.toUpperCase().includes(words.toUpperCase());

/** The part of the text where the words stand, or its beginning. */
function around(text: string, words: string): string {
  const place = text.toLowerCase().indexOf(words.toLowerCase());
  if (place < window) return text.length <= window ? text : `${text.slice(0, window)} ...`;
  const end = place + window;
  return `... ${text.slice(place, end)}${end < text.length ? ' ...' : ''}`;
}

/** All that holds the words, section by section: titles, descriptions, questions, and answers. */
export const findHelp = (sections: readonly HelpSection[], words: string): HelpSearchHit[] =>
  sections.flatMap(({ title, des, queList }) => [
    ...(holds(title, words) ? [{ name: title, title, index: -1 }] : []),
    ...(des && holds(des, words) ? [{ name: around(des, words), title, index: -1 }] : []),
    ...queList.flatMap(({ q, a }, index) => {
      const found = [q, a].find((text) => holds(text, words));
      return found === undefined ? [] : [{ name: around(found, words), title, index }];
    }),
  ]);
