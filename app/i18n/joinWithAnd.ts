import translations, { fill } from './translations';

/** "A, B and C" */
export function joinWithAnd(words: readonly string[]): string {
  const last = words.at(-1) ?? '';
  if (words.length < 2) return last;
  const list = words
    .slice(0, -1)
    .reduce((joined, next) => fill(translations.list_next, { list: joined, next }));
  return fill(translations.list_and_last, { list, last });
}
