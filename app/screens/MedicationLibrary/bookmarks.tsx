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

export const allBookmarks = (): LibraryRow[] => listBookmarks(record(apiEndpoints.GET_BOOKMARKS));

/** The medication of an address that names its kind and number. */
export const medicationNamed = (named: Pick<LibraryRow, 'kind' | 'id'>): LibraryRow | undefined =>
  [...allBookmarks(), ...catalogue(apiEndpoints.GET_ALL_MEDICINE)].find((row) =>
    isSameMedication(row, named),
  );

export const bookmarkOf = (row: LibraryRow): LibraryRow | undefined =>
  allBookmarks().find((bookmark) => isSameMedication(bookmark, row));

export function keep(row: LibraryRow, notes?: string): void {
  void saveBookmark(row, notes);
  showToast(fill(translations.Added_to_Bookmark_list, { name: displayName(row.name) }));
}

function letGo(bookmark: LibraryRow): void {
  void removeBookmark(bookmark);
  const undo = () => void saveBookmark(bookmark, bookmark.notes ?? '');
  showToast(translations.Removed_from_Bookmarks, {
    action: { text: translations.today_undo, onPress: undo },
  });
}

interface BookmarkButtonProps {
  row: LibraryRow;
  on?: 'card' | 'bare';
  /** What a page does before it keeps one; without it, the bookmark is made at once. */
  onKeep?: () => void;
}

/** Keeps a medication among the bookmarks, and takes it out again. */
export const BookmarkButton = observer(({ row, on, onKeep = () => keep(row) }: BookmarkButtonProps) => {
  const bookmark = bookmarkOf(row);
  const name = displayName(row.name);
  return (
    <IconButton
      icon="bookmark"
      on={on}
      filled={bookmark !== undefined}
      label={fill(bookmark ? translations.bookmark_remove : translations.Bookmark, { name })}
      onPress={bookmark ? () => letGo(bookmark) : onKeep}
    />
  );
});
