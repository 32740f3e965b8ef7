import type { SuggestedItem } from '../records/catalogueRecords';
import { splitTypedName } from './findStrength';
import { createTypedPattern } from './readAmounts';
import type { TrackerKind } from './trackers';

/** Matches the amount of a drink: "200 ml", "2 cups". */
export const typedVolume = createTypedPattern(['ml', 'l', 'fl oz', 'cups']);

/** Matches the calories of a food: "105 kcal". */
export const typedCalories = createTypedPattern(['kcal']);

/** The amounts that aren't part of a typed name. */
const typedAmounts: Partial<Record<TrackerKind, typeof typedVolume>> = {
  fluid: typedVolume,
  nutrition: typedCalories,
};

/**
 * Returns the item for a typed name that no list has. What is taken of a medication becomes its dose, the volume
 * of a drink its amount, and the calories of a food its calories.
 */
export function createTypedItem(kind: TrackerKind, text: string): SuggestedItem {
  if (kind === 'medication') return splitTypedName(text);
  const amount = typedAmounts[kind]?.get();
  const name = amount ? text.replace(amount, '').trim() : '';
  return name ? { name, typedText: text } : { name: text };
}
