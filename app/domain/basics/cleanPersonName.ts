/** Control characters, and those that change the direction of the text. */
const misleading = /(?!\s)[\p{Cc}\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069\ufff9-\ufffb]/gu;
/** \u2800 is a Braille character without dots, which looks like a space. */
const blanks = /[\s\u2800]+/g;

/**
 * Cleans a name that somebody else has typed. The name stands in questions such as who may see a journal, and
 * must not be able to add a line to them. Other invisible characters stay: Persian names and many emoji need
 * them.
 */
export const cleanPersonName = (typed: string): string =>
  typed.replace(misleading, '').replace(blanks, ' ').trim();
