import names from '../en/lists/labReports';
import { splitRows, parseNameRow } from './parseRows';
import { createLazyList } from './translatedList';

export interface ReportListItem {
  name: string;
  /** What people call it as well, parted by "_": it is found by that. */
  tradenames?: string;
}

export const englishReports = createLazyList<ReportListItem>(() => splitRows(names).map(parseNameRow));
