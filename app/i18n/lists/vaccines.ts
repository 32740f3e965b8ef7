import { splitRows, parseNameRow } from './parseRows';
import { createLazyList } from './translatedList';
import names from '../en/lists/vaccines';

export interface VaccineListItem {
  name: string;
  /** What people call it as well, parted by "_": it is found by that. */
  tradenames?: string;
}

export const englishImmunization = createLazyList<VaccineListItem>(() => splitRows(names).map(parseNameRow));
