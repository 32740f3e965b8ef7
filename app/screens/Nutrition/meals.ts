import { mealName } from '@/domain/logKinds/nutrition';

/** The meals by their number, in the order of the day. */
export const mealOptions = () =>
  ['🥞', '🥗', '🍽️', '🍎'].map((emoji, place) => ({ key: place + 1, label: mealName(place + 1), emoji }));
