import { exerciseInfoKey } from '@/domain/records/storedRecords';
import { journal } from './data';
import { requestHelpers } from './requestHelpers';

/** Asks the service once for an exercise: for a picture of its own, and for one that the app doesn't know. */
export async function fetchExerciseInfo(id: unknown): Promise<'known' | 'unknown' | 'failed'> {
  const key = exerciseInfoKey(id);
  if (journal.get(key)?.id) return 'known';
  const answer = await requestHelpers.postWithoutUpdatedData('api/store/get_exercise_info', {
    exercise_id: Number(id),
  });
  if (!answer) return 'failed';
  const exercise = answer.data?.data;
  if (!exercise?.id) return 'unknown';
  await journal.change('server', (changes) => changes.set(key, exercise));
  return 'known';
}
