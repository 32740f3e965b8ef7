import { useMemo, useRef, useState } from 'react';
import { Text, View, useWindowDimensions } from 'react-native';
import { emoji } from '@/domain/basics/emoji';
import { searchText } from '@/domain/basics/search';
import { laterParts } from '@/i18n/parts';
import translations, { fill } from '@/i18n/translations';
import { haptics } from '@/platform/haptics';
import { reportError } from '@/services/analytics';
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

/** Code points, name, and other words that find it. */
type Named = [code: string, name: string, words: string];

interface EmojiGroup {
  name: string;
  emoji: Named[];
}

type Line = { title: string } | { key: string; row: Named[] };

/** Kept on the phone, newest first. */
const recentKey = 'recentEmoji';
const mostRecent = 16;

const codeOf = ([code]: Named) => code;

/** Records may leave out the sign that asks for a coloured picture. */
const plain = (code?: string | null) => code?.replace(/-?FE0F/g, '');

interface Lists {
  groups: EmojiGroup[];
  recent: Named[];
}

async function loadLists(): Promise<Lists> {
  const parts = await laterParts(translations.getLanguage());
  const [file, codes = []] = await Promise.all([parts.emoji(), readStored<string[]>(recentKey)]);
  const groups = file.default as EmojiGroup[];
  const all = new Map<string, Named>(
    groups.flatMap((group) => group.emoji.map((one) => [one[0], one] as const)),
  );
  return { groups, recent: codes.map((code) => all.get(code)).filter((one) => one !== undefined) };
}

function remember(code: string, recent: Named[]) {
  const codes = [code, ...recent.map(codeOf).filter((other) => other !== code)];
  writeStored(recentKey, codes.slice(0, mostRecent)).catch(reportError);
}

/** What is called by the text, then what has a word that begins with it: each once, though it was used lately, too. */
function found(groups: EmojiGroup[], text: string): Named[] {
  const wanted = ` ${text}`;
  const fits = [...new Set(groups.flatMap((group) => group.emoji))]
    .map((one) => ({ one, words: searchText(` ${one[1]} ${one[2]} `) }))
    .filter(({ words }) => words.includes(wanted));
  const isWhole = ({ words }: { words: string }) => words.includes(`${wanted} `);
  return [...fits.filter(isWhole), ...fits.filter((fit) => !isWhole(fit))].map(({ one }) => one);
}

/** What was used lately comes first. */
const groupsIn = ({ groups, recent }: Lists): EmojiGroup[] =>
  recent.length > 0 ? [{ name: translations.emoji_recent, emoji: recent }, ...groups] : groups;

/** Each with its heading, and what was searched for without one. */
const linesOf = (groups: readonly EmojiGroup[], columns: number): Line[] =>
  groups.flatMap(({ name, emoji }): Line[] => {
    const rows = Array.from({ length: Math.ceil(emoji.length / columns) }, (_, place) =>
      emoji.slice(place * columns, (place + 1) * columns),
    );
    const lines = rows.map((row) => ({ key: `${name} ${codeOf(row[0])}`, row }));
    return name ? [{ title: name }, ...lines] : lines;
  });

const countOf = (lines: readonly Line[]) =>
  lines.reduce((count, line) => count + ('row' in line ? line.row.length : 0), 0);

interface EmojiSheetProps {
  visible: boolean;
  onClose: () => void;
  /** Code points, as records keep them: "1F468-200D-1F373". */
  chosen?: string | null;
  /** Called with the code points; the owner closes the sheet. */
  onChoose: (code: string) => void;
}

/** All emoji, by group or by name. */
export function EmojiSheet({ visible, onClose, chosen, onChoose }: EmojiSheetProps) {
  const styles = useStyles();
  const { size, space } = useTheme();
  const { width, height } = useWindowDimensions();
  const [text, setText] = useState('');
  /** The place of the group with which the list begins: the others follow. */
  const [first, setFirst] = useState(0);
  const list = useRef<LongListHandle>(null);
  const [lists, setLists] = useState<Lists | 'failed' | null>(null);
  const load = () => {
    setLists(null);
    loadLists().then(setLists, () => setLists('failed'));
  };
  useOpening(visible, () => {
    setText('');
    setFirst(0);
    load();
  });
  const columns = Math.floor((Math.min(width, size.phone) - 2 * space.l) / size.touch);
  const groups = useMemo(() => (lists && lists !== 'failed' ? groupsIn(lists) : []), [lists]);
  const wanted = searchText(text).trim();
  const lines = useMemo(
    () =>
      wanted
        ? linesOf([{ name: '', emoji: found(groups, wanted) }], columns)
        : // The chosen one has its name right above.
          linesOf(groups.slice(first), columns).slice(1),
    [groups, wanted, first, columns],
  );
  const begin = (place: number) => {
    setFirst(place);
    list.current?.toTop();
  };
  const choose = ([code]: Named) => {
    haptics.tap();
    if (lists && lists !== 'failed') remember(code, lists.recent);
    onChoose(code);
  };
  const nothing =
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
  return (
    <Sheet visible={visible} onClose={onClose} title={translations.emoji_choose} scroll={false}>
      <SearchBar on="card" value={text} onChangeText={setText} found={countOf(lines)} />
      <View style={{ height: height * 0.55 }}>
        {!wanted && groups.length > 0 && (
          <ChipRow
            label={translations.factor_categories1}
            options={groups.map(({ name }, key) => ({ key, label: name }))}
            value={first}
            onPress={begin}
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
            empty={nothing}
            style={styles.list}
            onScroll={undefined}
            renderLine={(line) =>
              'title' in line ? (
                <HeaderText type="section" style={styles.title}>
                  {line.title}
                </HeaderText>
              ) : (
                <View style={styles.row}>
                  {line.row.map((one) => (
                    <Press
                      key={one[0]}
                      role="radio"
                      aria-checked={plain(one[0]) === plain(chosen)}
                      aria-label={one[1]}
                      onPress={() => choose(one)}
                      style={[styles.cell, plain(one[0]) === plain(chosen) && styles.chosen]}
                    >
                      <Text aria-hidden allowFontScaling={false} style={styles.emoji}>
                        {emoji(one[0])}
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
