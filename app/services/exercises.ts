import { exerciseInfoKey } from '@/domain/records/storedRecords';
import { journal } from './data';
import { requestHelpers } from './requestHelpers';

/**
 * Fetches and caches an exercise that isn't built in, or the service's picture of one, unless it is
 * cached already. Resolves to "known" if it is in the cache then, and to "unknown" if the service
 * doesn't have it.
 */
export async function fetchExerciseInfo(id: unknown): Promise<'known' | 'unknown' | 'failed'> {
  const key = exerciseInfoKey(id);
  if (journal.get(key)?.id) return 'known';
  const answer = await requestHelpers.postWithoutUpdatedData('api/store/get_exercise_info', {
    exercise_id: Number(id),
  });
  if (!answer) return 'failed';
  const exercise = answer.data?.data;
  if (!exercise?.id) return 'unknown';
  await journal.change('server', (tx) => tx.set(key, exercise));
  return 'known';
}
