import { observer } from 'mobx-react';
import { useState } from 'react';
import { EmptyState } from '@/components/lists/EmptyState';
import { RecordList } from '@/components/lists/RecordList';
import type { Navigation } from '@/components/pages/navigation';
import { SharedPage } from '@/components/pages/SharedPage';
import { MedicationWarning } from '@/components/planItem/MedicationWarning';
import { dependentName, findDependent } from '@/domain/records/careTeam';
import type { LibraryRow } from '@/domain/records/catalogueRecords';
import type { Id } from '@/domain/records/records';
import translations, { fill } from '@/i18n/translations';
import { fetchSharedBookmarks } from '@/services/othersBookmarks';
import GlobalStore from '@/store/GlobalStore';
import { SharedRecords } from '@/store/SharedRecords';
import { MedicationRow } from './MedicationRow';

/** Creates the store that loads another user's bookmarks. They are kept in memory only. */
export const createSharedBookmarks = (dependent: Id | string) =>
  new SharedRecords<LibraryRow[]>(
    () => fetchSharedBookmarks(dependent),
    (rows) => rows,
  );

interface OthersBookmarksProps {
  /** The id of the other user's account. */
  dependent: Id | string;
  navigation: Navigation;
}

/** The library bookmarks that another user shares, read-only. */
export const OthersBookmarks = observer(({ dependent, navigation }: OthersBookmarksProps) => {
  const [shared] = useState(() => createSharedBookmarks(dependent));
  const person = findDependent({ dependents: GlobalStore.dependents }, dependent);
  const name = person ? dependentName(person) : translations.somebody;
  return (
    <SharedPage of={shared} userId={dependent} title={translations.others_bookmarks}>
      <RecordList
        groups={[{ data: shared.data ?? [] }]}
        keyOf={({ kind, id }) => `${kind} ${id}`}
        renderRow={(row) => (
          <MedicationRow
            row={row}
            onPress={() =>
              navigation.navigate('DrugSupplementsDetails', {
                kind: row.kind,
                id: row.id,
                drugDetails: row,
                dependent,
              })
            }
          />
        )}
        empty={<EmptyState emoji="🔖" title={fill(translations.others_no_bookmarks, { name })} />}
        footer={<MedicationWarning />}
      />
    </SharedPage>
  );
});
