import { mealName, mealEmoji } from '@/domain/logKinds/nutrition';

/** The meals by their number, in the order of the day. */
export const mealOptions = () =>
  [1, 2, 3, 4].map((key) => ({ key, label: mealName(key), emoji: mealEmoji(key) }));

/** About when each is eaten, by its number. */
export const mealClocks: Record<number, string> = {
  1: '08:00:00',
  2: '13:00:00',
  3: '19:00:00',
  4: '21:00:00',
};
