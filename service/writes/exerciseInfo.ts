import { exerciseIn, exerciseRow, stopText } from '@/domain/catalogues/exercises/library';
import { settingsKey } from './accountWrites';
import type { Write } from './types';

/** One exercise of the library, in the person's language. Nothing changes. */
export const exerciseInfo: Write = (account, { exercise_id }) => {
  const row = exerciseRow(exercise_id);
  if (!row) return { data: null };
  const language = account.get<Record<string, any>>('settings', settingsKey)?.user_lang;
  const exercise = exerciseIn(language, row);
  return { data: { ...exercise, steps: `${exercise.steps}\n${stopText(language, row)}` } };
};
