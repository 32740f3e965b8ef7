import { memo, useEffect, useId, useImperativeHandle, useRef, useState } from 'react';
import { Platform, View, useWindowDimensions, type Role } from 'react-native';
import { displayName } from '@/domain/catalogues/displayName';
import { unitText } from '@/domain/catalogues/measuredValues';
import { foundAs, isBegun, type TypeaheadItem } from '@/domain/catalogues/typeahead';
import { sameName } from '@/domain/basics/same';
import { amountText } from '@/domain/basics/doses';
import { commaText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { announce } from '@/platform/announce';
import { minWidthForWeekdays, useIsNarrow } from '../look/Flanked';
import { Icon } from '../look/Icon';
import { keyboardOpeningTime, useScrollIntoView } from '../look/useScrollIntoView';
import { Press } from '../buttons/Press';
import { SearchBar } from '../fields/SearchBar';
import { SteadyList } from '../lists/SteadyList';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { Tile } from '../look/Tile';
import { useStableCallback } from '../look/useStableCallback';
import { TypeaheadPicture } from './TypeaheadPicture';
import { isListed, Unknown, useListedRows, type Row } from './useListedRows';
import { keepsFocus, useListKeys } from './useListKeys';
import { useAnnounceCount } from '../fields/useAnnounceCount';

export type TypeaheadSource =
  | 'Supplement'
  | 'Nutrition'
  | 'Activity'
  | 'Fluid'
  | 'Therapy'
  | 'Measurement'
  | 'Symptoms'
  | 'city'
  | 'Chronic'
  | 'condition'
  | 'Vaccine'
  | 'Report'
  | 'Help';

export interface TypeaheadHandle {
  /** Empties the field. */
  clearField: () => void;
  /** Closes the list and the keyboard; the text stays. */
  clearFocus: () => void;
  /** Opens the list below the text, for a choice that is still to be made. */
  showList: () => void;
  doFocus: () => void;
}

interface TypeaheadProps<Item extends TypeaheadItem> {
  /** The catalogue. It may change while the person types, and may have thousands of rows. */
  items: readonly Item[];
  /** What is searched: it decides the pictures, the order and which names count. */
  source?: TypeaheadSource;
  placeholder?: string;
  /** A row was chosen, or a text that the catalogue lacks: that one has a name, a new id and `isTyped`. */
  onItemSelect: (item: TypeaheadItem) => void;
  onTextChange?: (text: string) => void;
  /** Looks beyond the phone for what is typed. See `useSearch`. */
  search?: (text: string) => Promise<readonly Item[]>;
  /** The keyboard's done key, with the text as it stands. While listed names hold that, it is not whole yet. */
  onSubmitEditing?: (text: string) => void;
  /** Names that are whole although the catalogue lacks them, as those that a plan has already. */
  isKnown?: (text: string) => boolean;
  /** Whether the list is open, for a screen that makes room for it. */
  listShown?: (isOpen: boolean) => void;
  /** A choice empties the field, for screens that collect several. Otherwise its name stays there. */
  clearField?: boolean;
  /** What the field begins with. */
  defaultValue?: string;
  autoFocus?: boolean;
  on?: 'ground' | 'card';
  /** In the field: another way to a name, such as a photo. */
  control?: React.ReactNode;
  ref?: React.Ref<TypeaheadHandle>;
}

/** Whoever typed "pulse" reads that below "Heart Rate". */
const sayOtherNames: readonly TypeaheadSource[] = ['Supplement', 'Measurement'];

const rowHeight = 60;
/** Questions, and all names on an enlarged page, take as many lines as they need. */
const tallRow = 90;
const useIsTall = (source?: TypeaheadSource) => useIsNarrow(minWidthForWeekdays) || source === 'Help';

/** A search field over a catalogue: the list below it narrows with every letter, and offers to add what is missing. */
export function Typeahead<Item extends TypeaheadItem>(props: TypeaheadProps<Item>) {
  const { items, source, search, clearField, onItemSelect, onTextChange, listShown, ref } = props;
  const styles = useStyles();
  const id = useId();
  const screen = useWindowDimensions();
  const isTall = useIsTall(source);
  const whole = useRef<View>(null);
  const bringInSight = useScrollIntoView();
  const [text, setText] = useState(props.defaultValue ?? '');
  const [isOpen, setOpen] = useState(false);
  /** What the arrow keys have come to. It stays that one when answers change the list. */
  const [marked, setMarked] = useState<Row | null>(null);

  const listedRows = useListedRows({ items, source, search, text, marked });
  const { rows, wanted, active } = listedRows;

  useAnnounceCount(isOpen && wanted ? rows.filter(isListed).length : null);

  useEffect(() => {
    if (!isOpen) return;
    const timer = setTimeout(() => bringInSight(whole.current), keyboardOpeningTime);
    return () => clearTimeout(timer);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- each time it opens
  }, [isOpen]);

  const open = (opens: boolean) => {
    if (opens === isOpen) return;
    setOpen(opens);
    setMarked(null);
    listShown?.(opens);
  };
  const type = (typed: string) => {
    setText(typed);
    setMarked(null);
    open(typed.trim() !== '');
    onTextChange?.(typed);
  };
  const { input, list, leave, waitForChoice, onBlur, comboBox } = useListKeys({
    id,
    isOpen,
    active,
    count: rows.length,
    mark: (place) => setMarked(rows[place]),
    open,
  });
  const choose = (row: Row) => {
    const item = listedRows.itemOf(row);
    setText(clearField ? '' : nameOf(item, source));
    leave();
    // The empty field says nothing of it.
    if (clearField) announce(nameOf(item, source));
    onItemSelect(item);
  };
  useImperativeHandle(ref, () => ({
    clearField: () => setText(''),
    clearFocus: leave,
    showList: () => open(true),
    doFocus: () => input.current?.focus(),
  }));

  /** "metop" may be any of several: the list waits for a choice, also while the keyboard goes. */
  const submit = () => {
    if (isOpen && rows[active]) return choose(rows[active]);
    if (!props.isKnown?.(text) && isBegun(text, listedRows.foundNow())) return waitForChoice();
    if (props.onSubmitEditing) {
      props.onSubmitEditing(text);
      setText('');
    }
    open(false);
  };
  const chooseRow = useStableCallback(choose);
  const hasRows = rows.length > 0;
  const height = Math.min(rows.length * (isTall ? tallRow : rowHeight), Math.round(screen.height / 2.6));

  return (
    <View ref={whole} collapsable={false} style={styles.whole}>
      <SearchBar
        value={text}
        placeHolder={props.placeholder}
        onChangeText={type}
        onSubmitEditing={submit}
        // In a browser a press opens the list: the focus also comes back by itself, when a question closes.
        onFocus={() => (Platform.OS !== 'web' || props.autoFocus) && open(hasRows)}
        onBlur={onBlur}
        inputRef={input}
        autoFocus={props.autoFocus}
        on={props.on}
        busy={listedRows.isSearching}
        control={props.control}
        input={comboBox}
      />
      {isOpen && hasRows && (
        <View {...keepsFocus} style={[styles.list, { height }]}>
          <View style={styles.fills}>
            <SteadyList
              role={'listbox' as Role}
              id={`${id}list`}
              aria-label={props.placeholder}
              ref={list}
              data={rows}
              extraData={`${active} ${wanted}`}
              keyExtractor={keyOf}
              keyboardShouldPersistTaps="handled"
              nestedScrollEnabled
              // Every letter brings other rows: those far out of sight would hold it up.
              drawDistance={rowHeight}
              // Not a stop for the Tab key: on the way there the list would close.
              tabIndex={-1}
              renderItem={({ item, index: place }) => (
                <TypeaheadRow
                  row={item}
                  source={source}
                  text={source && sayOtherNames.includes(source) ? wanted : ''}
                  id={`${id}${place}`}
                  isActive={place === active}
                  onPress={chooseRow}
                />
              )}
            />
          </View>
        </View>
      )}
    </View>
  );
}

const keyOf = (row: Row, place: number) => (row instanceof Unknown ? 'new' : `${row.id}-${place}`);

interface TypeaheadRowProps {
  row: Row;
  source?: TypeaheadSource;
  /** What was typed, where a name that was found by another one shows that, too. */
  text: string;
  id: string;
  isActive: boolean;
  onPress: (row: Row) => void;
}

const TypeaheadRow = memo(function TypeaheadRow(props: TypeaheadRowProps) {
  const { row, source, text, id, isActive, onPress } = props;
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  const isTall = useIsTall(source);
  const isNew = row instanceof Unknown;
  const name = isNew ? fill(translations.add_named, { name: row.text }) : nameOf(row, source);
  const measure = isNew ? '' : measureOf(row, name, source);
  const beside = measure !== '' && <AppText type="note">{measure}</AppText>;
  const found = !isNew && foundAs(row, text);
  const other = isNew ? undefined : (row.note ?? (found && !sameName(found, name) && found));
  return (
    <Press
      shade
      role="option"
      id={id}
      tabIndex={-1}
      aria-label={[name, other, source === 'Measurement' && measure].filter(Boolean).join(', ')}
      aria-selected={isActive}
      onPress={() => onPress(row)}
      style={[styles.row, isTall && styles.high, isActive && styles.active]}
    >
      {isNarrow ? null : isNew ? (
        <Tile size={36}>
          <Icon name="plus" size={18} color="link" />
        </Tile>
      ) : (
        <TypeaheadPicture item={row} source={source} />
      )}
      <View style={styles.fills}>
        <AppText
          type="row"
          color={isNew ? 'link' : undefined}
          numberOfLines={isTall ? undefined : other ? 1 : 2}
        >
          {name}
        </AppText>
        {other && (
          <AppText type="note" numberOfLines={isTall ? undefined : 1}>
            {other}
          </AppText>
        )}
        {isNarrow && beside}
      </View>
      {!isNarrow && beside}
    </Press>
  );
});

/** What a food has, and in which unit something is measured, unless its name says that: 38 of one are a lack in another. */
function measureOf({ calories, unit }: TypeaheadItem, name: string, source?: TypeaheadSource): string {
  if (source === 'Nutrition') return amountText(Math.trunc(Number(calories) || 0), 'kcal');
  const measure = source === 'Measurement' ? unitText(unit) : '';
  return [')', '）'].some((end) => name.endsWith(measure + end)) ? '' : measure;
}

function nameOf(item: TypeaheadItem, source?: TypeaheadSource): string {
  if (source === 'Help') return item.name;
  const name = source === 'Nutrition' ? item.name : displayName(item.name);
  return source === 'city' && item.country ? commaText([name, item.country]) : name;
}

const useStyles = themedStyles(({ colors, radius, space }) => ({
  whole: { gap: space.s },
  list: {
    borderRadius: radius.card,
    backgroundColor: colors.card,
    boxShadow: colors.shadow,
    borderWidth: 1,
    borderColor: colors.line,
    overflow: 'hidden',
  },
  fills: { flex: 1 },
  row: {
    height: rowHeight,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.m,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  // A name over several lines needs more.
  high: { height: 'auto', minHeight: rowHeight, paddingVertical: space.s },
  active: { backgroundColor: colors.tint },
}));
