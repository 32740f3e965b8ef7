import { searchText } from '../basics/search';
import type { SuggestedItem } from '../records/catalogueRecords';
import { splitTypedName } from './findStrength';
import { createTypedPattern, normalizeTyped } from './readAmounts';
import type { TrackerKind } from './trackers';

/** Matches the amount of a drink: "200 ml", "2 cups". */
export const typedVolume = createTypedPattern(['ml', 'l', 'fl oz', 'cups']);

/** Matches the calories of a food: "105 kcal". */
export const typedCalories = createTypedPattern(['kcal']);

/** Units of portions in grams. A millilitre of soup weighs about one. */
export const gramsOfUnits: Record<string, number> = {
  g: 1,
  kg: 1000,
  lb: 453.6,
  'fl oz': 28.35,
  ml: 1,
  l: 1000,
};
const portionUnits = ['serving', ...Object.keys(gramsOfUnits)];

/** Matches the portion of a food: "300 g", "2 servings". */
export const typedPortion = createTypedPattern(portionUnits);
const typedPortionOrCalories = createTypedPattern(['kcal', ...portionUnits]);

/** Removes the portion or the calories from what the user has typed, to find the food. */
export const removePortion = (plain: string): string =>
  plain.replace(typedPortionOrCalories.get(), '').trim();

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

/** True if the user has typed a number with an item's name, and it isn't part of that name: "omega 3". */
export function hasTypedAmount(
  text: string,
  { name, tradenames, isTyped }: { name: string; tradenames?: string | null; isTyped?: boolean },
): boolean {
  const names = isTyped ? '' : searchText(`${name} ${tradenames ?? ''}`);
  return (normalizeTyped(text).match(/\d[\d.,/]*|[¼½¾]/g) ?? []).some((number) => !names.includes(number));
}
