import { exerciseIn, exerciseRow } from '@/domain/catalogues/exercises/library';
import english from '@/i18n/en/exercises';
import type { Write } from './types';

/** One exercise of the library, in English: the app has its words in every language. Nothing changes. */
export const exerciseInfo: Write = (_account, { exercise_id }) => {
  const row = exerciseRow(exercise_id);
  if (!row) return { data: null };
  const exercise = exerciseIn(english, row);
  return { data: { ...exercise, steps: `${exercise.steps}\n${english.stops[row.stop]}` } };
};
