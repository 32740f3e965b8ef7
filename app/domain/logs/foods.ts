import type { FoodRecord } from '../records/catalogueRecords';
import { itemTitle } from '../catalogues/displayName';
import { parseAmount, plainAmount } from '../basics/doses';
import translations from '@/i18n/translations';
import { searchText } from '../basics/search';
import { findStrength } from '../catalogues/findStrength';
import { readFirstAmount } from '../catalogues/readAmounts';
import { mealSlot, withServings } from '../logKinds/nutrition';
import { nutrientTitles } from '../logKinds/summaries';
import type { Amount, NutritionInfo, PlanItem } from '../records/records';
import type { TypeaheadItem } from '../catalogues/typeahead';
import { gramsOfUnits, portionUnits } from '../catalogues/typedItem';

/** A food from the catalogue, a search or earlier logs. */
export interface Food extends TypeaheadItem {
  protein?: Amount;
  fat?: Amount;
  carbohydrate?: Amount;
  fiber?: Amount;
  micros?: unknown;
  /** The weight of one serving, if it is known. */
  grams?: Amount;
  /** See `SuggestedItem`. */
  typedText?: string;
}

/** Returns the number without its decimals, as in the catalogue; '' for 0 or an unknown value. */
function formatWholeValue(value: Amount): string {
  const whole = Math.trunc(parseAmount(value));
  return whole > 0 ? String(whole) : '';
}

/**
 * Parses a time of day, such as "19:00:00", "07:00 pm" or a full time. Returns it as "HH:mm:00", without
 * its seconds.
 */
export function parseClock(time: unknown): string | undefined {
  const [, hour, minute, half] = /(\d\d?):(\d\d)(?::\d\d)?(?:\s*([ap])m)?/i.exec(String(time ?? '')) ?? [];
  if (!hour) return undefined;
  const hours = half ? (Number(hour) % 12) + (half.toLowerCase() === 'p' ? 12 : 0) : Number(hour);
  return `${String(hours).padStart(2, '0')}:${minute}:00`;
}

/**
 * Converts a record of the catalogue or a search. If it has no id, `place`, its index in the list,
 * becomes a negative one.
 */
export const createFood = (record: FoodRecord, place: number): Food => ({
  id: record.id ?? -place,
  name: itemTitle('nutrition', record.recipe_name || record.name),
  calories: formatWholeValue(record.calories),
  protein: formatWholeValue(record.Protein),
  fat: formatWholeValue(record.fat),
  carbohydrate: formatWholeValue(record.Carbohydrate),
  nutrition_pic: record.nutrition_pic,
  grams: record.weight,
});

/** Finds the calories that the user has typed with a food: 105 in "banana 105 kcal". */
export const findTypedCalories = (typed = ''): number => parseFloat(findStrength(typed, ['kcal']) ?? '') || 0;

const withoutPlural = (word: string): string => searchText(word).trim().replace(/s$/, '');

/** True if the typed amount is that of a nutrient: "sandwich 45 g carbs, 20 g protein" isn't 45 g of a sandwich. */
function isAmountOfNutrient(typed: string): boolean {
  const amount = readFirstAmount(typed, portionUnits);
  const [words] = typed.slice(amount?.end ?? typed.length).split(/[^\p{L}\p{M}\s]/u);
  return Object.entries(nutrientTitles).some(([name, title]) =>
    [name, translations[title]].map(withoutPlural).includes(withoutPlural(words)),
  );
}

/** The most that a slice weighs, in grams. A serving of bread is a slice, but one of pizza is a whole pizza. */
const heaviestSlice = 125;

/**
 * Finds how many servings the user has typed with a food: 1.5 for "rice 300 g", if a serving has 200 g. `listed`
 * is the food in the list. The plan may have a larger serving: its `calories` tell how much that weighs. Returns
 * 0 if nothing was typed, or if the weight is unknown.
 */
export function findTypedServings(
  typed = '',
  listed: Pick<Food, 'grams' | 'calories'> = {},
  calories: Amount = listed.calories,
): number {
  const [, count, unit] = /^(\S+) (.+)$/.exec(findStrength(typed, portionUnits) ?? '') ?? [];
  if (!unit || isAmountOfNutrient(typed)) return 0;
  const size = parseAmount(calories) / parseAmount(listed.calories) || 1;
  const servingGrams = parseAmount(listed.grams) * size;
  const grams = unit === 'slices' ? Math.min(servingGrams, heaviestSlice) : gramsOfUnits[unit];
  const servings = grams ? servingGrams && grams / servingGrams : 1;
  return Number((Number(count) * servings).toFixed(2));
}

/** Returns the food with the portion that the user has typed as its serving. */
export function withTypedPortion(food: Food): Food {
  const servings = findTypedServings(food.typedText, food);
  const portion = servings
    ? { ...food, ...withServings({ ...food, quantity: '1' }, plainAmount(servings)) }
    : food;
  return { ...portion, calories: findTypedCalories(food.typedText) || portion.calories };
}

/**
 * Converts a food to a plan item. `time` ("YYYY-MM-DD HH:mm:ss") sets its hour and its meal. Unknown
 * values become 0.
 */
export function createFoodItem(food: Food, time: string): Partial<PlanItem> {
  const { name, calories, protein, fat, carbohydrate, fiber, micros, nutrition_pic, icon_unicode } = food;
  const nutri_info: NutritionInfo = {
    calories: calories || 0,
    protein: protein || 0,
    fat: fat || 0,
    carb: carbohydrate || 0,
    fiber: fiber || 0,
    weight: mealSlot(time),
    micros: (micros as NutritionInfo['micros']) || '',
  };
  return {
    type_name: name.trim(),
    nutri_info,
    icon_unicode: icon_unicode ?? '',
    icon_name: nutrition_pic ?? '',
    icon_type: icon_unicode ? 1 : nutrition_pic ? 2 : 0,
    time_start: time.slice(11),
    time_end: time.slice(11),
  };
}
