import names from '../en/lists/labReports';
import { textRows } from './textRows';
import { keptList } from './translatedList';

export interface ReportListItem {
  name: string;
}

export const englishReports = keptList<ReportListItem>(() => textRows(names).map((name) => ({ name })));
