import englishConditions from '@/i18n/en/lists/conditions';
import englishSymptoms from '@/i18n/en/lists/symptoms';
import englishFactors from '@/i18n/en/texts/factors';
import englishTrackers from '@/i18n/en/texts/trackers';
import { pairWithEnglish } from './pairWithEnglish';
import type { ListTexts } from './listTexts';
import { addRowsPerUnit } from './printedUnits';
import { parseNamePairs, type NamePair } from './parseRows';

/** The lists that a language has in its folder. */
export interface LanguageLists extends Omit<ListTexts, 'names' | 'formerNames'> {
  /** Exercises that the activities lack. */
  exerciseNames: string;
  vaccines: string;
  labReports: string;
  formerNames?: string;
}

/** With those of sleep and weather. */
type FactorTexts = Partial<Record<keyof typeof englishFactors | keyof typeof englishTrackers, string>>;

/** Behind a name may stand what else people call it. */
const parseFirstNames = (list: string): NamePair[] =>
  parseNamePairs(list).map(([english, own]) => [english, own.split(' | ')[0]]);

const pairFactors = (english: FactorTexts, translated: FactorTexts): NamePair[] =>
  (Object.keys(english) as (keyof FactorTexts)[])
    .filter((key) => key.startsWith('factor_') && translated[key])
    .map((key) => [english[key]!, translated[key]!]);

/** All names of a language beside the English ones. Of several that mean the same, the first counts. */
function pairAllNames(lists: LanguageLists, factors: FactorTexts): NamePair[] {
  const itemPairs = [
    pairWithEnglish(englishSymptoms, lists.symptoms),
    lists.activities,
    lists.therapies,
    lists.measurements,
    lists.fluids,
    lists.exerciseNames,
  ];
  const otherPairs = [
    pairFactors(englishTrackers, factors),
    pairFactors(englishFactors, factors),
    parseFirstNames(pairWithEnglish(englishConditions, lists.conditions)),
    [lists.vaccines, lists.labReports].flatMap(parseFirstNames),
  ];
  return otherPairs.reduce(appendUnknownPairs, itemPairs.flatMap(parseFirstNames));
}

/** What has the same English name is read alike. */
function appendUnknownPairs(pairs: NamePair[], more: NamePair[]): NamePair[] {
  const knownNames = new Set(pairs.map(([english]) => english.toLowerCase()));
  return [...pairs, ...more.filter(([english]) => !knownNames.has(english.toLowerCase()))];
}

/** A language's lists as the app reads them. */
export function createListTexts(translated: LanguageLists, factors: FactorTexts): ListTexts {
  const lists = { ...translated, measurements: addRowsPerUnit(translated.measurements, translated.units) };
  const names = pairAllNames(lists, factors).map((pair) => pair.join(' = '));
  return { formerNames: '', ...lists, names: names.join('\n') };
}
