import { FlashList } from '@shopify/flash-list';
import { useMemo } from 'react';
import { View } from 'react-native';
import { Refresh } from './Refresh';
import { Section } from './Section';
import { SkeletonRows } from './Skeleton';
import { themedStyles } from './theme';

export interface RecordGroup<Item> {
  /** Its heading, such as a day; a group without one follows directly. */
  title?: string;
  note?: string;
  action?: { text: string; label?: string; onPress: () => void };
  data: readonly Item[];
}

interface RecordListProps<Item> {
  groups: readonly RecordGroup<Item>[];
  keyOf: (item: Item) => string | number;
  /** One `Row`. It should depend on the item alone, or on what is given as `extraData`. */
  renderRow: (item: Item) => React.ReactElement;
  extraData?: unknown;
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
}

type Line<Item> =
  | { kind: 'heading'; group: RecordGroup<Item> }
  | { kind: 'row'; item: Item; isFirst: boolean; isLast: boolean };

function linesOf<Item>(groups: readonly RecordGroup<Item>[]): Line<Item>[] {
  return groups.flatMap((group) => {
    const last = group.data.length - 1;
    const rows = group.data.map((item, place): Line<Item> => ({
      kind: 'row',
      item,
      isFirst: place === 0,
      isLast: place === last,
    }));
    return group.title && last >= 0 ? [{ kind: 'heading', group } as Line<Item>, ...rows] : rows;
  });
}

/** A screenful. By itself the list begins with two rows at a time, and measures the page anew after each pair. */
const firstRows = { initialDrawBatchSize: 12 };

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
  } = props;
  const styles = useStyles();
  const lines = useMemo(() => linesOf(groups), [groups]);
  return (
    <FlashList
      data={lines}
      extraData={extraData}
      overrideProps={firstRows}
      keyExtractor={(line) =>
        line.kind === 'row' ? `row ${keyOf(line.item)}` : `heading ${line.group.title}`
      }
      getItemType={(line) => line.kind}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
      ListHeaderComponent={header && <View style={styles.header}>{header}</View>}
      ListFooterComponent={footer && <View style={styles.header}>{footer}</View>}
      ListEmptyComponent={
        <View style={styles.header}>{isLoading ? <SkeletonRows count={5} /> : (empty ?? null)}</View>
      }
      refreshControl={onRefresh && <Refresh refreshing={refreshing} onRefresh={onRefresh} />}
      renderItem={({ item: line }) =>
        line.kind === 'heading' ? (
          <View style={styles.heading}>
            <Section title={line.group.title!} note={line.group.note} action={line.group.action} />
          </View>
        ) : (
          <View style={[styles.line, line.isFirst && styles.first, line.isLast && styles.last]}>
            <View style={[styles.row, line.isFirst && styles.top, line.isLast && styles.bottom]}>
              <View style={line.isFirst && styles.withoutLine}>{renderRow(line.item)}</View>
            </View>
          </View>
        )
      }
    />
  );
}

const useStyles = themedStyles(({ colors, radius, space }) => ({
  content: { paddingBottom: space.xl },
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
}));
