import { useImperativeHandle, useMemo, useRef } from 'react';
import { View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { LongList } from './LongList';
import type { LongListHandle } from './LongList.types';
import { Refresh } from './Refresh';
import { Section } from './Section';
import { SkeletonRows } from '../look/Skeleton';
import { AppText } from '../look/texts';
import { themedStyles, toastRoom } from '../look/theme';

export interface RecordGroup<Item> {
  /** The heading, such as a day. A group without a title directly follows the previous one. */
  title?: string;
  note?: string;
  action?: { text: string; label?: string; onPress: () => void };
  menu?: { label: string; onPress: () => void };
  data: readonly Item[];
  /** A text instead of rows, such as "Nothing logged on Dec 4". */
  gap?: string;
}

export interface RecordListHandle {
  toTop(): void;
  toEnd(): void;
  /** Scrolls the row with this key (`keyOf`) into view, no further than needed. */
  reveal(key: string | number): void;
}

interface RecordListProps<Item> {
  groups: readonly RecordGroup<Item>[];
  keyOf: (item: Item) => string | number;
  /** Returns a `Row`. It may depend only on the item and on `extraData`, because rows are memoized. */
  renderRow: (item: Item) => React.ReactElement;
  extraData?: unknown;
  /** Set if no row can be pressed. */
  readOnly?: boolean;
  /** Shows placeholder rows. */
  isLoading?: boolean;
  /** Shown if there are no records. Usually an `EmptyState`. */
  empty?: React.ReactElement;
  /** Scrolls with the list. For filters and hints. */
  header?: React.ReactElement;
  /** Shown after the last row. */
  footer?: React.ReactElement;
  onRefresh?: () => void;
  refreshing?: boolean;
  /** Called when the user scrolls near the end. */
  onEnd?: () => void;
  ref?: React.Ref<RecordListHandle>;
}

type Line<Item> =
  | { kind: 'heading'; group: Omit<RecordGroup<Item>, 'data'> }
  | { kind: 'gap'; text: string }
  | { kind: 'row'; item: Item; isFirst: boolean; isLast: boolean };

/** Returns headings, gaps and rows as one list. */
function flattenGroups<Item>(groups: readonly RecordGroup<Item>[]): Line<Item>[] {
  return groups.flatMap(({ data, ...group }): Line<Item>[] => {
    if (group.gap) return [{ kind: 'gap', text: group.gap }];
    const last = data.length - 1;
    const rows = data.map((item, place): Line<Item> => ({
      kind: 'row',
      item,
      isFirst: place === 0,
      isLast: place === last,
    }));
    return group.title && last >= 0 ? [{ kind: 'heading', group } as Line<Item>, ...rows] : rows;
  });
}

function keyOfLine<Item>(line: Line<Item>, keyOf: (item: Item) => string | number): string {
  if (line.kind === 'gap') return `gap ${line.text}`;
  if (line.kind === 'heading') return `heading ${line.group.title} ${line.group.note ?? ''}`;
  return `row ${keyOf(line.item)}`;
}

/**
 * Calls `onEnd` once when the user comes near the end, and again after the list has grown or the user
 * returns.
 */
function useOnNearEnd(content: unknown, onEnd?: () => void) {
  const reportedFor = useRef<unknown>(null);
  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const left = contentSize.height - layoutMeasurement.height - contentOffset.y;
    const isNear = contentOffset.y > 0 && left < layoutMeasurement.height / 2;
    if (isNear && reportedFor.current !== content) onEnd?.();
    reportedFor.current = isNear ? content : null;
  };
}

/**
 * A list of records in cards with headings. It is virtualized, so it can hold thousands. It scrolls by
 * itself: put it in a `Screen` with `scroll={false}`.
 */
export function RecordList<Item>(props: RecordListProps<Item>) {
  const {
    groups,
    keyOf,
    renderRow,
    extraData,
    isLoading,
    empty,
    header,
    footer,
    onRefresh,
    refreshing = false,
    onEnd,
    ref,
  } = props;
  const styles = useStyles();
  const lines = useMemo(() => flattenGroups(groups), [groups]);
  const followEnd = useOnNearEnd(lines, onEnd);
  const list = useRef<LongListHandle>(null);
  useImperativeHandle(ref, () => ({
    toTop: () => list.current?.toTop(),
    toEnd: () => list.current?.toEnd(),
    reveal(key) {
      // Headings are lines, too.
      const place = lines.findIndex((line) => line.kind === 'row' && keyOf(line.item) === key);
      if (place >= 0) list.current?.reveal(place);
    },
  }));
  return (
    <LongList
      ref={list}
      lines={lines}
      keyOf={(line) => keyOfLine(line, keyOf)}
      kindOf={(line) => line.kind}
      extraData={extraData}
      readOnly={props.readOnly}
      style={styles.content}
      header={header && <View style={styles.header}>{header}</View>}
      footer={footer && <View style={styles.header}>{footer}</View>}
      empty={<View style={styles.header}>{isLoading ? <SkeletonRows count={5} /> : (empty ?? null)}</View>}
      onScroll={followEnd}
      refreshControl={onRefresh && <Refresh refreshing={refreshing} onRefresh={onRefresh} />}
      renderLine={(line) => {
        if (line.kind === 'gap') return <Gap text={line.text} />;
        if (line.kind === 'heading') {
          return (
            <View style={styles.heading}>
              <Section
                title={line.group.title!}
                note={line.group.note}
                action={line.group.action}
                menu={line.group.menu}
              />
            </View>
          );
        }
        return (
          <CardSlice isFirst={line.isFirst} isLast={line.isLast}>
            {renderRow(line.item)}
          </CardSlice>
        );
      }}
    />
  );
}

interface CardSliceProps {
  isFirst: boolean;
  isLast: boolean;
  children: React.ReactNode;
}

/**
 * A row with its part of the group's card. It reads the theme itself, because memoized rows don't render
 * again when the theme changes.
 */
function CardSlice({ isFirst, isLast, children }: CardSliceProps) {
  const styles = useStyles();
  return (
    <View style={[styles.line, isFirst && styles.first, isLast && styles.last]}>
      <View style={[styles.row, isFirst && styles.top, isLast && styles.bottom]}>
        <View style={isFirst && styles.withoutLine}>{children}</View>
      </View>
    </View>
  );
}

/** A separator with a text between two groups. */
function Gap({ text }: { text: string }) {
  const styles = useStyles();
  return (
    <View style={styles.gap}>
      <View style={styles.rule} />
      <AppText type="note" style={styles.gapText}>
        {text}
      </AppText>
      <View style={styles.rule} />
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, space }) => ({
  content: { paddingBottom: toastRoom },
  header: { paddingHorizontal: space.l, paddingBottom: space.s, gap: space.cards },
  heading: { paddingHorizontal: space.l, paddingBottom: space.s },
  // Each row draws its slice of the card. `overflow` cuts off the shadow that it would cast on its
  // neighbours.
  line: { paddingHorizontal: space.l, overflow: 'hidden' },
  first: { paddingTop: 2 },
  last: { paddingBottom: space.m },
  row: { backgroundColor: colors.card, boxShadow: colors.shadow, overflow: 'hidden' },
  top: { borderTopLeftRadius: radius.card, borderTopRightRadius: radius.card },
  bottom: { borderBottomLeftRadius: radius.card, borderBottomRightRadius: radius.card },
  withoutLine: { marginTop: -1 },
  gap: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingTop: space.xs,
    paddingBottom: space.m,
  },
  rule: { flex: 1, minWidth: space.l, height: 1, backgroundColor: colors.line },
  gapText: { flexShrink: 1, textAlign: 'center' },
}));
