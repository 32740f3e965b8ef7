import type { Exercise } from '@/domain/catalogues/exercises/library';
import { journal } from './data';
import { requestHelpers } from './requestHelpers';

/** Where the phone keeps what the service has told about an exercise. */
export const exerciseInfoKey = (id: unknown): string => `/api/store/get_exercise_info/${id}`;

/** Asks the service once for an exercise: for a picture of its own, and for one that the app doesn't know. */
export async function fetchExerciseInfo(id: unknown): Promise<'known' | 'unknown' | 'failed'> {
  const key = exerciseInfoKey(id);
  if (journal.get<Exercise>(key)?.id) return 'known';
  const answer = await requestHelpers.postWithoutUpdatedData('api/store/get_exercise_info', {
    exercise_id: Number(id),
  });
  if (!answer) return 'failed';
  const exercise = answer.data?.data;
  if (!exercise?.id) return 'unknown';
  await journal.change('server', (changes) => changes.set(key, exercise));
  return 'known';
}
