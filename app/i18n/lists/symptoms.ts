import english from '../en/lists/symptoms';
import { textRows } from './textRows';
import { translatedList } from './translatedList';

export interface SymptomListItem {
  /** The same symptom has the same number in every language. */
  id: number;
  name: string;
}

/** A row is the symptom's number and its name. */
function symptom(row: string): SymptomListItem {
  const [id] = row.split(' ', 1);
  return { id: Number(id), name: row.slice(id.length + 1) };
}

export const symptomList = translatedList<SymptomListItem>('symptoms', {
  english: () => textRows(english).map(symptom),
  translated: (text) => textRows(text).map(symptom),
});

export const englishSymptoms = () => symptomList('en');
export const danishSymptoms = () => symptomList('dn');
export const hindiSymptoms = () => symptomList('hn');
export const frenchSymptoms = () => symptomList('fr');
export const french_ca_Symptoms = () => symptomList('fr_ca');
export const spanSymptoms = () => symptomList('sp');
export const portSymptoms = () => symptomList('pr');
export const japanSymptoms = () => symptomList('jp');
export const indoSymptoms = () => symptomList('ind');
export const germanSymptoms = () => symptomList('gr');
export const koreanSymptoms = () => symptomList('kr');
export const chineeseSymptoms = () => symptomList('ch');
export const russianSymptoms = () => symptomList('rs');
export const italySymptoms = () => symptomList('it');
export const norwegSymptoms = () => symptomList('no');
