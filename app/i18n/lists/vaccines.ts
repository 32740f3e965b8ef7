import { splitRows, parseNameRow } from './parseRows';
import { createLazyList } from './translatedList';
import names from '../en/lists/vaccines';

export interface VaccineListItem {
  name: string;
  /** Other names by which the search finds the vaccine, separated by "_". */
  tradenames?: string;
}

export const englishImmunization = createLazyList<VaccineListItem>(() => splitRows(names).map(parseNameRow));
