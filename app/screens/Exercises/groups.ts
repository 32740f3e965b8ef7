import translations, { fill, type TextKey } from '@/i18n/translations';

/** The exercise groups, with their names and the exercise whose picture is shown. */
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

/**
 * Returns "Leg" for "Legs", as in "Leg Exercises". Other languages use the group's name unchanged:
 * "Exercícios: Costas".
 */
export const singularGroupName = (group: string): string =>
  translations.getLanguage() === 'en' ? groupName(group).replace(/s$/, '') : groupName(group);

/** Returns the title for an exercise's page: "Leg Exercise", or "Others". */
export const groupTitle = (group: string): string =>
  group === 'Others'
    ? groupName(group)
    : fill(translations.exercise_of_group, { group: singularGroupName(group) });
