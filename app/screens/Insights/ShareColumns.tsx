import type { ReactNode } from 'react';
import { View } from 'react-native';
import { minWidthForWeekdays, useIsNarrow } from '@/components/look/Flanked';
import { AppText } from '@/components/look/texts';
import { keepsColorsInHighContrast, themedStyles } from '@/components/look/theme';
import { percentOf, sum } from '@/domain/basics/statistics';
import { percentText } from '@/domain/charts/units';
import { timesText } from '@/i18n/plural';

export interface ShareColumn {
  name: string;
  /** For a screen reader, where the name is short: "Type 4, smooth and soft" for "4". */
  label?: string;
  count: number;
  color: string;
  /** Stands below its column, above the name. */
  picture?: ReactNode;
}

const highest = 96;
const figureHeight = 20;

/**
 * How often each of a few things came, as shares of all: their columns stand beside each other, each with its figure.
 * Where all are alike, or there is only one, nothing is shared: it says how often.
 */
export function ShareColumns({ columns }: { columns: readonly ShareColumn[] }) {
  const styles = useStyles();
  const all = sum(columns.map(({ count }) => count));
  const isNarrow = useIsNarrow();
  const isSmall = useIsNarrow(minWidthForWeekdays) && !isNarrow;
  const hasWords = columns.some(({ name }) => name.length > 5);
  const most = Math.max(1, ...columns.map(({ count }) => count));
  const isShared = most < all;
  return (
    <View role="list" style={[styles.columns, isSmall && styles.close, isNarrow && styles.wrapped]}>
      {columns.map(({ name, label = name, count, color, picture }) => {
        const often = timesText(count);
        const share = isShared ? percentText(percentOf(count, all)!) : often;
        return (
          <View
            key={name}
            accessible
            role="listitem"
            aria-label={[`${label}: ${share}`, isShared && often].filter(Boolean).join(', ')}
            style={[styles.column, isNarrow && (hasWords ? styles.half : styles.quarter)]}
          >
            <View style={[styles.area, { height: highest + figureHeight }]}>
              <AppText type="caption" color="strong">
                {count > 0 || isShared ? share : ''}
              </AppText>
              <View
                style={[
                  styles.bar,
                  keepsColorsInHighContrast,
                  { height: Math.max(3, (highest * count) / most), backgroundColor: color },
                ]}
              />
            </View>
            {picture && <View style={styles.picture}>{picture}</View>}
            <AppText type="caption" style={[styles.name, isSmall && styles.smallName]}>
              {name}
            </AppText>
          </View>
        );
      })}
    </View>
  );
}

const useStyles = themedStyles(({ space, type }) => ({
  columns: { flexDirection: 'row', alignItems: 'flex-start', gap: space.xs, paddingTop: space.m },
  close: { gap: 0, marginHorizontal: -space.xs },
  column: { flex: 1, alignItems: 'center', gap: space.xs },
  // On a page that is enlarged twofold, four numbers stand in a row, or two words.
  wrapped: { flexWrap: 'wrap', gap: 0, rowGap: space.m },
  quarter: { flexGrow: 0, flexBasis: '25%', paddingHorizontal: 1 },
  half: { flexGrow: 0, flexBasis: '50%', paddingHorizontal: 1 },
  // As high in all: a name may take two lines.
  area: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'flex-end', gap: space.xs },
  bar: { alignSelf: 'stretch', borderTopLeftRadius: 6, borderTopRightRadius: 6 },
  picture: { width: 32, height: 32, marginTop: space.xs },
  name: { textAlign: 'center' },
  // "Großartig" beside four others.
  smallName: { fontSize: 9, lineHeight: type.caption.lineHeight! - 2 },
}));
