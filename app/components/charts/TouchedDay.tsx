import { View } from 'react-native';
import { AppText } from '@/components/texts';
import { themedStyles } from '@/components/theme';
import type { SaidValue } from './dayWords';

/** More can't be read while a finger rests. */
const mostValues = 9;

/** What a day says, on the side of the chart where the day isn't. */
export function TouchedDay({
  day,
  values,
  isLeft,
}: {
  day: string;
  values: readonly SaidValue[];
  isLeft: boolean;
}) {
  const styles = useStyles();
  return (
    <View pointerEvents="none" aria-hidden style={[styles.box, isLeft ? styles.left : styles.right]}>
      <AppText type="strongNote" color="strong">
        {day}
      </AppText>
      {values.slice(0, mostValues).map(({ name, color, text }) => (
        <View key={`${name} ${text}`} style={styles.line}>
          <View style={[styles.dot, { backgroundColor: color }]} />
          <AppText type="caption" numberOfLines={1} style={styles.name}>
            {name}
          </AppText>
          <AppText type="caption" color="strong">
            {text}
          </AppText>
        </View>
      ))}
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, space }) => ({
  box: {
    position: 'absolute',
    top: 0,
    maxWidth: '62%',
    padding: space.s,
    borderRadius: radius.field,
    borderWidth: 1,
    borderColor: colors.line,
    backgroundColor: colors.card,
    boxShadow: colors.shadow,
  },
  left: { left: 0 },
  right: { right: 0 },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs + 2 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  name: { flex: 1, minWidth: 0 },
}));
