import englishConditions from '@/i18n/en/lists/conditions';
import englishSymptoms from '@/i18n/en/lists/symptoms';
import englishFactors from '@/i18n/en/texts/factors';
import englishTrackers from '@/i18n/en/texts/trackers';
import { pairWithEnglish } from './pairWithEnglish';
import type { ListTexts } from './listTexts';
import { addRowsPerUnit } from './printedUnits';
import { parseNamePairs, type NamePair } from './parseRows';

/** The lists in a language's folder. */
export interface LanguageLists extends Omit<ListTexts, 'names' | 'formerNames'> {
  /** Exercises that aren't in `activities`. */
  exerciseNames: string;
  vaccines: string;
  labReports: string;
  formerNames?: string;
}

/** The names of factors, including those of sleep and weather. */
type FactorTexts = Partial<Record<keyof typeof englishFactors | keyof typeof englishTrackers, string>>;

/** Parses "English name = translated name | other names", and leaves out the other names. */
const parseMainNames = (list: string): NamePair[] =>
  parseNamePairs(list).map(([english, translated]) => [english, translated.split(' | ')[0]]);

const pairFactors = (english: FactorTexts, translated: FactorTexts): NamePair[] =>
  (Object.keys(english) as (keyof FactorTexts)[])
    .filter((key) => key.startsWith('factor_') && translated[key])
    .map((key) => [english[key]!, translated[key]!]);

/** Pairs the English names of all list entries and factors with their translations. */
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
    parseMainNames(pairWithEnglish(englishConditions, lists.conditions)),
    [lists.vaccines, lists.labReports].flatMap(parseMainNames),
  ];
  return otherPairs.reduce(appendMissingPairs, itemPairs.flatMap(parseMainNames));
}

/** Appends the pairs whose English names aren't in the list yet. */
function appendMissingPairs(pairs: NamePair[], more: NamePair[]): NamePair[] {
  const knownNames = new Set(pairs.map(([english]) => english.toLowerCase()));
  return [...pairs, ...more.filter(([english]) => !knownNames.has(english.toLowerCase()))];
}

/**
 * Completes the lists from a language's folder: adds a row for each unit of a measurement, and a list of
 * all names.
 */
export function createListTexts(translated: LanguageLists, factors: FactorTexts): ListTexts {
  const lists = { ...translated, measurements: addRowsPerUnit(translated.measurements, translated.units) };
  const names = pairAllNames(lists, factors).map((pair) => pair.join(' = '));
  return { formerNames: '', ...lists, names: names.join('\n') };
}
