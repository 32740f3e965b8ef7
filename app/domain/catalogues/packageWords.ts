import { readNumber } from '@/i18n/numbers';
import type { CatalogueMedication } from '../records/catalogueRecords';
import { doseUnitNames, readDose } from '../basics/doses';
import { sameName } from '../basics/same';
import { displayName } from './displayName';

/** Stand on many packages and name none. They count as they are written here. */
const common = new Set([
  'Tablets', 'CONTAINS', 'coated', 'tablets', 'For', 'use', '-', 'only', 'products', 'Use', 'as', 'Extra', 'ADULTS',
  'FOR', '+', '•', 'HEAD', 'Flavor', ',', ')', '(', "Children's", 'Years',
]); // prettier-ignore

const hasLetter = /\p{L}/u;
const mostWords = 4;

/** "Diclofenac Gel", which is no diclofenac. */
const asTitle = (name: string): string => name.replace(/(^|\s)\p{Ll}/gu, (first) => first.toUpperCase());

/** Each of its names, as packages write them: "Ibuprofen" or "IBUPROFEN", also in the person's language. */
const writtenAs = ({ name, tradenames }: CatalogueMedication): string[] =>
  [name, ...(tradenames ?? '').split('_')]
    .filter(Boolean)
    .flatMap((one) => [one, displayName(one)])
    .flatMap((one) => [one, asTitle(one), one.toUpperCase()]);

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

/** How strong a pill is; all other units tell how much is taken. */
const strengths = ['mg', 'g', 'mcg', 'IU'];

/** "1 spray", "875mg/125mg": a package's strength would say something else. */
const isOther = (dose: CatalogueMedication['dose_q1']): boolean =>
  Boolean(dose) && !strengths.includes(doseUnitNames[(readDose(dose)?.unit ?? 0) - 1]);

/** "5 mg" for "5mg", "0.4 mg" for "0,4 mg"; nothing for "5 mg/ml", nor where it could be read in two ways. */
function strengthIn(text: string): string | undefined {
  const [, amount = '', unit, next] =
    /(?<![\d.,])(\d[\d.,]*)\s*(mg|g|mcg|[µμ]g|IU|IE|I\.E\.)(?![\p{L}\d])\s*(\/?)/u.exec(text) ?? [];
  const { value } = readNumber(amount);
  return value && !next ? `${value} ${/^I/.test(unit) ? 'IU' : unit}` : undefined;
}

/**
 * The medications of a package, as strong as it says behind their names. Where it doesn't say so, nobody knows: the
 * catalogue's usual strength may be another one.
 */
export function asStrongAs(
  words: readonly string[],
  rows: readonly CatalogueMedication[],
): CatalogueMedication[] {
  const namedAt = words.map((_, place) =>
    rows.find((row) =>
      Array.from({ length: mostWords }, (_, more) => words.slice(place, place + more + 1).join(' ')).some(
        (name) => isWrittenAs(row, name),
      ),
    ),
  );
  return rows.map((row) => {
    if ([row.dose_q1, row.pill_dose].some(isOther)) return row;
    const place = namedAt.indexOf(row);
    const next = namedAt.findIndex((other, at) => at > place && other !== undefined && other !== row);
    const dose_q1 = strengthIn(words.slice(place, next < 0 ? undefined : next).join(' ')) ?? null;
    return { ...row, dose_q1, pill_dose: null };
  });
}
