import { Children } from 'react';

/** A number and the word that follows it: "5 mg", "20 %". Words of more than 10 letters may wrap. */
const numberBeforeWord = /(\d\.?) (?=[\p{L}%°]\S{0,9}(?:\s|$))/gu;

/** Korean writes the month and am/pm before the number: "오후 8:00". */
const koreanWordBeforeNumber = /(월|오전|오후) (?=\d)/g;

/** American dates: "Dec 30". */
const monthBeforeDay = /((?:^|[\s(])(?:Jan|Feb|Mar|Apr|May|Jun|Jul|Aug|Sep|Oct|Nov|Dec)[a-z]*) (?=\d)/g;

/** "26 Dec 2025": if two dates need two lines, each date keeps its year. */
const monthBeforeYear = /(\p{L}\.?) (?=(?:19|20)\d\d(?!\d))/gu;

/** Japanese and Chinese dates, "2026年12月27日". They have no spaces, but lines may break beside each character. */
const unspacedDate = /\d+年\d+月\d+日/g;
/** Leaves numbers whole, as screen readers would read "27" as two digits. */
const joinDate = (date: string): string => date.split(/(\D)/).filter(Boolean).join('\u2060');

/** A separating "·" never begins a line. */
const textBeforeDot = /(^|\S) (?=·(?:\s|$))/g;

/** Amounts between "·" of up to this many characters don't wrap. They fit on a line of the smallest phones. */
const maxUnbrokenAmount = 16;

/** "18 capsules left", "Noch 18 Kapseln" */
const joinAmount = (part: string): string =>
  /^(\S+ )?\d/.test(part) && part.length <= maxUnbrokenAmount ? part.replaceAll(' ', '\u00a0') : part;

/** Replaces the spaces of a plain text. */
const joinInText = (text: string): string => {
  const parts = text.split(' · ');
  return [numberBeforeWord, koreanWordBeforeNumber, monthBeforeDay, monthBeforeYear, textBeforeDot].reduce(
    (joined, place) => joined.replace(place, '$1\u00a0'),
    (parts.length > 1 ? parts.map(joinAmount).join(' · ') : text).replace(unspacedDate, joinDate),
  );
};

/**
 * Replaces spaces with no-break spaces between a number and its unit ("5 mg", "8:00 PM", "25 December"),
 * before a "·", and in short amounts beside it ("18 capsules left").
 */
export function keepNumbersWithUnits(words: React.ReactNode): React.ReactNode {
  if (typeof words === 'string') return joinInText(words);
  if (!Array.isArray(words)) return words;
  return Children.map(words, (word) => (typeof word === 'string' ? joinInText(word) : word));
}
