import { files } from '@/platform/files';
import { sharing } from '@/platform/sharing';
import type { Shared } from '@/platform/sharing.types';
import { session } from './data';

/** What other apps get to see. */
const sharedName = 'wenlock-export.csv';

/** The exports of the person who is signed in. */
async function prefixOfPerson(): Promise<string> {
  const user = await session.storedUser();
  if (!user) throw new Error('Nobody is signed in');
  return `export-${user.user_id}-`;
}

/** Keeps the text as a file of its own, for the list of exports. */
export async function keepExport(text: string): Promise<void> {
  await files.write(`${await prefixOfPerson()}${Date.now()}.csv`, text);
}

/** Hands it to another app, which may read it at any time: the file stays until the next one takes its place. */
export async function shareExport(text: string, title: string): Promise<Shared> {
  return sharing.file(await files.write(sharedName, text, 'cache'), { title });
}
