import englishActivities from '@/i18n/en/lists/activities';
import englishConditions from '@/i18n/en/lists/conditions';
import englishReports from '@/i18n/en/lists/labReports';
import englishMeasurements from '@/i18n/en/lists/measurements';
import englishSymptoms from '@/i18n/en/lists/symptoms';
import englishTherapies from '@/i18n/en/lists/therapies';
import englishVaccines from '@/i18n/en/lists/vaccines';
import englishFactors from '@/i18n/en/texts/factors';
import englishTrackers from '@/i18n/en/texts/trackers';
import { besideEnglish } from './besideEnglish';
import { emojiRows } from './emojiRows';
import type { ListTexts } from './listTexts';
import { sharedDrinks } from './sharedDrinks';
import { groupedRows, textRows } from './textRows';

/** The lists that a language has in its folder, each as one text with a line a row. */
export interface OwnLists extends Omit<ListTexts, 'names' | 'formerNames'> {
  /** Measurements that only the English list offers, as "English name = own name". A plan that was made in English may have them. */
  otherMeasurements: string;
  /** Exercises that the activities lack, in the same way. */
  exerciseNames: string;
  /** In the order of the English ones. */
  vaccines: string;
  labReports: string;
  formerNames?: string;
}

/** With those of sleep and weather. */
type Factors = Record<keyof typeof englishFactors | keyof typeof englishTrackers, string>;
type Pair = readonly [english: string, own: string];

const pairsOf = (english: readonly string[], own: readonly string[]): Pair[] =>
  english.map((name, place) => [name, own[place]]);

const pairsIn = (text: string): Pair[] => textRows(text).map((row) => row.split(' = ') as [string, string]);

/** Behind a name may stand what a condition is, or what else people call a measurement. */
const firstPart = (row: string): string => row.split(' | ')[0];

/** "number name | description" */
const conditionsIn = (list: string): string[] =>
  groupedRows(list).flatMap(({ rows }) => rows.map((row) => firstPart(row).replace(/^\d+ /, '')));

function sharedMeasurements(otherMeasurements: readonly Pair[]): string[] {
  const others = new Set(otherMeasurements.map(([english]) => english));
  return emojiRows(englishMeasurements)
    .map(({ name }) => firstPart(name))
    .filter((name) => !others.has(name));
}

const factorsIn = (english: Partial<Factors>, own: Factors): Pair[] =>
  (Object.keys(english) as (keyof Factors)[])
    .filter((key) => key.startsWith('factor_'))
    .map((key) => [english[key]!, own[key]]);

/** All names of a language beside the English ones. Of several that mean the same, the first counts. */
function namesOf(lists: OwnLists, factors: Factors): Pair[] {
  const otherMeasurements = pairsIn(lists.otherMeasurements);
  const items = [
    ...otherMeasurements,
    ...pairsIn(besideEnglish(englishSymptoms, lists.symptoms)),
    ...pairsIn(besideEnglish(englishActivities, lists.activities)),
    ...pairsIn(besideEnglish(englishTherapies, lists.therapies)),
    ...pairsOf(sharedMeasurements(otherMeasurements), textRows(lists.measurements).map(firstPart)),
    ...pairsOf(sharedDrinks(), textRows(lists.fluids)),
    ...pairsIn(lists.exerciseNames),
  ];
  const others = [
    factorsIn(englishTrackers, factors),
    factorsIn(englishFactors, factors),
    pairsOf(conditionsIn(englishConditions), conditionsIn(lists.conditions)),
    [
      ...pairsOf(textRows(englishVaccines), textRows(lists.vaccines)),
      ...pairsOf(textRows(englishReports), textRows(lists.labReports)),
    ],
  ];
  return others.reduce(withoutKnown, items);
}

/** What has the same English name is read alike. */
function withoutKnown(all: Pair[], more: Pair[]): Pair[] {
  const known = new Set(all.map(([english]) => english.toLowerCase()));
  return [...all, ...more.filter(([english]) => !known.has(english.toLowerCase()))];
}

/** A language's lists as the app reads them. */
export function listTextsOf(lists: OwnLists, factors: Factors): ListTexts {
  const names = namesOf(lists, factors).map((pair) => pair.join(' = '));
  return { formerNames: '', ...lists, names: names.join('\n') };
}
