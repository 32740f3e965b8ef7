import englishFactors from '../texts/en/factors';
import exerciseNames from '../gr/exerciseNames';
import factors from '../texts/gr/factors';
import englishActivities from './activities.en';
import activities from './activities.gr';
import { besideEnglish } from './besideEnglish';
import englishConditions from './conditionData';
import conditions from './conditions.gr';
import countries from './countries.gr';
import { emojiRows } from './emojiRows';
import fluids from './fluids.gr';
import englishReports from './labReports.en';
import reports from './labReports.gr';
import type { ListTexts } from './listTexts';
import englishMeasurements from './measurements.en';
import measurements from './measurements.gr';
import medications from './medications.gr';
import nutrients from './nutrients.gr';
import { sharedDrinks } from './sharedDrinks';
import englishSymptoms from './symptoms.en';
import symptoms from './symptoms.gr';
import { groupedRows, textRows } from './textRows';
import englishTherapies from './therapies.en';
import therapies from './therapies.gr';
import englishVaccines from './vaccines.en';
import vaccines from './vaccines.gr';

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
