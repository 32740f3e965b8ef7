import { observer } from 'mobx-react';
import { useDeferredValue, useMemo, useState } from 'react';
import { View } from 'react-native';
import { IconButton } from '@/components/buttons/Button';
import { EmptyState } from '@/components/lists/EmptyState';
import { MedicationPicture } from '@/components/pictures/MedicationPicture';
import type { Navigation, ScreenProps } from '@/components/pages/navigation';
import { RecordList } from '@/components/lists/RecordList';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { SearchBar } from '@/components/fields/SearchBar';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { Tile } from '@/components/look/Tile';
import { useSearch } from '@/components/fields/useSearch';
import { useSpokenCount } from '@/components/fields/useSpokenCount';
import { apiEndpoints } from '@/config/apiEndpoints';
import { displayName } from '@/domain/catalogues/displayName';
import type { LibraryRow } from '@/domain/records/catalogueRecords';
import { libraryRows } from '@/domain/catalogues/medicationLibrary';
import { matches, searchIndex } from '@/domain/catalogues/typeahead';
import { plural } from '@/i18n/plural';
import translations, { fill } from '@/i18n/translations';
import { searchLibrary } from '@/services/medicationLibrary';
import type { Asked } from '@/services/requestHelpers';
import { catalogue } from '@/store/catalogues';
import GlobalStore from '@/store/GlobalStore';
import { allBookmarks, BookmarkButton } from './bookmarks';

/** Fewer letters find too much for the service to be asked. */
const fewestLetters = 3;

const nothing: LibraryRow[] = [];

/** What is known of medications and supplements: looked up by any of their names, or kept as bookmarks. */
function DrugSupplements({ navigation, route }: ScreenProps<'DrugSupplements'>) {
  const styles = useStyles();
  const [text, setText] = useState(route.params?.drug_name ?? '');
  const search = useLibrary(text);
  const rows = text.trim() ? search.rows : allBookmarks();
  useSpokenCount(text.trim() && !search.isOpen ? rows.length : null);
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
        renderRow={(row) => <Medication row={row} navigation={navigation} />}
        isLoading={search.isOpen}
        empty={<NothingFound text={text.trim()} {...search} />}
        footer={
          <AppText type="note" style={styles.warning}>
            {translations.DrugInfoWarnignText}
          </AppText>
        }
      />
    </Screen>
  );
}
export default observer(DrugSupplements);

const titleOf = (text: string, rows: LibraryRow[]): string =>
  text.trim() ? plural('found_count', rows.length) : translations.saved_bookmarks;

/** What the phone knows shows with the first letter, and what the service finds joins it. */
function useLibrary(text: string) {
  const [outcome, setOutcome] = useState<Asked['outcome']>('answered');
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
  const { found, isSearching, isOpen } = useSearch(
    text.trim().length < fewestLetters ? undefined : ask,
    text,
    occasion,
  );
  const index = useMemo(() => searchIndex(known), [known]);
  const rows = useMemo(
    () => (wanted ? libraryRows(matches(index, wanted), found, wanted) : nothing),
    [index, found, wanted],
  );
  return { rows, isSearching, isOpen, outcome, tryAgain: () => setTries(tries + 1) };
}

interface MedicationProps {
  row: LibraryRow;
  navigation: Navigation;
}

const Medication = ({ row, navigation }: MedicationProps) => {
  const { id, name, kind, notes, desc, tradenames, dose_form, dose_color, pill_color } = row;
  const word = kind === 'supplement' ? translations.library_supplement : translations.library_drug;
  const others = tradenames?.split('_').filter(Boolean).join(', ');
  const about = [word, desc || others].filter(Boolean).join(' · ');
  return (
    <Row
      tile={
        <Tile tracker="adherence">
          <MedicationPicture form={dose_form} color={dose_color} colorName={pill_color} />
        </Tile>
      }
      name={displayName(name)}
      state={notes ? fill(translations.bookmark_notes, { notes }) : about}
      control={<BookmarkButton row={row} on="bare" />}
      onPress={() => navigation.navigate('DrugSupplementsDetails', { kind, id, drugDetails: row })}
    />
  );
};

interface NothingFoundProps {
  text: string;
  outcome: Asked['outcome'];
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
  warning: { textAlign: 'center', paddingHorizontal: space.m, paddingTop: space.s },
}));
