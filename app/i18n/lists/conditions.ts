import conditions from './conditionData';
import { groupedRows } from './textRows';
import { keptList } from './translatedList';

export interface ConditionListItem {
  /** The web service knows the condition by this number. */
  id: number;
  condition: string;
  display_name: string;
  desc_cond: string;
}

export interface ConditionGroup {
  title: string;
  data: readonly ConditionListItem[];
}

/** A row is "number name | description". */
function condition(row: string): ConditionListItem {
  const [, id, name, desc_cond] = row.match(/^(\d+) (.+) \| (.+)$/)!;
  return { id: Number(id), condition: name, display_name: name, desc_cond };
}

export const newEnglishChronicCondition = keptList<ConditionGroup>(() =>
  groupedRows(conditions).map(({ title, rows }) => ({ title, data: rows.map(condition) })),
);

export const englishCondition = keptList<ConditionListItem>(() =>
  newEnglishChronicCondition().flatMap((group) => group.data),
);
