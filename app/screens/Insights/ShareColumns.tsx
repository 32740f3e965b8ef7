import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { percentOf, sum } from '@/domain/basics/statistics';
import { percentText } from '@/domain/charts/units';

export interface ShareColumn {
  name: string;
  count: number;
  color: string;
  /** Stands below its column, above the name. */
  picture?: ReactNode;
}

const highest = 96;

/** How often each of a few things came, as shares of all: their columns stand beside each other, each with its figure. */
export function ShareColumns({ columns }: { columns: readonly ShareColumn[] }) {
  const styles = useStyles();
  const all = sum(columns.map(({ count }) => count));
  const most = Math.max(...columns.map(({ count }) => count));
  return (
    <View role="list" style={styles.columns}>
      {columns.map(({ name, count, color, picture }) => {
        const share = percentText(percentOf(count, all) ?? 0);
        return (
          <View
            key={name}
            accessible
            role="listitem"
            aria-label={`${name}: ${share}, ${count}×`}
            style={styles.column}
          >
            <AppText type="caption" color="strong">
              {share}
            </AppText>
            <View
              style={[styles.bar, { height: Math.max(3, (highest * count) / most), backgroundColor: color }]}
            />
            {picture && <View style={styles.picture}>{picture}</View>}
            <AppText type="caption" numberOfLines={2} style={styles.name}>
              {name}
            </AppText>
          </View>
        );
      })}
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  columns: { flexDirection: 'row', alignItems: 'flex-end', gap: space.xs, paddingTop: space.m },
  column: { flex: 1, alignItems: 'center', gap: space.xs },
  bar: { alignSelf: 'stretch', borderTopLeftRadius: 6, borderTopRightRadius: 6 },
  picture: { width: 32, height: 32, marginTop: space.xs },
  name: { textAlign: 'center' },
}));
