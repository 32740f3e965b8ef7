import { mealName } from '@/domain/logKinds/nutrition';

/** The meals by their number, in the order of the day. */
export const mealOptions = () =>
  ['🥞', '🥗', '🍽️', '🍎'].map((emoji, place) => ({ key: place + 1, label: mealName(place + 1), emoji }));

/** About when each is eaten, by its number. */
export const mealClocks: Record<number, string> = {
  1: '08:00:00',
  2: '13:00:00',
  3: '19:00:00',
  4: '21:00:00',
};
