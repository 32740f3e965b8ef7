import type { ReactNode } from 'react';
import { View } from 'react-native';
import { minWidthForWeekdays, useIsNarrow } from '@/components/look/Flanked';
import { AppText } from '@/components/look/texts';
import { keepsColorsInHighContrast, themedStyles } from '@/components/look/theme';
import { percentage, sum } from '@/domain/basics/statistics';
import { percentText } from '@/domain/charts/units';
import { timesCountText } from '@/i18n/plural';

export interface ShareColumn {
  name: string;
  /** The name for screen readers, if `name` is short: "Type 4, smooth and soft" for "4". */
  label?: string;
  count: number;
  color: string;
  /** Shown between the column and its name. */
  picture?: ReactNode;
}

const maxHeight = 96;
const figureHeight = 20;

/**
 * A column for each of a few values, with its share of all. If all entries have the same value, shows counts
 * instead of shares.
 */
export function ShareColumns({ columns }: { columns: readonly ShareColumn[] }) {
  const styles = useStyles();
  const all = sum(columns.map(({ count }) => count));
  const isNarrow = useIsNarrow();
  const isSmall = useIsNarrow(minWidthForWeekdays) && !isNarrow;
  const hasWords = columns.some(({ name }) => name.length > 5);
  const maxCount = Math.max(1, ...columns.map(({ count }) => count));
  const isShared = maxCount < all;
  return (
    <View role="list" style={[styles.columns, isSmall && styles.close, isNarrow && styles.wrapped]}>
      {columns.map(({ name, label = name, count, color, picture }) => {
        const often = timesCountText(count);
        const share = isShared ? percentText(percentage(count, all)!) : often;
        return (
          <View
            key={name}
            accessible
            role="listitem"
            aria-label={[`${label}: ${share}`, isShared && often].filter(Boolean).join(', ')}
            style={[styles.column, isNarrow && (hasWords ? styles.half : styles.quarter)]}
          >
            <View style={[styles.area, { height: maxHeight + figureHeight }]}>
              <AppText type="caption" color="strong">
                {count > 0 || isShared ? share : ''}
              </AppText>
              <View
                style={[
                  styles.bar,
                  keepsColorsInHighContrast,
                  { height: Math.max(3, (maxHeight * count) / maxCount), backgroundColor: color },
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
  // On a very narrow screen, a row has four numbers or two words.
  wrapped: { flexWrap: 'wrap', gap: 0, rowGap: space.m },
  quarter: { flexGrow: 0, flexBasis: '25%', paddingHorizontal: 1 },
  half: { flexGrow: 0, flexBasis: '50%', paddingHorizontal: 1 },
  // All columns have the same height, even if some names take two lines.
  area: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'flex-end', gap: space.xs },
  bar: { alignSelf: 'stretch', borderTopLeftRadius: 6, borderTopRightRadius: 6 },
  picture: { width: 32, height: 32, marginTop: space.xs },
  name: { textAlign: 'center' },
  // Fits the German "Großartig" next to four others.
  smallName: { fontSize: 9, lineHeight: type.caption.lineHeight! - 2 },
}));
