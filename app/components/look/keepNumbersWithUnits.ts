import { Children } from 'react';

/** A number and the word that follows it: "5 mg", "20 %". Words of more than 10 letters may wrap. */
const numberBeforeWord = /(\d\.?) (?=[\p{L}%°]\S{0,9}(?:\s|$))/gu;

/** Korean writes the month and am/pm before the number: "오후 8:00". */
const koreanWordBeforeNumber = /(월|오전|오후) (?=\d)/g;

/** American dates: "Dec 30". */
const monthBeforeDay = /((?:^|[\s(])(?:Jan|Feb|Mar|Apr|May|Jun|Jul|Aug|Sep|Oct|Nov|Dec)[a-z]*) (?=\d)/g;

/** "26 Dec 2025": if two dates need two lines, each date keeps its year. */
const monthBeforeYear = /(\p{L}\.?) (?=(?:19|20)\d\d(?!\d))/gu;

/** A separating "·" never begins a line. */
const textBeforeDot = /(^|\S) (?=·(?:\s|$))/g;

/** Replaces the spaces of a plain text. */
const joinInText = (text: string): string =>
  [numberBeforeWord, koreanWordBeforeNumber, monthBeforeDay, monthBeforeYear, textBeforeDot].reduce(
    (joined, place) => joined.replace(place, '$1\u00a0'),
    text,
  );

/**
 * Replaces spaces with no-break spaces between a number and its unit ("5 mg", "8:00 PM", "25 December") and
 * before a "·".
 */
export function keepNumbersWithUnits(words: React.ReactNode): React.ReactNode {
  if (typeof words === 'string') return joinInText(words);
  if (!Array.isArray(words)) return words;
  return Children.map(words, (word) => (typeof word === 'string' ? joinInText(word) : word));
}
