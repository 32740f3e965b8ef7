import { plural } from '@/i18n/plural';
import { joinWithCommas } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { parseTime } from '../basics/dates';
import { itemTitle } from '../catalogues/displayName';
import { parseAmount, plainAmount } from '../basics/doses';
import { energyText, summarizeFoods, getFoodTotal, nutrientText } from './summaries';
import { multiplyMicronutrients, type MicronutrientMap } from '../catalogues/nutrients';
import type { Factor, NutritionLogItem, PlanItem, SentNutrition } from '../records/records';
import { reminderIconOf } from './answerValues';
import { createAnswerListAccess } from './entryAccess';
import {
  createListMapping,
  iconFieldsOf,
  entryIdOf,
  reminderDayFieldOf,
  serviceIdOf,
  trimNotes,
} from './requestMapping';
import type { LogKind, ItemEntryRules } from './types';
import { describeEmoji, firstValidTime, describeNotes, tickMark } from './descriptionParts';

/**
 * Returns the meal for a time of day: 1 is breakfast, until noon, 2 lunch, until 4 PM, 3 dinner, until 8 PM,
 * 4 a snack.
 */
export function mealSlot(time: string): 1 | 2 | 3 | 4 {
  const hour = parseTime(time).getHours();
  if (hour < 12) return 1;
  if (hour < 16) return 2;
  return hour < 20 ? 3 : 4;
}

// prettier-ignore
const fieldsOfFoodList = [
  'name', 'calories', 'quantity', 'food_match', 'weight', 'protein', 'fat', 'carbohydrate', 'sugar', 'energy',
  'total_nutrients', 'nutrition_pic', 'notes', 'start_date', 'fiber', 'icon_type', 'icon_name', 'icon_unicode',
  'reminder_id_index',
] as const;

const meals = ['breakfast', 'lunch', 'dinner', 'snack'] as const;
const mealEmojis = ['🥞', '🥗', '🍽️', '🍎'];

/** "Breakfast" for 1, '' for foods without a meal. */
export const mealName = (meal: unknown): string => {
  const key = meals[Number(meal) - 1];
  return key ? translations[key] : '';
};

/** "🥞" for 1, undefined for foods without a meal. */
export const mealEmoji = (meal: unknown): string | undefined => mealEmojis[Number(meal) - 1];

/** Requests may contain a food as a list of its values. */
const toFoodObject = (food: SentNutrition | (string | number | null)[]): SentNutrition =>
  Array.isArray(food)
    ? (Object.fromEntries(
        fieldsOfFoodList.map((field, place) => [field, food[place]]),
      ) as unknown as SentNutrition)
    : food;

/**
 * Returns the fields that have the same name in logs and requests. The nutrients are those of the whole
 * amount eaten.
 */
const sharedFoodFields = (food: Omit<SentNutrition, 'name' | 'food_match'> | NutritionLogItem) => ({
  calories: food.calories,
  protein: food.protein,
  fat: food.fat,
  carbohydrate: food.carbohydrate,
  fiber: food.fiber,
  sugar: food.sugar,
  energy: food.energy,
  quantity: food.quantity,
  weight: food.weight,
  micros: food.micros ?? null,
  total_nutrients: food.total_nutrients || 0,
  reminder_id_index: food.reminder_id_index ?? null,
  ...reminderDayFieldOf(food),
  nutrition_pic: food.nutrition_pic,
  start_date: food.start_date,
});

/** The fields that grow with the number of servings. Logs store them for all servings, plans for one. */
const nutrientFields = ['calories', 'protein', 'fat', 'carbohydrate', 'fiber'] as const;
export type NutrientField = (typeof nutrientFields)[number];
type FoodNutrients = Pick<NutritionLogItem, NutrientField | 'quantity'>;
/** Nutrients as plans store them: some may be numbers, or missing. */
type KnownNutrients = Partial<Record<NutrientField, number | string | null>> &
  Pick<FoodNutrients, 'quantity'>;

/** Returns the number of servings, which defaults to one. */
export const servingsOf = ({ quantity }: Pick<NutritionLogItem, 'quantity'>): number =>
  parseAmount(quantity) || 1;

const multiplyNutrients = (food: KnownNutrients, factor: number): Record<NutrientField, string> =>
  Object.fromEntries(
    nutrientFields.map((field) => [field, plainAmount(parseAmount(food[field]) * factor)]),
  ) as Record<NutrientField, string>;

export const nutrientsPerServing = (food: FoodNutrients): Record<NutrientField, string> =>
  multiplyNutrients(food, 1 / servingsOf(food));

/** Returns the nutrients for another number of servings. */
export const withServings = (food: KnownNutrients, quantity: string): FoodNutrients => ({
  ...multiplyNutrients(food, servingsOf({ quantity }) / servingsOf(food)),
  quantity,
});

/** Returns the nutrients after some were changed. `changes` are those of one serving. */
export const withServingNutrients = (
  food: FoodNutrients,
  changes: Partial<Record<NutrientField, string>>,
): FoodNutrients => ({
  ...multiplyNutrients({ ...nutrientsPerServing(food), ...changes, quantity: '' }, servingsOf(food)),
  quantity: food.quantity,
});

/** Returns one serving of the plan's food, with its nutrients. */
function plannedServingOf({ nutri_info }: Pick<PlanItem, 'nutri_info'>) {
  const { calories, protein, fat, carb: carbohydrate, fiber, micros } = nutri_info || {};
  const serving = { calories, protein, fat, carbohydrate, fiber, quantity: '1' };
  return { ...withServings(serving, '1'), micros: micros || null };
}

/** True for factors of the day's meals, which belong to no food. */
export const isMealFactor = ({ category_id }: Factor): boolean => Number(category_id) === 102;

/** Returns the nutrients of the whole amount eaten, as numbers. */
const eatenNutrientsOf = (food: NutritionLogItem) => ({
  calories: parseAmount(food.calories),
  protein: parseAmount(food.protein),
  fat: parseAmount(food.fat),
  carbohydrate: parseAmount(food.carbohydrate),
  fiber: parseAmount(food.fiber),
});

export const nutrition: LogKind<NutritionLogItem> & ItemEntryRules<NutritionLogItem> = {
  // The field `total_nutrients` stores the answered reminder.
  ...createAnswerListAccess({
    list: 'nutrition_data',
    name: 'food',
    time: 'date_time',
    reminder: 'total_nutrients',
  }),
  value: () => '',
  start: ({ start_date }) => start_date,
  isTicked: true,
  linkedFields: [[...nutrientFields, 'sugar', 'energy', 'quantity', 'micros']],

  empty: (time) => ({
    food: '',
    calories: '0',
    protein: '0',
    fat: '0',
    carbohydrate: '0',
    fiber: '0',
    sugar: '0',
    energy: '0',
    quantity: '0',
    foodMatch: '0',
    weight: mealSlot(time),
    total_nutrients: 0,
    nutrition_pic: null,
    notes: '',
    start_date: time,
  }),
  mapping: createListMapping<SentNutrition | (string | number | null)[], NutritionLogItem>(
    'nutrition_data',
    'nutritions',
    {
      toLog(sent, ids, place) {
        const food = toFoodObject(sent);
        return {
          ...ids,
          ...iconFieldsOf(food),
          ...sharedFoodFields(food),
          id: entryIdOf(food, place),
          food: food.name,
          foodMatch: food.food_match ?? (food as { foodMatch?: string }).foodMatch,
          notes: food.notes ?? '',
          date_time: food.start_date,
        };
      },
      toRequest: (food) => ({
        ...iconFieldsOf(food),
        ...sharedFoodFields(food),
        id: serviceIdOf(food),
        name: food.food,
        food_match: food.foodMatch,
        notes: trimNotes(food.notes),
      }),
    },
  ),
  startField: 'start_date',
  fromItem: ({ type_name, nutri_info, icon_type, icon_name, icon_unicode }) => ({
    food: type_name,
    ...plannedServingOf({ nutri_info }),
    icon_type,
    icon_name,
    icon_unicode,
  }),
  /** Stores the nutrients of one serving in the plan. */
  toItem(food, { nutri_info }) {
    const { carbohydrate: carb, ...values } = nutrientsPerServing(food);
    return { nutri_info: { ...nutri_info, ...values, carb, micros: food.micros ?? '' } };
  },
  answer: (reminder) => ({
    food: reminder.plan_name,
    ...plannedServingOf(reminder),
    ...reminderIconOf(reminder),
  }),

  step: {
    event: 's_nutrition',
    shortcut: 'JournalNutrition',
    question: 'checkin_ask_nutrition',
    isLooseFactor: isMealFactor,
    rowText: (eatenFoods) => joinWithCommas(eatenFoods.map(({ food }) => itemTitle('nutrition', food))),
  },
  describe(food, log) {
    const { icon_type, icon_name, quantity } = food;
    const numbers = eatenNutrientsOf(food);
    const micros = multiplyMicronutrients((food.micros || {}) as MicronutrientMap, servingsOf(food));
    const hasNutrients = [...Object.values(numbers), Object.keys(micros).length].some((count) => count > 0);
    const servings = servingsOf(food) !== 1 && plural('serving_count', parseAmount(quantity));
    const amounts = [servings, nutrientText(numbers)].filter(Boolean).join(' · ');
    const details = [mealName(food.weight), amounts].filter(Boolean);
    return {
      ...(Number(icon_type) === 2 && icon_name ? { picture: icon_name } : describeEmoji(food)),
      name: itemTitle('nutrition', food.food),
      ...(numbers.calories > 0 ? { value: energyText(numbers.calories) } : !amounts && tickMark),
      time: firstValidTime(food.start_date, food.date_time, log.date_time),
      details: details.map((text) => ({ text })),
      ...(hasNutrients && { nutrients: { values: numbers, micros } }),
      ...describeNotes(food.notes),
    };
  },
  // 0 means unknown, and must not lower an average.
  numbers: (food) =>
    Object.fromEntries(Object.entries(eatenNutrientsOf(food)).filter(([, amount]) => amount > 0)),
  history: { title: 'jnutrition', summary: summarizeFoods, total: getFoodTotal },
};
