import names from '../en/lists/labReports';
import { textRows, withOthers } from './textRows';
import { keptList } from './translatedList';

export interface ReportListItem {
  name: string;
  /** What people call it as well, parted by "_": it is found by that. */
  tradenames?: string;
}

export const englishReports = keptList<ReportListItem>(() => textRows(names).map(withOthers));
