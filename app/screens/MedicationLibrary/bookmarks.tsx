import { observer } from 'mobx-react';
import { IconButton } from '@/components/buttons/Button';
import { showToast } from '@/components/sheets/Toast';
import { apiEndpoints } from '@/config/apiEndpoints';
import { displayName } from '@/domain/catalogues/displayName';
import type { LibraryRow } from '@/domain/records/catalogueRecords';
import { listBookmarks, isSameMedication } from '@/domain/catalogues/medicationLibrary';
import translations, { fill } from '@/i18n/translations';
import { removeBookmark, saveBookmark } from '@/services/medicationLibrary';
import { catalogue } from '@/store/catalogues';
import { record } from '@/store/records';

/** Returns the user's bookmarks: supplements first, then drugs. */
export const findBookmarks = (): LibraryRow[] => listBookmarks(record(apiEndpoints.GET_BOOKMARKS));

/** Finds a medication among the bookmarks and in the phone's catalogue. A link only has its kind and id. */
export const findMedicationByKey = (key: Pick<LibraryRow, 'kind' | 'id'>): LibraryRow | undefined =>
  [...findBookmarks(), ...catalogue(apiEndpoints.GET_ALL_MEDICINE)].find((row) => isSameMedication(row, key));

/** Returns the medication's bookmark with the user's note; undefined if it isn't bookmarked. */
export const findBookmark = (row: LibraryRow): LibraryRow | undefined =>
  findBookmarks().find((bookmark) => isSameMedication(bookmark, row));

/** Saves the bookmark with an optional note, and shows a toast. */
export function addBookmark(row: LibraryRow, notes?: string): void {
  void saveBookmark(row, notes);
  showToast(fill(translations.Added_to_Bookmark_list, { name: displayName(row.name) }));
}

/** Deletes the bookmark and offers to undo it. */
function deleteBookmark(bookmark: LibraryRow): void {
  void removeBookmark(bookmark);
  const undo = () => void saveBookmark(bookmark, bookmark.notes ?? '');
  showToast(translations.Removed_from_Bookmarks, {
    action: { text: translations.today_undo, onPress: undo },
  });
}

interface BookmarkButtonProps {
  row: LibraryRow;
  on?: 'card' | 'bare';
  /** Called in place of adding the bookmark, to ask for a note first. */
  onAdd?: () => void;
}

/** Adds a medication to the bookmarks, or removes it. */
export const BookmarkButton = observer(({ row, on, onAdd = () => addBookmark(row) }: BookmarkButtonProps) => {
  const bookmark = findBookmark(row);
  const name = displayName(row.name);
  return (
    <IconButton
      icon="bookmark"
      on={on}
      filled={bookmark !== undefined}
      label={fill(bookmark ? translations.bookmark_remove : translations.Bookmark, { name })}
      onPress={bookmark ? () => deleteBookmark(bookmark) : onAdd}
    />
  );
});
