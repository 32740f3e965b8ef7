import { observer } from 'mobx-react';
import { useDeferredValue, useMemo, useState } from 'react';
import { View } from 'react-native';
import { IconButton } from '@/components/buttons/Button';
import { EmptyState } from '@/components/lists/EmptyState';
import type { Navigation, ScreenProps } from '@/components/pages/navigation';
import { RecordList } from '@/components/lists/RecordList';
import { Screen } from '@/components/pages/Screen';
import { MedicationWarning } from '@/components/planItem/MedicationWarning';
import { SearchBar } from '@/components/fields/SearchBar';
import { themedStyles } from '@/components/look/theme';
import { useSearch } from '@/components/fields/useSearch';
import { useAnnounceCount } from '@/components/fields/useAnnounceCount';
import { apiEndpoints } from '@/config/apiEndpoints';
import type { LibraryRow } from '@/domain/records/catalogueRecords';
import { createLibraryIndex, mergeLibraryRows } from '@/domain/catalogues/medicationLibrary';
import { findMatches } from '@/domain/catalogues/typeahead';
import { plural } from '@/i18n/plural';
import translations, { fill } from '@/i18n/translations';
import { searchLibrary } from '@/services/medicationLibrary';
import type { RequestResult } from '@/services/requestHelpers';
import { catalogue } from '@/store/catalogues';
import GlobalStore from '@/store/GlobalStore';
import { findBookmarks, BookmarkButton } from './bookmarks';
import { MedicationRow } from './MedicationRow';
import { OthersBookmarks } from './OthersBookmarks';

/** Shorter texts search only the phone's catalogue: the service would find too much. */
const minSearchLength = 3;

const noRows: LibraryRow[] = [];

/** The library of medications and supplements, or the bookmarks that another user shares. */
export default function DrugSupplements({ navigation, route }: ScreenProps<'DrugSupplements'>) {
  const { dependent, drug_name = '' } = route.params ?? {};
  if (dependent === undefined) return <Library initialText={drug_name} navigation={navigation} />;
  return <OthersBookmarks key={dependent} dependent={dependent} navigation={navigation} />;
}

interface LibraryProps {
  /** The initial search text. */
  initialText: string;
  navigation: Navigation;
}

/** The search of the library. Without a search text, it lists the user's bookmarks. */
const Library = observer(({ initialText, navigation }: LibraryProps) => {
  const styles = useStyles();
  const [text, setText] = useState(initialText);
  const search = useLibrarySearch(text);
  const rows = text.trim() ? search.rows : findBookmarks();
  useAnnounceCount(text.trim() && !search.isLoading ? rows.length : null);
  return (
    <Screen
      back
      scroll={false}
      title={translations.medical_library}
      actions={
        text !== '' && (
          <IconButton icon="bookmark" label={translations.saved_bookmarks} onPress={() => setText('')} />
        )
      }
    >
      <View style={styles.search}>
        <SearchBar
          value={text}
          placeHolder={translations.SearchofDrugorsupplement}
          onChangeText={setText}
          busy={search.isSearching}
        />
      </View>
      <RecordList
        groups={[{ title: listTitle(text, rows), data: rows }]}
        keyOf={({ kind, id }) => `${kind} ${id}`}
        extraData={text}
        renderRow={(row) => (
          <MedicationRow
            row={row}
            searchText={text}
            control={<BookmarkButton row={row} on="bare" />}
            onPress={() =>
              navigation.navigate('DrugSupplementsDetails', { kind: row.kind, id: row.id, drugDetails: row })
            }
          />
        )}
        isLoading={search.isLoading}
        empty={<NothingFound text={text.trim()} {...search} />}
        footer={<MedicationWarning />}
      />
    </Screen>
  );
});

/** "12 results", or the title of the bookmarks if there is no search text. */
const listTitle = (text: string, rows: LibraryRow[]): string =>
  text.trim() ? plural('found_count', rows.length) : translations.saved_bookmarks;

/**
 * Searches the phone's catalogue at once, and adds the results of the service later. Asks the service
 * only for texts of at least three letters.
 */
function useLibrarySearch(text: string) {
  const [outcome, setOutcome] = useState<RequestResult['outcome']>('answered');
  const [retryCount, setRetryCount] = useState(0);
  const catalogueRows = catalogue(apiEndpoints.GET_ALL_MEDICINE);
  const deferredText = useDeferredValue(text.trim());
  const searchService = async (searchText: string) => {
    const answer = await searchLibrary(searchText);
    setOutcome(answer.outcome);
    return answer.rows;
  };
  // Search again when the connection is back or the user retries.
  const retryKey = `${GlobalStore.isConnected} ${retryCount}`;
  const { found, isSearching, isPending } = useSearch(
    text.trim().length < minSearchLength ? undefined : searchService,
    text,
    retryKey,
  );
  const index = useMemo(() => createLibraryIndex(catalogueRows), [catalogueRows]);
  const rows = useMemo(
    () => (deferredText ? mergeLibraryRows(findMatches(index, deferredText), found, deferredText) : noRows),
    [index, found, deferredText],
  );
  return { rows, isSearching, isLoading: isPending, outcome, tryAgain: () => setRetryCount(retryCount + 1) };
}

interface NothingFoundProps {
  text: string;
  outcome: RequestResult['outcome'];
  tryAgain: () => void;
}

/** Replaces an empty list: there are no bookmarks, nothing matches `text`, or the search failed. */
const NothingFound = ({ text, outcome, tryAgain }: NothingFoundProps) => {
  if (!text) {
    return (
      <EmptyState
        emoji="🔖"
        title={translations.No_Bookmarks_Found}
        subTitle={translations.no_bookmarks_hint}
      />
    );
  }
  if (outcome === 'answered') {
    return (
      <EmptyState
        emoji="🔎"
        title={fill(translations.nothing_found, { text })}
        subTitle={translations.nothing_found_hint}
      />
    );
  }
  const isOffline = outcome === 'offline';
  return (
    <EmptyState
      icon={isOffline ? 'offline' : 'warning'}
      title={isOffline ? translations.no_internet_lable : translations.Something_Went_Wrong}
      subTitle={isOffline ? translations.connect_to_the_internet : undefined}
      btnText={translations.retry}
      btnPress={tryAgain}
    />
  );
};

const useStyles = themedStyles(({ space }) => ({
  search: { paddingHorizontal: space.l, paddingVertical: space.xs, marginBottom: space.s },
}));
