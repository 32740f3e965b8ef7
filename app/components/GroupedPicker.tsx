import { useMemo, useState } from 'react';
import { View } from 'react-native';
import type { TrackerColor } from '@/config/palette';
import translations, { fill } from '@/i18n/translations';
import { EmptyState } from './EmptyState';
import { RecordList, type RecordGroup } from './RecordList';
import { Row } from './Row';
import { SearchBar } from './SearchBar';
import { themedStyles } from './theme';

export interface Choice {
  key: string | number;
  name: string;
  state?: string;
  emoji?: string;
  tile?: React.ReactNode;
}

interface GroupedPickerProps<Item extends Choice> {
  groups: readonly RecordGroup<Item>[];
  /** The chosen keys. */
  chosen: readonly Item['key'][];
  /** Called with the row that was pressed; the owner adds or removes it. */
  onPress: (item: Item) => void;
  /** One answer only, in place of as many as one likes. */
  single?: boolean;
  placeholder?: string;
  tracker?: TrackerColor;
  header?: React.ReactElement;
  /** For a search that found nothing: adds what was typed. */
  onAdd?: (text: string) => void;
}

/** Many choices under headings, with a search above them. It scrolls on its own, like `RecordList`. */
export function GroupedPicker<Item extends Choice>(props: GroupedPickerProps<Item>) {
  const { groups, chosen, onPress, single, placeholder, tracker, header, onAdd } = props;
  const styles = useStyles();
  const [text, setText] = useState('');
  const wanted = text.trim().toLowerCase();
  const shown = useMemo(
    () =>
      groups.map((group) => ({
        ...group,
        data: group.data.filter(({ name }) => name.toLowerCase().includes(wanted)),
      })),
    [groups, wanted],
  );
  const marks = new Set(chosen);
  const renderRow = (item: Item) => (
    <Row
      name={item.name}
      state={item.state}
      emoji={item.emoji}
      tile={item.tile}
      tracker={tracker}
      {...(single ? { choice: marks.has(item.key) } : { mark: marks.has(item.key) })}
      onPress={() => onPress(item)}
    />
  );
  return (
    <View style={styles.whole}>
      <View style={styles.search}>
        <SearchBar value={text} placeHolder={placeholder} onChangeText={setText} />
      </View>
      <RecordList
        groups={shown}
        keyOf={(item) => item.key}
        renderRow={renderRow}
        extraData={chosen}
        header={header}
        empty={
          wanted ? (
            <EmptyState
              icon="search"
              title={fill(translations.nothing_found, { text: text.trim() })}
              subTitle={translations.nothing_found_hint}
              btnText={onAdd && fill(translations.add_named, { name: text.trim() })}
              btnPress={onAdd && (() => onAdd(text.trim()))}
            />
          ) : undefined
        }
      />
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  whole: { flex: 1 },
  search: { paddingHorizontal: space.l, paddingBottom: space.s },
}));
