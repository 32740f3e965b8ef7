import { mealName, mealEmoji } from '@/domain/logKinds/nutrition';

/** Returns the options for choosing a meal, in the order of the day. */
export const mealOptions = () =>
  [1, 2, 3, 4].map((key) => ({ key, label: mealName(key), emoji: mealEmoji(key) }));

/** The usual time of each meal, by its number. */
export const usualMealTimes: Record<number, string> = {
  1: '08:00:00',
  2: '13:00:00',
  3: '19:00:00',
  4: '21:00:00',
};
