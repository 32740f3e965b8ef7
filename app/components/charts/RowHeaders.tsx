import { View } from 'react-native';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { nameWithUnit, distinctName } from '@/domain/charts/seriesNames';
import type { Series } from '@/domain/charts/types';
import type { Panel } from './panels';

interface RowHeadersProps {
  rows: readonly Panel[];
  /** The distance from the chart's top to the first row. */
  top: number;
  left: number;
  height: number;
  /** Returns the value shown beside the name. */
  figureOf: (item: Series) => string | undefined;
}

/** The name and the summary above each row. */
export function RowHeaders({ rows, top, left, height, figureOf }: RowHeadersProps) {
  const styles = useStyles();
  const all = rows.map(({ series: [item] }) => item);
  return rows.map((row) => {
    const [item] = row.series;
    return (
      <View
        key={nameWithUnit(item)}
        pointerEvents="none"
        aria-hidden
        style={[styles.head, { top: top + row.top - height, left }]}
      >
        <AppText type="note" color="text" numberOfLines={1} style={styles.name}>
          {distinctName(all, item)}
        </AppText>
        <AppText type="strongNote" color="strong" style={styles.figure}>
          {figureOf(item) ?? '–'}
        </AppText>
      </View>
    );
  });
}

const useStyles = themedStyles(({ colors, space }) => ({
  head: { position: 'absolute', right: 0, flexDirection: 'row', gap: space.s },
  name: { flex: 1 },
  // Covers the line of the selected day.
  figure: { paddingLeft: space.xs, backgroundColor: colors.card },
}));
