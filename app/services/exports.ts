import { files } from '@/platform/files';
import { sharing } from '@/platform/sharing';
import type { Shared } from '@/platform/sharing.types';
import { session } from './data';
import { removeFiles } from './removeFiles';

/** What other apps get to see. */
const sharedName = 'wenlock-export.csv';

/** The exports of the person who is signed in. */
async function prefixOfPerson(): Promise<string> {
  const user = await session.storedUser();
  if (!user) throw new Error('Nobody is signed in');
  return `export-${user.user_id}-`;
}

/** Not at a sign-out: the list of exports is there again at the next sign-in. */
export const forgetExports = async (): Promise<void> => removeFiles('documents', await prefixOfPerson());

/** Keeps the text as a file of its own, for the list of exports. */
export async function keepExport(text: string): Promise<void> {
  await files.write(`${await prefixOfPerson()}${Date.now()}.csv`, text);
}

/**
 * Hands it to another app, which may read it at any time: the file stays until the next one takes its place, or the
 * person signs out.
 */
export async function shareExport(text: string, title: string): Promise<Shared> {
  return sharing.file(await files.write(sharedName, text, 'cache'), { title });
}
