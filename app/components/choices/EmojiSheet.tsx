/*
 * Shows a sheet in which the user picks an emoji from groups or by searching. Each opening resets
 * the search and loads the groups of the current language together with the stored codes of recent
 * choices. These become one array of groups, which is cut into title lines and rows as wide as the
 * window allows, either from the chosen group onwards or from the search results. Choosing an
 * emoji stores it as the most recent one and passes its code to the owner, who has to close the
 * sheet.
 */
import { useMemo, useRef, useState } from 'react';
import { Text, View, useWindowDimensions } from 'react-native';
import { emoji } from '@/domain/basics/emoji';
import { searchText } from '@/domain/basics/search';
import { loadLazyParts } from '@/i18n/languageParts';
import translations, { fill } from '@/i18n/translations';
import { haptics } from '@/platform/haptics';
import { readStored, writeStored } from '@/store/stored';
import { EmptyState } from '../lists/EmptyState';
import { LongList } from '../lists/LongList';
import type { LongListHandle } from '../lists/LongList.types';
import { ChipRow } from '../buttons/Chip';
import { Press } from '../buttons/Press';
import { SearchBar } from '../fields/SearchBar';
import { Sheet, useOpening } from '../sheets/Sheet';
import { SkeletonRows } from '../look/Skeleton';
import { HeaderText } from '../look/texts';
import { themedStyles, useTheme } from '../look/theme';

/** Code points, name, and search words. */
type EmojiEntry = [code: string, name: string, words: string];

interface EmojiGroup {
  name: string;
  emoji: EmojiEntry[];
}

/**
 * A list line is either a group's title or one row of emoji. The code tells them apart by whether
 * `title` or `row` is present.
 */
type Line = { title: string } | { key: string; row: EmojiEntry[] };

/**
 * The number of recent emoji that are stored. Older ones drop off the end.
 */
const maxRecent = 16;

const codeOf = ([code]: EmojiEntry) => code;

/** Removes the variation selector FE0F, which stored records may lack. */
const withoutVariationSelector = (code?: string | null) => code?.replace(/-?FE0F/g, '');

/**
 * The entries in `recent` are the same objects as in `groups`. `findEmoji` relies on that to
 * remove duplicates.
 */
interface Lists {
  groups: EmojiGroup[];
  recent: EmojiEntry[];
}

/** Loads the emoji of the user's language, and the recently used ones. */
async function loadEmoji(): Promise<Lists> {
  const parts = await loadLazyParts(translations.getLanguage());
  // Both are read at the same time, and if either fails, the whole loading fails. Without a stored
  // list, `codes` is empty.
  const [file, codes = []] = await Promise.all([parts.emoji(), readStored<string[]>('recentEmoji')]);
  const groups = file.default as EmojiGroup[];
  const all = new Map<string, EmojiEntry>(
    groups.flatMap((group) => group.emoji.map((entry) => [entry[0], entry] as const)),
  );
  // Keeps the stored order, latest first, and skips codes that the loaded groups don't contain.
  return { groups, recent: codes.map((code) => all.get(code)).filter((entry) => entry !== undefined) };
}

/** Puts the emoji first in the stored list of recently used ones. */
function addToRecent(code: string, recent: EmojiEntry[]) {
  // Moves an emoji that is already in the list instead of repeating it: choosing B with A, B, C
  // stored gives B, A, C.
  const codes = [code, ...recent.map(codeOf).filter((other) => other !== code)];
  void writeStored('recentEmoji', codes.slice(0, maxRecent));
}

/**
 * Returns the emoji that match the text. Those with a whole matching word come before those where a word only
 * begins with it.
 */
function findEmoji(groups: EmojiGroup[], text: string): EmojiEntry[] {
  // The space in front makes the text match only where a word begins: "app" finds "apple" but not
  // "pineapple". The words below are padded with spaces, so that this also works for the first and
  // last word.
  const wanted = ` ${text}`;
  // The set drops the second occurrence of an emoji that is both recent and in its own group. It
  // compares objects, so copies of the entries would appear twice.
  const matches = [...new Set(groups.flatMap((group) => group.emoji))]
    .map((entry) => ({ entry, words: searchText(` ${entry[1]} ${entry[2]} `) }))
    .filter(({ words }) => words.includes(wanted));
  const isWhole = ({ words }: { words: string }) => words.includes(`${wanted} `);
  // Both filters keep the order of the groups. For "cat", an emoji with the word "cat" comes
  // before one that only has "cathedral".
  return [...matches.filter(isWhole), ...matches.filter((match) => !isWhole(match))].map(
    ({ entry }) => entry,
  );
}

/** Adds the recently used emoji as the first group. */
const groupsIn = ({ groups, recent }: Lists): EmojiGroup[] =>
  recent.length > 0 ? [{ name: translations.emoji_recent, emoji: recent }, ...groups] : groups;

/** Returns the rows of each group below its name. Search results have no name. */
const linesOf = (groups: readonly EmojiGroup[], columns: number): Line[] =>
  groups.flatMap(({ name, emoji }): Line[] => {
    // Rounds up so that a last, shorter row isn't lost: 20 emoji in 8 columns give rows of 8, 8
    // and 4.
    const rows = Array.from({ length: Math.ceil(emoji.length / columns) }, (_, place) =>
      emoji.slice(place * columns, (place + 1) * columns),
    );
    // An emoji can start a row both among the recent ones and in its own group. The group's name
    // keeps the two keys apart.
    const lines = rows.map((row) => ({ key: `${name} ${codeOf(row[0])}`, row }));
    return name ? [{ title: name }, ...lines] : lines;
  });

const countEmoji = (lines: readonly Line[]) =>
  lines.reduce((count, line) => count + ('row' in line ? line.row.length : 0), 0);

interface EmojiSheetProps {
  visible: boolean;
  onClose: () => void;
  /** Code points as stored, such as "1F468-200D-1F373". */
  chosen?: string | null;
  /** Called with the code points. The owner closes the sheet. */
  onChoose: (code: string) => void;
}

/** Lets the user choose an emoji by group or by name. */
export function EmojiSheet({ visible, onClose, chosen, onChoose }: EmojiSheetProps) {
  const styles = useStyles();
  const { size, space } = useTheme();
  const { width, height } = useWindowDimensions();
  const [text, setText] = useState('');
  /** The index of the first visible group. The others follow it. */
  const [first, setFirst] = useState(0);
  const list = useRef<LongListHandle>(null);
  // Null while loading, "failed" after an error, otherwise the loaded lists.
  const [lists, setLists] = useState<Lists | 'failed' | null>(null);
  const load = () => {
    // Brings the placeholder rows back, also when the user tries again after an error.
    setLists(null);
    loadEmoji().then(setLists, () => setLists('failed'));
  };
  // Loading on each opening also brings in the emoji chosen last time, since `choose` only writes
  // it to storage.
  useOpening(visible, () => {
    setText('');
    setFirst(0);
    load();
  });
  // As many whole cells as fit between the side margins, on wide windows no more than on a phone.
  // With a width of 390, margins of 16 and cells of 48, 358 / 48 is rounded down to 7.
  const columns = Math.floor((Math.min(width, size.phone) - 2 * space.l) / size.touch);
  const groups = useMemo(() => (lists && lists !== 'failed' ? groupsIn(lists) : []), [lists]);
  // Normalised in the same way as the words in `findEmoji`, otherwise the two would not match.
  // Text of spaces alone doesn't count as a search.
  const wanted = searchText(text).trim();
  // With four groups and `first` at 2, the lines are the rows of the third group, then the title
  // and rows of the fourth. While nothing is loaded there are no lines, and the list shows
  // `emptyContent`.
  const lines = useMemo(
    () =>
      wanted
        ? linesOf([{ name: '', emoji: findEmoji(groups, wanted) }], columns)
        : // The first group's name is already shown by the selected chip.
          linesOf(groups.slice(first), columns).slice(1),
    [groups, wanted, first, columns],
  );
  // Doesn't scroll to the group but leaves out those before it, so the list has to go back to its
  // top. Earlier groups are reached through their chips.
  const startAt = (place: number) => {
    setFirst(place);
    list.current?.toTop();
  };
  const choose = ([code]: EmojiEntry) => {
    haptics.tap();
    // The list on screen keeps its order, so no cell moves under the finger.
    if (lists && lists !== 'failed') addToRecent(code, lists.recent);
    onChoose(code);
  };
  // An empty list has three possible reasons: still loading, failed to load, or nothing found.
  // Only the failure offers a button, which loads again.
  const emptyContent =
    lists === null ? (
      <SkeletonRows count={5} />
    ) : lists === 'failed' ? (
      <EmptyState
        emoji="🫥"
        title={translations.emoji_not_loaded}
        btnText={translations.retry}
        btnPress={load}
      />
    ) : (
      <EmptyState
        icon="search"
        title={fill(translations.nothing_found, { text: text.trim() })}
        subTitle={translations.nothing_found_hint}
      />
    );
  // The list has the search text as its key, so each change of the text builds a new list that
  // starts at the top. `chosen` is passed as `extraData` because the rows depend on it although it
  // isn't part of `lines`.
  return (
    <Sheet visible={visible} onClose={onClose} title={translations.emoji_choose} scroll={false}>
      <SearchBar on="card" value={text} onChangeText={setText} found={countEmoji(lines)} />
      <View style={{ height: height * 0.55, flexShrink: 1 }}>
        {!wanted && groups.length > 0 && (
          <ChipRow
            label={translations.factor_categories1}
            options={groups.map(({ name }, key) => ({ key, label: name }))}
            value={first}
            onPress={startAt}
          />
        )}
        <View role="radiogroup" aria-label={translations.emoji_choose} style={styles.all}>
          <LongList
            ref={list}
            key={text}
            lines={lines}
            keyOf={(line) => ('title' in line ? line.title : line.key)}
            kindOf={(line) => ('title' in line ? 'title' : 'row')}
            extraData={chosen}
            empty={emptyContent}
            style={styles.list}
            onScroll={undefined}
            renderLine={(line) =>
              'title' in line ? (
                <HeaderText type="section" style={styles.title}>
                  {line.title}
                </HeaderText>
              ) : (
                <View style={styles.row}>
                  {line.row.map((entry) => (
                    <Press
                      key={entry[0]}
                      role="radio"
                      aria-checked={withoutVariationSelector(entry[0]) === withoutVariationSelector(chosen)}
                      aria-label={entry[1]}
                      onPress={() => choose(entry)}
                      style={[
                        styles.cell,
                        withoutVariationSelector(entry[0]) === withoutVariationSelector(chosen) &&
                          styles.chosen,
                      ]}
                    >
                      <Text aria-hidden allowFontScaling={false} style={styles.emoji}>
                        {emoji(entry[0])}
                      </Text>
                    </Press>
                  ))}
                </View>
              )
            }
          />
        </View>
      </View>
    </Sheet>
  );
}

/**
 * The cells must stay `size.touch` wide, the width by which `columns` is calculated. Wider cells
 * would overflow the row.
 */
const useStyles = themedStyles(({ colors, radius, size, space }) => ({
  all: { flex: 1 },
  list: { paddingBottom: space.l },
  title: { paddingTop: space.m, paddingBottom: space.xs },
  row: { flexDirection: 'row' },
  cell: {
    width: size.touch,
    height: size.touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.field,
  },
  chosen: { backgroundColor: colors.tint },
  emoji: { fontSize: 28, lineHeight: 36 },
}));
