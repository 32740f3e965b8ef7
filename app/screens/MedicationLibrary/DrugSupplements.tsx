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
import { allBookmarks, BookmarkButton } from './bookmarks';
import { Medication } from './Medication';
import { OthersBookmarks } from './OthersBookmarks';

/** Fewer letters find too much for the service to be asked. */
const fewestLetters = 3;

const nothing: LibraryRow[] = [];

/** What is known of medications and supplements, or what somebody whom the person looks after has saved of them. */
export default function DrugSupplements({ navigation, route }: ScreenProps<'DrugSupplements'>) {
  const { dependent, drug_name = '' } = route.params ?? {};
  if (dependent === undefined) return <Library first={drug_name} navigation={navigation} />;
  return <OthersBookmarks key={dependent} dependent={dependent} navigation={navigation} />;
}

interface LibraryProps {
  /** What is looked for first. */
  first: string;
  navigation: Navigation;
}

/** Looked up by any of their names, or kept as bookmarks. */
const Library = observer(({ first, navigation }: LibraryProps) => {
  const styles = useStyles();
  const [text, setText] = useState(first);
  const search = useLibrary(text);
  const rows = text.trim() ? search.rows : allBookmarks();
  useAnnounceCount(text.trim() && !search.isOpen ? rows.length : null);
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
        groups={[{ title: titleOf(text, rows), data: rows }]}
        keyOf={({ kind, id }) => `${kind} ${id}`}
        extraData={text}
        renderRow={(row) => (
          <Medication
            row={row}
            text={text}
            control={<BookmarkButton row={row} on="bare" />}
            onPress={() =>
              navigation.navigate('DrugSupplementsDetails', { kind: row.kind, id: row.id, drugDetails: row })
            }
          />
        )}
        isLoading={search.isOpen}
        empty={<NothingFound text={text.trim()} {...search} />}
        footer={<MedicationWarning />}
      />
    </Screen>
  );
});

const titleOf = (text: string, rows: LibraryRow[]): string =>
  text.trim() ? plural('found_count', rows.length) : translations.saved_bookmarks;

/** What the phone knows shows with the first letter, and what the service finds joins it. */
function useLibrary(text: string) {
  const [outcome, setOutcome] = useState<RequestResult['outcome']>('answered');
  const [tries, setTries] = useState(0);
  const known = catalogue(apiEndpoints.GET_ALL_MEDICINE);
  const wanted = useDeferredValue(text.trim());
  const ask = async (typed: string) => {
    const answer = await searchLibrary(typed);
    setOutcome(answer.outcome);
    return answer.rows;
  };
  // When the connection is back, it is asked again.
  const occasion = `${GlobalStore.isConnected} ${tries}`;
  const { found, isSearching, isPending } = useSearch(
    text.trim().length < fewestLetters ? undefined : ask,
    text,
    occasion,
  );
  const index = useMemo(() => createLibraryIndex(known), [known]);
  const rows = useMemo(
    () => (wanted ? mergeLibraryRows(findMatches(index, wanted), found, wanted) : nothing),
    [index, found, wanted],
  );
  return { rows, isSearching, isOpen: isPending, outcome, tryAgain: () => setTries(tries + 1) };
}

interface NothingFoundProps {
  text: string;
  outcome: RequestResult['outcome'];
  tryAgain: () => void;
}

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
