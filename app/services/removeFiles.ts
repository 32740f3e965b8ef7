import { files } from '@/platform/files';
import type { Place } from '@/platform/files.types';

/** Removes the app's files in a folder whose names begin with `prefix`. Without it, removes all of them. */
export async function removeFiles(place: Place, prefix = ''): Promise<void> {
  const found = (await files.list(place)).filter(({ name }) => name.startsWith(prefix));
  await Promise.all(found.map(({ uri }) => files.remove(uri)));
}
