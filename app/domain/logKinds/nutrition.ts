import { timeOf } from '../dates';
import { displayName } from '../displayName';
import { doseAmount, shownAmount } from '../doses';
import { energyText, foods, foodTotal, nutrientText } from '../logHistory/summaries';
import type { NutritionLogItem, SentNutrition } from '../records';
import { iconsOf } from './answering';
import { listed } from './holding';
import { asList, icons, keptId, sentId, trimmed } from './travelling';
import type { LogKind } from './types';
import { emojiOf, firstTime, list, notesOf, tick } from './wording';

/** The meal that a time of day belongs to: breakfast until noon, then lunch, dinner, and a late snack from eight. */
function mealSlot(time: string): 1 | 2 | 3 | 4 {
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
  nutrition_pic: food.nutrition_pic,
  start_date: food.start_date,
});

const nutrientsOf = (food: NutritionLogItem) => ({
  calories: doseAmount(food.calories),
  protein: doseAmount(food.protein),
  fat: doseAmount(food.fat),
  carbohydrate: doseAmount(food.carbohydrate),
  fiber: doseAmount(food.fiber),
});

export const nutrition: LogKind<NutritionLogItem> = {
  // A food keeps its reminder where its nutrients once were.
  ...listed({ list: 'nutrition_data', name: 'food', time: 'date_time', reminder: 'total_nutrients' }),
  value: () => '',
  start: ({ start_date }) => start_date,
  isTicked: true,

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
  ofItem: ({ type_name, icon_type, icon_unicode }) => ({
    food: type_name,
    quantity: '1',
    icon_type,
    icon_unicode,
  }),
  answer: (reminder) => ({ food: reminder.plan_name, quantity: '1', ...iconsOf(reminder) }),

  step: {
    shortcut: 'JournalNutrition',
    question: 'checkin_ask_nutrition',
    line: (eatenFoods) => list(eatenFoods.map(({ food }) => displayName(food))),
  },
  words(food, log) {
    const { icon_type, icon_name, quantity } = food;
    const numbers = nutrientsOf(food);
    const servings = doseAmount(quantity) > 1 && `${shownAmount(quantity)} ×`;
    const details = [servings, nutrientText(numbers)].filter(Boolean).join(' · ');
    return {
      ...(Number(icon_type) === 2 && icon_name ? { picture: icon_name } : emojiOf(food)),
      name: displayName(food.food),
      ...(numbers.calories > 0 ? { value: energyText(numbers.calories) } : !details && tick),
      time: firstTime(food.start_date, food.date_time, log.date_time),
      details: details ? [{ text: details }] : [],
      ...notesOf(food.notes),
    };
  },
  numbers: nutrientsOf,
  history: { title: 'jnutrition', summary: foods, total: foodTotal },
};
