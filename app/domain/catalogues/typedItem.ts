import type { SuggestedItem } from '../records/catalogueRecords';
import { splitTypedName } from './findStrength';
import {
  findNumbers,
  hasNumber,
  readFirstAmount,
  readNumberAtEnd,
  readNumberBeforeName,
} from './readAmounts';
import type { TrackerKind } from './trackers';

/** Units of drinks: "200 ml", "2 cups". */
export const volumeUnits = ['ml', 'cl', 'l', 'fl oz', 'cups', 'pt'];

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
/** Units of portions of food: "300 g", "2 servings". */
export const portionUnits = [...servingUnits, ...Object.keys(gramsOfUnits)];

/**
 * Finds the number without a unit that the user has typed with a food or a drink: "2 eggs", "coffee 2". Returns
 * undefined if it belongs to the name of what was found: "5 grain bread".
 */
export function findTypedNumber(typed: string, name = '') {
  const before = readNumberBeforeName(typed);
  const number =
    before && before.value < 10 && Number.isInteger(2 * before.value) ? before : readNumberAtEnd(typed);
  return number?.value && !hasNumber(name, number.typed) ? number : undefined;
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
  withoutPart(plain, readFirstAmount(plain, ['kcal', ...portionUnits]));

/** The amounts that aren't part of a typed name. */
const unitsOfAmounts: Partial<Record<TrackerKind, readonly string[]>> = {
  fluid: volumeUnits,
  nutrition: ['kcal', ...servingUnits],
};

const withoutPart = (text: string, part?: { start: number; end: number }): string =>
  part ? `${text.slice(0, part.start)}${text.slice(part.end)}`.trim() : text;

/** Removes the volume from what the user has typed, to find the drink. */
export const removeVolume = (plain: string): string =>
  withoutPart(plain, readFirstAmount(plain, volumeUnits));

/** Removes the duration that follows a name without a space, to find the activity: "ヨガ30分". */
export const removeDuration = (plain: string): string =>
  plain.replace(/(?<=[\u3040-\u9fff\uac00-\ud7af])\d+\s*(?:分|時間|个?小时|분|시간).*$/, '');

/**
 * Returns the item for a typed name that no list has. What is taken of a medication becomes its dose, the volume
 * of a drink its amount, the calories of a food its calories, and "2" the number of its cups or servings.
 */
export function createTypedItem(kind: TrackerKind, text: string): SuggestedItem {
  if (kind === 'medication') return splitTypedName(text);
  const units = unitsOfAmounts[kind];
  if (!units) return { name: text };
  const rest = withoutPart(text, readFirstAmount(text, units));
  const name = withoutPart(rest, kind === 'fluid' ? findTypedNumber(rest) : findTypedCount(rest));
  return name ? { name, typedText: text } : { name: text };
}

/** True if the user has typed a number with an item's name, and it isn't part of that name: "omega 3". */
export function hasTypedAmount(
  text: string,
  { name, tradenames, isTyped }: { name: string; tradenames?: string | null; isTyped?: boolean },
): boolean {
  const names = isTyped ? '' : `${name} ${tradenames ?? ''}`;
  const typed = findNumbers(text);
  // Of "Omega-3 3", only the first number belongs to the name.
  return typed.some((number, place) => !hasNumber(names, number) || typed.indexOf(number) < place);
}
