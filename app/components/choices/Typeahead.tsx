import { memo, useDeferredValue, useEffect, useId, useImperativeHandle, useRef, useState } from 'react';
import { Platform, View, useWindowDimensions, type Role } from 'react-native';
import { displayName } from '@/domain/catalogues/displayName';
import { unitText } from '@/domain/catalogues/measurementValues';
import {
  findMatchingOtherName,
  isPartOfListedNames,
  type TypeaheadItem,
} from '@/domain/catalogues/typeahead';
import { hasTypedAmount } from '@/domain/catalogues/typedItem';
import { sameName } from '@/domain/basics/same';
import { amountText } from '@/domain/basics/doses';
import { toLatinDigits } from '@/i18n/numbers';
import { joinWithCommas } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { announce } from '@/platform/announce';
import { minWidthForWeekdays, useIsNarrow } from '../look/Flanked';
import { Icon } from '../look/Icon';
import { keyboardOpeningTime, useScrollIntoView } from '../look/useScrollIntoView';
import { Press } from '../buttons/Press';
import { useMistakeIn, type Mistakes } from '../fields/mistakes';
import { SearchBar } from '../fields/SearchBar';
import { SafeFlashList } from '../lists/SafeFlashList';
import { showToast } from '../sheets/Toast';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { Tile } from '../look/Tile';
import { useStableCallback } from '../look/useStableCallback';
import { TypeaheadPicture } from './TypeaheadPicture';
import { isListed, NewEntry, useListedRows, type Row } from './useListedRows';
import { keepFieldFocus, useListKeys } from './useListKeys';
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
  /** Closes the list and the keyboard, but keeps the text. */
  clearFocus: () => void;
  /** Opens the list below the text. */
  showList: () => void;
  doFocus: () => void;
}

/** What choosing a row logs, in the user's words. */
export interface LoggedChoice {
  name: string;
  /** "40 mg" */
  amount: string;
}

interface TypeaheadProps<Item extends TypeaheadItem> {
  /** The catalogue. It may have thousands of items and may change while the user types. */
  items: readonly Item[];
  /** The kind of catalogue. Determines pictures, sorting and which names are searched. */
  source?: TypeaheadSource;
  placeholder?: string;
  /**
   * Called with the chosen item. If the catalogue lacks the text, the item has the text as its name, a new id
   * and `isTyped`. `text` is what the user has typed: "prednisone 40 mg".
   */
  onItemSelect: (item: TypeaheadItem, text: string) => void;
  /** Returns the name and the amount that `onItemSelect` will log. Undefined if no amount was typed. */
  preview?: (item: TypeaheadItem, text: string) => LoggedChoice | undefined;
  onTextChange?: (text: string) => void;
  /** Searches online. See `useSearch`. */
  search?: (text: string) => Promise<readonly Item[]>;
  /** Called with the text on Enter, unless the text is only the beginning of a listed name. */
  onSubmitEditing?: (text: string) => void;
  /** True for names that are complete although the catalogue lacks them, such as those in the plan. */
  isKnown?: (text: string) => boolean;
  /** Gets a mistake while the field has a value, such as "sugar 105", that would be lost without a choice. */
  losses?: Mistakes;
  /** Called when the list opens or closes. */
  onListToggle?: (isOpen: boolean) => void;
  /**
   * Empties the field after a choice, for screens that collect several items. Otherwise the field keeps the
   * name.
   */
  clearField?: boolean;
  /** The initial text. */
  defaultValue?: string;
  autoFocus?: boolean;
  on?: 'ground' | 'card';
  /** Another way to enter a name, such as a button for the camera. */
  control?: React.ReactNode;
  ref?: React.Ref<TypeaheadHandle>;
}

/** Catalogues that show under which other name an item was found, such as "pulse" below "Heart Rate". */
const sourcesWithOtherNames: readonly TypeaheadSource[] = ['Supplement', 'Measurement'];

/** "1013", "120/80" */
const isNumber = /^\s*\d[\d\s.,/]*$/;

const rowHeight = 60;
/** For rows that wrap: help questions, and all names on enlarged pages. */
const tallRowHeight = 90;
const useIsTall = (source?: TypeaheadSource) => useIsNarrow(minWidthForWeekdays) || source === 'Help';

/** A search field with a list of matches. The list offers to add the text if it isn't in the catalogue. */
export function Typeahead<Item extends TypeaheadItem>(props: TypeaheadProps<Item>) {
  const { source, search, clearField, onItemSelect, onTextChange, onListToggle, ref } = props;
  const styles = useStyles();
  const id = useId();
  const screen = useWindowDimensions();
  const isTall = useIsTall(source);
  const whole = useRef<View>(null);
  const scrollIntoView = useScrollIntoView();
  const [text, setText] = useState(props.defaultValue ?? '');
  const [isOpen, setOpen] = useState(false);
  /** The row that the arrow keys have selected. It stays selected when results change the list. */
  const [marked, setMarked] = useState<Row | null>(null);

  // Show the screen first: preparing a catalogue for searches takes long on phones.
  const isReady = useDeferredValue(true, Boolean(props.autoFocus));
  const listedRows = useListedRows({ items: isReady ? props.items : [], source, search, text, marked });
  const { rows, wanted, active } = listedRows;

  useAnnounceCount(isOpen && wanted ? rows.filter(isListed).length : null);

  useEffect(() => {
    if (!isOpen) return;
    const timer = setTimeout(() => scrollIntoView(whole.current), keyboardOpeningTime);
    return () => clearTimeout(timer);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- each time it opens
  }, [isOpen]);

  /** Opens the list, or closes it if `opens` is false. No row is marked then. */
  const open = (opens: boolean) => {
    if (opens === isOpen) return;
    setOpen(opens);
    setMarked(null);
    onListToggle?.(opens);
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
    setText(clearField ? '' : itemLabel(item, source));
    leave();
    // The field is empty then, so screen readers would get no confirmation.
    if (clearField) announce(itemLabel(item, source));
    onItemSelect(item, text);
  };
  // The number in "omega 3" belongs to the name.
  const hasValue = rows.length > 0 && hasTypedAmount(text, listedRows.previewOf(rows[0]));
  useMistakeIn(props.losses, hasValue, () => {
    open(true);
    scrollIntoView(whole.current);
    showToast(fill(translations.item_name_open, { name: text.trim() }), {
      kind: 'info',
      staysOnScreen: true,
    });
  });
  useImperativeHandle(ref, () => ({
    clearField: () => setText(''),
    clearFocus: leave,
    showList: () => open(true),
    doFocus: () => input.current?.focus(),
  }));

  /**
   * Handles Enter. If the text is only the beginning of several names, such as "metop", or a number, which is
   * probably a value, the list stays open for a choice.
   */
  const submit = () => {
    if (isOpen && rows[active]) return choose(rows[active]);
    const isUnclear =
      isNumber.test(toLatinDigits(text)) || isPartOfListedNames(text, listedRows.currentMatches());
    if (!props.isKnown?.(text) && isUnclear) return waitForChoice();
    if (props.onSubmitEditing) {
      props.onSubmitEditing(text);
      setText('');
    }
    open(false);
  };
  const chooseRow = useStableCallback(choose);
  const hasRows = rows.length > 0;
  const height = Math.min(
    rows.length * (isTall ? tallRowHeight : rowHeight),
    Math.round(screen.height / 2.6),
  );

  return (
    <View ref={whole} collapsable={false} style={styles.whole}>
      <SearchBar
        value={text}
        placeHolder={props.placeholder}
        onChangeText={type}
        onSubmitEditing={submit}
        // In browsers, a click opens the list instead, because the field also gets the focus back when a
        // dialog closes.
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
        <View {...keepFieldFocus} style={[styles.list, { height }]}>
          <View style={styles.fills}>
            <SafeFlashList
              role={'listbox' as Role}
              id={`${id}list`}
              aria-label={props.placeholder}
              ref={list}
              data={rows}
              extraData={`${active} ${wanted}`}
              keyExtractor={keyOf}
              keyboardShouldPersistTaps="handled"
              nestedScrollEnabled
              // Render few rows outside the visible area, because the list changes with every letter.
              drawDistance={rowHeight}
              // Not a tab stop: the list would close on the way to it.
              tabIndex={-1}
              renderItem={({ item, index: place }) => (
                <TypeaheadRow
                  row={item}
                  source={source}
                  text={source && sourcesWithOtherNames.includes(source) ? wanted : ''}
                  id={`${id}${place}`}
                  isActive={place === active}
                  {...props.preview?.(listedRows.previewOf(item), wanted)}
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

const keyOf = (row: Row, place: number) => (row instanceof NewEntry ? 'new' : `${row.id}-${place}`);

interface TypeaheadRowProps extends Partial<LoggedChoice> {
  row: Row;
  source?: TypeaheadSource;
  /** The typed text, for catalogues that show other names. */
  text: string;
  id: string;
  isActive: boolean;
  onPress: (row: Row) => void;
}

const TypeaheadRow = memo(function TypeaheadRow(props: TypeaheadRowProps) {
  const { row, source, text, id, isActive, amount, onPress } = props;
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  const isTall = useIsTall(source);
  // An amount after a long name would be cut off.
  const isHigh = isTall || Boolean(amount);
  const isNew = row instanceof NewEntry;
  const name = isNew
    ? fill(translations.add_named, { name: props.name ?? row.text })
    : itemLabel(row, source);
  const measure = isNew || amount ? '' : measureOf(row, name, source);
  const beside = measure !== '' && (
    <AppText key={measure} type="note">
      {measure}
    </AppText>
  );
  const found = !isNew && findMatchingOtherName(row, text);
  const other = isNew ? undefined : (row.note ?? (found && !sameName(found, name) && found));
  return (
    <Press
      shade
      role="option"
      id={id}
      subject={isNew ? id : `${id} ${row.id}`}
      tabIndex={-1}
      aria-label={[name, amount, other, source === 'Measurement' && measure].filter(Boolean).join(', ')}
      aria-selected={isActive}
      onPress={() => onPress(row)}
      style={[styles.row, isHigh && styles.high, isActive && styles.active]}
    >
      {isNarrow ? null : isNew ? (
        <Tile size={36}>
          <Icon name="plus" size={18} color="link" />
        </Tile>
      ) : (
        <TypeaheadPicture item={row} source={source} />
      )}
      {/* The list reuses rows. If Firefox translates the page, it may write the former name into a reused text. */}
      <View key={name} style={styles.fills}>
        <AppText
          type="row"
          color={isNew ? 'link' : undefined}
          numberOfLines={isHigh ? undefined : other ? 1 : 2}
        >
          {name}
          {amount && <AppText type="note">{` · ${amount}`}</AppText>}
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

/**
 * Returns the calories of a food, or the unit of a measurement if its name doesn't contain it. The same value
 * can be normal in one unit and too low in another.
 */
function measureOf({ calories, unit }: TypeaheadItem, name: string, source?: TypeaheadSource): string {
  if (source === 'Nutrition') return amountText(Math.trunc(Number(calories) || 0), 'kcal');
  const measure = source === 'Measurement' ? unitText(unit) : '';
  return [')', '）'].some((end) => name.endsWith(measure + end)) ? '' : measure;
}

function itemLabel(item: TypeaheadItem, source?: TypeaheadSource): string {
  if (source === 'Help') return item.name;
  const name = source === 'Nutrition' ? item.name : displayName(item.name);
  return source === 'city' && item.country ? joinWithCommas([name, item.country]) : name;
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
  // For names on several lines.
  high: { height: 'auto', minHeight: rowHeight, paddingVertical: space.s },
  active: { backgroundColor: colors.tint },
}));
