import english from '../en/lists/symptoms';
import { splitRows, parseNameRow } from './parseRows';
import { createTranslatedList } from './translatedList';

export interface SymptomListItem {
  /** The same symptom has the same number in every language. */
  id: number;
  name: string;
  /** Other names by which the search finds the symptom, separated by "_". */
  tradenames?: string;
}

/** Parses "number name | other name_another name". The other names may be missing. */
function parseSymptom(row: string): SymptomListItem {
  const [id] = row.split(' ', 1);
  return { id: Number(id), ...parseNameRow(row.slice(id.length + 1)) };
}

export const symptomList = createTranslatedList<SymptomListItem>('symptoms', {
  parseEnglish: () => splitRows(english).map(parseSymptom),
  // Untranslated symptoms stay English.
  translate: (text, rows) => {
    const translatedRows = new Map(splitRows(text).map((row) => [parseSymptom(row).id, parseSymptom(row)]));
    return rows.map((row) => translatedRows.get(row.id) ?? row);
  },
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
