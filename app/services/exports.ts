import type { DateRange } from '@/domain/basics/dateRange';
import type { Id } from '@/domain/records/records';
import { files } from '@/platform/files';
import { sharing } from '@/platform/sharing';
import type { Shared } from '@/platform/sharing.types';
import { session } from './data';
import { removeFiles } from './removeFiles';

/** An export of the user's logs. */
export interface StoredExport {
  uri: string;
  madeAt: Date;
  /** The number of entries. */
  entries: number;
  /** The days that were exported. Earlier versions didn’t store them. */
  range?: DateRange;
  /** The plan, if the export contains only one. */
  plan?: Id;
}

/** The file name that other apps see, after the time of the export. */
const sharedName = '-tovalune-export.csv';

/** Returns how the file names of the signed-in user's exports begin. Throws if nobody is signed in. */
async function getExportPrefix(): Promise<string> {
  const user = await session.storedUser();
  if (!user) throw new Error('Nobody is signed in');
  return `export-${user.user_id}-`;
}

/** Deletes the user's exports. Don't call it at sign-out: they are listed again after the next sign-in. */
export const deleteExports = async (): Promise<void> => removeFiles('documents', await getExportPrefix());

/** Stores an export, a CSV text. The file's name has the facts for the list of exports. */
export async function storeExport(
  text: string,
  entryCount: number,
  { from, to }: DateRange,
  planId?: Id,
): Promise<void> {
  const days = [from, to].map((day) => day.replaceAll('-', ''));
  const facts = [Date.now(), entryCount, ...days, planId].filter((part) => part !== undefined);
  await files.write(`${await getExportPrefix()}${facts.join('-')}.csv`, text);
}

/** Returns the user's exports, newest first. */
export async function listExports(): Promise<StoredExport[]> {
  const prefix = await getExportPrefix();
  const exportFiles = (await files.list('documents')).filter(({ name }) => name.startsWith(prefix));
  return exportFiles
    .map(({ uri, name }) => {
      const [time, entries, ...others] = name.slice(prefix.length).match(/\d+/g)!;
      const [from, to, plan] = others.length > 1 ? others : ['', '', ...others];
      const toDay = (digits: string) => digits.replace(/(....)(..)(..)/, '$1-$2-$3');
      return {
        uri,
        madeAt: new Date(Number(time)),
        entries: Number(entries),
        range: to ? { from: toDay(from), to: toDay(to) } : undefined,
        plan: plan ? Number(plan) : undefined,
      };
    })
    .sort((a, b) => Number(b.madeAt) - Number(a.madeAt));
}

/**
 * Deletes the copies of pictures that were made for other apps, but not those of exports. Don't call it
 * right after sharing: on Android, the other app may read them much later.
 */
export async function removeSharedPictures(): Promise<void> {
  const pictures = (await files.list('cache')).filter(({ name }) => !name.endsWith(sharedName));
  await Promise.all(pictures.map(({ uri }) => files.remove(uri)));
}

/**
 * Shares a copy of an export. The copy stays until the next export is shared or the user signs out, as the
 * other app may read it late.
 */
export async function shareExport({ uri, madeAt }: StoredExport, dialogTitle: string): Promise<Shared> {
  const text = await files.read(uri);
  if (text === null) return 'failed';
  const earlier = (await files.list('cache')).filter(({ name }) => name.endsWith(sharedName));
  await Promise.all(earlier.map((copy) => files.remove(copy.uri)));
  return sharing.file(await files.write(`${Number(madeAt)}${sharedName}`, text, 'cache'), { dialogTitle });
}
