/** They turn the words around them round, or stand for no sign at all. */
const misleading = /(?!\s)[\p{Cc}\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069\ufff9-\ufffb]/gu;
/** The second one is a Braille cell without a dot. */
const blanks = /[\s\u2800]+/g;

/**
 * The name of a person in one line: it stands in sentences, such as who may see a journal, and must not add one. Invisible
 * signs stay otherwise: Persian names and many emojis need them.
 */
export const personName = (typed: string): string =>
  typed.replace(misleading, '').replace(blanks, ' ').trim();
