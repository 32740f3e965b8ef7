import { plural } from '@/i18n/plural';
import { commaText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { timeOf } from '../basics/dates';
import { itemTitle } from '../catalogues/displayName';
import { doseAmount, doseText } from '../basics/doses';
import { energyText, foods, foodTotal, nutrientText } from './summaries';
import { multipliedBy, type MicronutrientMap } from '../catalogues/nutrients';
import type { Factor, NutritionLogItem, PlanItem, SentNutrition } from '../records/records';
import { iconsOf } from './answering';
import { listed } from './holding';
import { asList, icons, keptId, reminderDay, sentId, trimmed } from './travelling';
import type { LogKind, OfItems } from './types';
import { emojiOf, firstTime, notesOf, tick } from './wording';

/** The meal that a time of day belongs to: breakfast until noon, then lunch, dinner, and a late snack from eight. */
export function mealSlot(time: string): 1 | 2 | 3 | 4 {
  const hour = timeOf(time).getHours();
  if (hour < 12) return 1;
  if (hour < 16) return 2;
  return hour < 20 ? 3 : 4;
}

// prettier-ignore
const foodValues = [
  'name', 'calories', 'quantity', 'food_match', 'weight', 'protein', 'fat', 'carbohydrate', 'sugar', 'energy',
  'total_nutrients', 'nutrition_pic', 'notes', 'start_date', 'fiber', 'icon_type', 'icon_name', 'icon_unicode',
  'reminder_id_index',
] as const;

const meals = ['breakfast', 'lunch', 'dinner', 'snack'] as const;
const mealSigns = ['🥞', '🥗', '🍽️', '🍎'];

/** "Breakfast" for 1; nothing for a food of no meal. */
export const mealName = (meal: unknown): string => {
  const key = meals[Number(meal) - 1];
  return key ? translations[key] : '';
};

/** "🥞" for 1; nothing for a food of no meal. */
export const mealSign = (meal: unknown): string | undefined => mealSigns[Number(meal) - 1];

/** A food may also travel as a list of its values. */
const foodRecord = (food: SentNutrition | (string | number | null)[]): SentNutrition =>
  Array.isArray(food)
    ? (Object.fromEntries(foodValues.map((field, place) => [field, food[place]])) as unknown as SentNutrition)
    : food;

/** What both forms call by the same name. Nutrients are those of the whole amount eaten. */
const eaten = (food: Omit<SentNutrition, 'name' | 'food_match'> | NutritionLogItem) => ({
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
  ...reminderDay(food),
  nutrition_pic: food.nutrition_pic,
  start_date: food.start_date,
});

/** What servings multiply. Logs keep it for all of them; cards and plans for one. */
const multiplied = ['calories', 'protein', 'fat', 'carbohydrate', 'fiber'] as const;
export type FoodValue = (typeof multiplied)[number];
type Eaten = Pick<NutritionLogItem, FoodValue | 'quantity'>;
/** Plans hold numbers too, and may lack some. */
type Known = Partial<Record<FoodValue, number | string | null>> & Pick<Eaten, 'quantity'>;

/** How many servings; where nobody said it, one. */
export const servingsOf = ({ quantity }: Pick<NutritionLogItem, 'quantity'>): number =>
  doseAmount(quantity) || 1;

const valuesOf = (food: Known, factor: number): Record<FoodValue, string> =>
  Object.fromEntries(
    multiplied.map((field) => [field, doseText(doseAmount(food[field]) * factor)]),
  ) as Record<FoodValue, string>;

/** The values of one serving. */
export const ofOneServing = (food: Eaten): Record<FoodValue, string> => valuesOf(food, 1 / servingsOf(food));

/** Another number of servings: those of one stay as they were. */
export const withServings = (food: Known, quantity: string): Eaten => ({
  ...valuesOf(food, servingsOf({ quantity }) / servingsOf(food)),
  quantity,
});

/** Values that were given for one serving. */
export const withValues = (food: Eaten, ofOne: Partial<Record<FoodValue, string>>): Eaten => ({
  ...valuesOf({ ...ofOneServing(food), ...ofOne, quantity: '' }, servingsOf(food)),
  quantity: food.quantity,
});

/** One serving, with all that the plan knows of it. */
function asPlanned({ nutri_info }: Pick<PlanItem, 'nutri_info'>) {
  const { calories, protein, fat, carb: carbohydrate, fiber, micros } = nutri_info || {};
  const ofOne = { calories, protein, fat, carbohydrate, fiber, quantity: '1' };
  return { ...withServings(ofOne, '1'), micros: micros || null };
}

/** Those chosen for the day's meals stand among the loose ones. */
export const isOfMeal = ({ category_id }: Factor): boolean => Number(category_id) === 102;

const nutrientsOf = (food: NutritionLogItem) => ({
  calories: doseAmount(food.calories),
  protein: doseAmount(food.protein),
  fat: doseAmount(food.fat),
  carbohydrate: doseAmount(food.carbohydrate),
  fiber: doseAmount(food.fiber),
});

export const nutrition: LogKind<NutritionLogItem> & OfItems<NutritionLogItem> = {
  // A food keeps its reminder where its nutrients once were.
  ...listed({ list: 'nutrition_data', name: 'food', time: 'date_time', reminder: 'total_nutrients' }),
  value: () => '',
  start: ({ start_date }) => start_date,
  isTicked: true,
  together: [[...multiplied, 'sugar', 'energy', 'quantity', 'micros']],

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
  travels: asList<SentNutrition | (string | number | null)[], NutritionLogItem>(
    'nutrition_data',
    'nutritions',
    {
      kept(sent, holder, place) {
        const food = foodRecord(sent);
        return {
          ...holder,
          ...icons(food),
          ...eaten(food),
          id: keptId(food, place),
          food: food.name,
          foodMatch: food.food_match ?? (food as { foodMatch?: string }).foodMatch,
          notes: food.notes ?? '',
          date_time: food.start_date,
        };
      },
      sent: (food) => ({
        ...icons(food),
        ...eaten(food),
        id: sentId(food),
        name: food.food,
        food_match: food.foodMatch,
        notes: trimmed(food.notes),
      }),
    },
  ),
  startIn: 'start_date',
  ofItem: ({ type_name, nutri_info, icon_type, icon_name, icon_unicode }) => ({
    food: type_name,
    ...asPlanned({ nutri_info }),
    icon_type,
    icon_name,
    icon_unicode,
  }),
  forItem(food, { nutri_info }) {
    const { carbohydrate: carb, ...values } = ofOneServing(food);
    return { nutri_info: { ...nutri_info, ...values, carb, micros: food.micros ?? '' } };
  },
  answer: (reminder) => ({ food: reminder.plan_name, ...asPlanned(reminder), ...iconsOf(reminder) }),

  step: {
    event: 's_nutrition',
    shortcut: 'JournalNutrition',
    question: 'checkin_ask_nutrition',
    isLooseFactor: isOfMeal,
    line: (eatenFoods) => commaText(eatenFoods.map(({ food }) => itemTitle('nutrition', food))),
  },
  words(food, log) {
    const { icon_type, icon_name, quantity } = food;
    const numbers = nutrientsOf(food);
    const micros = multipliedBy((food.micros || {}) as MicronutrientMap, servingsOf(food));
    const hasNutrients = [...Object.values(numbers), Object.keys(micros).length].some((count) => count > 0);
    const servings = servingsOf(food) !== 1 && plural('serving_count', doseAmount(quantity));
    const amounts = [servings, nutrientText(numbers)].filter(Boolean).join(' · ');
    const details = [mealName(food.weight), amounts].filter(Boolean);
    return {
      ...(Number(icon_type) === 2 && icon_name ? { picture: icon_name } : emojiOf(food)),
      name: itemTitle('nutrition', food.food),
      ...(numbers.calories > 0 ? { value: energyText(numbers.calories) } : !amounts && tick),
      time: firstTime(food.start_date, food.date_time, log.date_time),
      details: details.map((text) => ({ text })),
      ...(hasNutrients && { nutrients: { values: numbers, micros } }),
      ...notesOf(food.notes),
    };
  },
  // A 0 says that nobody knows: it is no part of an average.
  numbers: (food) => Object.fromEntries(Object.entries(nutrientsOf(food)).filter(([, amount]) => amount > 0)),
  history: { title: 'jnutrition', summary: foods, total: foodTotal },
};
