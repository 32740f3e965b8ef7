import type { CatalogueMedication } from '../records/catalogueRecords';
import { doseUnitNames, parseDose } from '../basics/doses';
import { sameName } from '../basics/same';
import { displayName } from './displayName';
import { findStrength } from './findStrength';

/** Words on many packages that are no names. They are case-sensitive. */
const ignoredWords = new Set([
  'Tablets', 'CONTAINS', 'coated', 'tablets', 'For', 'use', '-', 'only', 'products', 'Use', 'as', 'Extra', 'ADULTS',
  'FOR', '+', '•', 'HEAD', 'Flavor', ',', ')', '(', "Children's", 'Years',
]); // prettier-ignore

const hasLetter = /\p{L}/u;
const maxNameWords = 4;

/** Capitalises each word: "Diclofenac Gel", which is not the same as diclofenac. */
const toTitleCase = (name: string): string => name.replace(/(^|\s)\p{Ll}/gu, (first) => first.toUpperCase());

/**
 * Returns all names of a medication, as packages write them: "Ibuprofen" or "IBUPROFEN", in English and in
 * the user's language.
 */
const packageNamesOf = ({ name, tradenames }: CatalogueMedication): string[] =>
  [name, ...(tradenames ?? '').split('_')]
    .filter(Boolean)
    .flatMap((name) => [name, displayName(name)])
    .flatMap((name) => [name, toTitleCase(name), name.toUpperCase()]);

/** True if packages write the medication's name with these words. */
export const isPackageName = (row: CatalogueMedication, words: string): boolean =>
  packageNamesOf(row).includes(words);

/** A medication that a package names, or a word that the phone doesn't know. */
export type PackagePart = CatalogueMedication | string;

/**
 * Finds medications in the words of a package, whose names may have several words. Unknown words are
 * returned, too, and everything only once.
 */
export function findPackageParts(
  words: readonly string[],
  known: readonly CatalogueMedication[],
): PackagePart[] {
  const byName = new Map(known.flatMap((row) => packageNamesOf(row).map((name) => [name, row])));
  const parts = new Set<PackagePart>();
  for (let index = 0; index < words.length; index++) {
    const lengths = Array.from({ length: maxNameWords }, (_, less) => maxNameWords - less);
    const length = lengths.find((count) => byName.has(words.slice(index, index + count).join(' ')));
    if (length) {
      parts.add(byName.get(words.slice(index, index + length).join(' '))!);
      index += length - 1;
    } else if (hasLetter.test(words[index]) && !ignoredWords.has(words[index])) parts.add(words[index]);
  }
  return [...parts];
}

/** Keeps only the first row of each name. */
export const uniqueByName = (rows: readonly CatalogueMedication[]): CatalogueMedication[] =>
  rows.filter((row, index) => rows.findIndex(({ name }) => sameName(name, row.name)) === index);

/** The units of a pill's strength. All other units count what is taken. */
const strengthUnits = ['mg', 'g', 'mcg', 'IU'];

/** True for doses that a strength must not replace: "1 spray", "875mg/125mg". */
const isNoStrength = (dose: CatalogueMedication['dose_q1']): boolean =>
  Boolean(dose) && !strengthUnits.includes(doseUnitNames[(parseDose(dose)?.unit ?? 0) - 1]);

/** Gives each medication the strength that the package names after it. Doses such as "1 spray" stay. */
export function withPackageStrength(
  words: readonly string[],
  rows: readonly CatalogueMedication[],
): CatalogueMedication[] {
  const medicationAt = words.map((_, index) =>
    rows.find((row) =>
      Array.from({ length: maxNameWords }, (_, more) => words.slice(index, index + more + 1).join(' ')).some(
        (name) => isPackageName(row, name),
      ),
    ),
  );
  return rows.map((row) => {
    if ([row.dose_q1, row.pill_dose].some(isNoStrength)) return row;
    const index = medicationAt.indexOf(row);
    const next = medicationAt.findIndex(
      (other, otherIndex) => otherIndex > index && other !== undefined && other !== row,
    );
    return { ...row, typedText: findStrength(words.slice(index, next < 0 ? undefined : next).join(' ')) };
  });
}
