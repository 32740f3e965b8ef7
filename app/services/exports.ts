import type { Id } from '@/domain/records/records';
import { files } from '@/platform/files';
import { sharing } from '@/platform/sharing';
import type { Shared } from '@/platform/sharing.types';
import { session } from './data';
import { removeFiles } from './removeFiles';

/** A file that the person has made of their logs. */
export interface KeptExport {
  uri: string;
  madeAt: Date;
  /** How many entries it holds. */
  entries: number;
  /** The plan that they are of, where it was one alone: a child's, for its doctor. */
  plan?: Id;
}

/** What other apps get to see, behind the time at which it was made. */
const sharedName = '-tovalune-export.csv';

/** The exports of the person who is signed in. */
async function prefixOfPerson(): Promise<string> {
  const user = await session.storedUser();
  if (!user) throw new Error('Nobody is signed in');
  return `export-${user.user_id}-`;
}

/** Not at a sign-out: the list of exports is there again at the next sign-in. */
export const forgetExports = async (): Promise<void> => removeFiles('documents', await prefixOfPerson());

/** Keeps the text as a file of its own. Its name says what the list of exports shows. */
export async function keepExport(text: string, entries: number, plan?: Id): Promise<void> {
  const said = [Date.now(), entries, plan].filter((part) => part !== undefined);
  await files.write(`${await prefixOfPerson()}${said.join('-')}.csv`, text);
}

/** The newest first. */
export async function keptExports(): Promise<KeptExport[]> {
  const prefix = await prefixOfPerson();
  const own = (await files.list('documents')).filter(({ name }) => name.startsWith(prefix));
  return own
    .map(({ uri, name }) => {
      const [time, entries = 0, plan] = name.slice(prefix.length).match(/\d+/g)!.map(Number);
      return { uri, madeAt: new Date(time), entries, plan };
    })
    .sort((one, other) => Number(other.madeAt) - Number(one.madeAt));
}

/** Pictures that were shared. They go when nobody reads them any more: on Android that may be long after the share. */
export async function removeSharedPictures(): Promise<void> {
  const pictures = (await files.list('cache')).filter(({ name }) => !name.endsWith(sharedName));
  await Promise.all(pictures.map(({ uri }) => files.remove(uri)));
}

/**
 * Hands a copy to another app, which may read it at any time: it stays until the next one takes its place, or the person
 * signs out.
 */
export async function shareExport({ uri, madeAt }: KeptExport, title: string): Promise<Shared> {
  const text = await files.read(uri);
  if (text === null) return 'failed';
  const earlier = (await files.list('cache')).filter(({ name }) => name.endsWith(sharedName));
  await Promise.all(earlier.map((copy) => files.remove(copy.uri)));
  return sharing.file(await files.write(`${Number(madeAt)}${sharedName}`, text, 'cache'), { title });
}
