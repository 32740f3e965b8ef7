import { doseAmount } from '../basics/doses';

type Value = number | string | null | undefined;

/** A food with the grams of one serving. */
interface Portion {
  carbohydrate?: Value;
  fat?: Value;
  protein?: Value;
  /** One without it. */
  servings?: number;
}

/** Kilocalories of a gram, and the colour of its share. */
const macros = {
  carbohydrate: { energy: 4, color: '#e79549' },
  fat: { energy: 9, color: '#8078c3' },
  protein: { energy: 4, color: '#5ca8e0' },
} as const;
type Macro = keyof typeof macros;

interface MacroShare {
  macro: Macro;
  color: string;
  /** Of all calories, from 0 to 1. */
  share: number;
}

/** What foods come to by their macros, in whole grams of a serving, and how it splits between them. */
export function macroCalories(foods: readonly Portion[]): { calories: number; shares: MacroShare[] } {
  const calories = (macro: Macro) =>
    foods.reduce(
      (sum, food) => sum + Math.trunc(doseAmount(food[macro])) * macros[macro].energy * (food.servings ?? 1),
      0,
    );
  const parts = (Object.keys(macros) as Macro[]).map((macro) => ({ macro, part: calories(macro) }));
  const total = parts.reduce((sum, { part }) => sum + part, 0);
  const shares = parts
    .filter(({ part }) => part > 0)
    .map(({ macro, part }) => ({ macro, color: macros[macro].color, share: part / total }));
  return { calories: total, shares };
}
