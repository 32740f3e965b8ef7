import { textRows } from './textRows';
import { keptList } from './translatedList';
import names from '../en/lists/vaccines';

export interface VaccineListItem {
  name: string;
}

export const englishImmunization = keptList<VaccineListItem>(() => textRows(names).map((name) => ({ name })));
