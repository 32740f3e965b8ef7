import { inAddress } from '@/domain/basics/webAddress';
import type { CatalogueMedication } from '@/domain/records/catalogueRecords';
import {
  asStrongAs,
  eachNameOnce,
  isWrittenAs,
  packageParts,
  type PackagePart,
} from '@/domain/catalogues/packageWords';
import { requestHelpers } from './requestHelpers';
import { detectText } from './textDetection';

const atOnce = 4;
/** Whoever waits for a package gets by then what is known so far, in milliseconds. */
const longestSearch = 3500;

const isCapital = (word: string): boolean => /^\p{Lu}/u.test(word);

async function lookUp(word: string): Promise<CatalogueMedication[]> {
  const asked = await requestHelpers.look(`csearch/${inAddress(word)}`);
  const rows: unknown = asked.outcome === 'answered' ? asked.data : [];
  return Array.isArray(rows) ? rows.filter((row) => isWrittenAs(row, word)) : [];
}

/** Asks the service for what the phone does not know, a few words at a time. The package's order stays. */
async function find(parts: readonly PackagePart[]): Promise<CatalogueMedication[]> {
  const found = parts.map((part) => (typeof part === 'string' ? [] : [part]));
  // Names begin with a capital letter: those words go first, in case there is no time for all.
  const unknown = parts
    .flatMap((part, place) => (typeof part === 'string' ? [{ part, place }] : []))
    .sort((one, other) => Number(isCapital(other.part)) - Number(isCapital(one.part)));
  let isLate = false;
  const askOn = async () => {
    for (let next = unknown.shift(); next && !isLate; next = unknown.shift()) {
      found[next.place] = await lookUp(next.part);
    }
  };
  const late = new Promise<void>((resolve) => setTimeout(resolve, longestSearch));
  await Promise.race([Promise.all(Array.from({ length: atOnce }, askOn)), late]);
  isLate = true;
  return eachNameOnce(found.flat());
}

/**
 * The medications that a photo of a package names, or null when nothing can be read on it. A failure to read it is
 * raised.
 */
export async function medicationsOn(
  photo: string,
  known: readonly CatalogueMedication[],
): Promise<CatalogueMedication[] | null> {
  // The first text is the whole label, on a prescription with the patient's name: it is never looked up.
  const [label, ...words] = await detectText(photo);
  return label ? asStrongAs(words, await find(packageParts(words, known))) : null;
}
