import translations, { fill, type TextKey } from '@/i18n/translations';

/** The exercise groups: their names, and the exercise whose picture stands for them. */
const groups: Record<string, { name: TextKey; picture: number }> = {
  Abs: { name: 'exercise_group_abs', picture: 103 },
  Arms: { name: 'exercise_group_arms', picture: 201 },
  Back: { name: 'exercise_group_back', picture: 304 },
  Chest: { name: 'exercise_group_chest', picture: 401 },
  Legs: { name: 'exercise_group_legs', picture: 502 },
  Shoulders: { name: 'exercise_group_shoulders', picture: 602 },
  Cardio: { name: 'exercise_group_cardio', picture: 705 },
  Yoga: { name: 'exercise_group_yoga', picture: 801 },
  Others: { name: 'exercise_group_others', picture: 904 },
};

export const groupName = (group: string): string => translations[groups[group].name];
export const groupPicture = (group: string): number => groups[group].picture;
export const isGroup = (group: string): boolean => Object.hasOwn(groups, group);

/** "Leg" of "Legs", as in "Leg Exercises". Other languages name the group as it is: "Exercícios: Costas". */
export const groupWord = (group: string): string =>
  translations.getLanguage() === 'en' ? groupName(group).replace(/s$/, '') : groupName(group);

/** What an exercise's page is called: "Leg Exercise", and "Others" for what has no group of its own. */
export const groupTitle = (group: string): string =>
  group === 'Others' ? groupName(group) : fill(translations.exercise_of_group, { group: groupWord(group) });
