import { Children } from 'react';

/** A longer word may need a line of its own. */
const beforeItsWord = /(\d\.?) (?=[\p{L}%°]\S{0,9}(?:\s|$))/gu;

const inText = (text: string): string => text.replace(beforeItsWord, '$1\u00a0');

/** The words of a text, in which no line ends between a number and what it counts: "5 mg", "8:00 PM", "25 December". */
export function unbroken(words: React.ReactNode): React.ReactNode {
  if (typeof words === 'string') return inText(words);
  if (!Array.isArray(words)) return words;
  return Children.map(words, (word) => (typeof word === 'string' ? inText(word) : word));
}
