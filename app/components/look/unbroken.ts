import { Children } from 'react';

/** A longer word may need a line of its own. */
const beforeItsWord = /(\d\.?) (?=[\p{L}%°]\S{0,9}(?:\s|$))/gu;

/** Korean puts a month and a half of the day before the number. */
const beforeItsNumber = /(월|오전|오후) (?=\d)/g;

/** "Wednesday, Dec 30": English in America puts the month before the day. */
const beforeItsDay = /((?:^|[\s(])(?:Jan|Feb|Mar|Apr|May|Jun|Jul|Aug|Sep|Oct|Nov|Dec)[a-z]*) (?=\d)/g;

/** "26 Dec 2025": where two dates need two lines, each has its own. */
const beforeItsYear = /(\p{L}\.?) (?=(?:19|20)\d\d(?!\d))/gu;

/** It parts what stands beside it in a line, and begins none. */
const beforeADot = /(^|\S) (?=·(?:\s|$))/g;

const inText = (text: string): string =>
  [beforeItsWord, beforeItsNumber, beforeItsDay, beforeItsYear, beforeADot].reduce(
    (joined, place) => joined.replace(place, '$1\u00a0'),
    text,
  );

/** The words of a text, in which no line ends between a number and what it counts ("5 mg", "8:00 PM", "25 December"), or before a "·". */
export function unbroken(words: React.ReactNode): React.ReactNode {
  if (typeof words === 'string') return inText(words);
  if (!Array.isArray(words)) return words;
  return Children.map(words, (word) => (typeof word === 'string' ? inText(word) : word));
}
