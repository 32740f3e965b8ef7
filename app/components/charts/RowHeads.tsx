import { View } from 'react-native';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import type { Series } from '@/domain/charts/types';
import { labelOf } from './dayWords';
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

/** The figure beside it says the unit, which only tells two rows of one name apart. */
const nameAmong = (rows: readonly Panel[], one: Series): string =>
  rows.some(({ series: [other] }) => other !== one && other.name === one.name) ? labelOf(one) : one.name;

/** Each name above its row, with what it comes to. */
export function RowHeads({ rows, top, left, height, figureOf }: RowHeadsProps) {
  const styles = useStyles();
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
          {nameAmong(rows, one)}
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
