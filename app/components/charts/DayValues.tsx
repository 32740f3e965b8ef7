import { View } from 'react-native';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import type { DayValue } from './dayWords';

/** More values can't be read during a touch. */
const maxValues = 9;

/**
 * The values of the selected day. They replace the summary above the chart, where the finger doesn't cover
 * them.
 */
export function DayValues({ day, values }: { day: string; values: readonly DayValue[] }) {
  const styles = useStyles();
  return (
    <View pointerEvents="none" aria-hidden style={styles.day}>
      <AppText type="strongNote" color="strong">
        {day}
      </AppText>
      {values.slice(0, maxValues).map(({ name, color, text }) => (
        <View key={`${name} ${text}`} style={styles.value}>
          <View style={[styles.dot, { backgroundColor: color }]} />
          <AppText type="note" numberOfLines={1} style={styles.name}>
            {name}
          </AppText>
          <AppText type="strongNote" color="strong">
            {text}
          </AppText>
        </View>
      ))}
    </View>
  );
}

const useStyles = themedStyles(({ colors, space }) => ({
  // With many values, it grows upwards and doesn't cover the chart.
  day: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    minHeight: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'flex-end',
    columnGap: space.m,
    paddingBottom: space.xs,
    backgroundColor: colors.card,
  },
  value: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: space.xs + 2 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  name: { flexShrink: 1 },
}));
