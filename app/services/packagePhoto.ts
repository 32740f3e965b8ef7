import { encodeForUrl } from '@/domain/basics/webAddress';
import type { CatalogueMedication } from '@/domain/records/catalogueRecords';
import {
  withPackageStrength,
  uniqueByName,
  isPackageName,
  findPackageParts,
  type PackagePart,
} from '@/domain/catalogues/packageWords';
import { requestHelpers } from './requestHelpers';
import { detectText } from './textDetection';

const parallelSearches = 4;
/** After this long, a search returns what it has found so far, in milliseconds. */
const searchTimeout = 3500;

const isCapital = (word: string): boolean => /^\p{Lu}/u.test(word);

/** Returns the medications that have a word of the package as their name. None if the request fails. */
async function searchMedications(word: string): Promise<CatalogueMedication[]> {
  const asked = await requestHelpers.look(`csearch/${encodeForUrl(word)}`);
  const rows: unknown = asked.outcome === 'answered' ? asked.data : [];
  return Array.isArray(rows) ? rows.filter((row) => isPackageName(row, word)) : [];
}

/**
 * Returns the medications of a package, in its order. Looks up the words that are still unknown at the
 * service, several at a time, and leaves out those that aren't found within 3.5 seconds.
 */
async function findMedications(parts: readonly PackagePart[]): Promise<CatalogueMedication[]> {
  const found = parts.map((part) => (typeof part === 'string' ? [] : [part]));
  // Look up capitalized words first, as names are: there may not be enough time for all.
  const unknown = parts
    .flatMap((part, place) => (typeof part === 'string' ? [{ part, place }] : []))
    .sort((a, b) => Number(isCapital(b.part)) - Number(isCapital(a.part)));
  let isLate = false;
  const searchUntilLate = async () => {
    for (let next = unknown.shift(); next && !isLate; next = unknown.shift()) {
      found[next.place] = await searchMedications(next.part);
    }
  };
  const late = new Promise<void>((resolve) => setTimeout(resolve, searchTimeout));
  await Promise.race([Promise.all(Array.from({ length: parallelSearches }, searchUntilLate)), late]);
  isLate = true;
  return uniqueByName(found.flat());
}

/**
 * Returns the medications on the photo of a package, or null if it has no text. Words that `known`
 * doesn't explain are looked up at the service. Throws if the text detection fails.
 */
export async function medicationsOn(
  photo: string,
  known: readonly CatalogueMedication[],
): Promise<CatalogueMedication[] | null> {
  // The first text is the whole label. Never send it to a search: on a prescription, it has the patient's
  // name.
  const [label, ...words] = await detectText(photo);
  return label ? withPackageStrength(words, await findMedications(findPackageParts(words, known))) : null;
}
