/*
 * Keeps the cached bookmarks in step with a request by taking the page's old row out of its list
 * and, if it is still saved, adding the new row at the end.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import type { Id } from '../records/records';
import { sameId } from '../basics/same';
import type { WriteRule } from '../records/writes';

interface BookmarkRequest {
  supp_id: Id;
  /** 1: drug, 2: supplement. */
  type: 1 | 2;
  notes: string;
  is_saved: 0 | 1;
}

/** Sets the bookmark's state instead of toggling it, so that two phones that save the same page agree. */
const saveBookmark: WriteRule<BookmarkRequest> = {
  // A drug and a supplement may share an id, so the type is part of the name.
  touches: ({ type, supp_id }) => [`bookmark ${type} ${supp_id}`],
  apply(records, { data: { supp_id: id, type, notes, is_saved }, local }) {
    const bookmarks = records.get(apiEndpoints.GET_BOOKMARKS);
    const list = type === 2 ? 'supp' : 'med';
    const rows = bookmarks?.[list] ?? [];
    const known = rows.find((row) => sameId(row.id, id));
    const others = rows.filter((row) => row !== known);
    // Later spreads win: the request's id and notes override `local`, which overrides the cached
    // row. With `is_saved` 0, the old row is simply not added back.
    const saved = is_saved ? [{ ...known, ...local, id, el_id: id, notes }] : [];
    records.set(apiEndpoints.GET_BOOKMARKS, {
      supp: [],
      med: [],
      ...bookmarks,
      [list]: [...others, ...saved],
    });
  },
};

export const libraryWrites: Record<string, WriteRule> = { [apiEndpoints.SAVE_BOOKMARK]: saveBookmark };
