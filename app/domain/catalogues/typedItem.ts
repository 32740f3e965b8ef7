import type { SuggestedItem } from '../records/catalogueRecords';
import { splitTypedName } from './findStrength';
import {
  createTypedPattern,
  findNumbers,
  hasNumber,
  normalizeTyped,
  readFirstAmount,
  readNumberBesideFood,
} from './readAmounts';
import type { TrackerKind } from './trackers';

/** Matches the amount of a drink: "200 ml", "2 cups". */
export const typedVolume = createTypedPattern(['ml', 'cl', 'l', 'fl oz', 'cups', 'pt']);

/** Matches the calories of a food: "105 kcal". */
export const typedCalories = createTypedPattern(['kcal']);

/** Units of portions in grams. A millilitre weighs about one. */
export const gramsOfUnits: Record<string, number> = {
  g: 1,
  kg: 1000,
  lb: 453.6,
  'fl oz': 28.35,
  ml: 1,
  l: 1000,
  tsp: 5,
  tbsp: 15,
};
/** Units that count servings: a cup of rice, a slice of bread. */
const servingUnits = ['serving', 'cups', 'slices'];
const portionUnits = [...servingUnits, ...Object.keys(gramsOfUnits)];

/** Matches the portion of a food: "300 g", "2 servings". */
export const typedPortion = createTypedPattern(portionUnits);
const typedPortionOrCalories = createTypedPattern(['kcal', ...portionUnits]);

/**
 * Finds the number without a unit that the user has typed with a food or a drink: "2 eggs", "coffee 2". Returns
 * undefined if it belongs to the name of what was found: "5 grain bread".
 */
export function findTypedNumber(typed: string, name = '') {
  const number = readNumberBesideFood(normalizeTyped(typed));
  return number?.value && !hasNumber(normalizeTyped(name), number.typed) ? number : undefined;
}

/** More servings aren't eaten at once: 200 are grams or calories. */
const maxServings = 9;

/** Finds how many servings the user has typed without a unit: 2 for "2 eggs". */
export function findTypedCount(typed = '', name?: string) {
  const number = findTypedNumber(typed, name);
  return number && number.value <= maxServings ? number : undefined;
}

/** Removes the portion or the calories from what the user has typed, to find the food. */
export const removePortion = (plain: string): string =>
  withoutPart(plain, readFirstAmount(plain, typedPortionOrCalories.get()));

/** The amounts that aren't part of a typed name. */
const typedAmounts: Partial<Record<TrackerKind, typeof typedVolume>> = {
  fluid: typedVolume,
  nutrition: createTypedPattern(['kcal', ...servingUnits]),
};

const withoutPart = (text: string, part?: { start: number; end: number }): string =>
  part ? `${text.slice(0, part.start)}${text.slice(part.end)}`.trim() : text;

/** Removes the volume from what the user has typed, to find the drink. */
export const removeVolume = (plain: string): string =>
  withoutPart(plain, readFirstAmount(plain, typedVolume.get()));

/**
 * Returns the item for a typed name that no list has. What is taken of a medication becomes its dose, the volume
 * of a drink its amount, the calories of a food its calories, and "2" the number of its cups or servings.
 */
export function createTypedItem(kind: TrackerKind, text: string): SuggestedItem {
  if (kind === 'medication') return splitTypedName(text);
  const pattern = typedAmounts[kind]?.get();
  if (!pattern) return { name: text };
  const rest = withoutPart(text, readFirstAmount(text, pattern));
  const name = withoutPart(rest, kind === 'fluid' ? findTypedNumber(rest) : findTypedCount(rest));
  return name ? { name, typedText: text } : { name: text };
}

/** True if the user has typed a number with an item's name, and it isn't part of that name: "omega 3". */
export function hasTypedAmount(
  text: string,
  { name, tradenames, isTyped }: { name: string; tradenames?: string | null; isTyped?: boolean },
): boolean {
  const names = isTyped ? '' : `${name} ${tradenames ?? ''}`;
  const typed = findNumbers(normalizeTyped(text));
  // Of "Omega-3 3", only the first number belongs to the name.
  return typed.some((number, place) => !hasNumber(names, number) || typed.indexOf(number) < place);
}
