import translations from '@/i18n/translations';

/** The meals by their number, in the order of the day. */
export const mealOptions = () => [
  { key: 1, label: translations.breakfast, emoji: '🥞' },
  { key: 2, label: translations.lunch, emoji: '🥗' },
  { key: 3, label: translations.dinner, emoji: '🍽️' },
  { key: 4, label: translations.snack, emoji: '🍎' },
];
