import { createExercise, findExercise } from '@/domain/catalogues/exercises/library';
import english from '@/i18n/en/exercises';
import type { Write } from './types';

/** Returns an exercise of the library in English. The app itself has the texts in all languages. */
export const readExercise: Write = (_account, { exercise_id }) => {
  const row = findExercise(exercise_id);
  if (!row) return { data: null };
  const exercise = createExercise(english, row);
  return { data: { ...exercise, steps: `${exercise.steps}\n${english.stops[row.stop]}` } };
};
