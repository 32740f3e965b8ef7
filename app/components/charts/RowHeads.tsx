import { View } from 'react-native';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { labelOf, nameAmong } from '@/domain/charts/seriesNames';
import type { Series } from '@/domain/charts/types';
import type { Panel } from './panels';

interface RowHeadsProps {
  rows: readonly Panel[];
  /** From the chart's top to the first row. */
  top: number;
  left: number;
  height: number;
  /** What stands at the right of a name. */
  figureOf: (one: Series) => string | undefined;
}

/** Each name above its row, with what it comes to. */
export function RowHeads({ rows, top, left, height, figureOf }: RowHeadsProps) {
  const styles = useStyles();
  const all = rows.map(({ series: [one] }) => one);
  return rows.map((row) => {
    const [one] = row.series;
    return (
      <View
        key={labelOf(one)}
        pointerEvents="none"
        aria-hidden
        style={[styles.head, { top: top + row.top - height, left }]}
      >
        <AppText type="note" color="text" numberOfLines={1} style={styles.name}>
          {nameAmong(all, one)}
        </AppText>
        <AppText type="strongNote" color="strong" style={styles.figure}>
          {figureOf(one) ?? '–'}
        </AppText>
      </View>
    );
  });
}

const useStyles = themedStyles(({ colors, space }) => ({
  head: { position: 'absolute', right: 0, flexDirection: 'row', gap: space.s },
  name: { flex: 1 },
  // The line of the touched day ends behind it.
  figure: { paddingLeft: space.xs, backgroundColor: colors.card },
}));
