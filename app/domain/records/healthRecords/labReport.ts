import { apiEndpoints } from '@/config/apiEndpoints';
import { photoNumber } from '@/domain/basics/photoNames';
import type { Id } from '../records';
import { sent, type RecordForm, type Stored } from './form';

const fields = {
  name: sent<string>('name'),
  /** "YYYY-MM-DD" */
  date: sent<string>('date'),
  notes: sent<string>('notes'),
  /** Its pages. */
  images: sent<string[]>('imagesArray'),
};

export interface LabReport extends Stored<typeof fields> {
  id: Id;
  archive?: number;
}

/** What one phone has done to a report's pages, while another one may have added some. */
export interface PageChanges {
  added: string[];
  /** By the numbers of their pictures. */
  removed: string[];
}

const numbersOf = (pages: readonly string[]) => new Set(pages.map(photoNumber));

/** What makes the later pages of the earlier ones; nothing when they are the same. */
export function pageChanges(before: readonly string[] = [], after: readonly string[] = []) {
  const [known, left] = [numbersOf(before), numbersOf(after)];
  const added = after.filter((page) => !known.has(photoNumber(page)));
  const removed = [...known].filter((number) => !left.has(number));
  return added.length + removed.length > 0 ? { added, removed } : undefined;
}

/** New pages follow the others. Those that are there already stay where they are. */
export function withPages(pages: readonly string[] = [], changes?: PageChanges): string[] {
  if (!changes) return [...pages];
  const known = numbersOf(pages);
  return [
    ...pages.filter((page) => !changes.removed.includes(photoNumber(page))),
    ...changes.added.filter((page) => !known.has(photoNumber(page))),
  ];
}

function bothChanges(first: PageChanges, second: PageChanges): PageChanges {
  const back = numbersOf(second.added);
  return {
    added: withPages(first.added, second),
    removed: [...new Set([...first.removed.filter((number) => !back.has(number)), ...second.removed])],
  };
}

const save = { path: apiEndpoints.CREATE_LABS };

export const labReport: RecordForm<LabReport> = {
  cached: apiEndpoints.GET_ALL_LABS,
  id: 'id',
  fields,
  create: save,
  edit: save,
  localId: 'local_id',
  sentId: 'id',
  removal: { path: 'api/tbl_lab_report/archive_lab_report', id: 'id' },
  gone: 'archive',
  // A change of a word doesn't bring all pages along.
  alsoSent: ({ images }, isNew, before) =>
    isNew ? {} : { imagesArray: undefined, pages: before && pageChanges(before.images, images) },
  follows: ({ pages }, known) => (pages ? { images: withPages(known?.images, pages) } : {}),
  joined: ({ pages: first }, { pages: second }) =>
    first ? { pages: second ? bothChanges(first, second) : first } : {},
  made: () => ({ notes: '', images: [], archive: 0 }),
  name: 'name',
  day: 'date',
  words: { title: 'labs_header', color: 'labs', icon: '🧪' },
};
