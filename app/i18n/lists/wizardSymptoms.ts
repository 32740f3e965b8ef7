import { parseEmojiRows } from './emojiRows';
import { englishSymptoms } from './symptoms';
import { splitGroups } from './parseRows';
import { createLazyList } from './translatedList';
import groups from '../en/lists/wizardSymptoms';

export interface SymptomGroup {
  title: string;
  data: readonly { id: number; name: string; icon_unicode?: string }[];
}

/** The common symptoms by theme, each with an emoji and its number from the whole list. */
export const newEnglishSymptoms = createLazyList<SymptomGroup>(() => {
  const ids = new Map(englishSymptoms().map(({ id, name }) => [name, id]));
  return splitGroups(groups).map(({ title, rows }) => ({
    title,
    data: parseEmojiRows(rows.join('\n')).map(({ name, icon_unicode }) => ({
      id: ids.get(name)!,
      name,
      icon_unicode,
    })),
  }));
});
