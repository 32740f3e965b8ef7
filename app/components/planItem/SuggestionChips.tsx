import { useState } from 'react';
import { displayName } from '@/domain/catalogues/displayName';
import { emoji } from '@/domain/basics/emoji';
import type { SuggestedItem } from '@/domain/records/catalogueRecords';
import { ChipRow } from '../buttons/Chip';

interface SuggestionChipsProps {
  items: readonly SuggestedItem[];
  /** "Add a symptom" */
  label: string;
  onPress: (item: SuggestedItem) => void;
  /**
   * True if there are rows below. Suggestions that arrive late then wait until the page is opened again: they would push
   * another row below the user's finger.
   */
  hasRowsBelow?: boolean;
}

/** Suggestions for new items of the plan. */
export function SuggestionChips({ items, label, onPress, hasRowsBelow }: SuggestionChipsProps) {
  const [isShown, setShown] = useState(items.length > 0);
  if (!isShown && items.length > 0 && !hasRowsBelow) setShown(true);
  if (!isShown || items.length === 0) return null;
  return (
    <ChipRow
      buttons
      label={label}
      options={items.map(({ name, icon_unicode }) => ({
        key: name,
        label: displayName(name),
        emoji: emoji(icon_unicode) || '+',
      }))}
      value={null}
      onPress={(name) => onPress(items.find((item) => item.name === name)!)}
    />
  );
}
