import { emojiRows } from './emojiRows';
import { englishSymptoms } from './symptoms';
import { groupedRows } from './textRows';
import { keptList } from './translatedList';
import groups from '../en/lists/wizardSymptoms';

export interface SymptomGroup {
  title: string;
  data: readonly { id: number; name: string; icon_unicode?: string }[];
}

/** The common symptoms by theme, each with an emoji and its number from the whole list. */
export const newEnglishSymptoms = keptList<SymptomGroup>(() => {
  const ids = new Map(englishSymptoms().map(({ id, name }) => [name, id]));
  return groupedRows(groups).map(({ title, rows }) => ({
    title,
    data: emojiRows(rows.join('\n')).map(({ name, icon_unicode }) => ({
      id: ids.get(name)!,
      name,
      icon_unicode,
    })),
  }));
});
