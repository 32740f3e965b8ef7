import names from '../en/lists/labReports';
import { splitRows, parseNameRow } from './parseRows';
import { createLazyList } from './translatedList';

export interface ReportListItem {
  name: string;
  /** Other names by which the search finds the report, separated by "_". */
  tradenames?: string;
}

export const englishReports = createLazyList<ReportListItem>(() => splitRows(names).map(parseNameRow));
