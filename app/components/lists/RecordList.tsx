import { useMemo, useRef } from 'react';
import { View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { LongList } from './LongList';
import type { LongListHandle } from './LongList.types';
import { Refresh } from './Refresh';
import { Section } from './Section';
import { SkeletonRows } from '../look/Skeleton';
import { AppText } from '../look/texts';
import { themedStyles, toastRoom } from '../look/theme';

export interface RecordGroup<Item> {
  /** Its heading, such as a day; a group without one follows directly. */
  title?: string;
  note?: string;
  action?: { text: string; label?: string; onPress: () => void };
  menu?: { label: string; onPress: () => void };
  data: readonly Item[];
  /** A quiet word in place of rows: "Nothing logged on Dec 4". */
  gap?: string;
}

export type RecordListHandle = LongListHandle;

interface RecordListProps<Item> {
  groups: readonly RecordGroup<Item>[];
  keyOf: (item: Item) => string | number;
  /** One `Row`. It should depend on the item alone, or on what is given as `extraData`. */
  renderRow: (item: Item) => React.ReactElement;
  extraData?: unknown;
  /** None of the rows answers to a press. */
  readOnly?: boolean;
  /** Nothing is known yet: the list shows the shape of what will come. */
  isLoading?: boolean;
  /** Stands in the place of an empty list: an `EmptyState`. */
  empty?: React.ReactElement;
  /** Scrolls away with the list: filters, a hint. */
  header?: React.ReactElement;
  /** Follows the last row. */
  footer?: React.ReactElement;
  onRefresh?: () => void;
  refreshing?: boolean;
  /** The person has scrolled down to the last rows. */
  onEnd?: () => void;
  ref?: React.Ref<RecordListHandle>;
}

type Line<Item> =
  | { kind: 'heading'; group: Omit<RecordGroup<Item>, 'data'> }
  | { kind: 'gap'; text: string }
  | { kind: 'row'; item: Item; isFirst: boolean; isLast: boolean };

function linesOf<Item>(groups: readonly RecordGroup<Item>[]): Line<Item>[] {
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

/** Tells once that the person has come near the end, and again when there is more, or when they come back. */
function useEnd(content: unknown, onEnd?: () => void) {
  const toldOf = useRef<unknown>(null);
  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const left = contentSize.height - layoutMeasurement.height - contentOffset.y;
    const isNear = contentOffset.y > 0 && left < layoutMeasurement.height / 2;
    if (isNear && toldOf.current !== content) onEnd?.();
    toldOf.current = isNear ? content : null;
  };
}

/**
 * The person's records in cards, under headings: a few or many thousands, only those in sight are drawn. It scrolls
 * on its own, so it stands in a `Screen` with `scroll={false}`.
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
  const lines = useMemo(() => linesOf(groups), [groups]);
  const followEnd = useEnd(lines, onEnd);
  return (
    <LongList
      ref={ref}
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
          <Slice isFirst={line.isFirst} isLast={line.isLast}>
            {renderRow(line.item)}
          </Slice>
        );
      }}
    />
  );
}

interface SliceProps {
  isFirst: boolean;
  isLast: boolean;
  children: React.ReactNode;
}

/** A row's part of its group's card. It follows the theme by itself: a line is drawn again only when it says something else. */
function Slice({ isFirst, isLast, children }: SliceProps) {
  const styles = useStyles();
  return (
    <View style={[styles.line, isFirst && styles.first, isLast && styles.last]}>
      <View style={[styles.row, isFirst && styles.top, isLast && styles.bottom]}>
        <View style={isFirst && styles.withoutLine}>{children}</View>
      </View>
    </View>
  );
}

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
  // Each row is a slice of its group's card. What its shadow would throw on its neighbours is cut off.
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
