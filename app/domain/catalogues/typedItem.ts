import type { SuggestedItem } from '../records/catalogueRecords';
import { createTypedPattern, splitTypedName } from './findStrength';
import type { TrackerKind } from './trackers';

/** Matches the amount of a drink: "200 ml", "2 cups". */
export const typedVolume = createTypedPattern(['ml', 'l', 'fl oz', 'cups']);

/**
 * Returns the item for a typed name that no list has. What is taken of a medication becomes its dose, and the
 * volume of a drink its amount.
 */
export function createTypedItem(kind: TrackerKind, text: string): SuggestedItem {
  if (kind === 'medication') return splitTypedName(text);
  const name = kind === 'fluid' ? text.replace(typedVolume.get(), '').trim() : '';
  return name ? { name, typedText: text } : { name: text };
}
