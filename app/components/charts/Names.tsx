/*
 * Lists a chart's series as checkboxes, each with its colour, and reports which are hidden after a
 * press. The component has no state: what it shows as checked changes when the parent passes a new
 * `shown`. Names are both the React keys and what is reported, so they must differ within a chart.
 */
import { View } from 'react-native';
import { Press } from '@/components/Press';
import { AppText } from '@/components/texts';
import { keepsColors, themedStyles } from '@/components/theme';
import type { Series } from '@/domain/charts/types';
import { haptics } from '@/platform/haptics';

interface NamesProps {
  series: readonly Series[];
  shown: readonly Series[];
  /** Called with the names that are hidden from now on. */
  onChange: (hidden: readonly string[]) => void;
}

/** "Walking (Steps)", where the chart's other values are kilometres. */
const labelOf = ({ name, unit }: Series): string => (unit ? `${name} (${unit})` : name);

/** Whose colour is whose. A touch hides a name or shows it again; the last one stays. */
export function Names({ series, shown, onChange }: NamesProps) {
  const styles = useStyles();
  const toggle = (one: Series) => {
    // If A and B of A, B and C are shown, pressing B gives [A], and `onChange` receives ['B',
    // 'C']. Series are compared by identity, so `shown` must hold the objects of `series`.
    const next = shown.includes(one) ? shown.filter((other) => other !== one) : [...shown, one];
    // Hiding the last visible series stops here, before the haptics and `onChange`.
    if (next.length === 0) return;
    haptics.tap();
    // The hidden names are taken from `series`, so their order doesn't depend on the order of the
    // presses.
    onChange(series.filter((other) => !next.includes(other)).map(({ name }) => name));
  };
  return (
    <View style={styles.names}>
      {series.map((one) => (
        <Press
          key={one.name}
          role="checkbox"
          aria-checked={shown.includes(one)}
          aria-label={labelOf(one)}
          onPress={() => toggle(one)}
          style={styles.target}
        >
          <View style={[styles.name, !shown.includes(one) && styles.hidden]}>
            <View style={[styles.dot, keepsColors, { backgroundColor: one.color }]} />
            <AppText type="note" color="text" numberOfLines={1} style={styles.text}>
              {labelOf(one)}
            </AppText>
          </View>
        </Press>
      ))}
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, size, space }) => ({
  names: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.s },
  target: { minHeight: size.touch, maxWidth: '100%', justifyContent: 'center', borderRadius: radius.round },
  name: {
    minHeight: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs + 2,
    paddingHorizontal: space.m - 2,
    borderRadius: radius.round,
    borderWidth: 1,
    borderColor: colors.line,
  },
  hidden: { opacity: 0.45 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  text: { flexShrink: 1 },
}));
