import { apiEndpoints } from '@/config/apiEndpoints';
import { photoHash } from '@/domain/basics/photoNames';
import type { Id } from '../records';
import { sentAs, type RecordForm, type StoredFields } from './form';

const fields = {
  name: sentAs<string>('name'),
  /** "YYYY-MM-DD" */
  date: sentAs<string>('date'),
  notes: sentAs<string>('notes'),
  /** The pages, as pictures. */
  images: sentAs<string[]>('imagesArray'),
};

export interface LabReport extends StoredFields<typeof fields> {
  id: Id;
  archive?: number;
}

/**
 * The pages that a phone has added and removed. Only these are sent, as another phone may have added some,
 * too.
 */
export interface PageChanges {
  added: string[];
  /** The hashes of the removed pictures. */
  removed: string[];
}

const hashesOf = (pages: readonly string[]) => new Set(pages.map(photoHash));

/**
 * Returns the pages that were added and removed between two versions, or undefined if there are none. A
 * new order is no change.
 */
export function findPageChanges(
  before: readonly string[] = [],
  after: readonly string[] = [],
): PageChanges | undefined {
  const [knownHashes, remainingHashes] = [hashesOf(before), hashesOf(after)];
  const added = after.filter((page) => !knownHashes.has(photoHash(page)));
  const removed = [...knownHashes].filter((hash) => !remainingHashes.has(hash));
  return added.length + removed.length > 0 ? { added, removed } : undefined;
}

/** Adds new pages at the end, and removes others. Known pages stay where they are. */
export function applyPageChanges(pages: readonly string[] = [], changes?: PageChanges): string[] {
  if (!changes) return [...pages];
  const knownHashes = hashesOf(pages);
  return [
    ...pages.filter((page) => !changes.removed.includes(photoHash(page))),
    ...changes.added.filter((page) => !knownHashes.has(photoHash(page))),
  ];
}

/** Joins two changes of the pages, the later one second. Pages that were added again aren't removed. */
function joinPageChanges(first: PageChanges, second: PageChanges): PageChanges {
  const addedAgain = hashesOf(second.added);
  return {
    added: applyPageChanges(first.added, second),
    removed: [...new Set([...first.removed.filter((hash) => !addedAgain.has(hash)), ...second.removed])],
  };
}

const save = { path: apiEndpoints.CREATE_LABS };

export const labReport: RecordForm<LabReport> = {
  listKey: apiEndpoints.GET_ALL_LABS,
  id: 'id',
  fields,
  create: save,
  edit: save,
  localId: 'local_id',
  sentId: 'id',
  removal: { path: 'api/tbl_lab_report/archive_lab_report', id: 'id' },
  deleted: 'archive',
  // Edits only send the pages that have changed.
  extraFields: ({ images }, isNew, before) =>
    isNew ? {} : { imagesArray: undefined, pages: before && findPageChanges(before.images, images) },
  applyChange: ({ pages }, known) => (pages ? { images: applyPageChanges(known?.images, pages) } : {}),
  joinChanges: ({ pages: first }, { pages: second }) =>
    first ? { pages: second ? joinPageChanges(first, second) : first } : {},
  defaults: () => ({ notes: '', images: [], archive: 0 }),
  name: 'name',
  day: 'date',
  display: { title: 'labs_header', color: 'labs', icon: '🧪' },
};
