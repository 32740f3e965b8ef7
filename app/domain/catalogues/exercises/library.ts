import type { Exercise } from '@/domain/records/catalogueRecords';
import type { ExerciseTexts } from '@/i18n/exercises';
import { translationsOfName } from '@/i18n/lists/translatedNames';
import { joinWithCommas } from '@/i18n/punctuation';
import { displayName } from '../displayName';
import { exerciseRows, type ExerciseRow } from './catalogue';

const byId = new Map(exerciseRows.map((row) => [row.id, row]));

export const findExercise = (id: unknown): ExerciseRow | undefined => byId.get(Number(id));

/** Returns the exercise's name in the user's language. */
export const exerciseTitle = ({ name }: ExerciseRow): string => displayName(name);

/** Returns the exercise in the form in which the service sends it. */
export function createExercise(texts: ExerciseTexts, row: ExerciseRow): Exercise {
  const { intro, steps, benefits } = texts.exercises[row.id as keyof ExerciseTexts['exercises']];
  return {
    id: row.id,
    title: exerciseTitle(row),
    muscle_group: row.muscle_group,
    primer: intro,
    equipment: joinWithCommas(row.equipment.map((thing) => texts.equipment[thing])),
    steps: steps.join('\n'),
    benefits,
    variations: joinWithCommas(row.variations.map((id) => byId.get(id)!.name)),
    img: null,
    images: null,
  };
}

/** Splits a text into its names, without empty ones. */
export const splitNames = (text: string | null | undefined, separator = ','): string[] =>
  (text ?? '')
    .split(separator)
    .map((part) => part.trim())
    .filter(Boolean);

/** Returns the names of the exercise's muscles in the language of the texts. */
export const muscleNames = (texts: ExerciseTexts, { muscle_group }: Exercise): string[] =>
  splitNames(muscle_group).map((name) => (texts.muscles as Record<string, string>)[name] ?? name);

/** Ignores upper case, hyphens and extra spaces. */
const normalizeTitle = (title: string): string =>
  title.toLowerCase().replaceAll('-', ' ').replace(/\s+/g, ' ').trim();

/** Finds the exercise with the name of an activity, in any loaded language. */
export function findExerciseByTitle(title: string | null | undefined): ExerciseRow | undefined {
  const wanted = normalizeTitle(title ?? '');
  return exerciseRows.find(({ name }) =>
    [name, ...translationsOfName(name)].some((known) => normalizeTitle(known) === wanted),
  );
}

const maxRelated = 10;

/** Finds up to 10 other exercises that train one of the same muscles. */
export function findRelatedExercises({ id, muscle_group }: Exercise): ExerciseRow[] {
  const muscles = splitNames(muscle_group);
  const isRelated = (row: ExerciseRow) =>
    row.id !== id && muscles.some((name) => row.muscle_group.includes(name));
  return exerciseRows.filter(isRelated).slice(0, maxRelated);
}

/** Finds the exercises that an exercise names as its variations. */
export const findVariations = ({ id, variations }: Exercise): ExerciseRow[] => {
  const found = splitNames(variations).map(findExerciseByTitle);
  return [...new Set(found)].filter((row): row is ExerciseRow => !!row && row.id !== id);
};
