import { parseAmount } from '../basics/doses';

type Value = number | string | null | undefined;

/** A food, with the grams of each macronutrient in one serving. */
interface FoodPortion {
  carbohydrate?: Value;
  fat?: Value;
  protein?: Value;
  /** The number of servings. If missing, it is 1. */
  servings?: number;
}

/** The kilocalories of a gram, and the colour of the share. */
const macroTable = {
  carbohydrate: { energy: 4, color: '#e79549' },
  fat: { energy: 9, color: '#8078c3' },
  protein: { energy: 4, color: '#5ca8e0' },
} as const;
type Macro = keyof typeof macroTable;

interface MacroShare {
  macro: Macro;
  color: string;
  /** The share of all calories, from 0 to 1. */
  share: number;
}

/**
 * Computes the calories of foods from whole grams of their macronutrients, and the share of each
 * macronutrient.
 */
export function macroCalories(foods: readonly FoodPortion[]): { calories: number; shares: MacroShare[] } {
  const calories = (macro: Macro) =>
    foods.reduce(
      (sum, food) =>
        sum + Math.trunc(parseAmount(food[macro])) * macroTable[macro].energy * (food.servings ?? 1),
      0,
    );
  const parts = (Object.keys(macroTable) as Macro[]).map((macro) => ({ macro, calories: calories(macro) }));
  const total = parts.reduce((sum, { calories }) => sum + calories, 0);
  const shares = parts
    .filter(({ calories }) => calories > 0)
    .map(({ macro, calories }) => ({ macro, color: macroTable[macro].color, share: calories / total }));
  return { calories: total, shares };
}
