import { View } from 'react-native';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import type { SaidValue } from './dayWords';

/** More can't be read while a finger rests. */
const mostValues = 9;

/** What a day says, in the place of what all days come to: above the finger and the chart. */
export function TouchedDay({ day, values }: { day: string; values: readonly SaidValue[] }) {
  const styles = useStyles();
  return (
    <View pointerEvents="none" aria-hidden style={styles.day}>
      <AppText type="strongNote" color="strong">
        {day}
      </AppText>
      {values.slice(0, mostValues).map(({ name, color, text }) => (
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
  // Of many values it grows upwards, so that the chart stays in sight.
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
