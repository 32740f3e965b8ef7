import englishFactors from '@/i18n/en/texts/factors';
import exerciseNames from './exerciseNames';
import factors from '../texts/factors';
import englishActivities from '@/i18n/en/lists/activities';
import activities from './activities';
import { besideEnglish } from '@/i18n/lists/besideEnglish';
import englishConditions from '@/i18n/en/lists/conditions';
import conditions from './conditions';
import countries from './countries';
import { emojiRows } from '@/i18n/lists/emojiRows';
import fluids from './fluids';
import englishReports from '@/i18n/en/lists/labReports';
import reports from './labReports';
import type { ListTexts } from '@/i18n/lists/listTexts';
import englishMeasurements from '@/i18n/en/lists/measurements';
import measurements from './measurements';
import medications from './medications';
import nutrients from './nutrients';
import { sharedDrinks } from '@/i18n/lists/sharedDrinks';
import englishSymptoms from '@/i18n/en/lists/symptoms';
import symptoms from './symptoms';
import { groupedRows, textRows } from '@/i18n/lists/textRows';
import englishTherapies from '@/i18n/en/lists/therapies';
import therapies from './therapies';
import englishVaccines from '@/i18n/en/lists/vaccines';
import vaccines from './vaccines';

/** Measurements that only the English list offers. A plan that was made in English may have them. */
const onlyEnglish = `
Attention = Konzentration
Blood pressure = Blutdruck
Calories Burned = Verbrannte Kalorien
Calories Consumed = Aufgenommene Kalorien
Energy = Energie
Heart Rate Variability = Herzfrequenzvariabilität
Memory = Gedächtnis
Pain = Schmerzen
Weight = Gewicht`;

/** Each row as "English name = own name". A measurement has its unit behind the name. */
const beside = (names: readonly string[], own: string): string =>
  textRows(own)
    .map((row, place) => `${names[place]} = ${row.split(' | ')[0]}`)
    .join('\n');

/** Without those whose English name others have, too: both are read alike. */
const unlessIn = (others: string, pairs: readonly (readonly [english: string, own: string])[]): string =>
  pairs
    .filter(([english]) => !`\n${others}`.toLowerCase().includes(`\n${english.toLowerCase()} = `))
    .map((pair) => pair.join(' = '))
    .join('\n');

/** What may have played a part. */
const factorNames = (Object.keys(englishFactors) as (keyof typeof englishFactors)[]).map(
  (key) => [englishFactors[key], factors[key]] as const,
);

/** Both lists have the same numbers in the same order. A row is "number name | description". */
const conditionNames = (() => {
  const namesIn = (list: string) =>
    groupedRows(list).flatMap(({ rows }) => rows.map((row) => row.split(' | ')[0].replace(/^\d+ /, '')));
  const own = namesIn(conditions);
  return namesIn(englishConditions).map((english, place) => [english, own[place]] as const);
})();

const sharedMeasurements = emojiRows(englishMeasurements)
  .map(({ name }) => name.split(' | ')[0])
  .filter((name) => !onlyEnglish.includes(`\n${name} = `));

const items = [
  onlyEnglish,
  besideEnglish(englishSymptoms, symptoms),
  besideEnglish(englishActivities, activities),
  besideEnglish(englishTherapies, therapies),
  beside(sharedMeasurements, measurements),
  beside(sharedDrinks(), fluids),
  exerciseNames.trim(),
].join('\n');
const itemsAndFactors = `${items}\n${unlessIn(items, factorNames)}`;

/** Both lists have the same names in the same order. */
const pairsOf = (english: string, own: string) => {
  const names = textRows(own);
  return textRows(english).map((name, place) => [name, names[place]] as const);
};
const recordNames = [...pairsOf(englishVaccines, vaccines), ...pairsOf(englishReports, reports)];

const allItems = `${itemsAndFactors}\n${unlessIn(itemsAndFactors, conditionNames)}`;

export default {
  activities,
  conditions,
  countries,
  fluids,
  measurements,
  medications,
  // Of several that mean the same, the first counts.
  names: `${allItems}\n${unlessIn(allItems, recordNames)}`,
  nutrients,
  symptoms,
  therapies,
} satisfies ListTexts;
