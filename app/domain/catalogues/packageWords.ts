import type { CatalogueMedication } from '../records/catalogueRecords';
import { sameName } from '../basics/same';

/** Stand on many packages and name none. They count as they are written here. */
const common = new Set([
  'Tablets', 'CONTAINS', 'coated', 'tablets', 'For', 'use', '-', 'only', 'products', 'Use', 'as', 'Extra', 'ADULTS',
  'FOR', '+', '•', 'HEAD', 'Flavor', ',', ')', '(', "Children's", 'Years',
]); // prettier-ignore

const hasLetter = /\p{L}/u;
const mostWords = 4;

/** Each of its names, as packages write them: "Ibuprofen" or "IBUPROFEN". */
const writtenAs = ({ name, tradenames }: CatalogueMedication): string[] =>
  [name, ...(tradenames ?? '').split('_')].filter(Boolean).flatMap((one) => [one, one.toUpperCase()]);

export const isWrittenAs = (row: CatalogueMedication, words: string): boolean =>
  writtenAs(row).includes(words);

/** What a package's words name: a medication, or a word that the phone does not know. */
export type PackagePart = CatalogueMedication | string;

/** Reads the words of a package, each once and in their order. A name may have several. */
export function packageParts(words: readonly string[], known: readonly CatalogueMedication[]): PackagePart[] {
  const byName = new Map(known.flatMap((row) => writtenAs(row).map((name) => [name, row])));
  const parts = new Set<PackagePart>();
  for (let place = 0; place < words.length; place++) {
    const lengths = Array.from({ length: mostWords }, (_, less) => mostWords - less);
    const length = lengths.find((count) => byName.has(words.slice(place, place + count).join(' ')));
    if (length) {
      parts.add(byName.get(words.slice(place, place + length).join(' '))!);
      place += length - 1;
    } else if (hasLetter.test(words[place]) && !common.has(words[place])) parts.add(words[place]);
  }
  return [...parts];
}

/** The first of each name. */
export const eachNameOnce = (rows: readonly CatalogueMedication[]): CatalogueMedication[] =>
  rows.filter((row, place) => rows.findIndex(({ name }) => sameName(name, row.name)) === place);
