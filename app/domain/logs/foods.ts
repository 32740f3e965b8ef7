import type { FoodRecord } from '../records/catalogueRecords';
import { itemTitle } from '../catalogues/displayName';
import { doseAmount } from '../basics/doses';
import { mealSlot } from '../logKinds/nutrition';
import type { Amount, NutritionInfo, PlanItem } from '../records/records';
import type { TypeaheadItem } from '../catalogues/typeahead';

/** A food that can be chosen: of the catalogue, found by a search, or logged before. */
export interface Food extends TypeaheadItem {
  protein?: Amount;
  fat?: Amount;
  carbohydrate?: Amount;
  fiber?: Amount;
  micros?: unknown;
}

/** The catalogue counts in whole numbers; '' for what it doesn't know. */
function wholeValue(value: Amount): string {
  const whole = Math.trunc(doseAmount(value));
  return whole > 0 ? String(whole) : '';
}

/** A time of day, as "19:00:00", "07:00 pm" or part of a full time, as "HH:mm:ss". */
export function clockOf(time: unknown): string | undefined {
  const [, hour, minute, half] = /(\d\d?):(\d\d)(?::\d\d)?(?:\s*([ap])m)?/i.exec(String(time ?? '')) ?? [];
  if (!hour) return undefined;
  const hours = half ? (Number(hour) % 12) + (half.toLowerCase() === 'p' ? 12 : 0) : Number(hour);
  return `${String(hours).padStart(2, '0')}:${minute}:00`;
}

/** A record of the catalogue or of a search, to be chosen. */
export const foodFrom = (record: FoodRecord, place: number): Food => ({
  id: record.id ?? -place,
  name: itemTitle('nutrition', record.recipe_name || record.name),
  calories: wholeValue(record.calories),
  protein: wholeValue(record.Protein),
  fat: wholeValue(record.fat),
  carbohydrate: wholeValue(record.Carbohydrate),
  nutrition_pic: record.nutrition_pic,
});

/** The food as a plan keeps it. What has only a name says nothing of its values. */
export function foodItem(food: Food, time: string): Partial<PlanItem> {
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
